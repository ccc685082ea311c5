namespace Quenvar.Engine;

/// <summary>Looking, blending and turning. Everything goes the short way.</summary>
public static class Rotations
{
    /// <summary>Faces a direction with the head up. A direction without length keeps the present rotation.</summary>
    public static Quaternion LookRotation(Vector3 direction, Quaternion present)
    {
        Vector3 forward = direction.Normalised();
        if (forward == Vector3.Zero) return present;
        float level = MathF.Sqrt(forward.X * forward.X + forward.Z * forward.Z);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(forward.X, forward.Z), MathF.Atan2(-forward.Y, level), 0);
    }

    public static Quaternion Slerp(Quaternion from, Quaternion to, float t) => Quaternion.Slerp(from, to, Math.Clamp(t, 0, 1));

    public static Quaternion RotateTowards(Quaternion from, Quaternion to, float stepDegrees)
    {
        float leftDegrees = DegreesBetween(from, to);
        return leftDegrees <= stepDegrees ? to : Quaternion.Slerp(from, to, stepDegrees / leftDegrees);
    }

    /// <summary>The turn between two rotations in degrees, 0..180.</summary>
    public static float DegreesBetween(Quaternion from, Quaternion to)
    {
        // The sine half stays exact for small turns, where an arc cosine would report steps of 0.03 degrees.
        Quaternion turn = Quaternion.Conjugate(from) * to;
        float sine = new Vector3(turn.X, turn.Y, turn.Z).Length();
        return 2 * MathF.Atan2(sine, MathF.Abs(turn.W)) * Angles.DegreesPerRadian;
    }

    public static Vector3 Rotate(this Quaternion rotation, Vector3 vector) => Vector3.Transform(vector, rotation);
}
