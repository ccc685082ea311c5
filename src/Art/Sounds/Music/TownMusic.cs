/*
 * Strings together eleven sections of eight bars, which SongPlayer plays in the order listed; 88
 * bars at 100 beats a minute last about 211 seconds. Two rows of chords, Road and Hill, come back
 * under changing grooves and instruments, and sections with chords of their own stand between
 * them. Notes and chords are plain text here, so a miscounted bar shows up when the song is played
 * onto the tapes, where it throws.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>Out and about with a whistle, a harp and a small brass band in the park; past the pond, over the square and home by evening.</summary>
static class TownMusic
{
    /// <summary>
    /// One chord a bar, eight bars each, and whatever melody is laid over them must have eight bars
    /// too. Hill ends on G7, which pulls towards C: each Hill section is followed by Road, the last
    /// one by way of the song's return to its beginning.
    /// </summary>
    const string Road = "C | G/B | Am | F | C/E | G | F | G", Hill = "F | G | Em | Am | F | G | C | G7";

    /// <summary>
    /// The number after the dot counts eighths and a bare note lasts one, so "g4.2 c5.2 e5.3 d5"
    /// makes 2 + 2 + 3 + 1 = 8. The "|" at the end of the first string keeps bars four and five
    /// apart when the two are joined.
    /// </summary>
    const string Tune = "g4.2 c5.2 e5.3 d5 | d5.2 b4.2 g4.4 | a4.2 c5.2 e5.3 d5 | c5.6 -.2 |" +
        "g4.2 c5.2 e5.3 f5 | g5.2 d5.2 b4.4 | a4.2 c5.2 f5.2 e5.2 | d5.6 -.2";

    /// <summary>
    /// Written for the chords of Hill. One section gives it to ocarina and marimba at once, a
    /// little to either side of the middle.
    /// </summary>
    const string Call = "a4.2 c5.2 f5.4 | b4.2 d5.2 g5.4 | g5.2 e5.2 b4.4 | c5.2 e5.2 a5.4 |" +
        "a5.2 g5.2 f5.2 c5.2 | b4.2 d5.2 f5.2 d5.2 | e5.2 c5.2 g4.4 | g4.2 b4.2 d5.2 -.2";

    /// <summary>
    /// Patterns repeat from the start of their section. The bass of Parade is two bars long, and
    /// its "&lt;" two eighths before the end steps towards the chord that comes next, even if that
    /// belongs to the next section. Its Fill is for the toms in the last bar of a section. These
    /// fields must stay above Song, which takes them over while the class is being set up.
    /// </summary>
    static readonly Groove
        Amble = new("1---5---", "1-3-2-3-", new(Kick, "o-------"), new(Brush, "----o---"), new(Shaker, "o-o-o-o-"))
        {
            ChordInstrument = Harp, ChordVolume = 1.1f,
        },
        Parade = new("1---5---1---5-<-", "--x---xo", new(Kick, "x---o---"), new(Snap, "--o---o---o---oo"), new(Tambourine, "--x---x-"))
        {
            BassInstrument = Tuba, Fill = "----o-oo",
        },
        View = new("1-------", "1-2-3-4-", new DrumPattern(Shaker, "----o---")) { ChordInstrument = Harp };

    public static readonly Song Song = new(100, KeyShift: 0, SwingShare: 0.08f,
        new(Road, Amble, new Melody(Kalimba, Tune, 0.48f, 0.1f)),
        new(Hill, Amble, new Melody(Kalimba, Call, 0.46f, 0.1f),
            new(Ocarina, "c4.8 | d4.8 | e4.8 | e4.8 | f4.8 | d4.8 | e4.8 | d4.6 -.2", 0.09f, 0.3f)),
        new(Road, Parade, new Melody(Ocarina, Tune, 0.19f, 0.1f),
            new(Clarinet, "e4.8 | d4.8 | c4.8 | c4.4 a3.4 | e4.8 | d4.8 | c4.4 f4.4 | b3.2 d4.2 g4.2 -.2", 0.08f, -0.25f)),
        new("Am7 | Em7 | Fmaj7 | Cmaj7 | Dm7 | Am7 | D7 | G7", View,
            new Melody(Vibes, "e5.6 c5.2 | d5.4 b4.4 | c5.6 a4.2 | b4.4 g4.4 | f5.6 d5.2 | e5.4 c5.4 | f#5.2 e5.2 d5.2 c5.2 | b4.6 -.2", 0.42f, 0.1f),
            new(Violins, "c4.8 | b3.8 | a3.8 | g3.8 | a3.8 | c4.8 | c4.8 | b3.6 -.2", 0.08f, -0.2f)),
        new(Hill, Parade, new Melody(Ocarina, Call, 0.18f, 0.1f), new(Marimba, Call, 0.29f, -0.15f)),
        new(Road, Parade,
            new Melody(Kalimba, "g4 c5 e5.2 g5.3 e5 | d5 b4 d5.2 g5.4 | a4 c5 e5.2 a5.3 g5 | c5.2 f5.2 a5.2 -.2 |" +
                "g5.3 e5 c5.4 | d5.3 b4 g4.4 | a4 c5 f5.2 a5.2 f5.2 | g5.6 -.2", 0.49f, 0.1f),
            new(Accordion, "g4.4 e4.4 | g4.4 d4.4 | e4.4 c4.4 | a4.6 g4 f4 | e4.4 g4.4 | b4.4 g4.4 | a4.4 c5.4 | b4.6 -.2", 0.07f, -0.25f)),
        new("F | C/E | Dm | C | F | G | Am | G", View,
            new Melody(Bell, "-.8 | -.4 g5 e5 c5.2 | -.8 | -.4 e5 g5 c6.2 | -.8 | -.4 d5 g5 b5.2 | -.8 | -.4 b5 g5 d5.2", 0.38f, -0.2f)),
        new("C | F | G | C | Am | Dm | G7 | C", Parade,
            new Melody(Accordion, "c5 e5 g5 e5 c5.2 e5.2 | f5 a5 f5.2 c5.4 | b4 d5 g5 d5 b4.2 d5.2 | e5 g5 e5.2 c5.4 |" +
                "a4 c5 e5 c5 a5.2 e5.2 | f5 a5 f5.2 d5.4 | g5 f5 d5 b4 g4.2 b4.2 | c5.4 -.4", 0.13f, 0.1f)),
        new("Am | Em | F | C | Dm | Am | E7 | Am", Amble,
            new Melody(Clarinet, "e4.2 a4.2 c5.4 | b4.3 a4 g4.4 | a4.2 c5.2 f4.4 | g4.6 -.2 |" +
                "f4.2 a4.2 d5.4 | c5.3 b4 a4.4 | g#4.2 b4.2 d5.2 b4.2 | a4.6 -.2", 0.17f, 0.15f)),
        new(Road, Parade, new Melody(Marimba, Tune, 0.52f, 0.1f),
            new(Pizzicato, "-.2 c5 g4 -.2 c5.2 | -.2 b4 g4 -.2 b4.2 | -.2 c5 a4 -.2 c5.2 | -.2 a4 f4 -.2 a4.2 |" +
                "-.2 c5 g4 -.2 c5.2 | -.2 b4 g4 -.2 b4.2 | -.2 a4 f4 -.2 a4.2 | -.2 g4 b4 d5 f5 d5 b4", 0.42f, -0.2f)),
        new(Hill, Amble,
            new Melody(Vibes, "f5.2 c5.2 a4.4 | g5.2 d5.2 b4.4 | b4.2 e5.2 g5.4 | a5.2 e5.2 c5.4 |" +
                "c5.2 f5.2 a5.2 g5.2 | f5.2 d5.2 b4.2 d5.2 | e5.2 g5.2 c6.4 | b5.2 g5.2 f5.2 d5.2", 0.38f, 0.1f)));
}
