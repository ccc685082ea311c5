namespace Quenvar.Engine;

/// <summary>
/// The one stick that steers: keys, gamepad and a drag of the pointer feed it, and the strongest wins.
/// Reads the input before all others in each frame; switched off, or while a window is open, it reads 0. Its look is a matter of the interface.
/// </summary>
[HookOrder(-200)]
public sealed class Stick : Component
{
    /// <summary>Smaller deflections than this count as exactly 0: much of the game happens only while the player stands still.</summary>
    const float DeadZoneShare = 0.1f;

    /// <summary>How far a drag goes for full speed, in units of the interface.</summary>
    public float Reach = 150;

    bool _hasReturned;

    public Vector2 Value { get; private set; }
    public float Horizontal => Value.X;
    public float Vertical => Value.Y;

    /// <summary>Where the present drag has its middle, in pixels.</summary>
    public Vector2 Middle { get; private set; }

    public bool IsDragged { get; private set; }

    /// <summary>Lets go of whatever is held until it is pressed anew.</summary>
    public void Release()
    {
        Value = Vector2.Zero;
        IsDragged = false;
    }

    protected override void OnEnable() => _hasReturned = true;

    protected override void OnDisable() => Release();

    protected override void OnFrame()
    {
        // An open window has the player's whole attention.
        if (Ui.HasWindow)
        {
            Release();
            return;
        }
        var drag = ReadDrag();
        var steered = Input.Direction;
        if (drag.LengthSquared() > steered.LengthSquared()) steered = drag;
        float length = steered.Length();
        Value = length <= DeadZoneShare ? Vector2.Zero : steered / MathF.Max(1, length);
    }

    /// <summary>
    /// A drag that goes beyond its reach pulls the middle along, so that turning back works at once.
    /// Whoever holds the button when the stick comes back steers from there.
    /// </summary>
    Vector2 ReadDrag()
    {
        if (Input.IsPointerPressed || _hasReturned)
        {
            _hasReturned = false;
            IsDragged = true;
            Middle = Input.PointerPosition;
        }
        IsDragged &= Input.IsPointerHeld && !Input.IsPointerTaken;
        if (!IsDragged) return Vector2.Zero;
        float reach = Reach * Screen.Scale;
        var pull = Input.PointerPosition - Middle;
        if (pull.Length() > reach) Middle = Input.PointerPosition - Vector2.Normalize(pull) * reach;
        return pull / reach;
    }
}
