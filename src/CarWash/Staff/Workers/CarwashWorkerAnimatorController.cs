namespace _Game.Scripts;

/// <summary>Animates whoever works at the car wash or would like to: the way, what is carried, and waving.</summary>
public sealed class CarwashWorkerAnimatorController : CharacterAnimatorController
{
    public static readonly int IsWavingHand = NameHash.Of("isWavingHand"), IsUsingCarwash = NameHash.Of("isUsingCarwash");

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        var carrier = FindInParents<IHasStacker>();
        if (carrier.IsAlive()) carrier.Stacker.OnStacked += () => SetAnimBool(Carrying, carrier.Stacker.IsHolding);
        var greeter = FindInParents<IHasGreetingAbility>();
        if (greeter.IsAlive()) greeter.onGreetings += isWaving => SetAnimBool(IsWavingHand, isWaving);
    }

    public override void AnimateCharacterMovement(Vector3 movement) => SetAnimFloat(Magnitude, movement.Length());
}
