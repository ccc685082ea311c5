using PlovikStudio.Ads.InterstitialSystem;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

// The queue of things to be shown.
public sealed partial class CameraHandler
{
    /// <summary>Shows what the camera looks at for some seconds, once all earlier requests are over.</summary>
    public void ShowObject(CameraShot toCamera, float focusTime, int priority, Action? onComplete = null, Action? onCameraBlendComplete = null) =>
        Enqueue(new(toCamera, priority, onComplete, onCameraBlendComplete) { FocusTime = focusTime, IsTimeDependent = true });

    /// <summary>The same, until the caller hands the request back to <see cref="CompleteShowObjectParams"/>.</summary>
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
            CoroutineExecuter.InvokeDelayedInGame(GameManager.Instance, request.FocusTime, () => CompleteShowObjectParams(request));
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
            (OnCameraBlendComplete, onCameraBlendStarted, IsTimeDependent) = (null, null, false);
        }
    }
}
