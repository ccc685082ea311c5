namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>Somebody who finds the way over the ground with an agent.</summary>
public interface INavmeshUser
{
    GroundAgent Agent { get; }
}
