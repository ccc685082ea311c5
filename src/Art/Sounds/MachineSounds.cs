using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>Machines and tools.</summary>
static class MachineSounds
{
    /// <summary>A drum that turns calmly, with water in it.</summary>
    public static void AddWashing(Tape tape)
    {
        tape.Hum(58, 0.05f, 4).Hum(87, 0.06f, 4, 0.6f).Hum(116, 0.06f).Hum(174, 0.06f, 8).Rush(380, 0.5f, 0.9f);
        for (int turn = 0; turn < 4; turn++) tape.Hiss(turn * tape.Seconds / 4, tape.Seconds / 3, 350, 900, 0.5f, 0.45f, 0.7f);
    }

    /// <summary>A hammer on sheet metal, soft enough for a long day.</summary>
    public static Tape Clank(this Tape tape, float atSeconds, float volume)
    {
        foreach (var (hertz, level) in new[] { (410f, 1f), (960, 0.5f), (1730, 0.3f), (2650, 0.15f) })
            tape.Glide(atSeconds, 0.2f * MathF.Sqrt(410 / hertz), hertz, hertz * 0.98f, volume * level, 0.001f);
        return tape.Hiss(atSeconds, 0.03f, 1800, 1000, volume * 0.6f);
    }

    /// <summary>A nut that is turned fast.</summary>
    public static Tape Ratchet(this Tape tape, float atSeconds, float lengthSeconds)
    {
        const float teethPerSecond = 32;
        for (int i = 0; i < lengthSeconds * teethPerSecond; i++) tape.Hiss(atSeconds + i / teethPerSecond, 0.024f, 1900, 1300, 0.7f, 0.1f, 0.7f);
        return tape.Voice(atSeconds, lengthSeconds, 100, 135, Vowel.O, Vowel.A, 0.3f);
    }

    /// <summary>Fifteen stitches a second, every fourth a little heavier.</summary>
    public static void AddSewing(Tape tape)
    {
        int stitches = (int)(tape.Seconds * 15);
        for (int i = 0; i < stitches; i++)
        {
            float atSeconds = i * tape.Seconds / stitches, volume = i % 4 == 0 ? 0.9f : 0.6f;
            tape.Glide(atSeconds, 0.04f, 520, 420, volume * 0.6f, 0.002f).Hiss(atSeconds, 0.025f, 2200, 1600, volume, 0.1f);
        }
        tape.Hum(100, 0.08f);
    }

    /// <summary>A bang, a spring that comes off, and steam.</summary>
    public static void AddBreakdown(Tape tape)
    {
        tape.Glide(0, 0.25f, 160, 55).Clank(0, 0.6f);
        for (int i = 0; i < 7; i++) tape.Glide(0.22f + i * 0.09f, 0.11f, i % 2 == 0 ? 300 : 420, i % 2 == 0 ? 430 : 310, 0.7f - 0.08f * i, 0.01f);
        tape.Hiss(0.6f, 1, 2600, 1200, 0.5f, 0.2f, 1.3f).Run(Pizzicato, "eb4 c4", 0.95f, 0.16f, 0.8f, 0.12f);
    }
}
