/*
 * Tests how agents find their way over walkable floors and around blockers, and how figures that
 * crowd each other are drawn apart. Each test creates its own HeadlessWorld first, then builds
 * floors, blockers and agents with the helpers, and lets time pass with Run, Step or WaitUntil.
 * Tests of steering call Move in a loop instead, without stepping the world. Floors and blockers
 * are centred on their position, so half their size to either side gives the edges that the
 * expected numbers come from.
 */
namespace Quenvar.Tests;

public class GroundAgentTests
{
    static readonly Vector3 NextRoom = new(5, 0, 0.2f);

    static void AddFloor(float width, float depth) => Scenes.Create("floor").Add<WalkableFloor>(floor => floor.Size = new(width, depth));

    static GroundBlocker AddBlocker(Vector3 position, float width, float depth, float yaw = 0) =>
        Scenes.Create("blocker", null, host =>
        {
            host.Position = position;
            host.EulerAngles = new(0, yaw, 0);
        }).Add<GroundBlocker>(blocker => blocker.Size = new(width, depth));

    /// <summary>
    /// The stop distance of 0.1 is why an agent sent to x = 5 is expected to halt at 4.9.
    /// </summary>
    static GroundAgent AddAgent(Vector3 position) =>
        Scenes.Create("agent", null, host => host.Position = position).Add<GroundAgent>(agent => agent.StopDistance = 0.1f);

    /// <summary>Two rooms with an open door in the middle of their wall and a gap at its far end.</summary>
    static (GroundBlocker Door, GroundAgent Worker) AddRoomsAndWorker()
    {
        // The floor runs from z = -5 to 5. Along x = 0 one wall covers everything up to -0.5, the
        // door -0.5 to 1 and the other wall 1 to 4, which leaves the gap from 4 to 5.
        AddFloor(20, 10);
        AddBlocker(new(0, 0, -3), 0.2f, 5);
        AddBlocker(new(0, 0, 2.5f), 0.2f, 3);
        var door = AddBlocker(new(0, 0, 0.25f), 0.2f, 1.5f);
        // A blocker that is switched off blocks nobody, so the door starts open.
        door.Enabled = false;
        return (door, AddAgent(new(-5, 0, 0.2f)));
    }

    static (GroundBlocker Door, GroundAgent Worker) LockOut()
    {
        var (door, worker) = AddRoomsAndWorker();
        door.Enabled = true;
        AddBlocker(new(0, 0, 4.5f), 0.2f, 1); // in the gap
        return (door, worker);
    }

    [Fact]
    public void A_customer_arrives_without_overshooting_and_not_before_it_has_walked()
    {
        using var world = new HeadlessWorld();
        AddFloor(20, 20);
        var agent = AddAgent(new(-5, 0, 0));
        Assert.True(agent.GoTo(new(5, 0, 0)));
        // GoTo alone must not count as arriving: the distance is known at once, but no frame has
        // passed yet.
        Assert.False(agent.HasArrived);
        Assert.Equal(10, agent.DistanceLeft, 0.001f);
        float farthest = -5;
        world.WaitUntil(() =>
        {
            // Looked at in every frame, so that a step back after overshooting is caught even if
            // the agent ends in the right place.
            Assert.True(agent.Position.X >= farthest);
            farthest = agent.Position.X;
            return agent.HasArrived;
        }, 5);
        Assert.Equal(Vector3.Zero, agent.Velocity);
        Assert.Equal(4.9f, farthest, 0.001f);
        // Yaw 90 looks along +X, the way it has walked.
        Assert.Equal(90, agent.Object.EulerAngles.Y, 0.1f);
    }

    [Fact]
    public void A_worker_finds_another_way_when_the_door_before_him_closes()
    {
        using var world = new HeadlessWorld();
        var (door, worker) = AddRoomsAndWorker();
        worker.GoTo(NextRoom);
        Assert.InRange(worker.DistanceLeft, 10, 10.1f);
        world.Run(1);
        door.Enabled = true;
        world.Step();
        // At the 3 to 3.5 units a second that the test of full speed allows, about 7 would be left
        // on the straight way. More than 9 shows that the path now leads through the gap.
        Assert.True(worker.DistanceLeft > 9);
        world.WaitUntil(() => worker.HasArrived, 6);
        Assert.InRange(worker.Position.X, 4.8f, 5.2f);
    }

    [Fact]
    public void A_worker_who_is_locked_out_goes_as_near_as_he_can()
    {
        using var world = new HeadlessWorld();
        var worker = LockOut().Worker;
        Assert.False(Navigation.PathExists(worker.Position, NextRoom));
        worker.GoTo(NextRoom);
        world.WaitUntil(() => worker.HasArrived, 6);
        // HasArrived also becomes true at the nearest reachable point, which lies on his own side
        // of the wall at x = 0.
        Assert.InRange(worker.Position.X, -1, 0);
    }

    [Fact]
    public void A_door_that_opens_lets_in_who_is_on_his_way()
    {
        using var world = new HeadlessWorld();
        var (door, worker) = LockOut();
        worker.GoTo(NextRoom);
        world.Run(1);
        // There is no second GoTo: the agent has to remember where it was sent and find the new
        // way by itself.
        door.Enabled = false;
        world.WaitUntil(() => worker.HasArrived, 6);
        Assert.InRange(worker.Position.X, 4.8f, 5.2f);
    }

    [Theory]
    [InlineData(true, 0.2f, 1.5f)]
    [InlineData(false, 3, 3.5f)]
    public void Only_who_is_in_a_hurry_arrives_at_full_speed(bool brakes, float minSpeed, float maxSpeed)
    {
        using var world = new HeadlessWorld();
        AddFloor(20, 20);
        var agent = AddAgent(new(-5, 0, 0));
        agent.Brakes = brakes;
        agent.GoTo(new(5, 0, 0));
        // Measured just before the stop distance of 0.1, where an agent that brakes is already
        // slow and one that doesn't still has its full speed.
        world.WaitUntil(() => agent.DistanceLeft < 0.16f, 5);
        Assert.InRange(agent.Velocity.Length(), minSpeed, maxSpeed);
    }

    /// <summary>Customers come from beyond the walls, where no player would find his way back.</summary>
    [Theory]
    [InlineData(true, 4.9f)]
    [InlineData(false, 8)]
    public void Nobody_puts_the_player_out_of_sight(bool staysInSight, float x)
    {
        using var world = new HeadlessWorld();
        AddFloor(10, 10);
        var wayIn = Scenes.Create("way in", null, host => host.Position = new(10, 0, 0));
        // This floor covers x = 5 to 15 and joins the room's edge at 5, so x = 8 is good ground,
        // but leads away. Who has to stay in sight is brought back to the room's edge instead.
        wayIn.Add<WalkableFloor>(floor => (floor.Size, floor.LeadsAway) = (new(10, 4), true));
        var agent = AddAgent(default);
        agent.StaysInSight = staysInSight;
        agent.PlaceAt(new(8, 0, 0));
        Assert.Equal(x, agent.Position.X, 0.25f);
    }

    [Fact]
    public void Whoever_is_put_into_a_machine_does_not_end_up_behind_it()
    {
        using var world = new HeadlessWorld();
        AddFloor(10, 10);
        // The machine covers x = 3.8 to 4.8 and the floor ends at 5. From 4.35 the far side is
        // nearer, 0.45 against 0.55, so going to the nearest edge would put the agent into the
        // strip behind.
        AddBlocker(new(4.3f, 0, 0), 1, 10); // there is no room between it and the wall
        var agent = AddAgent(default);
        agent.PlaceAt(new(4.35f, 0, 0));
        // The machine is as deep as the floor, so a way to the middle exists only from the front.
        Assert.True(agent.IsOnGround && agent.GoTo(Vector3.Zero));
        world.WaitUntil(() => agent.HasArrived, 10);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(45)]
    [InlineData(-70)]
    public void A_steered_figure_slides_along_a_wall_at_any_angle(float yaw)
    {
        using var world = new HeadlessWorld();
        AddFloor(20, 20);
        var wall = AddBlocker(Vector3.Zero, 1, 12, yaw);
        Vector3 side = -wall.Object.Right, along = wall.Object.Forward;
        var player = AddAgent(side * 1.5f);
        // Each step goes about 0.072 into the wall and 0.036 along it. Sixty of them would carry
        // the player some 4.3 units through the wall if it didn't hold him.
        var step = Vector3.Normalize(wall.Object.Right + 0.5f * along) * 0.08f;
        for (int i = 0; i < 60; i++) player.Move(step);
        // Half the wall's thickness, 0.5, and the 0.3 that the agent keeps from its face make 0.8.
        // The part of the steps along the wall must come through whole, about 2.15, well short of
        // the wall's end at 6.
        Assert.Equal(0.8f, Vector3.Dot(player.Position, side), 0.02f);
        Assert.Equal(60 * Vector3.Dot(step, along), Vector3.Dot(player.Position, along), 0.05f);
    }

    [Fact]
    public void Whoever_is_off_the_ground_goes_nowhere_until_he_is_put_on_it()
    {
        using var world = new HeadlessWorld();
        AddFloor(10, 10);
        var agent = AddAgent(new(30, 0, 0));
        Assert.False(agent.IsOnGround || agent.GoTo(Vector3.Zero));
        agent.PlaceAt(new(1, 0, 1));
        Assert.Equal((true, new Vector3(1, 0, 1)), (agent.IsOnGround, agent.Position));
        Assert.True(agent.GoTo(Vector3.Zero));
        // An agent that is switched off refuses to go, even though it stands on good ground.
        agent.Enabled = false;
        Assert.False(agent.GoTo(Vector3.Zero));
    }

    [Fact]
    public void Ground_is_found_only_nearby()
    {
        using var world = new HeadlessWorld();
        AddFloor(10, 10);
        // The floor ends at x = 5, so from 7 it is 2 away and out of reach. From 5.5 it is 0.5
        // away, and the height of 3 doesn't count against the limit of 1.
        Assert.Null(Navigation.FindGround(new(7, 0, 0), 1));
        Assert.InRange(Navigation.FindGround(new(5.5f, 3, 0), 1)!.Value.X, 4.7f, 5);
    }

    /// <summary>Also between a wall and what was built before it, where each pushes him to the other.</summary>
    [Theory, InlineData(1, 1.3f, 2), InlineData(4.9f, 4.5f, 1)]
    public void A_player_who_is_built_over_walks_out(float x, float blockerX, float blockerWidth)
    {
        using var world = new HeadlessWorld();
        AddFloor(10, 10);
        var player = AddAgent(new(x, 0, 1));
        AddBlocker(new(blockerX, 0, 1), blockerWidth, 2);
        // Sixty steps of 0.05 make 3 units, from 1 to -2 and from 4.9 to 1.9. The limits of -0.7
        // and 2.5 leave some room for steps that are lost on the way out.
        for (int i = 0; i < 60; i++) player.Move(new(-0.05f, 0, 0));
        Assert.InRange(player.Position.X, -5, blockerX - 2);
    }

    [Fact]
    public void Whoever_stands_where_the_player_goes_is_pushed_aside_and_the_player_is_not()
    {
        using var world = new HeadlessWorld();
        AddFloor(10, 10);
        var player = AddAgent(Vector3.Zero);
        var worker = AddAgent(new(0.2f, 0, 0));
        player.PushesOthers = true;
        world.Run(1);
        Assert.Equal(Vector3.Zero, player.DrawnOffset);
        // The worker stands at 0.2, so an offset of 0.5 draws him 0.7 from the player, who isn't
        // moved at all.
        Assert.Equal(0.5f, worker.DrawnOffset.X, 0.05f);
    }

    [Theory]
    [InlineData(2, 0.7f)]
    [InlineData(5, 0.45f)]
    public void Figures_in_one_spot_are_drawn_apart_but_stay_where_they_are(int count, float minDistance)
    {
        using var world = new HeadlessWorld();
        AddFloor(10, 10);
        var models = new List<SceneObject>();
        for (int i = 0; i < count; i++)
        {
            var agent = AddAgent(Vector3.Zero);
            // The agents face different ways, so the models have to end up apart whichever way
            // their parents are turned.
            agent.Object.EulerAngles = new(0, 90 * i, 0);
            models.Add(Scenes.Create("model", agent.Object));
            models[i].Add<AgentModelOffset>();
        }
        world.Run(1); // until they are drawn apart
        // Only the models move. The agents, their parents, must all still stand in the same spot.
        Assert.All(models, model => Assert.Equal(Vector3.Zero, model.Parent!.Position));
        Assert.All(models, model => Assert.All(models, other =>
            Assert.True(other == model || Vector3.Distance(model.Position, other.Position) >= minDistance)));
    }
}
