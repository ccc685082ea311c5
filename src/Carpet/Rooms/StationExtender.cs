namespace Quenvar.Carpet;

/// <summary>
/// A room with a station of a new kind. When it opens, the camera looks at each new thing, a carpet is laid out on the station, and customers of
/// the kind begin to come. The player has to wait meanwhile.
/// </summary>
public abstract class StationExtender : RoomExtender
{
    const float TourBlendSeconds = 0.4f, UsualBlendSeconds = 0.8f, LookSeconds = 0.4f, ExtraLookSeconds = 0.3f, PopSeconds = 0.35f;
    const int ShownCameraPriority = 50, HiddenCameraPriority = -50;

    /// <summary>
    /// Places in the order of the tour: two machines, which stand side by side and share a look, and the station.
    /// Whatever follows gets a longer look.
    /// </summary>
    const int SecondMachineIndex = 1, StationIndex = 2;

    /// <summary>Cameras that look at the new things in turn.</summary>
    public List<CameraShot> virtualCams = [];

    public CameraHandler cameras = null!;

    readonly Queue<CameraShot> _cameraQueue = [];
    bool _isOnTour;

    /// <summary>Id under which the room holds the player's stick off during the tour.</summary>
    protected abstract int HolderId { get; }

    /// <summary>Seconds in which the player watches the first carpet being laid out.</summary>
    protected abstract float PreloadPause { get; }

    public override void ResolveDependencies(EnvironmentExtendHandler handler)
    {
        foreach (var camera in virtualCams) _cameraQueue.Enqueue(camera);
    }

    protected override void OnDestroy() => ReleaseJoystick();

    /// <summary>Lays a first carpet out, for which a customer will come.</summary>
    protected abstract void Preload();

    protected abstract void StartSpawning();

    protected void StartTour()
    {
        cameras.SetBlendTime(TourBlendSeconds);
        InputManager.Instance.SetJoystickActive(isActive: false, HolderId);
        _isOnTour = true;
        foreach (var camera in virtualCams) camera.Object.Active = true;
        var tour = Tweens.Sequence(this);
        for (int i = 0; i < scaleAndHighlightObjects.Count; i++)
        {
            var highlighted = scaleAndHighlightObjects[i];
            var size = highlighted.LocalScale;
            highlighted.LocalScale = default;
            float extraSeconds = i > StationIndex ? ExtraLookSeconds : 0;
            if (i != SecondMachineIndex) tour.Call(() => LookAt(highlighted));
            tour.AppendPause(LookSeconds + extraSeconds).Call(() => highlighted.PopIn(size, PopSeconds)).AppendPause(PopSeconds + extraSeconds);
            if (i == StationIndex) tour.Call(Preload).AppendPause(PreloadPause);
        }
        tour.Call(EndTour);
    }

    void LookAt(SceneObject target)
    {
        var camera = _cameraQueue.DequeueEnqueue();
        _cameraQueue.Peek().Priority = HiddenCameraPriority;
        camera.Follow = target;
        camera.Priority = ShownCameraPriority;
    }

    void EndTour()
    {
        foreach (var camera in virtualCams) camera.Object.Active = false;
        ReleaseJoystick();
        StartSpawning();
    }

    /// <summary>Gives the stick back, also to a player who leaves the shop in the middle of the tour.</summary>
    void ReleaseJoystick()
    {
        if (!_isOnTour) return;
        _isOnTour = false;
        InputManager.Instance.SetJoystickActive(isActive: true, HolderId);
        cameras.SetBlendTime(UsualBlendSeconds);
    }
}
