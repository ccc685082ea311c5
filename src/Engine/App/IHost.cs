namespace Quenvar.Engine;

/// <summary>What the program needs from the system it runs on. The window provides it; without one, requests are only noted.</summary>
public interface IHost
{
    string Clipboard { get; set; }

    /// <summary>Hands an address to the system's own opener.</summary>
    void Open(Uri address);

    /// <summary>Shows a short message on the desktop, outside the window.</summary>
    void Notify(string title, string text);

    /// <summary>Sizes that suit the screen the window is on, the smallest first.</summary>
    IReadOnlyList<(int Width, int Height)> Resolutions => [];

    /// <summary>Pixels drawn for each pixel of the window, along each side.</summary>
    float PictureScale { get => 1; set { } }

    /// <summary>How often textures of the world are halved before they are drawn.</summary>
    int TextureHalvings { get => 0; set { } }

    /// <summary>Whether the game fills the screen, not just a window.</summary>
    bool FillsScreen { get => false; set { } }

    /// <summary>Kept between the smallest window that there may be and the screen.</summary>
    void SetResolution(int width, int height, bool fillsScreen) { }

    /// <summary>Ends the frame loop after this frame.</summary>
    void Quit();
}
