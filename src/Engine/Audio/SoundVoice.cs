namespace Quenvar.Engine;

/// <summary>One sounding of a clip. Voices are reused, so whoever keeps one also keeps its <see cref="RunNumber"/>.</summary>
public sealed class SoundVoice
{
    /// <summary>Seconds in which a loop comes and goes: begun or cut off at once it would click.</summary>
    const float ComingSeconds = 0.1f, GoingSeconds = 0.3f;

    internal readonly SoundClipVoices ClipVoices;

    /// <summary>
    /// This voice's part of the loudness that all voices of its clip share. A jump while it sounds would click, so loops glide there.
    /// </summary>
    internal float VolumeShare;

    internal float Volume, Pitch, PlayedSeconds;

    internal SoundVoice(SoundClip clip, bool isLoop, SoundClipVoices voices)
    {
        Clip = clip;
        IsLoop = isLoop;
        ClipVoices = voices;
    }

    public SoundClip Clip { get; }
    public bool IsLoop { get; }
    public SoundGroup Group { get; internal set; }
    public bool IsPlaying { get; internal set; }

    /// <summary>Volume with everything that acts on it, as the device should play it.</summary>
    public float Gain { get; internal set; }

    /// <summary>Playback rate with everything that acts on it.</summary>
    public float Rate { get; internal set; }

    /// <summary>Counts the soundings of this voice.</summary>
    public int RunNumber { get; internal set; }

    /// <summary>The share of its volume with which the voice begins. Tunes and what plays once are made to begin at full volume.</summary>
    public float FirstShare => IsLoop && Group is not (SoundGroup.Music or SoundGroup.OverlayMusic) ? 0 : 1;

    /// <summary>What the device needs to play this voice; kept while the voice is silent.</summary>
    public object? DeviceData { get; set; }

    /// <summary>Lets a device's share of a loop's volume glide on: up while it plays, down to silence once it was stopped.</summary>
    public float Glide(float share, float seconds) =>
        IsPlaying ? MathF.Min(share + seconds / ComingSeconds, 1) : MathF.Max(share - seconds / GoingSeconds, 0);
}
