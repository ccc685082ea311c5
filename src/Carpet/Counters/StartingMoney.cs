namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>
/// A pile that greets a new player with the price of the first building. Fills itself on its first frame and is there until it was collected once.
/// </summary>
public sealed class StartingMoney : CurrencyStorage
{
    const string TakenKey = "starting_money";
    const float TopUpDelay = 3, GoneDelay = 1;

    /// <summary>The building for which the money is meant. Its record is there by the first frame.</summary>
    public Building openingObjectToCollect = null!;

    /// <summary>Raised when the player takes his first money, for the tutorial.</summary>
    public readonly WiredEvent onFirstMoneyTaken = new();

    /// <summary>Nothing, because the untouched pile is there again next time.</summary>
    protected override int OwedMoney => 0;

    int Price => openingObjectToCollect.persistData.cost.amount;

    public override void LoadQuitData() { }

    public override IEnumerator StartCollect()
    {
        CoroutineExecuter.InvokeDelayed(this, TopUpDelay, TopUp);
        Preferences.SetInt(TakenKey, 1);
        Preferences.Flush();
        onFirstMoneyTaken.Raise();
        return base.StartCollect();
    }

    protected override void OnStart()
    {
        if (Preferences.GetInt(TakenKey) == 1)
        {
            PayMissingMoney();
            Scenes.Destroy(Object);
            return;
        }
        base.OnStart();
        useCustomValue = true;
        // There is at least one to take, as the tutorial waits for that. What has no room here is paid afterwards.
        BuildStorage(Math.Clamp((Price + eachCurrencyValue - 1) / eachCurrencyValue, 1, slots.Count * maxLayerCount));
        ProcessLayers();
    }

    void TopUp()
    {
        PayMissingMoney();
        CoroutineExecuter.InvokeDelayed(this, GoneDelay, () => Scenes.Destroy(Object));
    }

    /// <summary>
    /// Pays what is missing for the first building. A player who quit before the money arrived, or spent it on something else, would have
    /// neither pile nor money. What he has paid for the building already counts.
    /// </summary>
    void PayMissingMoney()
    {
        var record = openingObjectToCollect.persistData;
        int missing = record.cost.RemainingAmount - IdleInventory.Instance.state.GetCurrencyAmountBy(currencies[0]);
        if (!record.unlocked && missing > 0) IdleInventory.EarnMoney(missing, currencies[0]);
    }
}
