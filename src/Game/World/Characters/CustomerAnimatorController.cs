/*
 * Passes the length of the movement to the animator, so direction doesn't matter: (3, 0, 4) gives
 * 5.
 */
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Characters;

namespace _Game.Scripts;

/// <summary>Animates one model of a customer.</summary>
public class CustomerAnimatorController : CharacterAnimatorController
{
    public override void AnimateCharacterMovement(Vector3 movement) => SetAnimFloat(Magnitude, movement.Length());
}
