/*
 * Holds effects to between 0.2 and 2 times the loudness of music, first clip by clip from the
 * sound tables, then in the mix while bots play a business. Effects count by their loudest moment,
 * music by its mean.
 */
namespace Quenvar.Tests;

public sealed class LoudnessTests : IDisposable
{
    /// <summary>How much louder than the music anything may be.</summary>
    const double MaxScaleOfMusic = 2;

    readonly HeadlessWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void No_effect_is_more_than_twice_as_loud_as_any_music()
    {
        // The quietest song is the yardstick, as whoever keeps the upper limit against it keeps it
        // against the louder ones too.
        double music = SoundTable.Music.AsParallel().Min(song => Measure(song).Mean * song.Volume);
        Assert.All(SoundTable.Sounds.Concat(SoundTable.Loops), clip =>
            Assert.InRange(Measure(clip).Loudest * clip.Volume / music, 0.2, MaxScaleOfMusic));
    }

    [Theory]
    [InlineData(SceneType.Laundry, 40)]
    [InlineData(SceneType.Carpet, 90)]
    [InlineData(SceneType.Carwash, 60)]
    public void A_busy_business_neither_clips_nor_drowns_its_music(SceneType business, float seconds)
    {
        var meter = new MixBalanceMeter();
        // Put in place before the program starts, so that the meter hears it from the beginning.
        Audio.Device = meter;
        Bot[] players = business switch
        {
            SceneType.Laundry => [new FullLaundryBot(), new LaundryBot()],
            SceneType.Carpet => [new CarpetBot(startMoney: 20000)],
            _ => [new FullCarWashBot(), new CarWashBot()],
        };
        GameProgram.Start();
        _world.Run(seconds, () =>
        {
            foreach (var player in players) player.Play(_world);
        });

        Assert.InRange(meter.Peak, 0.3f, 0.99f);
        Assert.InRange(meter.Effects.Loudest / meter.Music.Mean, 0.2, MaxScaleOfMusic);
        Assert.Empty(meter.RepeatedClips);
    }

    static LoudnessMeter Measure(SoundClip clip)
    {
        var wave = clip.Wave;
        var samples = wave.Samples;
        var loudness = new LoudnessMeter(wave.SampleRate, 0.1f);
        // Takes the mean of a frame's first and last channel; with a single channel that is the
        // same sample twice.
        for (int i = 0; i < samples.Length; i += wave.Channels) loudness.Hear((samples[i] + samples[i + wave.Channels - 1]) / 2.0 / short.MaxValue);
        // A tenth of a second of silence fills the last window. The meter updates Loudest only
        // when a window is full, so a shorter clip would otherwise measure 0.
        for (int i = 0; i < wave.SampleRate / 10; i++) loudness.Hear(0);
        return loudness;
    }
}
