namespace Quenvar.World;

/// <summary>Tells a player how to go on who does nothing for a while, until he does. Sits in his business and looks every frame.</summary>
public sealed class IdleHint : Component
{
    const float FadeSeconds = 0.35f;

    public UiGroup hint = null!;

    /// <summary>Whether the player does nothing where he may not know how to go on.</summary>
    public Func<bool> isIdle = null!;

    public float delay;

    float _idleSeconds;
    bool _isShown;

    protected override void OnStart() => hint.Alpha = 0;

    protected override void OnFrame()
    {
        _idleSeconds = isIdle() ? _idleSeconds + Clock.Delta : 0;
        bool isNeeded = _idleSeconds >= delay;
        if (isNeeded == _isShown) return;
        _isShown = isNeeded;
        Tweens.Kill(hint);
        hint.FadeTo(_isShown ? 1 : 0, FadeSeconds);
    }
}
