namespace Quenvar.Playthrough;

/// <summary>
/// Keeps the camera over one place, whatever the game would like to show, so that pictures and figures of two versions can be compared. Both runs
/// ask for it before their first frame.
/// </summary>
static class FixedCamera
{
    /// <param name="over">Place on the ground, x and z, seen from the business's origin. Without it the game's camera stays in charge.</param>
    public static void Keep(Vector2? over)
    {
        if (over is not { } place) return;
        var rotation = Angles.ToQuaternion(new(CameraBuilder.PitchDegrees, 0, 0));
        FrameLoop.AddWork(FramePhase.Camera, () =>
        {
            // Models that are shown alone stand in no business.
            var origin = Business.Find(SceneController.activeSceneType)?.Origin ?? default;
            ViewPoint.Current = new(origin + new Vector3(place.X, 0, place.Y) + CameraBuilder.Offset, rotation, CameraBuilder.FieldOfViewDegrees);
        });
    }
}
