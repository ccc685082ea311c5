namespace _Game.Scripts;

public enum PetMovementState { Staying, Moving }

/// <summary>Walks or runs a pet to where its brain wants it, and looks in each frame whether it has arrived.</summary>
public sealed class PetMovementController : Component
{
    const float NewPathDistance = 0.5f;

    public GroundAgent agent = null!;
    public PetAnimatorController petAnimatorController = null!;
    public float runningSpeed = 12, walkingSpeed = 1.8f;

    /// <summary>Raised when the pet has arrived.</summary>
    public readonly WiredEvent onStop = new();

    Tween _slowing;
    Vector3 _goal;

    public PetMovementState petMovementState { get; private set; }
    public bool isRunning { get; private set; }

    public void InitValues(float speed, float turnDegreesPerSecond)
    {
        agent.Speed = speed;
        agent.TurnDegreesPerSecond = turnDegreesPerSecond;
    }

    /// <summary>Lets the pet follow a goal that moves in each frame, but searches a new way only every few steps.</summary>
    public void Move(Vector3 target)
    {
        petMovementState = PetMovementState.Moving;
        if (agent.HasPath && Vector3.DistanceSquared(target, _goal) < NewPathDistance * NewPathDistance) return;
        _goal = target;
        agent.GoTo(target);
    }

    /// <summary>Lets the pet walk or run, at once.</summary>
    public void SetWalk(bool isWalking)
    {
        _slowing.Kill();
        agent.Brakes = true;
        isRunning = !isWalking;
        agent.Speed = isWalking ? walkingSpeed : runningSpeed;
        petAnimatorController.SetRunning(isRunning);
    }

    /// <summary>Slows the pet down from a run to a walk, without braking before the goal meanwhile.</summary>
    public void DecreaseSpeedSlowly(float seconds)
    {
        isRunning = false;
        petAnimatorController.SetRunning(false);
        agent.Brakes = false;
        _slowing.Kill();
        _slowing = Tween.To(this, static it => it.agent.Speed, static (it, speed) => it.agent.Speed = speed, walkingSpeed, seconds)
            .Ease(Ease.OutQuart).OnComplete(() => agent.Brakes = true);
    }

    public bool CanReachArea(Vector3 target) => Navigation.PathExists(Position, target);

    public bool IsDestinationReach() => !agent.HasPath;

    protected override void OnFrame()
    {
        if (petMovementState != PetMovementState.Moving || !IsDestinationReach()) return;
        petMovementState = PetMovementState.Staying;
        petAnimatorController.RandomizeIdle();
        onStop.Raise();
    }
}
