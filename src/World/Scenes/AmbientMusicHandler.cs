namespace _Game.Scripts;

/// <summary>The music of a business scene. The scene's controller wires it at its creation and then starts it.</summary>
public abstract class AmbientMusicHandler
{
    public abstract void ResolveDependencies();

    public abstract void Play();
}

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

/// <summary>The car wash has music and the noise of its street. Both clips are the scene's own.</summary>
public sealed class CarwashMusicHandler(SoundSource musicSource, SoundSource ambientSource) : AmbientMusicHandler
{
    public override void ResolveDependencies() => musicSource.IsLoop = ambientSource.IsLoop = true;

    public override void Play()
    {
        musicSource.Play();
        ambientSource.Play();
    }
}

/// <summary>The map's music.</summary>
public sealed class MapSelectionMusicHandler(SoundSource audioSource) : AmbientMusicHandler
{
    public override void ResolveDependencies()
    {
        audioSource.Clip = SoundManager.Instance.SoundSettings.FindMusic(MusicTypes.SceneSelection);
        audioSource.IsLoop = true;
    }

    public override void Play() => audioSource.Play();
}
