using System.Runtime.InteropServices;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>
/// The textures behind painted surfaces: a layer for each, patterns that several may share, and one picture of grime for all. Sent when first
/// shown, then only the rows that were painted; removed when nothing has shown them for a while.
/// </summary>
sealed unsafe class SurfaceTextures : IDisposable
{
    /// <summary>Slot 0 holds the shadows.</summary>
    public const int LayerSlot = 1, PatternSlot = 2, GrimeSlot = 3;

    const int TidyEvery = 600, KeepFor = 3600;

    readonly Dictionary<object, (Texture2D Texture, int UsedIn)> _textures = [];
    readonly Task<byte[]> _painting = Task.Run(Grime.Paint);
    Texture2D _grime;
    int _frame;

    /// <summary>Brings a surface's textures up to date and puts them where the shader looks for them.</summary>
    public void Read(Surface surface)
    {
        if (_grime.Id == 0) _grime = Load(GrimeSlot, Grime.Side, Grime.Side, _painting.Result, TextureWrap.Repeat);
        ShaderProgram.Read(_grime.Id, GrimeSlot);
        if (surface.Pattern is { } pattern) ShaderProgram.Read(Find(pattern, LoadPattern), PatternSlot);
        ReadLayer(surface.Layer);
        Rlgl.ActiveTextureSlot(0);
    }

    /// <summary>Call after each frame.</summary>
    public void Tidy()
    {
        if (++_frame % TidyEvery != 0) return;
        foreach (var (source, (texture, usedIn)) in _textures)
        {
            if (_frame - usedIn < KeepFor) continue;
            UnloadTexture(texture);
            _textures.Remove(source);
        }
    }

    public void Dispose()
    {
        foreach (var (texture, _) in _textures.Values) UnloadTexture(texture);
        if (_grime.Id != 0) UnloadTexture(_grime);
    }

    void ReadLayer(PaintLayer layer)
    {
        var (from, rows) = layer.TakeChanges().GetOffsetAndLength(layer.Rows);
        bool isNew = !_textures.ContainsKey(layer);
        uint texture = Find(layer, LoadLayer);
        ShaderProgram.Read(texture, LayerSlot);
        if (rows == 0 || isNew) return;
        fixed (byte* data = layer.Cells[(from * layer.Columns * PaintLayer.Looks)..])
            Rlgl.UpdateTexture(texture, 0, from, layer.Columns, rows, PixelFormat.UncompressedR8G8B8A8, data);
    }

    uint Find<T>(T source, Func<T, Texture2D> load) where T : notnull
    {
        var texture = _textures.TryGetValue(source, out var known) ? known.Texture : load(source);
        _textures[source] = (texture, _frame);
        return texture.Id;
    }

    static Texture2D LoadLayer(PaintLayer layer) => Load(LayerSlot, layer.Columns, layer.Rows, layer.Cells, TextureWrap.Clamp);

    static Texture2D LoadPattern(PixelSource pattern) =>
        Load(PatternSlot, pattern.Width, pattern.Height, MemoryMarshal.AsBytes(pattern.Paint().AsSpan()), TextureWrap.Clamp);

    static Texture2D Load(int slot, int width, int height, ReadOnlySpan<byte> pixels, TextureWrap wrap)
    {
        Rlgl.ActiveTextureSlot(slot);
        fixed (byte* data = pixels)
        {
            var picture = new Image { Data = data, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            var texture = LoadTextureFromImage(picture);
            SetTextureFilter(texture, TextureFilter.Bilinear);
            SetTextureWrap(texture, wrap);
            return texture;
        }
    }
}
