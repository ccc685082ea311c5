namespace Quenvar.Desktop;

/// <summary>All instances of a pass in one buffer on the graphics card, sent in one go.</summary>
sealed unsafe class InstanceBuffer : IDisposable
{
    const uint FirstSlot = 9;
    const int VectorsPerInstance = 3, ColoursPerInstance = 4, CornersPerSquare = 6;

    readonly uint _squareArray = Rlgl.LoadVertexArray();
    uint _buffer;
    int _capacity;

    public InstanceBuffer()
    {
        Rlgl.EnableVertexArray(_squareArray);
        EnableSlots();
    }

    /// <summary>Lets the vertex array in use read one instance after the other. It is told once; <see cref="Bind"/> says where.</summary>
    public static void EnableSlots()
    {
        for (uint slot = FirstSlot; slot < FirstSlot + VectorsPerInstance + ColoursPerInstance; slot++)
        {
            Rlgl.SetVertexAttributeDivisor(slot, 1);
            Rlgl.EnableVertexAttribute(slot);
        }
    }

    public void Send(ReadOnlySpan<DrawInstance> instances)
    {
        if (instances.Length > _capacity)
        {
            if (_buffer != 0) Rlgl.UnloadVertexBuffer(_buffer);
            _capacity = instances.Length * 2;
            _buffer = Rlgl.LoadVertexBuffer(null, _capacity * sizeof(DrawInstance), true);
        }
        if (instances.Length == 0) return;
        fixed (void* data = instances) Rlgl.UpdateVertexBuffer(_buffer, data, instances.Length * sizeof(DrawInstance), 0);
    }

    /// <summary>Draws one square for each instance; the shader places its corners.</summary>
    public void DrawSquares(int first, int count)
    {
        if (count == 0) return;
        Bind(_squareArray, first);
        Rlgl.DrawVertexArrayInstanced(0, CornersPerSquare, count);
    }

    /// <summary>Lets a vertex array read its instances from the first one on.</summary>
    public void Bind(uint vertices, int first)
    {
        Rlgl.EnableVertexArray(vertices);
        Rlgl.EnableVertexBuffer(_buffer);
        int offset = first * sizeof(DrawInstance);
        for (uint part = 0; part < VectorsPerInstance + ColoursPerInstance; part++)
        {
            bool isVector = part < VectorsPerInstance;
            Rlgl.SetVertexAttribute(FirstSlot + part, 4, isVector ? Rlgl.FLOAT : Rlgl.UNSIGNED_BYTE, !isVector, sizeof(DrawInstance), offset);
            offset += isVector ? sizeof(Vector4) : sizeof(Rgba);
        }
    }

    public void Dispose()
    {
        if (_buffer != 0) Rlgl.UnloadVertexBuffer(_buffer);
        Rlgl.UnloadVertexArray(_squareArray);
    }
}
