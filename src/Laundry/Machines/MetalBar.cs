namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>
/// A piece of the rail on which clean clothes ride to the desk, with an entry of its own. The scene connects its input's item-added event to
/// <see cref="OnAddItemToStorage"/>; the rail is ticked every frame.
/// </summary>
public class MetalBar : Building, IHackableMachine
{
    /// <summary>How far from the rail's beginning garments from its own entry get on.</summary>
    public const float EntryDistance = 0.5f;

    const float TurnLeadSeconds = 0.15f, FlightSeconds = 0.25f;

    static readonly Vector3 VipAngles = new(0, 270, 0);

    public readonly List<SplineFollower> controllersOnBand = [];

    /// <summary>Where the last piece of the rail drops ordinary garments, and those of VIPs as long as there is room.</summary>
    public OutputStorage? lastStorage, lastVipStorage;

    public MetalBar? nextBar;
    public bool isLastBar;
    public InputStorage inputStorage = null!;
    public SceneObject jumpPoint = null!;
    public Spline spline = null!;

    readonly RidingLine _line;
    float _jumpSeconds = 0.5f;
    Wait _jumpWait = Wait.Seconds(1);
    bool _isFeeding, _isLanding;

    /// <summary>Speed of the rail, in metres a second.</summary>
    public float RailSpeed { get; private set; }

    public MetalBar() => _line = new(controllersOnBand);

    public void InitVariables()
    {
        var configs = LaundryRemoteConfig.Current;
        RailSpeed = configs.railSpeed;
        _jumpSeconds = configs.railJumpDuration;
        UpdateJumpInterval(configs.railJumpInterval);
    }

    public void UpdateRaySpeed(float newSpeed) => RailSpeed = newSpeed;

    public void UpdateJumpInterval(float seconds) => _jumpWait = Wait.Seconds(seconds);

    public void Hack(float speed) => UpdateRaySpeed(speed);

    public void RevertHack() => InitVariables();

    public void OnAddItemToStorage(ResourceItem? added)
    {
        if (!_isFeeding && Object.IsActiveInScene && inputStorage.currentState != Storage.State.Empty) StartRoutine(Feed());
    }

    public void OnTransportingStart(ResourceItem item, float distance)
    {
        item.Object.SetParent(Object);
        _line.Put(item, spline, distance, RailSpeed);
    }

    /// <summary>Hands on a garment that has reached the end; it waits on the rail until there is room.</summary>
    public void OnSplineEndReached(ResourceItem item)
    {
        if (!isLastBar)
        {
            if (nextBar!._isLanding || !nextBar._line.HasRoomAt(0)) return;
            _line.TakeOff(item);
            nextBar.OnTransportingStart(item, 0);
            return;
        }
        var storage = item.isVip && lastVipStorage && HasRoom(lastVipStorage) ? lastVipStorage : lastStorage!;
        if (!HasRoom(storage)) return;
        _line.TakeOff(item);
        if (item.clothController)
        {
            item.clothController.TransformModel(ClothType.Ironed, showsParticles: false);
            item.clothController.currentCloth!.Object.LocalRotation = Quaternion.Identity;
        }
        storage.TryAdd(item, FlightSeconds);

        bool HasRoom(Storage end) => end.CanAccept(item) && !end.isFullPotentially;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        InitVariables();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        OnAddItemToStorage(null);
    }

    protected override void OnFrame()
    {
        _line.Tick(RailSpeed);
        var item = _line.ArrivedGarment;
        if (item) OnSplineEndReached(item);
    }

    IEnumerator Feed()
    {
        _isFeeding = true;
        try
        {
            while (inputStorage.currentState != Storage.State.Empty)
            {
                while (_isLanding || !_line.HasRoomAt(EntryDistance)) yield return null;
                var item = inputStorage.TakeLastItem();
                if (item == null) yield break;
                JumpOn(item);
                yield return _jumpWait;
            }
        }
        finally
        {
            _isFeeding = false;
        }
    }

    void JumpOn(ResourceItem item)
    {
        _isLanding = true;
        item.Object.SetParent(jumpPoint);
        if (item.clothController)
        {
            item.clothController.TransformModel(ClothType.Hanged, showsParticles: true);
            if (item.isVip) item.clothController.currentCloth!.Object.LocalEulerAngles = VipAngles;
        }
        item.LocalRotateTo(Quaternion.Identity, MathF.Max(0, _jumpSeconds - TurnLeadSeconds));
        item.LocalJumpTo(default, 1, _jumpSeconds).OnComplete(() =>
        {
            _isLanding = false;
            OnTransportingStart(item, EntryDistance);
        });
    }
}
