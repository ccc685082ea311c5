namespace Quenvar.Engine;

/// <summary>How a rounded box is painted. Lip is the darker base that shows under a raised face; a negative Shine sinks the face instead.</summary>
public record struct BoxLook(Rgba Top, Rgba Bottom, Rgba Edge)
{
    public BoxLook(Rgba fill) : this(fill, fill, fill) { }

    /// <summary>Corner radius; at most half the shorter side is used, so a large number makes a pill.</summary>
    public float Radius = 0;
    public float Border = 0, Lip = 0, Shine = 0;
    public Rgba Shade = default;
    public float Drop = 0, Blur = 0, Turn = 0;
    public float Stripes = 0, StripePhase = 0;

    /// <summary>Depth of the wedge cut into the right end, or into the left one if negative.</summary>
    public float Notch = 0;

    public readonly BoxLook Shadow(float drop, float blur, Rgba shade) => this with { Drop = drop, Blur = blur, Shade = shade };
}

/// <summary>How text is painted; Rim and Drop are shares of the type size, at most 0.23 together.</summary>
public record struct TextLook(Rgba Top, Rgba Bottom)
{
    public TextLook(Rgba color) : this(color, color) { }

    public float Rim = 0, Drop = 0;
    public Rgba Edge = default;

    public readonly TextLook Outlined(Rgba edge, float rim = 0.1f, float drop = 0.07f) => this with { Edge = edge, Rim = rim, Drop = drop };
}

/// <summary>How a picture is painted; Flat covers it with one colour as strong as its alpha, for locked and disabled things.</summary>
public record struct PictureLook(Rgba Tint)
{
    public Rgba Flat = default, Edge = default, Shade = default;
    public float Rim = 0, Drop = 0, Blur = 0, Turn = 0;

    public readonly PictureLook Shadow(float drop, float blur, Rgba shade) => this with { Drop = drop, Blur = blur, Shade = shade };
}

public enum FillKind { Whole, Horizontal, Vertical, Radial }

/// <summary>Shows only a share of a box or picture: from the left, from the bottom or clockwise from the top.</summary>
public readonly record struct Fill(FillKind Kind, float Share);
