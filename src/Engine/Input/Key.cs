namespace Quenvar.Engine;

/// <summary>The keys that the game knows.</summary>
public enum Key
{
    W, A, S, D, Up, Left, Down, Right,
    Space, Enter, Escape, Tab, Backspace, Delete, Home, End,
    Shift, Control, Alt,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}
