namespace DoorSystem;

/// <summary>A door that opens while the player is near. It looks for him now and then, from its creation on.</summary>
public abstract class Door : Component
{
    public PlayerMovement player = null!;

    /// <summary>The sphere whose radius is the distance at which the door opens; nothing else about it counts.</summary>
    public SphereCollider sphereCollider = null!;

    /// <summary>The pause between two looks for the player.</summary>
    public Wait waitForSeconds = Wait.Seconds(0.3f);

    public bool isOpen, isChecking = true;

    float _radiusSquared;

    public abstract void OpenGates();

    public abstract void CloseGates();

    /// <summary>Closes the door, whoever stands there, and keeps it closed.</summary>
    public void SetInactive()
    {
        CloseGates();
        isOpen = isChecking = false;
    }

    public void SetActive() => isChecking = true;

    protected override void OnCreate()
    {
        _radiusSquared = sphereCollider.Radius * sphereCollider.Radius;
        StartRoutine(WatchForPlayer());
    }

    IEnumerator WatchForPlayer()
    {
        while (true)
        {
            yield return waitForSeconds;
            if (!isChecking) continue;
            bool isNear = Vector3.DistanceSquared(player.Position, sphereCollider.Position) < _radiusSquared;
            if (isNear == isOpen) continue;
            isOpen = isNear;
            if (isOpen) OpenGates();
            else CloseGates();
        }
    }
}
