namespace _Game.Scripts;

/// <summary>Lends its frames to plain objects that have none of their own.</summary>
public interface ICanTick
{
    event Action? OnTick;
}
