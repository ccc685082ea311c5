/*
 * Turns the voices that the game starts into blocks of samples and passes them to Hear, which a
 * subclass provides. Each Update mixes as many frames as real time has passed, music and effects
 * apart, and applies the pause fade to both. Tracks leave when they have nothing more to add, or
 * when a voice that isn't a loop is stopped.
 */
namespace Quenvar.Playthrough;

/// <summary>Base of sound devices that listen instead of sounding: mixes what the game plays as the program would.</summary>
abstract class SoundMixer : ISoundDevice
{
    protected const int SampleRate = VoiceTrack.SampleRate, Channels = VoiceTrack.Channels;

    readonly Dictionary<SoundVoice, VoiceTrack> _tracks = [];
    readonly Dictionary<SoundClip, short[]> _samples = [];
    readonly PauseFade _fade = new();
    float[] _music = [], _effects = [];
    /// <summary>
    /// Keeps the fraction of a frame left over: of 735.4 frames due, 735 are mixed and 0.4 waits
    /// for the next time, so the sound doesn't drift from the clock.
    /// </summary>
    double _dueFrames;

    public bool IsPaused
    {
        set
        {
            if (_fade.IsPaused == value) return;
            _fade.IsPaused = value;
            // Mixes the length of the fade at once, so that the fade-out is heard without waiting
            // for Update.
            if (value) Mix(PauseFade.Seconds);
        }
    }

    public virtual void Start(SoundVoice voice)
    {
        // The samples are fetched once for each clip and shared by all its tracks.
        if (!_samples.TryGetValue(voice.Clip, out var samples)) _samples[voice.Clip] = samples = voice.Clip.Wave.Samples;
        _tracks[voice] = new(voice, samples);
    }

    public void Stop(SoundVoice voice)
    {
        // A loop keeps its track here and goes only when AddTo returns false.
        if (!voice.IsLoop) _tracks.Remove(voice);
    }

    public void Adjust(SoundVoice voice) { }

    public void Update() => Mix(Clock.RealDelta);

    /// <summary>Takes the next piece, in which the two channels take turns. All that isn't music is an effect.</summary>
    protected abstract void Hear(ReadOnlySpan<float> music, ReadOnlySpan<float> effects);

    void Mix(float seconds)
    {
        _dueFrames += seconds * SampleRate;
        int frames = (int)_dueFrames;
        _dueFrames -= frames;
        int length = frames * Channels;
        // The buffers only grow. They may be longer than this piece and hold old samples, hence
        // the slices and the clearing.
        if (_music.Length < length) (_music, _effects) = (new float[length], new float[length]);
        Span<float> music = _music.AsSpan(0, length), effects = _effects.AsSpan(0, length);
        music.Clear();
        effects.Clear();
        foreach (var (voice, track) in _tracks)
            if (!track.AddTo(voice.Group is SoundGroup.Music or SoundGroup.OverlayMusic ? music : effects)) _tracks.Remove(voice);
        for (int i = 0; i < length; i += Channels)
        {
            // Advances once a frame, not once a sample, so both channels fade alike and the fade
            // keeps its length.
            float share = _fade.Advance(SampleRate);
            for (int side = i; side < i + Channels; side++)
            {
                music[side] *= share;
                effects[side] *= share;
            }
        }
        // Both spans lie in buffers that the next piece overwrites, so Hear must use or copy them
        // before it returns.
        Hear(music, effects);
    }
}
