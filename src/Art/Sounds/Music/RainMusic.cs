/*
 * Holds a slow song in three sections of eight bars, the first and last sharing chords and tune
 * while the middle one changes both; SongPlayer reads the strings bar by bar and the whole lasts
 * about 76 seconds (24 bars of 8 eighths, each 30 / 76 seconds).
 */
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>The laundry's tune in minor and half asleep, for somebody who is left out in the rain.</summary>
static class RainMusic
{
    /// <summary>
    /// Digits pluck single chord tones, so "1-2-3-2-" climbs and falls once a bar. The grooves must
    /// stand above Song, as static fields are set from top to bottom and Song would otherwise be
    /// given nulls.
    /// </summary>
    static readonly Groove
        Drops = new("1-------", "1-2-3-2-") { ChordInstrument = Harp },
        Hope = new("1---5---", "1-2-3-2-") { ChordInstrument = Harp };

    /// <summary>
    /// The shift of -3 makes the written Cm sound as Am. In the bar "Fm G7" each chord gets four
    /// eighths.
    /// </summary>
    public static readonly Song Song = new(76, KeyShift: -3, SwingShare: 0,
        new("Cm | Ab | Fm | G7 | Cm | Ab | Fm G7 | Cm", Drops,
            new Melody(Piano, "eb5.2 g5.2 eb5 d5 c5.2 | eb5 g5 ab5.2 g5.2 eb5.2 | f5.2 ab5.2 f5 eb5 c5.2 | d5 f5 g5.2 f5.2 d5.2 |" +
                "eb5.2 g5.2 c6.3 bb5 | ab5.2 g5 eb5 c5.2 eb5.2 | f5 eb5 c5.2 b4 d5 f5.2 | eb5.2 c5.4 -.2", 0.38f, 0.1f)),
        new("Ab | Eb/G | Fm | Cm | Ab | Eb/G | Fm | G7", Hope,
            new Melody(Violins, "c5.4 eb5.4 | bb4.6 g4.2 | ab4.4 c5.4 | g4.6 -.2 | c5.4 eb5.4 | g5.6 eb5.2 | f5.4 ab4.4 | b4.4 d5.4", 0.16f, 0.15f)),
        new("Cm | Ab | Fm | G7 | Cm | Ab | Fm G7 | Cm", Drops,
            new Melody(Ocarina, "eb5.2 g5.2 eb5 d5 c5.2 | eb5 g5 ab5.2 g5.2 eb5.2 | f5.2 ab5.2 f5 eb5 c5.2 | d5 f5 g5.2 f5.2 d5.2 |" +
                "eb5.2 g5.2 c6.3 bb5 | ab5.2 g5 eb5 c5.2 eb5.2 | f5 eb5 c5.2 b4 d5 f5.2 | eb5.2 c5.4 -.2", 0.19f, 0.1f),
            new(Violins, "g4.8 | eb4.8 | f4.8 | d4.8 | g4.8 | eb4.8 | ab4.4 g4.4 | g4.8", 0.08f, -0.2f)));
}
