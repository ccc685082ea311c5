namespace Quenvar.Engine;

/// <summary>A push button.</summary>
public sealed class UiButton : UiControl
{
    public readonly WiredEvent onClick = new();

    double _restEnd;

    /// <summary>Seconds after a press in which another one is ignored, for a button that means something new by then.</summary>
    public float PauseAfterPress { get; set; }

    /// <summary>Does what a press would do; false if the button can't be used now.</summary>
    public bool TryPress()
    {
        if (!IsUsable || Clock.RealTime < _restEnd) return false;
        Use();
        return true;
    }

    protected override void Use()
    {
        if (Clock.RealTime < _restEnd) return;
        _restEnd = Clock.RealTime + PauseAfterPress;
        onClick.Raise();
    }
}
