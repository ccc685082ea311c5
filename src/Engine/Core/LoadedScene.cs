namespace Quenvar.Engine;

/// <summary>A loaded scene: a name and the objects without a parent that belong to it.</summary>
public sealed class LoadedScene
{
    static int s_lastNumber;

    internal readonly Siblings Roots = new();

    /// <summary>Scenes loaded later come later in every order.</summary>
    internal readonly int Number = ++s_lastNumber;

    bool _isBuilt;
    Action? _lastSteps;

    internal LoadedScene(string name, bool isActive)
    {
        Name = name;
        Active = _isBuilt = isActive;
    }

    public string Name { get; }

    /// <summary>False until the scene has been built whole.</summary>
    public bool Active { get; internal set; }

    /// <summary>Set once the scene has been unloaded.</summary>
    public bool IsUnloaded { get; internal set; }

    /// <summary>The roots as they are now; the walk doesn't mind if they change meanwhile.</summary>
    public ChildWalk RootObjects => Roots.Walk();

    /// <summary>
    /// Puts a step off until the scene's builder is done, just before all comes to life; once that is so, it runs at once. Whoever needs all things
    /// of a kind looks for them here: then it doesn't matter what was built first.
    /// </summary>
    public void WhenBuilt(Action step)
    {
        if (_isBuilt) step();
        else _lastSteps += step;
    }

    public override string ToString() => Name;

    internal void FinishBuilding()
    {
        _isBuilt = true;
        _lastSteps.Raise();
        _lastSteps = null;
    }
}
