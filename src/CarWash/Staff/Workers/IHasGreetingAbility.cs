namespace _Game.Scripts;

/// <summary>Waves now and then.</summary>
public interface IHasGreetingAbility
{
    event Action<bool>? onGreetings;
}
