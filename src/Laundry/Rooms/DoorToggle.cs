namespace _Game.Scripts;

/// <summary>A door that opens while the player is near, once the building behind it is bought. Hears its own contacts.</summary>
public sealed class DoorToggle : Component
{
    const string Player = "IdlePlayer";

    /// <summary>Whether the door stays shut until <see cref="belongedBuilding"/> is bought.</summary>
    public bool hasDoorLock;

    public Building belongedBuilding = null!;

    /// <summary>Moves the door; knows the states "Open" and "Close".</summary>
    public ClipPlayer animator = null!;

    bool _doorLock, _didOpened;

    public void UnlockDoor() => _doorLock = false;

    protected override void OnStart()
    {
        if (!hasDoorLock) return;
        _doorLock = !belongedBuilding.IsUnlocked;
        if (_doorLock) belongedBuilding.onUnlocked.Add(UnlockDoor);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!_doorLock && !_didOpened && other.Object.Tag == Player) Turn(isOpen: true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (_didOpened && other.Object.Tag == Player) Turn(isOpen: false);
    }

    void Turn(bool isOpen)
    {
        _didOpened = isOpen;
        animator.Trigger(isOpen ? "Open" : "Close");
    }
}
