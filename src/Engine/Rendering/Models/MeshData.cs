using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>How a surface answers light; 255 is full strength.</summary>
public readonly record struct SurfaceFinish(byte Shine, byte Glow, Dye Dye, byte Unused = 0);

/// <summary>One corner of a triangle, laid out as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct MeshCorner(Vector3 Position, Vector3 Normal, Rgba Colour, SurfaceFinish Finish);

/// <summary>A finished model: triangles whose cross(b - a, c - a) points outwards. It never changes, so any number of views can share it.</summary>
public sealed record MeshData
{
    /// <summary>What throws the shadow of a model for heaps.</summary>
    MeshData? _shadowForm;

    internal MeshData(MeshCorner[] corners, int[] indices, int solidIndexCount, Footprint[] footprints)
    {
        Corners = corners;
        Indices = indices;
        SolidIndexCount = solidIndexCount;
        Footprints = footprints;
        Bounds = Measure(corners, indices);
    }

    public MeshCorner[] Corners { get; private init; }

    /// <summary>The numbers of the corners, three for each triangle; see-through triangles follow the solid ones.</summary>
    public int[] Indices { get; }

    /// <summary>How many of the indices belong to solid triangles.</summary>
    public int SolidIndexCount { get; }

    /// <summary>Where the model touches the floor.</summary>
    public Footprint[] Footprints { get; private init; }

    public Box Bounds { get; private init; }

    public int TriangleCount => Indices.Length / 3;

    /// <summary>A simpler form for when the model is small on the screen, or none.</summary>
    public MeshData? Coarse { get; private init; }

    /// <summary>What is to be drawn of it below another thing of a heap, if that is less. Only such models are looked for in heaps.</summary>
    public MeshData? Covered { get; private init; }

    /// <summary>What throws its shadow. Only sides that face away from the light do.</summary>
    internal MeshData ShadowForm => _shadowForm ?? Coarse ?? this;

    /// <summary>Whether it throws a shadow, which would be wasted on what lies in that of another thing.</summary>
    public bool ThrowsShadow { get; private init; } = true;

    /// <summary>How much farther away than other models it keeps its fine form.</summary>
    public float FineDistanceScale { get; private init; } = 1;

    /// <summary>Whether this is ground made by <see cref="Paving"/>, whose normals count slabs.</summary>
    public bool IsPaving { get; private init; }

    public MeshData WithCoarse(MeshData coarse, float fineDistanceScale = 1) =>
        this with { Coarse = coarse, FineDistanceScale = fineDistanceScale };

    /// <summary>The same model for heaps of hundreds: with what is drawn of it below others, and with a simple form for its shadow.</summary>
    public MeshData ForHeaps(MeshData covered, MeshData shadowForm) => this with { Covered = covered, _shadowForm = shadowForm };

    /// <summary>The same model for what always lies in the shadow of another thing, such as hands and what is inside of a machine.</summary>
    public MeshData WithoutShadow() => this with { ThrowsShadow = false };

    /// <summary>The same model with every corner changed, in all its forms.</summary>
    public MeshData WithCorners(Converter<MeshCorner, MeshCorner> change)
    {
        var corners = Array.ConvertAll(Corners, change);
        return this with
        {
            Corners = corners,
            Bounds = Measure(corners, Indices),
            Coarse = Coarse?.WithCorners(change),
            Covered = Covered?.WithCorners(change),
            _shadowForm = _shadowForm?.WithCorners(change),
        };
    }

    /// <summary>The same model with soft darkness below it where it is told, for what stands on several parts.</summary>
    public MeshData WithFootprints(params Footprint[] footprints) => this with { Footprints = footprints };

    internal MeshData AsPaving() => this with { IsPaving = true };

    /// <summary>What is drawn is kept by model, and to compare triangles would take longer than to draw them.</summary>
    public bool Equals(MeshData? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    static Box Measure(MeshCorner[] corners, int[] indices)
    {
        var bounds = Box.Nothing;
        foreach (int index in indices) bounds = bounds.With(corners[index].Position);
        return indices.Length == 0 ? default : bounds;
    }
}
