namespace PlovikStudio.Ads;

/// <summary>A screen that announces a break, so that it doesn't cut into the play. The ads manager shows it before and hides it after.</summary>
public abstract class AdBreaker : Component
{
    /// <summary>The break begins when this is over.</summary>
    public abstract IEnumerator Show();

    public abstract void Hide();
}

/// <summary>Fades in and out as a whole.</summary>
public abstract class FadingBreak : AdBreaker
{
    const float FadeInSeconds = 1, FadeOutSeconds = 1.5f;

    public UiGroup canvasGroup = null!;

    /// <summary>All of it, off while it is hidden.</summary>
    public SceneObject container = null!;

    protected abstract float ShowSeconds { get; }

    public override IEnumerator Show()
    {
        container.Active = true;
        Fade(1, FadeInSeconds).From(0f);
        yield return Wait.Seconds(ShowSeconds);
    }

    public override void Hide() => Fade(0, FadeOutSeconds).OnComplete(() => container.Active = false);

    Tween Fade(float alpha, float seconds)
    {
        Tweens.Kill(canvasGroup);
        return canvasGroup.FadeTo(alpha, seconds);
    }
}

/// <summary>Time for a cup of tea.</summary>
public sealed class AdBreakUI : FadingBreak
{
    protected override float ShowSeconds => 1.3f;
}

/// <summary>A bottle of soap, which the claim afterwards fills.</summary>
public sealed class DetergentBreak : FadingBreak
{
    protected override float ShowSeconds => 2;
}

/// <summary>No announcement.</summary>
public sealed class NoneBreak : AdBreaker
{
    public override IEnumerator Show()
    {
        yield return Wait.EndOfFrame;
    }

    public override void Hide() { }
}
