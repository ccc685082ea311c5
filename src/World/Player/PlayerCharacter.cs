using PlovikStudio.ArcadeIdleSystem.Data;

namespace _Game.Scripts;

/// <summary>
/// The player's body, one for the whole run. The player handler wires it and tells it when another brain takes over; it hears the contacts
/// of its own collider and passes them on.
/// </summary>
public sealed class PlayerCharacter : Character
{
    /// <summary>Tag of the object that carries the player's body, by which zones know him.</summary>
    public const string BodyTag = "IdlePlayer";

    public CharacterSwitcher characterSwitcher = null!;
    public StackerRootController stackerRootController = null!;
    public CapsuleCollider collider = null!;

    PlayerHandler _playerHandler = null!;
    PlayerBrain? _playerBrain;

    /// <summary>Raised with what the player's body touches.</summary>
    public event Action<Collider>? onTriggerEnter, onTriggerStay, onTriggerExit;

    /// <summary>The brain that steers the player's body at present.</summary>
    public override PlayerBrain? CharacterBrain => _playerBrain;

    public CharacterSwitcher CharacterSwitcher => characterSwitcher;
    public StackerRootController StackerRootController => stackerRootController;
    public CharacterPersistData CharacterPersistData => PersistData;

    public void ResolveDependencies(PlayerHandler handler)
    {
        _playerHandler = handler;
        stackerRootController.Initialize();
        handler.OnPlayerSwitch += SwitchBrain;
        LoadData();
    }

    /// <summary>Switches the collider of the player's body, without which nothing notices him.</summary>
    public void SetColliderEnabled(bool isEnabled)
    {
        if (collider) collider.Enabled = isEnabled;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        base.OnTriggerEnter(other);
        onTriggerEnter.Raise(other);
    }

    protected override void OnTriggerStay(Collider other) => onTriggerStay.Raise(other);

    protected override void OnTriggerExit(Collider other)
    {
        onTriggerExit.Raise(other);
        base.OnTriggerExit(other);
    }

    void SwitchBrain() => _playerBrain = _playerHandler.ActivePlayer.PlayerBrain;
}
