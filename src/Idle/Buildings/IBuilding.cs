namespace _Game.Scripts;

/// <summary>What all buyable buildings have in common, however they are paid.</summary>
public interface IBuilding
{
    bool IsUnlocked { get; }

    /// <summary>The building may be offered.</summary>
    bool IsAvailable { get; }

    WiredEvent OnUnlocked { get; }

    /// <summary>Where a lock hangs or a camera looks while the building is locked.</summary>
    SceneObject LockedTransform { get; }

    void MakeBuildingAvailableWithCamera();

    /// <summary>Name of the building for analytics and listeners.</summary>
    string BuildingKey { get; }

    WiredEvent onSetAvailable { get; }

    /// <summary>Raises <see cref="BuildingEvents.onBuildingUnlocked"/>.</summary>
    void InvokeBuildingUnlocked();
}
