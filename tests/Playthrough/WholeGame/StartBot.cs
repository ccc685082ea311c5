/*
 * Sways the stick up and down every frame and works in two phases: first it waits for the player's
 * position to leave zero and notes that time, then it changes scenes, with three seconds of real
 * time between changes.
 */
namespace Quenvar.Playthrough;

/// <summary>Walks as soon as the game lets it, then goes from business to business.</summary>
sealed class StartBot : Bot
{
    const float SecondsInAScene = 3;

    /// <summary>
    /// Zero means that no step has been seen yet, and keeps Play in its first phase.
    /// </summary>
    float _secondsToFirstStep;
    double _nextChangeTime;
    int _changes;

    public override IEnumerable<(string Name, float Value)> Figures => [("first_step_s", _secondsToFirstStep), ("scene_changes", _changes)];

    public override void Play(PlayerHands hands)
    {
        hands.Stick = new(0, MathF.Sin((float)Clock.RealTime * 2));
        if (_secondsToFirstStep == 0)
        {
            if (GameManager.Instance && GameManager.Instance.playerMovement.Position != Vector3.Zero) _secondsToFirstStep = (float)Clock.RealTime;
            _nextChangeTime = Clock.RealTime + SecondsInAScene;
        }
        else if (SceneManager.Instance.isSceneChanging) _nextChangeTime = Clock.RealTime + SecondsInAScene;
        else if (Clock.RealTime > _nextChangeTime)
        {
            // Only provisional: while the change runs, the branch above sets the time anew, so the
            // pause counts from its end.
            _nextChangeTime += SecondsInAScene;
            _changes++;
            SceneManager.Instance.ChangeScene(Businesses.All[_changes % Businesses.All.Length].Type);
        }
    }
}
