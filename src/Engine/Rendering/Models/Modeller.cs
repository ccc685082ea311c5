using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>
/// What all model builders share: paint, add forms, build. Calls chain. Models stand on y = 0 and face +z; seen from the front,
/// +x lies on the left, so mirror what carries writing. All angles are in radians.
/// </summary>
public abstract class Modeller<T> where T : Modeller<T>
{
    const float DefaultShine = 0.22f;

    private protected readonly List<MeshCorner> Corners = [];
    private protected readonly List<int> Indices = [];
    private protected Matrix4x4 Transform = Matrix4x4.Identity;
    readonly List<int> _formStarts = [];
    Rgba _colour = Rgba.White;
    SurfaceFinish _finish = new((byte)(DefaultShine * 255), 0, Dye.None);

    /// <summary>Puts the next forms at any place, turn and size.</summary>
    public T At(in Matrix4x4 transform)
    {
        Transform = transform;
        return (T)this;
    }

    /// <summary>The colour and material of the next forms; the numbers go from 0 to 1.</summary>
    /// <param name="rgb">The colour as 0xRRGGBB.</param>
    /// <param name="shine">Strength of the sun's highlight.</param>
    /// <param name="glow">How much of its colour it shows whatever the light.</param>
    /// <param name="transparency">How much shows through it.</param>
    /// <param name="isDyed">Whether the colour is multiplied by that of the first material of each view.</param>
    public T Paint(uint rgb, float shine = DefaultShine, float glow = 0, float transparency = 0, bool isDyed = false) =>
        Paint(((Rgba)rgb).WithOpacity(1 - transparency), new(ToByte(shine), ToByte(glow), isDyed ? Dye.Main : Dye.None));

    /// <summary>Paints with a colour of whoever shows the model, darker where shade is below one.</summary>
    public T Paint(Dye dye, float shade = 1, float shine = DefaultShine)
    {
        byte level = ToByte(shade);
        return Paint(new Rgba(level, level, level), new(ToByte(shine), 0, dye));
    }

    /// <param name="stands">False for what never touches the floor, such as a hat: it needs no contact shadow.</param>
    public virtual MeshData Build(bool stands = true)
    {
        var solid = new List<int>(Indices.Count);
        var clear = new List<int>();
        var corners = new List<MeshCorner>(Corners.Count);
        var numbers = new Dictionary<MeshCorner, int>(Corners.Count);
        for (int i = 0; i < Indices.Count; i += 3)
        {
            var (a, b, c) = (Corners[Indices[i]], Corners[Indices[i + 1]], Corners[Indices[i + 2]]);
            if (IsSame(a.Position, b.Position) || IsSame(b.Position, c.Position) || IsSame(c.Position, a.Position)) continue;
            (a.Colour.A < 255 ? clear : solid).AddRange([Number(a), Number(b), Number(c)]);
        }
        return new([.. corners], [.. solid, .. clear], solid.Count, stands ? Footprint.Merge(FindFootprints()) : []);

        // Corners that look alike, as along a seam, are one: light is computed once for each.
        int Number(in MeshCorner corner)
        {
            var rounded = corner with { Position = Vector3.Round(corner.Position * 10000), Normal = Vector3.Round(corner.Normal * 100) };
            if (numbers.TryAdd(rounded, corners.Count)) corners.Add(corner);
            return numbers[rounded];
        }
    }

    /// <summary>Lets a model be made twice, for eyes near and far.</summary>
    private protected static MeshData Build(T fine, T coarse, Action<T> model, bool stands)
    {
        model(coarse);
        model(fine);
        return fine.Build(stands).WithCoarse(coarse.Build(stands));
    }

    /// <summary>Starts a form; all its corners follow.</summary>
    private protected int BeginForm()
    {
        _formStarts.Add(Corners.Count);
        return Corners.Count;
    }

    /// <exception cref="ArgumentException">The form was asked for in a way that leaves it no place, such as with too few rings.</exception>
    private protected void Add(Vector3 position, Vector3 normal)
    {
        var place = Vector3.Transform(position, Transform);
        // Such a model would never be drawn, and nobody would know why.
        if (!float.IsFinite(place.X + place.Y + place.Z)) throw new ArgumentException($"A form has a corner at {place}");
        Corners.Add(new(place, Vector3.Normalize(Vector3.TransformNormal(normal, Transform)), _colour, _finish));
    }

    /// <summary>Adds a finished model as it is painted, at the present place.</summary>
    private protected void Append(MeshData model)
    {
        int first = Corners.Count;
        BeginForm();
        foreach (var corner in model.Corners)
            Corners.Add(corner with
            {
                Position = Vector3.Transform(corner.Position, Transform),
                Normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, Transform)),
            });
        foreach (int index in model.Indices) Indices.Add(first + index);
    }

    static bool IsSame(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-9f;

    static byte ToByte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);

    T Paint(Rgba colour, SurfaceFinish finish)
    {
        _colour = colour;
        _finish = finish;
        return (T)this;
    }

    List<Footprint> FindFootprints()
    {
        var all = CollectionsMarshal.AsSpan(Corners);
        var footprints = new List<Footprint>(_formStarts.Count);
        for (int part = 0; part < _formStarts.Count; part++)
        {
            int end = part + 1 < _formStarts.Count ? _formStarts[part + 1] : all.Length;
            if (end > _formStarts[part]) footprints.Add(Footprint.Of(all[_formStarts[part]..end]));
        }
        return footprints;
    }
}
