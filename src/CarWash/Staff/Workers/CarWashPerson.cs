namespace Quenvar.CarWash;

/// <summary>
/// Base of everybody whom a mover walks through the car wash: lends the mover his frames, and tells his animator how he moves.
/// Steered by nobody, he never counts as moving.
/// </summary>
public abstract class CarWashPerson : Component, IHasNavmeshUser, INavmeshUser, IMovingCharacter, ITicking
{
    /// <summary>The turn of people who look at whoever watches the yard.</summary>
    public static readonly Quaternion TowardsViewer = Rotations.LookRotation(-Vector3.UnitZ, default);

    public event Action? OnTick;

    public NavmeshAgentMover NavmeshAgentMover { get; protected set; } = new();
    public abstract GroundAgent Agent { get; }
    public bool IsMoving => false;
    public SceneObject Transform => Object;
    public Vector3 AppliedMovementVector => default;
    public Action<Vector3>? OnMovementTick { get; set; }
    public Action<float>? OnSpeedChange { get; set; }
    public float AnimationSpeed { get; set; } = 1;

    protected override void OnFrame() => OnTick.Raise();

    /// <summary>Lets nobody hear of the walker's frames any more.</summary>
    protected void StopTicking() => OnTick = null;
}
