using Quenvar.Art.Carpet;

namespace _Game.Scripts;

/// <summary>A torn carpet, which is mended and then painted.</summary>
public sealed class RepairTextureData : CarpetTextureData
{
    public RepairTextureData(CarpetDesign design) : base(design)
    {
        dirtyTexture = CarpetSurfaces.TornLook;
        foamedTexture = CarpetSurfaces.MendedLook;
        cleanedTexture = CarpetSurfaces.PaintedLook;
    }
}
