/*
 * Runs a player into a snap zone and checks where he ends up, which way he faces and how long a
 * door holds off. AddZone builds a trigger around the origin with a pose marker inside it, and
 * AddPlayer puts a floor and a walker at the same origin, so he stands in the zone from the start.
 * The tests then only let the world run and push the stick.
 */
namespace Quenvar.Tests;

public sealed class SnapZoneTests : WorldWithStorages
{
    /// <summary>Where the zone wants its visitors: to the right of its middle, with their faces to the right.</summary>
    static readonly Vector3 Place = new(1, 0, 0), Direction = Vector3.UnitX;

    [Fact]
    public void Whoever_stops_in_a_snap_zone_is_put_and_turned_into_place_each_time()
    {
        var zone = AddZone();
        var player = AddPlayer();
        int ready = 0;
        zone.onZoneWaitComplete.Add(() => ready++);
        // The second round starts after a push to the left, which shows that the zone counts,
        // moves and turns him again and not just on his first stop.
        for (int stop = 1; stop <= 2; stop++)
        {
            World.Run(0.5f); // until he is in place
            Assert.Equal(stop, ready);
            Assert.Equal(0, Vector3.Distance(Place, player.Position), 0.1f);
            // A dot product of 1 means that both directions agree.
            Assert.Equal(1, Vector3.Dot(player.Forward, Direction), 0.01f);
            World.Stick = new(-1, 0);
            World.Run(0.2f);
            World.Stick = default;
        }
    }

    [Fact]
    public void A_player_who_arrives_at_a_door_can_leave_before_it_opens_again()
    {
        AddZone(it => it.unlockDelayed = true);
        var player = AddPlayer();
        // With unlockDelayed he is left at the origin for 1.5 seconds, and only then drawn to the
        // marker one unit away. That is the time in which he can walk off.
        World.AssertStays(() => player.Position.Length() < 0.1f, 1.5f);
        World.WaitUntil(() => Vector3.Distance(Place, player.Position) < 0.1f, 1.5f);
    }

    static SnapZone AddZone(Action<SnapZone>? setFields = null) => Scenes.Create("Zone", null, made =>
    {
        made.Add<BoxCollider>(box =>
        {
            // The box reaches 2 to either side, so both the origin and the marker at x = 1 lie
            // inside.
            box.Size = new(4);
            box.IsTrigger = true;
        });
        var pose = Scenes.Create("Pose", made, marker =>
        {
            marker.LocalPosition = Place;
            // A quarter turn about the vertical makes the marker face along +X, which is
            // Direction.
            marker.LocalEulerAngles = new(0, 90, 0);
        });
        return made.Add<SnapZone>(it =>
        {
            it.directionObject = pose;
            setFields?.Invoke(it);
        });
    });

    static SceneObject AddPlayer()
    {
        Scenes.Create("Floor", build: made => made.Add<WalkableFloor>(floor => floor.Size = new(20, 20)));
        return Scenes.Create("Player", build: made =>
        {
            made.Add<Stick>();
            made.Add<GroundAgent>();
            made.Add<PhysicsBody>();
            made.Add<CapsuleCollider>(it => (it.Radius, it.Height) = (0.3f, 1.8f));
            made.Add<GalleryWalker>();
        });
    }
}
