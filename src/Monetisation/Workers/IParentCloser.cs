namespace _Game.Scripts;

/// <summary>A card of the shop that may have nothing to offer. Once all cards of a row are closed, the row goes.</summary>
public interface IParentCloser
{
    bool IsClosed { get; }
}
