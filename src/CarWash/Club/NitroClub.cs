using _Game.Scripts.BuildingSystem;

namespace _Game.Scripts;

/// <summary>The sign on which keys of the club are paid.</summary>
public sealed class NitroPaymentZone : PaymentZone;

/// <summary>
/// A club behind the car wash that opens for keys. It is on offer once the film about it is over, which the first key starts.
/// Wires itself and all of its parts at creation.
/// </summary>
public sealed class NitroClub : Component, IHasCurrencyPayment, IUniqueKeyContainer
{
    /// <summary>Numbers of collected keys that are reported to analytics.</summary>
    static readonly int[] ReportedKeyCounts = [1, 5, 10, 15, 24];

    public readonly NitroClubIntroductionEffect introductionEffect = new();
    public NitroClubProgressBar progressBar = null!;
    public NitroPaymentZone paymentZone = null!;
    public readonly PaymentHolder paymentHolder = new();

    /// <summary>What goes on in the club once it is open.</summary>
    public NitroClubParty party = null!;

    /// <summary>How many keys the player has collected since the game began, those that he has paid included.</summary>
    int _collectedKeys;

    public string UniqueID => "collected_nitro_key";
    public PaymentZone PaymentZone => paymentZone;
    public IPaymentHolder PaymentHolder => paymentHolder;

    /// <summary>How many keys the player holds or has paid.</summary>
    public int OwnedKeys => paymentHolder.PaidAmounts.GetValueOrDefault(progressBar.nitroKeyCurrency.id)
        + IdleInventory.Instance.state.GetCurrencyAmountBy(progressBar.nitroKeyCurrency);

    SavedValue<int> SavedKeys => new(UniqueID, 0);

    public void OnKeyCollected()
    {
        _collectedKeys++;
        SavedKeys.Save(_collectedKeys);
        TrySendingEvent();
    }

    /// <summary>Replaces the club's price by the configured one, if there is one.</summary>
    public void SetConfigCosts()
    {
        var configured = LaundryRemoteConfig.Current.nitroOpeningCost;
        if (configured.Count == 0) return;
        paymentHolder.unlockCost.Clear();
        foreach (var (currency, amount) in configured) paymentHolder.unlockCost.Add(new(currency, amount));
    }

    public void TrySendingEvent()
    {
        if (Array.IndexOf(ReportedKeyCounts, _collectedKeys) >= 0) SendKeyEvent(_collectedKeys);
    }

    public void SendKeyEvent(int count) => CarWashReports.SendKeys(count);

    protected override void OnCreate()
    {
        _collectedKeys = SavedKeys.Load();
        SetConfigCosts();
        paymentHolder.ResolveDependencies();
        GiveMissingKeys();
        introductionEffect.Resolve(this);
        paymentZone.ResolveDependencies(this);
        // Whoever left during the film has seen enough of it, and would never be asked again.
        if (introductionEffect.IsShown) paymentHolder.SetAvailable();
        if (paymentHolder.isUnlocked) paymentZone.SetClosed();
        else paymentHolder.OnUnlocked += party.Open;
        party.Resolve(paymentHolder.isUnlocked);
        progressBar.Resolve(this);
    }

    /// <summary>
    /// Gives the player all keys that came with what he has bought. They are thrown after the show of its opening, which he may have left: there are
    /// hardly more than the club costs.
    /// </summary>
    void GiveMissingKeys()
    {
        if (paymentHolder.isUnlocked) return;
        int missing = -OwnedKeys;
        foreach (var (part, count) in LaundryRemoteConfig.Current.nitroClubSpawnConfigs)
            if (BuildingUniqueKeyConnection.IsBuildingUnlocked(part)) missing += count;
        if (missing > 0) IdleInventory.EarnMoney(missing, progressBar.nitroKeyCurrency);
    }
}
