namespace _Game.Scripts;

/// <summary>Whoever carries items on the body.</summary>
public interface IStacker
{
    /// <summary>Whether the carrier holds its arms as this stack needs it.</summary>
    bool IsFrontStacker { get; }

    /// <summary>The object below which the carried items hang.</summary>
    SceneObject RootTransform { get; }

    bool IsHolding { get; }

    /// <summary>Called whenever what is carried changes.</summary>
    Action? OnStacked { get; set; }

    void ResolveDependencies();

    /// <summary>Gives all carried items back to the pool.</summary>
    void Clear();
}
