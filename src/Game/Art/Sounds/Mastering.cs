using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>The last step: brings every sound to the same loudness, keeps peaks below full scale and rounds to 16 bits.</summary>
static class Mastering
{
    const float Ceiling = 0.85f, Knee = 0.5f, MostPeak = 0.9f;

    /// <summary>What the loudest tenth of a second is brought to, as a share of full scale.</summary>
    const float Loudness = 0.17f;

    public static SoundWave Finish(params Tape[] channels)
    {
        float peak = 0.0001f, loudest = 0.0001f;
        foreach (var tape in channels)
        {
            if (!tape.IsLoop) Fades.Out(tape.Samples, MathF.Min(0.03f, tape.Seconds * 0.25f));
            Measure(tape.Samples, ref peak, ref loudest);
        }
        float gain = MathF.Min(Loudness / loudest, MostPeak / peak);
        int frames = channels[0].Samples.Length;
        var samples = new short[frames * channels.Length];
        for (int channel = 0; channel < channels.Length; channel++)
        {
            var from = channels[channel].Samples;
            for (int i = 0; i < frames; i++) samples[i * channels.Length + channel] = (short)(Limit(from[i] * gain) * short.MaxValue);
        }
        return new(samples, channels.Length, Tape.Rate);
    }

    /// <summary>Ears and small speakers hardly hear the lowest notes, so those count less.</summary>
    static void Measure(float[] samples, ref float peak, ref float loudest)
    {
        const int window = Tape.Rate / 10;
        float low = 0;
        for (int start = 0; start < samples.Length; start += window)
        {
            float power = 0;
            foreach (float sample in samples.AsSpan(start, Math.Min(window, samples.Length - start)))
            {
                low += 0.045f * (sample - low);
                power += (sample - low) * (sample - low);
                peak = MathF.Max(peak, MathF.Abs(sample));
            }
            loudest = MathF.Max(loudest, MathF.Sqrt(power / window));
        }
    }

    /// <summary>Rounds peaks off above the knee instead of cutting them.</summary>
    static float Limit(float sample)
    {
        float size = MathF.Abs(sample);
        if (size <= Knee) return sample;
        return MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh((size - Knee) / (Ceiling - Knee)), sample);
    }
}
