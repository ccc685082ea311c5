/*
 * Gives the player in town a walking speed of his own: ForwardSpeed returns mapSpeed, and
 * ChangeSpeed hands it to the movement.
 */
namespace _Game.Scripts;

/// <summary>Steers the player in town.</summary>
public sealed class MapPlayerBrain : PlayerBrain
{
    const float StepAnimationSpeed = 2.2f;

    public float mapSpeed = 11.5f;

    public readonly MoneyCollector moneyCollector = new();

    public override float ForwardSpeed => mapSpeed;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        moneyCollector.Initialize(this);
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        // Doesn't follow mapSpeed, so a change there leaves the steps at this pace.
        playerMovement.SetAnimationSpeed(StepAnimationSpeed);
    }

    public override void ChangeSpeed() => playerMovement.SetSpeed(ForwardSpeed);

    protected override void OnFrame() => InvokeTick();
}
