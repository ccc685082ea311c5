using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>
/// A loop, streamed without a gap from the clip's file or else from memory.
/// Begins once the clip is ready, and fades when it is stopped.
/// </summary>
sealed unsafe class StreamPlayback(SoundVoice voice) : Playback(voice)
{
    Music _music;
    byte* _wav;

    float _volumeShare;
    bool _isLoaded, _isWaiting, _isSounding;

    public override void Start()
    {
        if (!Voice.Clip.IsReady)
        {
            _isWaiting = true;
            Voice.Clip.Prepare();
            return;
        }
        _isWaiting = false;
        if (_isSounding) return; // it still fades, and comes back from there
        if (!_isLoaded) Load();
        _isSounding = true;
        _volumeShare = Voice.FirstShare;
        Adjust();
        Raylib.StopMusicStream(_music);
        Raylib.PlayMusicStream(_music);
        Raylib.UpdateMusicStream(_music);
    }

    public override void Stop() => _isWaiting = false;

    public override void Adjust()
    {
        if (!_isLoaded) return;
        Raylib.SetMusicVolume(_music, Volume * _volumeShare);
        Raylib.SetMusicPitch(_music, Voice.Rate);
    }

    public override void SetPaused(bool isPaused)
    {
        if (!_isSounding) return;
        if (isPaused) Raylib.PauseMusicStream(_music);
        else Raylib.ResumeMusicStream(_music);
    }

    public override void Update()
    {
        if (_isWaiting && Voice.Clip.IsReady) Start();
        if (!_isSounding) return;
        if (_volumeShare < 1 || !Voice.IsPlaying) Glide();
        if (_isSounding) Raylib.UpdateMusicStream(_music);
    }

    void Glide()
    {
        _volumeShare = Voice.Glide(_volumeShare, Clock.RealDelta);
        Adjust();
        if (_volumeShare > 0 || Voice.IsPlaying) return;
        _isSounding = false;
        Raylib.StopMusicStream(_music);
    }

    protected override void Unload()
    {
        if (_isLoaded) Raylib.UnloadMusicStream(_music);
        NativeMemory.Free(_wav);
        _isLoaded = false;
        _isSounding = false;
        _wav = null;
    }

    void Load()
    {
        var wave = Voice.Clip.Wave;
        _music = wave.File is { } file ? Raylib.LoadMusicStream(file) : FromMemory(wave.ToWav());
        _music.Looping = true;
        _isLoaded = true;
    }

    /// <summary>
    /// Streams from a copy of the bytes: the stream reads on from the pointer it was given, so they must not move or go before it does.
    /// </summary>
    Music FromMemory(byte[] wav)
    {
        _wav = (byte*)NativeMemory.Alloc((nuint)wav.Length);
        wav.CopyTo(new Span<byte>(_wav, wav.Length));
        fixed (byte* type = ".wav\0"u8) return Raylib.LoadMusicStreamFromMemory((sbyte*)type, _wav, wav.Length);
    }
}
