namespace PlovikStudio.UIElements;

/// <summary>A bar that fills from left to right. Whoever loads something moves it.</summary>
public sealed class LoadingBar : Component
{
    public SceneObject content = null!;
    public UiImage backgroundImage = null!;
    public UiImage fillImage = null!;

    Tween _tween;

    /// <summary>
    /// Fills the bar up to a share from 0 to 1. Replaces a motion that still runs. Without a duration the bar jumps and there is no motion.
    /// </summary>
    public Tween ChangeProgressBar(float progress, float seconds)
    {
        KillTween();
        if (seconds == 0)
        {
            fillImage.FillShare = progress;
            return default;
        }
        _tween = fillImage.FillTo(progress, seconds);
        return _tween;
    }

    public void KillTween() => _tween.Kill();

    public void Show(bool isShown) => content.Active = isShown;
}
