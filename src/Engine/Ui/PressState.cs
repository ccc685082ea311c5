namespace Quenvar.Engine;

/// <summary>What the control that an element belongs to wants its looks to tell.</summary>
public enum PressState
{
    Up,

    /// <summary>The control is pressed: its face sinks onto its lip.</summary>
    Down,

    /// <summary>The owner moves the whole pressed element down, so only the lip shortens.</summary>
    Lowered,

    /// <summary>The control can't be used: it and all that lies on it have turned to stone.</summary>
    Off,
}
