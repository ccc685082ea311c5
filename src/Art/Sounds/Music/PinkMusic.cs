/*
 * Composes one song out of two chord rounds, a tune for each, and four grooves. Verse goes with
 * Tune and Refrain with Hook; the sections bring these pairs back with other instruments and set
 * passages with their own chords between them. Up to three voices share a section, and each must
 * fill the same bars as its chords, eight eighths to a bar. The grooves are initialised before the
 * song that refers to them, and that order has to stay.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>Bubble gum: hand claps, bells and a refrain for the pink laundry.</summary>
static class PinkMusic
{
    /// <summary>
    /// Eight bars each, although Verse names nine chords: "F G" is a single bar with four eighths
    /// for each chord. Refrain ends on C7, whose seventh, bb, is not in Hook and comes from the
    /// violins' last note.
    /// </summary>
    const string Verse = "C | G | Am | F | C | G | F G | C", Refrain = "F | G | Em | Am | Dm | G | C | C7";

    /// <summary>
    /// Bars five and six start like one and two, then answer an octave higher: c6 g5 in place of c5
    /// g4. In bar seven a5 f5 falls on F and g5 d5 on G, so the notes depend on how Verse splits
    /// that bar.
    /// </summary>
    const string Tune = "e5 e5 g5.2 c5.2 g4.2 | d5 d5 g5.2 b4.2 g4.2 | c5 c5 e5.2 a5.2 e5.2 | f5 f5 a5.2 c5.2 a4.2 |" +
        "e5 e5 g5.2 c6.2 g5.2 | d5 d5 g5.2 b5.2 g5.2 | a5.2 f5.2 g5.2 d5.2 | c5.6 -.2";

    /// <summary>
    /// Made for Refrain: a5 over F, b5 over Em and G, c6 over C. The last bar starts with a rest of
    /// two eighths, 2+1+1+2+2, which lets the held c6 before it end.
    /// </summary>
    const string Hook = "c5 f5 a5.3 g5 f5.2 | b4 d5 g5.3 f5 d5.2 | e5.2 g5.2 b5.2 g5.2 | a5.4 e5.2 c5.2 |" +
        "f5 f5 a5.2 f5 d5 a4.2 | g5 g5 b5.2 g5 d5 b4.2 | e5.2 g5.2 c6.4 | -.2 c6 g5 e5.2 c5.2";

    /// <summary>
    /// All patterns here are eight characters long, so a groove repeats with each bar and only the
    /// fill on Jump breaks it. Skip and Jump both use the piano for chords, a little softer in
    /// Jump, where more drums play. Stroll is private to this class and differs from the groove of
    /// that name in LaundryMusic.
    /// </summary>
    static readonly Groove
        Skip = new("1-1-1-5-", "x-o-x-o-", new(Kick, "x---x---"), new(Clap, "--x---x-"), new(Shaker, "xoxoxoxo"))
        {
            ChordInstrument = Piano, ChordVolume = 0.6f,
        },
        Jump = new("1-8-1-8-", "x-xo-xx-", new(Kick, "x---x---"), new(Clap, "--x---x-"), new(OpenHat, "-x-x-x-x"), new(Tambourine, "x-x-x-x-"))
        {
            ChordInstrument = Piano, ChordVolume = 0.5f, Fill = "----x-xx",
        },
        Wink = new("1-------", "1-2-3-2-", new DrumPattern(Clap, "------x-")) { ChordInstrument = Kalimba },
        Stroll = new("1---5---", "--o---o-", new(Kick, "o-------"), new(Snap, "----o---"), new(Shaker, "o-o-o-o-")) { ChordInstrument = Vibes };

    /// <summary>
    /// Both refrains use the same violin line, written out twice, so a change to one has to be made
    /// to the other. The second adds the bell on Hook and lowers the violins from 0.09 to 0.08. In
    /// the last section marimba and clarinet share bars one to four, two beats each; from bar five
    /// on the clarinet is silent, but its rests are still written to fill eight bars. The final G7
    /// leads to the C of the intro.
    /// </summary>
    public static readonly Song Song = new(118, KeyShift: 0, SwingShare: 0,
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
            new(Violins, "a4.8 | b4.8 | g4.8 | a4.8 | f4.8 | g4.8 | g4.8 | bb4.6 -.2", 0.08f, -0.2f)),
        new("Fmaj7 | Em7 | Dm7 | C | Fmaj7 | Em7 | Dm7 | G7", Wink,
            new Melody(Vibes, "-.8 | -.4 g5.2 e5.2 | -.8 | -.4 e5.2 c5.2 | -.8 | -.4 b5.2 g5.2 | -.8 | -.4 d5.2 b4.2", 0.34f, 0.1f)),
        new("C | Am | Dm | G | C | Am | Dm G | C", Stroll,
            new Melody(Piano, "g5.2 e5 c5 e5.4 | a5.2 e5 c5 e5.4 | f5 e5 d5.2 f5.2 a5.2 | g5.6 -.2 |" +
                "c6.2 g5 e5 g5.4 | a5.2 e5 c5 a4.4 | f5.2 a5.2 g5 f5 d5 b4 | c5.6 -.2", 0.4f, 0.1f)),
        new("F | C | G | Am | F | C | G | C", Skip,
            new Melody(Ocarina, "a5.2 f5.2 c5.4 | g5.2 e5.2 c5.4 | b4.2 d5.2 g5.2 d5.2 | c5.4 e5.4 |" +
                "a5.2 c6.2 a5.2 f5.2 | g5.4 e5.4 | d5.2 b4.2 g4.2 b4.2 | c5.6 -.2", 0.2f, 0.15f),
            new(Kalimba, "-.4 c5 f5 a5.2 | -.8 | -.8 | -.4 c5 e5 a5.2 | -.4 c5 f5 a5.2 | -.8 | -.8 | -.4 g5 e5 c5.2", 0.26f, -0.25f)),
        new(Verse, Stroll, new Melody(Harp, Tune, 0.6f, 0.1f)),
        new("Dm | G | C | Am | Dm | G | E7 | Am", Jump,
            new Melody(Guitar, "d5 f5 a5.2 f5.2 d5.2 | b4 d5 g5.2 d5.2 b4.2 | e5.3 d5 c5.4 | e5 c5 a4.2 e5.4 |" +
                "f5 a5 d6.2 a5.2 f5.2 | g5 b5 d6.2 b5.2 g5.2 | g#5.2 e5.2 b4.2 d5.2 | c5.4 a4.4", 0.6f, 0.1f)),
        new("F | G | Em | Am | F | G | C | G7", Skip,
            new Melody(Marimba, "a4 c5 f5.2 -.4 | b4 d5 g5.2 -.4 | g5 e5 b4.2 -.4 | e5 c5 a4.2 -.4 |" +
                "f5 a5 c6.2 a5.2 f5.2 | g5 b5 d6.2 b5.2 g5.2 | c6.2 g5.2 e5.2 c5.2 | d5.4 b4.2 -.2", 0.55f, 0.1f),
            new(Clarinet, "-.4 c5 a4 f4.2 | -.4 d5 b4 g4.2 | -.4 b4 g4 e4.2 | -.4 c5 a4 e4.2 | -.8 | -.8 | -.8 | -.8", 0.14f, -0.2f)));
}
