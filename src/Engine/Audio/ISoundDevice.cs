namespace Quenvar.Engine;

/// <summary>What makes voices heard. Told of every start, stop and change; voices whose clip has ended need no stop.</summary>
public interface ISoundDevice
{
    /// <summary>Nothing sounds or advances while set.</summary>
    bool IsPaused { set; }

    /// <summary>Plays from the start, also if the voice was still sounding. Only a loop that was fading out may go on instead.</summary>
    void Start(SoundVoice voice);

    void Stop(SoundVoice voice);

    /// <summary>The voice's gain or rate has changed.</summary>
    void Adjust(SoundVoice voice);

    /// <summary>Once a frame.</summary>
    void Update();
}
