namespace _Game.Scripts;

/// <summary>Knows how a room looks before and after it is bought.</summary>
public interface IEnvironmentExtender
{
    /// <summary>Order in which rooms are shown: higher ones close first and open last.</summary>
    int InitializationOrder { get; }

    void ResolveDependencies(EnvironmentExtendHandler handler);

    void TryClosing();

    void TryOpening();
}
