namespace Quenvar.Engine;

/// <summary>How a picture is painted; Veil covers it with one colour as strong as its alpha, for locked and disabled things.</summary>
public record struct PictureLook(Rgba Tint)
{
    public Rgba Veil = default, Edge = default, ShadowColour = default;
    public float RimWidth = 0, ShadowDrop = 0, ShadowBlur = 0, TurnRadians = 0;

    public readonly PictureLook Shadow(float drop, float blur, Rgba colour) =>
        this with { ShadowDrop = drop, ShadowBlur = blur, ShadowColour = colour };
}
