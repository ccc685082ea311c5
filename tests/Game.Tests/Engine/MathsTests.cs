/*
 * Pins down the conventions and edge cases of the engine's maths: angles, eases, directions,
 * damping and boxes. The tests share no state and need no world. Each compares results with values
 * worked out by hand, or sweeps a range and checks a rule at every step.
 */
namespace Quenvar.Tests;

public class MathsTests
{
    /// <summary>
    /// Yaw 90 turns forward to +X and pitch 90 turns it down. Pitch 30 gives y = -sin 30 and z =
    /// cos 30, and the roll of 50 leaves forward as it is.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(30, 0, 50, 0, -0.5f, 0.8660254f)]
    public void Rotations_follow_the_left_handed_axes(float pitch, float yaw, float roll, float x, float y, float z)
    {
        Vector3 forward = Angles.ToQuaternion(new(pitch, yaw, roll)).Rotate(Vector3.UnitZ);
        Assert.True(Vector3.Distance(new(x, y, z), forward) < 0.0001f, $"{forward}");
    }

    [Fact]
    public void Euler_angles_come_back_within_0_to_360()
    {
        for (float pitch = -90; pitch <= 90; pitch += 15)
        {
            for (float yaw = -180; yaw < 360; yaw += 30)
            {
                Quaternion rotation = Angles.ToQuaternion(new(pitch, yaw, yaw / 2));
                Vector3 read = Angles.ToEuler(rotation);
                // Compares rotations, not angles, because different angles can mean the same
                // rotation, above all at a pitch of 90.
                Assert.True(Rotations.DegreesBetween(rotation, Angles.ToQuaternion(read)) < 0.1f, $"{pitch} {yaw}: {read}");
                Assert.True(Vector3.Clamp(read, Vector3.Zero, new(359.9999f)) == read, $"{read}");
            }
        }
    }

    [Fact]
    public void Every_ease_runs_from_zero_to_one_without_a_jump()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            for (float t = 0; t <= 1; t += 0.001f)
            {
                Assert.True(MathF.Abs(Eases.At(ease, t + 0.001f) - Eases.At(ease, t)) < 0.05f, $"{ease} at {t}");
            }
        }
        Assert.Equal(0.75f, Eases.At(Ease.OutQuad, 0.5f));
        // OutBack goes past its end on the way: halfway it is at about 1.088, and 0.01 + 0.99 *
        // 1.088 is 1.087.
        Assert.Equal(1.087f, 0.01f + 0.99f * Eases.At(Ease.OutBack, 0.5f), 0.001f);
    }

    [Fact]
    public void Directions_without_length_stay_harmless()
    {
        var old = Angles.ToQuaternion(new(0, 40, 0));
        Assert.Equal(Vector3.Zero, new Vector3(0.00001f, 0, 0).Normalised());
        Assert.Equal(old, Rotations.LookRotation(Vector3.Zero, old));
        Assert.Equal(7, GameRandom.Int(7, 7));
    }

    [Fact]
    public void Damping_arrives_and_never_overshoots()
    {
        float value = 10, speed = 0;
        for (int i = 0; i < 300; i++)
        {
            float next = Numbers.SmoothDamp(value, 3, ref speed, 0.3f, 1 / 60f);
            // The upper limit is the value before, so it may neither turn back nor fall below its
            // target.
            Assert.InRange(next, 3, value);
            value = next;
        }
        Assert.Equal(3, value, 0.001f);
    }

    [Fact]
    public void A_box_meets_only_rays_that_point_at_it()
    {
        Box box = Box.Around(new(0, 0, 5), new(2));
        Assert.True(box.RayHits(Vector3.Zero, Vector3.UnitZ, out float distance));
        Assert.Equal(4, distance);
        Assert.False(box.RayHits(Vector3.Zero, -Vector3.UnitZ, out _));
        // The box reaches from x = -1 to 1, so a ray at x = 2 passes it.
        Assert.False(box.RayHits(new(2, 0, 0), Vector3.UnitZ, out _));
    }
}
