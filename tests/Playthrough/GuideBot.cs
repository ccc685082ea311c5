/*
 * Walks the player to the tutorial's current target and counts how often that target changes.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Tutorial;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>A new player who goes where he is led and waits until his hands are full.</summary>
sealed class GuideBot : Bot
{
    bool _isLoaded;
    int _goals;
    SceneObject? _goal;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("goals", _goals), ("done", PersistManager.Instance.IsOnboardingDone ? 1 : 0)];

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        var tutorial = Scenes.FindFirst<Tutorial>();
        var goal = tutorial ? tutorial.currentTarget : null;
        if (!tutorial || !goal) return;
        if (goal != _goal) (_goal, _goals) = (goal, _goals + 1);
        var hold = tutorial.stacker.CurrentStackState;
        // Full hands set this and only empty ones clear it, so the bot keeps walking while it
        // unloads. Partly filled hands that were not full before make it stand and wait.
        _isLoaded = hold == StackStates.Full || (_isLoaded && hold != StackStates.Empty);
        if (hold != StackStates.Empty && !_isLoaded) return;
        Walk(hands, GameManager.Instance.PlayerTransform, goal.Position);
    }
}
