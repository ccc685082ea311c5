using _Game.Scripts;
using _Game.Scripts.Scripts_Glimrod;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.EventBroadcastSystem;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Tutorial;

/// <summary>
/// Leads a new player through the laundry, from the basket to the cash desk. Lives with the managers on an object that follows the player;
/// begins when the laundry has loaded, looks at what is carried on every tenth frame and ends when its trigger meets the cash desk.
/// </summary>
public sealed partial class Tutorial : Component
{
    const int Interval = 10;
    const float FinishDelay = 2;

    /// <summary>The player has learnt the laundry.</summary>
    public static Action? onLaundryBoardingDone;

    public bool tutorialIsActive;

    /// <summary>What the player carries.</summary>
    public IdleStack stacker = null!;

    public SceneObject? currentTarget;
    public Currency dirtyItem = null!, cleanItem = null!;

    /// <summary>Around the player while no line on the floor leads him.</summary>
    public SceneObject playerArrow = null!;

    /// <summary>At the second and the third step.</summary>
    public VoidEvent onOnboardingNext = new();

    /// <summary>The last step is reached; the second one once the tutorial is inactive.</summary>
    public VoidEvent onOnboardingDone = new(), onOnboardingReallyDone = new();

    public ArrowLooker arrowLooker = null!;

    /// <summary>What the loaded scene has ready. Asked for once, as searching in vain takes long.</summary>
    LaundryTutorialManager? _scene;

    bool _tutorialLock = true;

    /// <summary>The step reached.</summary>
    int _tutorialCount;

    static Tutorial() => Statics.OnReset(() => onLaundryBoardingDone = null);

    public List<SceneObject> targetList => _scene ? _scene.targetList : [];

    public List<SceneObject> arrowList => _scene ? _scene.arrowList : [];

    public OnBoardingDash? onBoardingDash => _scene ? _scene.onBoardingDash : null;

    static bool HasLine => GameManager.configs.useArrowOnboarding;

    static bool IsOnScreen => GameManager.configs.ArrowOnboardingState == ArrowOnboardingState.Sprite;

    static WorldToCanvasTutorialArrow ScreenArrow => GameManager.Instance.worldToCanvasTutorialArrow;

    /// <summary>Begins at the basket, whatever the player carries.</summary>
    public void StartTutorial()
    {
        playerArrow.Active = false;
        if (PersistManager.Instance.currentScene != SceneType.Laundry) return;
        tutorialIsActive = true;
        if (targetList.Count == 0) return;
        (currentTarget, _tutorialLock, _tutorialCount) = (targetList[0], false, 0);
        foreach (var arrow in arrowList) arrow.Active = false;
        if (IsOnScreen)
        {
            ScreenArrow.StartTutorial();
            ScreenArrow.target = currentTarget;
            return;
        }
        arrowLooker.Object.Active = true;
        arrowLooker.target = currentTarget;
        ShowArrow(0, true);
        playerArrow.Active = !HasLine;
        LeadTo(currentTarget);
        ShowLine(HasLine);
    }

    /// <summary>Takes everything away that led the player.</summary>
    public void FinishOnboarding()
    {
        if (arrowList.Count <= CashDesk) return;
        arrowLooker.Object.Active = false;
        ShowArrow(CashDesk, false);
        ShowLine(false);
        PersistManager.Instance.IsOnboardingDone = true;
        Object.Active = false;
        if (IsOnScreen) ScreenArrow.FinishTutorial();
    }

    protected override void OnEnable() => SceneManager.onSceneLoaded += OnSceneLoaded;

    protected override void OnDisable() => SceneManager.onSceneLoaded -= OnSceneLoaded;

    protected override void OnFrame()
    {
        if (Clock.Frame % Interval == 0 && !_tutorialLock && tutorialIsActive) CheckState();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!tutorialIsActive && other.Find<CashierZone>()) CoroutineExecuter.InvokeDelayed(this, FinishDelay, FinishOnboarding);
    }

    void OnSceneLoaded(SceneType loaded)
    {
        _tutorialLock = true;
        _scene = loaded == SceneType.Laundry ? LaundryTutorialManager.Instance : null;
        if (loaded == SceneType.Laundry && !PersistManager.Instance.IsOnboardingDone) StartTutorial();
    }

    void ShowLine(bool isShown)
    {
        if (onBoardingDash is var dash && dash) dash.ActivateOnBoarding(isShown);
    }

    void LeadTo(SceneObject place)
    {
        if (onBoardingDash is var dash && dash) dash.ChangeTarget(place);
    }

    void ShowArrow(int index, bool isShown)
    {
        if (index < arrowList.Count) arrowList[index].Active = isShown;
    }
}
