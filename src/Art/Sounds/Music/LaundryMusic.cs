/*
 * Puts together one song from reusable text: a round of chords, tunes and a quiet second voice
 * that fit it, and four grooves. Sections that use the round can exchange or stack these voices,
 * up to three at once, because all are measured for the same eight bars of eight eighths. The
 * other sections bring chords and notes of their own. Song takes the grooves by reference during
 * static initialisation, so declaring it above them would leave its sections with null.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>
/// The game's own tune, on a marimba. It comes back in other dresses, answered by a smile, a quiet room and a little march,
/// so that it can be heard all day.
/// </summary>
static class LaundryMusic
{
    /// <summary>Eight bars that all but the middle parts share.</summary>
    const string Round = "C | A7 | Dm | G7 | C | A7 | Dm G7 | C";

    /// <summary>
    /// Stops in the middle of bar eight, after 2+2 eighths, and ends in a space so that the next
    /// note can be added. Each use has to supply the missing four: "-.4" rests, "g5 e5 c5.2" plays
    /// on. Bar seven is split like its chords, f5 e5 d5.2 for Dm and b4 d5 f5.2 for G7.
    /// </summary>
    const string Tune = "e5.2 g5.2 e5 d5 c5.2 | e5 g5 a5.2 g5.2 e5.2 | f5.2 a5.2 f5 e5 d5.2 | d5 f5 g5.2 f5.2 d5.2 |" +
        "e5.2 g5.2 c6.3 b5 | a5.2 g5 e5 c#5.2 e5.2 | f5 e5 d5.2 b4 d5 f5.2 | e5.2 c5.2 ";

    /// <summary>The same tune on another way home: heard twice alike, it would stay in the head.</summary>
    const string Turned = "e5.2 g5.2 e5 d5 c5.2 | c#5 e5 a5.2 g5.2 e5.2 | f5.3 a5 d5.4 | b4 d5 g5.2 f5.2 d5.2 |" +
        "g5.2 e5.2 c5.3 e5 | a5 g5 e5.2 c#5.4 | a5 f5 d5.2 b4 d5 g5.2 | e5.2 c5.2 g4 a4 b4 c5";

    /// <summary>
    /// Long notes taken from the chords of Round, so they can lie under Tune and Turned alike. The
    /// first g4 stays put while the chord moves, being the fifth of C and then the seventh of A7.
    /// In bar seven it changes halfway, a4 for Dm and d4 for G7. Changing Round means checking
    /// these notes as well.
    /// </summary>
    const string Under = "g4.8 | g4.8 | a4.8 | f4.4 d4.4 | e4.8 | g4.4 e4.4 | a4.4 d4.4 | e4.6 -.2";

    /// <summary>
    /// Stroll, Dance and March name no ChordInstrument and so keep what Groove gives them; only
    /// Quiet asks for the harp. Dance spreads kick and snap over 16 characters so that its second
    /// half differs from the first, and the wood in March is heard only in the last four of its 16.
    /// Fill has eight characters, one bar's worth.
    /// </summary>
    static readonly Groove
        Stroll = new("1---5---1---5-<-", "--x---xo", new(Kick, "x---o---"), new(Snap, "--o---o-"), new(Shaker, "x-o-x-o-")),
        Dance = new("1--15-3-1--15-<-", "--x-o-xo", new(Kick, "x---x--ox---x---"), new(Snap, "--x---x---x---xo"), new(Shaker, "xoxoxoxo"))
        {
            Fill = "-----oxx",
        },
        Quiet = new("1-------", "1-2-3-2-", new(Shaker, "--o---o-"), new(Rim, "------o-")) { ChordInstrument = Harp },
        March = new("1---5---", "--x---x-", new(Kick, "o---o---"), new(Brush, "--x---xo"), new(Wood, "------------x-x-")) { BassInstrument = Tuba };

    /// <summary>
    /// The intro climbs g4 a4 b4 d5 towards e5, where Tune begins. When Tune returns in the eighth
    /// section, marimba and kalimba play it together up to the middle of the last bar; there the
    /// marimba rests and the kalimba finishes alone with g5 e5 c5.2. Sections on other chords stand
    /// between most returns of Round, and a new one needs as many bars of notes as of chords. The
    /// last section ends on G7, which leads to the C of the first.
    /// </summary>
    public static readonly Song Song = new(112, KeyShift: 0, SwingShare: 0.12f,
        new("C | A7 | Dm | G7", Stroll, new Melody(Marimba, "-.8 | -.8 | -.8 | -.4 g4 a4 b4 d5", 0.27f, 0.1f)),
        new(Round, Stroll, new Melody(Marimba, Tune + "-.4", 0.47f, 0.1f)),
        new(Round, Dance, new Melody(Marimba, Turned, 0.55f, 0.1f), new(Clarinet, Under, 0.09f, 0.3f)),
        new("F | Fm | C | A7 | F | Fm | D7 | G7", Dance,
            new Melody(Ocarina, "a4.4 c5.2 a4.2 | ab4.4 f4.4 | g4.4 e4.2 g4.2 | a4.2 g4.2 e4.2 c#4.2 |" +
                "f4.2 a4.2 c5.2 a4.2 | ab4.3 g4 f4.4 | f#4.2 a4.2 d5.2 c5.2 | b4.3 a4 g4.4", 0.24f, 0.15f),
            new(Bell, "-.8 | -.4 c5 f5 ab5.2 | -.8 | -.8 | -.8 | -.4 c5 f5 ab5.2 | -.8 | -.4 g5 f5 d5 b4", 0.16f, -0.2f)),
        new(Round, Dance,
            new Melody(Clarinet, "c5.3 e5 g5.4 | a5.3 g5 e5.4 | f5.3 d5 a4.4 | b4.2 d5.2 f5.2 d5.2 |" +
                "e5.3 g5 c6.4 | c#6.2 a5.2 g5.2 e5.2 | f5.2 d5.2 g5.2 b4.2 | c5.6 -.2", 0.16f, 0.15f),
            new(Marimba, "-.2 g4 e4 -.2 g4.2 | -.2 g4 e4 -.2 a4.2 | -.2 a4 f4 -.2 a4.2 | -.2 b4 g4 -.2 b4.2 |" +
                "-.2 g4 e4 -.2 g4.2 | -.2 g4 e4 -.2 a4.2 | -.2 a4 f4 -.2 b4.2 | -.2 g4 e4 c4.4", 0.26f, -0.2f)),
        new("Am | Em | F | C | Am | Em | F | G7", Quiet,
            new Melody(Marimba, "a4.2 c5.2 e5.4 | g4.2 b4.2 e5.4 | f4.2 a4.2 c5.2 a4.2 | g4.6 -.2 |" +
                "a4.2 c5.2 e5.2 a5.2 | g5.4 e5.4 | f5.2 e5.2 c5.2 a4.2 | b4.2 d5.2 g5.2 -.2", 0.57f, 0.1f),
            new(Ocarina, "e4.8 | e4.8 | c4.8 | e4.8 | c4.8 | b3.8 | a3.4 c4.4 | d4.6 -.2", 0.10f, 0.35f)),
        new("F | F | C7 | C7 | F | D7 | G7 | G7", March,
            new Melody(Pizzicato, "a4 c5 f5.2 e5 d5 c5.2 | a4 c5 f5.2 -.4 | bb4 c5 e5.2 d5 c5 bb4.2 | g4 bb4 e5.2 -.4 |" +
                "a4 c5 f5.2 g5 f5 c5.2 | f#5.3 a5 f#5.2 d5.2 | b4 d5 f5.2 g5 f5 d5.2 | b4.2 d5.2 g5.2 -.2", 0.84f, 0.1f),
            new(Clarinet, "-.8 | -.4 f4 a4 c5 a4 | -.8 | -.4 e4 g4 bb4 g4 | -.8 | -.8 | -.8 | -.8", 0.08f, -0.25f)),
        new(Round, Dance, new Melody(Marimba, Tune + "-.4", 0.55f, 0.1f), new(Kalimba, Tune + "g5 e5 c5.2", 0.21f, -0.3f),
            new(Clarinet, Under, 0.07f, 0.3f)),
        new("C | Em | F | G | C | Em | F | G7", Quiet,
            new Melody(Bell, "-.8 | -.4 e5 g5 b5.2 | -.8 | -.4 d5 g5 b5.2 | -.8 | -.4 g5 e5 b4.2 | -.8 | -.4 b4 d5 f5.2", 0.34f, -0.2f)),
        new("Dm | G7 | Em | Am | Dm | G7 | C | C7", Stroll,
            new Melody(Vibes, "f5.2 d5 f5 a5.4 | g5.2 f5 d5 b4.4 | e5.2 g5 e5 b4.4 | c5.2 e5.2 a5.4 |" +
                "f5.2 d5 f5 a5.2 c6.2 | b5.2 g5.2 f5.2 d5.2 | e5.3 g5 c5.4 | e5.2 g5.2 bb5.2 -.2", 0.36f, 0.1f)),
        new("F | G | Em | Am | F | G | C | C", Dance,
            new Melody(Ocarina, "a5.3 g5 f5.4 | b5.3 a5 g5.4 | g5.2 e5.2 b4.2 e5.2 | a4.6 -.2 |" +
                "a5.3 g5 f5.2 a5.2 | b5.2 g5.2 d5.4 | e5.2 d5.2 c5.4 | -.8", 0.24f, 0.15f)),
        new(Round, Stroll,
            new Melody(Guitar, "c5 e5 g5 e5 -.4 | c#5 e5 a5 e5 -.4 | d5 f5 a5 f5 -.4 | b4 d5 g5 d5 -.4 |" +
                "c5 e5 g5 e5 -.4 | c#5 e5 a5 e5 -.4 | d5 f5 a5.2 b4 d5 g5.2 | c5.6 -.2", 0.55f, 0.1f)),
        new("Am | D7 | G | C | F | Dm | E7 | G7", March,
            new Melody(Pizzicato, "a4 c5 e5.2 a5.2 e5.2 | f#5.2 a5.2 d5.4 | g5 f#5 g5.2 b4.2 d5.2 | e5.6 -.2 |" +
                "f5 e5 f5.2 a5.2 f5.2 | d5 e5 f5.2 d5.2 a4.2 | b4.2 e5.2 g#5.2 b5.2 | g5.2 f5.2 d5.2 b4.2", 0.95f, 0.1f)));
}
