namespace Quenvar.Art;

/// <summary>What something is painted with: a colour of its own, or one that is shared and may change.</summary>
public readonly record struct PaintCoat(uint Colour, Material? Shared = null)
{
    public static implicit operator PaintCoat(uint colour) => new(colour);

    public static implicit operator PaintCoat(Material shared) => new(Palette.White, shared);
}
