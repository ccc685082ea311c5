namespace Quenvar.CarWash;

/// <summary>
/// Tells a player how a machine is pushed who stands on one and lets go for a while, as he can't leave it before the car is clean. Sits in the
/// yard and looks every frame; the first wash has a hint of its own.
/// </summary>
public sealed class MachinePushHint : Component
{
    const float ReminderDelay = 1.5f, FadeSeconds = 0.35f;

    public UiGroup hint = null!;
    public CarWashOnboarding tutorial = null!;
    public CarwashPlayerBrain player = null!;

    float _idleSeconds;
    bool _isShown;

    protected override void OnStart() => hint.Alpha = 0;

    protected override void OnFrame()
    {
        bool isIdle = tutorial.isOnboardingDone && !Input.IsUsingTool && player.IsWashing;
        _idleSeconds = isIdle ? _idleSeconds + Clock.Delta : 0;
        bool isNeeded = _idleSeconds >= ReminderDelay;
        if (isNeeded == _isShown) return;
        _isShown = isNeeded;
        Tweens.Kill(hint);
        hint.FadeTo(_isShown ? 1 : 0, FadeSeconds);
    }
}
