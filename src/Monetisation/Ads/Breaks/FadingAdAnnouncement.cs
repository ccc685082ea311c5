namespace Quenvar.Monetisation;

/// <summary>An announcement of an ad break that fades in and out as a whole.</summary>
public abstract class FadingAdAnnouncement : AdBreaker
{
    const float FadeInSeconds = 1, FadeOutSeconds = 1.5f;

    public UiGroup canvasGroup = null!;

    /// <summary>Holds the whole announcement; off while it is hidden.</summary>
    public SceneObject container = null!;

    protected abstract float ShowSeconds { get; }

    public override IEnumerator Show()
    {
        container.Active = true;
        Fade(1, FadeInSeconds).From(0f);
        yield return Wait.Seconds(ShowSeconds);
    }

    /// <summary>Fades out in real time: the greeting for an idle player may stop the game meanwhile, and would lie below.</summary>
    public override void Hide() => Fade(0, FadeOutSeconds).InRealTime().OnComplete(() => container.Active = false);

    Tween Fade(float alpha, float seconds)
    {
        Tweens.Kill(canvasGroup);
        return canvasGroup.FadeTo(alpha, seconds);
    }
}
