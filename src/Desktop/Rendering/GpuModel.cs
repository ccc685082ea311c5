using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>A model on the graphics card: its triangles, and the soft darkness where it stands on the floor.</summary>
sealed unsafe class GpuModel : IDisposable
{
    /// <summary>The most corners that 16-bit indices can name; larger models go without indices.</summary>
    const int MaxIndexedCorners = ushort.MaxValue + 1;

    /// <summary>Height above the floor at which the soft darkness lies.</summary>
    const float ContactHeight = 0.012f;

    [StructLayout(LayoutKind.Sequential)]
    readonly record struct ContactCorner(Vector3 Position, Vector3 Size, Vector4 Within);

    readonly List<uint> _buffers = [];
    readonly uint _triangleArray, _contactArray;
    readonly bool _isIndexed;
    readonly int _solidIndexCount, _indexCount, _contactCornerCount;

    public GpuModel(MeshData mesh)
    {
        _solidIndexCount = mesh.SolidIndexCount;
        _indexCount = mesh.Indices.Length;
        _isIndexed = mesh.Corners.Length <= MaxIndexedCorners;
        _triangleArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_triangleArray);
        InstanceBuffer.EnableSlots();
        Load<MeshCorner>(_isIndexed ? mesh.Corners : Array.ConvertAll(mesh.Indices, index => mesh.Corners[index]));
        Describe(sizeof(MeshCorner), (0, 3, Rlgl.FLOAT), (2, 3, Rlgl.FLOAT), (3, 4, Rlgl.UNSIGNED_BYTE), (4, 4, Rlgl.UNSIGNED_BYTE));
        if (_isIndexed)
            fixed (ushort* indices = Array.ConvertAll(mesh.Indices, index => (ushort)index))
                _buffers.Add(Rlgl.LoadVertexBufferElement(indices, _indexCount * sizeof(ushort), false));

        var corners = mesh.Footprints.SelectMany(MakeContactCorners).ToArray();
        _contactCornerCount = corners.Length;
        if (corners.Length > 0)
        {
            _contactArray = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(_contactArray);
            InstanceBuffer.EnableSlots();
            Load<ContactCorner>(corners);
            Describe(sizeof(ContactCorner), (0, 3, Rlgl.FLOAT), (2, 3, Rlgl.FLOAT), (4, 4, Rlgl.FLOAT));
        }
        Rlgl.DisableVertexArray();
    }

    public void Draw(InstanceBuffer instances, DrawPart part, int first, int count)
    {
        instances.Bind(part == DrawPart.Contact ? _contactArray : _triangleArray, first);
        if (part == DrawPart.Contact) Rlgl.DrawVertexArrayInstanced(0, _contactCornerCount, count);
        else
        {
            var (from, to) = part == DrawPart.Solid ? (0, _solidIndexCount) : (_solidIndexCount, _indexCount);
            if (to == from) return;
            if (_isIndexed) Rlgl.DrawVertexArrayElementsInstanced(from, to - from, null, count);
            else Rlgl.DrawVertexArrayInstanced(from, to - from, count);
        }
    }

    public void Dispose()
    {
        foreach (uint buffer in _buffers) Rlgl.UnloadVertexBuffer(buffer);
        Rlgl.UnloadVertexArray(_triangleArray);
        if (_contactArray != 0) Rlgl.UnloadVertexArray(_contactArray);
    }

    void Load<T>(T[] data) where T : unmanaged
    {
        fixed (T* first = data) _buffers.Add(Rlgl.LoadVertexBuffer(first, data.Length * sizeof(T), false));
    }

    /// <summary>Tells the shaders what the fields of a corner are, in the order in which they lie in memory.</summary>
    static void Describe(int stride, params ReadOnlySpan<(int Slot, int Numbers, int Type)> fields)
    {
        int offset = 0;
        foreach (var (slot, numbers, type) in fields)
        {
            Rlgl.SetVertexAttribute((uint)slot, numbers, type, type == Rlgl.UNSIGNED_BYTE, stride, offset);
            Rlgl.EnableVertexAttribute((uint)slot);
            offset += numbers * (type == Rlgl.FLOAT ? sizeof(float) : sizeof(byte));
        }
    }

    /// <summary>
    /// Two triangles for the darkness below a footprint. They reach past its edge; the shader fades them out with the distance from it.
    /// </summary>
    static ContactCorner[] MakeContactCorners(Footprint footprint)
    {
        Vector3 middle = (footprint.Min + footprint.Max) / 2, half = (footprint.Max - footprint.Min) / 2;
        float corner = MathF.Min(half.X, half.Z) * footprint.Roundness, reach = Math.Clamp(half.Y, 0.1f, 0.4f);
        ContactCorner At(int x, int z)
        {
            var offset = new Vector3(x * (half.X + reach), 0, z * (half.Z + reach));
            return new(offset + middle with { Y = ContactHeight }, new(half.X, reach, half.Z), new(offset, corner));
        }
        return [At(-1, -1), At(-1, 1), At(1, 1), At(-1, -1), At(1, 1), At(1, -1)];
    }
}
