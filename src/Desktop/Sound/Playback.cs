namespace Quenvar.Desktop;

/// <summary>What raylib holds for one voice.</summary>
abstract class Playback(SoundVoice voice)
{
    /// <summary>raylib plays what stands in the middle at this share of its volume, which is all that the game has.</summary>
    const float MiddleVolumeShare = 0.6875f;

    protected SoundVoice Voice => voice;
    protected float Volume => voice.Gain / MiddleVolumeShare;

    public abstract void Start();
    public abstract void Stop();
    public abstract void Adjust();
    public abstract void SetPaused(bool isPaused);

    public virtual void Update() { }

    /// <summary>Frees what raylib holds for the voice, which gets another playback if it sounds again.</summary>
    public void Release()
    {
        voice.DeviceData = null;
        Unload();
    }

    protected abstract void Unload();
}
