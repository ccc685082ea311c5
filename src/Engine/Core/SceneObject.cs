namespace Quenvar.Engine;

/// <summary>A place in a scene that carries components and children. Spawn points and queue places are scene objects, too.</summary>
public sealed partial class SceneObject : EngineObject
{
    readonly Siblings _children = new();
    readonly List<Component> _components = [];
    SceneObject? _parent;
    bool _active = true;

    internal SceneObject(string name, SceneRoot scene, SceneObject? parent, bool active)
    {
        Name = name;
        _active = active;
        Scene = parent?.Scene ?? scene;
        _parent = parent;
        Family.Add(this);
        parent?.FamilyChanged?.Invoke();
    }

    /// <summary>Runs when children come, go, change places or are switched, also while the object is inactive; the interface tree listens.</summary>
    internal Action? FamilyChanged;

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }

    /// <summary>The scene of the root; an object taken off its parent stays in the scene it was in.</summary>
    public SceneRoot Scene { get; private set; }

    public SceneObject? Parent
    {
        get => _parent;
        set => SetParent(value);
    }

    /// <summary>The object's own switch. When it returns from being set, the hooks of the whole subtree have run.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || IsGone(nameof(Active))) return;
            _active = value;
            _parent?.FamilyChanged?.Invoke();
            Lifecycle.Refresh(this);
        }
    }

    /// <summary>Whether the object, all its parents and its scene are active.</summary>
    public bool ActiveInScene { get; internal set; }

    internal long Rank;
    internal List<Component> Components => _components;
    internal List<Routine>? Routines;
    internal bool ParentIsActive => _parent is null ? Scene.Active : _parent.ActiveInScene;
    Siblings Family => _parent is null ? Scene.Roots : _parent._children;

    public int ChildCount => _children.Count;
    public ChildWalk Children => _children.Walk();

    public SceneObject Child(int index) => _children[index];

    public void SetSiblingIndex(int index)
    {
        if (IsGone(nameof(SetSiblingIndex))) return;
        HookLists.LeaveAll(this);
        Family.Move(this, index);
        HookLists.JoinAll(this);
        _parent?.FamilyChanged?.Invoke();
    }

    /// <summary>Hangs the object below another, or makes it a root. Keeps the pose in the world, or takes on the parent's.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (IsGone(nameof(SetParent))) return;
        if (parent is { Destroyed: true }) parent = null;
        if (ReferenceEquals(parent, _parent))
        {
            if (!keepWorldPose) ClearLocalPose();
            return;
        }
        for (var above = parent; above is not null; above = above._parent)
            if (ReferenceEquals(above, this)) throw new ArgumentException($"{parent} hangs below {this} and can't become its parent");
        var (position, rotation, scale) = (Position, Rotation, Scale);
        HookLists.LeaveAll(this);
        Family.Remove(this);
        var before = _parent;
        _parent = parent;
        if (parent is not null) EnterScene(parent.Scene);
        Family.Add(this);
        HookLists.JoinAll(this);
        before?.FamilyChanged?.Invoke();
        parent?.FamilyChanged?.Invoke();
        MarkMoved();
        if (keepWorldPose) SetWorldPose(position, rotation, scale);
        else ClearLocalPose();
        Lifecycle.Refresh(this);
    }

    internal void MoveToScene(SceneRoot scene)
    {
        SetParent(null);
        if (scene == Scene) return;
        HookLists.LeaveAll(this);
        Scene.Roots.Remove(this);
        EnterScene(scene);
        scene.Roots.Add(this);
        HookLists.JoinAll(this);
        Lifecycle.Refresh(this);
    }

    public override string ToString() => Name;

    /// <summary>Adds a component. Its fields are set before its first hook runs. On a destroyed object it is destroyed from the start.</summary>
    public T Add<T>(Action<T>? setFields = null) where T : Component, new()
    {
        var component = new T();
        component.Attach(this);
        if (IsGone(nameof(Add)))
        {
            component.MarkDestroyed();
            return component;
        }
        _components.Add(component);
        setFields?.Invoke(component);
        if (ActiveInScene) Lifecycle.Begin(component);
        return component;
    }

    internal void Remove(Component component) => _components.Remove(component);

    internal void MarkDestroyed()
    {
        foreach (var component in _components) component.MarkDestroyed();
        for (int i = 0; i < _children.Count; i++) _children[i].MarkDestroyed();
        Destroyed = true;
    }

    /// <summary>Takes the object out of its family, once its hooks have run.</summary>
    internal void Leave()
    {
        Family.Remove(this);
        _parent?.FamilyChanged?.Invoke();
    }

    void EnterScene(SceneRoot scene)
    {
        if (scene == Scene) return;
        Scene = scene;
        for (int i = 0; i < _children.Count; i++) _children[i].EnterScene(scene);
    }

    /// <summary>Order in the hierarchy: a parent before its children, siblings in their order, scenes in the order of loading.</summary>
    internal static int Compare(SceneObject a, SceneObject b)
    {
        if (ReferenceEquals(a, b)) return 0;
        int depthA = a.Depth(), depthB = b.Depth();
        SceneObject x = a, y = b;
        for (int i = depthA; i > depthB; i--) x = x._parent!;
        for (int i = depthB; i > depthA; i--) y = y._parent!;
        if (ReferenceEquals(x, y)) return depthA.CompareTo(depthB);
        while (!ReferenceEquals(x._parent, y._parent)) (x, y) = (x._parent!, y._parent!);
        return x._parent is null && x.Scene != y.Scene ? x.Scene.Number.CompareTo(y.Scene.Number) : x.Rank.CompareTo(y.Rank);
    }

    int Depth()
    {
        int depth = 0;
        for (var above = _parent; above is not null; above = above._parent) depth++;
        return depth;
    }
}
