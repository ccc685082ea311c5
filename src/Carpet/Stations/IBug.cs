namespace _Game.Scripts;

/// <summary>Something that a vacuum sucks up.</summary>
public interface IBug
{
    /// <summary>The bug doesn't walk any more, because it is being sucked up.</summary>
    bool MovementLock { get; set; }

    void OnVacuumStarted();

    void OnVacuumEnd();
}
