namespace _Game.Scripts;

/// <summary>Walks somebody who washes for himself to his machine and out again. Sits beside his brain; the machine sends him on.</summary>
public sealed class LaundrySelfServiceRoadController : RoadWalker, IMovingCharacter
{
    /// <summary>Camera that follows the very first customer of a new game; the machine lets go of it.</summary>
    public CameraShot? tutorialCam;

    public LaundrySelfServiceRoadManager laundrySelfServiceRoadManager = null!;

    public LaundrySelfCustomerBrain Brain { get; private set; } = null!;

    /// <summary>Off only at a stop: whoever moves doesn't trade, or he would load the machines that he passes.</summary>
    public bool IsMoving => !IsPaused;

    public SceneObject Transform => Object;
    public Vector3 AppliedMovementVector => Vector3.Zero;
    public Action<Vector3>? OnMovementTick { get; set; }
    public Action<float>? OnSpeedChange { get; set; }
    public float AnimationSpeed { get; set; } = 1;

    public override void Initialize(FootRoadManager manager)
    {
        base.Initialize(manager);
        Brain.Initialize(this);
    }

    public override void OnDespawn()
    {
        base.OnDespawn();
        laundrySelfServiceRoadManager.OnCustomerExit(Brain);
        Brain.CustomerStacker.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Brain = Find<LaundrySelfCustomerBrain>()!;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        OnMovementTick.Raise(Object.Forward * Follower.CurrentSpeed);
    }

    protected override object DescribeStop(FootRoad road, bool isStopped) => new RoadEventArgs(this, road, isStopped, isStopped ? tutorialCam : null);

    protected override void GoHome()
    {
        OnDespawn();
        Pool.Return(this);
    }
}
