using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// Owns the game's cameras: one that follows the player for each scene, and others that features raise for a moment to show something.
/// Such requests run one after the other while the player stands still. Lives in the managers scene; the game manager wires it.
/// </summary>
public sealed partial class CameraHandler : Component
{
    const int RestPriority = 5;

    public List<SceneCamera> sceneCameras = [];

    /// <summary>The one that draws.</summary>
    public CameraRig mainCamera = null!;

    readonly List<ShowObjectParams> _showObjectQueue = [];
    ShowObjectParams? _running;

    /// <summary>Also set between two requests.</summary>
    bool _isProcessingQueue;

    /// <summary>Every frame.</summary>
    public event Action? onTick;

    /// <summary>Follows the player in the present scene.</summary>
    public CameraShot MainVCam { get; private set; } = null!;

    public void ResolveDependencies()
    {
        foreach (var camera in sceneCameras) camera.cameraZoomer.ResolveDependencies(this, camera.virtualCamera);
        MainVCam = sceneCameras[0].virtualCamera;
        SceneManager.onSceneChangeStarted += OnSceneChangeStarted;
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
        (copy.Priority, copy.Follow, copy.Roll) = (0, followTarget, 0);
        return copy;
    }

    protected override void OnFrame() => onTick.Raise();

    protected override void OnDestroy()
    {
        SceneManager.onSceneChangeStarted -= OnSceneChangeStarted;
        SceneController.onSceneAwaken -= SetSceneCamera;
    }

    /// <summary>Whatever was to be shown goes with its scene: no request completes any more.</summary>
    void OnSceneChangeStarted(SceneType left)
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
}
