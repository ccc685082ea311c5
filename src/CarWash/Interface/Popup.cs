namespace _Game.Scripts.CarWashSystems.CarWashUtilities;

/// <summary>
/// Base of the popups of the car wash. Whoever owns one resolves it once, before it is first opened. While it is open, Escape closes it;
/// listeners hear when it comes and goes.
/// </summary>
public abstract class Popup : Component
{
    public event Action? onOpeningStarted, onOpeningCompleted, onClosingStarted, onClosingCompleted;

    public virtual bool IsOpen { get; set; }

    public abstract void ResolveDependencies(IPopupResolver popupResolver);

    /// <summary>Shows the popup at once, without moving it in.</summary>
    public abstract void SetOpen();

    public abstract void Open();

    public abstract void Close();

    /// <summary>Hides the popup at once, without moving it out.</summary>
    public abstract void SetClose();

    public void InvokeOnOpeningStarted()
    {
        ListenForEscape(true);
        onOpeningStarted.Raise();
    }

    public void InvokeOnOpeningCompleted() => onOpeningCompleted.Raise();

    public void InvokeOnClosingStarted()
    {
        ListenForEscape(false);
        onClosingStarted.Raise();
    }

    public void InvokeOnClosingCompleted() => onClosingCompleted.Raise();

    /// <summary>Lets Escape close the popup, or no longer. For popups that come or go without telling so.</summary>
    protected void ListenForEscape(bool isListening)
    {
        Ui.RemoveCloser(CloseByKey);
        if (isListening) Ui.AddCloser(CloseByKey);
    }

    protected override void OnDisable() => ListenForEscape(false);

    /// <summary>Closes the popup by key. False if it has to stay.</summary>
    protected virtual bool CloseByKey()
    {
        Close();
        return true;
    }
}
