/*
 * Lays out one song as data, with two chord rows, two tunes and three grooves that Song arranges
 * into seven sections. Verse carries Tune and Refrain carries Hook, so each pair must keep the
 * same number of bars and chords that fit. Song reads the grooves while it is being initialized,
 * so they must stay declared above it.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>Bubble gum: hand claps, bells and a refrain for the pink laundry.</summary>
static class PinkMusic
{
    /// <summary>
    /// Both rows have eight bars. "F G" is a single bar with two chords, half a bar each.
    /// </summary>
    const string Verse = "C | G | Am | F | C | G | F G | C", Refrain = "F | G | Em | Am | Dm | G | C | C7";

    /// <summary>
    /// The seventh bar follows the split chord: a5 and f5 belong to F, g5 and d5 to G.
    /// </summary>
    const string Tune = "e5 e5 g5.2 c5.2 g4.2 | d5 d5 g5.2 b4.2 g4.2 | c5 c5 e5.2 a5.2 e5.2 | f5 f5 a5.2 c5.2 a4.2 |" +
        "e5 e5 g5.2 c6.2 g5.2 | d5 d5 g5.2 b5.2 g5.2 | a5.2 f5.2 g5.2 d5.2 | c5.6 -.2";

    const string Hook = "c5 f5 a5.3 g5 f5.2 | b4 d5 g5.3 f5 d5.2 | e5.2 g5.2 b5.2 g5.2 | a5.4 e5.2 c5.2 |" +
        "f5 f5 a5.2 f5 d5 a4.2 | g5 g5 b5.2 g5 d5 b4.2 | e5.2 g5.2 c6.4 | -.2 c6 g5 e5.2 c5.2";

    /// <summary>
    /// Skip and Jump strum the piano, while the digits in Wink pluck single kalimba tones over one
    /// clap a bar, which makes its verse the quiet one before the song builds up again.
    /// </summary>
    static readonly Groove
        Skip = new("1-1-1-5-", "x-o-x-o-", new(Kick, "x---x---"), new(Clap, "--x---x-"), new(Shaker, "xoxoxoxo")) { Comping = Piano, Strum = 0.6f },
        Jump = new("1-8-1-8-", "x-xo-xx-", new(Kick, "x---x---"), new(Clap, "--x---x-"), new(OpenHat, "-x-x-x-x"), new(Tambourine, "x-x-x-x-"))
        {
            Comping = Piano, Strum = 0.5f, Fill = "----x-xx",
        },
        Wink = new("1-------", "1-2-3-2-", new Beat(Clap, "------x-")) { Comping = Kalimba };

    /// <summary>
    /// 52 bars at 118 beats a minute, about 106 seconds, with no swing. In the last refrain the
    /// bell doubles Hook from the other side at a third of the marimba's volume. The violins close
    /// both refrains on bb4, the seventh of C7.
    /// </summary>
    public static readonly Song Song = new(118, 0, 0,
        new("C | G | F | G", Skip, new Melody(Bell, "-.8 | -.8 | -.4 a5 g5 f5.2 | g5 f5 d5 b4 g4.2 -.2", 0.24f, -0.1f)),
        new(Verse, Skip, new Melody(Kalimba, Tune, 0.47f, 0.1f)),
        new("Am | F | C | G | Am | F | G | G7", Skip,
            new Melody(Bell,
                "a4.2 c5.2 e5.3 d5 | c5.2 a4.2 f5.4 | e5.2 c5.2 g4.3 c5 | d5.6 -.2 |" +
                "a4.2 c5.2 e5.3 g5 | a5.2 f5.2 c5.4 | b4.2 d5.2 g5.4 | f5.2 d5.2 b4.4", 0.47f, 0.1f)),
        new(Refrain, Jump, new Melody(Marimba, Hook, 0.59f, 0.1f),
            new(Violins, "a4.8 | b4.8 | g4.8 | a4.8 | f4.8 | g4.8 | g4.8 | bb4.6 -.2", 0.09f, -0.2f)),
        new(Verse, Wink, new Melody(Vibes, Tune, 0.30f, 0.1f)),
        new("Am | F | C | G | Am | F | G | G7", Skip,
            new Melody(Ocarina,
                "e5.4 c5.2 e5.2 | f5.4 c5.4 | g5.4 e5.2 c5.2 | b4.6 -.2 | e5.4 c5.2 e5.2 | a5.4 f5.4 | g5.4 b4.2 d5.2 | f5.6 -.2", 0.21f, 0.1f),
            new(Bell, "-.8 | -.4 a5 f5 c5.2 | -.8 | -.4 b5 g5 d5.2 | -.8 | -.4 a5 f5 c5.2 | -.8 | -.4 f5 d5 b4.2", 0.17f, -0.25f)),
        new(Refrain, Jump, new Melody(Marimba, Hook, 0.59f, 0.1f), new(Bell, Hook, 0.20f, -0.2f),
            new(Violins, "a4.8 | b4.8 | g4.8 | a4.8 | f4.8 | g4.8 | g4.8 | bb4.6 -.2", 0.08f, -0.2f)));
}
