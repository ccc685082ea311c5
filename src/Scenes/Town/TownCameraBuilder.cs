using Quenvar.Art.Town;

namespace Quenvar.SceneBuilders;

/// <summary>Sets up the town's camera: high enough to see all of it from front to back, and never farther over the sea than it must.</summary>
static class TownCameraBuilder
{
    const float ShoreMargin = 2.5f;

    /// <summary>How much of the way to front and back the camera goes along with the player: nearly all is in sight anyway.</summary>
    const float FollowShare = 0.2f, MinShiftZ = -4, MaxShiftZ = -1.6f;

    static readonly Vector3 Offset = new(0, 45, -45);

    public static CameraZoomer SetUp(CameraShot shot, SceneObject player)
    {
        shot.FollowOffset = Offset;
        shot.CorrectPosition = camera => KeepOverTown(camera - Businesses.Town.Origin, shot.FieldOfViewDegrees) + Businesses.Town.Origin;
        return shot.Object.Add<SceneChangeCameraZoomer>();
    }

    /// <summary>
    /// Keeps the camera over the town. It reaches the shore together with the player, so that a narrow window shows as much as it can of the side
    /// where he isn't; a wide one shows the whole town at once.
    /// </summary>
    static Vector3 KeepOverTown(Vector3 camera, float fieldOfView)
    {
        float halfSeenWidth = Offset.Length() * MathF.Tan(fieldOfView * Angles.RadiansPerDegree / 2) * Screen.Width / Screen.Height;
        float reach = MathF.Max(0, IslandModels.HalfWidth + ShoreMargin - halfSeenWidth);
        float aside = Math.Clamp((camera.X - Offset.X) / IslandModels.HalfWidth, -1, 1) * reach;
        return Offset + new Vector3(aside, 0, Math.Clamp((camera.Z - Offset.Z) * FollowShare - 1, MinShiftZ, MaxShiftZ));
    }
}
