namespace PlovikStudio.Utilities;

/// <summary>Clears a scene of what can't be seen. Only for scene authors: it would also take managers, lights and spawn points.</summary>
public static class EmptyRendererDestroyer
{
    /// <summary>Destroys every view that is switched off, then every object without one.</summary>
    public static void DestroyObjs()
    {
        foreach (var view in Scenes.FindAll<MeshView>(includesInactive: true))
            if (!view.Enabled) Scenes.DestroyNow(view);
        var components = Scenes.FindAll<Component>(includesInactive: true);
        var tops = components.Select(component => FindTop(component.Object)).Distinct().ToList();
        foreach (var top in tops) DestroyUnseen(top);
    }

    /// <summary>Strips the objects below one of all components, or only of the view where that is switched off.</summary>
    public static void FindChild(SceneObject node)
    {
        foreach (var child in node.Children)
        {
            var view = child.Find<MeshView>();
            if (view == null)
                foreach (var component in child.FindAll<Component>()) Scenes.DestroyNow(component);
            else if (!view.Enabled) Scenes.DestroyNow(view);
            FindChild(child);
        }
    }

    static SceneObject FindTop(SceneObject node) => node.Parent ? FindTop(node.Parent) : node;

    static void DestroyUnseen(SceneObject node)
    {
        if (node.Find<MeshView>() == null) Scenes.DestroyNow(node);
        else foreach (var child in node.GetChildren()) DestroyUnseen(child);
    }
}
