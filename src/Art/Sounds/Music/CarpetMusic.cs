/*
 * Describes one song in text and patterns and builds it once into a static field; playing it is
 * left to other code. Chord and note strings are cut so that sections can share them and add their
 * own last bars. Each section then sets its chords and one or two voices over a groove, and the
 * two must cover the same bars of eight eighths. The grooves are read while the song is being
 * built, so they have to be declared before it.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>
/// A market far away: guitar, clarinet and hand drums in a minor key that keeps smiling. Between its dances it rests in the shade, drinks tea
/// and trots along on a donkey, so that nobody tires of it.
/// </summary>
static class CarpetMusic
{
    /// <summary>
    /// Seven bars and an open separator: each use adds the eighth chord. With "E7" the round stays
    /// in suspense, with "Am" it comes to rest. Used without an ending, it would be a bar short of
    /// its voices.
    /// </summary>
    const string Walk = "Am | D7 | Am | D7 | F | G | E7 | ";

    /// <summary>
    /// Only six bars, ending in a separator, so each use has to add two more. Over Walk + "E7"
    /// these end on e5, over Walk + "Am" on a4, the root of the last chord. A new ending must add
    /// up to 8 + 8 eighths.
    /// </summary>
    const string Tune = "a4.2 c5 d5 e5.4 | f#5.2 e5 d5 c5.2 a4.2 | a4.2 c5 d5 e5.2 g5.2 | f#5.6 -.2 |" +
        "a5.2 f5.2 c5.4 | b4.2 d5.2 g5.4 | ";

    /// <summary>What answers the tune over the same chords.</summary>
    const string Turned = "c5.2 a4 c5 e5.4 | f#5.2 d5.2 a4.4 | c5.2 e5 g5 a5.4 | f#5 e5 d5.2 a4.4 |" +
        "a5.3 f5 c5.4 | b5.3 g5 d5.4 | g#5 e5 b4.2 d5 c5 b4.2 | a4.6 -.2";

    /// <summary>
    /// Written for Am, Am, Bb, Am, Dm, Am, "Bb E7", Am. Bar seven follows its two chords: d5 f5
    /// bb5.2 fills four eighths with notes of Bb, then g#5 e5 d5 b4 fills four with notes of E7.
    /// The chords are typed out at both sections that use it, so they must be changed together with
    /// these notes.
    /// </summary>
    const string Dancing = "a4 b4 c5 d5 e5 d5 c5 b4 | a4.2 e5.2 a5.4 | bb5 a5 f5 d5 bb4.2 d5.2 | e5.2 c5.2 a4.4 |" +
        "f5 e5 d5 e5 f5.2 a5.2 | e5 d5 c5 d5 e5.2 c5.2 | d5 f5 bb5.2 g#5 e5 d5 b4 | a4.6 -.2";

    /// <summary>
    /// Pattern lengths are 8 or 16 characters, in step with bars of eight. The long ones keep a
    /// groove from repeating too soon: the wood in Tea sounds once in 16 steps, while the brush
    /// beside it comes round after 8. Fill is set on Bazaar alone.
    /// </summary>
    static readonly Groove
        Caravan = new("1--15---1--15-<-", "--x--ox-", new(LowConga, "x---x---"), new(HighConga, "-o-x--x--o-x--xo"), new(Tambourine, "--o---o-"))
        {
            ChordInstrument = Guitar,
        },
        Bazaar = new("1-1-5-1-", "--x-x-xo", new(Kick, "x---x---"), new(LowConga, "x---x---"), new(HighConga, "-x-x--x--x-x-xxo"),
            new(Tambourine, "x-xox-xo"))
        {
            ChordInstrument = Guitar, Fill = "----oxxx",
        },
        Shade = new("1-------", "1-2-3-2-", new(HighConga, "------o-"), new(LowConga, "o-------")) { ChordInstrument = Guitar },
        Tea = new("1---5---", "1-3-2-3-", new(Brush, "--o---o-"), new(Wood, "------o---------")) { ChordInstrument = Harp },
        Donkey = new("1---5---1---5-<-", "--x---x-", new(LowConga, "x---o---"), new(Wood, "o-o-x-o-o-oox-o-"))
        {
            ChordInstrument = Pizzicato, ChordVolume = 1.2f,
        };

    /// <summary>
    /// The intro's last half bar climbs e4 f#4 g4 g#4 into a4, the note Tune starts on, so these
    /// two sections belong together. Volumes set the balance within the song, as
    /// Mastering.FinishMusic scales a whole song by one gain: Tune has 0.65 over Caravan and 0.79
    /// over the busier Bazaar. In the Donkey section clarinet and pizzicato take turns; the
    /// clarinet plays in bars two and four, where the other rests, and in the second half of bar
    /// eight.
    /// </summary>
    public static readonly Song Song = new(104, KeyShift: 0, SwingShare: 0.1f,
        new("Am | D7 | Am | D7", Caravan, new Melody(Guitar, "-.8 | -.8 | -.8 | -.4 e4 f#4 g4 g#4", 0.32f, 0.1f)),
        new(Walk + "E7", Caravan, new Melody(Marimba, Tune + "g#5.2 e5.2 d5.2 b4.2 | e5.6 -.2", 0.65f, 0.1f)),
        new(Walk + "Am", Caravan, new Melody(Marimba, Turned, 0.63f, 0.1f),
            new(Clarinet, "-.8 | -.8 | -.8 | -.4 d5 c5 a4.2 | f4.8 | g4.8 | g#4.8 | a4.6 -.2", 0.08f, -0.2f)),
        new("C | G | Am | Em | F | C | Dm | E7", Bazaar,
            new Melody(Clarinet,
                "e4.3 g4 c5.4 | d5.3 b4 g4.4 | c5.3 e5 a4.4 | g4.2 e4.2 b4.4 |" +
                "a4.2 c5.2 f4.4 | e4.2 c4.2 g4.4 | f4.2 d4.2 a4.2 f4.2 | e4.4 d4.2 b3.2", 0.22f, 0.2f),
            new(Kalimba,
                "-.4 e5 g5.3 | -.4 d5 g5.3 | -.4 c5 e5.3 | -.4 b4 e5.3 |" +
                "-.4 c5 f5.3 | -.4 c5 e5.3 | -.4 d5 f5.3 | -.4 b4 g#4.3", 0.30f, -0.3f)),
        new("Am | Am | Bb | Am | Dm | Am | Bb E7 | Am", Bazaar, new Melody(Guitar, Dancing, 0.67f, 0.1f)),
        new("F | G | Am | Am | F | G | E7 | E7", Shade,
            new Melody(Ocarina, "c5.6 a4.2 | b4.4 d5.4 | e5.8 | c5.4 a4.4 | a5.6 f5.2 | g5.4 d5.4 | g#5.4 b4.4 | e5.6 -.2", 0.18f, 0.15f)),
        new("Am | Am | Bb | Am | Dm | Am | Bb E7 | Am", Bazaar, new Melody(Clarinet, Dancing, 0.20f, 0.2f), new(Marimba, Dancing, 0.31f, -0.1f)),
        new(Walk + "E7", Bazaar, new Melody(Marimba, Tune + "g#5.2 e5.2 d5.2 b4.2 | e5.6 -.2", 0.79f, 0.1f),
            new(Guitar, "-.2 e4 e4 -.4 | -.2 d4 f#4 -.4 | -.2 e4 e4 -.4 | -.2 a4 f#4 d4.4 | c4.8 | d4.8 | e4.8 | b4 g#4 e4.6", 0.45f, -0.25f)),
        new("F | C | G | Am | F | C | Dm | E7", Shade,
            new Melody(Kalimba, "-.8 | -.4 e5 g5 c6.2 | -.8 | -.4 e5 c5 a4.2 | -.8 | -.4 g5 e5 c5.2 | -.4 f5 d5 a4.2 | -.4 b4 d5 e5.2", 0.5f, -0.2f)),
        new("Dm | Am | Dm | Am | F | G | Am | Am", Donkey,
            new Melody(Pizzicato, "d5 f5 a5.2 f5 d5.3 | -.8 | d5 f5 a5.2 g5 f5 d5.2 | -.8 |" +
                "c5 f5 a5.2 f5.2 c5.2 | d5 g5 b5.2 g5.2 d5.2 | c6.2 b5 a5 e5.4 | a4.4 -.4", 0.95f, 0.1f),
            new(Clarinet, "-.8 | c5.2 b4 a4 e4.4 | -.8 | a4.2 b4 c5 e5.4 | -.8 | -.8 | -.8 | -.4 e5 d5 c5 b4", 0.19f, -0.2f)),
        new("C | Am | F | G | C | Am | Dm G | C", Tea,
            new Melody(Ocarina, "e5.3 d5 c5.4 | e5.3 c5 a4.4 | f5.2 e5.2 c5.2 a4.2 | d5.6 -.2 |" +
                "g5.3 e5 c5.4 | a5.3 e5 c5.4 | f5.2 d5.2 b4.2 d5.2 | c5.6 -.2", 0.2f, 0.15f)),
        new(Walk + "Am", Shade, new Melody(Vibes, Tune + "g#5.2 e5.2 d5 c5 b4.2 | a4.6 -.2", 0.36f, 0.1f)),
        new("Dm | Am | E7 | Am | Dm | Am | E7 | Am", Bazaar,
            new Melody(Guitar, "d5 e5 f5 e5 d5 f5 a5.2 | a5 g5 e5 c5 a4.4 | e5 f5 g#5 f5 e5 d5 b4.2 | c5 b4 a4.2 e5.4 |" +
                "f5 a5 f5 d5 f5 a5 d6.2 | c6 a5 e5 c5 a4.4 | b4 d5 g#5 d5 b4 e5 d5 b4 | a4.6 -.2", 0.62f, 0.1f)));
}
