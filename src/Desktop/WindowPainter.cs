using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>Puts the whole picture into the window: the world, then the interface.</summary>
sealed class WindowPainter : IDisposable
{
    /// <summary>Seconds that a frame spares for pictures that it shows for the first time: in play, and where none may be missing.</summary>
    const float PictureSeconds = 0.008f, AllPicturesSeconds = 30;

    readonly WorldPainter _world;
    readonly Backdrop _backdrop;
    readonly InterfacePainter _interface = new(Folders.Cache);

    public WindowPainter(RenderQuality quality)
    {
        _world = new(quality);
        _backdrop = new(_world);
        _world.DrawingPanels += _interface.DrawPanels;
    }

    public RenderQuality Quality
    {
        get => _world.Quality;
        set => _world.Quality = value;
    }

    /// <inheritdoc cref="IHost.TextureHalvings"/>
    public int TextureHalvings
    {
        get => _world.TextureHalvings;
        set => _world.TextureHalvings = value;
    }

    public int Triangles => _world.Triangles;

    /// <param name="waitsForPictures">Whether nothing may be missing. In play pictures that are new follow within a few frames.</param>
    public void Draw(bool waitsForPictures = false)
    {
        BeginDrawing();
        _interface.Prepare(waitsForPictures ? AllPicturesSeconds : PictureSeconds);
        int width = GetRenderWidth(), height = GetRenderHeight();
        _backdrop.Draw(width, height);
        _interface.DrawScreen(width, height);
    }

    /// <summary>Waits until the picture is really drawn, which graphics drivers put off.</summary>
    public static unsafe void WaitUntilDrawn() => MemFree(Rlgl.ReadScreenPixels(1, 1));

    /// <summary>Shows what was drawn, in step with the screen.</summary>
    public static void Show() => EndDrawing();

    /// <summary>Keeps the picture in a file. Call it between <see cref="Draw"/> and <see cref="Show"/>.</summary>
    public static void Save(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var picture = LoadImageFromScreen();
        bool isSaved = ExportImage(picture, path);
        UnloadImage(picture);
        if (!isSaved) Log.Error($"The picture {path} can't be written");
    }

    public void Dispose() => _world.Dispose();
}
