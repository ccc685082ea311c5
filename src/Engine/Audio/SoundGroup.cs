namespace Quenvar.Engine;

/// <summary>What a sound belongs to; decides which parameters of the mixer act on it.</summary>
public enum SoundGroup
{
    Effects,
    Ambient,
    Music,
    SadEffect,

    /// <summary>Music that plays while the ambient level is down: only the music switch and the pitch act on it.</summary>
    OverlayMusic,
}
