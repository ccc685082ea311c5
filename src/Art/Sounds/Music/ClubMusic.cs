/*
 * Builds one song from shared chord rounds, voices and grooves. Two rounds of eight bars carry all
 * but the intro, so the tunes and backings written for a round can be combined freely over it. The
 * grooves stand above the song because static fields are filled in that order.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>A disco for cars: octaves in the bass, claps, brass and violins.</summary>
static class ClubMusic
{
    /// <summary>
    /// Groovy ends on E7, which pulls back to Am7, and so does Refrain. Voices for either need
    /// eight bars.
    /// </summary>
    const string Groovy = "Am7 | D7 | Am7 | D7 | Am7 | D7 | Fmaj7 | E7", Refrain = "Fmaj7 | G | Em7 | Am7 | Fmaj7 | G | Am7 | E7";

    /// <summary>
    /// Its f#5 belongs to D7 and its g#4 to E7, so it fits Groovy and not Refrain.
    /// </summary>
    const string Tune = "-.2 e5 g5 a5.2 g5 e5 | f#5.3 e5 d5.4 | -.2 e5 g5 a5.2 c6.2 | a5.3 f#5 d5.4 |" +
        "-.2 e5 g5 a5.2 g5 e5 | f#5 a5 f#5 e5 d5.4 | e5.2 c5.2 a4.2 c5.2 | b4.2 g#4.2 e4.2 -.2";

    /// <summary>
    /// Short notes after three eighths and again after six, off the main beats. The last bar counts
    /// 3+1+1+2+1, the bare "-" being one eighth.
    /// </summary>
    const string Stabs = "-.3 c4 -.2 e4.2 | -.3 c4 -.2 f#4.2 | -.3 c4 -.2 e4.2 | -.3 c4 -.2 f#4.2 |" +
        "-.3 c4 -.2 e4.2 | -.3 c4 -.2 f#4.2 | -.3 c4 -.2 e4.2 | -.3 d4 e4 g#4.2 -";

    /// <summary>
    /// Each bar opens on a note of its Refrain chord, such as b4 over G, so new chords there need
    /// new notes here.
    /// </summary>
    const string Sky = "c5.4 a4.2 c5.2 | b4.4 d5.2 g5.2 | g5.4 e5.2 b4.2 | c5.6 -.2 | a5.4 f5.2 a5.2 | g5.4 b4.2 d5.2 | e5.4 c5.4 | b4.4 g#4.2 -.2";

    /// <summary>
    /// The kick is the same in all three, which keeps the pulse steady from section to section.
    /// Break drops the clap and has no fill.
    /// </summary>
    static readonly Groove
        Floor = new("18181817", "--x--x-o", new(Kick, "x-x-x-x-"), new(Clap, "--x---x-"), new(OpenHat, "-x-x-x-x"), new(Hat, "x-x-x-x-"))
        {
            ChordInstrument = Guitar, Fill = "----x-xx",
        },
        Lights = new("18181818", "h---h---", new(Kick, "x-x-x-x-"), new(Clap, "--x---x-"), new(OpenHat, "-x-x-x-x"), new(Tambourine, "x-x-x-x-"))
        {
            ChordInstrument = Organ, ChordVolume = 0.15f, Fill = "----xxxx",
        },
        Break = new("1--1--8-1--1-87-", "--x--x--", new(Kick, "x-x-x-x-"), new(HighConga, "-x-xo-x-"), new(LowConga, "x---x--x"),
            new(Hat, "oxoxoxox"))
        {
            ChordInstrument = Guitar,
        };

    /// <summary>
    /// The second refrain doubles Sky on vibes and trades the piano for brass. Its final E7 leads
    /// to the Am7 the song opens with.
    /// </summary>
    public static readonly Song Song = new(118, KeyShift: 0, SwingShare: 0,
        new("Am7 | D7 | Am7 | D7", Break, new Melody(Brass, "-.8 | -.8 | -.8 | -.4 e4 g4 a4.2", 0.11f, 0.1f)),
        new(Groovy, Floor, new Melody(Piano, Tune, 0.44f, 0.1f)),
        new(Groovy, Floor,
            new Melody(Vibes, "a5.2 e5.2 g5 a5 g5 e5 | f#5.2 d5.2 a4.4 | a5.2 c6.2 a5 g5 e5 g5 | f#5.3 e5 d5 e5 f#5.2 |" +
                "a5 g5 e5 g5 a5.2 c6.2 | d6.3 c6 a5.4 | c6.2 a5.2 f5.2 e5.2 | e5.2 b4.2 g#4.2 -.2", 0.40f, 0.15f),
            new(Brass, Stabs, 0.09f, -0.2f)),
        new(Refrain, Lights, new Melody(Violins, Sky, 0.19f, 0.1f), new(Piano, "-.4 a5 f5 c5.2 | -.4 b5 g5 d5.2 | -.4 b5 g5 e5.2 | -.4 c6 a5 e5.2 |" +
            "-.4 a5 f5 c5.2 | -.4 b5 g5 d5.2 | -.4 c6 a5 e5.2 | -.4 b5 g#5 e5.2", 0.17f, -0.25f)),
        new(Groovy, Break, new Melody(Guitar, "a4 - a4 c5 -.2 e4 g4 | a4 - f#4 a4 -.4 | a4 - a4 c5 -.2 e4 g4 | a4 - c5 d5 -.4 |" +
            "a4 - a4 c5 -.2 e4 g4 | a4 - f#4 a4 -.4 | c5 - a4 c5 - e5 c5.2 | b4 d5 e5 g#5 -.4", 0.53f, 0.1f)),
        new(Groovy, Floor, new Melody(Piano, Tune, 0.44f, 0.1f), new(Brass, Stabs, 0.09f, -0.2f)),
        new(Refrain, Lights, new Melody(Violins, Sky, 0.19f, 0.1f), new(Vibes, Sky, 0.24f, -0.15f),
            new(Brass, "f4.2 -.6 | g4.2 -.6 | g4.2 -.6 | a4.2 -.6 |" +
            "f4.2 -.6 | g4.2 -.6 | a4.2 -.6 | -.2 b3 d4 e4 g#4 b4.2", 0.06f, -0.25f)));
}
