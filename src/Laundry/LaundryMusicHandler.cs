/*
 * Keeps one looping source on the clip that matches the current environment, choosing it once at
 * setup and again at each change.
 */
namespace _Game.Scripts;

/// <summary>Plays the laundry's music, which goes with its theme.</summary>
public sealed class LaundryMusicHandler(SoundSource audioSource, EnvironmentController environment) : AmbientMusicHandler
{
    public override void ResolveDependencies()
    {
        audioSource.IsLoop = true;
        environment.onEnvironmentChanged += PlayTheme;
        // The environment's event would keep calling this handler after the scene is left, so the
        // subscription ends with the scene.
        SceneManager.WhenLeft(_ => environment.onEnvironmentChanged -= PlayTheme);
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
}
