namespace Quenvar.Playthrough;

/// <summary>The hands of a player who is a test or a bot: they hold the stick, press keys and tap what has a name.</summary>
public class PlayerHands : IInputDevice
{
    /// <summary>Frames that a tap lasts; shorter ones could fall between two looks at the mouse.</summary>
    const int TapFrames = 2;

    InputState _input;
    int _tapFramesLeft;

    /// <summary>Direction of the player's stick, held until changed.</summary>
    public Vector2 Stick
    {
        get => _input.GamepadStick;
        set => _input.GamepadStick = value;
    }

    public bool IsTapping => _tapFramesLeft > 0;

    public void HoldPointer(Vector2 pixels)
    {
        _input.PointerPosition = pixels;
        _input.IsPointerHeld = true;
    }

    public void ReleasePointer() => _input.IsPointerHeld = false;

    public void Hold(Key key, bool held = true) => _input.Hold(key, held);

    /// <summary>Presses a place for two frames and lets go.</summary>
    public void Tap(Vector2 pixels)
    {
        HoldPointer(pixels);
        _tapFramesLeft = TapFrames + 1;
    }

    /// <summary>Taps the middle of an interface element; false if there is none of that name on screen.</summary>
    public bool Tap(string name)
    {
        var found = Scenes.FindByName(name);
        var rect = found ? found.Find<UiRect>() : null;
        if (!rect) return false;
        Tap(rect.ScreenCentre);
        return true;
    }

    /// <summary>Writes a text within one frame.</summary>
    public void Type(string text) => _input.Typed += text;

    /// <summary>Turns the mouse wheel within one frame.</summary>
    public void TurnWheel(float notches) => _input.WheelNotches += notches;

    public InputState Read()
    {
        if (_tapFramesLeft > 0 && --_tapFramesLeft == 0) ReleasePointer();
        var read = _input;
        _input.Typed = null;
        _input.WheelNotches = 0;
        return read;
    }
}
