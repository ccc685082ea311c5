namespace Quenvar.Desktop;

/// <summary>Takes pictures of a game that runs without a window, through a window that nobody sees.</summary>
public sealed class OffscreenCamera : IDisposable
{
    readonly GameWindow _window;
    readonly WindowPainter _painter;

    public OffscreenCamera(WindowBounds? bounds = null)
    {
        _window = new("Camera", bounds ?? WindowBounds.Phone);
        _painter = new(RenderQuality.Normal);
    }

    /// <summary>Draws the present moment and keeps the picture in a file.</summary>
    public void TakePicture(string path)
    {
        // Letters and icons that are new are painted while the first picture is drawn.
        _painter.Draw(waitsForPictures: true);
        WindowPainter.Show();
        _painter.Draw(waitsForPictures: true);
        WindowPainter.Save(path);
        WindowPainter.Show();
    }

    public void Dispose()
    {
        _painter.Dispose();
        _window.Dispose();
    }
}
