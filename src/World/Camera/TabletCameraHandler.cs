namespace _Game.Scripts;

/// <summary>Sets a camera up for tablets, once, on its first frame.</summary>
public sealed class TabletCameraHandler : Component
{
    public CameraShot? cam;
    public Vector3 tabletFollow, tabletLookAt;

    protected override void OnStart()
    {
        if (!cam || !DeviceTypeChecker.IsTablet()) return;
        cam.LookAtOffset = tabletLookAt;
        cam.FollowOffset = tabletFollow;
    }
}
