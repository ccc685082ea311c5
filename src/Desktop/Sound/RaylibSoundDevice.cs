using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Plays the voices of the game through the machine's sound device.</summary>
public sealed unsafe class RaylibSoundDevice : ISoundDevice, IDisposable
{
    /// <summary>Samples that streams decode ahead: a hitch of up to 170 ms is not heard.</summary>
    const int StreamBufferSampleCount = 8192;

    /// <summary>About as many samples a second as any device plays.</summary>
    const int SampleRate = 44100;

    /// <summary>Seconds until the game is silent or back when the player turns to another window.</summary>
    const float FocusFadeSeconds = 0.4f;

    /// <summary>How long a window that is minimised waits for the sounds to fade.</summary>
    static readonly TimeSpan MaxFadeTime = TimeSpan.FromSeconds(0.2);

    /// <summary>
    /// Seconds until a device that isn't there is looked for again, and how much longer each further pause is: raylib leaves a file open every time.
    /// </summary>
    const float RetrySeconds = 3, RetryScale = 1.1f;

    /// <summary>How long anybody waits for the device to close. That never ends when the system's sound server has gone.</summary>
    static readonly TimeSpan MaxClosingTime = TimeSpan.FromSeconds(1);

    /// <summary>Works on raylib's whole mix, and only while something fades: its thread then waits whenever memory is cleared.</summary>
    static readonly PauseFade Fade = new();

    readonly Dictionary<SoundClip, Sound> _sounds = [];
    readonly List<Playback> _playbacks = [];
    SoundDeviceProbe? _probe;

    /// <summary>The last try to open the device. Null is what it gives where there is none.</summary>
    Task<SoundDeviceProbe?> _opening;
    double _nextTryTime;
    float _retrySeconds = RetrySeconds;
    bool _isHeld, _isFading;
    float _volumeShare = 1;

    RaylibSoundDevice(SoundDeviceProbe? probe)
    {
        _probe = probe;
        _opening = Task.FromResult(probe);
    }

    /// <summary>Whether there is a device. As long as there is none the game is silent and looks for one.</summary>
    public bool IsHeard => _probe is not null;

    /// <summary>Lets the game play through the sound device, also if that comes later.</summary>
    public static RaylibSoundDevice Open()
    {
        AlsaMessages.Silence();
        SoundDelay.Set();
        var device = new RaylibSoundDevice(Connect());
        if (!device.IsHeard) Log.Warning("No sound device, playing in silence");
        Audio.Device = device;
        // No frame runs while the window is minimised, so the next one lets the sounds go on.
        App.OnMinimisedChanged += device.PauseIfMinimised;
        return device;
    }

    public bool IsPaused
    {
        set
        {
            if (!IsHeard) return;
            if (Fade.IsPaused != value)
            {
                Fade.IsPaused = value;
                SetFading(true);
                if (!value) Hold(false);
            }
            if (!_isFading || !Fade.IsOver) return;
            if (value) Hold(true);
            SetFading(false);
        }
    }

    public void Start(SoundVoice voice)
    {
        if (!IsHeard) return;
        var playback = voice.DeviceData as Playback;
        if (playback is null)
        {
            if (!voice.Clip.IsReady && !voice.IsLoop)
            {
                voice.Clip.Prepare();
                return;
            }
            playback = voice.IsLoop ? new StreamPlayback(voice) : new SoundPlayback(voice, MakeAlias(voice.Clip));
            voice.DeviceData = playback;
            _playbacks.Add(playback);
        }
        playback.Start();
    }

    public void Stop(SoundVoice voice) => (voice.DeviceData as Playback)?.Stop();

    public void Adjust(SoundVoice voice) => (voice.DeviceData as Playback)?.Adjust();

    public void Update()
    {
        if (_probe is null)
        {
            Reopen();
            return;
        }
        if (_probe.DetectStop())
        {
            Log.Warning("The sound device has gone");
            Unload(_probe);
            _opening = Task.Run(() =>
            {
                Close();
                return Connect();
            });
            return;
        }
        float volumeShare = Numbers.MoveTowards(_volumeShare, App.HasFocus ? 1 : 0, Clock.RealDelta / FocusFadeSeconds);
        if (volumeShare != _volumeShare)
        {
            _volumeShare = volumeShare;
            Raylib.SetMasterVolume(volumeShare);
        }
        foreach (var playback in _playbacks) playback.Update();
    }

    public void Dispose()
    {
        App.OnMinimisedChanged -= PauseIfMinimised;
        Audio.Device = new SilentSoundDevice();
        if (!_opening.IsCompleted) return; // it may never be, and holds all there is to close
        if (_opening.Result is null) return; // nothing is open
        if (_probe is not null) Unload(_probe);
        if (!Close()) Log.Warning("The sound device doesn't answer any more");
    }

    /// <summary>
    /// Opens the device; null if there is none. raylib's own word for it stays what it was before a server went, so a stream has to prove it.
    /// </summary>
    static SoundDeviceProbe? Connect()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None); // what fails is told once, by whoever calls
        Raylib.InitAudioDevice();
        Raylib.SetAudioStreamBufferSizeDefault(StreamBufferSampleCount);
        var probe = Raylib.IsAudioDeviceReady() ? SoundDeviceProbe.Start(StreamBufferSampleCount) : null;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        return probe;
    }

    /// <summary>
    /// Closes the device; false if that never ends. What it leaves behind then sleeps for good, and another one can be opened in its place.
    /// </summary>
    static bool Close() => Task.Run(Raylib.CloseAudioDevice).Wait(MaxClosingTime);

    /// <summary>Tries until there is a device, then lets all loops go on; what plays once is over by now.</summary>
    void Reopen()
    {
        if (!_opening.IsCompleted) return;
        _probe = _opening.Result;
        if (!IsHeard)
        {
            if (Clock.RealTime < _nextTryTime) return;
            _nextTryTime = Clock.RealTime + _retrySeconds;
            _retrySeconds *= RetryScale;
            _opening = Task.Run(Connect);
            return;
        }
        Log.Info("There is a sound device now");
        _retrySeconds = RetrySeconds;
        Raylib.SetMasterVolume(_volumeShare);
        foreach (var voice in Audio.Playing)
            if (voice.IsLoop) Start(voice);
    }

    void Unload(SoundDeviceProbe probe)
    {
        probe.Unload();
        _probe = null;
        foreach (var playback in _playbacks) playback.Release();
        foreach (var sound in _sounds.Values) Raylib.UnloadSound(sound);
        _playbacks.Clear();
        _sounds.Clear();
    }

    void PauseIfMinimised(bool isMinimised)
    {
        if (!isMinimised) return;
        IsPaused = true;
        _ = SpinWait.SpinUntil(() => Fade.IsOver, MaxFadeTime);
        IsPaused = true;
    }

    void Hold(bool isHeld)
    {
        if (_isHeld == isHeld) return;
        _isHeld = isHeld;
        foreach (var playback in _playbacks) playback.SetPaused(isHeld);
    }

    void SetFading(bool isFading)
    {
        if (_isFading == isFading) return;
        _isFading = isFading;
        if (isFading) Raylib.AttachAudioMixedProcessor(&FadeMix);
        else Raylib.DetachAudioMixedProcessor(&FadeMix);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void FadeMix(void* mix, uint length)
    {
        var samples = (Vector2*)mix; // left and right
        for (uint i = 0; i < length; i++) samples[i] *= Fade.Advance(SampleRate);
    }

    /// <summary>All aliases of a clip share the samples of one sound that is never played itself.</summary>
    Sound MakeAlias(SoundClip clip)
    {
        if (!_sounds.TryGetValue(clip, out var sound)) _sounds[clip] = sound = Load(clip.Wave);
        return Raylib.LoadSoundAlias(sound);
    }

    static Sound Load(SoundWave wave)
    {
        fixed (short* samples = wave.Samples)
        {
            return Raylib.LoadSoundFromWave(new Wave
            {
                SampleCount = (uint)wave.SamplesPerChannel, SampleRate = (uint)wave.SampleRate,
                SampleSize = 16, Channels = (uint)wave.Channels, Data = samples,
            });
        }
    }
}
