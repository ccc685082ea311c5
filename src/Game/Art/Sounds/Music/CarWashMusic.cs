/*
 * Describes one song as data: chord rows, melodies and grooves that the Song at the end puts in
 * order. Blues and Tune are written once and reused, so a change to either is heard in several
 * sections. The grooves are static fields and have to stay above Song, because static initializers
 * run from top to bottom and Song would otherwise pick up nulls.
 */
using static Quenvar.Art.Drum;
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>Rock and roll from a car radio: twelve bars, a fat organ and a guitar that takes its turn.</summary>
static class CarWashMusic
{
    /// <summary>
    /// Twelve bars, so each melody laid over it needs twelve as well, silent ones included. The
    /// last G7 pulls back to C6, where the song also starts again.
    /// </summary>
    const string Blues = "C6 | C6 | C6 | C7 | F7 | F7 | C6 | C6 | G7 | F7 | C6 | G7";

    /// <summary>
    /// The "|" that ends a piece of the string is the bar line to the next piece; dropping it would
    /// merge two bars, doubling it would add an empty one.
    /// </summary>
    const string Tune = "c5 e5 g5.2 a5 g5 e5.2 | c5 e5 g5.2 e5.4 | c5 e5 g5.2 a5 g5 e5.2 | bb4.2 g4.2 c5.4 |" +
        "f4 a4 c5.2 d5 c5 a4.2 | f4 a4 c5.2 a4.4 | c5 e5 g5.2 a5 g5 e5.2 | c5.6 -.2 |" +
        "g4 b4 d5.2 e5 d5 b4.2 | f4 a4 c5.2 d5 c5 a4.2 | g4.2 e4.2 c5.4 | b4.2 d5.2 g4.4";

    static readonly Groove
        Boogie = new("1-3-5-6-8-6-5-3-", "--x---x-", new(Kick, "x---x---"), new(Snap, "--x---x-"), new(Hat, "x-xox-xo")) { Comping = Guitar },
        Drive = new("1-3-5-6-8-6-5-3-", "--x--x-o", new(Kick, "x---x-o-"), new(Snap, "--x---x-"), new(Clap, "--o---o-"), new(Hat, "xoxoxoxo"))
        {
            Comping = Organ, Strum = 0.3f, Fill = "----xxxx",
        },
        Stops = new("1-------", "x-------", new(Kick, "x-------"), new(Snap, "x-------"), new(Hat, "--o-o-o-")) { Comping = Organ, Strum = 0.45f };

    /// <summary>
    /// Sixty bars at 122 beats a minute, about 118 seconds. In the third section the marimba plays
    /// just in bars 2 and 6, where the clarinet rests, so its rows of "-.8" keep the answer in
    /// place. The brass under the last section is written in the same way, with short notes among
    /// counted rests.
    /// </summary>
    public static readonly Song Song = new(122, 0, 0.24f,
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
                "d4.2 -.6 | f4.2 -.6 | e4.2 -.6 | f4.2 -.2 g4.2 -.2", 0.07f, -0.3f)));
}
