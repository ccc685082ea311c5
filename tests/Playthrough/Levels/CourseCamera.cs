namespace Quenvar.Playthrough;

/// <summary>Goes ahead of the walker and shows the whole width of the lane.</summary>
sealed class CourseCamera : Component
{
    public const float FieldOfViewDegrees = 42;

    static readonly Vector3 AheadOffset = new(0, 0, 3.2f), CameraOffset = new(0, 10.5f, -10);

    public static void Create() => Scenes.Create("Course camera", build: made =>
    {
        made.Add<CameraRig>();
        var mark = Scenes.Create("Ahead", build: it => it.Add<CourseCamera>());
        Scenes.Create("Shot", build: it =>
        {
            it.Tag = Fader.CameraTag;
            it.Add<CameraShot>(shot =>
            {
                shot.Follow = shot.LookAt = mark;
                shot.FollowOffset = CameraOffset;
                shot.FieldOfViewDegrees = FieldOfViewDegrees;
                shot.Priority = 1;
                shot.CorrectPosition = eye => Fit(eye, mark);
            });
        });
    });

    /// <summary>For levels in which one is carried: goes along, but never aside.</summary>
    public static void KeepToMiddle(SceneObject level, SceneObject walker) => Scenes.Create("View", level, made =>
    {
        made.LocalEulerAngles = new(MathF.Atan2(CameraOffset.Y, -CameraOffset.Z) / Angles.RadiansPerDegree, 0, 0);
        made.Add<CameraShot>(shot =>
        {
            shot.Follow = walker;
            shot.FollowOffset = CameraOffset + AheadOffset;
            shot.FieldOfViewDegrees = FieldOfViewDegrees;
            shot.Priority = 2;
            shot.CorrectPosition = eye => Fit(eye - AheadOffset, walker) + AheadOffset;
        });
        made.Add<ClampedFollower>();
    });

    /// <summary>Steps back until the lane fits between the sides of the window.</summary>
    public static Vector3 Fit(Vector3 eye, SceneObject goal)
    {
        const float minScale = 0.84f, widthShare = 0.74f;
        return goal.Position + (eye - goal.Position) * MathF.Max(minScale, widthShare * Screen.Height / Screen.Width);
    }

    /// <summary>Each level has its own walker.</summary>
    protected override void OnLateFrame()
    {
        var level = LevelManager.Instance.CurrentLevel;
        if (!level || !level.player) return;
        var walker = level.player.Position;
        Position = AheadOffset + new Vector3(walker.X * 0.25f, 0, walker.Z);
    }
}
