namespace _Game.Scripts;

/// <summary>The music of a business scene. The scene's controller wires it at its creation and then starts it.</summary>
public abstract class AmbientMusicHandler
{
    public abstract void ResolveDependencies();

    public abstract void Play();
}

/// <summary>The laundry's music goes with its theme.</summary>
public sealed class LaundryMusicHandler(SoundSource audioSource, EnvironmentController surroundings) : AmbientMusicHandler
{
    public override void ResolveDependencies()
    {
        audioSource.IsLoop = true;
        surroundings.onEnvironmentChanged += PlayTheme;
        SceneManager.onSceneChangeStarted += StopListening;
        PlayTheme();
    }

    public override void Play() => audioSource.Play();

    void PlayTheme()
    {
        audioSource.Clip = SoundManager.Instance.SoundSettings.FindMusic(EnvironmentController.CurrentEnvType switch
        {
            EnvironmentTypes.Barbie => MusicTypes.Barbie,
            EnvironmentTypes.Halloween => MusicTypes.Halloween,
            _ => MusicTypes.Laundry,
        });
        Play();
    }

    void StopListening(SceneType left)
    {
        surroundings.onEnvironmentChanged -= PlayTheme;
        SceneManager.onSceneChangeStarted -= StopListening;
    }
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
