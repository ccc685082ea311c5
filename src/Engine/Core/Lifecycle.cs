namespace Quenvar.Engine;

/// <summary>Brings objects to life and lets them go: who is active, and in which order the create, enable, disable and destroy hooks run.</summary>
static class Lifecycle
{
    static readonly Comparison<Component> ByOrder = HookLists.Compare;
    static readonly Stack<List<Component>> SpareLists = new();

    /// <summary>Finds out anew who is active after an object's switch, parent or scene has changed.</summary>
    public static void Refresh(SceneObject top)
    {
        bool isActive = top.Active && top.IsParentActive;
        if (isActive == top.IsActiveInScene) return;
        var components = Borrow();
        if (isActive)
        {
            Activate(top, components);
            Begin(components);
        }
        else
        {
            Deactivate(top, components);
            Sort(components);
            foreach (var component in components) RefreshIsOn(component);
            StopRoutines(top);
        }
        GiveBack(components);
    }

    /// <summary>Activates many roots as one: every OnCreate runs before the first OnEnable.</summary>
    public static void Activate(Siblings roots)
    {
        var components = Borrow();
        for (int i = 0; i < roots.Count; i++)
            if (roots[i].Active && !roots[i].IsActiveInScene) Activate(roots[i], components);
        Begin(components);
        GiveBack(components);
    }

    /// <summary>Brings a component to life that was added to a living object.</summary>
    public static void Begin(Component component)
    {
        component.CallCreate();
        RefreshIsOn(component);
    }

    /// <summary>Switches a component on or off when its own switch or its object's state asks for it.</summary>
    public static void RefreshIsOn(Component component)
    {
        bool isOn = component is { IsCreated: true, WaitsForOthers: false, Enabled: true, IsDestroyed: false } && component.Object.IsActiveInScene;
        if (isOn == component.IsActiveAndEnabled) return;
        component.IsActiveAndEnabled = isOn;
        if (isOn)
        {
            HookLists.Join(component);
            component.CallEnable();
        }
        else
        {
            HookLists.Leave(component);
            component.CallDisable();
        }
    }

    public static void Destroy(SceneObject top)
    {
        if (top.IsDestroyed) return;
        top.Active = false;
        if (top.IsDestroyed) return;
        var components = Borrow();
        Gather(top, components);
        Sort(components);
        foreach (var component in components)
            if (component is { IsCreated: true, IsDestroyed: false }) component.CallDestroy();
        if (!top.IsDestroyed)
        {
            top.Leave();
            top.MarkDestroyed();
        }
        GiveBack(components);
    }

    public static void Destroy(Component component)
    {
        if (component.IsDestroyed) return;
        component.Enabled = false;
        component.StopAllRoutines();
        if (component.IsCreated) component.CallDestroy();
        component.MarkDestroyed();
        component.Object.Remove(component);
    }

    static void Begin(List<Component> components)
    {
        Sort(components);
        foreach (var component in components) component.WaitsForOthers = true;
        foreach (var component in components)
            if (component is { IsCreated: false, IsDestroyed: false } && component.Object.IsActiveInScene) component.CallCreate();
        foreach (var component in components)
        {
            component.WaitsForOthers = false;
            RefreshIsOn(component);
        }
    }

    static void Activate(SceneObject sceneObject, List<Component> components)
    {
        sceneObject.IsActiveInScene = true;
        components.AddRange(sceneObject.Components);
        for (int i = 0; i < sceneObject.ChildCount; i++)
            if (sceneObject.Child(i).Active) Activate(sceneObject.Child(i), components);
    }

    static void Deactivate(SceneObject sceneObject, List<Component> components)
    {
        sceneObject.IsActiveInScene = false;
        foreach (var component in sceneObject.Components)
            if (component.IsActiveAndEnabled) components.Add(component);
        for (int i = 0; i < sceneObject.ChildCount; i++)
            if (sceneObject.Child(i).IsActiveInScene) Deactivate(sceneObject.Child(i), components);
    }

    static void StopRoutines(SceneObject sceneObject)
    {
        if (sceneObject.IsActiveInScene) return;
        while (sceneObject.Routines is { Count: > 0 } routines) routines[^1].Stop();
        for (int i = 0; i < sceneObject.ChildCount; i++) StopRoutines(sceneObject.Child(i));
    }

    static void Gather(SceneObject sceneObject, List<Component> components)
    {
        components.AddRange(sceneObject.Components);
        for (int i = 0; i < sceneObject.ChildCount; i++) Gather(sceneObject.Child(i), components);
    }

    /// <summary>Sorts components by the order of their hooks. They come in hierarchy order, so there is work only where orders differ.</summary>
    static void Sort(List<Component> components)
    {
        for (int i = 1; i < components.Count; i++)
            if (components[i - 1].Kind.Order > components[i].Kind.Order)
            {
                components.Sort(ByOrder);
                return;
            }
    }

    static List<Component> Borrow() => SpareLists.TryPop(out var list) ? list : [];

    static void GiveBack(List<Component> list)
    {
        list.Clear();
        SpareLists.Push(list);
    }
}
