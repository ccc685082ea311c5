namespace Quenvar.Engine;

/// <summary>
/// The matrices of a view and what follows from them. The world is left-handed and graphics cards are not: the mirror between them
/// sits in <see cref="View"/> and nowhere else. Matrices are for row vectors; shaders take them transposed.
/// </summary>
public readonly struct Lens
{
    readonly Vector4 _left, _right, _bottom, _top;
    readonly Matrix4x4 _pictureToWorld;

    public readonly ViewPoint Eye;
    public readonly Matrix4x4 View, Projection, WorldToPicture;

    public Lens(in ViewPoint eye, float aspect)
    {
        Eye = eye;
        View = Matrix4x4.CreateTranslation(-eye.Position)
            * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(eye.Rotation)) * Matrix4x4.CreateScale(1, 1, -1);
        float high = 1 / MathF.Tan(eye.FieldOfViewDegrees * Angles.RadiansPerDegree / 2), depth = eye.NearDistance - eye.FarDistance;
        Projection = new(
            high / aspect, 0, 0, 0,
            0, high, 0, 0,
            0, 0, (eye.FarDistance + eye.NearDistance) / depth, -1,
            0, 0, 2 * eye.FarDistance * eye.NearDistance / depth, 0);
        WorldToPicture = View * Projection;
        Matrix4x4.Invert(WorldToPicture, out _pictureToWorld);
        var columns = Matrix4x4.Transpose(WorldToPicture);
        Vector4 x = Row(columns, 0), y = Row(columns, 1), w = Row(columns, 3);
        _left = Unit(w + x);
        _right = Unit(w - x);
        _bottom = Unit(w + y);
        _top = Unit(w - y);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Eye.Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Eye.Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Eye.Rotation);

    /// <summary>Where a place shows: 0 to 1 from the bottom left corner, and its distance ahead of the camera, negative behind it.</summary>
    public Vector3 ToViewport(Vector3 place)
    {
        var point = Vector4.Transform(new Vector4(place, 1), WorldToPicture);
        float ahead = Vector3.Dot(place - Eye.Position, Forward), divisor = MathF.Abs(point.W) < 1e-6f ? 1e-6f : point.W;
        return new(point.X / divisor * 0.5f + 0.5f, point.Y / divisor * 0.5f + 0.5f, ahead);
    }

    /// <summary>The ray from the camera through a point of the picture, 0 to 1 from the bottom left corner.</summary>
    public (Vector3 Origin, Vector3 Direction) ToRay(Vector2 viewport)
    {
        var near = FromPicture(viewport, -1);
        return (near, Vector3.Normalize(FromPicture(viewport, 1) - near));
    }

    /// <summary>Where the ray through a point of the picture reaches a height; at the horizon it ends early.</summary>
    public Vector3 FindPointAtHeight(Vector2 viewport, float height, float farthest = 80)
    {
        var (near, along) = ToRay(viewport);
        float distance = (height - near.Y) / along.Y;
        return near + along * (distance > 0 ? MathF.Min(distance, farthest) : farthest);
    }

    /// <summary>Whether any of a ball swept from one point to another shows.</summary>
    internal bool Sees(Vector3 from, Vector3 to, float radius) =>
        IsInside(_left, from, to, radius) && IsInside(_right, from, to, radius)
        && IsInside(_bottom, from, to, radius) && IsInside(_top, from, to, radius);

    Vector3 FromPicture(Vector2 viewport, float depth)
    {
        var point = Vector4.Transform(new Vector4(viewport * 2 - Vector2.One, depth, 1), _pictureToWorld);
        return point.AsVector3() / point.W;
    }

    static bool IsInside(Vector4 plane, Vector3 from, Vector3 to, float radius) =>
        MathF.Max(Vector4.Dot(plane, new(from, 1)), Vector4.Dot(plane, new(to, 1))) > -radius;

    static Vector4 Row(in Matrix4x4 matrix, int row) => new(matrix[row, 0], matrix[row, 1], matrix[row, 2], matrix[row, 3]);

    static Vector4 Unit(Vector4 plane) => plane / plane.AsVector3().Length();
}
