/*
 * Scales the first or last stretch of a buffer in place along Numbers.Smooth, over the whole
 * buffer if it is shorter than the fade.
 */
namespace Quenvar.Art;

/// <summary>Soft beginnings and ends, so that nothing clicks.</summary>
static class SoundFades
{
    public static void FadeIn(Span<float> samples, float seconds)
    {
        int count = Math.Min(samples.Length, (int)(seconds * Tape.SampleRate));
        for (int i = 0; i < count; i++) samples[i] *= Numbers.Smooth((float)i / count);
    }

    public static void FadeOut(Span<float> samples, float seconds)
    {
        int count = Math.Min(samples.Length, (int)(seconds * Tape.SampleRate));
        // Counts inwards from the last sample, so the outermost one gets Smooth(0).
        for (int i = 0; i < count; i++) samples[^(i + 1)] *= Numbers.Smooth((float)i / count);
    }
}
