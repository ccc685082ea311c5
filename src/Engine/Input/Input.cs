namespace Quenvar.Engine;

/// <summary>One snapshot of all input for each frame.</summary>
public static class Input
{
    /// <summary>Smaller deflections of a gamepad's stick count as none: let go of, new ones rest up to a tenth off the middle, worn ones a fifth.</summary>
    const float GamepadDeadZoneShare = 0.25f;

    static InputState s_now, s_before;

    static Input() => Statics.OnReset(() =>
    {
        Device = null;
        s_now = default;
        s_before = default;
        IsPointerTaken = false;
        AreKeysTaken = false;
        LastPointerTime = double.NegativeInfinity;
    });

    public static IInputDevice? Device { get; set; }

    /// <summary>The pointer's place in pixels from the bottom left corner.</summary>
    public static Vector2 PointerPosition => s_now.PointerPosition;

    public static Vector2 PointerDelta => s_now.PointerPosition - s_before.PointerPosition;
    public static bool IsPointerHeld => s_now.IsPointerHeld;
    public static bool IsPointerPressed => s_now.IsPointerHeld && !s_before.IsPointerHeld;
    public static bool IsPointerReleased => !s_now.IsPointerHeld && s_before.IsPointerHeld;
    public static float WheelNotches => s_now.WheelNotches;

    /// <summary>When the pointer was last held, in real time.</summary>
    public static double LastPointerTime { get; private set; } = double.NegativeInfinity;

    /// <summary>Whether the present press began on the interface, so that it is none of the world's business.</summary>
    public static bool IsPointerTaken { get; internal set; }

    /// <summary>Whether somebody writes in this frame, so that the keys one writes with seem to be untouched.</summary>
    public static bool AreKeysTaken { get; internal set; }

    /// <summary>Whether the player uses what he has in hand: the pointer is held in the world, or the space bar.</summary>
    public static bool IsUsingTool => IsHeld(Key.Space) || (s_now.IsPointerHeld && !IsPointerTaken);

    /// <summary>Whether the player is doing something, by whatever device.</summary>
    public static bool IsPlayerActive => s_now.IsAnythingUsed || s_now.HeldKeys != 0 || s_now.IsPointerHeld || s_now.GamepadStick != Vector2.Zero;

    /// <summary>Direction by keys or gamepad, whichever is stronger; x right, y up, not yet limited.</summary>
    public static Vector2 Direction
    {
        get
        {
            var keys = new Vector2(PushOf(Key.D, Key.Right) - PushOf(Key.A, Key.Left), PushOf(Key.W, Key.Up) - PushOf(Key.S, Key.Down));
            return s_now.GamepadStick.LengthSquared() > keys.LengthSquared() ? s_now.GamepadStick : keys;
        }
    }

    public static bool IsHeld(Key key) => s_now.Has(key) && !IsTaken(key);

    public static bool IsPressed(Key key) => IsHeld(key) && !s_before.Has(key);

    /// <summary>What was typed in this frame, for the text field that is written in.</summary>
    internal static string Typed => s_now.Typed ?? "";

    /// <summary>Whether a key is held, for the text field that is written in.</summary>
    internal static bool IsHeldToWrite(Key key) => s_now.Has(key);

    /// <summary>Whether a key was just pressed, for the text field that is written in.</summary>
    internal static bool IsPressedToWrite(Key key) => s_now.Has(key) && !s_before.Has(key);

    internal static void Install() => FrameLoop.AddWork(FramePhase.Input, TakeSnapshot);

    static void TakeSnapshot()
    {
        s_before = s_now;
        if (Device is not null) s_now = Device.Read();
        if (s_now.GamepadStick.Length() < GamepadDeadZoneShare) s_now.GamepadStick = Vector2.Zero;
        if (IsPointerPressed) IsPointerTaken = false;
        if (s_now.IsPointerHeld) LastPointerTime = Clock.RealTime;
    }

    /// <summary>Whether a key belongs to what is being written. Function keys and what is pressed together with Alt belong to the window.</summary>
    static bool IsTaken(Key key) => AreKeysTaken && key < Key.Shift && !s_now.Has(Key.Alt);

    static float PushOf(Key key, Key other) => IsHeld(key) || IsHeld(other) ? 1 : 0;
}
