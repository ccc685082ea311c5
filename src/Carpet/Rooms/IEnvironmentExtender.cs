namespace _Game.Scripts;

/// <summary>Knows how a part of the house looks before and after it is bought.</summary>
public interface IEnvironmentExtender
{
    /// <summary>Order in which parts of the house are shown: higher ones close first and open last.</summary>
    int InitializationOrder { get; }

    void ResolveDependencies(EnvironmentExtendHandler handler);

    void TryClosing();

    void TryOpening();
}
