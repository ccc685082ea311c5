namespace Quenvar.Engine;

/// <summary>One sun and soft light from all around. A scene's builder picks a preset by setting <see cref="Current"/>.</summary>
public sealed record Lighting
{
    public static readonly Lighting Day = new();

    static Lighting() => Statics.OnReset(() => Current = Day);

    public static Lighting Current { get; set; } = Day;

    /// <summary>The direction towards the sun. The camera looks along +z, so a sun at -z lights what faces it.</summary>
    public Vector3 SunDirection { get; init; } = Vector3.Normalize(new(-0.45f, 1, -0.55f));

    /// <summary>Strengths of red, green and blue; they may exceed 1.</summary>
    public Vector3 SunLight { get; init; } = new(1.05f, 0.977f, 0.84f);

    /// <summary>Light on what faces up.</summary>
    public Vector3 SkyLight { get; init; } = new(0.385f, 0.46f, 0.61f);

    /// <summary>Light on what faces sideways.</summary>
    public Vector3 SideLight { get; init; } = new(0.385f, 0.385f, 0.447f);

    /// <summary>Light on what faces down.</summary>
    public Vector3 GroundLight { get; init; } = new(0.385f, 0.31f, 0.285f);

    /// <summary>The colour that is seen where there is nothing, and through fog.</summary>
    public Rgba AirColour { get; init; } = 0xAEDCF0;

    public bool HasFog { get; init; }

    /// <summary>How much of the air's colour each unit of distance adds, from <see cref="FogStartDistance"/> on.</summary>
    public float FogDensity { get; init; } = 0.02f;

    public float FogStartDistance { get; init; } = 30;
}
