/*
 * Holds shared presets for single particles: shape, colours, growth, lifetime and motion. How many
 * appear and for how long is decided by AddStream and AddBurst in ParticleEffects, which hand a
 * look to an emitter. SpeedTrail derives from Gleam through a with expression, so changes to
 * Gleam's shape, speed, scatter or radius reach that trail too.
 */
namespace Quenvar.Art;

/// <summary>How the effects of the world look.</summary>
public static class ParticleLooks
{
    /// <summary>
    /// Negative Gravity makes steam and bubbles rise. An EndSize above Size lets a particle swell,
    /// as puffs do; Gleam instead shrinks from 0.2 to 0.03. Hearts and Joy set TurnsPerSecond to 0
    /// to stay upright.
    /// </summary>
    public static readonly ParticleLook
        Steam = new(ParticleShape.Puff)
        {
            Colour = Rgba.White, Size = 0.16f, EndSize = 0.5f, LifeSeconds = 1.1f, Speed = 0.9f, ScatterSpeed = 0.18f, Radius = 0.08f,
            Gravity = -0.2f,
        },
        Bubbles = new(ParticleShape.Bubble)
        {
            Size = 0.1f, EndSize = 0.2f, LifeSeconds = 1.6f, Speed = 0.5f, ScatterSpeed = 0.25f, Radius = 0.3f, Gravity = -0.5f,
        },
        Dust = new(ParticleShape.Puff)
        {
            Colour = ((Rgba)0xD8C3A5).WithOpacity(0.7f), Size = 0.1f, EndSize = 0.35f, LifeSeconds = 0.5f, Speed = 0.6f, ScatterSpeed = 0.7f,
            Radius = 0.15f,
            Gravity = 0,
        },
        Hearts = new(ParticleShape.Heart)
        {
            Colours = [0xFF5C95, 0xFF8FC7, 0xFFD0E6], Size = 0.1f, EndSize = 0.16f, LifeSeconds = 1.6f, Speed = 1.1f, ScatterSpeed = 0.35f,
            Radius = 0.6f, Gravity = 0, TurnsPerSecond = 0,
        },
        Joy = new(ParticleShape.Heart)
        {
            Colours = [0xFF5C7F, 0xFF8FA8], Size = 0.32f, EndSize = 0.48f, LifeSeconds = 1.1f, Speed = 0.9f, ScatterSpeed = 0.35f, Radius = 0.16f,
            Gravity = 0, TurnsPerSecond = 0,
        },
        Bats = new(ParticleShape.Bat)
        {
            Colours = [0x2E2550, 0x4A3A7E, 0x171430], Size = 0.9f, EndSize = 1.7f, LifeSeconds = 1.7f, Speed = 3, ScatterSpeed = 5, Radius = 5,
            Gravity = 0, TurnsPerSecond = 1.4f,
        },
        Gleam = new(ParticleShape.Star)
        {
            Colours = [0xFFF3B0, Palette.White, 0xA8ECF7], Size = 0.2f, EndSize = 0.03f, LifeSeconds = 0.7f, Speed = 0.5f, ScatterSpeed = 0.9f,
            Radius = 0.3f, Gravity = 0.5f,
        };
}
