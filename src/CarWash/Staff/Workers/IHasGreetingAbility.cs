namespace _Game.Scripts;

/// <summary>Somebody who waves now and then.</summary>
public interface IHasGreetingAbility
{
    event Action<bool>? onGreetings;
}
