namespace _Game.Scripts;

/// <summary>
/// Owns the game's cameras: one that follows the player for each scene, and others that features raise for a moment to show something.
/// Lives in the managers scene; the game manager wires it.
/// </summary>
public sealed class CameraHandler : Component
{
    /// <summary>Priority of a camera that shows something, unless it is told another one: above the one that follows the player.</summary>
    public const int ShownPriority = 7;

    /// <summary>Seconds for which something is shown unless another time is given.</summary>
    public const float ShownSeconds = 1.2f;

    const int RestPriority = 5;

    /// <summary>How far the camera stands from what comes on offer, in units.</summary>
    const float OfferDistance = 35;
    const int OfferPriority = 25;

    public List<SceneCamera> sceneCameras = [];

    /// <summary>The camera that draws the picture.</summary>
    public CameraRig mainCamera = null!;

    readonly CameraQueue _queue;

    public CameraHandler() => _queue = new(this);

    /// <summary>Whether something other than the player is shown, or about to be.</summary>
    public bool IsShowing => _queue.IsBusy;

    /// <summary>Raised every frame.</summary>
    public event Action? onTick;

    /// <summary>The camera that follows the player in the present scene.</summary>
    public CameraShot MainVCam { get; private set; } = null!;

    public void ResolveDependencies()
    {
        foreach (var camera in sceneCameras) camera.cameraZoomer.ResolveDependencies(this, camera.virtualCamera);
        MainVCam = sceneCameras[0].virtualCamera;
        SceneManager.onSceneChangeStarted += DropRequests;
        SceneManager.onSceneUnLoaded += DropRequests; // a scene can still ask for something until it is gone
        SceneController.onSceneAwaken += SetSceneCamera;
    }

    /// <summary>The camera of a scene. The first one stands in for scenes without a camera.</summary>
    public SceneCamera GetSceneCamera(SceneType sceneType)
    {
        foreach (var camera in sceneCameras)
            if (camera.sceneType == sceneType) return camera;
        return sceneCameras[0];
    }

    public void SetSceneCamera(SceneType sceneType)
    {
        var current = GetSceneCamera(sceneType);
        foreach (var other in sceneCameras)
        {
            if (other == current) continue;
            other.DeactivateSceneCamera();
            other.virtualCamera.Priority = 0;
        }
        MainVCam = current.virtualCamera;
        mainCamera.Cut(); // the way from the last business is long, and its doors are about to open
        ShowPlayer(!_queue.IsRunning);
        current.ActivateSceneCamera();
    }

    /// <summary>Seconds that the view takes from one camera to the next; 0 cuts.</summary>
    public void SetBlendTime(float seconds) => mainCamera.BlendSeconds = seconds;

    public float GetBlendTime() => mainCamera.BlendSeconds;

    /// <summary>Ranks the camera that follows the player. Ignored while something is being shown.</summary>
    public void SetMainCameraPriority(int priority)
    {
        if (!IsShowing) MainVCam.Priority = priority;
    }

    /// <summary>Makes a camera that follows something other than the player. It goes with the scene, or earlier if the caller destroys it.</summary>
    public CameraShot GetSampleCamera(SceneObject followTarget)
    {
        var copy = GetSceneCamera(SceneType.Carwash).virtualCamera.Copy(SceneController.Instance.Object);
        copy.Priority = 0;
        copy.Follow = followTarget;
        copy.RollDegrees = 0;
        copy.CorrectPosition = null;
        return copy;
    }

    /// <summary>Shows what the camera looks at for some seconds, once all earlier requests are over.</summary>
    /// <param name="isOutdated">Asked when the request's turn comes: whether there is nothing to see any more.</param>
    /// <param name="isUnasked">
    /// The player has done nothing for it. The camera then stays where it is if the picture holds this already, or if it has just been away.
    /// </param>
    public void ShowObject(
        CameraShot toCamera, float focusSeconds = ShownSeconds, int priority = ShownPriority,
        Action? onComplete = null, Action? onCameraBlendComplete = null, Func<bool>? isOutdated = null, bool isUnasked = false) =>
        _queue.Add(new(toCamera, priority, onComplete, onCameraBlendComplete)
        {
            FocusTime = focusSeconds,
            IsTimeDependent = true,
            IsOutdated = isOutdated,
            IsUnasked = isUnasked,
        });

    /// <summary>Shows an object with a camera made for it.</summary>
    public void ShowObject(
        SceneObject target, float focusSeconds = ShownSeconds, int priority = ShownPriority,
        Action? onComplete = null, Action? onCameraBlendComplete = null, bool isUnasked = false)
    {
        var view = GetSampleCamera(target);
        ShowObject(view, focusSeconds, priority, () =>
        {
            Scenes.Destroy(view.Object);
            onComplete.Raise();
        }, onCameraBlendComplete, isUnasked: isUnasked);
    }

    /// <summary>Shows where something can be bought from now on, and offers it once the camera looks there.</summary>
    public void ShowOffer(SceneObject target, float focusSeconds, Action offer, Func<bool>? isOutdated = null)
    {
        var view = GetSampleCamera(target);
        view.FollowOffset = null;
        view.Distance = OfferDistance;
        ShowObject(view, focusSeconds, OfferPriority, onCameraBlendComplete: offer, isOutdated: isOutdated, isUnasked: true);
    }

    /// <summary>Shows what the camera looks at until the caller hands the request back to <see cref="CompleteShowObjectParams"/>.</summary>
    public ShowObjectParams CustomShowObject(CameraShot toCamera, int priority, Action? onComplete = null, Action? onCameraBlendComplete = null) =>
        _queue.Add(new(toCamera, priority, onComplete, onCameraBlendComplete));

    /// <summary>Ends a request that runs or still waits. One that is over, or was dropped with its scene, is left alone.</summary>
    public void CompleteShowObjectParams(ShowObjectParams request) => _queue.End(request);

    /// <summary>Lets the scene's camera look at the player, or give way to another one.</summary>
    internal void ShowPlayer(bool isShown) => MainVCam.Priority = isShown ? RestPriority : 0;

    protected override void OnFrame() => onTick.Raise();

    void DropRequests(SceneType left) => _queue.Drop();

    /// <summary>The camera of one scene, with what is special about it there.</summary>
    public sealed record SceneCamera(SceneType sceneType, CameraShot virtualCamera, CameraZoomer cameraZoomer)
    {
        public void ActivateSceneCamera() => cameraZoomer.Activate();

        public void DeactivateSceneCamera() => cameraZoomer.Deactivate();
    }

    /// <summary>Something to be shown: the camera that looks at it, and what happens along the way.</summary>
    public sealed class ShowObjectParams(CameraShot toCamera, int priority, Action? onComplete, Action? onCameraBlendComplete)
    {
        event Action? onCameraBlendStarted;

        public CameraShot ToCamera => toCamera;

        /// <summary>Priority of the camera while it shows something. Requests run in the order of their arrival.</summary>
        public int Priority => priority;

        public Action? OnComplete => onComplete;

        /// <summary>Runs when the camera has arrived.</summary>
        public Action? OnCameraBlendComplete { get; set; } = onCameraBlendComplete;

        /// <summary>Seconds from the camera's arrival to the end, for requests that end by themselves.</summary>
        public float FocusTime { get; init; } = 1;

        public Func<bool>? IsOutdated { get; init; }

        /// <summary>Whether the camera may as well stay with the player.</summary>
        public bool IsUnasked { get; init; }

        public bool IsTimeDependent { get; internal set; }

        public bool IsBlendStarted { get; private set; }

        /// <summary>Raised when the camera sets out. Whoever subscribes later, while it is on its way, is called at once.</summary>
        public event Action OnCameraBlendStarted
        {
            add
            {
                if (IsBlendStarted) value();
                else onCameraBlendStarted += value;
            }
            remove => onCameraBlendStarted -= value;
        }

        internal void Start()
        {
            IsBlendStarted = true;
            onCameraBlendStarted.Raise();
        }

        internal void Complete()
        {
            onComplete.Raise();
            OnCameraBlendComplete = null;
            onCameraBlendStarted = null;
            IsTimeDependent = false;
        }
    }
}
