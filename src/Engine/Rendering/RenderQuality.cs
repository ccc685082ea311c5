namespace Quenvar.Engine;

/// <summary>What the picture costs.</summary>
/// <param name="PixelScale">Pixels drawn for each pixel of the window, along each side.</param>
/// <param name="ShadowMapHeight">Height of the shadow map; its width is three quarters of that.</param>
/// <param name="ShadowSamples">How often four neighbouring pixels look at the shadow map: 4, 8 or, for edges without steps, 16 and more.</param>
/// <param name="CoarseBelowShare">Models get simpler where a unit of length takes less than this share of the picture's height.</param>
public sealed record RenderQuality(float PixelScale, int ShadowMapHeight, int ShadowSamples, float CoarseBelowShare)
{
    public static readonly RenderQuality
        Low = new(0.75f, 768, 4, 0.1f), Normal = new(1, 1024, 8, 0.085f), Fine = new(1, 1536, 16, 0.03f), High = new(2, 2048, 32, 0.03f);
}
