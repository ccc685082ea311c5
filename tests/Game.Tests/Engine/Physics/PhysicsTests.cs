/*
 * Tests the questions that can be put to Physics: casts, rays and overlaps against boxes, spheres
 * and capsules. Each test creates a world, places colliders with AddCollider and asks at once,
 * without stepping, so answers must reflect where things are now. Results go into an array that
 * the caller provides, and the return value says how many were found.
 */
namespace Quenvar.Tests;

public class PhysicsTests
{
    static Collider AddCollider<T>(Vector3 position, Action<T>? setFields = null) where T : Collider, new() =>
        Scenes.Create("it", null, host => host.Position = position).Add(setFields);

    [Fact]
    public void A_sphere_cast_finds_a_money_spot_under_the_player()
    {
        using var world = new HeadlessWorld();
        var spot = AddCollider<BoxCollider>(new(0.4f, 0, 0), box =>
        {
            box.Size = new(1, 0.1f, 1);
            box.IsTrigger = true;
        });
        var hits = new CastHit[4];
        // The sphere of radius 1.5 already overlaps the flat box where it starts. That has to
        // count as a hit at distance 0 and not be passed over.
        Assert.Equal(1, Physics.SphereCast(new(0, 0.5f, 0), 1.5f, -Vector3.UnitY, 0.1f, hits));
        Assert.Equal((spot, 0), (hits[0].Collider, hits[0].Distance));
        Assert.Equal(1, Physics.RayCast(new(0.4f, 0.01f, 0.2f), Vector3.UnitZ, 0.1f, hits)); // from within
        Assert.Equal((spot, 0), (hits[0].Collider, hits[0].Distance));
    }

    [Fact]
    public void A_ray_meets_the_nearest_thing_where_it_stands_in_this_frame()
    {
        using var world = new HeadlessWorld();
        AddCollider<SphereCollider>(new(0, 0, 8), sphere => sphere.Radius = 1);
        var near = AddCollider<CapsuleCollider>(new(50, 0, 0));
        // Moved after it was added and without a step in between, so a ray that used the old place
        // would miss it.
        near.Position = new(0, 0.9f, 4);
        var hits = new CastHit[1];
        // The direction has length 2, yet distances stay in world units. With room for one hit, it
        // has to be the nearest, not the sphere at 7.
        Assert.Equal(1, Physics.RayCast(default, Vector3.UnitZ * 2, 20, hits));
        Assert.Equal(near, hits[0].Collider);
        // The ray passes 0.4 below the middle of a cap of radius 0.5, so it enters 0.3 before z =
        // 4.
        Assert.Equal(3.7f, hits[0].Distance, 0.001f); // its lower cap
        Assert.Equal(0, Physics.RayCast(new(5, 0, 0), Vector3.UnitZ, 20, hits));
    }

    [Fact]
    public void A_ray_goes_through_layers_that_do_not_count()
    {
        using var world = new HeadlessWorld();
        var far = AddCollider<SphereCollider>(new(0, 0, 8), sphere => sphere.Radius = 1);
        var near = AddCollider<BoxCollider>(new(0, 0, 4));
        near.Object.Layer = PhysicsLayers.GetOrAdd("glass");
        // The mask has a bit for each layer, and here all are set but that of the near box.
        Assert.True(Physics.RayCast(default, Vector3.UnitZ, 20, out CastHit hit, ~(1 << near.Object.Layer)));
        Assert.Equal((far, 7), (hit.Collider, MathF.Round(hit.Distance, 3)));
        Assert.Equal(-1, PhysicsLayers.NumberOf("no such layer"));
    }

    [Fact]
    public void A_box_that_is_pushed_meets_what_lies_before_it()
    {
        using var world = new HeadlessWorld();
        var behind = AddCollider<BoxCollider>(new(0, 0, -3));
        var hits = new CastHit[1];
        Assert.Equal(1, Physics.BoxCast(default, new(1), Quaternion.Identity, -Vector3.UnitZ, 5, hits));
        // The moving box is 1 wide and starts with its face at -0.5. The other's face is at -2.5,
        // which leaves 2.
        Assert.Equal((behind, 2), (hits[0].Collider, MathF.Round(hits[0].Distance, 3)));
    }

    [Fact]
    public void Overlaps_follow_how_things_are_turned_and_are_listed_by_age()
    {
        using var world = new HeadlessWorld();
        var bar = AddCollider<BoxCollider>(default, box => box.Size = new(4, 1, 0.2f));
        var ball = AddCollider<SphereCollider>(new(0, 0, 1.5f));
        // The bar reaches only 0.1 along z and the ball begins at 1. Turned by 90 degrees, the
        // bar's length of 4 lies along z and reaches 2.
        Assert.False(Physics.Overlaps(bar, ball));
        bar.Object.EulerAngles = new(0, 90, 0);
        Assert.True(Physics.Overlaps(bar, ball));
        var found = new Collider[2];
        Assert.Equal(2, Physics.OverlapSphere(new(0, 0, 1.5f), 0.1f, found));
        Assert.Equal([bar, ball], found);
    }

    [Fact]
    public void A_sphere_grows_with_its_largest_axis_and_is_gone_when_it_is_off()
    {
        using var world = new HeadlessWorld();
        var ball = AddCollider<SphereCollider>(default);
        var found = new Collider[1];
        Assert.Equal(0, Physics.OverlapCapsule(new(1.3f, -0.6f, 0), new(1.3f, 0.6f, 0), 0.4f, found));
        // The largest scale, 2, makes the radius 1 in all directions. The capsule's side is at 1.3
        // - 0.4 = 0.9, beyond the old radius of 0.5 and within the new one.
        ball.Object.LocalScale = new(0.1f, 2, 0.1f);
        Assert.Equal(1, Physics.OverlapCapsule(new(1.3f, -0.6f, 0), new(1.3f, 0.6f, 0), 0.4f, found));
        ball.Enabled = false;
        Assert.Equal(0, Physics.OverlapBox(default, Vector3.One, Quaternion.Identity, found));
    }
}
