namespace _Game.Scripts;

/// <summary>Somebody who stands in zones and can wash cars.</summary>
public interface IHasCarWashBrain
{
    /// <summary>The brain that washes cars; null where there is no car wash.</summary>
    PlayerBrain? CarwashBrain { get; }
}
