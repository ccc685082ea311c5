namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>
/// Washes one garment after the other and lets them ride over its ironing band into the output. The scene connects its input's item-added
/// event to <see cref="StartTransporting"/>; the band is ticked every frame.
/// </summary>
public class WashMachine : Machine, IHackableMachine
{
    const float TurnLeadSeconds = 0.15f;

    static readonly Vector3 HangedStartAngles = new(0, 310, 0), VipHangedStartAngles = new(0, 40, 0), HangedEndAngles = new(0, 90, 0),
        IronedStartAngles = new(0, 30, 90), VipIronedStartAngles = new(270, 30, 90), IronedEndAngles = new(0, 180, 90),
        VipIronedEndAngles = new(270, 270, 0);

    public readonly List<SplineFollower> controllersOnBand = [];

    public Spline spline = null!;

    /// <summary>The point of the band where garments are ironed.</summary>
    public SceneObject transformCp = null!;

    public Template<ResourceItem>? vipItem;

    /// <summary>Where dirty garments jump to become clean.</summary>
    public SceneObject jumpPoint = null!;

    readonly RidingLine _line;
    readonly Action<SplineEvent> _onControlPointReached;
    float _bandSpeed;

    public WashMachine()
    {
        _line = new(controllersOnBand);
        _onControlPointReached = OnControlPointReached;
    }

    /// <summary>Whether a garment is being washed or more wait.</summary>
    public bool IsWashing { get; private set; }

    public bool IsBandMoving => _line.IsMoving;

    /// <summary>Takes the speed of the band from the configuration, by the machine's level.</summary>
    public void InitVariables()
    {
        var speeds = LaundryRemoteConfig.Current.washMachineRaySpeeds;
        UpdateRaySpeed(speeds[Math.Min(persistData.currentLevel, speeds.Count - 1)]);
    }

    public void UpdateRaySpeed(float newSpeed) => _bandSpeed = newSpeed;

    public void Hack(float speed) => UpdateRaySpeed(speed);

    public void RevertHack() => InitVariables();

    public void StartTransporting(ResourceItem? added)
    {
        if (!IsWashing && Object.IsActiveInScene) StartRoutine(WashWaitingGarments());
    }

    /// <summary>Puts a clean garment of the same cut on the band and gives the dirty one back.</summary>
    public void OnTransportingStart(ResourceItem dirty, float distance)
    {
        bool isVip = dirty.isVip;
        var clean = Pool.Take(isVip && vipItem is not null ? vipItem : ProduceItem.yieldResource!, Object);
        clean.Likeness = dirty.Likeness;
        clean.clothController!.TransformModel(ClothType.Hanged, showsParticles: true);
        Pose(clean, isVip ? VipHangedStartAngles : HangedStartAngles, isVip ? VipIronedStartAngles : IronedStartAngles);
        _line.Put(clean, spline, distance, _bandSpeed);
        clean.splineController!.OnPointPassed = _onControlPointReached;
        Pool.Return(dirty);
    }

    public void OnControlPointReached(SplineEvent passed)
    {
        if (passed.Point != transformCp) return;
        passed.Follower.OnPointPassed = null;
        passed.Follower.Find<ResourceItem>()!.clothController!.TransformModel(ClothType.Ironed, showsParticles: true);
    }

    /// <summary>Hands the garment to the output; it waits on the band while that is full.</summary>
    public void OnSplineEndReached(ResourceItem garment)
    {
        if (!outputStorage.CanAccept(garment) || outputStorage.isFullPotentially) return;
        _line.TakeOff(garment);
        Pose(garment, HangedEndAngles, garment.isVip ? VipIronedEndAngles : IronedEndAngles);
        outputStorage.TryAdd(garment, FlightSeconds);
    }

    public override void TweenObjects()
    {
        base.TweenObjects();
        InitVariables();
    }

    /// <summary>Does nothing, as the band does all the work.</summary>
    public override void Tick() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        InitVariables();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (HasEnoughResources) StartTransporting(null);
    }

    protected override void OnFrame()
    {
        Animate();
        _line.Tick(_bandSpeed);
        var garment = _line.ArrivedGarment;
        if (garment) OnSplineEndReached(garment);
    }

    IEnumerator WashWaitingGarments()
    {
        IsWashing = true;
        try
        {
            while (inputStorage.currentState != Storage.State.Empty)
            {
                yield return Wait.Seconds(persistData.produceDuration);
                while (!_line.HasRoomAt(0)) yield return null;
                var item = inputStorage.TakeLastItem();
                if (item == null) yield break;
                float duration = persistData.produceDuration;
                item.Object.SetParent(jumpPoint);
                item.LocalRotateTo(Quaternion.Identity, MathF.Max(0, duration - TurnLeadSeconds));
                item.LocalJumpTo(default, 1, duration * 0.5f).OnComplete(() => OnTransportingStart(item, 0));
            }
        }
        finally
        {
            IsWashing = false;
        }
    }

    static void Pose(ResourceItem garment, Vector3 hanged, Vector3 ironed)
    {
        var model = garment.clothController!.currentCloth!;
        model.hanged.LocalEulerAngles = hanged;
        model.ironed.LocalEulerAngles = ironed;
    }
}
