using Quenvar.Engine;
using Raylib_cs;

namespace Quenvar.Desktop;

/// <summary>Plays the voices of the game through the machine's sound device.</summary>
public sealed class RaylibSoundDevice : ISoundDevice, IDisposable
{
    /// <summary>Frames that streams decode ahead: a hitch of up to 170 ms is not heard.</summary>
    const int StreamBuffer = 8192;

    /// <summary>Until the game is silent or back when the player turns to another window.</summary>
    const float FocusFadeSeconds = 0.4f;

    /// <summary>Closing never ends when the system's sound server has gone; nobody waits longer for it.</summary>
    static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(1);

    readonly Dictionary<SoundClip, Sound> _sounds = [];
    readonly List<Playback> _playbacks = [];
    bool _isPaused;
    float _level = 1;

    RaylibSoundDevice() { }

    /// <summary>Opens the sound device and lets the game play through it. Null, and a silent game, where there is none.</summary>
    public static RaylibSoundDevice? Open()
    {
        AlsaMessages.Silence();
        Raylib.SetTraceLogLevel(TraceLogLevel.None); // what fails is told below, once
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Warning("No sound device, playing in silence");
            return null;
        }
        Raylib.SetAudioStreamBufferSizeDefault(StreamBuffer);
        var device = new RaylibSoundDevice();
        Audio.Device = device;
        // No frame runs while the window is minimised, so the next one lets the sounds go on.
        App.OnPause += device.Hush;
        return device;
    }

    public bool IsPaused
    {
        set
        {
            if (_isPaused == value) return;
            _isPaused = value;
            foreach (var playback in _playbacks) playback.Pause(value);
        }
    }

    public void Start(SoundVoice voice)
    {
        var playback = voice.DeviceData as Playback;
        if (playback is null)
        {
            if (!voice.Clip.IsReady && !voice.IsLoop)
            {
                voice.Clip.Prepare();
                return;
            }
            playback = voice.IsLoop ? new StreamPlayback(voice) : new SoundPlayback(voice, NewAlias(voice.Clip));
            voice.DeviceData = playback;
            _playbacks.Add(playback);
        }
        playback.Start();
    }

    public void Stop(SoundVoice voice) => (voice.DeviceData as Playback)?.Stop();

    public void Adjust(SoundVoice voice) => (voice.DeviceData as Playback)?.Adjust();

    public void Update()
    {
        float level = Math.Clamp(_level + (App.HasFocus ? 1 : -1) * Clock.RealDelta / FocusFadeSeconds, 0, 1);
        if (level != _level) Raylib.SetMasterVolume(_level = level);
        foreach (var playback in _playbacks) playback.Update();
    }

    public void Dispose()
    {
        App.OnPause -= Hush;
        Audio.Device = new SoundRecorder();
        foreach (var playback in _playbacks) playback.Unload();
        foreach (var sound in _sounds.Values) Raylib.UnloadSound(sound);
        if (!Task.Run(Raylib.CloseAudioDevice).Wait(LongestClosing)) Log.Warning("The sound device doesn't answer any more");
    }

    void Hush(bool isMinimised)
    {
        if (isMinimised) IsPaused = true;
    }

    /// <summary>All aliases of a clip share the samples of one sound that is never played itself.</summary>
    Sound NewAlias(SoundClip clip)
    {
        if (!_sounds.TryGetValue(clip, out var sound)) _sounds[clip] = sound = Load(clip.Wave);
        return Raylib.LoadSoundAlias(sound);
    }

    static unsafe Sound Load(SoundWave wave)
    {
        fixed (short* samples = wave.Samples)
        {
            return Raylib.LoadSoundFromWave(new Wave
            {
                SampleCount = (uint)wave.Frames, SampleRate = (uint)wave.Rate, SampleSize = 16, Channels = (uint)wave.Channels, Data = samples,
            });
        }
    }
}
