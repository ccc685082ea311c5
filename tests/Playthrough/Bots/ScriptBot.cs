namespace Quenvar.Playthrough;

/// <summary>Waits until the game can be played, then does one thing after the other, seconds apart, and then looks on.</summary>
sealed class ScriptBot(float pause, params Action<PlayerHands>[] steps) : Bot
{
    const float SettlingSeconds = 1.5f;

    double _nextStepFrame = double.MaxValue;
    int _step, _frames;

    public override bool HasSetOut => _step > 0 && base.HasSetOut;

    public override IEnumerable<(string Name, float Value)> Figures => [("steps", _step)];

    /// <summary>Counts frames, as the clocks of the game may stand still.</summary>
    public override void Play(PlayerHands hands)
    {
        _frames++;
        if (_nextStepFrame == double.MaxValue && CurrentScene.IsShown)
            _nextStepFrame = _frames + SettlingSeconds * 60;
        if (_frames < _nextStepFrame || _step == steps.Length) return;
        _nextStepFrame += pause * 60;
        steps[_step++](hands);
    }
}
