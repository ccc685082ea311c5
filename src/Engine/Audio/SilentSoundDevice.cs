namespace Quenvar.Engine;

/// <summary>A start or stop of a voice as the device was told.</summary>
public readonly record struct SoundCall(bool IsStart, SoundClip Clip, SoundGroup Group, float Gain, float Rate);

/// <summary>The silent device, for tests and for machines without sound. Keeps the latest calls.</summary>
public sealed class SilentSoundDevice : ISoundDevice
{
    const int MaxCalls = 4096;

    readonly List<SoundCall> _calls = new(64);

    public IReadOnlyList<SoundCall> Calls => _calls;

    public bool IsPaused { get; set; }

    public void Start(SoundVoice voice) => Record(isStart: true, voice);

    public void Stop(SoundVoice voice) => Record(isStart: false, voice);

    public void Adjust(SoundVoice voice) { }

    public void Update() { }

    /// <summary>How often a clip was started.</summary>
    public int CountStarts(string clip)
    {
        int starts = 0;
        foreach (var call in _calls)
            if (call.IsStart && call.Clip.Name == clip) starts++;
        return starts;
    }

    void Record(bool isStart, SoundVoice voice)
    {
        if (_calls.Count == MaxCalls) _calls.RemoveRange(0, MaxCalls / 2);
        _calls.Add(new(isStart, voice.Clip, voice.Group, voice.Gain, voice.Rate));
    }
}
