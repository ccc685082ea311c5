namespace _Game.Scripts;

/// <summary>Is walked by a mover.</summary>
public interface IHasNavmeshUser
{
    NavmeshAgentMover NavmeshAgentMover { get; }
}
