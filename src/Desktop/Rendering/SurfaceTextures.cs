using System.Runtime.InteropServices;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>
/// The textures behind painted surfaces: a layer for each, patterns that several may share, and one picture of grime for all. Sent when first
/// shown, then only the rows that were painted; removed when nothing has shown them for a while.
/// </summary>
sealed unsafe class SurfaceTextures : IDisposable
{
    /// <summary>Where the shader finds a surface's textures. Slot 0 holds the shadows.</summary>
    public const int LayerSlot = 1, PatternSlot = 2, GrimeSlot = 3;

    readonly GpuCache<PaintLayer, Texture2D> _layers = new(LoadLayer, UnloadTexture);
    readonly GpuCache<PixelSource, Texture2D> _patterns = new(LoadPattern, UnloadTexture);
    readonly Task<byte[]> _grimePainting = Task.Run(Grime.Paint);
    Texture2D _grime;

    /// <summary>Brings a surface's textures up to date and puts them where the shader looks for them.</summary>
    public void BindTextures(Surface surface)
    {
        if (_grime.Id == 0) _grime = Load(GrimeSlot, Grime.Side, Grime.Side, _grimePainting.Result, TextureWrap.Repeat);
        ShaderProgram.BindTexture(_grime.Id, GrimeSlot);
        if (surface.Pattern is { } pattern) ShaderProgram.BindTexture(_patterns.Of(pattern).Id, PatternSlot);
        BindLayer(surface.Layer);
        Rlgl.ActiveTextureSlot(0);
    }

    /// <summary>Removes textures that nothing has shown for a while. Call it after each frame.</summary>
    public void Tidy()
    {
        _layers.Tidy();
        _patterns.Tidy();
    }

    public void Dispose()
    {
        _layers.Dispose();
        _patterns.Dispose();
        if (_grime.Id != 0) UnloadTexture(_grime);
    }

    void BindLayer(PaintLayer layer)
    {
        var (from, rows) = layer.TakeChanges().GetOffsetAndLength(layer.Rows);
        uint texture = _layers.Of(layer, out bool isNew).Id;
        ShaderProgram.BindTexture(texture, LayerSlot);
        if (rows == 0 || isNew) return;
        fixed (byte* data = layer.Cells[(from * layer.Columns * PaintLayer.LookCount)..])
            Rlgl.UpdateTexture(texture, 0, from, layer.Columns, rows, PixelFormat.UncompressedR8G8B8A8, data);
    }

    static Texture2D LoadLayer(PaintLayer layer) => Load(LayerSlot, layer.Columns, layer.Rows, layer.Cells);

    static Texture2D LoadPattern(PixelSource pattern) =>
        Load(PatternSlot, pattern.Width, pattern.Height, MemoryMarshal.AsBytes(pattern.Paint().AsSpan()));

    /// <summary>Sends a texture. Loading empties the slot that is active, so it takes the texture's own.</summary>
    static Texture2D Load(int slot, int width, int height, ReadOnlySpan<byte> pixels, TextureWrap wrap = TextureWrap.Clamp)
    {
        Rlgl.ActiveTextureSlot(slot);
        return Textures.Load(width, height, pixels, wrap);
    }
}
