namespace Quenvar.Art;

/// <summary>The last step: brings every sound to the same loudness, keeps peaks below full scale and rounds to 16 bits.</summary>
static class Mastering
{
    const float CeilingLevel = 0.85f, KneeLevel = 0.5f, MaxPeak = 0.9f;

    /// <summary>What the loudest tenth of a second of an effect, and a song on the whole, are brought to, as a share of full scale.</summary>
    const float EffectLoudness = 0.25f, MusicLoudness = 0.162f;

    /// <summary>
    /// A low-pass for leaving out every second sample: the middle one's share is a half, these are those of the first,
    /// third and fifth neighbours on either side.
    /// </summary>
    static readonly float[] NeighbourShares = [0.2985f, -0.0573f, 0.0088f];

    public static SoundWave Finish(Tape tape)
    {
        var samples = tape.Samples;
        if (!tape.IsLoop) SoundFades.FadeOut(samples, MathF.Min(0.03f, tape.Seconds * 0.25f));
        var (peak, loudest, _) = Measure(samples);
        float gain = MathF.Min(EffectLoudness / loudest, MaxPeak / peak);
        var finished = new short[samples.Length];
        for (int i = 0; i < finished.Length; i++) finished[i] = RoundOffPeak(samples[i] * gain);
        return new(finished, 1, Tape.SampleRate);
    }

    /// <summary>Minutes of music are kept at half the rate: nothing in them is that high, and the files are half as large.</summary>
    public static SoundWave FinishMusic(params Tape[] channels)
    {
        float power = 0;
        foreach (var tape in channels) power += Measure(tape.Samples).Power;
        float gain = MusicLoudness / MathF.Sqrt(power / channels.Length);
        int frames = channels[0].Samples.Length / 2;
        var finished = new short[frames * channels.Length];
        for (int channel = 0; channel < channels.Length; channel++)
        {
            var samples = channels[channel].Samples;
            for (int i = 0; i < frames; i++) finished[i * channels.Length + channel] = RoundOffPeak(SmoothAt(samples, i * 2) * gain);
        }
        return new(finished, channels.Length, Tape.SampleRate / 2);
    }

    static float SmoothAt(float[] samples, int at)
    {
        float sum = samples[at] * 0.5f;
        for (int i = 0; i < NeighbourShares.Length; i++)
        {
            int away = 2 * i + 1, before = at - away, after = at + away;
            if (before < 0) before += samples.Length;
            if (after >= samples.Length) after -= samples.Length;
            sum += NeighbourShares[i] * (samples[before] + samples[after]);
        }
        return sum;
    }

    /// <summary>Ears hardly notice the lowest notes and are keen on overtones, so those count less and these more.</summary>
    static (float Peak, float Loudest, float Power) Measure(float[] samples)
    {
        const int windowSamples = Tape.SampleRate / 10;
        float low = 0, middle = 0, peak = 0.0001f, loudest = 0.0001f, all = 0;
        for (int start = 0; start < samples.Length; start += windowSamples)
        {
            float power = 0;
            foreach (float sample in samples.AsSpan(start, Math.Min(windowSamples, samples.Length - start)))
            {
                low += 0.008f * (sample - low);
                middle += 0.2f * (sample - middle);
                float heard = sample - low + 0.58f * (sample - middle);
                power += heard * heard;
                peak = MathF.Max(peak, MathF.Abs(sample));
            }
            loudest = MathF.Max(loudest, MathF.Sqrt(power / windowSamples));
            all += power;
        }
        return (peak, loudest, all / samples.Length);
    }

    /// <summary>Rounds peaks off above the knee instead of cutting them.</summary>
    static short RoundOffPeak(float sample)
    {
        float size = MathF.Abs(sample);
        if (size > KneeLevel)
            sample = MathF.CopySign(KneeLevel + (CeilingLevel - KneeLevel) * MathF.Tanh((size - KneeLevel) / (CeilingLevel - KneeLevel)), sample);
        return (short)(sample * short.MaxValue);
    }
}
