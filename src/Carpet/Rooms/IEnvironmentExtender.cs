namespace _Game.Scripts;

/// <summary>Knows how a part of the house looks before and after it is bought.</summary>
public interface IEnvironmentExtender
{
    /// <summary>Higher ones close first and open last.</summary>
    int InitializationOrder { get; }

    void ResolveDependencies(EnvironmentExtendHandler handler);

    void TryClosing();

    void TryOpening();
}
