namespace Quenvar.Places;

/// <summary>The car wash's camera, which turns a little towards the ends of the yard.</summary>
static class CarWashView
{
    /// <summary>It is copied for all kinds of things, so it keeps its distance instead of its side.</summary>
    public static CameraZoomer SetUp(CameraShot shot, SceneObject player)
    {
        // The streets before and behind belong to the picture, but whoever stands at the front shall see the yard, not mostly the street.
        shot.Correct = camera => camera with { Z = MathF.Max(camera.Z, CarWashPlan.CameraFront) } + TowardsClub(player.Position.Z);
        shot.FollowOffset = null;
        shot.Distance = CameraSetup.Offset.Length();
        float middle = Businesses.CarWash.Origin.X;
        return shot.Object.Add<CarwashCameraZoomer>(zoomer =>
        {
            zoomer.minX = middle + CarWashPlan.Left;
            zoomer.maxX = middle + CarWashPlan.Right;
            zoomer.minEuler = -CarWashPlan.CameraTurn;
            zoomer.maxEuler = CarWashPlan.CameraTurn;
            zoomer.distance = CarWashPlan.CameraDistance;
            zoomer.pitch = CarWashPlan.CameraPitch;
            zoomer.dutchPower = 15;
            zoomer.targetTransform = player;
        });
    }

    /// <summary>Whoever has crossed the street sees the club instead of the street, and from nearer if the window is wide enough for it.</summary>
    static Vector3 TowardsClub(float player)
    {
        const float beyond = 2.4f, nearer = 3.4f;
        var (sin, cos) = MathF.SinCos(CarWashPlan.CameraPitch * Angles.ToRadians);
        var way = new Vector3(0, 0, beyond) + new Vector3(0, -sin, cos) * (Screen.Width > Screen.Height ? nearer : 0);
        return way * Numbers.Smooth(Numbers.InverseLerp(CarWashPlan.StreetOut, CarWashPlan.ClubZone.Z - 1, player));
    }
}
