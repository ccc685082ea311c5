/*
 * Turns pixels into textures with bilinear filtering and a chosen wrap mode; the overload for raw
 * bytes dresses them as an image and goes through the other one.
 */
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>Sends pictures to the graphics card, to be shown at any size.</summary>
static unsafe class Textures
{
    public static Texture2D Load(Image picture, TextureWrap wrap = TextureWrap.Clamp)
    {
        var texture = LoadTextureFromImage(picture);
        SetTextureFilter(texture, TextureFilter.Bilinear);
        SetTextureWrap(texture, wrap);
        return texture;
    }

    public static Texture2D Load(
        int width, int height, ReadOnlySpan<byte> pixels, TextureWrap wrap = TextureWrap.Clamp, PixelFormat format = PixelFormat.UncompressedR8G8B8A8)
    {
        // The bytes are pinned only during this call.
        fixed (byte* data = pixels) return Load(new Image { Data = data, Width = width, Height = height, Mipmaps = 1, Format = format }, wrap);
    }
}
