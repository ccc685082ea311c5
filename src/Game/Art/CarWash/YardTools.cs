using Quenvar.Engine;

namespace Quenvar.Art.CarWash;

/// <summary>What workers of the yard hold in their right hand, to be worn like any garment.</summary>
public static class YardTools
{
    const float Level = MathF.PI / 2;

    /// <summary>Throws water and foam.</summary>
    public static readonly Garment Lance = Tool(clay => clay.Paint(Palette.Ink).At(0, -0.05f, 0.1f, 0, Level).Limb(0.05f, 0.24f, 0.045f)
        .Paint(Palette.Sale).At(0, -0.05f, -0.14f, 0, Level).Limb(0.035f, 0.34f, 0.03f)
        .Paint(0x35A7F2).At(0, -0.05f, -0.5f).Blob(0.13f, 0.13f, 0.14f));

    /// <summary>Paints cars.</summary>
    public static readonly Garment SprayGun = Tool(clay => clay.Paint(Palette.Metal, 0.5f).At(0, -0.05f, 0.06f, 0, Level).Limb(0.055f, 0.24f, 0.05f)
        .Paint(Dye.Main).At(0, 0.08f, -0.08f).Blob(0.15f, 0.18f, 0.15f, 3).Paint(Palette.Ink).At(0, -0.05f, -0.22f).Blob(0.09f, 0.09f, 0.1f));

    /// <summary>Takes wheels off.</summary>
    public static readonly Garment WheelGun = Tool(clay => clay.Paint(Dye.Main).At(0, -0.05f, -0.04f).Blob(0.16f, 0.17f, 0.28f, 3)
        .Paint(Palette.Metal, 0.6f).At(0, -0.05f, -0.16f, 0, Level).Limb(0.035f, 0.12f, 0.045f));

    /// <summary>Beats dents out and never hurts.</summary>
    public static readonly Garment Mallet = Tool(clay => clay.Paint(Palette.Wood).At(0, -0.05f, 0.12f, 0, Level).Limb(0.035f, 0.36f, 0.035f)
        .Paint(Dye.Main).At(0, -0.05f, -0.3f).Blob(0.17f, 0.3f, 0.17f, 4));

    static Garment Tool(Action<Clay> model) => Garment.Of(Slot.Tool, Bone.RightHand, model);
}
