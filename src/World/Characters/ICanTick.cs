namespace _Game.Scripts;

/// <summary>Something that lends its frames to plain objects, which have none of their own.</summary>
public interface ICanTick
{
    event Action? OnTick;
}
