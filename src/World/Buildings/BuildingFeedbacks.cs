namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Lets the camera look at what the building beside it offers next. Called by that offer; has no hooks.</summary>
public sealed class BuildingFeedbacks : Component
{
    const int CameraPriority = 24;

    public CameraHandler cameras = null!;

    /// <summary>Cameras that show the offers in turn; at least one.</summary>
    public List<CameraShot> availableCams = [];

    /// <summary>Cameras keep their own direction instead of turning to the offer.</summary>
    public bool dontLookAt;

    /// <summary>Seconds in which the player sees what he has bought open, before the camera goes.</summary>
    public float delay;

    int _shownCount;

    /// <summary>Leads the camera to an offer. There is no arrow.</summary>
    /// <param name="lookAt">What stays in the middle of the picture.</param>
    /// <param name="follow">What the camera goes to.</param>
    /// <param name="onComplete">Runs when the camera has arrived.</param>
    /// <param name="isOutdated">Whether there is nothing to see any more.</param>
    public void ShowArrowAndCamTransition(SceneObject lookAt, SceneObject follow, Action onComplete, Func<bool>? isOutdated = null)
    {
        var camera = availableCams[_shownCount++ % availableCams.Count];
        if (!dontLookAt) camera.LookAt = lookAt;
        camera.Follow = follow;
        if (delay > 0) CoroutineExecuter.InvokeDelayedInGame(this, delay, Show);
        else Show();

        void Show() => cameras.ShowObject(
            camera, priority: CameraPriority, onCameraBlendComplete: onComplete, isOutdated: isOutdated, isUnasked: true);
    }
}
