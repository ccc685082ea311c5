using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>
/// Draws the world behind the interface: live, or as one blurred picture for as long as a window stops time. The still one costs next to nothing.
/// </summary>
sealed unsafe class Backdrop(WorldPainter world)
{
    /// <summary>How many spots the longer side of the still picture keeps, and how far these are grown.</summary>
    const int SpotsOnLongerSide = 96, GrowthScale = 4;

    const float FadeSeconds = 0.25f;

    static readonly Vector4 Tint = ((Rgba)0x7E86C6).ToVector();

    Texture2D _stillPicture;
    (int Width, int Height) _windowSize;
    float _stillSeconds;

    /// <summary>Draws the world, live or still. Call it between BeginDrawing and EndDrawing, before the interface.</summary>
    public void Draw(int width, int height)
    {
        if (!StillBackdrop.IsWanted)
        {
            DropStillPicture();
            _stillSeconds = 0;
            world.Draw(width, height);
            return;
        }
        if (_windowSize != (width, height)) DropStillPicture();
        if (_stillPicture.Id == 0)
        {
            world.Draw(width, height);
            _stillPicture = TakeStillPicture(width, height);
            _windowSize = (width, height);
        }
        _stillSeconds += Clock.RealDelta;
        var tint = Vector4.Lerp(Vector4.One, Tint, Math.Clamp(_stillSeconds / FadeSeconds, 0, 1)) * 255;
        DrawTexturePro(_stillPicture, new(0, 0, _stillPicture.Width, _stillPicture.Height), new(0, 0, width, height),
            Vector2.Zero, 0, new Color((byte)tint.X, (byte)tint.Y, (byte)tint.Z, (byte)255));
    }

    void DropStillPicture()
    {
        if (_stillPicture.Id != 0) UnloadTexture(_stillPicture);
        _stillPicture = default;
    }

    /// <summary>Takes a still picture of the world. Shrinking it to a few pixels and growing it smoothly blurs it without stripes.</summary>
    static Texture2D TakeStillPicture(int width, int height)
    {
        byte* pixels = Rlgl.ReadScreenPixels(width, height);
        int longerSide = Math.Max(width, height);
        int columns = Math.Max(1, width * SpotsOnLongerSide / longerSide), rows = Math.Max(1, height * SpotsOnLongerSide / longerSide);
        var smallPicture = GenImageColor(columns, rows, Color.Black);
        for (int i = 0; i < columns * rows; i++)
        {
            int column = i % columns, row = i / columns;
            ((Color*)smallPicture.Data)[i] = MeanColour(pixels, width,
                column * width / columns, (column + 1) * width / columns, row * height / rows, (row + 1) * height / rows);
        }
        MemFree(pixels);
        ImageResize(ref smallPicture, columns * GrowthScale, rows * GrowthScale);
        var texture = Textures.Load(smallPicture);
        UnloadImage(smallPicture);
        return texture;
    }

    static Color MeanColour(byte* pixels, int width, int left, int right, int top, int bottom)
    {
        int red = 0, green = 0, blue = 0, count = Math.Max(1, (right - left) * (bottom - top));
        for (int y = top; y < bottom; y++)
            for (int at = (y * width + left) * 4; at < (y * width + right) * 4; at += 4)
            {
                red += pixels[at];
                green += pixels[at + 1];
                blue += pixels[at + 2];
            }
        return new((byte)(red / count), (byte)(green / count), (byte)(blue / count), (byte)255);
    }
}
