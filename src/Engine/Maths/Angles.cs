namespace Quenvar.Engine;

/// <summary>Euler angles in degrees (x pitch, y yaw, z roll) and back. Applied roll, pitch, yaw; read as 0..360.</summary>
public static class Angles
{
    public const float RadiansPerDegree = MathF.PI / 180f;
    public const float DegreesPerRadian = 180f / MathF.PI;

    public static Quaternion ToQuaternion(Vector3 eulerDegrees) =>
        Quaternion.CreateFromYawPitchRoll(eulerDegrees.Y * RadiansPerDegree, eulerDegrees.X * RadiansPerDegree, eulerDegrees.Z * RadiansPerDegree);

    public static Vector3 ToEuler(Quaternion q)
    {
        var forward = new Vector3(2 * (q.X * q.Z + q.W * q.Y), 2 * (q.Y * q.Z - q.W * q.X), 1 - 2 * (q.X * q.X + q.Y * q.Y));
        var right = new Vector3(1 - 2 * (q.Y * q.Y + q.Z * q.Z), 2 * (q.X * q.Y + q.W * q.Z), 2 * (q.X * q.Z - q.W * q.Y));
        float upY = 1 - 2 * (q.X * q.X + q.Z * q.Z);
        float levelLength = MathF.Sqrt(forward.X * forward.X + forward.Z * forward.Z);
        float pitchRadians = MathF.Atan2(-forward.Y, levelLength);

        // Looking straight up or down, yaw and roll turn about the same axis: all of it is reported as yaw.
        bool isUpright = levelLength < 0.0005f;
        float yawRadians = isUpright ? MathF.Atan2(-right.Z, right.X) : MathF.Atan2(forward.X, forward.Z);
        float rollRadians = isUpright ? 0 : MathF.Atan2(right.Y, upY);
        return new(Wrap(pitchRadians * DegreesPerRadian), Wrap(yawRadians * DegreesPerRadian), Wrap(rollRadians * DegreesPerRadian));
    }

    /// <summary>The same angle within 0 (included) to 360 (excluded).</summary>
    public static float Wrap(float degrees)
    {
        float rest = degrees % 360f;
        if (rest < 0) rest += 360f;
        return rest >= 360f ? 0 : rest;
    }
}
