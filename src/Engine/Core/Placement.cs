namespace Quenvar.Engine;

/// <summary>Position, rotation and scale, below a parent or in the world.</summary>
struct Placement(Vector3 position, Quaternion rotation, Vector3 scale)
{
    public static readonly Placement Origin = new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    public Vector3 Position = position, Scale = scale;
    public Quaternion Rotation = rotation;

    /// <summary>Leads from inner coordinates to outer ones, for row vectors.</summary>
    public readonly Matrix4x4 Matrix
    {
        get
        {
            var matrix = Matrix4x4.CreateFromQuaternion(Rotation);
            return new(
                matrix.M11 * Scale.X, matrix.M12 * Scale.X, matrix.M13 * Scale.X, 0,
                matrix.M21 * Scale.Y, matrix.M22 * Scale.Y, matrix.M23 * Scale.Y, 0,
                matrix.M31 * Scale.Z, matrix.M32 * Scale.Z, matrix.M33 * Scale.Z, 0,
                Position.X, Position.Y, Position.Z, 1);
        }
    }

    /// <summary>This placement below a parent, seen from outside the parent.</summary>
    public readonly Placement PlacedIn(in Placement parent) => new(parent.ToOutside(Position), parent.Rotation * Rotation, parent.Scale * Scale);

    public readonly Vector3 ToOutside(Vector3 inside) => Position + Vector3.Transform(inside * Scale, Rotation);

    public readonly Vector3 ToInside(Vector3 outside) => Vector3.Transform(outside - Position, Quaternion.Conjugate(Rotation)) / WithoutZeros(Scale);

    /// <summary>The scale with 1 in place of each 0, so that dividing by it always works.</summary>
    public static Vector3 WithoutZeros(Vector3 scale) => new(scale.X == 0 ? 1 : scale.X, scale.Y == 0 ? 1 : scale.Y, scale.Z == 0 ? 1 : scale.Z);
}
