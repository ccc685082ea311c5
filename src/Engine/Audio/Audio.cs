namespace Quenvar.Engine;

/// <summary>All that sounds: hands out voices, keeps their gains up to date and ends them with their clip, whatever the device.</summary>
public static class Audio
{
    /// <summary>A clip sounds at most this often at once; then its oldest voice starts anew.</summary>
    public const int MaxVoicesPerClip = 16;

    /// <summary>How fast loops glide to a new volume: in a second so many times the way that is left.</summary>
    const float VolumeEasing = 6;

    static readonly Dictionary<(SoundClip, bool IsLoop), SoundClipVoices> VoicesByClip = [];
    static readonly List<SoundVoice> Sounding = [];

    static ISoundDevice s_device = new SilentSoundDevice();

    static Audio() => Statics.OnReset(() =>
    {
        Mixer = new();
        Device = new SilentSoundDevice();
    });

    public static AudioMixer Mixer { get; private set; } = new();

    /// <summary>Plays the voices. Until the program puts in a device that can be heard, it only records them. Changing it ends all sounds.</summary>
    public static ISoundDevice Device
    {
        get => s_device;
        set
        {
            foreach (var voice in Sounding)
            {
                voice.IsPlaying = false;
                s_device.Stop(voice);
            }
            Sounding.Clear();
            VoicesByClip.Clear();
            s_device = value;
        }
    }

    /// <summary>The voices that sound now, also those too quiet to hear.</summary>
    public static IReadOnlyList<SoundVoice> Playing => Sounding;

    public static bool IsPlaying(string clip)
    {
        foreach (var voice in Sounding)
            if (voice.Clip.Name == clip) return true;
        return false;
    }

    internal static void Install()
    {
        FrameLoop.AddWork(FramePhase.Camera, Update);
        FrameLoop.AddWork(FramePhase.Suspended, () => s_device.IsPaused = true);
    }

    internal static SoundVoice Start(SoundClip clip, bool isLoop, SoundGroup group, float volume, float pitch)
    {
        var voices = VoicesOf(clip, isLoop);
        var voice = TakeVoice(voices, clip, isLoop);
        voice.Group = group;
        voice.Volume = volume;
        voice.Pitch = isLoop || group != SoundGroup.Effects ? pitch : voices.VaryPitch(pitch, clip.Seconds);
        voice.PlayedSeconds = 0;
        voice.RunNumber++;
        voice.IsPlaying = true;
        voices.LastStartTime = Clock.RealTime;
        voices.SoundingCount++;
        voice.VolumeShare = voices.VolumeShare;
        UpdateGainAndRate(voice);
        Sounding.Add(voice);
        s_device.Start(voice);
        return voice;
    }

    /// <summary>Plays a clip beside all else. The same clip twice in one moment would only be louder, so it is started once.</summary>
    internal static void StartOneShot(SoundClip clip, SoundGroup group, float volume, float pitch)
    {
        if (!VoicesOf(clip, isLoop: false).HasJustStarted) Start(clip, isLoop: false, group, volume, pitch);
    }

    internal static void Stop(SoundVoice voice)
    {
        if (!voice.IsPlaying) return;
        EndAt(Sounding.IndexOf(voice));
        s_device.Stop(voice);
    }

    static SoundClipVoices VoicesOf(SoundClip clip, bool isLoop)
    {
        if (!VoicesByClip.TryGetValue((clip, isLoop), out var voices)) VoicesByClip[(clip, isLoop)] = voices = new();
        return voices;
    }

    /// <summary>A voice that is free, or the clip's oldest one if there are no more.</summary>
    static SoundVoice TakeVoice(SoundClipVoices voices, SoundClip clip, bool isLoop)
    {
        foreach (var voice in voices.Voices)
            if (!voice.IsPlaying) return voice;
        if (voices.Voices.Count < MaxVoicesPerClip)
        {
            voices.Voices.Add(new(clip, isLoop, voices));
            return voices.Voices[^1];
        }
        int oldestIndex = Sounding.FindIndex(voices.Voices.Contains);
        var oldest = Sounding[oldestIndex];
        EndAt(oldestIndex);
        return oldest;
    }

    /// <summary>Strikes a voice off the list of those that sound.</summary>
    static void EndAt(int index)
    {
        var voice = Sounding[index];
        voice.IsPlaying = false;
        voice.ClipVoices.SoundingCount--;
        Sounding.RemoveAt(index);
    }

    static void Update()
    {
        s_device.IsPaused = false;
        for (int i = Sounding.Count - 1; i >= 0; i--)
        {
            var voice = Sounding[i];
            if (voice.IsLoop) voice.VolumeShare = Numbers.Lerp(voice.VolumeShare, voice.ClipVoices.VolumeShare, Clock.RealDelta * VolumeEasing);
            if (UpdateGainAndRate(voice)) s_device.Adjust(voice);
            voice.PlayedSeconds += Clock.RealDelta * voice.Rate;
            bool hasEnded = !voice.IsLoop && voice.PlayedSeconds >= voice.Clip.Seconds;
            if (hasEnded) EndAt(i);
        }
        s_device.Update();
    }

    /// <summary>Works out a voice's gain and rate anew; true if either has changed.</summary>
    static bool UpdateGainAndRate(SoundVoice voice)
    {
        float gain = voice.Volume * voice.Clip.Volume * voice.VolumeShare * Mixer.GainOf(voice.Group);
        float rate = voice.Pitch * Mixer.PitchOf(voice.Group);
        if (gain == voice.Gain && rate == voice.Rate) return false;
        voice.Gain = gain;
        voice.Rate = rate;
        return true;
    }
}
