namespace Quenvar.DevTools;

/// <summary>A layer of its own that isn't a window of the game: it closes on Escape, and nothing waits for that.</summary>
public class ToolSheet : Component
{
    /// <summary>In place of hiding it.</summary>
    public Action? close;

    readonly Func<bool> _closer;

    public ToolSheet() => _closer = () =>
    {
        Close();
        return true;
    };

    /// <summary>It comes, for the first time or again.</summary>
    public event Action? onShown;

    /// <summary>Bound to the way out.</summary>
    public void Close()
    {
        if (close is null) Object.Active = false;
        else close();
    }

    protected override void OnEnable()
    {
        Ui.AddCloser(_closer, isWindow: false);
        onShown.Raise();
    }

    protected override void OnDisable() => Ui.RemoveCloser(_closer);
}
