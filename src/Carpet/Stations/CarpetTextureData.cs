using Quenvar.Art.Carpet;

namespace _Game.Scripts;

/// <summary>How one carpet looks: its pattern, and what its surface shows before, between and after the two steps of the work.</summary>
public class CarpetTextureData(CarpetDesign design)
{
    public readonly CarpetDesign design = design;

    /// <summary>Numbers of the looks of the carpet's surface before, between and after the two steps of the work.</summary>
    public int dirtyTexture = CarpetSurfaces.DirtyLook, foamedTexture = CarpetSurfaces.FoamedLook, cleanedTexture = CarpetSurfaces.WetLook;

    /// <summary>The look that glows on a carpet that waits for repair.</summary>
    public int highlightTexture = CarpetSurfaces.TornLook;
}
