using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.MapSelectionOnBoarding;

namespace _Game.Scripts;

/// <summary>The button on the screen that leads to the town.</summary>
public sealed class SceneChangeButton : GlobalButton
{
    public SceneChangerExclamationAnimator sceneChangerExclamationAnimator = null!;
    public MiniMapSelectionOnboarding miniMapSelectionOnboarding = null!;

    bool _isClickReported, _isShowReported;

    public SceneChangerExclamationAnimator SceneChangerExclamationAnimator => sceneChangerExclamationAnimator;
    public MiniMapSelectionOnboarding MiniMapSelectionOnboarding => miniMapSelectionOnboarding;

    public override void SetEnabled()
    {
        base.SetEnabled();
        TrySendShowEvent();
    }

    /// <summary>Reports that the button was shown, once a run.</summary>
    public void TrySendShowEvent() => TrySend(ref _isShowReported, EventOutcome.Show);

    /// <summary>Reports that the button was pressed, once a run.</summary>
    public void TrySendClickEvent() => TrySend(ref _isClickReported, EventOutcome.Click);

    protected override void OnCreate()
    {
        base.OnCreate();
        miniMapSelectionOnboarding.Resolve(this);
        onButtonClicked.Add(sceneChangerExclamationAnimator.OnButtonClick);
        onButtonClicked.Add(TrySendClickEvent);
    }

    static void TrySend(ref bool isSent, EventOutcome outcome)
    {
        if (!isSent) AnalyticsManager.Instance.SendMapButtonEvent(outcome);
        isSent = true;
    }
}
