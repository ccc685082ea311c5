namespace Quenvar.Art;

/// <summary>What people and pets say, in the game's own tongue.</summary>
static class VoiceSounds
{
    /// <summary>A cheerful "he-lo".</summary>
    public static void AddHello(Tape tape, float hertz)
    {
        tape.Hiss(0, 0.06f, 1400, 1500, 0.12f, 0.6f);
        tape.Voice(0.03f, 0.17f, hertz, hertz * 1.12f, Vowel.E, Vowel.E).Voice(0.19f, 0.3f, hertz * 1.4f, hertz * 1.1f, Vowel.O, Vowel.U, 1.1f);
    }

    public static void AddWhine(Tape tape)
    {
        tape.Voice(0, 0.5f, 470, 640, Vowel.U, Vowel.I, 0.6f).Voice(0.42f, 0.6f, 640, 430, Vowel.I, Vowel.U);
        tape.Voice(1.15f, 0.55f, 560, 420, Vowel.I, Vowel.U, 0.7f);
    }
}
