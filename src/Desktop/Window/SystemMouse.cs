namespace Quenvar.Desktop;

/// <summary>
/// Asks the system for presses of the left mouse button and notches of the wheel. raylib only knows once a frame whether the button is down and
/// how the wheel moved last, and misses what is over by then: taps on a touch pad, and any click while a frame takes long.
/// </summary>
abstract class SystemMouse
{
    static readonly SystemMouse? Mouse = Listen();

    protected int Presses { get; set; }

    /// <summary>Notches that the wheel was turned, positive away from the hand. Null where only raylib can tell.</summary>
    protected float? Notches { get; set; }

    /// <summary>What has happened since the last call, wherever the pointer was. Call it on the thread of the window.</summary>
    public static (int Presses, float? Notches) TakeNews()
    {
        if (Mouse is null) return default;
        Mouse.Hear();
        var news = (Mouse.Presses, Mouse.Notches);
        Mouse.Presses = 0;
        if (Mouse.Notches is not null) Mouse.Notches = 0;
        return news;
    }

    /// <summary>Adds the presses and notches that are new.</summary>
    protected abstract void Hear();

    /// <summary>Finds a way to hear the mouse on this system; null where there is none.</summary>
    static SystemMouse? Listen()
    {
        if (OperatingSystem.IsWindows()) return new WindowsMouse();
        return OperatingSystem.IsMacOS() ? new MacMouse() : X11Mouse.Open();
    }
}
