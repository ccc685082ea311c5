namespace Quenvar.Playthrough;

/// <summary>
/// Writes what a run sounds like to a WAV file, as the program would play it, and measures it: how loud it is and how often each sound is heard.
/// The run installs it as its sound device and asks for the figures at its end.
/// </summary>
sealed class Mixdown : ISoundDevice, IDisposable
{
    const int Rate = 44100, Channels = 2, HeaderBytes = 44;

    /// <summary>Loops that are stopped fade this long.</summary>
    const float FadeSeconds = 0.3f;

    readonly FileStream _file;
    readonly BroadcastLoudness _loudness = new(Rate);
    readonly Dictionary<SoundVoice, Track> _tracks = [];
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

    /// <summary>One voice on its way through its clip.</summary>
    sealed class Track(SoundVoice voice, short[] samples)
    {
        readonly int _channels = voice.Clip.Wave.Channels, _rate = voice.Clip.Wave.Rate;
        double _at;
        float _level = 1;

        /// <summary>False once it is over.</summary>
        public bool AddTo(Span<float> mix)
        {
            int length = samples.Length / _channels;
            double step = voice.Rate * _rate / Rate;
            float gain = voice.Gain / short.MaxValue;
            for (int i = 0; i < mix.Length; i += Channels)
            {
                if (voice.IsLoop && !voice.IsPlaying) _level -= 1 / (FadeSeconds * Rate);
                if (_level <= 0 || (!voice.IsLoop && _at >= length - 1)) return false;
                int before = (int)_at, after = (before + 1) % length;
                float part = (float)(_at - before);
                for (int channel = 0; channel < Channels; channel++)
                {
                    int side = Math.Min(channel, _channels - 1);
                    mix[i + channel] += gain * _level * float.Lerp(samples[before * _channels + side], samples[after * _channels + side], part);
                }
                _at += step;
                if (voice.IsLoop) _at %= length;
            }
            return true;
        }
    }
}
