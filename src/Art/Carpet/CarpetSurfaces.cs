namespace Quenvar.Art.Carpet;

/// <summary>The surfaces that carpets wear. Each carpet has its own; the numbers tell which look its layer brings out.</summary>
public static class CarpetSurfaces
{
    public const int DirtyLook = 0, FoamedLook = 1, CleanLook = 2, WetLook = 3;
    public const int TornLook = 0, MendedLook = 1, PaintedLook = 2;

    static readonly Rgba Grime = ((Rgba)0x6B5138).WithOpacity(0.55f);

    public static Surface MakeDirty(PixelSource pattern) => new(new(CarpetModels.Size.X, CarpetModels.Size.Y),
        new(Grime, StainShare: 0.35f), new(Grime, FoamShare: 1), SurfaceLook.Plain, new(Rgba.Clear, Wetness: 1)) { Pattern = pattern };

    public static Surface MakeTorn(PixelSource pattern) => new(new(CarpetModels.Size.X, CarpetModels.Size.Y),
        new(((Rgba)0x9C8A78).WithOpacity(0.6f), HoleShare: 0.16f), new(((Rgba)0xF3E4CB).WithOpacity(0.82f)), SurfaceLook.Plain) { Pattern = pattern };
}
