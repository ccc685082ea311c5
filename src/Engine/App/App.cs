using System.Reflection;

namespace Quenvar.Engine;

/// <summary>The life of the program: focus, minimising, quitting, and overlays that stop the game's time.</summary>
public static class App
{
#if DEBUG
    const bool WasBuiltForDebugging = true;
#else
    const bool WasBuiltForDebugging = false;
#endif

    static readonly Queue<IOverlay> WaitingOverlays = new();

    /// <summary>Whether the overlay has only just come. Saves that were put off are written then, as their clocks stand still.</summary>
    static bool s_isOverlayNew;

    static App() => Statics.OnReset(Reset);

    /// <summary>Raised when the window gained (true) or lost the focus. Losses can be repeated.</summary>
    public static event Action<bool>? OnFocusChanged;

    /// <summary>Raised when the window was minimised (true) or came back.</summary>
    public static event Action<bool>? OnMinimisedChanged;

    /// <summary>Raised again and again while the window is minimised and no frames run.</summary>
    public static event Action? OnMinimisedTick;

    /// <summary>Raised when the program ends; pending saves are written after all listeners have run.</summary>
    public static event Action? OnQuit;

    /// <summary>Raised after the listeners of <see cref="OnQuit"/>, which may still change what has to be saved.</summary>
    public static event Action? OnQuitDone;

    public static IHost? Host { get; set; }
    public static string ProductName { get; set; } = "Quenvar";
    public static string Version { get; } = Assembly.GetExecutingAssembly().GetName().Version!.ToString(3);

    /// <summary>This build's number among those of the same version.</summary>
    public static int BuildNumber { get; } = Assembly.GetExecutingAssembly().GetName().Version!.Revision;

    /// <summary>Whether the program is made for developers, who may tune the running game.</summary>
    public static bool IsDebugBuild { get; set; } = WasBuiltForDebugging;

    public static bool HasFocus { get; private set; } = true;
    public static bool IsMinimised { get; private set; }
    public static bool IsQuitting { get; private set; }

    /// <summary>What is shown instead of the game at the moment.</summary>
    public static IOverlay? Overlay { get; private set; }

    /// <summary>Stops every clock of the game from the next frame on, until the overlay ends. A second overlay waits for the first.</summary>
    public static void Suspend(IOverlay overlay)
    {
        WaitingOverlays.Enqueue(overlay);
        if (Overlay is null) ShowNextOverlay();
    }

    /// <summary>Opens a web page or starts a mail. Anything else is refused.</summary>
    public static bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            Log.Warning($"Not an address that may be opened: {address}");
            return false;
        }
        Host?.Open(uri);
        return Host is not null;
    }

    internal static void Install() => FrameLoop.AddWork(FramePhase.Suspended, AdvanceOverlay);

    /// <summary>The window tells here that it has gained or lost the focus.</summary>
    public static void SetFocus(bool hasFocus)
    {
        HasFocus = hasFocus;
        OnFocusChanged.Raise(hasFocus);
    }

    public static void SetMinimised(bool isMinimised)
    {
        if (isMinimised && HasFocus) SetFocus(false);
        IsMinimised = isMinimised;
        OnMinimisedChanged.Raise(isMinimised);
    }

    public static void TickMinimised() => OnMinimisedTick.Raise();

    /// <summary>Tells everybody that the program ends, then destroys the scenes.</summary>
    public static void Close()
    {
        if (IsQuitting) return;
        if (HasFocus) SetFocus(false);
        IsQuitting = true;
        OnQuit.Raise();
        OnQuitDone.Raise();
        Scenes.DestroyEverything();
    }

    static void AdvanceOverlay()
    {
        if (s_isOverlayNew) PendingSaves.FlushAll();
        s_isOverlayNew = false;
        bool goesOn = false;
        try { goesOn = Overlay!.Advance(FrameLoop.SuspendedDelta); }
        catch (Exception failure) { Log.Exception(failure, $"Overlay {Overlay}"); }
        if (!goesOn) ShowNextOverlay();
    }

    static void ShowNextOverlay()
    {
        Overlay = WaitingOverlays.TryDequeue(out var next) ? next : null;
        s_isOverlayNew = Overlay is not null;
        FrameLoop.IsSuspended = s_isOverlayNew;
    }

    static void Reset()
    {
        OnFocusChanged = null;
        OnMinimisedChanged = null;
        OnMinimisedTick = null;
        OnQuit = null;
        OnQuitDone = null;
        Host = null;
        IsDebugBuild = WasBuiltForDebugging;
        HasFocus = true;
        IsMinimised = false;
        IsQuitting = false;
        Overlay = null;
        WaitingOverlays.Clear();
    }
}
