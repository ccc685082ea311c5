namespace Quenvar.DevTools;

/// <summary>A layer of its own that isn't a window of the game: it closes on Escape, and nothing waits for that.</summary>
public class ToolSheet : Component
{
    /// <summary>What <see cref="Close"/> does instead of hiding the sheet.</summary>
    public Action? closeInstead;

    readonly Func<bool> _closer;

    public ToolSheet() => _closer = () =>
    {
        Close();
        return true;
    };

    /// <summary>Raised when the sheet is shown, for the first time or again.</summary>
    public event Action? onShown;

    /// <summary>Closes the sheet; called by its button.</summary>
    public void Close()
    {
        if (closeInstead is null) Object.Active = false;
        else closeInstead();
    }

    protected override void OnEnable()
    {
        Ui.AddCloser(_closer, isWindow: false);
        onShown.Raise();
    }

    protected override void OnDisable() => Ui.RemoveCloser(_closer);
}
