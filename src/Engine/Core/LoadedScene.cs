namespace Quenvar.Engine;

/// <summary>A loaded scene: a name and the objects without a parent that belong to it.</summary>
public sealed class LoadedScene
{
    static int s_lastNumber;

    internal readonly Siblings Roots = new();

    /// <summary>Scenes loaded later come later in every order.</summary>
    internal readonly int Number = ++s_lastNumber;

    internal LoadedScene(string name, bool isActive)
    {
        Name = name;
        Active = isActive;
    }

    public string Name { get; }

    /// <summary>False until the scene has been built whole.</summary>
    public bool Active { get; internal set; }

    /// <summary>Set once the scene has been unloaded.</summary>
    public bool IsUnloaded { get; internal set; }

    /// <summary>The roots as they are now; the walk doesn't mind if they change meanwhile.</summary>
    public ChildWalk RootObjects => Roots.Walk();

    public override string ToString() => Name;
}
