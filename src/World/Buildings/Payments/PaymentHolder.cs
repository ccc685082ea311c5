namespace _Game.Scripts.BuildingSystem;

/// <summary>
/// The price of one building in several currencies, and what is paid of it. Its owner may change the price, resolves it once, and lets a
/// <see cref="BuildingSystem.PaymentZone"/> pay it. What is paid is kept in the activity store.
/// </summary>
public sealed class PaymentHolder : IPaymentHolder, IUniqueKeyContainer
{
    /// <summary>Begins the save keys of the price. No two holders of the game may share it.</summary>
    public string saveID = "";

    /// <summary>Whether the purchase is on offer, and whether it was made. What was bought stays so, also if the price rises.</summary>
    public bool isAvailable, isUnlocked;
    public List<Cost> unlockCost = [];

    /// <summary>What is paid so far, by the id of the currency.</summary>
    public Dictionary<string, int> paidAmounts = [];

    readonly Dictionary<string, int> _costByCurrency = [];
    float _totalCost;

    public event Action? OnSetAvailable, OnUnlocked;

    public string UniqueID => saveID;
    public bool IsAvailable => isAvailable;
    public bool Unlocked => isUnlocked;
    public List<Cost> UnlockCost => unlockCost;
    public Dictionary<string, int> PaidAmounts => paidAmounts;

    /// <summary>Whether nothing is left to pay at the price of today. A price without a line is paid from the start.</summary>
    public bool IsUnlocked
    {
        get
        {
            foreach (var cost in unlockCost)
                if (GetLeftAmount(cost.currencyID, out int left) && left > 0) return false;
            return true;
        }
    }

    public bool CanPay
    {
        get
        {
            foreach (var cost in unlockCost)
                if (TryGetDue(cost, out _, out _, out _)) return true;
            return false;
        }
    }

    public float Progress
    {
        get
        {
            if (_totalCost == 0) return 1;
            long paid = 0;
            foreach (int amount in paidAmounts.Values) paid += amount;
            return paid / _totalCost;
        }
    }

    SavedValue<Dictionary<string, int>> SavedAmounts => new($"{saveID}_paid_amounts", paidAmounts);
    SavedValue<bool> SavedUnlock => new($"{saveID}_is_unlocked", false);
    SavedValue<bool> SavedAvailability => new($"{saveID}_is_available", false);

    /// <summary>Loads what is paid. Called once by the owner, when the price is final. A currency with two lines is an error.</summary>
    public void ResolveDependencies()
    {
        foreach (var cost in unlockCost)
        {
            _costByCurrency.Add(cost.currencyID, cost.amount);
            _totalCost += cost.amount;
        }
        Load();
        // What was bought stays bought, also if the price has risen since.
        isUnlocked |= IsUnlocked;
    }

    public bool GetLeftAmount(string currencyID, out int left)
    {
        left = 0;
        if (!_costByCurrency.TryGetValue(currencyID, out int cost)) return false;
        left = Math.Max(0, cost - paidAmounts.GetValueOrDefault(currencyID));
        return true;
    }

    /// <summary>Takes a share of every currency that is due, so that each is paid in the configured time whatever its amount.</summary>
    public void OnPayTick()
    {
        float share = Clock.Delta / LaundryRemoteConfig.Current.dropZoneSpendDuration;
        foreach (var cost in unlockCost)
        {
            if (!TryGetDue(cost, out var currency, out int left, out int held)) continue;
            int due = (int)Math.Clamp(MathF.Floor(share * cost.amount), 1, left);
            Pay(cost.currencyID, IdleInventory.SpendMoney(Math.Min(due, held), currency));
        }
        Save();
    }

    /// <summary>Records what was paid of a currency.</summary>
    public void Pay(string currencyID, int amount)
    {
        paidAmounts[currencyID] = paidAmounts.GetValueOrDefault(currencyID) + amount;
        if (!IsUnlocked) return;
        isUnlocked = true;
        OnUnlocked.Raise();
    }

    public void SetAvailable()
    {
        if (isAvailable) return;
        isAvailable = true;
        OnSetAvailable.Raise();
        Save();
    }

    /// <summary>Counts the whole price as paid, for good.</summary>
    public void SetUnlocked()
    {
        isUnlocked = true;
        Save();
        OnUnlocked.Raise();
    }

    public void Load()
    {
        paidAmounts = SavedAmounts.Load();
        isUnlocked = SavedUnlock.Load();
        isAvailable = SavedAvailability.Load();
    }

    /// <summary>Saves what is paid together with the wallet, or it could be lost.</summary>
    public void Save()
    {
        SavedAmounts.Save(paidAmounts);
        SavedUnlock.Save(isUnlocked);
        SavedAvailability.SaveWithWallet(isAvailable);
    }

    /// <summary>Whether something of a line of the price is left to pay and there is money for it.</summary>
    bool TryGetDue(Cost cost, out Currency currency, out int left, out int held)
    {
        currency = null!;
        held = 0;
        if (!GetLeftAmount(cost.currencyID, out left) || left <= 0) return false;
        if (!IdleInventory.Instance.GetCurrencyByID(cost.currencyID, out var known)) return false;
        currency = known;
        held = IdleInventory.Instance.state.GetCurrencyAmountBy(currency);
        return held > 0;
    }
}
