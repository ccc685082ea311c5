namespace _Game.Scripts.Carpet;

/// <summary>
/// Leads a new player through one whole carpet. The scene connects what happens in the shop; whatever comes before its step counts when that
/// step begins. Machines, the way to town and gifts wait meanwhile.
/// </summary>
public sealed class CarpetTutorial : EasyTutorial
{
    const float FirstArrowDelay = 1, FoamerArrowDelay = 0.6f, ArrowHeight = 1, CounterArrowHeight = 2;

    const int TakeMoneyStep = 0, BuyStationStep = 1, ServeStep = 2, TakeCarpetStep = 3, DropCarpetStep = 4, TakeFoamerStep = 5, FoamStep = 6,
        TakeWaterStep = 7, RinseStep = 8, TakeCleanCarpetStep = 9, HandOutStep = 10, CollectStep = 11;

    /// <summary>Names under which the steps of the tutorial are reported when they begin.</summary>
    static readonly string[] StepNames =
    [
        "start", "start_money_took", "first_carpet_area_unlocked", "first_customer_served", "dirty_carpet_collected", "dirty_carpet_dropped",
        "foam_machine_picked", "carpet_foamed", "water_machine_picked", "carpet_cleaned", "clean_carpet_taken", "customer_took_clean_carpet",
    ];

    public CurrencyStorage firstMoney = null!;
    public CarpetCustomerController carpetCustomerController = null!;
    public CarpetCleanerZone foamerMachineZone = null!, waterCleanerZone = null!;

    /// <summary>Places at the first station to point at, one for each step: by itself an arrow never comes back to a place.</summary>
    public SceneObject firstCarpetArea = null!, firstCarpetAreaDup = null!, firstCarpetAreaDup2 = null!,
        firstCarpetAreaDup3 = null!, firstCarpetAreaStorageSlot = null!;

    public SceneObject checkoutSnapZone = null!, checkoutOutputstorage = null!, carpetPickUp = null!, carpetPickUpMoney = null!;

    /// <summary>The gifts of the shop, hidden during the tutorial.</summary>
    public RewardOfferManager? rewardOfferManager;

    readonly bool[] _isReached = new bool[CollectStep + 1];

    public override string DataKey => "carpet_tutorial";

    static SceneChangeButton SceneChangeButton => GlobalButtonController.Instance.SceneChangeButton;

    public void OnFirstMoneyTaken() => Reach(TakeMoneyStep);

    public void OnFirstCarpetAreaUnlocked(Building building)
    {
        if (building.buildingItem == Buildings.CarpetArea1) Reach(BuyStationStep);
    }

    /// <summary>Notes that a customer has handed his carpet in.</summary>
    public void OnFirstCustomerServed() => Reach(ServeStep);

    public void OnFirstCarpetTaken() => Reach(TakeCarpetStep);

    public void OnFirstCarpetAreaFilled() => Reach(DropCarpetStep);

    public void OnFoamerMachineTaken() => LookAtHands();

    public void OnWaterCleanerTaken() => LookAtHands();

    public void OnFoamingFinished() => Reach(FoamStep);

    public void OnCarpetWaterCleaningCompleted() => Reach(RinseStep);

    public void OnCleanCarpetTakenFromCarpetArea() => Reach(TakeCleanCarpetStep);

    public void OnCleanCarpetPickedUpByCustomer() => Reach(HandOutStep);

    public void OnCarpetPickUpMoneyTaken() => Reach(CollectStep);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (!IsTutorialCompleted) SetOffersActive(false);
    }

    protected override void OnStart()
    {
        if (IsTutorialCompleted) return;
        foamerMachineZone.zoneLock = true;
        waterCleanerZone.zoneLock = true;
        SceneChangeButton.activityHandler.SetDisabled(InstanceId);
        SceneManager.WhenLeft(_ => ReleaseSceneChangeButton());
        _isReached[BuyStationStep] = carpetCustomerController.carpetToSpawn.IsUnlocked;
        Begin(TakeMoneyStep);
    }

    void Reach(int step)
    {
        _isReached[step] = true;
        GoOn();
    }

    /// <summary>Looks which machine the player has. Stands also tell when one is back, and a step counts only as long as he has it.</summary>
    void LookAtHands()
    {
        var machine = PersistManager.Instance.LastSelectedFoamerMachine;
        _isReached[TakeFoamerStep] = machine == CarpetCleaningMachineType.FoamerMachine;
        _isReached[TakeWaterStep] = machine == CarpetCleaningMachineType.WaterCleanerMachine;
        int step = ActiveTutorialCount;
        GoOn();
        if (IsTeaching && step is (FoamStep or RinseStep) && step == ActiveTutorialCount) PointAgain(step);
    }

    /// <summary>Leads a player who puts his machine back before the work is done to it, and then to the carpet again.</summary>
    void PointAgain(int step)
    {
        tutorialArrowController.StopActiveTutorial();
        var target = TargetOf(_isReached[step - 1] ? step : step - 1);
        tutorialArrowController.Forget(target);
        tutorialArrowController.StartTutorialTarget(target, ArrowHeight, showWithCamera: false);
    }

    /// <summary>Ends the tutorial's present step if it is done, and with it all that follow and are done, too.</summary>
    void GoOn()
    {
        int step = ActiveTutorialCount;
        if (IsTutorialCompleted || step < 0 || !_isReached[step] || !FinishForTargetTutorial(step)) return;
        tutorialArrowController.StopActiveTutorial();
        if (step == CollectStep) Complete();
        else Begin(step + 1);
    }

    void Begin(int step)
    {
        if (!StartTutorialTarget(step)) return;
        if (step == BuyStationStep) carpetCustomerController.StartSpawning();
        if (step == DropCarpetStep) foamerMachineZone.zoneLock = false;
        if (step == TakeWaterStep) waterCleanerZone.zoneLock = false;
        AnalyticsManager.Instance.SendCarpetTutorialEvent(StepNames[step]);
        if (_isReached[step]) GoOn();
        else if (step == TakeMoneyStep) CoroutineExecuter.InvokeDelayed(this, FirstArrowDelay, () => Point(step));
        else if (step == TakeFoamerStep) CoroutineExecuter.InvokeDelayed(this, FoamerArrowDelay, () => Point(step));
        else Point(step);
    }

    void Point(int step)
    {
        if (ActiveTutorialCount != step || _isReached[step]) return;
        if (step == TakeMoneyStep && !firstMoney)
        {
            OnFirstMoneyTaken();
            return;
        }
        float height = step == HandOutStep ? CounterArrowHeight : ArrowHeight;
        bool isFar = step is not (TakeCarpetStep or FoamStep or RinseStep or TakeCleanCarpetStep);
        tutorialArrowController.StartTutorialTarget(TargetOf(step), height, showWithCamera: isFar);
    }

    void Complete()
    {
        IsTutorialCompleted = true;
        SetOffersActive(true);
        foamerMachineZone.zoneLock = false;
        waterCleanerZone.zoneLock = false;
        ReleaseSceneChangeButton();
        AnalyticsManager.Instance.SendCarpetTutorialEvent("earned_money_collected");
        AnalyticsManager.Instance.SendTutorialDoneEvent(SceneType.Carpet);
    }

    void ReleaseSceneChangeButton() => SceneChangeButton.activityHandler.SetEnabled(InstanceId);

    void SetOffersActive(bool isActive)
    {
        if (rewardOfferManager) rewardOfferManager.Object.Active = isActive;
    }

    SceneObject TargetOf(int step) => step switch
    {
        TakeMoneyStep => firstMoney.Object,
        BuyStationStep => firstCarpetArea,
        ServeStep => checkoutSnapZone,
        TakeCarpetStep => checkoutOutputstorage,
        DropCarpetStep => firstCarpetAreaDup3,
        TakeFoamerStep => foamerMachineZone.Object,
        FoamStep => firstCarpetAreaDup,
        TakeWaterStep => waterCleanerZone.Object,
        RinseStep => firstCarpetAreaDup2,
        TakeCleanCarpetStep => firstCarpetAreaStorageSlot,
        HandOutStep => carpetPickUp,
        _ => carpetPickUpMoney,
    };
}
