using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>
/// Draws the world behind the interface: live, or as one blurred picture for as long as a window stops time. The still one costs next to
/// nothing.
/// </summary>
sealed unsafe class Backdrop(WorldPainter world)
{
    /// <summary>How many spots the longer side of the still picture keeps, and how far these are grown.</summary>
    const int Spots = 96, Growth = 4;

    const float FadeSeconds = 0.25f;

    static readonly Vector4 Tint = ((Rgba)0x7E86C6).ToVector();

    Texture2D _still;
    (int Width, int Height) _window;
    float _age;

    /// <summary>Draws the world, live or still. Call it between BeginDrawing and EndDrawing, before the interface.</summary>
    public void Draw(int width, int height)
    {
        if (!StillBackdrop.IsWanted)
        {
            Drop();
            _age = 0;
            world.Draw(width, height);
            return;
        }
        if (_window != (width, height)) Drop();
        if (_still.Id == 0)
        {
            world.Draw(width, height);
            _still = Take(width, height);
            _window = (width, height);
        }
        _age += Clock.RealDelta;
        var tint = Vector4.Lerp(Vector4.One, Tint, Math.Clamp(_age / FadeSeconds, 0, 1)) * 255;
        DrawTexturePro(_still, new(0, 0, _still.Width, _still.Height), new(0, 0, width, height),
            Vector2.Zero, 0, new Color((byte)tint.X, (byte)tint.Y, (byte)tint.Z, (byte)255));
    }

    void Drop()
    {
        if (_still.Id != 0) UnloadTexture(_still);
        _still = default;
    }

    /// <summary>Takes a still picture of the world. Shrinking it to a few pixels and growing it smoothly blurs it without stripes.</summary>
    static Texture2D Take(int width, int height)
    {
        byte* pixels = Rlgl.ReadScreenPixels(width, height);
        int longer = Math.Max(width, height), columns = Math.Max(1, width * Spots / longer), rows = Math.Max(1, height * Spots / longer);
        var small = GenImageColor(columns, rows, Color.Black);
        for (int i = 0; i < columns * rows; i++)
        {
            int column = i % columns, row = i / columns;
            ((Color*)small.Data)[i] = Mean(pixels, width, column * width / columns,
                (column + 1) * width / columns, row * height / rows, (row + 1) * height / rows);
        }
        MemFree(pixels);
        ImageResize(ref small, columns * Growth, rows * Growth);
        var texture = Textures.Load(small);
        UnloadImage(small);
        return texture;
    }

    static Color Mean(byte* pixels, int width, int left, int right, int top, int bottom)
    {
        int red = 0, green = 0, blue = 0, count = Math.Max(1, (right - left) * (bottom - top));
        for (int y = top; y < bottom; y++)
            for (int at = (y * width + left) * 4; at < (y * width + right) * 4; at += 4)
                (red, green, blue) = (red + pixels[at], green + pixels[at + 1], blue + pixels[at + 2]);
        return new((byte)(red / count), (byte)(green / count), (byte)(blue / count), (byte)255);
    }
}
