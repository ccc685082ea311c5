/*
 * Keeps the looks of the world's particle effects as shared settings, to be handed to whatever
 * emits them.
 */
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>How the effects of the world look.</summary>
public static class Sparks
{
    /// <summary>
    /// Steam, bubbles and dust end larger than they begin, while gleam shrinks from 0.2 to 0.03.
    /// Gravity is negative for steam and bubbles.
    /// </summary>
    public static readonly ParticleLook
        Steam = new(Spark.Puff) { Colour = Rgba.White, Size = 0.16f, EndSize = 0.5f, Life = 1.1f, Speed = 0.9f, Scatter = 0.18f, Radius = 0.08f, Gravity = -0.2f },
        Bubbles = new(Spark.Bubble) { Size = 0.1f, EndSize = 0.2f, Life = 1.6f, Speed = 0.5f, Scatter = 0.25f, Radius = 0.3f, Gravity = -0.5f },
        Dust = new(Spark.Puff) { Colour = ((Rgba)0xD8C3A5).Fade(0.7f), Size = 0.1f, EndSize = 0.35f, Life = 0.5f, Speed = 0.6f, Scatter = 0.7f, Radius = 0.15f, Gravity = 0 },
        Gleam = new(Spark.Star) { Colours = [0xFFF3B0, 0xFFFFFF, 0xA8ECF7], Size = 0.2f, EndSize = 0.03f, Life = 0.7f, Speed = 0.5f, Scatter = 0.9f, Radius = 0.3f, Gravity = 0.5f };
}
