namespace _Game.Scripts;

/// <summary>
/// The dark bars above and below the picture while the game tells something.
/// Whoever tells it switches them on and off; leaving the scene ends them, too.
/// </summary>
public sealed class CinematicEffect : Component
{
    const float FadeSeconds = 0.8f;

    public UiGroup canvasGroup = null!;

    bool _isActive;

    public void Activate()
    {
        if (_isActive) return;
        _isActive = true;
        canvasGroup.Object.Active = true;
        Tweens.Kill(canvasGroup);
        canvasGroup.FadeTo(1, FadeSeconds).From(0);
    }

    public void Deactivate()
    {
        if (!_isActive) return;
        _isActive = false;
        Tweens.Kill(canvasGroup);
        canvasGroup.FadeTo(0, FadeSeconds).OnComplete(() => canvasGroup.Object.Active = false);
    }

    protected override void OnCreate()
    {
        canvasGroup.Alpha = 0;
        canvasGroup.Object.Active = false;
        SceneManager.onSceneChangeStarted += _ => Deactivate();
    }
}
