namespace Quenvar.Engine;

/// <summary>
/// Plays clips for the object it sits on; whoever owns that object calls it. Its sound stops when it is switched off or goes, one-shots ring out.
/// </summary>
public sealed class SoundSource : Component
{
    SoundVoice? _voice;
    int _runNumber;
    float _volume = 1, _pitch = 1;

    /// <summary>The clip that <see cref="Play"/> starts; without one it does nothing.</summary>
    public SoundClip? Clip;

    /// <summary>Whether the clip is repeated. Takes effect with the next <see cref="Play"/>.</summary>
    public bool IsLoop;

    /// <summary>What the source's sounds belong to in the mixer. Takes effect with the next sound.</summary>
    public SoundGroup Group;

    /// <summary>Volume from 0 up; also changes what is playing.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = MathF.Max(0, value);
            if (IsPlaying) _voice!.Volume = _volume;
        }
    }

    /// <summary>Playback rate; also changes what is playing.</summary>
    public float Pitch
    {
        get => _pitch;
        set
        {
            _pitch = MathF.Max(0.05f, value);
            if (IsPlaying) _voice!.Pitch = _pitch;
        }
    }

    /// <summary>Whether the sound that <see cref="Play"/> started goes on.</summary>
    public bool IsPlaying => _voice is { IsPlaying: true } voice && voice.RunNumber == _runNumber;

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        Stop();
        if (Clip is null || !CanSound) return;
        _voice = Audio.Start(Clip, IsLoop, Group, _volume, _pitch);
        _runNumber = _voice.RunNumber;
    }

    public void Stop()
    {
        if (IsPlaying) Audio.Stop(_voice!);
        _voice = null;
    }

    /// <summary>Plays a clip once, beside everything else that sounds. Its volume is a factor on that of the source.</summary>
    public void PlayOneShot(SoundClip? clip, float volume = 1)
    {
        if (clip is not null && CanSound) Audio.StartOneShot(clip, Group, _volume * MathF.Max(0, volume), _pitch);
    }

    /// <summary>Whether the source may be heard. Holds already in OnCreate, before the component counts as on.</summary>
    bool CanSound => this && Enabled && Object.IsActiveInScene;

    protected override void OnDisable() => Stop();
}
