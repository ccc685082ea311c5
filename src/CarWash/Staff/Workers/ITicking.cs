namespace _Game.Scripts;

/// <summary>Tells of every frame.</summary>
public interface ITicking
{
    event Action? OnTick;
}
