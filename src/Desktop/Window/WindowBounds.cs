namespace Quenvar.Desktop;

/// <summary>Where a window stands on the screen, and how large it is.</summary>
public readonly record struct WindowBounds(int X, int Y, int Width, int Height)
{
    /// <summary>What a common phone shows: the size for pictures and measurements.</summary>
    public static readonly WindowBounds Phone = new(0, 0, 720, 1280);

    /// <summary>Whether any of the window shows on a screen of this size.</summary>
    public bool IsSeenOn(int screenWidth, int screenHeight) => X < screenWidth && Y < screenHeight && X + Width > 0 && Y + Height > 0;
}
