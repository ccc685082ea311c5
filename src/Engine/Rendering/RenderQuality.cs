namespace Quenvar.Engine;

/// <summary>What the picture costs.</summary>
/// <param name="Scale">Pixels drawn for each pixel of the window, along each side.</param>
/// <param name="ShadowSize">Height of the shadow map; its width is three quarters of that.</param>
/// <param name="ShadowLooks">How often four neighbouring pixels together look at the shadow map: 4 or, for softer edges, 8.</param>
/// <param name="CoarseBelow">Models get simpler where a unit of length takes less than this share of the picture's height.</param>
public sealed record RenderQuality(float Scale, int ShadowSize, int ShadowLooks, float CoarseBelow)
{
    public static readonly RenderQuality Low = new(0.75f, 768, 4, 0.1f), Normal = new(1, 1024, 8, 0.085f), High = new(2, 2048, 8, 0.03f);
}
