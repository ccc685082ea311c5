namespace Quenvar.Playthrough;

/// <summary>
/// Writes what a run sounds like to a WAV file, as the program would play it, and measures it: how loud it is and how often each sound is heard.
/// The run installs it as its sound device and asks for the figures at its end.
/// </summary>
sealed class SoundRecording : SoundMixer, IDisposable
{
    const int HeaderBytes = 44;

    readonly FileStream _file;
    readonly BroadcastLoudnessMeter _loudness = new(SampleRate);
    readonly Dictionary<string, int> _starts = [];
    byte[] _bytes = [];
    long _frames;

    public SoundRecording(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        _file = File.Create(path);
        _file.Write(new byte[HeaderBytes]);
    }

    /// <summary>Loudness and peak, then the sounds a minute, the most frequent first.</summary>
    public IEnumerable<(string Name, float Value)> Figures =>
    [
        ("loudness_lufs", (float)_loudness.Lufs), ("peak", _loudness.Peak),
        .. _starts.OrderByDescending(sound => sound.Value).Select(sound => ($"{sound.Key}_a_minute", sound.Value * 60f * SampleRate / _frames)),
    ];

    public override void Start(SoundVoice voice)
    {
        base.Start(voice);
        if (voice.Gain > 0) _starts[voice.Clip.Name] = _starts.GetValueOrDefault(voice.Clip.Name) + 1;
    }

    public void Dispose()
    {
        _file.Position = 0;
        _file.Write(SoundWave.MakeHeader(Channels, SampleRate, (int)_frames));
        _file.Dispose();
    }

    protected override void Hear(ReadOnlySpan<float> music, ReadOnlySpan<float> effects)
    {
        if (_bytes.Length < music.Length * sizeof(short)) _bytes = new byte[music.Length * sizeof(short)];
        for (int i = 0; i < music.Length; i += Channels) _loudness.Add(music[i] + effects[i], music[i + 1] + effects[i + 1]);
        for (int i = 0; i < music.Length; i++)
            BitConverter.TryWriteBytes(_bytes.AsSpan(i * sizeof(short)), (short)(Math.Clamp(music[i] + effects[i], -1, 1) * short.MaxValue));
        _file.Write(_bytes, 0, music.Length * sizeof(short));
        _frames += music.Length / Channels;
    }
}
