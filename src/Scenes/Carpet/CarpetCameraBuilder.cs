namespace Quenvar.SceneBuilders;

/// <summary>Sets up the carpet shop's camera, which comes near while a carpet is cleaned.</summary>
static class CarpetCameraBuilder
{
    static readonly Vector3 NearOffset = new(0, 13, -13), WideNearOffset = new(0, 8.5f, -8.5f);

    public static CameraZoomer SetUp(CameraShot shot, SceneObject player) => shot.Object.Add<CarpetCameraZoomer>(zoomer =>
    {
        zoomer.carpetRotate = CameraBuilder.Offset;
        zoomer.nonZoomedVec = CameraBuilder.Offset;
        zoomer.zoomedVec = NearOffset;
        zoomer.wideZoomedVec = WideNearOffset;
        zoomer.zoomDuration = 0.5f;
        player.FindInChildren<CarpetPlayerBrain>(includesInactive: true)!.cameraZoomer = zoomer;
    });
}
