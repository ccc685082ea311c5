namespace Quenvar.World;

/// <summary>The brain of somebody who finds the way alone, with an agent that it looks up when its dependencies are resolved.</summary>
public abstract class WalkingBrain : CharacterBrain, IMovingCharacter, INavmeshUser
{
    /// <summary>Whether the character counts as moving. Others trade with it while it walks past, so most never do.</summary>
    public virtual bool IsMoving => false;

    public SceneObject Transform => Object;
    public Vector3 AppliedMovementVector => Vector3.Zero;
    public override Action<Vector3>? OnMovementTick { get; set; }
    public Action<float>? OnSpeedChange { get; set; }
    public float AnimationSpeed { get; set; } = 1;
    public GroundAgent Agent { get; protected set; } = null!;

    /// <summary>Lets the agent walk as its kind does; how fast depends on its level, too.</summary>
    protected void TakeGait(WorkerItem kind)
    {
        Agent.StopDistance = kind.stoppingDistance;
        Agent.Acceleration = kind.acceleration;
        Agent.TurnDegreesPerSecond = kind.angularSpeed;
    }
}
