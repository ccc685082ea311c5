namespace _Game.Scripts;

/// <summary>Steers the player in the car wash.</summary>
public sealed class CarwashPlayerBrain : PlayerBrain, ICanCompleteTasks
{
    public float mapSpeed = 7.5f;

    public readonly MoneyCollector moneyCollector = new();

    /// <summary>Washing a car begins or ends.</summary>
    public Action<bool>? onCarWashingState;

    public override float ForwardSpeed => mapSpeed;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        moneyCollector.Initialize(this);
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        moneyCollector.activityHandler.Clear();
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
