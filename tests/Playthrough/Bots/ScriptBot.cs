namespace Quenvar.Playthrough;

/// <summary>Waits until the game can be played, then does one thing after the other, seconds apart, and then looks on.</summary>
sealed class ScriptBot(float pause, params Action<PlayerHands>[] steps) : Bot
{
    const float Settling = 1.5f;

    double _next = double.MaxValue;
    int _step, _frames;

    public override bool HasSetOut => _step > 0 && base.HasSetOut;

    public override IEnumerable<(string Name, float Value)> Figures => [("steps", _step)];

    /// <summary>Counts frames, as the clocks of the game may stand still.</summary>
    public override void Play(PlayerHands hands)
    {
        _frames++;
        if (_next == double.MaxValue && SceneController.Instance && !Scenes.FindByName("SplashPicture")) _next = _frames + Settling * 60;
        if (_frames < _next || _step == steps.Length) return;
        _next += pause * 60;
        steps[_step++](hands);
    }
}
