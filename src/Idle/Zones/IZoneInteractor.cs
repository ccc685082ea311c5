namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>What a zone needs to know of the body that stands in it.</summary>
public interface IZoneInteractor
{
    /// <summary>The body is steered in this frame.</summary>
    bool IsMoving { get; }

    /// <summary>The body's hands are at work, it pays for something, or its player is shown something.</summary>
    bool IsBusy => false;

    SceneObject Transform { get; }

    /// <summary>Zones may pull the body to their middle.</summary>
    bool IsSnappable { get; }

    void MoveTowardsZone(Vector3 position);
}
