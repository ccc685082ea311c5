namespace _Game.Scripts;

/// <summary>
/// The camera of the carpet shop, which goes near while the player works on a carpet. Called by the carpet machines and the upgrade panel.
/// </summary>
public sealed class CarpetCameraZoomer : CameraZoomer
{
    public float zoomDuration;
    public Vector3 nonZoomedVec, zoomedVec;

    /// <summary>Place of the near camera in a wide window. It is nearer still, because a carpet has room enough there.</summary>
    public Vector3 wideZoomedVec;

    /// <summary>Offset from the player to the camera when he arrives in the shop.</summary>
    public Vector3 carpetRotate;

    /// <summary>The camera's own angles, to turn back to.</summary>
    public Vector3 carpetLocalEulerRotation;

    CameraShot _camera = null!;
    Tween _zoomTweener;
    bool _hasZoomed;

    public override void ResolveDependencies(CameraHandler cameraHandler, CameraShot camera)
    {
        _camera = camera;
        carpetLocalEulerRotation = camera.Object.LocalEulerAngles;
    }

    /// <summary>Sets the camera up for a new visit and forgets a zoom that the last one left behind.</summary>
    public override void Activate()
    {
        _zoomTweener.Kill();
        _hasZoomed = false;
        _camera.FollowOffset = carpetRotate;
    }

    public override void SetZoom(bool isNear)
    {
        if (isNear == _hasZoomed) return;
        _zoomTweener.Kill();
        var nearOffset = Screen.Width > Screen.Height ? wideZoomedVec : zoomedVec;
        _zoomTweener = _camera.MoveFollowOffsetTo(isNear ? nearOffset : nonZoomedVec, zoomDuration);
        _hasZoomed = isNear;
    }

    public override void RotateCam(Vector3 startAngles, Vector3 endAngles, float seconds) => Tween
        .To(_camera.Object, static it => it.LocalEulerAngles, static (it, angles) => it.LocalEulerAngles = angles, endAngles, seconds)
        .From(startAngles);
}
