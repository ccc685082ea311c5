namespace _Game.Scripts.BuildingSystem;

/// <summary>One line of a price: so many units of a currency that the wallet knows.</summary>
public sealed record Cost(string currencyID, int amount);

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

/// <summary>Something that is paid on a sign of its own.</summary>
public interface IHasCurrencyPayment
{
    PaymentZone PaymentZone { get; }
    IPaymentHolder PaymentHolder { get; }
}

/// <summary>Something over which a lock hangs until other things are bought.</summary>
public interface IHasLockGroup
{
    SceneObject LockGroupTransform { get; }
    LockGroupSettings? LockGroupSettings { get; }
    LockGroup? LockGroup { get; }
}
