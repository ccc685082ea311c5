using System.ComponentModel;
using System.Diagnostics;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>The window: opens wide, keeps its size and place, and tells the game what happens to it.</summary>
sealed class GameWindow : IHost, IDisposable
{
    public const string NoDriverMessage = "The window can't be opened: its graphics driver lacks OpenGL 3.3.";

    const int MinWidth = 270, MinHeight = 480;

    /// <summary>Pictures a second that a monitor shows if it doesn't say how many.</summary>
    const int UsualRefreshRate = 60;

    /// <summary>
    /// The monitor sets the pace. Where it doesn't, frames are limited to so many times what the fastest one shows: a limit at its own pace would get in
    /// its way, and some pictures would be shown twice.
    /// </summary>
    const float FrameLimitScale = 1.1f;

    /// <summary>A new window's size: how much of the screen it takes, and its width for each unit of its height.</summary>
    const float WindowShare = 0.75f, WidthScale = 16 / 9f;

    /// <summary>Seconds that a minimised window sleeps between looks at its state.</summary>
    const double MinimisedSleepSeconds = 0.1;

    /// <summary>Frames from one look at the monitor that the window fills to the next.</summary>
    const int FramesBetweenLooks = 30;

    static readonly (int Width, int Height)[] CommonSizes =
        [(640, 480), (800, 600), (1024, 768), (1280, 720), (1366, 768), (1600, 900), (1920, 1080), (2560, 1440), (3840, 2160)];

    volatile bool _isEnding, _isCalled;

    /// <summary>The monitor that the window fills, as it was at the last look.</summary>
    WindowBounds _filledMonitor;

    /// <summary>Whether the window is to fill the screen once there is something to see.</summary>
    bool _opensFullScreen;

    /// <summary>Opens a window that is hidden until it <see cref="Appear"/>s. Fails with one clear sentence where none can be opened.</summary>
    public GameWindow(string title, WindowBounds? bounds, bool fillsScreen = false)
    {
        _opensFullScreen = fillsScreen;
        using var display = Display.Open()
            ?? throw new WindowFailure("The window can't be opened: there is no X display. Where the desktop runs on Wayland, Xwayland brings one.");
        RaylibMessages.Listen();
        SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint | ConfigFlags.HiddenWindow);
        InitWindow(bounds?.Width ?? MinWidth, bounds?.Height ?? MinHeight, title);
        if (!IsWindowReady()) throw new WindowFailure(NoDriverMessage);
        SetExitKey(KeyboardKey.Null);
        SetWindowMinSize(MinWidth, MinHeight);
        SetTargetFPS((int)(Enumerable.Range(0, GetMonitorCount()).Select(GetMonitorRefreshRate).Append(UsualRefreshRate).Max() * FrameLimitScale));
        PlaceWindow(bounds);
        Screen.Resize(GetRenderWidth(), GetRenderHeight());
    }

    public string Clipboard
    {
        get => GetClipboardText_();
        set => SetClipboardText(value);
    }

    /// <summary>Size and place to open with next time; those of before while the window fills the screen.</summary>
    public WindowBounds Bounds { get; private set; }

    /// <summary>What draws into the window.</summary>
    public WindowPainter? Painter { get; set; }

    /// <summary>Whether somebody has chosen the picture's size by hand.</summary>
    public bool IsScaleFixed { get; private set; }

    public float PictureScale
    {
        get => Painter?.Quality.PixelScale ?? 1;
        set
        {
            IsScaleFixed = true;
            if (Painter is not null) Painter.Quality = Painter.Quality with { PixelScale = value };
        }
    }

    public int TextureHalvings
    {
        get => Painter?.TextureHalvings ?? 0;
        set
        {
            if (Painter is not null) Painter.TextureHalvings = value;
        }
    }

    public IReadOnlyList<(int Width, int Height)> Resolutions
    {
        get
        {
            int monitor = GetCurrentMonitor();
            int width = GetMonitorWidth(monitor), height = GetMonitorHeight(monitor);
            return [.. CommonSizes.Where(size => size.Width < width && size.Height < height), (width, height)];
        }
    }

    static IEnumerable<WindowBounds> Monitors => Enumerable.Range(0, GetMonitorCount()).Select(FindMonitor);

    /// <summary>Whether the window has appeared.</summary>
    public bool IsVisible => !IsWindowState(ConfigFlags.HiddenWindow);

    public bool FillsScreen
    {
        get => _opensFullScreen || IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (FillsScreen != value) ToggleFullScreen();
        }
    }

    /// <summary>Places the window like a new one if its monitor has gone or is smaller now: its edges couldn't be reached.</summary>
    public void FitMonitors()
    {
        if (!Monitors.Any(Bounds.FitsOn)) PlaceWindow(null);
    }

    /// <summary>Shows the window. Call it when there is something to see, before that is shown.</summary>
    public void Appear()
    {
        if (IsVisible) return;
        ClearWindowState(ConfigFlags.HiddenWindow);
        if (_opensFullScreen) ToggleFullScreen();
        _opensFullScreen = false;
    }

    /// <summary>Runs frames until the window is closed or the game asks for the end.</summary>
    public void Run(Action runFrame)
    {
        while (!_isEnding && !WindowShouldClose())
        {
            if (_isCalled) BringToFront();
            if (IsWindowMinimized())
            {
                SleepMinimised();
                continue;
            }
            if (IsVisible) UpdateFocus();
            UpdateSize();
            runFrame();
            if (Input.IsPressed(Key.F11) || (Input.IsHeld(Key.Alt) && Input.IsPressed(Key.Enter))) FillsScreen = !FillsScreen;
        }
        _isEnding = true;
    }

    /// <summary>Hands an address to the system's opener, as one argument that never passes through a shell.</summary>
    public void Open(Uri address)
    {
        var opener = new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open") { ArgumentList = { address.AbsoluteUri } };
        if (OperatingSystem.IsWindows()) opener = new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true };
        try { Process.Start(opener)?.Dispose(); }
        catch (Exception failure) { Log.Exception(failure, $"Opening {address}"); }
    }

    /// <summary>Shows a message on the desktop, if that knows the command. The words are arguments and never pass through a shell.</summary>
    public void Notify(string title, string text)
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            Process.Start(new ProcessStartInfo("notify-send")
            {
                ArgumentList = { $"--app-name={App.ProductName}", "--", title, text },
            })?.Dispose();
        }
        catch (Win32Exception) { Log.Info($"There is no notify-send to show: {title}"); }
    }

    void ToggleFullScreen()
    {
        _filledMonitor = FindMonitor(GetCurrentMonitor());
        ToggleBorderlessWindowed();
        // Such a window starts above all others, and would hide whatever the player changes to.
        ClearWindowState(ConfigFlags.TopmostWindow);
        if (!FillsScreen) FitMonitors();
    }

    public void SetResolution(int width, int height, bool fillsScreen)
    {
        FillsScreen = fillsScreen;
        if (fillsScreen) return;
        int monitor = GetCurrentMonitor();
        SetWindowSize(Math.Clamp(width, MinWidth, Math.Max(MinWidth, GetMonitorWidth(monitor))),
            Math.Clamp(height, MinHeight, Math.Max(MinHeight, GetMonitorHeight(monitor))));
    }

    /// <summary>Puts the window before all others, from any thread. False if it is about to close.</summary>
    public bool ComeToFront()
    {
        _isCalled = true;
        return !_isEnding;
    }

    /// <summary>Ends the loop after this frame; any thread may call it.</summary>
    public void Quit() => _isEnding = true;

    public void Dispose() => CloseWindow();

    void PlaceWindow(WindowBounds? bounds)
    {
        if (bounds is { } last && Monitors.Any(last.IsSeenOn))
        {
            SetWindowPosition(last.X, last.Y);
            Bounds = last;
            return;
        }
        var main = FindMonitor(0);
        float exactWidth = MathF.Min(main.Width, main.Height * WidthScale) * WindowShare;
        int width = (int)exactWidth, height = Math.Max(MinHeight, (int)(exactWidth / WidthScale));
        Bounds = new(main.X + (main.Width - width) / 2, main.Y + (main.Height - height) / 2, width, height);
        SetWindowSize(width, height);
        SetWindowPosition(Bounds.X, Bounds.Y);
    }

    static WindowBounds FindMonitor(int number)
    {
        var corner = GetMonitorPosition(number);
        return new((int)corner.X, (int)corner.Y, GetMonitorWidth(number), GetMonitorHeight(number));
    }

    void BringToFront()
    {
        _isCalled = false;
        if (IsWindowMinimized()) RestoreWindow();
        SetWindowFocused();
    }

    void SleepMinimised()
    {
        if (!App.IsMinimised) App.SetMinimised(true);
        WaitTime(MinimisedSleepSeconds);
        PollInputEvents();
        Clock.Skip();
        App.TickMinimised();
        if (IsWindowMinimized()) return;
        _ = SystemMouse.TakeNews(); // those were for others
        App.SetMinimised(false);
    }

    void UpdateFocus()
    {
        bool hasFocus = IsWindowFocused();
        if (hasFocus != App.HasFocus) App.SetFocus(hasFocus);
    }

    void UpdateSize()
    {
        Screen.Resize(GetRenderWidth(), GetRenderHeight());
        if (IsWindowState(ConfigFlags.BorderlessWindowMode))
        {
            if (Clock.Frame % FramesBetweenLooks == 0) FollowMonitor();
            return;
        }
        var position = GetWindowPosition();
        Bounds = new((int)position.X, (int)position.Y, GetScreenWidth(), GetScreenHeight());
    }

    /// <summary>Fills the monitor anew after that was turned, unplugged or given another size. No system does that by itself.</summary>
    void FollowMonitor()
    {
        var monitor = FindMonitor(GetCurrentMonitor());
        if (monitor == _filledMonitor || monitor.Width == 0) return; // there may be none for a moment
        _filledMonitor = monitor;
        SetWindowPosition(monitor.X, monitor.Y);
        SetWindowSize(monitor.Width, monitor.Height);
    }
}
