namespace Quenvar.Engine;

/// <summary>How a rounded box is painted. Lip is the darker base that shows under a raised face; a negative Shine sinks the face instead.</summary>
public record struct BoxLook(Rgba Top, Rgba Bottom, Rgba Edge)
{
    public BoxLook(Rgba fill) : this(fill, fill, fill) { }

    /// <summary>Corner radius; at most half the shorter side is used, so a large number makes a pill.</summary>
    public float Radius = 0;
    public float BorderWidth = 0, LipHeight = 0, Shine = 0;
    public Rgba ShadowColour = default;
    public float ShadowDrop = 0, ShadowBlur = 0, TurnRadians = 0;
    public float StripeWidth = 0, StripePhase = 0;

    /// <summary>Depth of the wedge cut into the right end, or into the left one if negative.</summary>
    public float NotchDepth = 0;

    public readonly BoxLook Shadow(float drop, float blur, Rgba colour) => this with { ShadowDrop = drop, ShadowBlur = blur, ShadowColour = colour };
}
