namespace Quenvar.Engine;

/// <summary>What all devices say at one moment.</summary>
public struct InputState
{
    /// <summary>The pointer's place in pixels from the bottom left corner.</summary>
    public Vector2 PointerPosition;

    /// <summary>Whether the left button is held, which is the only touch.</summary>
    public bool IsPointerHeld;

    public float WheelNotches;

    /// <summary>The keys that are held, one bit for each <see cref="Key"/>.</summary>
    public ulong HeldKeys;

    /// <summary>The stick of a gamepad; x right, y up.</summary>
    public Vector2 GamepadStick;

    /// <summary>Characters that were written since the last look; null for none.</summary>
    public string? Typed;

    /// <summary>Whether any key, button or stick at all is used, also those the game doesn't know.</summary>
    public bool IsAnythingUsed;

    public void Hold(Key key, bool isHeld = true) => HeldKeys = isHeld ? HeldKeys | Bit(key) : HeldKeys & ~Bit(key);

    internal readonly bool Has(Key key) => (HeldKeys & Bit(key)) != 0;

    static ulong Bit(Key key) => 1ul << (int)key;
}
