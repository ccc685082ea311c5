/*
 * Prepares the town's looping music in ResolveDependencies, which has to run before Play because
 * it gives the source its clip.
 */
namespace _Game.Scripts;

/// <summary>The town's music.</summary>
public sealed class MapSelectionMusicHandler(SoundSource audioSource) : AmbientMusicHandler
{
    public override void ResolveDependencies()
    {
        audioSource.Clip = SoundManager.Instance.SoundSettings.FindMusic(MusicTypes.SceneSelection);
        audioSource.IsLoop = true;
    }

    public override void Play() => audioSource.Play();
}
