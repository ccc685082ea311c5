using _Game.Scripts.CarWashSystems.CarEntranceQueue;
using _Game.Scripts.CarWashSystems.CarSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts.CarWashSystems.CarBarrierSystem;

/// <summary>
/// Lets cars into a part of the car wash once somebody opens it: the player, who waits in its zone, or its worker. Whoever drives through pays.
/// Cars ask for it; its own frames watch who passes. Stands beside the lane, with the lane to its right.
/// </summary>
public sealed class CarBarrier : Component, ICarObstacle, IUniqueKeyContainer, IHasHireableWorkerZone
{
    const float BoomSeconds = 0.55f, LampSeconds = 0.35f, BeamHeight = 1, BeamLength = 10, PassageLength = 7;

    /// <summary>Key in saves.</summary>
    public string uniqueID = "";

    public BarrierWorkerOfferZone barrierWorkerOfferZone = null!;

    /// <summary>The hired worker, who is shown beside the barrier from then on.</summary>
    public SceneObject barrierWorker = null!;

    public MotionClipPlayer workerAnimator = null!;
    public ParticleEmitter barrierWorkerActivationParticle = null!;
    public CurrencyStorage currencyStorage = null!;

    /// <summary>The boom of the barrier.</summary>
    public SceneObject barrierTransform = null!;

    /// <summary>Local angles of the boom.</summary>
    public Vector3 closedBarrier, openBarrier;

    public CarBarrierZone carBarrierZone = null!;
    public Collider barrierCollider = null!;
    public UpgradeValues entranceFeeValues = null!;

    /// <summary>Lamps of the barrier: red while a car waits and nobody is there, green while one may drive.</summary>
    public SceneObject redLight = null!, greenLight = null!;

    public SoundSource sound = null!;
    public SoundClip? openingSound, closingSound;

    /// <summary>Cars that were let in and haven't passed the beam yet.</summary>
    readonly List<Car> _passingCars = [];

    readonly CastHit[] _hits = new CastHit[30];
    bool _isPlayerInside, _isWaitingToClose, _isRedLightActive;
    int _requesterCount;

    /// <summary>Raised when the boom is up.</summary>
    public event Action? OnBarrierOpen;

    /// <summary>Raised when a car has driven through and paid.</summary>
    public event Action? OnCustomerPassed;

    public string UniqueID => uniqueID;
    public bool IsOpen { get; private set; }
    public bool IsWorkerPresent { get; private set; }

    /// <summary>How many cars have driven through since the game began.</summary>
    public int PassedCarCount { get; private set; }

    SavedValue<int> SavedCarCount => new(uniqueID, 0);
    SavedValue<bool> SavedAutomation => new(uniqueID + "_is_automated", false);

    public bool IsBlocking(Car car) => !car.IsOnQueue;

    public void EnlistToPassingCars(Car car)
    {
        if (!_passingCars.Contains(car)) _passingCars.Add(car);
    }

    /// <summary>Asks for the barrier to be opened. The car that waits hears of the opening by <see cref="OnBarrierOpen"/>.</summary>
    public void RequestBarrierOpen()
    {
        _requesterCount++;
        if (!_isPlayerInside && !IsWorkerPresent)
        {
            SetRedLight(true);
            return;
        }
        Open();
        if (IsWorkerPresent) workerAnimator.Trigger(FigureClips.Wave);
    }

    /// <summary>Puts a worker at the barrier for good.</summary>
    public void MakeBarrierAutomated()
    {
        IsWorkerPresent = true;
        barrierWorker.Active = true;
        carBarrierZone.Object.Active = false;
        barrierWorkerActivationParticle.Play();
        SavedAutomation.SaveWithWallet(true);
        if (_requesterCount > 0) Open();
    }

    public void OnWorkerClaimed() => MakeBarrierAutomated();

    /// <summary>Called when the player has waited long enough in the zone.</summary>
    public void SetPlayerInside()
    {
        _isPlayerInside = true;
        if (_requesterCount > 0) Open();
    }

    public void SetPlayerOutside() => _isPlayerInside = false;

    protected override void OnCreate()
    {
        redLight.Active = greenLight.Active = false;
        PassedCarCount = SavedCarCount.Load();
        carBarrierZone.ResolveDependencies(this);
        if (SavedAutomation.Load()) MakeBarrierAutomated();
        else carBarrierZone.TweenOpen();
    }

    /// <summary>Prepares offer and money. The barrier of a part that isn't bought yet starts with that part.</summary>
    protected override void OnStart()
    {
        barrierWorkerOfferZone.ResolveDependencies(this);
        currencyStorage.Activate();
    }

    protected override void OnFrame()
    {
        if (IsOpen && _passingCars.Count > 0) ChargePassingCars();
    }

    void Open()
    {
        _requesterCount = 0;
        SetRedLight(false);
        SetLight(greenLight, isOn: true, BoomSeconds);
        sound.PlayOneShot(openingSound);
        Tweens.Kill(barrierTransform);
        barrierTransform.LocalRotateTo(openBarrier, BoomSeconds).Ease(Ease.InOutSine).OnComplete(() =>
        {
            IsOpen = true;
            barrierCollider.Enabled = false;
            OnBarrierOpen.Raise();
        });
    }

    void ChargePassingCars()
    {
        int count = LookAcross(BeamLength);
        for (int i = 0; i < count; i++)
        {
            var car = _hits[i].Collider.Find<Car>();
            if (!car || !_passingCars.Remove(car)) continue;
            PassedCarCount++;
            SavedCarCount.Save(PassedCarCount);
            currencyStorage.AddMoney(Object, (int)entranceFeeValues.GetCurrentValue());
            if (!_isWaitingToClose && _passingCars.Count == 0) StartRoutine(CloseWhenFree());
            OnCustomerPassed.Raise();
        }
    }

    /// <summary>Closes the barrier once nobody is below it. Others may be let in while one still drives through.</summary>
    IEnumerator CloseWhenFree()
    {
        _isWaitingToClose = true;
        while (_passingCars.Count > 0 || IsPassageOccupied()) yield return null;
        _isWaitingToClose = false;
        Close();
    }

    bool IsPassageOccupied()
    {
        int count = LookAcross(PassageLength);
        for (int i = 0; i < count; i++)
            if (_hits[i].Collider.Find<ICanBeDetectedByCarBarrier>().IsAlive()) return true;
        return false;
    }

    int LookAcross(float distance) => Physics.RayCast(Position + Vector3.UnitY * BeamHeight, Object.Right, distance, _hits);

    void Close()
    {
        barrierCollider.Enabled = true;
        IsOpen = false;
        sound.PlayOneShot(closingSound);
        Tweens.Kill(barrierTransform);
        barrierTransform.LocalRotateTo(closedBarrier, BoomSeconds).Ease(Ease.InOutSine);
        SetLight(greenLight, isOn: false, BoomSeconds);
    }

    void SetRedLight(bool isOn)
    {
        if (_isRedLightActive == isOn) return;
        _isRedLightActive = isOn;
        SetLight(redLight, isOn, LampSeconds);
    }

    static void SetLight(SceneObject light, bool isOn, float seconds)
    {
        Tweens.Kill(light);
        if (isOn)
        {
            if (!light.Active) light.LocalScale = default;
            light.Active = true;
            light.ScaleTo(1, seconds);
        }
        else light.ScaleTo(0, seconds).OnComplete(() => light.Active = false);
    }
}
