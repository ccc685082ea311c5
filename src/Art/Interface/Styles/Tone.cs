namespace Quenvar.Art;

/// <summary>Three shades of one colour: a face lit from above and the lip it stands on.</summary>
public readonly record struct Tone(Rgba Top, Rgba Bottom, Rgba Lip)
{
    /// <summary>A plain box in these shades, to be given its form with <c>with</c>.</summary>
    public BoxLook Box => new(Top, Bottom, Lip);
}
