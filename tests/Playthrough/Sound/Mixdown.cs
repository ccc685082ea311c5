namespace Quenvar.Playthrough;

/// <summary>
/// Writes what a run sounds like to a WAV file, as the program would play it, and measures it: how loud it is and how often each sound is heard.
/// The run installs it as its sound device and asks for the figures at its end.
/// </summary>
sealed class Mixdown : ISoundDevice, IDisposable
{
    const int Rate = VoiceTrack.Rate, Channels = VoiceTrack.Channels, HeaderBytes = 44;

    readonly FileStream _file;
    readonly BroadcastLoudness _loudness = new(Rate);
    readonly Dictionary<SoundVoice, VoiceTrack> _tracks = [];
    readonly Dictionary<SoundClip, short[]> _samples = [];
    readonly Dictionary<string, int> _starts = [];
    float[] _mix = [];
    byte[] _bytes = [];
    double _due;
    long _frames;

    public Mixdown(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        _file = File.Create(path);
        _file.Write(new byte[HeaderBytes]);
    }

    public bool IsPaused { get; set; }

    /// <summary>Loudness and peak, then the sounds a minute, the most frequent first.</summary>
    public IEnumerable<(string Name, float Value)> Figures =>
    [
        ("loudness_lufs", (float)_loudness.Lufs), ("peak", _loudness.Peak),
        .. _starts.OrderByDescending(sound => sound.Value).Select(sound => ($"{sound.Key}_a_minute", sound.Value * 60f * Rate / _frames)),
    ];

    public void Start(SoundVoice voice)
    {
        if (!_samples.TryGetValue(voice.Clip, out var samples)) _samples[voice.Clip] = samples = voice.Clip.Wave.Samples;
        _tracks[voice] = new(voice, samples);
        if (voice.Gain > 0) _starts[voice.Clip.Name] = _starts.GetValueOrDefault(voice.Clip.Name) + 1;
    }

    public void Stop(SoundVoice voice)
    {
        if (!voice.IsLoop) _tracks.Remove(voice);
    }

    public void Adjust(SoundVoice voice) { }

    public void Update()
    {
        _due += Clock.RealDelta * Rate;
        int frames = (int)_due;
        _due -= frames;
        if (_mix.Length < frames * Channels) (_mix, _bytes) = (new float[frames * Channels], new byte[frames * Channels * sizeof(short)]);
        var mix = _mix.AsSpan(0, frames * Channels);
        mix.Clear();
        foreach (var (voice, track) in _tracks)
            if (!track.AddTo(mix)) _tracks.Remove(voice);
        for (int i = 0; i < mix.Length; i += Channels) _loudness.Add(mix[i], mix[i + 1]);
        for (int i = 0; i < mix.Length; i++)
            BitConverter.TryWriteBytes(_bytes.AsSpan(i * sizeof(short)), (short)(Math.Clamp(mix[i], -1, 1) * short.MaxValue));
        _file.Write(_bytes, 0, mix.Length * sizeof(short));
        _frames += frames;
    }

    public void Dispose()
    {
        _file.Position = 0;
        _file.Write(SoundWave.Header(Channels, Rate, (int)_frames));
        _file.Dispose();
    }
}
