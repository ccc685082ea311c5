using System.Numerics;
using _Game.Scripts;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Goes ahead of the walker in the middle of the lane and shows its whole width, in a wide window from nearer.</summary>
sealed class CourseCamera : Component
{
    public const float Lens = 42;

    static readonly Vector3 Ahead = new(0, 0, 3.2f), Back = new(0, 10.5f, -10);

    public static void Create() => Scenes.Create("Course camera", build: made =>
    {
        made.Add<CameraRig>();
        var mark = Scenes.Create("Ahead", build: it => it.Add<CourseCamera>());
        Scenes.Create("Shot", build: it =>
        {
            it.Tag = Fader.Camera;
            it.Add<CameraShot>(shot =>
            {
                shot.Follow = shot.LookAt = mark;
                shot.FollowOffset = Back;
                shot.FieldOfView = Lens;
                shot.Priority = 1;
                shot.Correct = eye => Screen.Width > Screen.Height ? Vector3.Lerp(eye, mark.Position, 0.16f) : eye;
            });
        });
    });

    /// <summary>Each level has its own walker.</summary>
    protected override void OnLateFrame()
    {
        var level = LevelManager.Instance.CurrentLevel;
        if (!level || !level.player) return;
        var walker = level.player.Position;
        Position = Ahead + new Vector3(walker.X * 0.25f, 0, walker.Z);
    }
}
