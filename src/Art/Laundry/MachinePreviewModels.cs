namespace Quenvar.Art.Laundry;

/// <summary>A washing machine with its band and tables, seen through the dusk over a room that isn't open yet. Low enough to stay below it.</summary>
public static class MachinePreviewModels
{
    public static readonly MeshData Model = Shape.Model(promise =>
    {
        var (width, depth) = WorkTableBuilder.GetSize(3, 3);
        promise.Paint(Palette.Dirty).At(3.5f, 0.36f, 0).Box(width, 0.72f, depth, 0.07f, 1) // table before the machine
            .Paint(Palette.Clean).At(-3.4f, 0.36f, 0).Box(width, 0.72f, depth, 0.07f, 1) // table behind the band
            .Paint(Palette.White).At(1.6f, 0.55f, 0).Box(1.6f, 1.1f, 1.4f, 0.12f, 1) // washing machine
            .Paint(Palette.Blue).At(1.6f, 1.13f, 0).Box(1.6f, 0.14f, 1.4f, 0.06f, 1)
            .At(1.6f, 0.6f, 0.68f, 0, MathF.PI / 2).Cylinder(0.44f, 0.1f)
            .Paint(Palette.Glass).At(1.6f, 0.6f, 0.72f, 0, MathF.PI / 2).Cylinder(0.32f, 0.1f)
            .Paint(Palette.White).At(-0.8f, 0.62f, 0).Box(2.9f, 0.14f, 0.9f, 0.06f, 1) // band
            .Paint(Palette.Navy).At(-0.8f, 0.68f, 0).Box(2.6f, 0.06f, 0.7f, 0.02f, 1);
    });
}
