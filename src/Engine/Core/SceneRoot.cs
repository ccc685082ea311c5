namespace Quenvar.Engine;

/// <summary>A loaded scene: a name and the objects without a parent that belong to it.</summary>
public sealed class SceneRoot
{
    static int s_last;

    internal readonly Siblings Roots = new();

    /// <summary>Scenes loaded later come later in every order.</summary>
    internal readonly int Number = ++s_last;

    internal SceneRoot(string name, bool active)
    {
        Name = name;
        Active = active;
    }

    public string Name { get; }

    /// <summary>False until the scene has been built whole.</summary>
    public bool Active { get; internal set; }

    /// <summary>Set once the scene has been unloaded.</summary>
    public bool IsUnloaded { get; internal set; }

    /// <summary>The roots as they are now; the walk doesn't mind if they change meanwhile.</summary>
    public ChildWalk Objects => Roots.Walk();

    public override string ToString() => Name;
}
