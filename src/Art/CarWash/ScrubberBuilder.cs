namespace Quenvar.Art.CarWash;

/// <summary>Puts brushes and nozzles on an arch through which a car is washed.</summary>
public static class ScrubberBuilder
{
    const int WindingCount = 5;
    const float WindingHeight = 0.4f;

    static readonly ParticleLook
        Flakes = new(ParticleShape.Bubble)
        {
            Colour = Rgba.White, Size = 0.34f, EndSize = 0.62f, LifeSeconds = 0.75f, Speed = -2.6f, ScatterSpeed = 0.5f, Radius = 0.85f,
            Gravity = 1.5f,
        },
        Drops = new(ParticleShape.Drop)
        {
            Colours = [0xA9E4FF, 0xD9F5FF, 0x7FD0FA], Size = 0.2f, EndSize = 0.14f, LifeSeconds = 0.55f, Speed = -3.6f, ScatterSpeed = 0.5f,
            Radius = 0.85f, Gravity = 3,
        };

    /// <summary>A brush that is wound in two colours like a sweet.</summary>
    static readonly MeshData Brush = Shape.Model(brush =>
    {
        for (int i = 0; i < WindingCount; i++)
            brush.Paint(i % 2 == 0 ? Dye.Main : Dye.Trim).At(0, 0.42f + i * WindingHeight, 0, i, 0.12f)
                .Lathe((0.1f, WindingHeight / 2), (0.3f, 0.12f), (0.3f, -0.12f), (0.1f, -WindingHeight / 2));
    });

    /// <param name="brushDistance">From the middle of the arch to the axis of a brush.</param>
    public static ScrubberParts Build(SceneObject arch, float brushDistance, float height, uint colour)
    {
        return new(AddSpray(Flakes, 70), AddSpray(Drops, 110), [AddBrush(-1), AddBrush(1)]);

        ParticleEmitter AddSpray(ParticleLook look, float countPerSecond) =>
            arch.AddEmpty("Spray", new(0, height, 0)).AddStream(look, countPerSecond);

        Turning AddBrush(int side) =>
            arch.Put(Brush, side * brushDistance, 0.05f, name: "Brush").Tint(colour).Add<Turning>(turning => turning.DegreesPerSecond = side * 300);
    }
}
