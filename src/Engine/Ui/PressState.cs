namespace Quenvar.Engine;

/// <summary>What the control that an element belongs to wants its looks to tell.</summary>
public enum PressState
{
    Up,

    /// <summary>The control is pressed: its face sinks onto its lip.</summary>
    Down,

    /// <summary>The owner moves the whole pressed element down, so only the lip shortens.</summary>
    Lowered,
    Off,
}
