namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>What a zone needs to know of the body that stands in it.</summary>
public interface IZoneInteractor
{
    /// <summary>The body is steered in this frame.</summary>
    bool IsMoving { get; }

    /// <summary>The body was put here by a change of scenes and not steered since.</summary>
    bool HasJustArrived => false;

    /// <summary>The body has bought what it stood at and not been steered since. Whatever is sold there next isn't paid before that.</summary>
    bool HasJustBought => false;

    /// <summary>The body's hands fetch or lay down something. Whoever does that pays for nothing and wants no window.</summary>
    bool HasBusyHands => false;

    /// <summary>The body pays for something, or its player is shown something. No window may cover that.</summary>
    bool IsOccupied => false;

    SceneObject Transform { get; }

    /// <summary>Zones may pull the body to their middle.</summary>
    bool IsSnappable { get; }

    void MoveTowardsZone(Vector3 position);
}
