namespace Quenvar.Art;

/// <summary>Makes the samples of single notes.</summary>
abstract record Instrument
{
    /// <summary>Frequency in hertz towards which overtones fade out, so that nothing is ever shrill.</summary>
    protected const float CeilingHertz = 9000;

    /// <summary>The samples of one note that is held for so many seconds; it may ring on.</summary>
    public abstract float[] MakeSamples(float hertz, float seconds);

    protected static float GetOvertoneShare(float hertz) => Math.Clamp((CeilingHertz - hertz) / (CeilingHertz / 2), 0, 1);
}

/// <summary>One overtone of a struck note: its place above the note, its level, and the seconds until it is gone.</summary>
readonly record struct Overtone(float Ratio, float Level, float Seconds);

/// <summary>Bars, bells and strings: overtones that start together and die away one by one.</summary>
sealed record StruckInstrument(Overtone[] Overtones, float AttackSeconds = 0.003f, float DampingSeconds = 0) : Instrument
{
    public override float[] MakeSamples(float hertz, float seconds)
    {
        // High notes are shorter, as they are on real bars and strings.
        float life = MathF.Sqrt(440 / hertz), ring = 0;
        foreach (var tone in Overtones) ring = MathF.Max(ring, tone.Seconds * life);
        if (DampingSeconds > 0) ring = MathF.Min(ring, seconds + DampingSeconds);
        var samples = new float[(int)(ring * Tape.SampleRate)];
        for (int i = 0; i < Overtones.Length; i++)
        {
            // Overtones that all set out together would meet in a spike again and again.
            var tone = Overtones[i];
            AddOvertone(samples, hertz * tone.Ratio, tone.Level * GetOvertoneShare(hertz * tone.Ratio), tone.Seconds * life,
                MathF.PI * i * i / Overtones.Length);
        }
        SoundFades.FadeIn(samples, AttackSeconds);
        SoundFades.FadeOut(samples, DampingSeconds > 0 ? DampingSeconds : ring * 0.2f);
        return samples;
    }

    /// <summary>A sine dying by 60 decibels, turned from sample to sample instead of computed anew.</summary>
    static void AddOvertone(float[] samples, float hertz, float level, float seconds, float phaseRadians)
    {
        if (level <= 0) return;
        float stepRadians = MathF.Tau * hertz / Tape.SampleRate, shrink = MathF.Exp(-6.9f / (seconds * Tape.SampleRate));
        float cos = MathF.Cos(stepRadians) * shrink, sin = MathF.Sin(stepRadians) * shrink;
        float x = level * MathF.Cos(phaseRadians), y = level * MathF.Sin(phaseRadians);
        int end = Math.Min(samples.Length, (int)(seconds * Tape.SampleRate));
        for (int i = 0; i < end; i++)
        {
            samples[i] += y;
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
        }
    }
}

/// <summary>Flutes, reeds, brass and bowed strings: one steady wave with a swell, a slight vibrato and some breath.</summary>
/// <param name="Harmonics">Level of the note itself and of each overtone.</param>
/// <param name="VibratoShare">How far the pitch sways, as a share of it.</param>
/// <param name="BreathLevel">How loud the breath is beside the note.</param>
/// <param name="DetuneShare">How far two players are apart, as a share of the pitch, which makes them sound like many. 0 is one player.</param>
sealed record BlownInstrument(float[] Harmonics, float AttackSeconds = 0.05f, float ReleaseSeconds = 0.09f,
    float VibratoShare = 0.004f, float BreathLevel = 0, float DetuneShare = 0) : Instrument
{
    const int CycleSamples = 1024;

    public override float[] MakeSamples(float hertz, float seconds)
    {
        var cycle = MakeCycle(hertz);
        var samples = new float[(int)((seconds + ReleaseSeconds) * Tape.SampleRate)];
        AddWave(samples, cycle, hertz * (1 - DetuneShare / 2));
        if (DetuneShare > 0) AddWave(samples, cycle, hertz * (1 + DetuneShare / 2));
        if (BreathLevel > 0) NoiseBand.Add(samples, hertz * 2, hertz * 2, BreathLevel, 1.2f);
        SoundFades.FadeIn(samples, AttackSeconds);
        SoundFades.FadeOut(samples, ReleaseSeconds);
        return samples;
    }

    void AddWave(float[] samples, float[] cycle, float hertz)
    {
        float phase = 0, step = hertz * CycleSamples / Tape.SampleRate, bent = step, level = DetuneShare > 0 ? 0.6f : 1;
        for (int i = 0; i < samples.Length; i++)
        {
            if (i % 64 == 0)
            {
                float time = (float)i / Tape.SampleRate;
                bent = step * (1 + VibratoShare * Math.Clamp((time - 0.15f) * 4, 0, 1) * MathF.Sin(MathF.Tau * 5.1f * time));
            }
            int index = (int)phase;
            samples[i] += level * (cycle[index] + (cycle[index + 1] - cycle[index]) * (phase - index));
            phase += bent;
            if (phase >= CycleSamples) phase -= CycleSamples;
        }
    }

    float[] MakeCycle(float hertz)
    {
        var cycle = new float[CycleSamples + 1];
        for (int harmonic = 1; harmonic <= Harmonics.Length; harmonic++)
        {
            float level = Harmonics[harmonic - 1] * GetOvertoneShare(hertz * harmonic);
            if (level <= 0) continue;
            for (int i = 0; i <= CycleSamples; i++) cycle[i] += level * MathF.Sin(MathF.Tau * harmonic * i / CycleSamples);
        }
        return cycle;
    }
}
