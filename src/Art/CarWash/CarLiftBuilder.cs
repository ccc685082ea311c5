namespace Quenvar.Art.CarWash;

/// <summary>
/// Builds a lift for broken cars with a spray gun on a rail above. It stands where the car does; cars come from -z.
/// Its owner moves the platform, on which the car hangs, and the gun, each between two places.
/// </summary>
public static class CarLiftBuilder
{
    public static readonly Vector3 LoweredPlace = new(0, 0.06f, 0), RaisedPlace = new(0, 0.75f, 0), GunStart = new(0, 3.5f, -1.3f),
        GunEnd = new(0, 3.5f, 1.7f);

    const float PostDistance = 1.5f, PostZ = 1.05f, FrameHeight = 3.7f;

    static readonly ParticleLook Mist = new(ParticleShape.Puff)
    {
        Colour = ((Rgba)0xFF7FB0).WithOpacity(0.7f), Size = 0.16f, EndSize = 0.6f, LifeSeconds = 0.4f,
        Speed = -2.2f, ScatterSpeed = 0.4f, Radius = 0.08f, Gravity = 0,
    };

    static readonly MeshData Frame = Shape.Model(frame =>
    {
        foreach (int side in Sides.Both)
            frame.Paint(Palette.Ink).At(side * PostDistance, 0.1f, PostZ).Box(0.46f, 0.2f, 0.9f, 0.07f) // feet
                .Paint(Palette.Yellow).At(side * PostDistance, FrameHeight / 2, PostZ).Box(0.28f, FrameHeight, 0.4f, 0.11f) // posts
                // Rails on them.
                .Paint(0x55608F).At(side * (PostDistance - 0.12f), FrameHeight / 2, PostZ - 0.06f).Box(0.08f, FrameHeight - 0.6f, 0.16f, 0.03f, 1);
        frame.Paint(Palette.Yellow).At(0, FrameHeight, PostZ).Box(PostDistance * 2 + 0.4f, 0.28f, 0.4f, 0.12f)
            // The gun's rail runs beside the car, or it would hide the roof.
            .Paint(Palette.Metal).At(PostDistance, FrameHeight, -0.25f).Box(0.13f, 0.13f, 2.7f, 0.05f, 1)
            .Paint(0xF4505B).At(PostDistance, FrameHeight, -1.6f).Ball(0.14f, 1, 4, 8); // its end
    });

    static readonly MeshData Arms = Shape.Model(arms =>
    {
        foreach (int side in Sides.Both)
            arms.Paint(0xF4505B).At(side * (PostDistance - 0.1f), 0.1f, PostZ - 0.1f).Box(0.3f, 0.4f, 0.5f, 0.08f) // slides
                .At(side * 0.95f, 0.03f, 0.8f, side * 0.3f).Box(0.9f, 0.12f, 0.2f, 0.05f, 1) // arms
                .At(side * 1, 0.03f, 0.1f, side * -0.95f).Box(1.7f, 0.12f, 0.2f, 0.05f, 1)
                .Paint(Palette.Ink).At(side * 0.58f, 0.1f, 0.9f).Cylinder(0.16f, 0.1f) // pads
                .At(side * 0.6f, 0.1f, -0.8f).Cylinder(0.16f, 0.1f);
    });

    static readonly MeshData GunModel = Shape.Model(gun => gun
        .Paint(Palette.Ink).At(PostDistance, 0.1f, 0).Box(0.34f, 0.26f, 0.4f, 0.08f) // slide
        .Paint(0xF4505B).At(PostDistance / 2, 0, 0).Box(PostDistance, 0.11f, 0.13f, 0.05f) // arm
        .Paint(Palette.Ink).At(0, 0, 0).Box(0.26f, 0.22f, 0.28f, 0.08f) // gun
        .Paint(Palette.Metal).At(0, -0.2f, 0).Capsule(0.05f, 0.3f)
        .Paint(Dye.Main).At(0.02f, -0.1f, 0.26f).Cylinder(0.13f, 0.34f, 0.05f) // can of paint
        .Paint(Palette.White).At(0, -0.4f, 0).Lathe((0.06f, 0.1f), (0.16f, -0.08f), (0, -0.08f)), stands: false); // nozzle

    public static CarLiftParts Build(SceneObject bay)
    {
        bay.Put(Frame, name: "Frame");
        var platform = bay.AddEmpty("Platform", LoweredPlace);
        platform.Show(Arms);
        var gun = bay.AddEmpty("Gun", GunStart);
        gun.Show(GunModel, Palette.Rose);
        var mist = gun.AddEmpty("Mist", new(0, -0.5f, 0)).AddStream(Mist, 40);
        return new(platform, gun, mist);
    }
}
