namespace _Game.Scripts;

/// <summary>A card that may have nothing to offer.</summary>
public interface IParentCloser
{
    bool IsClosed { get; }
}
