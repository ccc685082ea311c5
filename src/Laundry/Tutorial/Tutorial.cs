using _Game.Scripts.Scripts_Glimrod;
using static Quenvar.Laundry.LaundryTutorialStep;

namespace PlovikStudio.ArcadeIdleSystem.Tutorial;

/// <summary>
/// Leads a new player through the laundry, from the basket to the cash desk. Lives with the managers on an object that follows the player;
/// begins when the laundry has loaded, looks at what is carried on every tenth frame and ends when its trigger meets the cash desk, or when the
/// money comes without that.
/// <para>
/// <see cref="LaundryTutorialStep"/> names the steps, and <see cref="CheckState"/> says when each is done. The scene's <c>LaundryTutorialBuilder</c>
/// says where they lead and what is written there; it comes by <see cref="LaundryTutorialManager"/>. <c>PlayerGuideBuilder</c> fills the fields.
/// </para>
/// </summary>
public sealed class Tutorial : Component
{
    const int FramesBetweenChecks = 10;
    const float FinishDelay = 2;

    const int MinDirtyLoad = 4, MinCleanLoad = 5;

    /// <summary>Raised when the player has learnt the laundry.</summary>
    public static event Action? onLaundryBoardingDone;

    public bool tutorialIsActive;

    /// <summary>What the player carries.</summary>
    public IdleStack stacker = null!;

    public SceneObject? currentTarget;
    public Currency dirtyItem = null!, cleanItem = null!;

    /// <summary>Arrow around the player while no line on the floor leads him.</summary>
    public SceneObject playerArrow = null!;

    /// <summary>Raised at the second and the third step.</summary>
    public VoidEvent onOnboardingNext = new();

    /// <summary>The first is raised when the last step is reached, the second once the tutorial is inactive.</summary>
    public VoidEvent onOnboardingDone = new(), onOnboardingReallyDone = new();

    public CameraHandler cameras = null!;
    public ArrowLooker arrowLooker = null!;
    public WorldToCanvasTutorialArrow screenArrow = null!;

    /// <summary>What the loaded scene has ready for the tutorial. Asked for once, as searching in vain takes long.</summary>
    LaundryTutorialManager? _laundryTutorialManager;

    bool _isLocked = true;

    /// <summary>What the player is to do at present.</summary>
    LaundryTutorialStep _step;

    /// <summary>Whether the player stands at the cash desk, where the money lies.</summary>
    bool _isAtDesk;

    static Tutorial() => Statics.OnReset(() => onLaundryBoardingDone = null);

    public List<SceneObject> targetList => _laundryTutorialManager ? _laundryTutorialManager.targetList : [];

    public List<SceneObject> arrowList => _laundryTutorialManager ? _laundryTutorialManager.arrowList : [];

    public OnBoardingDash? onBoardingDash => _laundryTutorialManager ? _laundryTutorialManager.onBoardingDash : null;

    public static void InvokeOnLaundryBoardingDone() => onLaundryBoardingDone.Raise();

    /// <summary>Begins the tutorial at the basket, whatever the player carries.</summary>
    public void StartTutorial()
    {
        playerArrow.Active = false;
        if (PersistManager.Instance.currentScene != SceneType.Laundry) return;
        tutorialIsActive = true;
        if (targetList.Count == 0) return;
        currentTarget = GoalOf(PickUp);
        _isLocked = false;
        _step = PickUp;
        foreach (var arrow in arrowList) arrow.Active = false;
        if (GuidanceStyle.HasScreenArrow)
        {
            screenArrow.LeadTo(currentTarget);
            return;
        }
        arrowLooker.Object.Active = true;
        arrowLooker.target = currentTarget;
        ShowArrow(PickUp, isShown: true);
        playerArrow.Active = !GuidanceStyle.HasFloorLine;
        ChangeLineTarget(currentTarget);
        ShowLine(GuidanceStyle.HasFloorLine);
    }

    /// <summary>Takes everything away that led the player.</summary>
    public void FinishOnboarding()
    {
        if (arrowList.Count == 0) return;
        arrowLooker.Object.Active = false;
        ShowArrow(GetPaid, isShown: false);
        ShowLine(false);
        PersistManager.Instance.IsOnboardingDone = true;
        currentTarget = null;
        Object.Active = false;
        if (GuidanceStyle.HasScreenArrow) screenArrow.LeadTo(null);
    }

    /// <summary>Looks at what the player has done and goes on by one step at most.</summary>
    public void CheckState()
    {
        if (arrowList.Count == 0 || !arrowList[(int)PickUp]) return;
        if (stacker.allResItems.Count > 0) ShowArrow(PickUp, isShown: false);
        switch (_step)
        {
            case PickUp when HasLoad():
                Report("dirty_drop_zone");
                PointAt(Wash);
                ChangeCamera(GoalOf(Wash).Parent);
                break;
            case Wash when HasWashed() && !IsFullOfDirt():
                onOnboardingNext.Raise();
                Report("clean_drag_zone");
                PointAt(TakeOut);
                ChangeCamera(currentTarget);
                break;
            case TakeOut when IsFullOfDirt():
                PointAt(Wash);
                break;
            case TakeOut when HasCleanLoad():
                Report("clean_rail_drop_zone");
                onOnboardingNext.Raise();
                PointAt(HangUp);
                ChangeCamera(GoalOf(HangUp).Parent);
                break;
            case HangUp when !stacker.ownedCurrencies.Contains(cleanItem):
                Complete();
                break;
        }
    }

    /// <summary>
    /// Where a player who knows the laundry goes on with his work: where his load belongs, or where
    /// clothes wait for him. Nowhere while he is still on his way back.
    /// </summary>
    public SceneObject? FindWork()
    {
        if (targetList.Count == 0) return null;
        if (stacker.ownedCurrencies.Contains(dirtyItem)) return GoalOf(Wash);
        if (stacker.ownedCurrencies.Contains(cleanItem)) return GoalOf(HangUp);
        return GoalOf(IsMachineEmpty() ? PickUp : TakeOut);
    }

    /// <summary>Lets the camera visit a place that has a view of its own, unless a line leads the player.</summary>
    public void ChangeCamera(SceneObject? target)
    {
        if (GuidanceStyle.HasFloorLine || !target) return;
        var shot = target.FindInChildren<CameraShot>();
        if (shot) cameras.ShowObject(shot);
    }

    protected override void OnEnable()
    {
        SceneManager.onSceneLoaded += OnSceneLoaded;
        IdleInventory.onEarned += OnEarned;
    }

    protected override void OnDisable()
    {
        SceneManager.onSceneLoaded -= OnSceneLoaded;
        IdleInventory.onEarned -= OnEarned;
    }

    protected override void OnFrame()
    {
        if (Clock.Frame % FramesBetweenChecks == 0 && !_isLocked && tutorialIsActive) CheckState();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!other.Find<CashierZone>()) return;
        _isAtDesk = true;
        if (!tutorialIsActive) FinishSoon();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Find<CashierZone>()) _isAtDesk = false;
    }

    /// <summary>A cashier may have brought him the money to which he is led.</summary>
    void OnEarned(Currency currency, int amount)
    {
        if (_step == GetPaid && currency == Currencies.Money) FinishOnboarding();
    }

    void FinishSoon() => CoroutineExecuter.InvokeDelayed(this, FinishDelay, FinishOnboarding);

    void OnSceneLoaded(SceneType loaded)
    {
        _isLocked = true;
        _laundryTutorialManager = loaded == SceneType.Laundry ? LaundryTutorialManager.Instance : null;
        if (loaded == SceneType.Laundry && !PersistManager.Instance.IsOnboardingDone) StartTutorial();
    }

    void ShowLine(bool isShown)
    {
        var dash = onBoardingDash;
        if (dash) dash.ActivateOnBoarding(isShown);
    }

    void ChangeLineTarget(SceneObject target)
    {
        var dash = onBoardingDash;
        if (dash) dash.ChangeTarget(target);
    }

    SceneObject GoalOf(LaundryTutorialStep step) => targetList[(int)step];

    void ShowArrow(LaundryTutorialStep step, bool isShown)
    {
        if (arrowList.Count > 0) arrowList[(int)step].Active = isShown;
    }

    /// <summary>Ends the tutorial: all is learnt, and only the way to the money is left to be shown.</summary>
    void Complete()
    {
        AnalyticsManager.Instance.SendTutorialDoneEvent(SceneType.Laundry);
        PersistManager.Instance.IsOnboardingDone = true;
        onOnboardingDone.Raise();
        InvokeOnLaundryBoardingDone();
        Report("cashier_zone");
        PointAt(GetPaid);
        playerArrow.Active = false;
        tutorialIsActive = false;
        onOnboardingReallyDone.Raise();
        ChangeCamera(currentTarget);
        if (_isAtDesk) FinishSoon(); // quick feet are there already
    }

    void PointAt(LaundryTutorialStep step)
    {
        ShowArrow(_step, isShown: false);
        _step = step;
        currentTarget = arrowLooker.target = GoalOf(step);
        ChangeLineTarget(currentTarget);
        if (GuidanceStyle.HasScreenArrow) screenArrow.target = currentTarget;
        else ShowArrow(step, isShown: true);
    }

    /// <summary>Whether he carries some clothes. Clean ones are on their way already.</summary>
    bool HasLoad() => stacker.currentCapacity >= MinDirtyLoad
        && (stacker.ownedCurrencies.Contains(dirtyItem) || stacker.ownedCurrencies.Contains(cleanItem));

    /// <summary>Whoever fetches more while the machine works has no hand free for what comes out.</summary>
    bool IsFullOfDirt() => stacker.IsFull && stacker.allResItems is [.., var last] && last.currency == dirtyItem;

    bool HasCleanLoad()
    {
        var carried = stacker.allResItems;
        if (carried.Count == 0 || carried[^1].currency != cleanItem) return false;
        return stacker.currentCapacity >= MinCleanLoad || IsMachineEmpty();
    }

    /// <summary>
    /// Whether the machine has run out of clothes. Whoever brought fewer than the tutorial asks for would wait for the rest in vain.
    /// </summary>
    bool IsMachineEmpty()
    {
        var machine = GoalOf(TakeOut).FindInParents<WashMachine>();
        return machine && !machine.IsWashing && machine.controllersOnBand.Count == 0
            && machine.inputStorage.currentState == Storage.State.Empty
            && machine.outputStorage.currentState == Storage.State.Empty && machine.outputStorage.ArrivingCount == 0;
    }

    /// <summary>Whether washed clothes have come out. Whoever waits at the table has them in hand before they lie there.</summary>
    bool HasWashed()
    {
        if (stacker.ownedCurrencies.Contains(cleanItem)) return true;
        var table = GoalOf(TakeOut).Parent;
        var output = table ? table.FindInChildren<OutputStorage>() : null;
        return output && output.items.Count > 0;
    }

    static void Report(string step) => AnalyticsManager.Instance.SendEvent("tutorial", new() { ["item_name"] = step });
}
