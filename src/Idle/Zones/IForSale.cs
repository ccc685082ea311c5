namespace Quenvar.Idle;

/// <summary>Something that a sign on the floor can tell the price of.</summary>
public interface IForSale
{
    /// <summary>Price in money; null while it can't be bought for any.</summary>
    int? Price { get; }

    bool CanPay { get; }

    /// <summary>Whether the player can pay some of the price. Only zones take less than all of it.</summary>
    bool CanPayPart => CanPay;

    /// <summary>What the player has too little of to pay for it, at signs that tell.</summary>
    Currency? MissingCurrency => null;

    /// <summary>Whether it is sold yet: a row for a room that is still closed is off.</summary>
    bool IsOffered => this is not Component row || row.Object.Active;
}
