namespace _Game.Scripts;

/// <summary>Plays the car wash's music and the noise of its street. Both clips are the scene's own.</summary>
public sealed class CarwashMusicHandler(SoundSource musicSource, SoundSource ambientSource) : AmbientMusicHandler
{
    public override void ResolveDependencies() => musicSource.IsLoop = ambientSource.IsLoop = true;

    public override void Play()
    {
        musicSource.Play();
        ambientSource.Play();
    }
}
