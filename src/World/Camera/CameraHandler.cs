using PlovikStudio.Ads.InterstitialSystem;

namespace _Game.Scripts;

/// <summary>
/// Owns the game's cameras: one that follows the player for each scene, and others that features raise for a moment to show something.
/// Such requests run one after the other while the player stands still. Lives in the managers scene; the game manager wires it.
/// </summary>
public sealed class CameraHandler : Component
{
    const int RestPriority = 5;

    public List<SceneCamera> sceneCameras = [];

    /// <summary>The one that draws.</summary>
    public CameraRig mainCamera = null!;

    readonly List<ShowObjectParams> _showObjectQueue = [];
    ShowObjectParams? _running;

    /// <summary>Also set between two requests.</summary>
    bool _isProcessingQueue;

    static CameraHandler() => Statics.OnReset(() => Current = null!);

    /// <summary>Set by the builder of the managers scene.</summary>
    public static CameraHandler Current { get; set; } = null!;

    /// <summary>Something other than the player is shown, or about to be.</summary>
    public bool IsShowing => _isProcessingQueue;

    /// <summary>Every frame.</summary>
    public event Action? onTick;

    /// <summary>Follows the player in the present scene.</summary>
    public CameraShot MainVCam { get; private set; } = null!;

    public void ResolveDependencies()
    {
        foreach (var camera in sceneCameras) camera.cameraZoomer.ResolveDependencies(this, camera.virtualCamera);
        MainVCam = sceneCameras[0].virtualCamera;
        SceneManager.onSceneChangeStarted += DropRequests;
        SceneManager.onSceneUnLoaded += DropRequests; // a scene can still ask for something until it is gone
        SceneController.onSceneAwaken += SetSceneCamera;
    }

    /// <summary>The first one stands in for scenes without a camera.</summary>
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
        MainVCam.Priority = _running is null ? RestPriority : 0;
        current.ActivateSceneCamera();
    }

    /// <summary>Seconds that the view takes from one camera to the next; 0 cuts.</summary>
    public void SetBlendTime(float seconds) => mainCamera.BlendTime = seconds;

    public float GetBlendTime() => mainCamera.BlendTime;

    /// <summary>Ignored while something is being shown.</summary>
    public void SetMainCameraPriority(int priority)
    {
        if (!_isProcessingQueue) MainVCam.Priority = priority;
    }

    /// <summary>A camera that follows something else. It goes with the scene, or earlier if the caller destroys it.</summary>
    public CameraShot GetSampleCamera(SceneObject followTarget)
    {
        var copy = GetSceneCamera(SceneType.Carwash).virtualCamera.Copy(SceneController.Instance.Object);
        copy.Priority = 0;
        copy.Follow = followTarget;
        copy.Roll = 0;
        copy.Correct = null;
        return copy;
    }

    protected override void OnFrame() => onTick.Raise();

    protected override void OnDestroy()
    {
        SceneManager.onSceneChangeStarted -= DropRequests;
        SceneManager.onSceneUnLoaded -= DropRequests;
        SceneController.onSceneAwaken -= SetSceneCamera;
    }

    /// <summary>Whatever was to be shown goes with its scene: no request completes any more.</summary>
    void DropRequests(SceneType left)
    {
        _showObjectQueue.Clear();
        _isProcessingQueue = false;
        if (_running is not { } dropped) return;
        _running = null;
        GiveBack(dropped);
    }

    /// <summary>A camera for each scene, with what is special about it there.</summary>
    public sealed record SceneCamera(SceneType sceneType, CameraShot virtualCamera, CameraZoomer cameraZoomer)
    {
        public void ActivateSceneCamera() => cameraZoomer.Activate();

        public void DeactivateSceneCamera() => cameraZoomer.Deactivate();
    }

    /// <summary>Shows what the camera looks at for some seconds, once all earlier requests are over.</summary>
    /// <param name="isOutdated">Asked when its turn comes: there is nothing to see any more.</param>
    public void ShowObject(CameraShot toCamera, float focusTime, int priority, Action? onComplete = null, Action? onCameraBlendComplete = null,
        Func<bool>? isOutdated = null) =>
        Enqueue(new(toCamera, priority, onComplete, onCameraBlendComplete)
        {
            FocusTime = focusTime,
            IsTimeDependent = true,
            IsOutdated = isOutdated,
        });

    /// <summary>Shows an object with a camera made for it.</summary>
    public void ShowObject(SceneObject target, float focusTime, int priority, Action? onCameraBlendComplete = null, Action? onComplete = null)
    {
        var view = GetSampleCamera(target);
        ShowObject(view, focusTime, priority, () =>
        {
            Scenes.Destroy(view.Object);
            onComplete.Raise();
        }, onCameraBlendComplete);
    }

    /// <summary>Shows what the camera looks at until the caller hands the request back to <see cref="CompleteShowObjectParams"/>.</summary>
    public ShowObjectParams CustomShowObject(CameraShot toCamera, int priority, Action? onComplete = null, Action? onCameraBlendComplete = null) =>
        Enqueue(new(toCamera, priority, onComplete, onCameraBlendComplete));

    /// <summary>Ends a request that runs or still waits. One that is over, or was dropped with its scene, is left alone.</summary>
    public void CompleteShowObjectParams(ShowObjectParams request)
    {
        if (_showObjectQueue.Remove(request))
        {
            request.Complete();
            return;
        }
        if (request != _running) return;
        _running = null;
        GiveBack(request);
        request.Complete();
        ProcessQueue();
    }

    ShowObjectParams Enqueue(ShowObjectParams request)
    {
        _showObjectQueue.Add(request);
        if (!_isProcessingQueue) ProcessQueue();
        return request;
    }

    void ProcessQueue()
    {
        while (_showObjectQueue.Find(static request => request.IsOutdated?.Invoke() ?? false) is { } outdated)
        {
            _showObjectQueue.Remove(outdated);
            outdated.Complete();
        }
        if (_running is not null) return;
        _isProcessingQueue = _showObjectQueue.Count > 0;
        if (!_isProcessingQueue) return;
        var request = _running = _showObjectQueue[0];
        _showObjectQueue.RemoveAt(0);
        InterstitialHandler.ActivityHandler.SetDisabled(InstanceId);
        InputManager.Instance.SetJoystickActive(false, InstanceId);
        MainVCam.Priority = 0;
        request.ToCamera.Priority = request.Priority;
        request.Start();
        // Behind closed doors nobody sees the camera travel.
        if (SceneManager.Instance.isSceneChanging) OnArrived(request);
        else mainCamera.WhenLive(request.ToCamera, () => OnArrived(request));
    }

    void OnArrived(ShowObjectParams request)
    {
        if (request != _running) return;
        request.OnCameraBlendComplete.Raise();
        if (request.IsTimeDependent)
            CoroutineExecuter.InvokeDelayedInGame(this, request.FocusTime, () => CompleteShowObjectParams(request));
    }

    /// <summary>The view, the stick and the advertisements.</summary>
    void GiveBack(ShowObjectParams request)
    {
        InputManager.Instance.SetJoystickActive(true, InstanceId);
        request.ToCamera.Priority = 0;
        MainVCam.Priority = RestPriority;
        InterstitialHandler.ActivityHandler.SetEnabled(InstanceId);
    }

    /// <summary>Something to be shown: the camera that looks at it, and what happens along the way.</summary>
    public sealed class ShowObjectParams(CameraShot toCamera, int priority, Action? onComplete, Action? onCameraBlendComplete)
    {
        event Action? onCameraBlendStarted;

        public CameraShot ToCamera => toCamera;

        /// <summary>Of the camera, while it shows. Requests run in the order of their arrival.</summary>
        public int Priority => priority;

        public Action? OnComplete => onComplete;

        /// <summary>Runs when the camera has arrived.</summary>
        public Action? OnCameraBlendComplete { get; set; } = onCameraBlendComplete;

        /// <summary>Seconds from the camera's arrival to the end, for requests that end by themselves.</summary>
        public float FocusTime { get; init; } = 1;

        public Func<bool>? IsOutdated { get; init; }

        public bool IsTimeDependent { get; internal set; }

        public bool IsBlendStarted { get; private set; }

        /// <summary>Calls at once if the camera is already on its way.</summary>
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
