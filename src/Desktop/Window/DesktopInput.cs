using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>Keyboard, mouse and gamepad as the game wants to know them.</summary>
sealed class DesktopInput : IInputDevice
{
    static readonly (Key Key, KeyboardKey[] Keys)[] Keys =
    [
        (Key.W, [KeyboardKey.W]), (Key.A, [KeyboardKey.A]), (Key.S, [KeyboardKey.S]), (Key.D, [KeyboardKey.D]),
        (Key.Up, [KeyboardKey.Up]), (Key.Left, [KeyboardKey.Left]), (Key.Down, [KeyboardKey.Down]), (Key.Right, [KeyboardKey.Right]),
        (Key.Space, [KeyboardKey.Space]), (Key.Enter, [KeyboardKey.Enter, KeyboardKey.KpEnter]), (Key.Escape, [KeyboardKey.Escape]),
        (Key.Tab, [KeyboardKey.Tab]), (Key.Backspace, [KeyboardKey.Backspace]), (Key.Delete, [KeyboardKey.Delete]),
        (Key.Home, [KeyboardKey.Home]), (Key.End, [KeyboardKey.End]),
        (Key.Shift, [KeyboardKey.LeftShift, KeyboardKey.RightShift]), (Key.Control, [KeyboardKey.LeftControl, KeyboardKey.RightControl]),
        (Key.Alt, [KeyboardKey.LeftAlt, KeyboardKey.RightAlt]),
        (Key.F1, [KeyboardKey.F1]), (Key.F2, [KeyboardKey.F2]), (Key.F3, [KeyboardKey.F3]), (Key.F4, [KeyboardKey.F4]),
        (Key.F5, [KeyboardKey.F5]), (Key.F6, [KeyboardKey.F6]), (Key.F7, [KeyboardKey.F7]), (Key.F8, [KeyboardKey.F8]),
        (Key.F9, [KeyboardKey.F9]), (Key.F10, [KeyboardKey.F10]), (Key.F11, [KeyboardKey.F11]), (Key.F12, [KeyboardKey.F12]),
    ];

    /// <summary>How many gamepads raylib looks at.</summary>
    const int MaxGamepads = 4;

    readonly PressQueue[] _keyQueues = new PressQueue[Keys.Length];
    readonly int[] _pressCounts = new int[Keys.Length];

    /// <summary>Keys that only raylib takes for held.</summary>
    readonly bool[] _areLetGo = new bool[Keys.Length];

    PressQueue _buttonQueue;
    int _pendingPresses;

    /// <summary>Begins to listen. What was clicked before doesn't count.</summary>
    public DesktopInput() => SystemMouse.TakeNews();

    public InputState Read()
    {
        var mouse = GetMousePosition();
        var pixelsPerPoint = new Vector2((float)GetRenderWidth() / GetScreenWidth(), (float)GetRenderHeight() / GetScreenHeight());
        var state = new InputState
        {
            PointerPosition = new Vector2(mouse.X, GetScreenHeight() - mouse.Y) * pixelsPerPoint,
            IsAnythingUsed = IsMouseButtonDown(MouseButton.Right),
        };
        ReadButton(ref state);
        ReadKeys(ref state);
        for (int written = GetCharPressed(); written != 0; written = GetCharPressed()) state.Typed += char.ConvertFromUtf32(written);
        if (App.HasFocus) // while another window has it the player may steer something there
        {
            state.GamepadStick = ReadSticks();
            state.IsAnythingUsed |= GetGamepadButtonPressed() > 0;
        }
        return state;
    }

    void ReadButton(ref InputState state)
    {
        var (presses, notches) = SystemMouse.TakeNews();
        bool isHere = IsCursorOnScreen();
        if (!isHere) _pendingPresses = 0;
        // They count in the next frame: when raylib has looked again the pointer surely is where it was pressed.
        state.IsPointerHeld = _buttonQueue.Play(IsMouseButtonDown(MouseButton.Left), _pendingPresses);
        _pendingPresses = presses;
        state.WheelNotches = isHere && notches is { } turned ? turned : GetMouseWheelMove();
    }

    void ReadKeys(ref InputState state)
    {
        for (int pressed = GetKeyPressed(); pressed != 0; pressed = GetKeyPressed())
        {
            state.IsAnythingUsed = true;
            for (int i = 0; i < Keys.Length; i++)
                if (Array.IndexOf(Keys[i].Keys, (KeyboardKey)pressed) >= 0) _pressCounts[i]++;
        }
        for (int i = 0; i < Keys.Length; i++)
        {
            bool isDown = false, isPressedAnew = _pressCounts[i] > 0;
            foreach (var either in Keys[i].Keys)
            {
                isDown |= IsKeyDown(either);
                isPressedAnew |= IsKeyPressedRepeat(either); // as what raylib takes for held seems to repeat
            }
            _areLetGo[i] = isDown && !isPressedAnew && (_areLetGo[i] || !X11Keyboard.IsAnyKeyDown);
            if (_keyQueues[i].Play(isDown && !_areLetGo[i], _pressCounts[i])) state.Hold(Keys[i].Key);
            _pressCounts[i] = 0;
        }
    }

    /// <summary>
    /// Reads the gamepad that is steered farthest, by its stick or its cross. Keyboards and tablets may count as one, too, and come first; as raylib
    /// doesn't know their axes they rest in the middle.
    /// </summary>
    static Vector2 ReadSticks()
    {
        var farthest = Vector2.Zero;
        for (int pad = 0; pad < MaxGamepads; pad++)
        {
            var stick = new Vector2(
                PushOf(pad, GamepadButton.LeftFaceRight) - PushOf(pad, GamepadButton.LeftFaceLeft),
                PushOf(pad, GamepadButton.LeftFaceUp) - PushOf(pad, GamepadButton.LeftFaceDown));
            if (stick == Vector2.Zero) stick = new(GetGamepadAxisMovement(pad, GamepadAxis.LeftX), -GetGamepadAxisMovement(pad, GamepadAxis.LeftY));
            if (stick.LengthSquared() > farthest.LengthSquared()) farthest = stick;
        }
        return farthest;
    }

    static float PushOf(int pad, GamepadButton button) => IsGamepadButtonDown(pad, button) ? 1 : 0;
}
