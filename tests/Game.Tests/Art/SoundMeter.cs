/*
 * Mixes the playing tracks sample by sample as real time passes, and hands the sums to two
 * loudness meters and a peak. Start gives a voice its track, and Update drops the track once AddTo
 * returns false. While IsPaused is set Update returns before it counts any time, so a pause isn't
 * made up for afterwards.
 */
namespace Quenvar.Tests;

/// <summary>Mixes what the game plays as its sound device would, and measures it instead of sounding.</summary>
sealed class SoundMeter : ISoundDevice
{
    const int Rate = VoiceTrack.Rate;

    readonly Dictionary<SoundVoice, VoiceTrack> _tracks = [];
    readonly Dictionary<SoundClip, short[]> _samples = [];
    readonly Dictionary<SoundClip, (double Time, float Rate)> _last = [];
    float[] _music = [], _effects = [];
    double _rest;

    public Loudness Music { get; } = new(Rate, 1);
    public Loudness Effects { get; } = new(Rate, 1);

    /// <summary>Of either channel; from 1 on it clips.</summary>
    public float Peak { get; private set; }

    /// <summary>Clips that were started twice within a quarter of a second and sounded the same.</summary>
    public HashSet<string> Repeats { get; } = [];

    public bool IsPaused { get; set; }

    public void Start(SoundVoice voice)
    {
        if (!_samples.TryGetValue(voice.Clip, out var samples)) _samples[voice.Clip] = samples = voice.Clip.Wave.Samples;
        _tracks[voice] = new(voice, samples);
        if (voice.IsLoop) return;
        if (_last.TryGetValue(voice.Clip, out var last) && Clock.RealTime - last.Time < 0.25 && last.Rate == voice.Rate) Repeats.Add(voice.Clip.Name);
        _last[voice.Clip] = (Clock.RealTime, voice.Rate);
    }

    public void Stop(SoundVoice voice)
    {
        // A loop keeps its track here and goes only when the track itself has ended in Update.
        if (!voice.IsLoop) _tracks.Remove(voice);
    }

    public void Adjust(SoundVoice voice) { }

    public void Update()
    {
        if (IsPaused) return;
        // The fraction of a sample is carried over: 735.5 gives 735 now, and the 0.5 counts in the
        // next call.
        _rest += Clock.RealDelta * Rate;
        int count = (int)_rest;
        _rest -= count;
        // Two floats for each moment, one per channel. The buffers only grow, so what follows
        // stops at count * 2 and not at their length.
        if (_music.Length < count * 2) (_music, _effects) = (new float[count * 2], new float[count * 2]);
        Array.Clear(_music);
        Array.Clear(_effects);
        foreach (var (voice, track) in _tracks)
        {
            float[] bus = voice.Group is SoundGroup.Music or SoundGroup.OverlayMusic ? _music : _effects;
            // Current .NET lets a Dictionary lose entries while it is enumerated.
            if (!track.AddTo(bus.AsSpan(0, count * 2))) _tracks.Remove(voice);
        }
        for (int i = 0; i < count * 2; i++) Peak = MathF.Max(Peak, MathF.Abs(_music[i] + _effects[i]));
        for (int i = 0; i < count; i++)
        {
            Music.Hear((_music[i * 2] + _music[i * 2 + 1]) / 2);
            Effects.Hear(_effects[i * 2]);
        }
    }
}
