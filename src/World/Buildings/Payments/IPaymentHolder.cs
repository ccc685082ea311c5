namespace _Game.Scripts.BuildingSystem;

/// <summary>What has a price in one or more currencies, and how much of it is paid.</summary>
public interface IPaymentHolder
{
    bool IsAvailable { get; }
    bool Unlocked { get; }
    List<Cost> UnlockCost { get; }

    /// <summary>Raised once, when it comes on offer.</summary>
    event Action? OnSetAvailable;

    /// <summary>All is paid.</summary>
    event Action? OnUnlocked;

    /// <summary>Units paid of all units, from 0 to 1.</summary>
    float Progress { get; }

    /// <summary>False if the price has no such currency.</summary>
    bool GetLeftAmount(string currencyID, out int left);

    Dictionary<string, int> PaidAmounts { get; }

    /// <summary>One frame of paying.</summary>
    void OnPayTick();

    void SetUnlocked();

    void SetAvailable();

    /// <summary>The wallet holds some of what is still to be paid.</summary>
    bool CanPay { get; }
}
