using static System.MathF;

namespace Quenvar.Art;

public enum PetJoint { Body, Head, Eyes, Tail, FirstLeg, Ground = FirstLeg + 4 }

/// <summary>How an animal holds itself at one moment. The last three go from 0 to 1.</summary>
/// <param name="Seconds">Time that breath, tail and eyes follow.</param>
/// <param name="CycleShare">Share of a step that is over.</param>
/// <param name="Speed">In units a second.</param>
/// <param name="SitShare">How far only the rump is down.</param>
/// <param name="LieShare">How far the whole trunk is down.</param>
/// <param name="GallopShare">How far it gallops instead of trotting.</param>
public readonly record struct PetPose(float Seconds, float CycleShare, float Speed, float SitShare, float LieShare, float GallopShare)
{
    public const int JointCount = (int)PetJoint.Ground + 1;

    /// <summary>How far the trunk of a lying animal sinks, as a share of its legs.</summary>
    const float SinkShare = 0.62f;

    /// <summary>How far the legs turn to either side, in radians.</summary>
    public float LegSwingRadians => Math.Clamp(Speed * 0.6f, 0, 0.65f) + 0.01f;

    /// <summary>All that is to be seen of an animal, with the joint on which it sits.</summary>
    public static IEnumerable<(MeshData Mesh, PetJoint Joint)> PartsOf(Breed breed) =>
    [
        (breed.Body.Mesh, PetJoint.Body), (breed.Head.Mesh, PetJoint.Head), (breed.Eyes.Mesh, PetJoint.Eyes), (breed.Tail.Mesh, PetJoint.Tail),
        .. Enumerable.Range(0, 4).Select(leg => (breed.Leg.Mesh, PetJoint.FirstLeg + leg)),
    ];

    /// <summary>Fills in where each joint of the animal is.</summary>
    public void Bend(Breed breed, in Matrix4x4 root, Span<Matrix4x4> joints)
    {
        float pace = Math.Clamp(Speed, 0, 1), breath = Sin(Seconds * 2.4f) * 0.01f, bob = Abs(Sin(CycleShare * Tau)) * 0.03f * pace;
        float sits = Numbers.Smooth(SitShare), lies = Numbers.Smooth(LieShare), down = breed.Hip.Y * SinkShare * lies;

        // Sitting turns the trunk about the shoulders, so that only the rump goes down.
        var shoulder = breed.Hip with { X = 0 };
        var trunk = Matrix4x4.CreateTranslation(-shoulder)
            * Matrix4x4.CreateRotationX(-0.5f * sits + Sin(CycleShare * Tau) * 0.16f * pace * GallopShare)
            * Matrix4x4.CreateTranslation(shoulder + Vector3.UnitY * (bob - down)) * root;
        joints[(int)PetJoint.Body] = Matrix4x4.CreateScale(1 + breath, 1 + breath, 1)
            * Matrix4x4.CreateRotationZ(Sin(CycleShare * Tau) * 0.05f * pace)
            * Matrix4x4.CreateTranslation(0, breed.Rump.Y - 0.06f, 0) * trunk;
        joints[(int)PetJoint.Tail] = Matrix4x4.CreateRotationZ(Sin(Seconds * breed.WagRadiansPerSecond) * 0.35f)
            * Matrix4x4.CreateTranslation(breed.Rump) * trunk;
        var head = Matrix4x4.CreateRotationZ(Sin(Seconds * 0.9f) * 0.12f)
            * Matrix4x4.CreateRotationX(-0.2f + Sin(CycleShare * 2 * Tau) * 0.05f * pace)
            * Matrix4x4.CreateRotationY(Sin(Seconds * 0.6f) * 0.35f * (1 - pace))
            * Matrix4x4.CreateTranslation(breed.Neck + new Vector3(0, bob + breath - down + sits * 0.05f, sits * -0.05f)) * root;
        joints[(int)PetJoint.Head] = head;
        joints[(int)PetJoint.Eyes] = Matrix4x4.CreateScale(1, Seconds % 4.1f < 0.12f ? 0.15f : 1, 1) * head;
        for (int leg = 0; leg < 4; leg++)
        {
            int side = leg % 2 == 0 ? 1 : -1, end = leg < 2 ? 1 : -1;
            float late = float.Lerp(side == end ? 0 : 0.5f, (end < 0 ? 0.5f : 0) + side * 0.05f, GallopShare),
                fold = end < 0 ? Max(sits, lies) : lies;
            float step = (CycleShare + late) * Tau, lift = Max(0, -Sin(step)) * 0.05f * pace - fold * breed.Hip.Y * SinkShare;
            var hip = breed.Hip * new Vector3(side, 1, end) + new Vector3(fold * side * 0.03f, lift, fold * 0.02f);
            joints[(int)PetJoint.FirstLeg + leg] = Matrix4x4.CreateRotationX(-Cos(step) * LegSwingRadians * pace - fold * 1.35f)
                * Matrix4x4.CreateTranslation(hip) * root;
        }
    }
}
