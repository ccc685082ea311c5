/*
 * Sets up a song in three-four time, as chord and note text, grooves and the Song built from them.
 * Everything here counts six eighths to the bar: notes, patterns and the EighthsPerBar given to
 * the song have to agree, so a groove made for bars of eight would not fit. After a short intro
 * each section runs for sixteen bars, with one or two voices over one groove. The song reads the
 * grooves while the class is initialised, which is why they come first.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>A waltz for skeletons: plucked on tiptoe, with bones for a xylophone and one friendly ghost.</summary>
static class HalloweenMusic
{
    /// <summary>
    /// Sixteen bars with one chord each. A7 in bar ten prepares the Dm after it, and the last two
    /// bars of Am give the tune room to end.
    /// </summary>
    const string Waltz = "Am | Am | Dm | Dm | E7 | E7 | Am | Am | Am | A7 | Dm | Dm | F | E7 | Am | Am";

    /// <summary>
    /// Sixteen bars of six eighths; the second one, d#5.2 e5.4, is 2+4. Its d#5 is no slip but a
    /// half step that leans into e5, while the c#5 in bar ten is the third of A7 and depends on
    /// that chord. The last bar is silent, so a second voice can have it to itself. Three sections
    /// play this tune, each on another instrument and at its own volume.
    /// </summary>
    const string Tune = "a4.2 c5.2 e5.2 | d#5.2 e5.4 | f5.2 d5.2 a4.2 | d5.6 | e5.2 d5.2 b4.2 | g#4.2 b4.4 | c5.2 b4.2 c5.2 | a4.6 |" +
        "a4.2 c5.2 e5.2 | g5.2 e5.2 c#5.2 | f5.2 e5.2 d5.2 | a5.6 | f5.2 c5.2 a4.2 | b4.2 g#4.2 e4.2 | a4.6 | -.6";

    /// <summary>
    /// Lengths are multiples of six: 6, 12 or 24 characters. The rim in Bones waits 18 steps and
    /// plays in the last six, so it marks each fourth bar. The second line of each groove strikes
    /// on steps three and five, the second and third beat of the waltz, and leaves the first beat
    /// to the other parts. ChordVolume may go above 1, as it does for the plucked chords, while the
    /// accordion is held down to 0.35.
    /// </summary>
    static readonly Groove
        Tiptoe = new("1-----5-----", "--x-x-", new(Kick, "o-----"), new(Wood, "----------o-")) { ChordInstrument = Pizzicato, ChordVolume = 1.4f },
        Ball = new("1-----5-----", "--x-x-", new(Kick, "x-----"), new(Brush, "--x-x-"), new(Tambourine, "--------x-x-"))
        {
            ChordInstrument = Accordion, BassInstrument = Tuba, ChordVolume = 0.35f, Fill = "--o-oo",
        },
        Bones = new("1-----", "--o-o-", new(Wood, "x-o-o-"), new(Rim, "------------------o-oooo"))
        {
            ChordInstrument = Pizzicato, ChordVolume = 1.4f,
        };

    /// <summary>
    /// The sections are set in the initializer beside EighthsPerBar, after the constructor has run
    /// without them. In chords such as E7/G# the note behind the slash is the bass, and Am, E7/G#,
    /// C/G, D7/F#, F, E7 make it sink by half steps: a, g#, g, f#, f, e. Where the clarinet plays
    /// Tune, the bell enters mostly under its long notes and takes the silent last bar with a4.6.
    /// The closing E7 leads to the Am of the intro.
    /// </summary>
    public static readonly Song Song = new(150, KeyShift: 0, SwingShare: 0)
    {
        EighthsPerBar = 6,
        Sections =
        [
            new("Am | Am | E7 | E7", Tiptoe, new Melody(Bell, "-.6 | -.6 | e5.2 g#5.2 b5.2 | d6.4 -.2", 0.34f, -0.2f)),
            new(Waltz, Tiptoe, new Melody(Pizzicato, Tune, 0.88f, 0.1f)),
            new("Am | E7/G# | C/G | D7/F# | F | E7 | Am | E7 | Am | E7/G# | C/G | D7/F# | F | E7 | Am | Am", Bones,
                new Melody(Marimba,
                    "a5 e5 a5 e5 c5.2 | g#5 e5 g#5 e5 b4.2 | g5 e5 g5 e5 c5.2 | f#5 d5 f#5 d5 a4.2 |" +
                    "f5 c5 f5 c5 a4.2 | e5 b4 e5 b4 g#4.2 | a4.2 c5.2 e5.2 | e5.2 d5.2 b4.2 |" +
                    "a5 e5 a5 e5 c5.2 | g#5 e5 g#5 e5 b4.2 | g5 e5 g5 e5 c5.2 | f#5 d5 f#5 d5 a4.2 |" +
                    "f5 c5 a4 c5 f5.2 | e5 d5 b4 g#4 e4.2 | a4.6 | -.6", 0.38f, 0.1f)),
            new(Waltz, Ball, new Melody(Clarinet, Tune, 0.16f, 0.1f), new(Bell, "-.6 | -.2 a5.2 e5.2 | -.6 | -.2 a5.2 f5.2 | -.6 | -.2 b5.2 g#5.2 |" +
                "-.6 | -.2 c6.2 a5.2 | -.6 | -.6 | -.6 | -.2 d6.2 a5.2 | -.6 | -.6 | -.2 e5.2 c5.2 | a4.6", 0.17f, -0.25f)),
            new("Dm | Dm | Am | Am | E7 | E7 | Am | A7 | Dm | Dm | Am | Am | B7 | B7 | E7 | E7", Tiptoe,
                new Melody(Ghost,
                    "f5.4 e5 d5 | a5.6 | e5.4 d5 c5 | a4.6 | g#4.2 b4.2 e5.2 | d5.4 b4.2 | c5.4 b4.2 | c#5.2 e5.2 g5.2 |" +
                    "f5.4 e5 d5 | a5.6 | e5.4 d5 c5 | e5.6 | d#5.2 f#5.2 a5.2 | b5.4 a5.2 | g#5.6 | e5.2 d5.2 b4.2", 0.19f, 0.15f)),
            new(Waltz, Ball, new Melody(Pizzicato, Tune, 0.91f, 0.1f), new(Violins, "c5.6 | a4.6 | a4.6 | f4.6 | g#4.6 | e4.6 | e4.6 | c5.6 |" +
                "c5.6 | c#5.6 | d5.6 | f5.6 | a4.6 | g#4.6 | e4.6 | -.6", 0.08f, -0.2f)),
            new("Am | Am | F | F | Dm | Dm | E7 | E7 | Am | Am | F | F | Dm | E7 | Am | Am", Bones,
                new Melody(Bell,
                    "-.6 | -.2 c5.2 e5.2 | -.6 | -.2 a5.2 f5.2 | -.6 | -.2 d5.2 f5.2 | -.6 | -.2 b5.2 g#5.2 |" +
                    "-.6 | -.2 e5.2 a5.2 | -.6 | -.2 c6.2 a5.2 | -.6 | -.2 b4.2 d5.2 | c5.6 | -.6", 0.34f, -0.2f)),
            new("C | C | G | G | Am | Am | E7 | E7 | F | F | C | C | Dm | E7 | Am | Am", Ball,
                new Melody(Ocarina,
                    "g5.4 e5.2 | c5.4 e5.2 | d5.4 b4.2 | g4.6 | c5.4 e5.2 | a5.4 e5.2 | g#5.4 e5.2 | b4.6 |" +
                    "a5.4 f5.2 | c5.4 f5.2 | g5.4 e5.2 | c5.6 | f5.2 d5.2 a4.2 | b4.2 d5.2 g#4.2 | a4.6 | -.6", 0.2f, 0.15f)),
            new("Dm | Dm | Am | Am | Dm | Dm | Am | Am | F | F | C | C | E7 | E7 | Am | E7", Tiptoe,
                new Melody(Clarinet,
                    "d4 f4 a4.2 d5.2 | f5.2 d5.2 a4.2 | c5 b4 a4.2 e4.2 | a4.6 | d4 f4 a4.2 d5.2 | f5.2 a5.2 f5.2 |" +
                    "e5 d5 c5.2 a4.2 | e5.6 |" +
                    "f5 e5 f5.2 c5.2 | a4.2 c5.2 f5.2 | e5 d5 e5.2 c5.2 | g4.2 c5.2 e5.2 | d5.2 b4.2 g#4.2 |" +
                    "b4.2 e4.4 | a4.4 c5.2 | b4.6", 0.17f, 0.15f)),
            new("Am | E7/G# | C/G | D7/F# | F | E7 | Am | E7 | Am | E7/G# | C/G | D7/F# | F | E7 | Am | Am", Ball,
                new Melody(Violins,
                    "e5.6 | e5.4 d5.2 | c5.6 | d5.4 c5.2 | a4.6 | b4.4 d5.2 | c5.6 | b4.6 |" +
                    "a5.6 | g#5.4 e5.2 | g5.6 | f#5.4 d5.2 | f5.4 c5.2 | e5.4 b4.2 | a4.6 | -.6", 0.16f, 0.1f),
                new(Marimba,
                    "-.6 | -.2 b4 e5 b4.2 | -.6 | -.2 a4 d5 a4.2 | -.6 | -.2 g#4 b4 e5.2 | -.6 | -.2 g#4 b4 e5.2 |" +
                    "-.6 | -.2 b4 e5 b4.2 | -.6 | -.2 a4 d5 a4.2 | -.6 | -.2 g#4 b4 e5.2 | -.6 | -.6", 0.25f, -0.25f)),
            new("Dm | Dm | Am | Am | E7 | E7 | Am | Am | Dm | Dm | C | C | F | E7 | Am | E7", Bones,
                new Melody(Harp,
                    "d5 f5 a5 f5 d5.2 | f5 a5 d6 a5 f5.2 | c5 e5 a5 e5 c5.2 | a4 c5 e5 c5 a4.2 | b4 d5 e5 g#5 e5.2 | d5 b4 g#4.4 |" +
                    "a4.2 c5.2 e5.2 | a5.6 |" +
                    "a5 f5 d5 f5 a5.2 | d6.4 a5.2 | g5 e5 c5 e5 g5.2 | c6.4 g5.2 | a5 f5 c5.4 | g#5 e5 b4.4 | a4.2 c5.2 e5.2 | e5.6", 0.42f, 0.1f)),
        ],
    };
}
