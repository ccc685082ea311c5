namespace Quenvar.Art;

/// <summary>One channel on which a sound is put together. On a loop, what runs over the end goes on at the start.</summary>
sealed class Tape(float seconds, bool isLoop = false)
{
    public const int SampleRate = 44100;

    public readonly float[] Samples = new float[(int)MathF.Round(seconds * SampleRate)];

    public float Seconds => seconds;
    public bool IsLoop => isLoop;

    public Tape Add(ReadOnlySpan<float> sound, float atSeconds, float volume = 1)
    {
        int start = (int)(atSeconds * SampleRate);
        if (isLoop) start = (start % Samples.Length + Samples.Length) % Samples.Length;
        while (sound.Length > 0 && start < Samples.Length)
        {
            int count = Math.Min(sound.Length, Samples.Length - start);
            var to = Samples.AsSpan(start, count);
            for (int i = 0; i < to.Length; i++) to[i] += sound[i] * volume;
            if (!isLoop) break;
            sound = sound[count..];
            start = 0;
        }
        return this;
    }

    public Tape AddNote(Instrument instrument, string note, float atSeconds, float volume = 1, float heldSeconds = 0.2f) =>
        Add(instrument.MakeSamples(Pitch.ToHertz(Pitch.Parse(note)), heldSeconds), atSeconds, volume);

    /// <summary>Notes one after the other, evenly spaced.</summary>
    public Tape Run(Instrument instrument, string notes, float atSeconds, float spacingSeconds, float volume = 1, float heldSeconds = 0.2f)
    {
        foreach (string note in notes.Split(' '))
        {
            AddNote(instrument, note, atSeconds, volume, heldSeconds);
            atSeconds += spacingSeconds;
        }
        return this;
    }

    /// <summary>A pure tone that glides and dies away.</summary>
    public Tape Glide(float atSeconds, float lengthSeconds, float fromHertz, float toHertz, float volume = 1, float attackSeconds = 0.004f)
    {
        var sound = new float[(int)(lengthSeconds * SampleRate)];
        float phase = 0, hertz = fromHertz, glide = MathF.Pow(toHertz / fromHertz, 1f / sound.Length);
        for (int i = 0; i < sound.Length; i++)
        {
            float left = 1 - (float)i / sound.Length;
            sound[i] = MathF.Sin(phase) * left * left;
            phase += MathF.Tau * hertz / SampleRate;
            hertz *= glide;
        }
        SoundFades.FadeIn(sound, attackSeconds);
        return Add(sound, atSeconds, volume);
    }

    /// <summary>A breath of noise: it swells for a share of its length and dies for the rest.</summary>
    public Tape Hiss(float atSeconds, float lengthSeconds, float fromHertz, float toHertz, float volume = 1, float swellShare = 0.05f,
        float width = 1)
    {
        var sound = new float[(int)(lengthSeconds * SampleRate)];
        NoiseBand.Add(sound, fromHertz, toHertz, 1, width);
        SoundFades.FadeIn(sound, lengthSeconds * swellShare);
        SoundFades.FadeOut(sound, lengthSeconds * (1 - swellShare));
        return Add(sound, atSeconds, volume);
    }

    /// <summary>Even noise all along a loop. Its beginning grows out of what would follow its end, always equally strong.</summary>
    public Tape Rush(float hertz, float volume, float width = 1)
    {
        const int jointSamples = SampleRate / 4;
        var sound = new float[Samples.Length + jointSamples];
        NoiseBand.Add(sound, hertz, hertz, 1, width);
        for (int i = 0; i < jointSamples; i++)
        {
            var (fresh, old) = MathF.SinCos(MathF.PI / 2 * i / jointSamples);
            sound[i] = sound[i] * fresh + sound[Samples.Length + i] * old;
        }
        return Add(sound.AsSpan(0, Samples.Length), 0, volume);
    }

    /// <summary>A steady tone on a loop, bent to whole cycles; it breathes a whole number of times too.</summary>
    public Tape Hum(float hertz, float volume, int breaths = 0, float depthShare = 0.3f)
    {
        float stepRadians = MathF.Tau * MathF.Round(hertz * seconds) / Samples.Length, breathStepRadians = MathF.Tau * breaths / Samples.Length;
        for (int i = 0; i < Samples.Length; i++)
            Samples[i] += volume * MathF.Sin(stepRadians * i) * (1 - depthShare * (0.5f - 0.5f * MathF.Cos(breathStepRadians * i)));
        return this;
    }

    /// <summary>A motor, a propeller or a cat on a loop: overtones that are strongest around a pitch and throb together.</summary>
    public Tape Purr(float hertz, float strongestHertz, float volume, int throbs = 0, float depthShare = 0.5f)
    {
        for (int n = 1; n <= 16; n++)
        {
            float away = (hertz * n - strongestHertz) / (strongestHertz * 0.6f);
            Hum(hertz * n, volume / (1 + away * away), throbs, depthShare);
        }
        return this;
    }

    /// <summary>A short voiced sound between two vowels. A vowel is its two strongest frequencies.</summary>
    public Tape Voice(float atSeconds, float lengthSeconds, float fromHertz, float toHertz, Vowel from, Vowel to, float volume = 1)
    {
        var sound = new float[(int)(lengthSeconds * SampleRate)];
        float phase = 0;
        Span<float> levels = stackalloc float[14];
        for (int i = 0; i < sound.Length; i++)
        {
            float t = (float)i / sound.Length,
                hertz = float.Lerp(fromHertz, toHertz, t) * (1 + 0.012f * MathF.Sin(MathF.Tau * 6 * t * lengthSeconds));
            if (i % 128 == 0)
                for (int n = 0; n < levels.Length; n++)
                    levels[n] = Vowel.Level(hertz * (n + 1), float.Lerp(from.First, to.First, t), float.Lerp(from.Second, to.Second, t));
            for (int n = 0; n < levels.Length; n++) sound[i] += levels[n] * MathF.Sin(phase * (n + 1));
            phase += MathF.Tau * hertz / SampleRate;
            if (phase > MathF.Tau) phase -= MathF.Tau;
        }
        SoundFades.FadeIn(sound, 0.025f);
        SoundFades.FadeOut(sound, lengthSeconds * 0.5f);
        return Add(sound, atSeconds, volume);
    }
}

/// <summary>What makes a voiced sound an a or an o: the two frequencies that the mouth lets through best.</summary>
readonly record struct Vowel(float First, float Second)
{
    public static readonly Vowel A = new(800, 1250), E = new(520, 1900), I = new(330, 2300), O = new(480, 850), U = new(340, 700);

    public static float Level(float hertz, float first, float second)
    {
        float low = (hertz - first) / 160, high = (hertz - second) / 240;
        return hertz > 4000 ? 0 : 0.05f / (1 + hertz / 800) + 1 / (1 + low * low) + 0.45f / (1 + high * high);
    }
}
