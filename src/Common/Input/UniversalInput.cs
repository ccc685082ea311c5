namespace PlovikStudio.Utilities;

/// <summary>Touches, whatever the device: the left mouse button counts as the only one.</summary>
public static class UniversalInput
{
    /// <summary>Squared pixels up to which a touch counts as still.</summary>
    const float MaxStillDistanceSquared = 0.01f;

    public static int touchCount => Input.IsPointerHeld || Input.IsPointerReleased ? 1 : 0;

    /// <summary>The touch with this index. Throws if there is none.</summary>
    public static Touch GetTouch(int index) => index < touchCount
        ? new(Phase, Input.PointerPosition, Input.PointerDelta, Clock.RealDelta)
        : throw new ArgumentOutOfRangeException(nameof(index), "There is no such touch.");

    static TouchPhase Phase =>
        Input.IsPointerPressed ? TouchPhase.Began
        : Input.IsPointerReleased ? TouchPhase.Ended
        : Input.PointerDelta.LengthSquared() < MaxStillDistanceSquared ? TouchPhase.Stationary
        : TouchPhase.Moved;
}
