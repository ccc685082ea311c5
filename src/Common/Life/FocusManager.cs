namespace PlovikStudio.Managers;

/// <summary>Says in one event that the player turns away: focus lost, window minimised or program ended. Lives in the managers scene.</summary>
public sealed class FocusManager : Component
{
    static FocusManager() => Statics.OnReset(() => onApplicationUnfocused = null);

    public static event Action? onApplicationUnfocused;

    protected override void OnCreate()
    {
        App.OnFocusChanged += OnFocus;
        App.OnMinimisedChanged += OnMinimised;
        App.OnQuit += OnQuit;
    }

    protected override void OnDestroy()
    {
        App.OnFocusChanged -= OnFocus;
        App.OnMinimisedChanged -= OnMinimised;
        App.OnQuit -= OnQuit;
    }

    static void OnFocus(bool hasFocus)
    {
        if (!hasFocus) onApplicationUnfocused.Raise();
    }

    static void OnMinimised(bool isMinimised)
    {
        if (isMinimised) onApplicationUnfocused.Raise();
    }

    static void OnQuit() => onApplicationUnfocused.Raise();
}
