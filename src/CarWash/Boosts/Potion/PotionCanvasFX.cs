namespace _Game.Scripts;

/// <summary>A coloured rim round the whole screen that swells and shrinks. Lives in the pool; fades in when it is taken.</summary>
public sealed class PotionCanvasFX : Component
{
    const float FadeSeconds = 0.35f, MinGlowWidth = 230, AddedGlowWidth = 100, PulseSeconds = 2;

    public UiGroup canvasGroup = null!;

    /// <summary>One image along each edge of the screen, beyond it: only their glow is seen.</summary>
    public UiImage[] edges = [];

    public void Hide()
    {
        Tweens.Kill(canvasGroup);
        canvasGroup.FadeTo(0, FadeSeconds).OnComplete(() => Pool.Return(this));
    }

    protected override void OnEnable() => canvasGroup.FadeTo(1, FadeSeconds).From(0f);

    protected override void OnDisable() => Tweens.Kill(canvasGroup);

    protected override void OnFrame()
    {
        float pulseShare = (float)(Clock.GameTime % PulseSeconds) / PulseSeconds;
        float swelling = 1 - MathF.Abs(2 * pulseShare - 1); // up to 1 and down again
        float width = MinGlowWidth + AddedGlowWidth * swelling;
        foreach (var edge in edges) edge.Box = edge.Box!.Value with { ShadowBlur = width };
    }
}
