namespace Quenvar.Desktop;

/// <summary>
/// Draws lists of marks, most with one instanced call; only large sheets get calls of their own.
/// Owned by the <see cref="InterfacePainter"/>; needs an open window.
/// </summary>
sealed unsafe class CanvasPainter
{
    const int VectorsPerMark = 6, ColoursPerMark = 4, CornersPerSquare = 6;

    /// <summary>Boxes from this size on, in square units, are drawn by the cheaper shader.</summary>
    const float LargeBoxArea = 60_000;

    readonly ShaderProgram _markShader = new(CanvasShader.Vertex, CanvasShader.Pixel), _boxShader = new(CanvasShader.Vertex, CanvasShader.BoxPixel);
    readonly uint _vertexArray = Rlgl.LoadVertexArray();
    readonly InterfaceTextures _textures;
    uint _buffer;
    int _capacity;

    /// <param name="cacheFolder">Where photographed pictures are kept for the next start.</param>
    public CanvasPainter(string cacheFolder) => _textures = new(cacheFolder);

    /// <summary>Takes new pictures. Call it before a frame is drawn: the camera for them would spoil one that is half done.</summary>
    public void Prepare(float seconds) => _textures.AddPictures(seconds);

    /// <param name="view">Leads from the marks' units to the picture, for row vectors.</param>
    /// <param name="isInWorld">Whether things of the world may hide the marks.</param>
    public void Draw(CanvasMarks list, in Matrix4x4 view, bool isInWorld)
    {
        if (list.Count == 0) return;
        _textures.AddGlyphs();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DrawRenderBatchActive(); // raylib's own drawing would otherwise come later and unbind the shader
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask(); // marks lie in one plane and must not hide each other
        if (isInWorld) Rlgl.EnableDepthTest();
        else Rlgl.DisableDepthTest();
        ShaderProgram.BindTexture(_textures.Distances.Id);
        Send(list.Marks);
        DrawRuns(list.Marks, view);
        Rlgl.DisableVertexArray();
        Rlgl.ActiveTextureSlot(1);
        Rlgl.DisableTexture();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <summary>Draws marks in their order. Neighbours that the same program can draw with the same textures go together.</summary>
    void DrawRuns(ReadOnlySpan<CanvasMark> marks, in Matrix4x4 view)
    {
        for (int first = 0, end; first < marks.Length; first = end)
        {
            bool isLarge = IsLargeBox(marks[first]);
            int? row = RowOf(marks[first]);
            for (end = first + 1; end < marks.Length && IsLargeBox(marks[end]) == isLarge; end++)
            {
                int? next = RowOf(marks[end]);
                bool needsOtherRow = next is not null && row is not null && next != row;
                if (needsOtherRow) break;
                row ??= next;
            }
            ShaderProgram.BindTexture(_textures.Colours.GetRow(row ?? 0), 1);
            UseShader(isLarge ? _boxShader : _markShader, view);
            BeginAtMark(first);
            Rlgl.DrawVertexArrayInstanced(0, CornersPerSquare, end - first);
        }
    }

    static void UseShader(ShaderProgram shader, in Matrix4x4 view)
    {
        shader.Use();
        shader.Set("view", view);
        shader.Set("grain", InterfaceTextures.PixelSizes);
        shader.Set("pictures", 1);
    }

    static bool IsLargeBox(in CanvasMark mark) => mark.ShadowTurnKind.W == (int)CanvasMarkKind.Box && mark.Area.Z * mark.Area.W * 4 > LargeBoxArea;

    /// <summary>Which row of the sheet of pictures a mark needs; none for marks that show no picture.</summary>
    static int? RowOf(in CanvasMark mark)
    {
        if (mark.ShadowTurnKind.W != (int)CanvasMarkKind.Picture) return null;
        float middleOnSheet = (mark.Extra.Y + mark.Extra.W) / 2;
        return (int)(middleOnSheet / PictureSheet.RowSize.Y);
    }

    void Send(ReadOnlySpan<CanvasMark> marks)
    {
        Rlgl.EnableVertexArray(_vertexArray);
        if (marks.Length > _capacity)
        {
            if (_buffer != 0) Rlgl.UnloadVertexBuffer(_buffer);
            _capacity = Math.Max(512, (int)BitOperations.RoundUpToPowerOf2((uint)marks.Length));
            _buffer = Rlgl.LoadVertexBuffer(null, _capacity * sizeof(CanvasMark), true);
        }
        fixed (CanvasMark* data = marks) Rlgl.UpdateVertexBuffer(_buffer, data, marks.Length * sizeof(CanvasMark), 0);
    }

    /// <summary>Lets the next call begin with this mark of the buffer.</summary>
    static void BeginAtMark(int first)
    {
        for (uint i = 0; i < VectorsPerMark + ColoursPerMark; i++)
        {
            bool isColour = i >= VectorsPerMark;
            int offset = isColour ? VectorsPerMark * sizeof(Vector4) + ((int)i - VectorsPerMark) * sizeof(Rgba) : (int)i * sizeof(Vector4);
            Rlgl.SetVertexAttribute(
                i, 4, isColour ? Rlgl.UNSIGNED_BYTE : Rlgl.FLOAT, isColour, sizeof(CanvasMark), first * sizeof(CanvasMark) + offset);
            Rlgl.EnableVertexAttribute(i);
            Rlgl.SetVertexAttributeDivisor(i, 1);
        }
    }
}
