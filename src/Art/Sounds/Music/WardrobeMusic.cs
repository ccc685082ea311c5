/*
 * Strings together six sections of eight bars, about 118 seconds at 98 beats a minute, for
 * SongPlayer to play in the order listed. The chords of Turn carry the same Tune three times, on
 * vibes, vibes again and guitar, with other chords and melodies between them. The groove changes
 * from Bossa to Catwalk to the sparse Mirror and back to Bossa, so the end leads into the
 * beginning without a change of groove.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>Cool and a little vain: a bossa nova for turning round in front of the mirror.</summary>
static class WardrobeMusic
{
    /// <summary>
    /// Eight bars to match the eight of Tune; a bar more or less in one of them makes SongPlayer
    /// throw. The closing G7 leads back to Cmaj7 when the song starts over.
    /// </summary>
    const string Turn = "Cmaj7 | Am7 | Dm7 | G7 | Cmaj7 | Am7 | Dm7 | G7";

    const string Tune = "e5.3 d5 b4.4 | c5.3 b4 g4.4 | f4.2 a4.2 c5.2 e5.2 | d5.6 -.2 |" +
        "e5.3 d5 b4.2 g5.2 | e5.3 c5 g4.4 | a4.2 c5.2 f5.2 d5.2 | b4.6 -.2";

    /// <summary>
    /// In Bossa the chords and the rim strike together at eighths 0, 3, 6, 10 and 13 of a two-bar
    /// pattern, while bass and kick share 0, 3, 4 and 7 of every bar; change them in pairs. In
    /// Catwalk the "h" holds its chord for four eighths, up to the "x", and in Mirror for the whole
    /// bar.
    /// </summary>
    static readonly Groove
        Bossa = new("1--55--1", "x--o--x---x--o--", new(Kick, "o--oo--o"), new(Rim, "x--x--x---x--x--"), new(Shaker, "xoxoxoxo"))
        {
            ChordInstrument = Guitar, ChordVolume = 0.9f,
        },
        Catwalk = new("1--15-8-", "--h---x-", new(Kick, "x---x---"), new(Clap, "--x---x-"), new(Hat, "xoxoxoxo"))
        {
            ChordInstrument = Piano, ChordVolume = 0.6f, Fill = "-----o-x",
        },
        Mirror = new("1-------", "h-------", new(Rim, "------o-"), new(Shaker, "o---o---")) { ChordInstrument = Vibes, ChordVolume = 0.6f };

    /// <summary>
    /// In the last section the ocarina rests through the odd bars and answers in the even ones,
    /// while the guitar holds its long notes.
    /// </summary>
    public static readonly Song Song = new(98, KeyShift: 0, SwingShare: 0.05f,
        new(Turn, Bossa, new Melody(Vibes, Tune, 0.39f, 0.1f)),
        new("Fmaj7 | Em7 | Dm7 | Cmaj7 | Fmaj7 | Em7 | Dm7 | G7", Bossa,
            new Melody(Ocarina,
                "a4.2 c5.2 e5.4 | g4.2 b4.2 d5.4 | f4.2 a4.2 c5.4 | e4.2 g4.2 b4.4 |" +
                "c5.3 e5 a4.4 | b4.3 d5 g4.4 | a4.2 c5.2 f4.2 a4.2 | g4.4 f4.2 d4.2", 0.21f, 0.1f)),
        new(Turn, Catwalk, new Melody(Vibes, Tune, 0.44f, 0.1f),
            new(Violins, "b4.8 | g4.8 | a4.8 | f4.4 b4.4 | g4.8 | e4.8 | f4.8 | d4.6 -.2", 0.09f, -0.25f)),
        new("Ebmaj7 | Cm7 | Fm7 | Bb7 | Ebmaj7 | Am7 | Dm7 | G7", Catwalk,
            new Melody(Clarinet,
                "g5.3 f5 d5.4 | eb5.3 d5 bb4.4 | ab4.2 c5.2 eb5.2 g5.2 | f5.6 -.2 |" +
                "g5.3 f5 d5.2 bb5.2 | a5.3 g5 e5.4 | f5.2 d5.2 a4.2 c5.2 | b4.6 -.2", 0.16f, 0.15f)),
        new("Fmaj7 | Em7 | Dm7 | Cmaj7 | Fmaj7 | Em7 | Dm7 | G7", Mirror,
            new Melody(Piano,
                "-.2 e5 c5 a4.4 | -.2 d5 b4 g4.4 | -.2 c5 a4 f4.4 | -.2 b4 g4 e4.4 |" +
                "-.2 g5 e5 c5.4 | -.2 f5 d5 b4.4 | -.2 e5 c5 a4.2 f4.2 | g4.6 -.2", 0.39f, 0.1f)),
        new(Turn, Bossa, new Melody(Guitar, Tune, 0.63f, 0.1f),
            new(Ocarina, "-.8 | -.4 e5.4 | -.8 | -.2 b4 d5 f5.4 | -.8 | -.4 g5.4 | -.8 | -.2 d5.4 -.2", 0.09f, -0.2f)));
}
