/*
 * Looks up components and children by walking the object's own lists anew on each call. The Find
 * methods stop at the first match. The FindAll methods come in pairs: the overload with a list
 * appends to it, and the one without makes a fresh list and has the other fill it. Upward searches
 * follow _parent in a loop, downward ones call themselves for each child and pass the same flag
 * on.
 */
namespace Quenvar.Engine;

/// <summary>Finding components by type, which may be an interface. The order is that of attachment, from the object itself outwards.</summary>
public sealed partial class SceneObject
{
    public T? Find<T>() where T : class
    {
        if (IsGone(nameof(Find))) return null;
        foreach (var component in _components)
            if (component is T found && !component.Destroyed) return found;
        return null;
    }

    /// <summary>The object itself first, then upwards, inactive objects included.</summary>
    public T? FindInParents<T>() where T : class
    {
        for (var place = this; place is not null; place = place._parent)
            if (place.Find<T>() is { } found) return found;
        return null;
    }

    /// <summary>The object itself first, then depth first.</summary>
    public T? FindInChildren<T>(bool inactive = false) where T : class
    {
        // An inactive object ends the search for its whole branch, as nothing below it can be
        // active in the scene.
        if (!inactive && !ActiveInScene) return null;
        if (Find<T>() is { } found) return found;
        for (int i = 0; i < _children.Count; i++)
            if (_children[i].FindInChildren<T>(inactive) is { } below) return below;
        return null;
    }

    /// <summary>
    /// Appends without clearing, so the walks over parents and children can gather into one list.
    /// </summary>
    public void FindAll<T>(List<T> all) where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.Destroyed) all.Add(found);
    }

    public List<T> FindAll<T>() where T : class => Gather<T>(FindAll);

    public void FindAllInParents<T>(List<T> all) where T : class
    {
        for (var place = this; place is not null; place = place._parent) place.FindAll(all);
    }

    public List<T> FindAllInParents<T>() where T : class => Gather<T>(FindAllInParents);

    public void FindAllInChildren<T>(List<T> all, bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInScene) return;
        FindAll(all);
        for (int i = 0; i < _children.Count; i++) _children[i].FindAllInChildren(all, inactive);
    }

    /// <summary>
    /// Makes its list without Gather: a method with an optional parameter doesn't convert to
    /// Gather's delegate, which has no room for the flag either.
    /// </summary>
    public List<T> FindAllInChildren<T>(bool inactive = false) where T : class
    {
        var all = new List<T>();
        FindAllInChildren(all, inactive);
        return all;
    }

    /// <summary>A direct child by name.</summary>
    public SceneObject? ChildNamed(string name)
    {
        // Of several children with the same name, the first in sibling order wins.
        for (int i = 0; i < _children.Count; i++)
            if (_children[i].Name == name) return _children[i];
        return null;
    }

    static List<T> Gather<T>(Action<List<T>> search)
    {
        var all = new List<T>();
        search(all);
        return all;
    }
}
