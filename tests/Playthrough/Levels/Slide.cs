namespace Quenvar.Playthrough;

/// <summary>
/// Carries the walker of a level along a curve, so that one only moves him sideways. Reads the stick every frame; a swimming ring goes with
/// him, and the camera keeps to the middle of the lane.
/// </summary>
sealed class Slide : Component
{
    const float Sway = 0.4f, Start = 0.8f;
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

    public static void Carry(SceneObject root, CourseRun run)
    {
        var leader = root.AddMarker("Leader", new(0, 0, Start));
        leader.Tag = MoveParent.LeaderTag;
        leader.Add<SplineFollower>(it => it.Spline = AddCurve(root));
        var carriage = root.AddMarker("Carriage", new(0, 0, Start));
        carriage.Add<MoveParent>();
        run.Object.SetParent(carriage);
        run.Object.LocalPosition = default;
        run.movement.DeactivateMovement();
        var walker = run.Object.Add<RelativeFollower>();
        carriage.Add<Slide>(slide => slide.walker = walker);
        var ring = root.AddMarker("Ring", default);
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

    static Spline AddCurve(SceneObject root) => root.AddMarker("Curve", default).Add<Spline>(curve =>
    {
        for (int i = 0; i <= Bends; i++)
            curve.Points.Add(curve.Object.AddMarker("Point", new(i % 2 * Sway, 0, Numbers.Lerp(Start, CoursePlan.Length, (float)i / Bends))));
    });
}
