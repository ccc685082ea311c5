namespace Quenvar.Art.Carpet;

/// <summary>
/// Builds what sprays foam or water on couches, held by whoever stands at its own place and faces +z,
/// with a tank on his back. Its owner lets it spray.
/// </summary>
public static class CouchMachineModelBuilder
{
    static Vector3 Grip => CarpetMachineModels.Grip;

    static readonly MeshData Gun = Shape.Model(gun => gun
        .Paint(0xFF9430).At(0, Grip.Y + 0.04f, Grip.Z + 0.08f).Box(0.2f, 0.2f, 0.46f, 0.08f) // gun
        .Bar(new(-0.2f, Grip.Y, Grip.Z), new(0.2f, Grip.Y, Grip.Z), 0.05f) // its handle
        .Paint(Palette.White).Bar(new(0, Grip.Y + 0.05f, Grip.Z + 0.3f), new(0, Grip.Y + 0.07f, Grip.Z + 0.62f), 0.05f) // barrel
        .Paint(Palette.Navy).At(0, Grip.Y + 0.07f, Grip.Z + 0.68f, 0, MathF.PI / 2).Cylinder(0.1f, 0.14f, 0.03f) // nozzle
        .Paint(Dye.Main, 1, 0.5f).At(0, Grip.Y + 0.2f, Grip.Z + 0.06f).Ball(0.13f) // bottle on the gun
        .At(0, 0.9f, -0.3f).Capsule(0.2f, 0.26f) // tank on the back
        .Paint(Palette.White).At(0, 0.9f, -0.3f).Cylinder(0.21f, 0.1f, 0.02f)
        .At(0, 1.26f, -0.3f).Ball(0.08f));

    /// <summary>A piece of a stream that flows along y.</summary>
    static readonly MeshData Gush = new Shape(0.6f).Paint(Dye.Main, 1, 0.6f).Capsule(0.1f, 0.2f).Build(stands: false);

    static readonly ParticleLook
        Foam = new(ParticleShape.Puff)
        {
            Colours = [Palette.White, 0xF1F8FF, 0xFFE3F0], Size = 0.12f, EndSize = 0.42f, LifeSeconds = 0.5f, Speed = 3.1f, ScatterSpeed = 0.35f,
            Radius = 0.05f, Gravity = 1.5f,
        },
        Splash = new(ParticleShape.Drop)
        {
            Colours = [0x58BFFF, 0xA8E4FF, Palette.White], Size = 0.13f, EndSize = 0.05f, LifeSeconds = 0.5f, Speed = 1.7f, ScatterSpeed = 1.1f,
            Radius = 0.12f, Gravity = 6,
        };

    /// <summary>Builds the gun and returns where it sprays from.</summary>
    public static SceneObject Build(SceneObject host, bool isWater)
    {
        host.Put(Gun, name: "Gun").Tint(isWater ? 0x2F9BFFu : 0xFF9CC8u);
        return host.AddEmpty("Nozzle", Grip + new Vector3(0, 0.07f, 0.74f));
    }

    /// <summary>Adds the foam that flies out of the gun.</summary>
    public static ParticleEmitter AddFoam(SceneObject host) => host.AddEmpty("Foam", default, new(84, 0, 0)).AddStream(Foam, 55);

    /// <summary>Adds the splash where a stream hits.</summary>
    public static ParticleEmitter AddSplash(SceneObject host) => host.AddEmpty("Splash", default).AddStream(Splash, 34);

    /// <summary>Adds the effect of foam that bursts.</summary>
    public static ParticleEmitter AddBurst(SceneObject host) => host.AddEmpty("Burst", default).AddBurst(Splash, 9);

    /// <summary>Adds a hidden stream of so many pieces, to be laid end to end.</summary>
    public static SceneObject AddWater(SceneObject host, int pieces) => Scenes.CreateInactive("Water", host, stream =>
    {
        for (int i = 0; i < pieces; i++) stream.Put(Gush, name: "Gush").Tint(i % 3 == 0 ? 0xB6E8FFu : 0x6CCBF8u);
    });
}
