/*
 * Makes the things that a walker can touch between the gates: soap to pick up and hazards that
 * hurt. A hazard is a host on the middle line of the lane, with a part that may stand still and a
 * mover below it. The Obstacle on the host drives the mover, while the mover carries trigger and
 * damage, so contact follows what is seen. Sounds and counting are left to CourseRules on the
 * walker.
 */
namespace Quenvar.Playthrough;

/// <summary>What lies and moves on a course.</summary>
static class CourseProps
{
    public static readonly Template<Collectible> Soap = new("Soap", made =>
    {
        // Hovering goes on what Put returns, while the collider goes on the root, so the trigger
        // neither bobs nor grows with the scale of 1.45.
        made.Put(CourseModels.Soap, yawDegrees: 30, scale: 1.45f).Add<Hovering>(it => it.BobHeight = 0.14f);
        made.Add<SphereCollider>(it =>
        {
            it.Radius = 0.6f;
            it.IsTrigger = true;
        });
        return made.Add<Collectible>(it =>
        {
            it.type = CollectibleItem.Type.CollectibleType1;
            it.factorType = CollectibleItem.FactorType.Positive;
            it.valueOfCollectible = 1;
        });
    });

    public static void AddHazard(SceneObject root, Hazard hazard, float z)
    {
        var host = root.AddEmpty($"{hazard}", new(0, 0, z));
        switch (hazard)
        {
            case Hazard.Bar:
                host.Put(CourseModels.Post, name: "Post");
                // The trigger is 5 long and centred at the height of the rollers, so the bar hurts
                // on both sides of the post.
                Add(host, Vector3.Zero, CourseModels.Bar, new(0, 0.75f, 0), new(CourseModels.BarReach * 2, 0.4f, 0.3f), bar =>
                {
                    bar.type = Obstacle.Type.Rotating;
                    bar.rotating.angles = Rotating.Angles.Y;
                    bar.speed = 1.9f;
                });
                break;
            case Hazard.Cart:
                Add(host, Vector3.Zero, CourseModels.Cart, new(0, 0.6f, 0), new(1.4f, 1.2f, 1), cart =>
                {
                    cart.type = Obstacle.Type.Moving;
                    // With half its width of about 0.8 the cart comes to 3.4 of the 3.6 on either
                    // side, which frees the opposite half of the lane at each end.
                    cart.moving.waypoints = [new(2.6f, 0, 0), new(-2.6f, 0, 0)];
                    cart.easeType = Ease.InOutSine;
                    cart.speed = 1.5f;
                });
                break;
            case Hazard.Brush:
                host.Put(CourseModels.Gallows, name: "Frame");
                // Relative to the pivot at the top. The trigger covers y = -2.45 to -1.75, so only
                // the head hurts and not the handle.
                var head = new Vector3(0, 0.3f - CourseModels.BrushLength, 0);
                Add(host, new(0, CourseModels.BrushHeight, 0), CourseModels.Brush, head, new(1.2f, 0.7f, 0.5f), brush =>
                {
                    brush.type = Obstacle.Type.Oscillation;
                    brush.oscillation.firstAngle = -62;
                    brush.oscillation.lastAngle = 62;
                    brush.speed = 0.45f;
                });
                break;
        }
    }

    /// <summary>What touches the player hangs on the model and moves with it.</summary>
    static void Add(SceneObject host, Vector3 at, MeshData model, Vector3 middle, Vector3 size, Action<Obstacle> setUp)
    {
        var mover = host.AddEmpty("Mover", at).Put(model);
        mover.Add<BoxCollider>(box =>
        {
            box.Centre = middle;
            box.Size = size;
            box.IsTrigger = true;
        });
        mover.Add<DamageDealer>(it => it.damageAmount = 1);
        host.Add<Obstacle>(obstacle =>
        {
            // The model is set before setUp runs, so the settings of each hazard meet an obstacle
            // that already has its mover.
            obstacle.model = mover;
            setUp(obstacle);
        });
    }
}
