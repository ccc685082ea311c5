namespace Quenvar.Engine;

/// <summary>The pictures that particles can show; the numbers are known to the shader.</summary>
public enum ParticleShape { Puff, Bubble, Star, Coin, Heart, Drop, Confetti, Bat }

/// <summary>How the particles of an effect look and fly. Written down once and shared by all emitters of that kind.</summary>
public sealed record ParticleLook(ParticleShape Shape)
{
    public Rgba Colour { get; init; } = Rgba.White;

    /// <summary>If there are any, each particle takes one of these colours instead of <see cref="Colour"/>.</summary>
    public Rgba[] Colours { get; init; } = [];

    /// <summary>Width of a particle at its birth, in units.</summary>
    public float Size { get; init; } = 0.3f;

    /// <summary>Width of a particle at its end, in units.</summary>
    public float EndSize { get; init; } = 0.3f;

    /// <summary>Seconds that a particle lives: each takes between two thirds of them and all.</summary>
    public float LifeSeconds { get; init; } = 1;

    /// <summary>Speed along the object's upward axis.</summary>
    public float Speed { get; init; } = 2;

    /// <summary>Speed in any direction, on top of that along the upward axis.</summary>
    public float ScatterSpeed { get; init; } = 1;

    /// <summary>Particles are born inside a ball of this radius.</summary>
    public float Radius { get; init; } = 0.2f;

    /// <summary>Downward acceleration; negative lets them rise.</summary>
    public float Gravity { get; init; } = 3;

    /// <summary>For coins and confetti.</summary>
    public float TurnsPerSecond { get; init; } = 1;
}
