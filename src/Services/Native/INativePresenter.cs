namespace Quenvar.Services;

/// <summary>Shows dialogs of the native side one after the other while the game is suspended.</summary>
public interface INativePresenter
{
    /// <summary>Shows a dialog and answers once, when its button was pressed.</summary>
    void Show(NativeDialog dialog, Action pressed);
}
