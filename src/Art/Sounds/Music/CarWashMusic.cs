/*
 * Holds one song as data: text for chords and notes, groove patterns, and a Song that joins them
 * once, when the class is first used. The song is a row of sections, each pairing a line of chords
 * with one groove and one or two voices that sound together. Chords and voices of a section run to
 * the same number of bars, and a bar of notes adds up to eight eighths. Static fields are filled
 * from top to bottom, so the grooves must stay above the song, which would otherwise take them in
 * as null.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>
/// Rock and roll from a car radio: twelve bars, a fat organ and a guitar that takes its turn. Then the sun goes down, the road follows the sea,
/// and the tune comes home quietly.
/// </summary>
static class CarWashMusic
{
    /// <summary>
    /// One chord a bar, so a voice laid over it needs twelve bars too. C7 in bar four leans towards
    /// the F7 after it, and the closing G7 leads back to C6, which lets rounds follow each other
    /// directly.
    /// </summary>
    const string Blues = "C6 | C6 | C6 | C7 | F7 | F7 | C6 | C6 | G7 | F7 | C6 | G7";

    /// <summary>
    /// Fits Blues bar by bar: bb4 in bar four is the seventh of C7, and f4 a4 c5 arrive with F7.
    /// The first bar counts 1+1+2+1+1+2 = 8. Three sections play it, so a change here is heard in
    /// all three.
    /// </summary>
    const string Tune = "c5 e5 g5.2 a5 g5 e5.2 | c5 e5 g5.2 e5.4 | c5 e5 g5.2 a5 g5 e5.2 | bb4.2 g4.2 c5.4 |" +
        "f4 a4 c5.2 d5 c5 a4.2 | f4 a4 c5.2 a4.4 | c5 e5 g5.2 a5 g5 e5.2 | c5.6 -.2 |" +
        "g4 b4 d5.2 e5 d5 b4.2 | f4 a4 c5.2 d5 c5 a4.2 | g4.2 e4.2 c5.4 | b4.2 d5.2 g4.4";

    /// <summary>
    /// Patterns have 8 or 16 characters, so those of one groove meet again after 16 steps. Boogie
    /// and Drive share their first line, and it is drums, chord instrument and fill that tell them
    /// apart. Stops strikes on its first step and leaves the rest to the hat, which is the gap its
    /// marimba tune enters in.
    /// </summary>
    static readonly Groove
        Boogie = new("1-3-5-6-8-6-5-3-", "--x---x-", new(Kick, "x---x---"), new(Snap, "--x---x-"), new(Hat, "x-xox-xo")) { ChordInstrument = Guitar },
        Drive = new("1-3-5-6-8-6-5-3-", "--x--x-o", new(Kick, "x---x-o-"), new(Snap, "--x---x-"), new(Clap, "--o---o-"), new(Hat, "xoxoxoxo"))
        {
            ChordInstrument = Organ, ChordVolume = 0.3f, Fill = "----xxxx",
        },
        Stops = new("1-------", "x-------", new(Kick, "x-------"), new(Snap, "x-------"), new(Hat, "--o-o-o-"))
        {
            ChordInstrument = Organ, ChordVolume = 0.45f,
        },
        Cruise = new("1---5---", "h-------", new(Kick, "o-----o-"), new(Rim, "----x---"), new(Shaker, "o-o-o-o-"))
        {
            ChordInstrument = Vibes, ChordVolume = 0.7f,
        },
        Coast = new("1-1-5-1-1-1-5-<-", "--x-x-xo", new(Kick, "x--xx---"), new(Snap, "--x---x-"),
            new(Tambourine, "x-o-x-o-")) { ChordInstrument = Guitar };

    /// <summary>
    /// In the third section the marimba answers in bars two and six, where the clarinet rests.
    /// Those answers are bars one and five of Tune typed out again, so they don't follow a change
    /// made there. Two chords in one bar share it: over "F E7" the guitar has a5 f5 for F, then g#5
    /// e5 for E7.
    /// </summary>
    public static readonly Song Song = new(122, KeyShift: 0, SwingShare: 0.24f,
        new("C6 | C6 | F7 | G7", Boogie, new Melody(Guitar, "-.8 | -.4 g4 a4 c5.2 | -.8 | g4 b4 d5 f5 d5 b4 g4.2", 0.34f, -0.1f)),
        new(Blues, Boogie, new Melody(Marimba, Tune, 0.59f, 0.1f)),
        new(Blues, Drive,
            new Melody(Clarinet,
                "g4.3 a4 g4 e4 c4.2 | -.8 | g4.3 a4 g4 e4 g4.2 | bb4.6 -.2 |" +
                "a4.3 c5 a4 f4 c4.2 | -.8 | g4.3 a4 g4 e4 c4.2 | e4.6 -.2 |" +
                "d5.2 b4.2 g4.4 | c5.2 a4.2 f4.4 | e4 g4 a4.2 g4 e4 c4.2 | d4.2 f4.2 g4.4", 0.19f, 0.2f),
            new(Marimba,
                "-.8 | c5 e5 g5.2 a5 g5 e5.2 | -.8 | -.8 |" +
                "-.8 | f4 a4 c5.2 d5 c5 a4.2 | -.8 | -.8 |" +
                "-.8 | -.8 | -.8 | -.8", 0.24f, -0.1f)),
        new("F7 | F7 | C6 | C6 | D7 | D7 | G7 | G7", Stops,
            new Melody(Marimba,
                "-.2 a4 c5 eb5.2 c5.2 | -.2 a4 c5 f5.4 | -.2 g4 a4 c5.2 a4.2 | -.2 e5 d5 c5.4 |" +
                "-.2 a4 c5 d5.2 c5.2 | -.2 f#5 e5 d5.4 | -.2 b4 d5 f5.2 d5.2 | g5 f5 d5 b4 g4.2 -.2", 0.47f, 0.1f)),
        new(Blues, Drive,
            new Melody(Guitar,
                "e5 g5 e5 d5 c5 a4 c5.2 | -.2 g4 a4 c5.2 e5.2 | g5.3 e5 g5 a5 g5 e5 | bb5.2 g5.2 e5 d5 c5.2 |" +
                "a5 c6 a5 g5 f5 eb5 c5.2 | -.2 a4 c5 eb5.2 f5.2 | e5 g5 e5 d5 c5 a4 g4.2 | c5.6 -.2 |" +
                "d5 f5 g5.2 f5 d5 b4.2 | c5 eb5 f5.2 eb5 c5 a4.2 | g4 a4 c5 d5 e5 g5 a5.2 | g5.2 f5.2 d5.2 b4.2", 0.52f, 0.15f)),
        new(Blues, Drive, new Melody(Marimba, Tune, 0.57f, 0.1f),
            new(Brass,
                "c4.2 -.6 | -.4 e4 -.3 | c4.2 -.6 | -.2 e4.2 -.4 | f4.2 -.6 | -.4 a4 -.3 | c4.2 -.6 | -.2 e4.2 -.4 |" +
                "d4.2 -.6 | f4.2 -.6 | e4.2 -.6 | f4.2 -.2 g4.2 -.2", 0.07f, -0.3f)),
        new("Am7 | Fmaj7 | C | G | Am7 | Fmaj7 | Dm7 | G7", Cruise,
            new Melody(Vibes, "e5.4 g5.4 | e5.4 c5.4 | e5.2 c5.2 g4.4 | d5.6 -.2 |" +
                "g5.4 e5.4 | a5.4 c5.4 | f5.2 e5.2 d5.2 a4.2 | b4.6 -.2", 0.36f, 0.1f)),
        new("Am | G | F | E7 | Am | G | F E7 | Am", Coast,
            new Melody(Guitar, "a4.2 c5.2 e5.2 a5.2 | g5.3 d5 b4.4 | f5.3 c5 a4.4 | e5.2 d5.2 b4.2 g#4.2 |" +
                "a4 b4 c5 d5 e5.2 a5.2 | b5.3 g5 d5.4 | a5.2 f5.2 g#5.2 e5.2 | a5.6 -.2", 0.6f, 0.1f)),
        new(Blues, Cruise, new Melody(Kalimba, Tune, 0.42f, 0.1f)),
        new(Blues, Boogie,
            new Melody(Piano, "e5 - g5 - a5 g5 e5.2 | e5 - g5 - a5.4 | e5 - g5 - a5 g5 e5 c5 | bb4 - c5 - e5.4 |" +
                "c5 - eb5 - f5 eb5 c5.2 | c5 - eb5 - f5.4 | e5 - g5 - a5 g5 e5.2 | c5.4 -.4 |" +
                "d5 - f5 - g5 f5 d5.2 | c5 - eb5 - f5 eb5 c5.2 | e5 g5 a5 g5 e5 c5 a4 g4 | b4.2 d5.2 g5.2 -.2", 0.42f, 0.15f)),
        new("F | G | Em | Am | F | G | C | C7", Coast,
            new Melody(Clarinet, "a4.3 c5 f5.4 | b4.3 d5 g5.4 | g5.2 e5.2 b4.4 | c5.2 e5.2 a4.4 |" +
                "a4 c5 f5.2 a5.2 f5.2 | b4 d5 g5.2 b5.2 g5.2 | c6.2 g5.2 e5.4 | bb4.4 g4.2 -.2", 0.18f, 0.15f),
            new(Marimba, "-.8 | -.4 g5 d5 b4.2 | -.8 | -.4 e5 c5 a4.2 | -.8 | -.8 | -.4 g5 e5 c5.2 | -.4 e5 g5 bb5.2", 0.28f, -0.2f)));
}
