using System.Numerics;

namespace Quenvar.Engine;

/// <summary>An upright box, told by its lowest and its highest corner.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>Holds nothing; growing it by a point gives that point.</summary>
    public static readonly Bounds None = new(new(float.MaxValue), new(float.MinValue));

    public bool IsEmpty => Min.X > Max.X;
    public Vector3 Centre => (Min + Max) / 2;
    public Vector3 Size => IsEmpty ? Vector3.Zero : Max - Min;

    public Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));
    public Bounds With(in Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The smallest upright box around this one after it has been moved and turned.</summary>
    public Bounds Placed(in Matrix4x4 place)
    {
        if (IsEmpty) return this;
        var half = (Max - Min) / 2;
        var reach = Vector3.Abs(new Vector3(place.M11, place.M12, place.M13)) * half.X
            + Vector3.Abs(new Vector3(place.M21, place.M22, place.M23)) * half.Y
            + Vector3.Abs(new Vector3(place.M31, place.M32, place.M33)) * half.Z;
        var centre = Vector3.Transform(Centre, place);
        return new(centre - reach, centre + reach);
    }
}
