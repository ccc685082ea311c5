namespace Quenvar.Desktop;

/// <summary>Where a window or a monitor lies on the desktop, and how large it is.</summary>
public readonly record struct WindowBounds(int X, int Y, int Width, int Height)
{
    /// <summary>What a common phone shows: the size for pictures and measurements.</summary>
    public static readonly WindowBounds Phone = new(0, 0, 720, 1280);

    /// <summary>Whether any of the window shows on a monitor.</summary>
    public bool IsSeenOn(WindowBounds monitor) =>
        X < monitor.X + monitor.Width && Y < monitor.Y + monitor.Height && X + Width > monitor.X && Y + Height > monitor.Y;

    /// <summary>Whether the window shows on a monitor and isn't larger than that.</summary>
    public bool FitsOn(WindowBounds monitor) => IsSeenOn(monitor) && Width <= monitor.Width && Height <= monitor.Height;
}
