namespace Quenvar.Desktop;

/// <summary>Takes pictures of a game that runs without a window, through a window that nobody sees.</summary>
public sealed class OffscreenCamera : IDisposable
{
    readonly GameWindow _window;
    readonly Painter _painter;

    public OffscreenCamera(WindowPlace? place = null)
    {
        _window = new("Camera", place ?? WindowPlace.Phone);
        _painter = new(RenderQuality.Normal);
    }

    /// <summary>Draws the present moment and keeps the picture in a file.</summary>
    public void Take(string path)
    {
        // Letters and icons that are new are painted while the first picture is drawn.
        _painter.Draw(waitsForPictures: true);
        Painter.Show();
        _painter.Draw(waitsForPictures: true);
        Painter.Save(path);
        Painter.Show();
    }

    public void Dispose()
    {
        _painter.Dispose();
        _window.Dispose();
    }
}
