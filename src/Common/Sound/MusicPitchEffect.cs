using _Game.Scripts.Utilities;

namespace _Game.Scripts;

/// <summary>Hurries the music while somebody asks for it. Owned by the sound manager, which takes all requests back when a scene is left.</summary>
public sealed class MusicPitchEffect
{
    const float HurriedPitchScale = 1.25f;

    public readonly ActivationHandler activationHandler = new();

    public MusicPitchEffect() =>
        activationHandler.OnActivityChanged += isActive => Audio.Mixer.Set(AudioMixer.MusicPitch, isActive ? HurriedPitchScale : 1);
}
