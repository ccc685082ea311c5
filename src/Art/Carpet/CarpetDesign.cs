namespace Quenvar.Art.Carpet;

/// <summary>The pattern of a carpet, and the three colours that are left of it when it is rolled.</summary>
public readonly record struct CarpetDesign(uint Ground, uint Band, uint Line, PixelSource Pattern)
{
    internal const uint Mud = 0x75563F;

    /// <summary>The colours of the same carpet before it is washed.</summary>
    public CarpetDesign Dirty =>
        this with { Ground = Palette.Mix(Ground, Mud, 0.5f), Band = Palette.Mix(Band, Mud, 0.55f), Line = Palette.Mix(Line, Mud, 0.55f) };
}
