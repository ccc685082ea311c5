namespace _Game.Scripts;

/// <summary>Something that tells of its every frame.</summary>
public interface ITicking
{
    event Action? OnTick;
}
