using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.MapSelectionOnBoarding;

namespace _Game.Scripts;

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
