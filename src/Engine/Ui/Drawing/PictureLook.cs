namespace Quenvar.Engine;

/// <summary>How a picture is painted; Flat covers it with one colour as strong as its alpha, for locked and disabled things.</summary>
public record struct PictureLook(Rgba Tint)
{
    public Rgba Flat = default, Edge = default, Shade = default;
    public float RimWidth = 0, ShadowDrop = 0, ShadowBlur = 0, TurnRadians = 0;

    public readonly PictureLook Shadow(float drop, float blur, Rgba shade) => this with { ShadowDrop = drop, ShadowBlur = blur, Shade = shade };
}
