namespace Quenvar.Art.CarWash;

/// <summary>Builds the promise of a bay that can be bought: tape between cones round a shaded plot. Goes as a whole when it is bought.</summary>
public static class ClosedPlotBuilder
{
    const float StripeLength = 0.6f, TapeHeight = 0.56f;

    static readonly Rgba ShadeColour = new(96, 98, 158, 120);

    public static void Build(SceneObject host, float width, float depth)
    {
        host.AddEmpty("Shade", new(0, 0.004f, 0)).Add<FloorMark>(mark =>
        {
            mark.Size = new(width, depth);
            mark.CornerRadius = 0.4f;
            mark.PlateColour = ShadeColour;
            mark.FrameColour = Rgba.Clear;
        });
        foreach (int side in Sides.Both)
        {
            foreach (int end in Sides.Both) host.Put(CarWashModels.Cone, side * width / 2, 0, end * depth / 2, name: "Cone");
            host.Put(MakeTape(depth), side * width / 2, TapeHeight, yawDegrees: 90, name: "Tape");
            host.Put(MakeTape(width), 0, TapeHeight, side * depth / 2, name: "Tape");
        }
    }

    /// <summary>A tape that hangs through a little in the middle.</summary>
    static MeshData MakeTape(float length) => Shape.Model(tape =>
    {
        int stripes = (int)(length / StripeLength) | 1;
        for (int i = 0; i < stripes; i++)
        {
            float share = (i + 0.5f) / stripes * 2 - 1;
            tape.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Ink, 0.1f)
                .At(share * length / 2, (share * share - 1) * 0.1f, 0, 0, 0, share * 0.3f / length * 2)
                .Box(length / stripes + 0.02f, 0.15f, 0.04f, 0.01f, 1);
        }
    }, stands: false);
}
