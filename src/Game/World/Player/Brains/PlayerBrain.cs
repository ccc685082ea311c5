using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// How the player's body behaves in one kind of scene. Created with the managers; the scene's controller spawns it, the player handler
/// despawns it when the scene is left.
/// </summary>
public abstract class PlayerBrain : Component
{
    protected PlayerMovement playerMovement = null!;

    public bool IsMoving => playerMovement.IsMoving;

    public abstract float ForwardSpeed { get; }

    public virtual void ResolveDependencies() => playerMovement = GameManager.Instance.PlayerMovement;

    public virtual void OnSpawn()
    {
        ChangeSpeed();
        InputManager.Instance.SetJoystickActive(true, InstanceId);
        playerMovement.ActivateMovement();
    }

    public virtual void OnDespawn() => playerMovement.DeactivateMovement();

    /// <summary>Works the speed out anew and hands it to the movement.</summary>
    public virtual void ChangeSpeed() => playerMovement.SetSpeed(ForwardSpeed);
}
