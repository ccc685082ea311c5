namespace _Game.Scripts;

/// <summary>How a machine looks in the hands of some skins.</summary>
public sealed record CouchMachineModel(List<SkinTypes> relevantSkinTypes, SceneObject model, SceneObject machineEndPoint);

/// <summary>
/// A machine that cleans couches. Rests on its zone, which wires it, or hangs on the player. Looks for a couch that waits for it in every
/// frame; while there is one it works by itself, spot by spot.
/// </summary>
public abstract class CouchMachine : Component
{
    public enum MachineTypes { CouchFoamMachine, CouchWateringMachine }

    const float SearchRadius = 0.5f, SideOffset = 0.12f, TurnEasing = 10;
    const int MaxColliders = 30;

    /// <summary>Where the machine rests, seen from its zone.</summary>
    static readonly Vector3 RestPosition = new(0, 0.5f, 0);

    /// <summary>The machine's nozzle.</summary>
    public SceneObject machineEndPoint = null!;

    public CouchMachineModel[] machineModels = [];

    /// <summary>Seconds that the machine needs for each spot.</summary>
    public float retargetTime = 0.12f;

    /// <summary>The couch that the machine works on.</summary>
    protected Couch? couch;

    readonly Collider[] _hitColliders = new Collider[MaxColliders];
    CouchCleaningZone _couchCleaningZone = null!;
    CarpetPlayerBrain _playerBrain = null!;
    float _passedSeconds;
    bool _isActive;

    public bool IsEquipped { get; private set; }

    /// <summary>Whether the machine is looking for its next spot.</summary>
    public bool CanTarget { get; private set; } = true;

    /// <summary>The spot that the machine works on. Kept while the player is away, and finished first when he is back.</summary>
    public CouchCleanableSpot? CurrentTargetSpot { get; private set; }

    public abstract MachineTypes MachineType { get; }
    protected abstract MachineParticleHandler MachineParticleHandler { get; }

    /// <summary>The state in which couches, and their spots, wait for this machine.</summary>
    protected abstract CouchStates WantedCouchState { get; }
    protected abstract CouchCleanableSpot.States WantedSpotState { get; }

    /// <summary>Factor on the player's speed while the machine works.</summary>
    protected abstract float WalkSpeedScale { get; }

    protected abstract (string Key, float? Volume) Sound { get; }

    /// <summary>Whether what the machine sprays has arrived at its spot.</summary>
    protected virtual bool IsTargetReached => true;

    ModelForwardHandler ModelForwardHandler => _playerBrain.Character.CharacterSwitcher.CharacterAnimatorController.modelForwardHandler;

    public void ResolveDependencies(CouchCleaningZone zone)
    {
        _couchCleaningZone = zone;
        _playerBrain = zone.player;
        MachineParticleHandler.ResolveDependencies(this);
        PutBack();
        PlayerCouchCleaningHandler.onMachineEquipped += OnMachineEquipped;
        PlayerCouchCleaningHandler.onMachineUnequipped += OnMachineUnequipped;
    }

    /// <summary>Does the machine's work on a spot.</summary>
    protected abstract void FinishSpot(Couch couch, CouchCleanableSpot spot);

    protected override void OnFrame() => LookForCouch();

    protected override void OnDestroy()
    {
        PlayerCouchCleaningHandler.onMachineEquipped -= OnMachineEquipped;
        PlayerCouchCleaningHandler.onMachineUnequipped -= OnMachineUnequipped;
    }

    /// <summary>Looks for a couch: the machine works while one that waits for it is near, and on its right side.</summary>
    void LookForCouch()
    {
        int count = Physics.OverlapSphere(Position, SearchRadius, _hitColliders);
        for (int i = 0; i < count; i++)
        {
            var nearbyCouch = _hitColliders[i].Find<Couch>();
            if (!nearbyCouch || !CanWorkOn(nearbyCouch)) continue;
            Activate(nearbyCouch);
            return;
        }
        Deactivate();
    }

    bool CanWorkOn(Couch nearbyCouch) => nearbyCouch.CouchState == WantedCouchState && !nearbyCouch.IsInPositiveSide(Position, SideOffset);

    void Activate(Couch target)
    {
        if (_isActive) return;
        _isActive = true;
        couch = target;
        MachineParticleHandler.Activate(target);
        target.onCouchStateChanged += OnCouchStateChanged;
        _playerBrain.Movement.playerRotator.Deactivate();
        _playerBrain.OnMovementTick += OnMovementTick;
        ModelForwardHandler.SetTargetPoint(target.GetTargetPos(Position));
        ModelForwardHandler.Activate();
        SetWorking(true);
        SoundManager.Instance.PlayLoopingSound(Sound.Key, Sound.Volume);
    }

    void Deactivate()
    {
        if (!_isActive) return;
        _isActive = false;
        couch!.onCouchStateChanged -= OnCouchStateChanged;
        couch = null;
        _playerBrain.Movement.playerRotator.Activate();
        _playerBrain.OnMovementTick -= OnMovementTick;
        ModelForwardHandler.Deactivate();
        MachineParticleHandler.Deactivate();
        SetWorking(false);
        SoundManager.Instance.StopLoopingSound(Sound.Key);
    }

    /// <summary>Switches speed, legs and camera when the machine begins to work and when it ends.</summary>
    void SetWorking(bool isWorking)
    {
        _playerBrain.speedMultiplier3 = isWorking ? WalkSpeedScale : 1;
        _playerBrain.ChangeSpeed();
        _playerBrain.playerCouchCleaningHandler.SetMachineActivity(MachineType, isWorking);
        Object.LocalRotation = Quaternion.Identity;
        _playerBrain.cameraZoomer.SetZoom(isWorking);
    }

    /// <summary>Turns the machine to the couch, and lets it go from spot to spot.</summary>
    void OnMovementTick(Vector3 movement)
    {
        MachineParticleHandler.Tick(movement);
        var aim = couch!.GetTargetPos(Position);
        ModelForwardHandler.SetTargetPoint(aim);
        var ahead = Rotations.LookRotation((aim - Position).Flat(), Object.Rotation);
        Object.Rotation = Quaternion.Lerp(Object.Rotation, ahead, Math.Clamp(TurnEasing * Clock.Delta, 0, 1));
        if (CanTarget)
        {
            if (!couch.TryGettingSpot(Position, aim - Position, WantedSpotState, out var spot)) return;
            CurrentTargetSpot = spot;
            CanTarget = false;
            _passedSeconds = 0;
            return;
        }
        _passedSeconds += Clock.Delta;
        if (_passedSeconds < retargetTime || !IsTargetReached) return;
        CanTarget = true;
        FinishSpot(couch, CurrentTargetSpot!);
    }

    /// <summary>Ends the work when the couch needs this machine no more.</summary>
    void OnCouchStateChanged(CouchStates state)
    {
        if (state != WantedCouchState) Deactivate();
    }

    void OnMachineEquipped(MachineTypes type)
    {
        if (type != MachineType) return;
        IsEquipped = true;
        Hang(_playerBrain.toolHost, default);
        ShowModel(_playerBrain.Character.CharacterSwitcher.ActiveSkin);
    }

    void OnMachineUnequipped(MachineTypes type)
    {
        if (type == MachineType) PutBack();
    }

    /// <summary>Puts the machine back on its zone. It is silent at once: a scene that is left may have no frame more for it.</summary>
    void PutBack()
    {
        Deactivate();
        IsEquipped = false;
        Hang(_couchCleaningZone.Object, RestPosition);
        ShowModel(SkinTypes.Default);
    }

    void Hang(SceneObject parent, Vector3 place)
    {
        Object.SetParent(parent, keepWorldPose: false);
        Object.LocalPosition = place;
    }

    void ShowModel(SkinTypes skin)
    {
        foreach (var (skins, model, endPoint) in machineModels)
        {
            model.Active = skins.Contains(skin);
            if (model.Active) machineEndPoint.SetParent(endPoint, keepWorldPose: false);
        }
    }
}
