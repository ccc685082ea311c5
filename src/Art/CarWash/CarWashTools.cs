namespace Quenvar.Art.CarWash;

/// <summary>What workers of the yard hold in their right hand, to be worn like any garment.</summary>
public static class CarWashTools
{
    const float QuarterTurnRadians = MathF.PI / 2;

    /// <summary>A lance that throws water and foam.</summary>
    public static readonly WornGarment Lance = MakeTool(shape => shape
        .Paint(Palette.Ink).At(0, -0.05f, 0.1f, 0, QuarterTurnRadians).Limb(0.05f, 0.24f, 0.045f)
        .Paint(Palette.Yellow).At(0, -0.05f, -0.14f, 0, QuarterTurnRadians).Limb(0.035f, 0.34f, 0.03f)
        .Paint(0x35A7F2).At(0, -0.05f, -0.5f).Blob(0.13f, 0.13f, 0.14f));

    static WornGarment MakeTool(Action<SoftShape> model) => WornGarment.Of(BodySlot.Tool, Bone.RightHand, model);
}
