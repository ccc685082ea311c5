using PlovikStudio.ArcadeIdleSystem.Utils;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>
/// Washes the shoes of the customer before it, pair by pair, hands each back at once and is paid for it. Starts by itself as soon as it gets a pair.
/// </summary>
public sealed class ShoeSelfMachine : Crafter
{
    const float WayInSeconds = 1, NoteSeconds = 0.15f;

    /// <summary>The customer who washes at this machine; he says so himself.</summary>
    public ShoeSelfCustomerBrain? currentCustomer;

    public CurrencyStorage currencyStorage = null!;

    /// <summary>Where the customer's money jumps out of the machine.</summary>
    public SceneObject moneyFirePos = null!;

    public ProgressUI? progressUI;

    /// <summary>Raised with whether the machine is at work, for its looks.</summary>
    public event Action<bool>? onWorking;

    bool _isWorking;

    protected override void OnEnable()
    {
        base.OnEnable();
        inputStorage.onAddItem.Add(OnItemAdded);
        _isWorking = false;
        if (HasEnoughResources) StartMachine();
    }

    protected override void OnDisable()
    {
        inputStorage.onAddItem.Remove(OnItemAdded);
        base.OnDisable();
    }

    /// <summary>Does nothing: this machine follows its storages, not the clock of other machines.</summary>
    protected override void OnFrame() { }

    void OnItemAdded(ResourceItem item)
    {
        if (!_isWorking) StartMachine();
    }

    void StartMachine()
    {
        _isWorking = true;
        onWorking.Raise(true);
        StartRoutine(Wash());
    }

    IEnumerator Wash()
    {
        if (progressUI) progressUI.ShowUI();
        for (var pair = inputStorage.TakeFirstItem(); pair; pair = inputStorage.TakeFirstItem())
        {
            pair.Object.SetParent(craftingPoint);
            pair.LocalMoveTo(default, WayInSeconds);
            if (progressUI) progressUI.ChangeProgressBar(1, persistData.produceDuration, from: 0);
            yield return Wait.Seconds(persistData.produceDuration);
            var likeness = pair.Likeness;
            Pool.Return(pair);
            yield return HandOut(likeness);
        }
        if (progressUI) progressUI.HideUI();
        _isWorking = false;
        onWorking.Raise(false);
    }

    IEnumerator HandOut(PieceLikeness likeness)
    {
        var pair = Spawn(ProduceItem.yieldResource!);
        pair.Likeness = likeness;
        outputStorage.AddItemInstantly(pair);
        while (outputStorage.items.Count > 0)
        {
            if (currentCustomer) currentCustomer.CustomerStacker.CollectResourceItem(outputStorage);
            yield return null;
        }
        var note = currencyStorage.currencies[0].template!;
        int notes = LaundryRemoteConfig.Current.shoeSelfEarnMoneyCount;
        currencyStorage.StartRoutine(currencyStorage.GenerateItems(note, moneyFirePos, notes, ProduceMethod.JumpOut, NoteSeconds, itemValue: 1));
    }
}
