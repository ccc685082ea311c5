namespace Quenvar.Engine;

/// <summary>Boxes as the bounds of models.</summary>
public static class Boxes
{
    /// <summary>Holds nothing; with a point added it holds just that.</summary>
    public static readonly Box Nothing = new(new(float.MaxValue), new(float.MinValue));

    public static Box With(this in Box box, Vector3 point) => new(Vector3.Min(box.Min, point), Vector3.Max(box.Max, point));

    /// <summary>The smallest upright box around this one after it has been placed in the world.</summary>
    public static Box Placed(this in Box box, in Matrix4x4 place)
    {
        var half = box.Size / 2;
        var reach = Vector3.Abs(new(place.M11, place.M12, place.M13)) * half.X
            + Vector3.Abs(new(place.M21, place.M22, place.M23)) * half.Y
            + Vector3.Abs(new(place.M31, place.M32, place.M33)) * half.Z;
        var center = Vector3.Transform(box.Center, place);
        return new(center - reach, center + reach);
    }
}
