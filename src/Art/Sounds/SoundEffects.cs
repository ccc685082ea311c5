/*
 * Builds the longer sound effects by layering notes, glides and hisses onto a tape the caller has
 * made, at times in seconds from its start. SoundTable uses these methods in the recipes of its
 * clips, so what they add has to fit the length given there. Coins, Bubbling and Magic return the
 * tape to let a chain go on. Nothing is kept between calls.
 */
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>How the sound effects are put together that take more than a line.</summary>
static class SoundEffects
{
    /// <summary>
    /// The pitch doubles within a tenth of a second, and a faint second glide carries on from
    /// there: 330 hertz rises to 660, the other from 660 to 990.
    /// </summary>
    public static void AddPlop(Tape tape, float hertz) => tape.Glide(0, 0.1f, hertz, hertz * 2, 1, 0.006f)
        .Glide(0.015f, 0.05f, hertz * 2, hertz * 3, 0.15f);

    public static void AddTap(Tape tape, string note) => tape.AddNote(Pizzicato, note, 0, 1, 0.02f).Hiss(0, 0.02f, 2600, 1500, 0.5f);

    /// <summary>Coins falling onto coins, each a small bell of its own.</summary>
    public static Tape Coins(this Tape tape, float atSeconds, int count, float volume = 0.4f)
    {
        string[] coins = ["e6", "g6", "d6", "a6", "c6", "b5"];
        for (int i = 0; i < count; i++)
        {
            // Each coin is softer than the last but stays above half the volume: of five, the last
            // has 0.6 of it. With a count of 0 the loop adds nothing.
            tape.AddNote(Bell, coins[i % coins.Length], atSeconds, volume * (1 - 0.5f * i / count));
            // The gaps go round 0.045, 0.058 and 0.071 seconds, as even ones would sound like a
            // machine. Five coins take 0.219 seconds from first to last.
            atSeconds += 0.045f + 0.013f * (i % 3);
        }
        return tape;
    }

    public static void AddCashRegister(Tape tape)
    {
        tape.Hiss(0, 0.05f, 1500, 900, 0.7f).Glide(0, 0.08f, 190, 90, 0.6f).Hiss(0.07f, 0.04f, 2400, 1800, 0.4f);
        tape.AddNote(Bell, "g5", 0.12f, 0.6f).AddNote(Bell, "c6", 0.12f, 0.6f).AddNote(Bell, "e6", 0.15f, 0.3f).Coins(0.24f, 5, 0.16f);
    }

    public static void AddFanfare(Tape tape)
    {
        tape.Run(Marimba, "c5 e5 g5", 0, 0.085f, 0.7f).Run(Kalimba, "c5 e5 g5 c6", 0, 0.085f, 0.35f);
        // The chord comes at 0.27 seconds, just after the fourth kalimba note at 3 * 0.085 =
        // 0.255, so the run seems to land on it.
        foreach (string note in new[] { "c4", "g4", "c5", "e5" }) tape.AddNote(Marimba, note, 0.27f, 0.5f);
        tape.AddNote(Bell, "g5", 0.27f, 0.35f).AddNote(Bell, "c6", 0.27f, 0.3f).Hiss(0.2f, 0.5f, 2500, 4500, 0.08f, 0.2f);
    }

    /// <summary>Answers a purchase after its click or fanfare. The dearer, the more join in: a harp, a chord with coins, at last brass.</summary>
    public static void AddJoy(Tape tape, int grade)
    {
        // The answer waits 0.3 seconds for the click to pass. The chord time is also 0.3 + 2 *
        // 0.16, so the two short brass notes of the highest grade lead into the chord in even
        // steps; move one time and the other must follow.
        const float answerSeconds = 0.3f, chordSeconds = 0.62f;
        tape.Run(Kalimba, "g5 c6 e6", answerSeconds, 0.07f, 0.5f);
        if (grade > 0) tape.Run(Harp, "c5 e5 g5 c6 e6 g6", answerSeconds, 0.05f, 0.5f).AddNote(Bell, "c6", chordSeconds, 0.3f);
        if (grade > 1)
        {
            foreach (string note in new[] { "c4", "g4", "e5" }) tape.AddNote(Marimba, note, chordSeconds, 0.5f);
            tape.Coins(chordSeconds + 0.1f, 6, 0.2f);
        }
        // The grades add up: 3 has everything above as well as the brass.
        if (grade < 3) return;
        foreach (string note in new[] { "c4", "e4", "g4", "c5" })
            tape.AddNote(Brass, note, answerSeconds, 0.16f, 0.08f).AddNote(Brass, note, answerSeconds + 0.16f, 0.16f, 0.08f)
                .AddNote(Brass, note, chordSeconds, 0.2f, 0.9f);
        tape.Hiss(chordSeconds, 1.2f, 4500, 3000, 0.15f, 0.02f).Run(Bell, "g5 e6 c6 g6", chordSeconds + 0.35f, 0.1f, 0.25f);
    }

    public static void AddRoyalFanfare(Tape tape)
    {
        foreach (var (high, low, atSeconds, held) in new[]
        {
            ("g4", "e4", 0f, 0.14f), ("g4", "e4", 0.2f, 0.08f), ("g4", "e4", 0.33f, 0.08f), ("c5", "e4", 0.46f, 0.34f),
            ("g4", "e4", 0.92f, 0.14f), ("c5", "g4", 1.12f, 0.14f), ("e5", "c5", 1.32f, 0.75f),
        })
            tape.AddNote(Brass, high, atSeconds, 0.35f, held).AddNote(Brass, low, atSeconds, 0.25f, held);
        // The two deep glides fall together with the long notes at 0.46 and 1.32 seconds and give
        // them weight, so their times must match the list above.
        tape.AddNote(Brass, "c4", 1.32f, 0.25f, 0.75f).Glide(0.46f, 0.25f, 130, 65, 0.5f).Glide(1.32f, 0.3f, 130, 65, 0.6f);
    }

    public static void AddHorn(Tape tape, string low, string high, params float[] beeps)
    {
        float atSeconds = 0;
        foreach (float held in beeps)
        {
            tape.AddNote(Brass, low, atSeconds, 0.5f, held).AddNote(Brass, high, atSeconds, 0.45f, held);
            // Leaves 0.11 seconds of silence between beeps. Lengths of 0.12 and 0.3 start at 0 and
            // 0.23 and end at 0.53 seconds.
            atSeconds += held + 0.11f;
        }
    }

    public static Tape Bubbling(this Tape tape, int count, float lowestHertz, float volume)
    {
        var chance = new RepeatableRandom(7);
        for (int i = 0; i < count; i++)
        {
            // One chance decides everything about a bubble: a later one in its slot is also
            // higher, longer and louder. At 0.5 the pitch is 1.6 times the lowest and the volume
            // 0.7 of the given one.
            float luck = chance.Next(), hertz = lowestHertz * (1 + 1.2f * luck);
            tape.Glide((i + luck) * tape.Seconds / count, 0.07f + 0.05f * luck, hertz, hertz * 1.7f, volume * (0.4f + 0.6f * luck), 0.01f);
        }
        return tape;
    }

    /// <summary>Coins counted out, light enough to run for seconds.</summary>
    public static void AddCoinCounting(Tape tape)
    {
        string[] notes = ["c6", "e6", "d6", "g6"];
        // Eight coins share the tape evenly, so the step stays the same where a loop starts over:
        // on 0.64 seconds they come every 0.08, the last at 0.56.
        for (int i = 0; i < 8; i++)
            tape.AddNote(Bell, notes[i % 4], i * tape.Seconds / 8, i % 2 == 0 ? 0.3f : 0.2f)
                .Hiss(i * tape.Seconds / 8, 0.03f, 2600, 2000, 0.3f, 0.1f);
    }

    /// <summary>A run up the harp, with stars at the top.</summary>
    public static Tape Magic(this Tape tape, float atSeconds, float volume = 0.5f) =>
        tape.Run(Harp, "c4 d4 e4 g4 a4 c5 d5 e5 g5 a5 c6", atSeconds, 0.045f, volume).Run(Bell, "g5 e6 c6 g6", atSeconds + 0.5f, 0.08f, volume * 0.5f)
            .Hiss(atSeconds, 0.9f, 1500, 5000, volume * 0.1f, 0.6f);

    /// <summary>The handle, the whirl, three last gulps, and all is well again.</summary>
    public static void AddFlush(Tape tape)
    {
        tape.Glide(0, 0.08f, 240, 120, 0.7f).Hiss(0, 0.03f, 1600, 900, 0.6f);
        // The rising and the falling rush overlap from 0.6 to 1.4 seconds, so that the water
        // doesn't stop between them.
        tape.Hiss(0.1f, 1.3f, 500, 1500, 1, 0.3f).Hiss(0.6f, 1.3f, 1500, 350, 0.9f, 0.3f);
        tape.Glide(1.55f, 0.13f, 210, 420, 0.8f, 0.02f).Glide(1.74f, 0.13f, 180, 350, 0.8f, 0.02f).Glide(1.95f, 0.16f, 150, 300, 0.8f, 0.02f);
        tape.Run(Kalimba, "g5 e5 c6", 2.15f, 0.1f, 0.45f);
    }
}
