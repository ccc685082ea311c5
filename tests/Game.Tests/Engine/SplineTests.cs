/*
 * Checks curves through points and the followers that travel along them. AddCurve names its points
 * by index, which is how the tests tell them apart in the log, and AddFollower sets one on a
 * straight line from x = 0 to x = 3 with a point at each unit.
 */
namespace Quenvar.Tests;

public class SplineTests
{
    static Spline AddCurve(params Vector3[] points) => Scenes.Create("curve").Add<Spline>(curve =>
    {
        for (int i = 0; i < points.Length; i++)
        {
            curve.Points.Add(Scenes.Create($"{i}", null));
            curve.Points[i].Position = points[i];
        }
    });

    [Theory]
    [InlineData(1f)]
    [InlineData(100f)]
    public void A_follower_tells_each_point_ahead_once_and_stops_where_it_is_told_to(float speed)
    {
        using var world = new HeadlessWorld(0.1f);
        var passed = new List<string>();
        var follower = AddFollower(speed, passed);
        follower.OnPointPassed = move =>
        {
            passed.Add(move.Point!.Name);
            if (move.Point.Name == "2") follower.Pause();
        };
        // Starts between points 1 and 2, so neither 0 nor 1 may be told. At speed 100 a frame of
        // 0.1 seconds would cover 10 units, yet the pause at point 2 has to hold the follower at
        // exactly 2.
        follower.Distance = 1.5f;
        world.Run(1);
        Assert.Equal(["2"], passed);
        Assert.Equal((2f, 0f), (follower.Distance, follower.CurrentSpeed)); // right there, also in a long frame
        follower.Play();
        world.Run(2);
        Assert.Equal(["2", "3", "end"], passed);
    }

    [Fact]
    public void A_follower_ends_at_the_last_point_and_looks_along_its_way()
    {
        using var world = new HeadlessWorld(0.1f);
        var follower = AddFollower(speed: 2, []);
        world.Run(2);
        Assert.Equal(new(3, 0, 0), follower.Position);
        // Yaw 0 looks along +Z, so travelling along +X is a yaw of 90 degrees.
        Assert.Equal(90, follower.Object.EulerAngles.Y, 0.01f);
    }

    static SplineFollower AddFollower(float speed, List<string> passed) => Scenes.Create("follower").Add<SplineFollower>(it =>
    {
        it.Spline = AddCurve(default, new(1, 0, 0), new(2, 0, 0), new(3, 0, 0));
        it.Speed = speed;
        it.OnEndReached = _ => passed.Add("end");
    });

    [Fact]
    public void Distances_are_world_units_also_in_bends_and_after_a_point_has_moved()
    {
        using var world = new HeadlessWorld();
        var curve = AddCurve(default, new(0, 0, 4), new(4, 0, 4), new(5, 0, 9));
        for (int round = 0; round < 2; round++)
        {
            Assert.True(Vector3.Distance(curve.PositionAt(curve.Length), curve.Points[3].Position) < 0.001f);
            // Stops 0.1 short of the end so that both samples lie on the curve.
            for (float at = 0; at < curve.Length - 0.1f; at += 0.1f)
            {
                Vector3 step = curve.PositionAt(at + 0.1f) - curve.PositionAt(at);
                Assert.Equal(0.1f, step.Length(), 0.01f);
                Assert.True(Vector3.Dot(step.Normalised(), curve.TangentAt(at + 0.05f)) > 0.99f);
            }
            // The second round measures the same curve again, so its length and distances must
            // follow the moved point.
            curve.Points[3].Position = new(12, 0, 1);
        }
    }
}
