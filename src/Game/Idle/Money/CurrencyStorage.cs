using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>
/// A pile of money. Whoever earns adds notes; taking collects all of it. Its money is never lost: what the keeper of left scenes doesn't
/// get, or the player doesn't collect, reaches the wallet when the pile goes or the game is quit.
/// </summary>
public partial class CurrencyStorage : OutputStorage
{
    const int Unlimited = 999999;

    /// <summary>Money counted for each note instead of the note's own value.</summary>
    public int eachCurrencyValue = 5;
    public bool useCustomValue;

    /// <summary>How high notes stand in a slot. Money beyond that only counts.</summary>
    public int maxLayerCount = 15;

    public int totalMoneyInside;
    public ModelLayerContainer modelLayerContainer = new();

    /// <summary>The scene is being left and somebody keeps the money for it: what still comes goes straight to the wallet.</summary>
    bool _isKept;

    /// <summary>What the player gets even if he never touches the pile.</summary>
    protected virtual int OwedMoney => totalMoneyInside;

    public bool IsMaxLayerReached => items.Count >= slots.Count * maxLayerCount;

    Currency Money => currencies[0];

    public void AddMoneyInside(ResourceItem item)
    {
        int value = ValueOf(item);
        if (_isKept) Credit(value);
        else totalMoneyInside += value;
        ProcessLayers();
    }

    /// <summary>Shows bundles for the notes that fill them.</summary>
    public void ProcessLayers()
    {
        int merged = modelLayerContainer.Show(items.Count);
        for (int i = 0; i < items.Count; i++)
            if (items[i].model is var model && model) model.Enabled = i >= merged;
    }

    /// <summary>Clears the pile for somebody who pays its money in another way.</summary>
    public System.Collections.IEnumerator TakeAllMoneyQuietly()
    {
        foreach (var item in items) Pool.Return(item);
        Empty();
        totalMoneyInside = 0;
        CloseLayers();
        yield break;
    }

    public override KeyValuePair<string, object?> SaveQuitData()
    {
        PayCollected();
        _isKept = true;
        KeptMoney.Keep(Key, OwedMoney, Money);
        return new(Key, totalMoneyInside);
    }

    /// <summary>All the money is back, with as many notes as have room and at least one to take it by.</summary>
    public override void LoadQuitData()
    {
        KeptMoney.GiveBack(Key);
        _isKept = false;
        if (!TryGetSaved(out int money) || FindRebuilt(out int noteValue) is null) return;
        if (useCustomValue) noteValue = eachCurrencyValue;
        money += totalMoneyInside;
        BuildStorage(Math.Clamp(money / Math.Max(1, noteValue), 1, slots.Count * maxLayerCount));
        totalMoneyInside = money;
    }

    protected override void Record(ResourceItem item)
    {
        if (IsMaxLayerReached)
        {
            AddMoneyInside(item);
            Pool.Return(item);
            CountRemoval();
            return;
        }
        base.Record(item);
        AddMoneyInside(item);
    }

    protected override void OnNotGenerated(int itemCount, int? itemValue) =>
        Credit(itemCount * (useCustomValue ? eachCurrencyValue : itemValue ?? GameManager.configs.moneyValueMultiplier));

    protected override void OnCreate()
    {
        modelLayerContainer.Init();
        base.OnCreate();
        (capacity, bypassUserCapacity) = (Unlimited, true);
    }

    protected override void OnEnable()
    {
        App.OnQuit += PayEverything;
        SettleArrivals();
    }

    protected override void OnDisable()
    {
        App.OnQuit -= PayEverything;
        PayCollected();
        CloseLayers();
        ProcessLayers();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Subscribe();
    }

    protected override void OnDestroy()
    {
        UnSubscribe();
        PayEverything();
    }

    int ValueOf(ResourceItem item) => useCustomValue ? eachCurrencyValue : item.value;

    /// <summary>Into the wallet, now and without a flight.</summary>
    void Credit(int amount) => new Payout(amount, Money).PayRest();

    void PayEverything()
    {
        PayCollected();
        int money = _isKept ? 0 : OwedMoney;
        foreach (var item in TakeArriving()) money += ValueOf(item);
        totalMoneyInside = 0;
        Credit(money);
    }
}
