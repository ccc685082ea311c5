namespace Quenvar.Desktop;

/// <summary>
/// The textures that hold all pictures of the interface, a cell for each: the rows of one long sheet. They repeat downwards, so that places on the
/// sheet hold on each of them. Rows come with the pictures; adding a picture costs the same however many there are.
/// </summary>
sealed unsafe class PictureSheet
{
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
    const int Side = PictureCell.Side, Width = Pictures.ColumnCount * Side, BytesPerPixel = 4;

    /// <summary>How many sizes a cell has until its side can't be halved any more.</summary>
    static readonly int MipLevelsPerCell = BitOperations.TrailingZeroCount(Side) + 1;

    readonly uint _cellTarget = Rlgl.LoadFramebuffer(), _rowTarget = Rlgl.LoadFramebuffer();
    readonly List<uint> _rows = [];

    /// <summary>Size of a row in pixels.</summary>
    public static Vector2 RowSize => new(Width, Side);

    /// <summary>The texture of a row, which is made if need be.</summary>
    public uint GetRow(int number)
    {
        while (_rows.Count <= number) _rows.Add(CreateRow());
        return _rows[number];
    }

    public void Put(int cell, byte[] colours)
    {
        uint row = GetRow(cell / Pictures.ColumnCount), texture;
        fixed (byte* data = colours) texture = Rlgl.LoadTexture(data, Side, Side, Format, 1);
        int x = cell % Pictures.ColumnCount * Side, sizes;
        Rlgl.GenTextureMipmaps(texture, Side, Side, Format, &sizes);
        for (int size = 0; size < MipLevelsPerCell; size++)
        {
            Attach(_cellTarget, texture, size);
            Attach(_rowTarget, row, size);
            RenderTargetCopier.Copy(_cellTarget, _rowTarget, Side >> size, Side >> size, x >> size);
        }
        Rlgl.DisableFramebuffer();
        Rlgl.UnloadTexture(texture);
    }

    /// <summary>
    /// Makes a blank row with room for all smaller sizes, which it must have to be shown small. It is sent blank rather than cleared as a target:
    /// a software renderer may remember that for good, and wait until all is drawn whenever it meets the texture again.
    /// </summary>
    uint CreateRow()
    {
        int sizes = BitOperations.Log2(Width) + 1;
        var row = new Texture2D { Width = Width, Height = Side, Mipmaps = sizes };
        fixed (byte* blank = new byte[Width * Side * BytesPerPixel * 2]) row.Id = Rlgl.LoadTexture(blank, Width, Side, Format, sizes);
        Raylib.SetTextureFilter(row, TextureFilter.Trilinear);
        Raylib.SetTextureWrap(row, TextureWrap.Repeat);
        return row.Id;
    }

    static void Attach(uint target, uint texture, int sizeIndex) =>
        Rlgl.FramebufferAttach(target, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, sizeIndex);
}
