using PlovikStudio.Ads.InterstitialSystem;
using Request = _Game.Scripts.CameraHandler.ShowObjectParams;

namespace Quenvar.World;

/// <summary>
/// Shows one thing after the other while the player stands still and no ad comes. Owned by the camera handler, which takes the requests.
/// </summary>
sealed class CameraQueue(CameraHandler cameras)
{
    /// <summary>How long the camera stays with the player before it leaves him unasked again.</summary>
    const float MinPause = 60;

    /// <summary>Part of the picture along each rim in which things are easily missed.</summary>
    const float RimShare = 0.12f;

    readonly List<Request> _waiting = [];
    Request? _running;
    double _lastReturnTime = double.NegativeInfinity;

    /// <summary>Whether something is shown, or about to be: also between two requests.</summary>
    public bool IsBusy { get; private set; }

    public bool IsRunning => _running is not null;

    public Request Add(Request request)
    {
        _waiting.Add(request);
        if (!IsBusy) StartNext();
        return request;
    }

    /// <summary>Ends a request. One that is over, or was dropped, is left alone.</summary>
    public void End(Request request)
    {
        if (_waiting.Remove(request))
        {
            request.Complete();
            return;
        }
        if (request != _running) return;
        _running = null;
        ReturnToPlayer(request);
        request.Complete();
        StartNext();
    }

    /// <summary>Drops all requests, because what was to be shown goes with its scene. None of them completes any more.</summary>
    public void Drop()
    {
        _waiting.Clear();
        IsBusy = false;
        if (_running is not { } dropped) return;
        _running = null;
        ReturnToPlayer(dropped);
    }

    void StartNext()
    {
        while (_waiting.Find(static request => request.IsOutdated?.Invoke() ?? false) is { } outdated)
        {
            _waiting.Remove(outdated);
            outdated.Complete();
        }
        if (_running is not null) return;
        while (_waiting.Count > 0 && IsNeedless(_waiting[0]))
        {
            var needless = _waiting[0];
            _waiting.RemoveAt(0);
            needless.OnCameraBlendComplete.Raise();
            needless.Complete();
            if (_running is not null) return;
        }
        IsBusy = _waiting.Count > 0;
        if (!IsBusy) return;
        var request = _waiting[0];
        _waiting.RemoveAt(0);
        _running = request;
        InterstitialHandler.ActivityHandler.SetDisabled(cameras.InstanceId);
        InputManager.Instance.SetJoystickActive(isActive: false, cameras.InstanceId);
        cameras.ShowPlayer(false);
        request.ToCamera.Priority = request.Priority;
        request.Start();
        // Behind closed doors nobody sees the camera travel.
        if (SceneManager.Instance.isSceneChanging) OnArrived(request);
        else cameras.mainCamera.WhenLive(request.ToCamera, () => OnArrived(request));
    }

    bool IsNeedless(Request request) =>
        request.IsUnasked && !SceneManager.Instance.isSceneChanging
        && (Clock.GameTime < _lastReturnTime + MinPause || (request.ToCamera.Follow is var target && target && IsInPicture(target.Position)));

    static bool IsInPicture(Vector3 place)
    {
        var seen = CameraRig.WorldToViewport(place);
        return seen is { X: > RimShare and < 1 - RimShare, Y: > RimShare and < 1 - RimShare, Z: > 0 };
    }

    void OnArrived(Request request)
    {
        if (request != _running) return;
        request.OnCameraBlendComplete.Raise();
        if (request.IsTimeDependent) CoroutineExecuter.InvokeDelayedInGame(cameras, request.FocusTime, () => End(request));
    }

    /// <summary>Gives the view and the stick back to the player, and lets ads come again.</summary>
    void ReturnToPlayer(Request request)
    {
        _lastReturnTime = Clock.GameTime;
        InputManager.Instance.SetJoystickActive(isActive: true, cameras.InstanceId);
        request.ToCamera.Priority = 0;
        cameras.ShowPlayer(true);
        InterstitialHandler.ActivityHandler.SetEnabled(cameras.InstanceId);
    }
}
