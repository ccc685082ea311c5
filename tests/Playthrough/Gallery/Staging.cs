namespace Quenvar.Playthrough;

/// <summary>What exhibits of models share: a camera that stands still, people who stand about, and life.</summary>
static class Staging
{
    /// <summary>Yaw of whoever faces the camera.</summary>
    public const float FacingCameraDegrees = 180;

    /// <summary>Looks down at a place on the floor. Move the shot's object, and the view goes along.</summary>
    public static CameraShot AddCamera(Vector3 middle, float distance, float pitch = 45, float fieldOfView = 32)
    {
        Scenes.Create("Camera", build: made => made.Add<CameraRig>());
        var (high, far) = MathF.SinCos(pitch * Angles.RadiansPerDegree);
        return Scenes.Create("Shot", build: made =>
        {
            made.Position = middle + new Vector3(0, high, -far) * distance;
            made.EulerAngles = new(pitch, 0, 0);
        }).Add<CameraShot>(shot =>
        {
            shot.FieldOfViewDegrees = fieldOfView;
            shot.Priority = 1;
        });
    }

    /// <param name="flag">What the person does all the time.</param>
    /// <param name="act">What he begins with.</param>
    public static Figure AddPerson(
        this SceneObject parent, Outfit outfit, float x, float z, float yaw = FacingCameraDegrees, string? flag = null, string? act = null)
    {
        var figure = Figure.Build(parent.AddEmpty("Person", new(x, 0, z), new(0, yaw, 0)), outfit);
        if (flag is not null) figure.ClipPlayer.Set(flag, value: true);
        if (act is not null) figure.ClipPlayer.Trigger(act);
        return figure;
    }

    /// <summary>Calls back in every frame with the seconds since it began.</summary>
    public static void Animate(this SceneObject host, Action<float> move) => host.Add<FrameCallback>(moving => moving.Move = move);

    sealed class FrameCallback : Component
    {
        public Action<float> Move = null!;
        float _time;

        protected override void OnFrame() => Move(_time += Clock.Delta);
    }
}
