namespace _Game.Scripts;

/// <summary>A door that opens while the player is near, once the building behind it is bought. Hears its own contacts.</summary>
public sealed class DoorToggle : Component
{
    /// <summary>Whether the door stays shut until <see cref="belongedBuilding"/> is bought.</summary>
    public bool hasDoorLock;

    public Building belongedBuilding = null!;

    /// <summary>Moves the door; knows the states "Open" and "Close".</summary>
    public MotionClipPlayer animator = null!;

    bool _isLocked, _isOpen;

    public void UnlockDoor() => _isLocked = false;

    protected override void OnStart()
    {
        if (!hasDoorLock) return;
        _isLocked = !belongedBuilding.IsUnlocked;
        if (_isLocked) belongedBuilding.onUnlocked.Add(UnlockDoor);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!_isLocked && !_isOpen && other.Object.Tag == PlayerCharacter.PlayerTag) Move(isOpen: true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (_isOpen && other.Object.Tag == PlayerCharacter.PlayerTag) Move(isOpen: false);
    }

    void Move(bool isOpen)
    {
        _isOpen = isOpen;
        animator.Trigger(isOpen ? "Open" : "Close");
    }
}
