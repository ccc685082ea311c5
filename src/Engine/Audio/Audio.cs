namespace Quenvar.Engine;

/// <summary>All that sounds: hands out voices, keeps their gains up to date and ends them with their clip, whatever the device.</summary>
public static class Audio
{
    /// <summary>A clip sounds at most this often at once; then its oldest voice starts anew.</summary>
    public const int VoicesPerClip = 16;

    static readonly Dictionary<(SoundClip, bool IsLoop), List<SoundVoice>> Voices = [];
    static readonly List<SoundVoice> Sounding = [];

    static ISoundDevice s_device = new SoundRecorder();

    static Audio() => Statics.OnReset(() =>
    {
        Mixer = new();
        Device = new SoundRecorder();
    });

    public static AudioMixer Mixer { get; private set; } = new();

    /// <summary>Records until the program puts in a device that can be heard. Changing it ends all sounds.</summary>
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
            Voices.Clear();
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
        FrameLoop.On(FramePhase.Camera, Update);
        FrameLoop.On(FramePhase.Suspended, () => s_device.IsPaused = true);
    }

    internal static SoundVoice Start(SoundClip clip, bool isLoop, SoundGroup group, float volume, float pitch)
    {
        var voice = FreeVoice(clip, isLoop);
        voice.Group = group;
        voice.Volume = volume;
        voice.Pitch = pitch;
        voice.Played = 0;
        voice.Run++;
        voice.IsPlaying = true;
        Tune(voice);
        Sounding.Add(voice);
        s_device.Start(voice);
        return voice;
    }

    internal static void Stop(SoundVoice voice)
    {
        if (!voice.IsPlaying) return;
        voice.IsPlaying = false;
        Sounding.Remove(voice);
        s_device.Stop(voice);
    }

    static SoundVoice FreeVoice(SoundClip clip, bool isLoop)
    {
        if (!Voices.TryGetValue((clip, isLoop), out var voices)) Voices[(clip, isLoop)] = voices = [];
        foreach (var voice in voices)
            if (!voice.IsPlaying) return voice;
        if (voices.Count < VoicesPerClip)
        {
            voices.Add(new(clip, isLoop));
            return voices[^1];
        }
        var oldest = Sounding.Find(voices.Contains)!;
        Sounding.Remove(oldest);
        return oldest;
    }

    static void Update()
    {
        s_device.IsPaused = false;
        for (int i = Sounding.Count - 1; i >= 0; i--)
        {
            var voice = Sounding[i];
            if (Tune(voice)) s_device.Adjust(voice);
            voice.Played += Clock.RealDelta * voice.Rate;
            if (voice.IsLoop || voice.Played < voice.Clip.Seconds) continue;
            voice.IsPlaying = false;
            Sounding.RemoveAt(i);
        }
        s_device.Update();
    }

    /// <summary>Whether anything changed.</summary>
    static bool Tune(SoundVoice voice)
    {
        float gain = voice.Volume * voice.Clip.Volume * Mixer.Gain(voice.Group), rate = voice.Pitch * Mixer.Pitch(voice.Group);
        if (gain == voice.Gain && rate == voice.Rate) return false;
        voice.Gain = gain;
        voice.Rate = rate;
        return true;
    }
}
