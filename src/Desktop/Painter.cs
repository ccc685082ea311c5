using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>Puts the whole picture into the window: the world, then the interface.</summary>
sealed class Painter : IDisposable
{
    /// <summary>What a frame spares for pictures that it shows for the first time.</summary>
    const float PictureSeconds = 0.008f, AllPicturesSeconds = 30;

    readonly WorldPainter _stage;
    readonly Backdrop _backdrop;
    readonly InterfacePainter _interface = new(Folders.Cache);

    public Painter(RenderQuality quality)
    {
        _stage = new(quality);
        _backdrop = new(_stage);
        _stage.DrawingPanels += _interface.DrawPanels;
    }

    public RenderQuality Quality
    {
        get => _stage.Quality;
        set => _stage.Quality = value;
    }

    /// <inheritdoc cref="IHost.TextureLimit"/>
    public int TextureLimit
    {
        get => _stage.TextureLimit;
        set => _stage.TextureLimit = value;
    }

    public int Triangles => _stage.Triangles;

    /// <param name="waits">Nothing may be missing. In play pictures that are new follow within a few frames.</param>
    public void Draw(bool waits = false)
    {
        BeginDrawing();
        _interface.Prepare(waits ? AllPicturesSeconds : PictureSeconds);
        int width = GetRenderWidth(), height = GetRenderHeight();
        _backdrop.Draw(width, height);
        _interface.DrawScreen(width, height);
    }

    /// <summary>Waits until the picture is really drawn, which graphics drivers put off.</summary>
    public static unsafe void Finish() => MemFree(Rlgl.ReadScreenPixels(1, 1));

    /// <summary>Shows what was drawn, in step with the screen.</summary>
    public static void Show() => EndDrawing();

    /// <summary>Between Draw and Show.</summary>
    public static void Save(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var picture = LoadImageFromScreen();
        bool isSaved = ExportImage(picture, path);
        UnloadImage(picture);
        if (!isSaved) Log.Error($"The picture {path} can't be written");
    }

    public void Dispose() => _stage.Dispose();
}
