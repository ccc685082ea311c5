namespace PlovikStudio.Utilities;

/// <summary>Whether the player has the game before him. Start-up sets it going; notifications listen.</summary>
public static class ApplicationBehaviour
{
    public enum State { Unknown, Foreground, Background, Quit }

    static ApplicationBehaviour() => Statics.OnReset(() =>
    {
        CurrentState = State.Foreground;
        OpenCount = 0;
        OnApplicationStateChangeEvent = null;
    });

    /// <summary>Raised when the player leaves the game or comes back, maybe twice with the same state. Quitting is heard as Background.</summary>
    public static event Action<State>? OnApplicationStateChangeEvent;

    /// <summary>Whether the game is in front, in the background or quitting. Setting it tells nobody.</summary>
    public static State CurrentState { get; set; } = State.Foreground;

    /// <summary>How often the game was started, this time included.</summary>
    public static int OpenCount { get; set; }

    public static bool IsPaused
    {
        set
        {
            CurrentState = value ? State.Background : State.Foreground;
            OnApplicationStateChangeEvent.Raise(CurrentState);
        }
    }

    /// <summary>Begins to watch the window. Called once, when the first scene is there.</summary>
    public static void Init()
    {
        App.OnFocusChanged += hasFocus => IsPaused = !hasFocus;
        App.OnQuit += () =>
        {
            IsPaused = true;
            CurrentState = State.Quit;
        };
        OnApplicationStateChangeEvent.Raise(CurrentState);
    }
}
