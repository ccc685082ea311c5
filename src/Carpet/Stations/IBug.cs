namespace _Game.Scripts;

/// <summary>Something that a vacuum sucks up.</summary>
public interface IBug
{
    /// <summary>It is being sucked up.</summary>
    bool MovementLock { get; set; }

    void OnVacuumStarted();

    void OnVacuumEnd();
}
