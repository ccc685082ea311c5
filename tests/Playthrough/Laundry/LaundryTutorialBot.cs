using PlovikStudio.ArcadeIdleSystem.Tutorial;

namespace Quenvar.Playthrough;

/// <summary>A new player who goes where the laundry leads him.</summary>
/// <param name="hasLine">A line on the floor shows the way, instead of a camera that takes the controls away.</param>
/// <param name="arrows">Which kind hovers over the goals.</param>
sealed class LaundryTutorialBot(bool hasLine, ArrowOnboardingState arrows = ArrowOnboardingState.Default) : Bot
{
    readonly PathGuide _guide = new();
    readonly HashSet<SceneObject> _goals = [];

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("goals", _goals.Count), ("done", PersistManager.Instance.IsOnboardingDone ? 1 : 0)];

    public override void Play(PlayerHands hands)
    {
        if (LaundryRemoteConfig.Current is { } configs)
        {
            configs.useArrowOnboarding = hasLine;
            configs.ArrowOnboardingState = arrows;
        }
        hands.Stick = default;
        if (!GameManager.Instance || !GameManager.Instance.arrowLooker) return;
        var tutorial = Scenes.FindFirst<Tutorial>(includesInactive: true);
        var goal = tutorial && tutorial.currentTarget ? tutorial.currentTarget : GameManager.Instance.arrowLooker.target;
        if (!goal) return;
        _goals.Add(goal);
        _guide.Lead(hands, goal.Position);
    }
}
