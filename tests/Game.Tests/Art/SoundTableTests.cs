/*
 * Checks the stored waves of the whole sound table for level, sudden jumps and length, without
 * playing them. The headless world is there for the time of each test.
 */
namespace Quenvar.Tests;

public sealed class SoundTableTests : IDisposable
{
    readonly HeadlessWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Every_clip_is_heard_below_full_scale_and_without_a_click()
    {
        Parallel.ForEach(SoundTable.Sounds.Concat(SoundTable.Loops).Concat(SoundTable.Music), clip =>
        {
            var wave = clip.Wave;
            var samples = wave.Samples;
            // Widened to int, because Math.Abs throws for the short -32768.
            int loudest = samples.Max(sample => Math.Abs((int)sample)), step = 0;
            for (int i = wave.Channels; i < samples.Length; i++) step = Math.Max(step, Math.Abs(samples[i] - samples[i - wave.Channels]));
            // From the last sample of the first channel back to its first, where a loop starts
            // over.
            int seam = Math.Abs(samples[0] - samples[^wave.Channels]);

            Assert.True(loudest is > 3000 and < 30000, $"{clip} peaks at {loudest}");
            Assert.True(loudest * clip.Volume < short.MaxValue / 2, $"{clip} leaves no room for a second sound");
            // The limit follows the sample rate: 9000 at 44100 Hz, 18000 at 22050 Hz. The product
            // can exceed an int, hence the long.
            Assert.True(seam <= step && (long)step * wave.SampleRate < 9000 * 44100L, $"{clip} jumps by {seam} at its seam and {step} elsewhere");
            Assert.Equal(clip.Seconds, wave.Seconds, 0.001f);
        });
    }
}
