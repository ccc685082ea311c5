namespace Quenvar.Desktop;

/// <summary>
/// A silent stream by which the sound device knows whether the system still takes what it plays: nothing else tells when a sound server goes.
/// The device asks once a frame and makes a new one whenever it has opened.
/// </summary>
sealed unsafe class SoundDeviceProbe
{
    /// <summary>Seconds for which no sound server, and no frame of the game, keeps a stream waiting.</summary>
    const float MaxWaitSeconds = 4, MaxFrameSeconds = 0.1f;

    const int SampleBits = 16;

    readonly short[] _silence;
    readonly AudioStream _stream;
    float _waitedSeconds;

    SoundDeviceProbe(AudioStream stream, int bufferSamples)
    {
        _stream = stream;
        _silence = new short[bufferSamples];
    }

    /// <summary>Starts the silent stream; null if the device can't play.</summary>
    /// <param name="bufferSamples">Samples that the device's streams take at a time.</param>
    public static SoundDeviceProbe? Start(int bufferSamples)
    {
        var stream = Raylib.LoadAudioStream(44100, SampleBits, 1);
        if (!Raylib.IsAudioStreamValid(stream)) return null;
        Raylib.PlayAudioStream(stream);
        return new(stream, bufferSamples);
    }

    public bool DetectStop()
    {
        _waitedSeconds += MathF.Min(Clock.RealDelta, MaxFrameSeconds);
        if (!Raylib.IsAudioStreamProcessed(_stream)) return _waitedSeconds > MaxWaitSeconds;
        fixed (short* silence = _silence) Raylib.UpdateAudioStream(_stream, silence, _silence.Length);
        _waitedSeconds = 0;
        return false;
    }

    public void Unload() => Raylib.UnloadAudioStream(_stream);
}
