namespace _Game.Scripts.BuildingSystem;

/// <summary>What has a price in one or more currencies, and how much of it is paid.</summary>
public interface IPaymentHolder
{
    bool IsAvailable { get; }
    bool Unlocked { get; }
    List<Cost> UnlockCost { get; }

    /// <summary>Raised once, when the purchase comes on offer.</summary>
    event Action? OnSetAvailable;

    /// <summary>Raised when the whole price is paid.</summary>
    event Action? OnUnlocked;

    /// <summary>The share of the price that is paid, over all its currencies, from 0 to 1.</summary>
    float Progress { get; }

    /// <summary>Tells how much of a currency is still to be paid. False if the price has no such currency.</summary>
    bool GetLeftAmount(string currencyID, out int left);

    Dictionary<string, int> PaidAmounts { get; }

    /// <summary>Pays for one frame.</summary>
    void OnPayTick();

    void SetUnlocked();

    void SetAvailable();

    /// <summary>Whether the wallet holds some of what is still to be paid.</summary>
    bool CanPay { get; }
}
