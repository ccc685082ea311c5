/*
 * Loops the carpet music; ResolveDependencies must come before Play, since it gives the source its
 * clip.
 */
namespace _Game.Scripts;

/// <summary>The carpet shop's music.</summary>
public sealed class CarpetMusicHandler(SoundSource audioSource) : AmbientMusicHandler
{
    public override void ResolveDependencies()
    {
        audioSource.Clip = SoundManager.Instance.SoundSettings.FindMusic(MusicTypes.Carpet);
        audioSource.IsLoop = true;
    }

    public override void Play() => audioSource.Play();
}
