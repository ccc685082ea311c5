using System.Numerics;
using Quenvar.Engine;
using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts;

/// <summary>Steers the player in the car wash, where cars stop for him. What he can do grows with upgrades.</summary>
public sealed class CarwashPlayerBrain : PlayerBrain, ICarObstacle, ICanCompleteTasks
{
    const float HornSeconds = 2, HornVolume = 0.35f;

    public UpgradeValues movementSpeeds = null!;

    public readonly MoneyCollector moneyCollector = new();

    /// <summary>Washing a car begins or ends.</summary>
    public Action<bool>? onCarWashingState;

    float _mapSpeed = 7.5f;
    double _hornReady;

    public override float ForwardSpeed => _mapSpeed;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        moneyCollector.Initialize(this);
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        playerMovement.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
        playerMovement.Object.Rotation = Rotations.LookRotation(-Vector3.UnitZ, default);
        movementSpeeds.OnUpgrade += OnUpgrade;
        moneyCollector.activityHandler.Clear();
        OnUpgrade();
    }

    public override void OnDespawn()
    {
        base.OnDespawn();
        movementSpeeds.OnUpgrade -= OnUpgrade;
    }

    /// <summary>Takes over what the upgrades are worth by now.</summary>
    public void OnUpgrade()
    {
        _mapSpeed = movementSpeeds.GetCurrentValue();
        ChangeSpeed();
    }

    public bool IsBlocking(Car car) => true;

    /// <summary>A car has to stop for him, and says so.</summary>
    public void OnCarPath(Car car)
    {
        if (Clock.GameTime < _hornReady) return;
        _hornReady = Clock.GameTime + HornSeconds;
        SoundManager.Instance.PlaySound(SoundType.CarHorn1, HornVolume);
    }

    /// <summary>He does what he likes.</summary>
    public void OnSomeoneStartedTask(ICarMapWorkerTask task) { }

    public void OnTaskComplete(ICarMapWorkerTask task) { }

    public override void ChangeSpeed()
    {
        playerMovement.SetSpeed(ForwardSpeed);
        playerMovement.SetAnimationSpeed(ForwardSpeed / 12 + 1.2f);
    }

    protected override void OnFrame() => InvokeTick();
}
