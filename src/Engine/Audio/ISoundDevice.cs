namespace Quenvar.Engine;

/// <summary>What makes voices heard. Told of every start, stop and change; voices whose clip has ended need no stop.</summary>
public interface ISoundDevice
{
    /// <summary>While this is set, nothing sounds or advances.</summary>
    bool IsPaused { set; }

    /// <summary>Plays a voice from its clip's start, also if it was still sounding. Only a loop that was fading out may go on instead.</summary>
    void Start(SoundVoice voice);

    void Stop(SoundVoice voice);

    /// <summary>Takes over the gain and rate of a voice, which have changed.</summary>
    void Adjust(SoundVoice voice);

    /// <summary>Called once a frame, after the frame's changes of voices.</summary>
    void Update();
}
