namespace _Game.Scripts;

/// <summary>Somebody who is walked by a mover.</summary>
public interface IHasNavmeshUser
{
    NavmeshAgentMover NavmeshAgentMover { get; }
}
