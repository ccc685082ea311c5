/*
 * Describes percussion as short recipes that draw pitched glides and noise onto a blank tape. A
 * DrumPattern names one of these drums beside its strokes, and MakeSamples runs the recipe to get
 * the sound. Volume and Side do not enter the samples, so whoever mixes them has to apply both.
 */
namespace Quenvar.Art;

/// <summary>A drum or anything else that is hit or shaken, how loud it is in the band and on which side it stands.</summary>
sealed record Drum(float Seconds, float Volume, float Side, Action<Tape> Recipe)
{
    /// <summary>
    /// The first two numbers of a glide or hiss must add up to no more than Seconds, the length of
    /// the tape: the last hiss of Clap gives 0.028 + 0.15 = 0.178 of 0.2.
    /// </summary>
    public static readonly Drum
        Kick = new(0.22f, 0.4f, 0, tape => tape.Glide(0, 0.2f, 150, 52, 1, 0.002f).Hiss(0, 0.02f, 1500, 900, 0.25f)),
        Snap = new(0.14f, 0.36f, -0.25f, tape => tape.Hiss(0, 0.13f, 2100, 1700, 1, 0.02f, 0.9f).Glide(0, 0.05f, 330, 210, 0.25f)),
        Brush = new(0.2f, 0.3f, -0.25f, tape => tape.Hiss(0, 0.19f, 2600, 2200, 1, 0.25f, 1.2f)),
        Clap = new(0.2f, 0.36f, -0.15f, tape => tape.Hiss(0, 0.02f, 1500, 1300, 0.8f, 0.1f, 0.6f).Hiss(0.014f, 0.02f, 1500, 1300, 0.8f, 0.1f, 0.6f)
            .Hiss(0.028f, 0.15f, 1600, 1300, 1, 0.03f, 0.6f)),
        Shaker = new(0.08f, 0.22f, 0.4f, tape => tape.Hiss(0, 0.07f, 4600, 5000, 1, 0.3f, 0.8f)),
        Hat = new(0.06f, 0.2f, 0.35f, tape => tape.Hiss(0, 0.05f, 5200, 5200, 1, 0.02f, 0.5f)),
        OpenHat = new(0.2f, 0.17f, 0.35f, tape => tape.Hiss(0, 0.18f, 5200, 5000, 1, 0.03f, 0.5f)),
        Tambourine = new(0.16f, 0.15f, 0.45f, tape => tape.Hiss(0, 0.05f, 4800, 5200, 0.8f, 0.1f, 0.5f)
            .Hiss(0.03f, 0.12f, 5200, 5200, 0.6f, 0.1f, 0.3f)),
        HighConga = new(0.18f, 0.32f, 0.3f, tape => tape.Glide(0, 0.16f, 370, 310, 1, 0.002f).Hiss(0, 0.015f, 1600, 1200, 0.5f)),
        LowConga = new(0.24f, 0.34f, 0.2f, tape => tape.Glide(0, 0.22f, 220, 175, 1, 0.002f).Hiss(0, 0.015f, 1000, 700, 0.4f)),
        Tom = new(0.3f, 0.23f, -0.1f, tape => tape.Glide(0, 0.28f, 190, 110, 1, 0.002f).Hiss(0, 0.02f, 900, 600, 0.4f)),
        Rim = new(0.06f, 0.26f, -0.3f, tape => tape.Glide(0, 0.04f, 1150, 1050, 1, 0.001f).Glide(0, 0.05f, 480, 460, 0.6f, 0.001f)),
        Wood = new(0.09f, 0.22f, 0.35f, tape => tape.Glide(0, 0.08f, 820, 780, 1, 0.001f).Glide(0, 0.04f, 2050, 1950, 0.3f, 0.001f));

    /// <summary>
    /// Runs the whole recipe on a new tape at every call and keeps nothing, so a caller that needs
    /// the sound often should hold on to the array.
    /// </summary>
    public float[] MakeSamples()
    {
        var tape = new Tape(Seconds);
        Recipe(tape);
        return tape.Samples;
    }
}
