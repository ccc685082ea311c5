namespace Quenvar.Tests;

public sealed class SnapZoneTests : WorldWithStorages
{
    [Fact]
    public void Whoever_stops_in_a_snap_zone_is_put_and_turned_into_place_each_time()
    {
        Scenes.Create("Floor", build: made => made.Add<WalkableFloor>(floor => floor.Size = new(20, 20)));
        int ready = 0;
        var zone = Scenes.Create("Zone", build: made =>
        {
            made.Add<BoxCollider>(box =>
            {
                box.Size = new(4, 4, 4);
                box.IsTrigger = true;
            });
            var pose = Scenes.Create("Pose", made, marker =>
            {
                marker.LocalPosition = new(1, 0, 0);
                marker.LocalEulerAngles = new(0, 90, 0);
            });
            made.Add<SnapZone>(it => it.directionObject = pose);
        }).Find<SnapZone>()!;
        zone.onZoneWaitComplete.Add(() => ready++);
        var body = Scenes.Create("Player", build: made =>
        {
            made.Add<Stick>();
            made.Add<GroundAgent>();
            made.Add<PhysicsBody>();
            made.Add<CapsuleCollider>(it =>
            {
                it.Radius = 0.3f;
                it.Height = 1.8f;
            });
            made.Add<GalleryWalker>();
        });
        for (int stop = 1; stop <= 2; stop++)
        {
            World.Run(0.5f);
            Assert.Equal(stop, ready);
            Assert.Equal(0, Vector3.Distance(new(1, 0, 0), body.Position), 0.1f);
            Assert.Equal(1, Vector3.Dot(body.Forward, Vector3.UnitX), 0.01f);
            World.Stick = new(-1, 0);
            World.Run(0.2f);
            World.Stick = default;
        }
    }
}
