namespace _Game.Scripts;

/// <summary>A coloured rim round the whole screen that swells and shrinks. Lives in the pool; fades in when it is taken.</summary>
public sealed class PotionCanvasFX : Component
{
    const float Seconds = 0.35f, Least = 230, Swell = 100, Period = 2;

    public UiGroup canvasGroup = null!;

    /// <summary>One image along each edge of the screen, beyond it: only their glow is seen.</summary>
    public UiImage[] edges = [];

    public void Hide()
    {
        Tweens.Kill(canvasGroup);
        canvasGroup.FadeTo(0, Seconds).OnComplete(() => Pool.Return(this));
    }

    protected override void OnEnable() => canvasGroup.FadeTo(1, Seconds).From(0f);

    protected override void OnDisable() => Tweens.Kill(canvasGroup);

    protected override void OnFrame()
    {
        float width = Least + Swell * (1 - MathF.Abs((float)(Clock.GameTime % Period) - 1));
        foreach (var edge in edges) edge.Box = edge.Box!.Value with { Blur = width };
    }
}
