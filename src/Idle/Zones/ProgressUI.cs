/*
 * Shows, fills and hides a bar through tweens that replace one another: each new motion first
 * kills the one before it on the same object. Popping in and out runs on content and filling on
 * fillBarImage, so neither cuts off the other while both are under way.
 */
namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>A bar in the world that shows how far a machine's work is. Driven by the machine; a scene change stops its motions.</summary>
public sealed class ProgressUI : Component
{
    const float PopSeconds = 0.25f;

    public SceneObject content = null!;
    public UiImage fillBarImage = null!;

    public void ShowUI(float delay = 0, Action? onComplete = null)
    {
        content.Active = true;
        // Stops a hide that is still shrinking or waiting out its delay; its completion would
        // switch the content off again.
        Tweens.Kill(content);
        content.ScaleTo(1, PopSeconds).From(Vector3.Zero).Delay(delay).Ease(Ease.OutBack).OnComplete(() => onComplete?.Invoke());
    }

    public void HideUI(float delay = 0, Action? onComplete = null)
    {
        Tweens.Kill(content);
        content.ScaleTo(0, PopSeconds).From(Vector3.One).Delay(delay).Ease(Ease.InBack).OnComplete(() =>
        {
            content.Active = false;
            // Emptied only after the shrinking, so the fill isn't seen to drop, and before
            // onComplete, so a share set there stays.
            SetProgressBar(0);
            onComplete?.Invoke();
        });
    }

    public Tween ChangeProgressBar(float progress, float seconds)
    {
        Tweens.Kill(fillBarImage);
        return fillBarImage.FillTo(progress, seconds).Ease(Ease.Linear);
    }

    public Tween ChangeProgressBar(float progress, float seconds, float from) => ChangeProgressBar(progress, seconds).From(from);

    public void SetProgressBar(float progress)
    {
        Tweens.Kill(fillBarImage);
        fillBarImage.FillShare = progress;
    }

    public void StopTweens(SceneType scene)
    {
        Tweens.Kill(this);
        Tweens.Kill(fillBarImage);
        Tweens.Kill(content);
    }

    protected override void OnCreate() => SceneManager.WhenLeft(StopTweens);
}
