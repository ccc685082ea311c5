/*
 * Checks gains, clip lengths, voice limits and pausing of sounds against simulated time. Most
 * tests drive one SoundSource and read Audio.Playing or the calls that the silent device recorded;
 * the last one puts in a mixer that inspects the samples themselves. Frames last 0.05 seconds and
 * the bell lasts one second, which the waiting times rely on.
 */
namespace Quenvar.Tests;

public sealed class SoundSourceTests : IDisposable
{
    /// <summary>
    /// Has to stay above _source: field initialisers run in textual order, and the speaker is
    /// created in this world.
    /// </summary>
    readonly HeadlessWorld _world = new(frameSeconds: 0.05f);
    readonly SoundClip _clip = new("bell", 1, () => new(new short[44100]), 0.5f);
    readonly SoundSource _source = Scenes.Create("speaker").Add<SoundSource>();

    /// <summary>
    /// The cast holds only while the silent device is in place, so not after a test has set Ear as
    /// the device.
    /// </summary>
    SilentSoundDevice Recorder => (SilentSoundDevice)Audio.Device;

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Gain is 10^(dB/20): -16 gives 0.158 and -40 gives 0.01. At -80 the result is 0.0001, which
    /// the tolerance counts as 0. A parameter leaves other groups alone, and an unknown name
    /// changes nothing.
    /// </summary>
    [Theory]
    [InlineData("AmbientFx", -16, SoundGroup.Music, 0.158f)]
    [InlineData("AmbientFx", -16, SoundGroup.OverlayMusic, 1)]
    [InlineData("MusicEnabled", -80, SoundGroup.Ambient, 0)]
    [InlineData("SoundFx", -80, SoundGroup.Effects, 0)]
    [InlineData("SadFx", -40, SoundGroup.SadEffect, 0.01f)]
    [InlineData("Unknown", -80, SoundGroup.Effects, 1)]
    public void Parameters_set_the_gain_of_their_groups(string parameter, float decibels, SoundGroup group, float gain)
    {
        Audio.Mixer.Set(parameter, decibels);
        Assert.Equal(gain, Audio.Mixer.GainOf(group), 0.0005f);
    }

    [Fact]
    public void A_loop_started_in_silence_is_heard_when_the_effects_return()
    {
        Audio.Mixer.Set("SoundFx", -80);
        _source.Clip = _clip;
        _source.IsLoop = true;
        _source.Volume = 0.8f;
        _source.Play();
        _world.Run(3); // longer than the clip
        Assert.Equal(0, Assert.Single(Audio.Playing).Gain);

        Audio.Mixer.Set("SoundFx", 0);
        _world.Step();
        // The source's volume 0.8 times the clip's own 0.5.
        Assert.Equal(0.4f, Assert.Single(Audio.Playing).Gain, 0.001f);

        _source.Object.Active = false;
        Assert.Empty(Audio.Playing);
    }

    [Fact]
    public void Without_a_clip_nothing_plays()
    {
        _source.Play();
        _source.PlayOneShot(null);
        _source.Stop();
        Assert.Empty(Recorder.Calls);
    }

    [Fact]
    public void A_sound_ends_with_its_clip_sooner_at_a_higher_pitch()
    {
        _source.Clip = _clip;
        _source.Group = SoundGroup.Music;
        // At pitch 1.25 the one-second clip lasts 0.8 seconds, so it still plays at 0.75 and is
        // over at 0.85.
        Audio.Mixer.Set("MusicPitch", 1.25f);
        _source.Play();
        _world.Run(0.75f);
        Assert.True(_source.IsPlaying);
        _world.Run(0.1f);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void One_shots_overlap_until_the_oldest_has_to_start_anew()
    {
        _source.Clip = _clip;
        _source.Play();
        for (int i = 0; i < Audio.MaxVoicesPerClip; i++)
        {
            Assert.True(_source.IsPlaying);
            _world.Step();
            _source.PlayOneShot(_clip, 0.5f);
            _source.PlayOneShot(_clip, 0.5f); // heard as one with the last
        }
        // Play took the first voice and each round adds one, so the last round needs one more than
        // allowed and takes the oldest, which is the source's own.
        Assert.False(_source.IsPlaying);
        Assert.Equal(Audio.MaxVoicesPerClip, Audio.Playing.Count);
        Assert.Equal(Audio.MaxVoicesPerClip + 1, Recorder.CountStarts("bell"));
    }

    [Fact]
    public void No_sound_advances_while_an_overlay_suspends_the_game()
    {
        _source.Clip = _clip;
        _source.Play();
        App.Suspend(new Overlay());
        _world.Run(1.5f); // of the overlay's two seconds
        Assert.True(Recorder.IsPaused);
        Assert.True(_source.IsPlaying);
        _world.Run(1.6f); // its rest and the whole clip
        Assert.False(Recorder.IsPaused);
        Assert.False(_source.IsPlaying);
    }

    /// <summary>The sound is one steady pressure, in which every jump is a click.</summary>
    [Fact]
    public void Neither_a_loop_nor_an_overlay_clicks()
    {
        var ear = new Ear();
        Audio.Device = ear;
        _source.Clip = new("hum", 1, () => new([.. Enumerable.Repeat(short.MaxValue, 44100)]));
        _source.IsLoop = true;
        _source.Play();
        _world.Run(1);
        App.Suspend(new Overlay());
        _world.Run(3);
        _source.Stop();
        _world.Run(1);
        // Full loudness must be reached, as otherwise plain silence would pass the check for
        // jumps.
        Assert.Equal(1, ear.Loudest, 0.01f);
        Assert.InRange(ear.LargestJump, 0, 0.001f);
    }

    sealed class Ear : SoundMixer
    {
        float _last;

        public float Loudest { get; private set; }
        public float LargestJump { get; private set; }

        protected override void Hear(ReadOnlySpan<float> music, ReadOnlySpan<float> effects)
        {
            for (int i = 0; i < effects.Length; i += Channels)
            {
                // Compares one channel with its previous sample. _last is kept between calls, so a
                // jump at the border of two buffers is found too.
                LargestJump = MathF.Max(LargestJump, MathF.Abs(effects[i] - _last));
                Loudest = MathF.Max(Loudest, _last = effects[i]);
            }
        }
    }

    sealed class Overlay : IOverlay
    {
        float _shown;

        public bool Advance(float seconds) => (_shown += seconds) < 2;
    }
}
