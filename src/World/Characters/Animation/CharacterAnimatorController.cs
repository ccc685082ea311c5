namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>
/// Turns what a character does into parameters of one model's animator, beside which it sits.
/// While the model is shown it listens to the mover above it.
/// </summary>
public abstract class CharacterAnimatorController : Component
{
    public static readonly AIAnimations AIAnimations = new();

    public static readonly int
        Carrying = NameHash.Of("IsCarrying"), WithHoverBoard = NameHash.Of("WithHoverboard"), WithBroom = NameHash.Of("WithBroom"),
        WithCarpet = NameHash.Of("WithCarpet"), Magnitude = NameHash.Of("Magnitude"), SpeedMultiplier = NameHash.Of("SpeedMultiplier");

    /// <summary>Lets the model face a point instead of its way.</summary>
    public readonly ModelForwardHandler modelForwardHandler = new();

    protected IMovingCharacter? movingCharacter;
    bool _isResolved;

    public MotionClipPlayer Animator { get; private set; } = null!;

    /// <summary>Finds what the animator needs. Runs once, whoever calls first.</summary>
    public virtual void ResolveDependencies()
    {
        if (_isResolved) return;
        _isResolved = true;
        Animator = Find<MotionClipPlayer>()!;
        movingCharacter = FindInParents<IMovingCharacter>();
        modelForwardHandler.ResolveDependencies(this);
    }

    public abstract void AnimateCharacterMovement(Vector3 movement);

    public void SetAnimTrigger(string name) => Animator.Trigger(name);

    public void SetAnimTrigger(int hash) => Animator.Trigger(hash);

    public void SetAnimBool(string name, bool value) => Animator.Set(name, value);

    public void SetAnimBool(int hash, bool value) => Animator.Set(hash, value);

    public bool GetAnimBool(int hash) => Animator.GetBool(hash);

    public float GetAnimFloat(int hash) => Animator.GetFloat(hash);

    public void SetAnimFloat(string name, float value, float? dampTime = null, float? deltaTime = null) =>
        SetAnimFloat(NameHash.Of(name), value, dampTime, deltaTime);

    /// <summary>Sets a number of the animator, which follows smoothly if both times are given.</summary>
    public virtual void SetAnimFloat(int hash, float value, float? dampTime = null, float? deltaTime = null)
    {
        if (dampTime is { } damp && deltaTime is { } delta) Animator.Set(hash, value, damp, delta);
        else Animator.Set(hash, value);
    }

    public void SetCarrying(bool isCarrying) => SetAnimBool(Carrying, isCarrying);

    public bool GetCarrying() => GetAnimBool(Carrying);

    protected override void OnCreate() => ResolveDependencies();

    protected override void OnEnable()
    {
        if (movingCharacter.IsAlive()) movingCharacter.OnMovementTick += AnimateCharacterMovement;
    }

    protected override void OnDisable()
    {
        if (movingCharacter.IsAlive()) movingCharacter.OnMovementTick -= AnimateCharacterMovement;
        modelForwardHandler.OnDisabled();
    }
}
