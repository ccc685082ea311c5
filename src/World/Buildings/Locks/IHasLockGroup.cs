namespace _Game.Scripts.BuildingSystem;

/// <summary>Something over which a lock hangs until other things are bought.</summary>
public interface IHasLockGroup
{
    SceneObject LockGroupTransform { get; }
    LockGroupSettings? LockGroupSettings { get; }
    LockGroup? LockGroup { get; }
}
