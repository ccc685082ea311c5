namespace Quenvar.Playthrough;

/// <summary>
/// Carries the walker of a level along a curve, so that one only moves him sideways. Reads the stick every frame; a swimming ring goes with
/// him, and the camera keeps to the middle of the lane.
/// </summary>
sealed class SlideCarriage : Component
{
    const float SwayWidth = 0.4f, StartZ = 0.8f;
    const int Bends = 6;

    static readonly MeshData SwimmingRing = Shape.Model(ring =>
    {
        const int parts = 12;
        for (int i = 0; i < parts; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
            ring.Paint(i % 2 == 0 ? Palette.Red : Palette.White, 0.5f).At(sin * 0.5f, 0.85f, cos * 0.5f).Ball(0.22f, 0.9f, 6, 10);
        }
    }, stands: false);

    public RelativeFollower walker = null!;

    public static void Carry(SceneObject root, CourseRules run)
    {
        var leader = root.AddEmpty("Leader", new(0, 0, StartZ));
        leader.Tag = MoveParent.LeaderTag;
        leader.Add<SplineFollower>(it => it.Spline = AddCurve(root));
        var carriage = root.AddEmpty("Carriage", new(0, 0, StartZ));
        carriage.Add<MoveParent>();
        run.Object.SetParent(carriage);
        run.Object.LocalPosition = default;
        run.movement.DeactivateMovement();
        var walker = run.Object.Add<RelativeFollower>();
        carriage.Add<SlideCarriage>(slide => slide.walker = walker);
        var ring = root.AddEmpty("Ring", default);
        ring.Put(SwimmingRing);
        ring.Add<TopViewFollower>();
        CourseCamera.KeepToMiddle(root, ring);
    }

    protected override void OnFrame()
    {
        var level = LevelManager.Instance.CurrentLevel;
        if (level && level.state == Level.State.Started)
            walker.TranslatePosition(new Vector2(InputManager.Instance.GetJoystickInput().X, 0) * Clock.Delta);
    }

    static Spline AddCurve(SceneObject root) => root.AddEmpty("Curve", default).Add<Spline>(curve =>
    {
        for (int i = 0; i <= Bends; i++)
            curve.Points.Add(curve.Object.AddEmpty("Point", new(i % 2 * SwayWidth, 0, Numbers.Lerp(StartZ, CoursePlan.Length, (float)i / Bends))));
    });
}
