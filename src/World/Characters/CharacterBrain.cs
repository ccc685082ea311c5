namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>
/// Decides what a character does. Sits beside the <see cref="Characters.Character"/>; each kind sets itself up at creation and reports its
/// movement to the animators below.
/// </summary>
public abstract class CharacterBrain : Component
{
    public AIState aiState;

    /// <summary>Present speed of the character, for kinds that keep it.</summary>
    public float magnitude;

    /// <summary>The animators of all models of the character, hidden ones included.</summary>
    public CharacterAnimatorController[] characterAnimatorControllers = [];

    /// <summary>Raised by whoever gives the character another model.</summary>
    public Action? onCharacterAnimatorChanged;

    Character? _character;
    CharacterAnimatorController? _characterAnimatorController;
    IStacker? _stacker;

    public virtual Character Character
    {
        get
        {
            if (_character == null) _character = Find<Character>();
            return _character!;
        }
    }

    /// <summary>Called with the character's velocity, again and again.</summary>
    public abstract Action<Vector3>? OnMovementTick { get; set; }

    /// <summary>The animator of the model that is shown; null if there is no model.</summary>
    public virtual CharacterAnimatorController? CharacterAnimatorController
    {
        get
        {
            if (_characterAnimatorController == null) _characterAnimatorController = FindInChildren<CharacterAnimatorController>();
            return _characterAnimatorController;
        }
        set => _characterAnimatorController = value;
    }

    /// <summary>The stack in which the character carries things.</summary>
    public IStacker? Stacker
    {
        get
        {
            if (!_stacker.IsAlive()) _stacker = FindInChildren<IStacker>(includesInactive: true);
            return _stacker;
        }
    }

    /// <summary>Finds what belongs to the character and takes over what its kind can do.</summary>
    public abstract void ResolveDependencies();

    protected abstract override void OnCreate();

    protected void ResolveAnimatorDependencies()
    {
        characterAnimatorControllers = [.. Object.FindAllInChildren<CharacterAnimatorController>(includesInactive: true)];
        foreach (var controller in characterAnimatorControllers) controller.ResolveDependencies();
    }
}
