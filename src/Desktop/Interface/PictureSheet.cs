using System.Numerics;
using Quenvar.Engine;
using Raylib_cs;

namespace Quenvar.Desktop;

/// <summary>
/// The texture that holds all pictures of the interface, a cell for each. Grows with them and keeps what it has. Only a new cell's own smaller sizes
/// are made, so adding one costs the same however many there are.
/// </summary>
sealed unsafe class PictureSheet
{
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
    const int Side = CellImage.Side, Width = Pictures.Columns * Side;

    /// <summary>Sizes of a cell until its side can't be halved any more.</summary>
    static readonly int Sizes = BitOperations.TrailingZeroCount(Side) + 1;

    readonly uint _from = Rlgl.LoadFramebuffer(), _into = Rlgl.LoadFramebuffer();
    int _rows;

    public uint Id { get; private set; }

    /// <summary>Width and height in pixels.</summary>
    public Vector2 Size => new(Width, _rows * Side);

    /// <summary>Call it before pictures are put there.</summary>
    public void MakeRoom(int cells)
    {
        int rows = (cells + Pictures.Columns - 1) / Pictures.Columns;
        if (rows <= _rows) return;
        rows = Math.Max(rows, _rows + _rows / 2);
        uint larger = Load(Width, rows * Side);
        for (int size = 0; size < Sizes; size++)
        {
            Attach(_into, larger, size);
            Rlgl.EnableFramebuffer(_into);
            Raylib.ClearBackground(Color.Blank);
            if (Id == 0) continue;
            Attach(_from, Id, size);
            Blit.Copy(_from, _into, Width >> size, _rows * Side >> size, Blit.Colours);
        }
        Rlgl.DisableFramebuffer();
        if (Id != 0) Rlgl.UnloadTexture(Id);
        Id = larger;
        _rows = rows;
    }

    public void Put(int cell, byte[] colours)
    {
        uint texture;
        fixed (byte* data = colours) texture = Rlgl.LoadTexture(data, Side, Side, Format, 1);
        int x = cell % Pictures.Columns * Side, y = cell / Pictures.Columns * Side, sizes;
        Rlgl.GenTextureMipmaps(texture, Side, Side, Format, &sizes);
        for (int size = 0; size < Sizes; size++)
        {
            Attach(_from, texture, size);
            Attach(_into, Id, size);
            Blit.Copy(_from, _into, Side >> size, Side >> size, Blit.Colours, x >> size, y >> size);
        }
        Rlgl.DisableFramebuffer();
        Rlgl.UnloadTexture(texture);
    }

    static void Attach(uint target, uint texture, int size) =>
        Rlgl.FramebufferAttach(target, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, size);

    /// <summary>With room for all smaller sizes, which it must have to be shown small.</summary>
    static uint Load(int width, int height)
    {
        int sizes = BitOperations.Log2((uint)Math.Max(width, height)) + 1;
        var texture = new Texture2D { Id = Rlgl.LoadTexture(null, width, height, Format, sizes), Width = width, Height = height, Mipmaps = sizes };
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture.Id;
    }
}
