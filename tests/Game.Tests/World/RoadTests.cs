/*
 * Builds small networks of straight roads in a headless world and checks which road a walker
 * chooses, when he waits and how a queue keeps its distance. AddRoad needs its following roads to
 * exist already, so a network is built from its far end backwards. AddStandingWalkers then fills
 * roads with people who count as customers but do not move, and AddWalker sends the one under
 * test. The nested classes supply the few members that the abstract road and walker ask for.
 */
namespace Quenvar.Tests;

/// <summary>Roads without any business around them, each a straight line.</summary>
public sealed class RoadTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    /// <summary>
    /// Created after _world, since field initializers run in order and the scene object needs a
    /// world. With 0.5 between walkers, a road of length 2 is full at 5.
    /// </summary>
    readonly Roads _roads = Scenes.Create("Roads", null, made => made.Add<Roads>(it => it.maxFollowDistance = 0.5f));

    [Theory]
    [InlineData(new[] { 0, 0 }, 0)]
    [InlineData(new[] { 2, 1 }, 1)]
    [InlineData(new[] { 5, 1 }, 1)]
    public void Customers_go_on_to_the_emptiest_road(int[] crowds, int chosen)
    {
        var ways = crowds.Select(crowd => AddStandingWalkers(AddRoad(2), crowd)).ToList();
        var walker = AddWalker(AddRoad(1, ways));
        _world.WaitUntil(() => walker.Road == ways[chosen], 1);
    }

    [Fact]
    public void A_customer_for_whom_there_is_no_room_waits_until_somebody_goes()
    {
        var full = AddStandingWalkers(AddRoad(2), 5);
        var walker = AddWalker(AddRoad(1, [full]));
        _world.WaitUntil(() => walker.IsPaused, 1);
        _roads.DequequeCustomer(full.customers[0]);
        _world.WaitUntil(() => walker.Road == full, 1.1f);
    }

    [Fact]
    public void A_bridge_is_only_taken_if_there_is_room_behind_it()
    {
        var behind = AddStandingWalkers(AddRoad(2), 5);
        var bridge = AddRoad(1, [behind]);
        bridge.isBridge = true;
        var detour = AddStandingWalkers(AddRoad(2), 4);
        // The bridge is empty and the detour holds 4, yet the detour wins because the road behind
        // the bridge is full.
        Assert.Equal(detour, Next());

        _roads.DequequeCustomer(behind.customers[0]);
        _roads.DequequeCustomer(behind.customers[0]);
        Assert.Equal(bridge, Next());

        FootRoad? Next()
        {
            var start = AddRoad(1, [bridge, detour]);
            var walker = AddWalker(start);
            _world.WaitUntil(() => walker.Road != start, 0.5f);
            var next = walker.Road;
            // Takes the walker off again, so the detour still holds 4 when Next is called a second
            // time.
            _roads.DequequeCustomer(walker);
            return next;
        }
    }

    [Fact]
    public void Whoever_stops_holds_those_behind_until_he_is_sent_on()
    {
        var road = AddRoad(4);
        // The points lie at 0, 2 and 4, so the first walker stops at 2 and the second one follow
        // distance behind, at about 1.5.
        _roads.stoppingCPs = [road.Spline.Points[1]];
        var (first, second) = (AddWalker(road), AddWalker(road));
        var stops = new List<bool>();
        first.onStop += stops.Add;
        _world.Run(3); // until both stand
        Assert.Equal([true], stops);
        Assert.Equal(2, first.Follower.Distance, 0.01f);
        Assert.InRange(second.Follower.Distance, 1.4f, 1.55f);

        first.ResumeCustomerMovement();
        _world.WaitUntil(() => second.Follower.Distance > 1.7f, 0.3f);
        Assert.Equal([true, false], stops);
    }

    /// <summary>
    /// The test framework creates an instance for each test and disposes it afterwards, so every
    /// test has its own world.
    /// </summary>
    public void Dispose() => _world.Dispose();

    Road AddRoad(float length, List<Road>? next = null)
    {
        var road = Scenes.Create("Road", null, made =>
        {
            var path = made.Add<Spline>();
            for (int i = 0; i < 3; i++) path.Points.Add(Scenes.Create("Point", made, point => point.LocalPosition = new(0, 0, i * length / 2)));
            return made.Add<Road>(it =>
            {
                it.Roads = _roads;
                it.connectedRoads = [.. next ?? []];
            });
        });
        // One frame lets the new road start up before walkers are put on it.
        _world.Step();
        return road;
    }

    /// <summary>With people who stay.</summary>
    Road AddStandingWalkers(Road road, int count)
    {
        // Switched off only after joining, so they take up room in the queue without walking on.
        for (int i = 0; i < count; i++) AddWalker(road).Enabled = false;
        foreach (var walker in road.customers) walker.Follower.Enabled = false;
        return road;
    }

    Walker AddWalker(Road road)
    {
        var walker = Scenes.Create("Walker", null, made =>
        {
            made.Add<SplineFollower>();
            return made.Add<Walker>();
        });
        // The walker has to know its manager before it is put on a road.
        walker.Initialize(_roads);
        _roads.EnqueueCustomer(walker, road);
        return walker;
    }

    sealed class Roads : FootRoadManager;

    sealed class Road : FootRoad
    {
        public FootRoadManager Roads = null!;

        protected override FootRoadManager Manager => Roads;

        /// <summary>
        /// Left empty so that the only people on a road are those a test adds, which keeps the
        /// crowd counts exact.
        /// </summary>
        protected override void CreateCustomer(float position) { }
    }

    sealed class Walker : RoadWalker
    {
        protected override object DescribeStop(FootRoad road, bool isStopped) => this;

        protected override void GoHome() => OnDespawn();
    }
}
