namespace Quenvar.Playthrough;

/// <summary>Walks as soon as the game lets it, then goes from business to business.</summary>
sealed class StartBot : Bot
{
    const float SecondsInAScene = 3;

    float _firstStep;
    double _next;
    int _changes;

    public override IEnumerable<(string Name, float Value)> Figures => [("first_step_s", _firstStep), ("scene_changes", _changes)];

    public override void Play(PlayerHands hands)
    {
        hands.Stick = new(0, MathF.Sin((float)Clock.RealTime * 2));
        if (_firstStep == 0)
        {
            if (GameManager.Instance && PlayerMovement.Current.Position != Vector3.Zero) _firstStep = (float)Clock.RealTime;
            _next = Clock.RealTime + SecondsInAScene;
        }
        else if (SceneManager.Instance.isSceneChanging) _next = Clock.RealTime + SecondsInAScene;
        else if (Clock.RealTime > _next)
        {
            _next += SecondsInAScene;
            _changes++;
            SceneManager.Instance.ChangeScene(Businesses.All[_changes % Businesses.All.Length].Type);
        }
    }
}
