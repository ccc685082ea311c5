using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.MapSelectionOnBoarding;
using _Game.Scripts.Utilities;

namespace _Game.Scripts;

/// <summary>
/// Sits on a button of the heads-up display that outlives the business scenes. It is open while nobody holds it closed; each scene's rules do that
/// under an id of their own.
/// </summary>
public abstract class GlobalButton : Component
{
    public readonly ActivityHandler activityHandler = new(true);
    public readonly WiredEvent onButtonClicked = new();

    public ButtonActivator _buttonActivator = null!;

    bool _isActive = true;

    public void SetActivity(bool isActive)
    {
        if (isActive == _isActive) return;
        if (isActive) SetEnabled();
        else SetDisabled();
    }

    public virtual void SetEnabled()
    {
        _isActive = true;
        _buttonActivator.OpenButton();
    }

    public void SetDisabled()
    {
        _isActive = false;
        _buttonActivator.CloseButton();
    }

    public void OnClick() => onButtonClicked.Raise();

    protected override void OnCreate()
    {
        Find<UiButton>()!.onClick.Add(OnClick);
        activityHandler.OnActivityChanged += SetActivity;
        // A rule may have come first.
        if (activityHandler.IsActive) SetEnabled();
        else SetDisabled();
    }
}

/// <summary>Leads to the map.</summary>
public sealed class SceneChangeButton : GlobalButton
{
    public SceneChangerExclamationAnimator sceneChangerExclamationAnimator = null!;
    public MiniMapSelectionOnboarding miniMapSelectionOnboarding = null!;

    bool _hasButtonEverClicked, _hasButtonEverShowed;

    public SceneChangerExclamationAnimator SceneChangerExclamationAnimator => sceneChangerExclamationAnimator;
    public MiniMapSelectionOnboarding MiniMapSelectionOnboarding => miniMapSelectionOnboarding;

    public override void SetEnabled()
    {
        base.SetEnabled();
        TrySendShowEvent();
    }

    /// <summary>Once a run.</summary>
    public void TrySendShowEvent() => TrySend(ref _hasButtonEverShowed, EventOutcome.Show);

    /// <inheritdoc cref="TrySendShowEvent"/>
    public void TrySendClickEvent() => TrySend(ref _hasButtonEverClicked, EventOutcome.Click);

    protected override void OnCreate()
    {
        base.OnCreate();
        miniMapSelectionOnboarding.Resolve(this);
        onButtonClicked.Add(sceneChangerExclamationAnimator.OnButtonClick);
        onButtonClicked.Add(TrySendClickEvent);
    }

    static void TrySend(ref bool isSent, EventOutcome outcome)
    {
        if (!isSent && AnalyticsManager.Instance) AnalyticsManager.Instance.SendMapButtonEvent(outcome);
        isSent = true;
    }
}

/// <summary>Opens the player's upgrades, in businesses that have them.</summary>
public sealed class UpgradeButton : GlobalButton
{
    /// <summary>One mark for each business that has upgrades.</summary>
    public AffordableUpgradeAnimator upgradeExclamationAnimator = null!, carwashUpgradeExclamationAnimator = null!;

    public AffordableUpgradeAnimator UpgradeExclamationAnimator => upgradeExclamationAnimator;
    public AffordableUpgradeAnimator CarwashUpgradeExclamationAnimator => carwashUpgradeExclamationAnimator;

    protected override void OnCreate()
    {
        base.OnCreate();
        upgradeExclamationAnimator.Resolve(this);
        carwashUpgradeExclamationAnimator.Resolve(this);
    }
}

/// <summary>The rule of scenes without player upgrades: no upgrade button until the scene is left. Made by their controllers.</summary>
public sealed class NullUpgradeButton
{
    const int LockId = 12;

    public void Resolve()
    {
        GlobalButtonController.Instance.UpgradeButton.activityHandler.SetDisabled(LockId);
        SceneManager.onSceneChangeStarted += Release;
    }

    void Release(SceneType left)
    {
        SceneManager.onSceneChangeStarted -= Release;
        GlobalButtonController.Instance.UpgradeButton.activityHandler.SetEnabled(LockId);
    }
}
