/*
 * Holds the songs as plain data: a tempo, a shift, a swing and sections that pair a chord row with
 * a groove and melodies. Nothing is rendered here; Band.Play reads a Song and turns it into sound.
 * It is also Band that checks the writing, and it throws a FormatException when a melody has more
 * or fewer bars than its chords or a bar doesn't add up to eight eighths. After an edit a song
 * therefore has to be played through Band to know that it is well formed.
 */
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>The music of the game.</summary>
static class Songs
{
    /// <summary>
    /// Each string needs eight strokes, since Band reads positions 0 to 7 of each one. Grooves
    /// without an instrument at the end are accompanied by Strings. They must stay above the songs,
    /// because static fields are set from top to bottom and a song built earlier would hold a null
    /// groove.
    /// </summary>
    static readonly Groove
        Stroll = new("1---5---", "--x---xo", "x---o---", "--o---o-", "x-o-x-o-"),
        Dance = new("1--15-3-", "--x-o-xo", "x---x--o", "--x---x-", "xoxoxoxo"),
        Drift = new("1-------", "1-2-3-2-", "--------", "--------", "--o---o-", Kalimba),
        Amble = new("1---5---", "1-3-2-3-", "x-------", "----o---", "o-o-o-o-"),
        Bossa = new("1--55--1", "x--o--x-", "o-------", "--o---o-", "xoxoxoxo"),
        Boogie = new("1-3-5-3-", "--x---x-", "x---x---", "--x---x-", "xoxoxoxo"),
        Sneak = new("1---5---", "--x---x-", "o-------", "------o-", "----o---", Pizzicato);

    // The laundry's tune: the same eight bars in three dresses, a smile in the middle and a quiet room before the end.
    const string Round = "C | A7 | Dm | G7 | C | A7 | Dm G7 | C";

    /// <summary>
    /// The last bar is left at four eighths, and each use appends the other four: a rest, a run
    /// upwards or a little answer. The space at the end is needed too, or "c5.2" and the next note
    /// would run together and fail to parse.
    /// </summary>
    const string Tune = "e5.2 g5.2 e5 d5 c5.2 | e5 g5 a5.2 g5.2 e5.2 | f5.2 a5.2 f5 e5 d5.2 | d5 f5 g5.2 f5.2 d5.2 |" +
        "e5.2 g5.2 c6.3 b5 | a5.2 g5 e5 c#5.2 e5.2 | f5 e5 d5.2 b4 d5 f5.2 | e5.2 c5.2 ";

    /// <summary>
    /// Long notes taken from the chords of Round: the seventh bar holds a4 over Dm and d4 over G7.
    /// Changing Round means checking this line as well.
    /// </summary>
    const string Under = "g4.8 | g4.8 | a4.8 | f4.4 d4.4 | e4.8 | g4.4 e4.4 | a4.4 d4.4 | e4.6 -.2";

    /// <summary>
    /// Written in C and heard in D because of the shift of 2. It lasts 52 bars, about 111 seconds.
    /// The run that ends the intro climbs to the e5 that opens Tune. Tune keeps nearly the same
    /// volume throughout, so what changes from round to round is the groove and the voices around
    /// it. The Drift section has neither kick nor snap, which makes the last round feel full.
    /// </summary>
    public static readonly Song Laundry = new(112, 2, 0.12f,
        new("C | A7 | Dm | G7", Stroll, new Melody(Marimba, "-.8 | -.8 | -.8 | -.4 g4 a4 b4 d5", 0.4f)),
        new(Round, Stroll, new Melody(Marimba, Tune + "-.4", 0.5f, 0.1f)),
        new(Round, Dance, new Melody(Marimba, Tune + "g4 a4 b4 c5", 0.5f, 0.1f), new(Clarinet, Under, 0.09f, 0.3f)),
        new("F | Fm | C | A7 | F | Fm | D7 | G7", Dance,
            new Melody(Ocarina, "a4.4 c5.2 a4.2 | ab4.4 f4.4 | g4.4 e4.2 g4.2 | a4.2 g4.2 e4.2 c#4.2 |" +
                "f4.2 a4.2 c5.2 a4.2 | ab4.3 g4 f4.4 | f#4.2 a4.2 d5.2 c5.2 | b4.3 a4 g4.4", 0.26f, 0.15f),
            new(Bell, "-.8 | -.4 c5 f5 ab5.2 | -.8 | -.8 | -.8 | -.4 c5 f5 ab5.2 | -.8 | -.4 g5 f5 d5 b4", 0.14f, -0.2f)),
        new(Round, Dance, new Melody(Marimba, Tune + "-.4", 0.5f, 0.1f), new(Ocarina, Under, 0.14f, 0.3f)),
        new("Am | Em | F | C | Am | Em | F | G7", Drift,
            new Melody(Marimba, "a4.2 c5.2 e5.4 | g4.2 b4.2 e5.4 | f4.2 a4.2 c5.2 a4.2 | g4.6 -.2 |" +
                "a4.2 c5.2 e5.2 a5.2 | g5.4 e5.4 | f5.2 e5.2 c5.2 a4.2 | b4.2 d5.2 g5.2 -.2", 0.42f, 0.1f),
            new(Ocarina, "e4.8 | e4.8 | c4.8 | e4.8 | c4.8 | b3.8 | a3.4 c4.4 | d4.6 -.2", 0.1f, 0.35f)),
        new(Round, Dance, new Melody(Marimba, Tune + "-.4", 0.48f, 0.1f), new(Kalimba, Tune + "g5 e5 c5.2", 0.13f, -0.3f),
            new(Clarinet, Under, 0.09f, 0.3f)));

    /// <summary>
    /// Amble plucks single tones on the kalimba, the instrument that also has the melody. Over C
    /// its "1-3-2-3-" gives c4 g3 e4 g3, as Tone folds the chord into one octave below most of the
    /// tune.
    /// </summary>
    public static readonly Song SceneSelection = new(100, 0, 0.08f,
        new("C | G | Am | F | C | G | F | G", Amble,
            new Melody(Kalimba,
                "g4.2 c5.2 e5.3 d5 | d5.2 b4.2 g4.4 | a4.2 c5.2 e5.3 d5 | c5.6 -.2 |" +
                "g4.2 c5.2 e5.3 f5 | g5.2 d5.2 b4.4 | a4.2 c5.2 f5.2 e5.2 | d5.6 -.2", 0.42f, 0.1f)),
        new("F | G | Em | Am | F | G | C | G7", Amble,
            new Melody(Kalimba,
                "a4.2 c5.2 f5.4 | b4.2 d5.2 g5.4 | g5.2 e5.2 b4.4 | c5.2 e5.2 a5.4 |" +
                "a5.2 g5.2 f5.2 c5.2 | b4.2 d5.2 f5.2 d5.2 | e5.2 c5.2 g4.4 | g4.2 b4.2 d5.2 -.2", 0.42f, 0.1f),
            new Melody(Ocarina, "c4.8 | d4.8 | e4.8 | e4.8 | f4.8 | d4.8 | e4.8 | d4.6 -.2", 0.1f, 0.3f)));

    /// <summary>
    /// Sevenths make four-tone chords, which Bossa strums on the strings with the last tone 33 ms
    /// after the first. With a swing of 0 the off-beats stay on the grid.
    /// </summary>
    public static readonly Song Wardrobe = new(98, -2, 0,
        new("Cmaj7 | Am7 | Dm7 | G7 | Cmaj7 | Am7 | Dm7 | G7", Bossa,
            new Melody(Bell,
                "e5.3 d5 b4.4 | c5.3 b4 g4.4 | f4.2 a4.2 c5.2 e5.2 | d5.6 -.2 |" +
                "e5.3 d5 b4.2 g5.2 | e5.3 c5 g4.4 | a4.2 c5.2 f5.2 d5.2 | b4.6 -.2", 0.34f, 0.1f)),
        new("Fmaj7 | Em7 | Dm7 | Cmaj7 | Fmaj7 | Em7 | Dm7 | G7", Bossa,
            new Melody(Ocarina,
                "a4.2 c5.2 e5.4 | g4.2 b4.2 d5.4 | f4.2 a4.2 c5.4 | e4.2 g4.2 b4.4 |" +
                "c5.3 e5 a4.4 | b4.3 d5 g4.4 | a4.2 c5.2 f4.2 a4.2 | g4.4 f4.2 d4.2", 0.24f, 0.1f)));

    /// <summary>
    /// Written in A minor and heard in G minor. In the second section the kalimba waits four
    /// eighths in each bar and enters while the clarinet holds a long note, as it does in the first
    /// six bars. The closing E7 leads back to the opening Am.
    /// </summary>
    public static readonly Song Carpet = new(104, -2, 0.1f,
        new("Am | D7 | Am | D7 | F | G | E7 | E7", Stroll,
            new Melody(Marimba,
                "a4.2 c5 d5 e5.4 | f#5.2 e5 d5 c5.2 a4.2 | a4.2 c5 d5 e5.2 g5.2 | f#5.6 -.2 |" +
                "a5.2 f5.2 c5.4 | b4.2 d5.2 g5.4 | g#5.2 e5.2 d5.2 b4.2 | e5.6 -.2", 0.5f, 0.1f)),
        new("C | G | Am | Em | F | C | Dm | E7", Dance,
            new Melody(Clarinet,
                "e4.3 g4 c5.4 | d5.3 b4 g4.4 | c5.3 e5 a4.4 | g4.2 e4.2 b4.4 |" +
                "a4.2 c5.2 f4.4 | e4.2 c4.2 g4.4 | f4.2 d4.2 a4.2 f4.2 | e4.4 d4.2 b3.2", 0.17f, 0.2f),
            new Melody(Kalimba,
                "-.4 e5 g5.3 | -.4 d5 g5.3 | -.4 c5 e5.3 | -.4 b4 e5.3 |" +
                "-.4 c5 f5.3 | -.4 c5 e5.3 | -.4 d5 f5.3 | -.4 b4 g#4.3", 0.2f, -0.3f)));

    /// <summary>
    /// Twice through the same twelve bars, 47 seconds in all. The bass walks root, third, fifth,
    /// third: over C6 that is c3 e3 g3 e3. In the second round the marimba answers in bars 2 and 6,
    /// where the clarinet is silent.
    /// </summary>
    public static readonly Song CarWash = new(122, 0, 0.22f,
        new("C6 | C6 | C6 | C7 | F7 | F7 | C6 | C6 | G7 | F7 | C6 | G7", Boogie,
            new Melody(Marimba,
                "c5 e5 g5.2 a5 g5 e5.2 | c5 e5 g5.2 e5.4 | c5 e5 g5.2 a5 g5 e5.2 | bb4.2 g4.2 c5.4 |" +
                "f4 a4 c5.2 d5 c5 a4.2 | f4 a4 c5.2 a4.4 | c5 e5 g5.2 a5 g5 e5.2 | c5.6 -.2 |" +
                "g4 b4 d5.2 e5 d5 b4.2 | f4 a4 c5.2 d5 c5 a4.2 | g4.2 e4.2 c5.4 | b4.2 d5.2 g4.4", 0.48f, 0.1f)),
        new("C6 | C6 | C6 | C7 | F7 | F7 | C6 | C6 | G7 | F7 | C6 | G7", Boogie,
            new Melody(Clarinet,
                "g4.3 a4 g4 e4 c4.2 | -.8 | g4.3 a4 g4 e4 g4.2 | bb4.6 -.2 |" +
                "a4.3 c5 a4 f4 c4.2 | -.8 | g4.3 a4 g4 e4 c4.2 | e4.6 -.2 |" +
                "d5.2 b4.2 g4.4 | c5.2 a4.2 f4.4 | e4 g4 a4.2 g4 e4 c4.2 | d4.2 f4.2 g4.4", 0.17f, 0.2f),
            new Melody(Marimba,
                "-.8 | c5 e5 g5.2 a5 g5 e5.2 | -.8 | -.8 |" +
                "-.8 | f4 a4 c5.2 d5 c5 a4.2 | -.8 | -.8 |" +
                "-.8 | -.8 | -.8 | -.8", 0.36f, -0.1f)));

    /// <summary>
    /// The shift of 1 raises everything pitched by a semitone, while the drums stay as they are.
    /// The last bar spells out G7 from f5 down to b4 and so leads back to the C at the start.
    /// </summary>
    public static readonly Song Barbie = new(118, 1, 0,
        new("C | G | Am | F | C | G | F G | C", Dance,
            new Melody(Kalimba,
                "e5 e5 g5.2 c5.2 g4.2 | d5 d5 g5.2 b4.2 g4.2 | c5 c5 e5.2 a5.2 e5.2 | f5 f5 a5.2 c5.2 a4.2 |" +
                "e5 e5 g5.2 c6.2 g5.2 | d5 d5 g5.2 b5.2 g5.2 | a5.2 f5.2 g5.2 d5.2 | c5.6 -.2", 0.4f, 0.1f)),
        new("Am | F | C | G | Am | F | G | G7", Dance,
            new Melody(Bell,
                "a4.2 c5.2 e5.3 d5 | c5.2 a4.2 f5.4 | e5.2 c5.2 g4.3 c5 | d5.6 -.2 |" +
                "a4.2 c5.2 e5.3 g5 | a5.2 f5.2 c5.4 | b4.2 d5.2 g5.4 | f5.2 d5.2 b4.4", 0.3f, 0.1f)));

    /// <summary>
    /// Sneak has only soft drum strokes, each at 0.45 of its usual volume, and plucks its chords on
    /// the same pizzicato as the first melody. The g# in the tunes belongs to E7; the song ends on
    /// two bars of that chord, which resolve when it starts again on Am.
    /// </summary>
    public static readonly Song Halloween = new(100, -2, 0.1f,
        new("Am | E7 | Am | E7 | Dm | Am | E7 | Am", Sneak,
            new Melody(Pizzicato,
                "a4.2 c5.2 e5.2 c5.2 | g#4.2 b4.2 d5.2 b4.2 | a4 b4 c5 d5 e5.4 | g#5.2 e5.2 b4.4 |" +
                "f5.2 d5.2 a4.4 | e5.2 c5.2 a4.4 | b4 c5 d5.2 g#4.2 b4.2 | a4.6 -.2", 0.5f, 0.1f)),
        new("Dm | Am | E7 | Am | Dm | Am | E7 | E7", Sneak,
            new Melody(Clarinet,
                "f4.3 e4 d4.4 | e4.3 c4 a3.4 | g#3.2 b3.2 d4.2 e4.2 | c4.6 -.2 |" +
                "a4.3 f4 d4.4 | c5.3 a4 e4.4 | d4.2 e4.2 g#4.2 b4.2 | e4.6 -.2", 0.17f, 0.2f),
            new Melody(Bell,
                "-.4 a5.4 | -.4 e5.4 | -.4 d5.4 | -.4 c5.4 |" +
                "-.4 f5.4 | -.4 e5.4 | -.4 b4.4 | -.4 g#4.4", 0.12f, -0.3f)));
}
