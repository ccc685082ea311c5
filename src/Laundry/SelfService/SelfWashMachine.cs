using PlovikStudio.ArcadeIdleSystem.Utils;
using Quenvar.Art.Laundry;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>
/// A washing machine for people who wash for themselves, one customer at a time: he stops before it, loads it, waits, takes everything out
/// and pays. Hears the stops of its road and its own storages, and washes every frame.
/// </summary>
public sealed class SelfWashMachine : Crafter
{
    const int FirstFewCount = 5, AllUnlockedEventNumber = 6, FirstFewUnlockedEventNumber = 7;
    const float OpenDelay = 0.5f, LeaveDelay = 0.25f, NoteSeconds = 0.15f, TurnSeconds = 0.3f;

    /// <summary>How a customer stands while he loads and unloads the machine, and while he waits, when one sees his face.</summary>
    const float WorkingYawDegrees = 0, WaitingYawDegrees = 200;

    public SelfWasherView washer = null!;

    /// <summary>The pile for what the machine's customers pay.</summary>
    public CurrencyStorage currencyStorage = null!;

    /// <summary>The road that leads customers to this machine.</summary>
    public LaundrySelfServiceRoad laundrySelfServiceRoad = null!;

    public ProgressUI progressUI = null!;

    LaundrySelfServiceRoadController? _customer;
    bool _isWashing;
    int _washedCount;

    /// <summary>
    /// What the machine does; setting it begins that. What all buildings set by themselves, as once they are bought, begins nothing.
    /// </summary>
    public new State CurrentState
    {
        get => base.CurrentState;
        set
        {
            base.CurrentState = value;
            Enter(value);
        }
    }

    /// <summary>Handler for the stops on all roads.</summary>
    public void OnCustomerReached(object? stop)
    {
        if (stop is not RoadEventArgs { isStopped: true } reached || reached.laundrySelfServiceRoad != laundrySelfServiceRoad) return;
        if (!PersistManager.Instance.IsSelfCustomerOnBoardingDone) LaundrySelfServiceRoadManager.EndTutorial(reached.tutorialCam);
        _customer = reached.laundrySelfServiceRoadController;
        washer.IsOpen = true;
        CoroutineExecuter.InvokeDelayed(this, OpenDelay, () => inputStorage.SetColliderActive(true));
    }

    /// <summary>Handler for the machine's own purchase.</summary>
    public void OnSelfUnlock()
    {
        var all = Scenes.FindAll<SelfWashMachine>(includesInactive: true);
        int unlocked = all.Count(static machine => machine.IsUnlocked);
        if (unlocked == all.Count) OnUnlock(AllUnlockedEventNumber);
        if (unlocked == FirstFewCount) OnUnlock(FirstFewUnlockedEventNumber);
    }

    public override void Tick()
    {
        miningTimer += Clock.Delta;
        if (miningTimer < persistData.produceDuration) return;
        miningTimer = 0;
        WashOne();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SwitchStorages(takes: false, gives: false);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        progressUI.content.Active = false;
        inputStorage.onAddItem.Add(OnInputAddItem);
        outputStorage.onTakeItem.Add(OnOutputTakeItem);
    }

    protected override void OnDisable()
    {
        inputStorage.onAddItem.Remove(OnInputAddItem);
        outputStorage.onTakeItem.Remove(OnOutputTakeItem);
        base.OnDisable();
    }

    protected override void OnFrame()
    {
        if (_isWashing) Tick();
    }

    /// <summary>Washes a garment at once: so many go through the machine that a routine for each would cost too much.</summary>
    void WashOne()
    {
        var dirty = inputStorage.TakeLastItem();
        if (dirty == null) return;
        for (int i = 0; i < ProduceItem.amount && !outputStorage.IsFull; i++)
        {
            var clean = Spawn(ProduceItem.yieldResource!);
            clean.Likeness = dirty.Likeness;
            clean.clothController!.TransformModel(ClothType.Ironed, showsParticles: true);
            outputStorage.AddItemInstantly(clean);
            _washedCount++;
        }
        Pool.Return(dirty);
        CurrentState = inputStorage.items.Count == 0 ? State.Finished : State.Working;
    }

    /// <summary>Called for each garment that is put in. The machine starts with the last one.</summary>
    void OnInputAddItem(ResourceItem garment)
    {
        if (_customer && !_customer.Brain.CustomerStacker.IsHolding && inputStorage.ArrivingCount == 0) CurrentState = State.Started;
    }

    void OnOutputTakeItem(ResourceItem? garment)
    {
        ScoreCounter.Instance.AddScore(1);
        if (outputStorage.currentState != Storage.State.Empty) return;
        CurrentState = State.Idle;
        var customer = _customer!;
        currencyStorage.StartRoutine(currencyStorage.GenerateItems(
            currencyStorage.currencies[0].template!, customer.Object, _washedCount, ProduceMethod.JumpOut, NoteSeconds, itemValue: 1));
        _washedCount = 0;
        CoroutineExecuter.InvokeDelayed(this, LeaveDelay, () =>
        {
            _customer = null;
            customer.ResumeCustomerMovement();
            progressUI.HideUI();
        });
    }

    void Enter(State state)
    {
        switch (state)
        {
            case State.Idle:
                miningTimer = 0;
                _isWashing = washer.IsOpen = false;
                SwitchStorages(takes: false, gives: false);
                break;
            case State.Started:
                float seconds = persistData.produceDuration * inputStorage.items.Count;
                progressUI.ShowUI();
                progressUI.ChangeProgressBar(1, seconds, from: 0);
                washer.IsOpen = false;
                washer.IsWorking = _isWashing = true;
                TurnCustomer(WaitingYawDegrees);
                break;
            case State.Finished:
                Finish(_customer!.Brain);
                break;
        }
    }

    void Finish(LaundrySelfCustomerBrain customer)
    {
        _isWashing = washer.IsWorking = false;
        washer.IsOpen = true;
        SwitchStorages(takes: false, gives: !customer.shouldStuck);
        if (!customer.shouldStuck)
        {
            TurnCustomer(WorkingYawDegrees);
            return;
        }
        customer.shouldStuck = false;
        customer.SetStuck(true);
        CurrentState = State.Stuck;
        washer.IsStuck = true;
        customer.ShowHelpUI(isShown: true, () =>
        {
            washer.IsStuck = false;
            TurnCustomer(WorkingYawDegrees);
            outputStorage.SetColliderActive(true);
        });
    }

    void TurnCustomer(float yawDegrees) => _customer!.Object.RotateTo(Angles.ToQuaternion(new(0, yawDegrees, 0)), TurnSeconds);

    void SwitchStorages(bool takes, bool gives)
    {
        inputStorage.SetColliderActive(takes);
        outputStorage.SetColliderActive(gives);
    }
}
