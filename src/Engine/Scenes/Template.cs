namespace Quenvar.Engine;

/// <summary>How a kind of object is made: its name, and a builder that fills a new object and returns the main component.</summary>
public sealed class Template<T>(string name, Func<SceneObject, T> build) where T : Component
{
    public string Name => name;

    /// <summary>Makes another object of this kind. All fields are set before its first hook runs.</summary>
    public T Create(SceneObject? parent = null, Action<T>? setFields = null)
    {
        var main = CreateInactive(parent);
        setFields?.Invoke(main);
        main.Object.Active = true;
        return main;
    }

    internal T CreateInactive(SceneObject? parent)
    {
        T? main = null;
        Scenes.CreateInactive(name, parent, made => main = build(made));
        return main!;
    }

    public override string ToString() => name;
}
