namespace Quenvar.Art.CarWash;

/// <summary>The promise of a bay that can be bought: tape between cones round a shaded plot. Goes as a whole when it is bought.</summary>
public static class ClosedPlot
{
    const float Stripe = 0.6f, Height = 0.56f;

    static readonly Rgba Shade = new(96, 98, 158, 120);

    public static void Build(SceneObject place, float width, float depth)
    {
        place.Marker("Shade", new(0, 0.004f, 0)).Add<FloorMark>(mark =>
        {
            mark.Size = new(width, depth);
            mark.Corner = 0.4f;
            mark.Plate = Shade;
            mark.Frame = Rgba.Clear;
        });
        foreach (int side in Sides.Both)
        {
            foreach (int end in Sides.Both) place.Put(CarWashModels.Cone, side * width / 2, 0, end * depth / 2, name: "Cone");
            place.Put(Tape(depth), side * width / 2, Height, yaw: 90, name: "Tape");
            place.Put(Tape(width), 0, Height, side * depth / 2, name: "Tape");
        }
    }

    /// <summary>A tape that hangs through a little in the middle.</summary>
    static MeshData Tape(float length) => Shape.Model(tape =>
    {
        int stripes = (int)(length / Stripe) | 1;
        for (int i = 0; i < stripes; i++)
        {
            float share = (i + 0.5f) / stripes * 2 - 1;
            tape.Paint(i % 2 == 0 ? Palette.Sale : Palette.Ink, 0.1f).At(share * length / 2, (share * share - 1) * 0.1f, 0, 0, 0,
                share * 0.3f / length * 2).Box(length / stripes + 0.02f, 0.15f, 0.04f, 0.01f, 1);
        }
    }, stands: false);
}
