using System.Numerics;
using Quenvar.Engine;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>Draws lists of marks, each with one instanced call. Owned by the <see cref="InterfacePainter"/>; needs an open window.</summary>
sealed unsafe class CanvasPainter
{
    const int GlFloat = 0x1406, GlUnsignedByte = 0x1401, Vectors = 6, Colours = 4;

    readonly Shader _shader = LoadShaderFromMemory(CanvasShader.Vertex, CanvasShader.Fragment);
    readonly uint _layout = Rlgl.LoadVertexArray();
    readonly Sheets _sheets;
    readonly int _view, _grain;
    uint _buffer;
    int _capacity;

    /// <param name="cacheFolder">Where photographed pictures are kept for the next start.</param>
    public CanvasPainter(string cacheFolder)
    {
        _sheets = new(cacheFolder);
        (_view, _grain) = (GetShaderLocation(_shader, "view"), GetShaderLocation(_shader, "grain"));
        int distances = 0, pictures = 1;
        Rlgl.EnableShader(_shader.Id);
        Rlgl.SetUniform(GetShaderLocation(_shader, "distances"), &distances, (int)ShaderUniformDataType.Int, 1);
        Rlgl.SetUniform(GetShaderLocation(_shader, "pictures"), &pictures, (int)ShaderUniformDataType.Int, 1);
        Rlgl.DisableShader();
        _sheets.Update();
    }

    /// <summary>Draw calls since the program started.</summary>
    public long DrawCalls { get; private set; }

    /// <param name="view">Leads from the marks' units to the picture, for row vectors.</param>
    /// <param name="isInWorld">Things of the world may hide the marks.</param>
    public void Draw(MarkList list, in Matrix4x4 view, bool isInWorld)
    {
        if (list.Count == 0) return;
        _sheets.Update();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply); // first, because it flushes raylib's own batch and with it the bound shader
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask(); // marks lie in one plane and must not hide each other
        if (isInWorld) Rlgl.EnableDepthTest();
        else Rlgl.DisableDepthTest();
        Rlgl.EnableShader(_shader.Id);
        Rlgl.SetUniformMatrix(_view, Matrix4x4.Transpose(view));
        Bind(0, _sheets.Distances.Id);

        int first = 0;
        foreach (var (at, source) in list.Live)
        {
            DrawRange(list, first, at);
            Bind(1, source.Texture);
            SetGrain(_sheets.Grain with { Z = 1f / source.Width, W = 1f / source.Height });
            DrawMarks(list.Marks.Slice(at, 1));
            first = at + 1;
        }
        DrawRange(list, first, list.Count);

        Rlgl.ActiveTextureSlot(1);
        Rlgl.DisableTexture();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    void DrawRange(MarkList list, int first, int end)
    {
        if (end <= first) return;
        Bind(1, _sheets.Colours.Id);
        SetGrain(_sheets.Grain);
        DrawMarks(list.Marks[first..end]);
    }

    void DrawMarks(ReadOnlySpan<Mark> marks)
    {
        if (marks.Length > _capacity) Grow(marks.Length);
        fixed (Mark* data = marks) Rlgl.UpdateVertexBuffer(_buffer, data, marks.Length * sizeof(Mark), 0);
        Rlgl.EnableVertexArray(_layout);
        Rlgl.DrawVertexArrayInstanced(0, 6, marks.Length);
        Rlgl.DisableVertexArray();
        DrawCalls++;
    }

    void SetGrain(Vector4 grain) => Rlgl.SetUniform(_grain, &grain, (int)ShaderUniformDataType.Vec4, 1);

    static void Bind(int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }

    void Grow(int count)
    {
        if (_buffer != 0) Rlgl.UnloadVertexBuffer(_buffer);
        _capacity = Math.Max(512, (int)BitOperations.RoundUpToPowerOf2((uint)count));
        Rlgl.EnableVertexArray(_layout);
        _buffer = Rlgl.LoadVertexBuffer(null, _capacity * sizeof(Mark), true);
        for (uint i = 0; i < Vectors + Colours; i++)
        {
            bool isColour = i >= Vectors;
            int offset = isColour ? Vectors * sizeof(Vector4) + ((int)i - Vectors) * sizeof(Rgba) : (int)i * sizeof(Vector4);
            Rlgl.SetVertexAttribute(i, 4, isColour ? GlUnsignedByte : GlFloat, isColour, sizeof(Mark), offset);
            Rlgl.EnableVertexAttribute(i);
            Rlgl.SetVertexAttributeDivisor(i, 1);
        }
        Rlgl.DisableVertexArray();
    }
}
