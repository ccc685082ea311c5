namespace Quenvar.Art;

/// <summary>Noise around a pitch, the same every time.</summary>
static class NoiseBand
{
    const float MaxHertz = 5200;

    /// <summary>The pitch glides in steps of so many samples.</summary>
    const int GlideStepSamples = 64;

    /// <summary>Adds noise whose middle glides from one frequency to another. Width 0.3 whistles, 2 is broad.</summary>
    public static void Add(Span<float> samples, float fromHertz, float toHertz, float volume, float width = 1)
    {
        fromHertz = MathF.Min(fromHertz, MaxHertz);
        toHertz = MathF.Min(toHertz, MaxHertz);
        uint seed = 0x9E3779B9u ^ (uint)samples.Length * 2654435761u ^ (uint)fromHertz * 40503u;
        float low = 0, band = 0, soft = 0, softer = 0, step = 0, hertz = fromHertz;
        float glide = MathF.Pow(toHertz / fromHertz, (float)GlideStepSamples / Math.Max(GlideStepSamples, samples.Length));
        for (int i = 0; i < samples.Length; i++)
        {
            if (i % GlideStepSamples == 0)
            {
                step = 2 * MathF.Sin(MathF.PI * hertz / Tape.SampleRate);
                hertz *= glide;
            }
            seed ^= seed << 13;
            seed ^= seed >> 17;
            seed ^= seed << 5;
            float white = (int)seed * (1f / int.MaxValue);
            low += step * band;
            band += step * (white - low - width * band);
            // Two plain filters more take the hiss off the top.
            soft += 0.6f * (band - soft);
            softer += 0.6f * (soft - softer);
            samples[i] += softer * volume;
        }
    }
}
