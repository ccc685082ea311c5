namespace Quenvar.Engine;

/// <summary>A push button.</summary>
public sealed class UiButton : UiControl
{
    public readonly WiredEvent onClick = new();

    /// <summary>Does what a press would do; false if the button can't be used now.</summary>
    public bool TryPress()
    {
        if (!IsUsable) return false;
        onClick.Raise();
        return true;
    }

    protected override void Use() => onClick.Raise();
}
