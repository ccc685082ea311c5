namespace Quenvar.Art.CarWash;

/// <summary>
/// Builds the barrier before a part of the yard, with the desk of whoever works there. It stands in the middle of its lane; cars come from -z.
/// Its owner turns the boom and switches the lamps.
/// </summary>
public static class BoomBarrierBuilder
{
    /// <summary>The boom's local angles.</summary>
    public static readonly Vector3 ClosedAngles = default, OpenAngles = new(0, 0, -76);

    /// <summary>The middle of the desk.</summary>
    public static readonly Vector3 DeskPlace = new(3.4f, 0, -1.42f);

    const float PostDistance = 2.05f, HingeHeight = 1.02f, BoomLength = 3.7f, LampHeight = 1.95f;

    static readonly MeshData Post = Shape.Model(post => post
        .Paint(Palette.Ink).At(PostDistance, 0.08f, 0).Box(0.9f, 0.16f, 0.8f, 0.06f)
        .Paint(Palette.Yellow).At(PostDistance, 0.62f, 0).Box(0.56f, 1, 0.5f, 0.14f)
        .Paint(Palette.White).At(PostDistance, 1.16f, 0).Box(0.62f, 0.18f, 0.56f, 0.09f)
        // The other side carries the lamps and catches the boom.
        .Paint(Palette.Ink).At(-PostDistance, 0.08f, 0).Box(0.6f, 0.16f, 0.6f, 0.06f)
        .At(-PostDistance, 0.8f, 0).Capsule(0.08f, 1.5f)
        .At(-PostDistance, LampHeight, 0).Box(0.46f, 0.94f, 0.36f, 0.15f));

    static readonly MeshData BoomModel = Shape.Model(boom =>
    {
        const int stripes = 7;
        boom.Paint(Palette.Ink).At(0, 0, 0, 0, MathF.PI / 2).Cylinder(0.2f, 0.3f, 0.05f)
            .Paint(Palette.Ink).At(0.34f, 0, 0).Box(0.5f, 0.3f, 0.24f, 0.09f);
        for (int i = 0; i < stripes; i++)
            boom.Paint(i % 2 == 0 ? 0xF4505Bu : Palette.White)
                .At(-(i + 0.5f) * BoomLength / stripes, 0, 0).Box(BoomLength / stripes + 0.02f, 0.2f, 0.15f, 0.06f, 1);
        boom.Paint(0xF4505B).At(-BoomLength, 0, 0).Ball(0.17f);
    }, stands: false);

    static readonly MeshData Lamp = Shape.Model(lamp => lamp.Paint(Dye.Main, 1, 0.6f).Ball(0.15f), stands: false);

    /// <summary>
    /// A till beside a parasol; whoever works here stands behind it, where the wait zone lies. The parasol stands on the lawn in front, so that it
    /// hides neither the money nor anybody who comes for it.
    /// </summary>
    static readonly MeshData Desk = Shape.Model(desk =>
    {
        const float parasolX = 5.2f, parasolZ = -3.3f;
        desk.Paint(Dye.Main).At(DeskPlace.X, 0.4f, DeskPlace.Z).Box(1.5f, 0.8f, 0.5f, 0.12f)
            .Paint(Palette.White).At(DeskPlace.X, 0.84f, DeskPlace.Z).Box(1.7f, 0.14f, 0.66f, 0.06f) // top
            .Paint(Palette.Ink).At(3.7f, 0.94f, -1.4f).Box(0.34f, 0.08f, 0.24f, 0.03f) // till
            .At(3.7f, 1.1f, -1.46f, 0, -0.2f).Box(0.5f, 0.32f, 0.08f, 0.04f)
            .Paint(Palette.Gold, 0.5f).At(3.02f, 0.95f, -1.42f).Cylinder(0.13f, 0.1f) // coins
            .At(3.04f, 1.03f, -1.4f).Cylinder(0.13f, 0.06f)
            .Paint(Palette.White).At(parasolX, 0, parasolZ).Cylinder(0.4f, 0.2f) // foot and stick of the parasol
            .At(parasolX, 1.2f, parasolZ).Capsule(0.05f, 2.3f, 2, 6);
        var rings = new[] { (0f, 0.62f), (0.26f, 0.52f), (0.54f, 0.34f), (0.82f, 0.08f) };
        for (int i = 0; i + 1 < rings.Length; i++)
            desk.Paint(i == 1 ? Palette.White : 0xFF6F7Fu).At(parasolX, 2.2f, parasolZ).Lathe(rings[i], rings[i + 1]);
        desk.Paint(0xFF6F7F).At(parasolX, 2.2f, parasolZ).Lathe((0.82f, 0.08f), (0.8f, -0.08f), (0, 0.2f))
            .Paint(Palette.Yellow).At(parasolX, 2.86f, parasolZ).Ball(0.1f);
    });

    public static BoomBarrierParts Build(SceneObject host, uint colour)
    {
        host.Put(Post, name: "Post");
        host.Put(Desk, name: "Desk").Tint(colour);
        return new(host.Put(BoomModel, PostDistance, HingeHeight, -0.34f, name: "Boom"), AddLamp(0xFF5468, LampHeight + 0.2f),
            AddLamp(0x3CF08C, LampHeight - 0.2f));

        SceneObject AddLamp(uint lampColour, float height)
        {
            var light = host.Put(Lamp, -PostDistance, height, -0.18f, name: "Lamp");
            light.Tint(lampColour);
            return light;
        }
    }
}
