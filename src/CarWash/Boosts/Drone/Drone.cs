using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts;

/// <summary>
/// Flies from money spot to money spot and brings all that lies there to the player. Offered above its zone;
/// whoever owns it activates it and runs its work.
/// </summary>
public sealed class Drone : Component
{
    const float ArrivalDistance = 1, SpeedEasing = 3, SweepReach = 4, LeavingDelay = 2, NegligibleDistance = 0.00001f;
    const int FramesBetweenSweeps = 10;

    public readonly DroneModel droneModel = new();
    public CarwashReferenceContainer moneySpots = null!;

    [Unwired("Whoever lets it fly.")]
    public IDroneOwner droneOwner = null!;

    /// <summary>Speed at full pace, in units a second.</summary>
    public float speed = 7;

    static readonly Wait LeavingWait = Wait.Seconds(LeavingDelay);

    readonly List<CurrencyStorage> _storageList = [];
    SceneObject _droneZoneTransform = null!;
    float _appliedSpeed;

    /// <summary>Raised in every frame.</summary>
    public event Action? OnTick;

    public DroneModel DroneModel => droneModel;

    public void ResolveDependencies(DroneRewarded owner, SceneObject zone)
    {
        droneOwner = owner;
        _droneZoneTransform = zone;
        droneModel.ResolveDependencies(this, zone);
        Object.Active = false;
    }

    /// <summary>Lets the drone hover above its zone.</summary>
    public void ActivateZoneIdle()
    {
        Position = _droneZoneTransform.Position;
        Object.Active = true;
        droneModel.ActivateZoneIdle();
    }

    public void ActivateEffect()
    {
        Object.Active = true;
        droneModel.DeactivateZoneIdle();
        droneModel.Activate();
    }

    /// <summary>Lets the drone shrink away.</summary>
    public void Deactivate() => droneModel.Deactivate(() => Object.Active = false);

    /// <summary>Lets the drone begin to work for a boost, until the returned routine is over or stopped.</summary>
    public Routine WorkFor<T>(T owner) where T : Component, IDroneOwner
    {
        droneOwner = owner;
        ActivateEffect();
        return owner.StartRoutine(ActiveDroneCoroutine());
    }

    /// <summary>Collects money for as long as the owner's effect lasts. Runs on the owner.</summary>
    public IEnumerator ActiveDroneCoroutine()
    {
        _storageList.Clear();
        _storageList.AddRange(moneySpots.CurrencyStorages);
        while (droneOwner.IsEffectActive)
        {
            SortByDistance();
            for (int i = 0; i < _storageList.Count; i++)
            {
                if (!droneOwner.IsEffectActive)
                {
                    Deactivate();
                    yield break;
                }
                if (IsWorthVisiting(_storageList[i]))
                {
                    yield return Collect(_storageList[i]);
                    break;
                }
                yield return null;
            }
            yield return null;
        }
        yield return LeavingWait;
        Deactivate();
    }

    protected override void OnFrame() => OnTick.Raise();

    static bool IsWorthVisiting(CurrencyStorage storage) => storage && storage.HasMoney && storage.IsActiveAndEnabled;

    /// <summary>Flies to a money spot and empties it, and on the way those that it passes closely.</summary>
    IEnumerator Collect(CurrencyStorage storage)
    {
        _appliedSpeed = 0;
        var goal = storage.Position with { Y = Position.Y };
        while (!Fly(goal))
        {
            if (Clock.Frame % FramesBetweenSweeps == 0) SweepUp(storage);
            yield return null;
        }
        Empty(storage);
        yield return null;
    }

    /// <summary>Empties all money spots that are close, but for the one to which the drone flies.</summary>
    void SweepUp(CurrencyStorage target)
    {
        foreach (var spot in _storageList)
        {
            if (spot == target || !IsWorthVisiting(spot)) continue;
            if (Vector3.DistanceSquared(spot.Position, Position) <= SweepReach * SweepReach) Empty(spot);
        }
    }

    void Empty(CurrencyStorage storage) => storage.CollectMoneyToTransform(droneModel.DroneTransform);

    /// <summary>Flies one step; true once the drone is there.</summary>
    bool Fly(Vector3 goal)
    {
        _appliedSpeed += (speed - _appliedSpeed) * Math.Clamp(SpeedEasing * Clock.Delta, 0, 1);
        var offset = goal - Position;
        float distance = offset.Length();
        if (distance > NegligibleDistance)
        {
            Position += offset / distance * MathF.Min(distance, _appliedSpeed * Clock.Delta);
            Rotation = Rotations.LookRotation(offset, Rotation);
        }
        return Vector3.Distance(Position, goal) < ArrivalDistance;
    }

    /// <summary>Sorts the money spots, nearest first; those equally far keep their order.</summary>
    void SortByDistance()
    {
        for (int i = 1; i < _storageList.Count; i++)
        {
            var moved = _storageList[i];
            float distance = Distance(moved);
            int index = i;
            for (; index > 0 && Distance(_storageList[index - 1]) > distance; index--) _storageList[index] = _storageList[index - 1];
            _storageList[index] = moved;
        }

        float Distance(CurrencyStorage storage) => Vector3.DistanceSquared(storage.Position, Position);
    }
}
