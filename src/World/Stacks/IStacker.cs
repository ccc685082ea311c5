namespace _Game.Scripts;

/// <summary>Whoever carries items on the body.</summary>
public interface IStacker
{
    /// <summary>The carrying pose follows this stack.</summary>
    bool IsFrontStacker { get; }

    /// <summary>The items hang below it.</summary>
    SceneObject RootTransform { get; }

    bool IsHolding { get; }

    /// <summary>Whenever what is carried changes.</summary>
    Action? OnStacked { get; set; }

    void ResolveDependencies();

    /// <summary>Gives everything back to the pool.</summary>
    void Clear();
}
