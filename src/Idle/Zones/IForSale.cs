namespace Quenvar.Idle;

/// <summary>Something that a sign on the floor can tell the price of.</summary>
public interface IForSale
{
    /// <summary>Price in money; null while it can't be bought for any.</summary>
    int? Price { get; }

    bool CanPay { get; }
}
