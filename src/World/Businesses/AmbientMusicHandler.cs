namespace _Game.Scripts;

/// <summary>The music of a business. Its scene's controller wires it at its creation and then starts it.</summary>
public abstract class AmbientMusicHandler
{
    public abstract void ResolveDependencies();

    public abstract void Play();
}
