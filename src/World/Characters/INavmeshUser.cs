namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>Finds its way over the ground with an agent.</summary>
public interface INavmeshUser
{
    GroundAgent Agent { get; }
}
