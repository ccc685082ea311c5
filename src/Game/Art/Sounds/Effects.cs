/*
 * Writes ready-made effects into a tape that the caller creates, so the caller also decides how
 * long it is. Most methods place their sounds at fixed seconds and need a tape that reaches that
 * far, while Bubbling, Counting and Washing spread theirs over tape.Seconds. Nothing is kept
 * between calls, and layers simply add up on the tape. Coins returns its tape so that it can end a
 * chain, as it does in Register.
 */
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>How the sound effects are put together that take more than a line.</summary>
static class Effects
{
    public static void Plop(Tape tape, float hertz) => tape.Glide(0, 0.1f, hertz, hertz * 2, 1, 0.006f)
            .Glide(0.015f, 0.05f, hertz * 2, hertz * 3, 0.15f);

    public static void Tap(Tape tape, string note) => tape.Note(Pizzicato, note, 0, 1, 0.02f).Hiss(0, 0.02f, 1800, 1200, 0.25f);

    /// <summary>Coins falling onto coins, each a small bell of its own.</summary>
    public static Tape Coins(this Tape tape, float at, int count, float volume = 0.4f)
    {
        string[] coins = ["e6", "g6", "d6", "a6", "c6", "f#6"];
        for (int i = 0; i < count; i++)
        {
            // The volume falls in a straight line towards half: of five coins the last still has
            // 0.6 of the first.
            tape.Note(Bell, coins[i % coins.Length], at, volume * (1 - 0.5f * i / count));
            // The gaps cycle through 45, 58 and 71 ms, so the coins don't tick like a clock. Five
            // of them start within 0.22 s.
            at += 0.045f + 0.013f * (i % 3);
        }
        return tape;
    }

    public static void Register(Tape tape)
    {
        tape.Hiss(0, 0.05f, 1500, 900, 0.7f).Glide(0, 0.08f, 190, 90, 0.6f).Hiss(0.07f, 0.04f, 2400, 1800, 0.4f);
        tape.Note(Bell, "g5", 0.12f, 0.6f).Note(Bell, "c6", 0.12f, 0.6f).Note(Bell, "e6", 0.15f, 0.3f).Coins(0.24f, 5, 0.16f);
    }

    public static void Fanfare(Tape tape)
    {
        tape.Run(Marimba, "c5 e5 g5", 0, 0.085f, 0.7f).Run(Kalimba, "c5 e5 g5 c6", 0, 0.085f, 0.35f);
        // These four notes form one chord, and the bells below share its 0.27 s start; move them
        // together.
        foreach (string note in new[] { "c4", "g4", "c5", "e5" }) tape.Note(Marimba, note, 0.27f, 0.5f);
        tape.Note(Bell, "g5", 0.27f, 0.35f).Note(Bell, "c6", 0.27f, 0.3f).Hiss(0.2f, 0.5f, 2500, 4500, 0.08f, 0.2f);
    }

    public static void Royal(Tape tape)
    {
        foreach (var (high, low, at, held) in new[]
        {
            ("g4", "e4", 0f, 0.14f), ("g4", "e4", 0.2f, 0.08f), ("g4", "e4", 0.33f, 0.08f), ("c5", "e4", 0.46f, 0.34f),
            ("g4", "e4", 0.92f, 0.14f), ("c5", "g4", 1.12f, 0.14f), ("e5", "c5", 1.32f, 0.75f),
        })
            tape.Note(Brass, high, at, 0.35f, held).Note(Brass, low, at, 0.25f, held);
        // The low glides start with the two longest notes above, at 0.46 and 1.32 s, and the c4
        // fills out the last chord. That chord is held until 2.07 s.
        tape.Note(Brass, "c4", 1.32f, 0.25f, 0.75f).Glide(0.46f, 0.25f, 130, 65, 0.5f).Glide(1.32f, 0.3f, 130, 65, 0.6f);
    }

    public static void Horn(Tape tape, string low, string high, params float[] beeps)
    {
        float at = 0;
        foreach (float held in beeps)
        {
            tape.Note(Brass, low, at, 0.5f, held).Note(Brass, high, at, 0.45f, held);
            // The pause is added to the length just played, so beeps of 0.1 and 0.3 s start at 0
            // and 0.21 s.
            at += held + 0.11f;
        }
    }

    /// <summary>A cheerful "he-lo" in the game's own tongue.</summary>
    public static void Hello(Tape tape, float hertz)
    {
        tape.Hiss(0, 0.06f, 1400, 1500, 0.12f, 0.6f);
        tape.Voice(0.03f, 0.17f, hertz, hertz * 1.12f, Vowel.E, Vowel.E).Voice(0.19f, 0.3f, hertz * 1.4f, hertz * 1.1f, Vowel.O, Vowel.U, 1.1f);
    }

    public static void Whine(Tape tape)
    {
        // The second voice enters 0.08 s before the first ends and takes over at the same 640
        // hertz, so the two join into one rise and fall. The third follows after a short breath.
        tape.Voice(0, 0.5f, 470, 640, Vowel.U, Vowel.I, 0.6f).Voice(0.42f, 0.6f, 640, 430, Vowel.I, Vowel.U);
        tape.Voice(1.15f, 0.55f, 560, 420, Vowel.I, Vowel.U, 0.7f);
    }

    public static void Bubbling(Tape tape, int count, float lowest, float volume)
    {
        // A fixed seed gives the same bubbles on each call.
        uint dice = 7;
        for (int i = 0; i < count; i++)
        {
            dice = dice * 1664525 + 1013904223;
            // One draw sets everything about a bubble. Luck 0.5 puts it in the middle of its own
            // share of the tape, at 1.6 times the lowest pitch and 0.7 of the volume, so later
            // ones in a share are also higher, longer and louder.
            float luck = (dice >> 8) / (float)(1 << 24), hertz = lowest * (1 + 1.2f * luck);
            tape.Glide((i + luck) * tape.Seconds / count, 0.07f + 0.05f * luck, hertz, hertz * 1.7f, volume * (0.4f + 0.6f * luck), 0.01f);
        }
    }

    /// <summary>Coins counted out, light enough to run for seconds.</summary>
    public static void Counting(Tape tape)
    {
        string[] notes = ["c6", "e6", "d6", "g6"];
        for (int i = 0; i < 8; i++)
            tape.Note(Bell, notes[i % 4], i * tape.Seconds / 8, i % 2 == 0 ? 0.3f : 0.2f).Hiss(i * tape.Seconds / 8, 0.03f, 2600, 2000, 0.3f, 0.1f);
    }

    /// <summary>A drum that turns calmly, with water in it.</summary>
    public static void Washing(Tape tape)
    {
        tape.Hum(58, 0.05f, 4).Hum(87, 0.06f, 4, 0.6f).Hum(116, 0.06f).Hum(174, 0.06f, 8).Rush(380, 0.5f, 0.9f);
        // Each swell lasts a third of the tape but they start a quarter apart, so neighbours
        // overlap by a twelfth and the water never stops between turns.
        for (int turn = 0; turn < 4; turn++) tape.Hiss(turn * tape.Seconds / 4, tape.Seconds / 3, 350, 900, 0.5f, 0.45f, 0.7f);
    }
}
