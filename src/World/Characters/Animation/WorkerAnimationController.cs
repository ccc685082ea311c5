namespace _Game.Scripts;

/// <summary>Animates a worker.</summary>
public sealed class WorkerAnimationController : CharacterAnimatorController
{
    CharacterBrain? _characterBrain;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        _characterBrain = FindInParents<CharacterBrain>();
    }

    /// <summary>Lets the worker's model show what his brain wants to be seen.</summary>
    public void SetAIStateTrigger() => SetAnimTrigger(AIAnimations.GetAnimationId(_characterBrain!.aiState));

    public override void AnimateCharacterMovement(Vector3 movement) => SetAnimFloat(Magnitude, movement.Length());
}
