/*
 * Sets up the shared instruments as data for two ways of making sound. Struck ones list overtones
 * with a ratio, a level and a life, which StruckInstrument adds up as dying sines; blown ones list
 * the levels of whole harmonics, which BlownInstrument turns into one repeating wave. Groove falls
 * back on Bass and Strings.
 */
namespace Quenvar.Art;

/// <summary>The instruments that the game's sounds and music are played on.</summary>
static class Instruments
{
    /// <summary>
    /// Lives hold for 440 hertz and shrink with the root of the pitch, to half at 1760. Without
    /// DampingSeconds, as for Harp, a note rings out however briefly it is held. A 0 among the
    /// levels of a blown instrument keeps the place of a silent harmonic.
    /// </summary>
    public static readonly Instrument
        Marimba = new StruckInstrument([new(1, 1, 1.1f), new(3.93f, 0.26f, 0.3f), new(9.6f, 0.12f, 0.07f)]),
        Kalimba = new StruckInstrument([new(1, 1, 1.7f), new(2, 0.16f, 0.8f), new(5.4f, 0.14f, 0.15f)]),
        Bell = new StruckInstrument([new(1, 1, 2.2f), new(2.76f, 0.26f, 0.9f), new(5.4f, 0.1f, 0.35f)], 0.002f),
        Vibes = new StruckInstrument([new(1, 1, 3), new(4, 0.2f, 1), new(10, 0.06f, 0.15f)], DampingSeconds: 0.35f),
        Piano = new StruckInstrument(
            [new(1, 1, 2.4f), new(2, 0.4f, 1.3f), new(3, 0.2f, 0.7f), new(4, 0.14f, 0.4f), new(7, 0.08f, 0.12f)], DampingSeconds: 0.15f),
        Harp = new StruckInstrument(MakePluckedOvertones(8, 0.4f, 2.2f), 0.002f),
        Strings = new StruckInstrument(MakePluckedOvertones(9, 0.22f, 1.5f), 0.002f, DampingSeconds: 0.12f),
        Guitar = new StruckInstrument(MakePluckedOvertones(9, 0.26f, 1.6f), 0.004f, DampingSeconds: 0.1f),
        Pizzicato = new StruckInstrument(MakePluckedOvertones(7, 0.3f, 0.5f), 0.004f, DampingSeconds: 0.1f),
        Bass = new StruckInstrument(
            [new(1, 0.8f, 2), new(2, 0.6f, 1.3f), new(3, 0.36f, 0.8f), new(4, 0.2f, 0.5f), new(6, 0.1f, 0.2f)], 0.005f, DampingSeconds: 0.12f),
        Tuba = new BlownInstrument([0.4f, 0.38f, 0.26f, 0.16f, 0.08f, 0.04f], 0.03f, 0.08f, VibratoShare: 0),
        Ocarina = new BlownInstrument([1, 0.12f, 0.1f, 0.02f], 0.045f, 0.1f, VibratoShare: 0.005f, BreathLevel: 0.05f),
        Clarinet = new BlownInstrument([1, 0.04f, 0.48f, 0.04f, 0.24f, 0.04f, 0.12f, 0.03f, 0.05f], 0.04f, 0.08f, VibratoShare: 0.002f),
        Accordion = new BlownInstrument([1, 0.55f, 0.5f, 0.3f, 0.26f, 0.16f, 0.12f, 0.07f], 0.035f, 0.07f, VibratoShare: 0, DetuneShare: 0.006f),
        Organ = new BlownInstrument([0.8f, 1, 0.5f, 0.3f, 0, 0.2f, 0, 0.12f], 0.008f, 0.05f, VibratoShare: 0.006f),
        Violins = new BlownInstrument([1, 0.55f, 0.4f, 0.28f, 0.2f, 0.14f, 0.1f, 0.06f], 0.14f, 0.25f, DetuneShare: 0.005f),
        Ghost = new BlownInstrument([1, 0.14f, 0.05f], 0.11f, 0.16f, VibratoShare: 0.014f),
        Brass = new BlownInstrument([1, 0.75f, 0.55f, 0.38f, 0.24f, 0.15f, 0.08f], 0.03f, 0.09f, VibratoShare: 0.003f);

    /// <summary>A string plucked at a part of its length lacks the overtones that would rest there.</summary>
    static Overtone[] MakePluckedOvertones(int count, float pluckedShare, float seconds)
    {
        var tones = new Overtone[count];
        for (int i = 0; i < count; i++)
        {
            // Counted from 1, the note itself; 0 would divide by zero below.
            int n = i + 1;
            // Plucked at 0.4 of its length, the fifth tone gets sin(2π), about 0, and drops out.
            // Higher tones also die sooner: with 2.2 seconds for the first, the fifth has about
            // 0.84.
            tones[i] = new(n, MathF.Sin(n * MathF.PI * pluckedShare) / MathF.Pow(n, 1.3f), seconds / MathF.Pow(n, 0.6f));
        }
        return tones;
    }
}
