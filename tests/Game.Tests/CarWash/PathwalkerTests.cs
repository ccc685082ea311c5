/*
 * Checks that a Pathwalker whose target can't be reached reports its arrival instead of waiting
 * for ever.
 */
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace Quenvar.Tests;

public sealed class PathwalkerTests
{
    [Fact]
    public void A_car_without_a_road_has_arrived_and_says_why()
    {
        using var world = new HeadlessWorld();
        world.ExpectError("No road leads from");
        var map = Scenes.Create("Roads", null, made => made.Add<RoadMap>(it =>
        {
            // Two points, 9 apart, with nothing that joins them.
            for (int i = 0; i < 2; i++) it.points.Add(Scenes.Create("Point", made, point => point.LocalPosition = new(0, 0, i * 9)).Add<Point>());
        }));
        map.ResolveDependencies();
        var walker = Scenes.Create("Walker").Add<Pathwalker>(it => it.currentPoint = map.points[0]);
        int arrivals = 0;
        walker.OnDestinationReached += () => arrivals++;
        walker.speed = 5;
        walker.SetPath(map.points[1], queuesAnew: true);
        // More ticks than needed, to show that the arrival isn't reported again with each.
        for (int i = 0; i < 10; i++) walker.Tick();
        Assert.Equal(1, arrivals);
    }
}
