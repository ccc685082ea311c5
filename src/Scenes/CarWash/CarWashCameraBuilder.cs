namespace Quenvar.SceneBuilders;

/// <summary>Sets up the car wash's camera, which turns a little towards the ends of the yard.</summary>
static class CarWashCameraBuilder
{
    /// <summary>The camera's part for the car wash. Only to be asked for once the managers are there.</summary>
    public static CarwashCameraZoomer Zoomer =>
        (CarwashCameraZoomer)BusinessBuilder.Shared.cameraHandler.GetSceneCamera(SceneType.Carwash).cameraZoomer;

    /// <summary>Sets up a camera shot for the car wash. It is copied for all kinds of things, so it keeps its distance instead of its side.</summary>
    public static CameraZoomer SetUp(CameraShot shot, SceneObject player)
    {
        // The streets before and behind belong to the picture, but whoever stands at the front shall see the yard, not mostly the street.
        shot.CorrectPosition = camera =>
            camera with { Z = MathF.Max(camera.Z, CarWashPlan.CameraFrontZ) } + GetShiftTowardsClub(shot, player.Position.Z);
        shot.FollowOffset = null;
        shot.Distance = CameraBuilder.Offset.Length();
        float middle = Businesses.CarWash.Origin.X;
        return shot.Object.Add<CarwashCameraZoomer>(zoomer =>
        {
            zoomer.minX = middle + CarWashPlan.Left;
            zoomer.maxX = middle + CarWashPlan.Right;
            zoomer.minEuler = -CarWashPlan.MaxCameraTurnDegrees;
            zoomer.maxEuler = CarWashPlan.MaxCameraTurnDegrees;
            zoomer.distance = CarWashPlan.CameraDistance;
            zoomer.pitchDegrees = CarWashPlan.CameraPitchDegrees;
            zoomer.dutchPower = 15;
            zoomer.targetTransform = player;
        });
    }

    /// <summary>
    /// How far the camera moves for a player who has crossed the street: he sees the club from wall to wall instead of the street, so from nearer
    /// in a wide window.
    /// </summary>
    static Vector3 GetShiftTowardsClub(CameraShot shot, float playerZ)
    {
        const float shiftBack = 2.4f, maxApproach = 4.4f, halfHouseWidth = 6.6f;
        var (sin, cos) = MathF.SinCos(CarWashPlan.CameraPitchDegrees * Angles.RadiansPerDegree);
        float spread = MathF.Tan(shot.FieldOfViewDegrees * Angles.RadiansPerDegree / 2) * Screen.Width / Screen.Height;
        float approach = MathF.Min(maxApproach, CarWashPlan.CameraDistance - halfHouseWidth / spread);
        var shift = new Vector3(0, 0, shiftBack + MathF.Max(0, -approach) * 0.4f) + new Vector3(0, -sin, cos) * approach;
        return shift * Numbers.Smooth(Numbers.InverseLerp(CarWashPlan.ExitStreetZ, CarWashPlan.ClubZonePlace.Z - 1, playerZ));
    }
}
