namespace Quenvar.Engine;

/// <summary>A place in a scene that carries components and children. Spawn points and queue places are scene objects, too.</summary>
public sealed class SceneObject : EngineObject
{
    /// <summary>Runs when children come, go, change places or are switched, also while the object is inactive; the interface tree listens.</summary>
    internal Action? FamilyChanged;

    /// <summary>Runs before a pose is read; the interface tree lays itself out there.</summary>
    internal Action? BeforePoseRead;

    internal long Rank;
    internal List<Routine>? Routines;

    readonly Siblings _children = new();
    readonly List<Component> _components = [];
    SceneObject? _parent;
    bool _active = true;
    Placement _local = Placement.Origin, _world = Placement.Origin;
    int _poseVersion = 1;
    bool _isWorldStale = true;

    internal SceneObject(string name, LoadedScene scene, SceneObject? parent, bool isActive)
    {
        Name = name;
        _active = isActive;
        Scene = parent?.Scene ?? scene;
        _parent = parent;
        Family.Add(this);
        parent?.FamilyChanged?.Invoke();
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }

    /// <summary>The scene of the root; an object taken off its parent stays in the scene it was in.</summary>
    public LoadedScene Scene { get; private set; }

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
            if (_active == value || WarnIfGone(nameof(Active))) return;
            _active = value;
            _parent?.FamilyChanged?.Invoke();
            Lifecycle.Refresh(this);
        }
    }

    /// <summary>Whether the object, all its parents and its scene are active.</summary>
    public bool IsActiveInScene { get; internal set; }

    internal List<Component> Components => _components;
    internal bool IsParentActive => _parent is null ? Scene.Active : _parent.IsActiveInScene;
    Siblings Family => _parent is null ? Scene.Roots : _parent._children;

    public int ChildCount => _children.Count;
    public ChildWalk Children => _children.Walk();

    public SceneObject Child(int index) => _children[index];

    /// <summary>The object's place among its parent's children.</summary>
    public int SiblingIndex => Family.IndexOf(this);

    public void SetSiblingIndex(int index)
    {
        if (WarnIfGone(nameof(SetSiblingIndex))) return;
        HookLists.LeaveAll(this);
        Family.Move(this, index);
        HookLists.JoinAll(this);
        _parent?.FamilyChanged?.Invoke();
    }

    /// <summary>Hangs the object below another, or makes it a root. Keeps the pose in the world, or takes on the parent's.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (WarnIfGone(nameof(SetParent))) return;
        if (parent is { IsDestroyed: true }) parent = null;
        if (ReferenceEquals(parent, _parent))
        {
            if (!keepWorldPose) ClearLocalPose();
            return;
        }
        for (var above = parent; above is not null; above = above._parent)
            if (ReferenceEquals(above, this)) throw new ArgumentException($"{parent} hangs below {this} and can't become its parent");
        var pose = World;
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
        if (keepWorldPose) SetWorldPose(pose);
        else ClearLocalPose();
        Lifecycle.Refresh(this);
    }

    internal void MoveToScene(LoadedScene scene)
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
        if (WarnIfGone(nameof(Add)))
        {
            component.MarkDestroyed();
            return component;
        }
        _components.Add(component);
        setFields?.Invoke(component);
        if (IsActiveInScene) Lifecycle.Begin(component);
        return component;
    }

    public T? Find<T>() where T : class
    {
        if (WarnIfGone(nameof(Find))) return null;
        foreach (var component in _components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    /// <summary>Looks for a component on the object itself first, then upwards, inactive objects included.</summary>
    public T? FindInParents<T>() where T : class
    {
        for (var sceneObject = this; sceneObject is not null; sceneObject = sceneObject._parent)
            if (sceneObject.Find<T>() is { } found) return found;
        return null;
    }

    /// <summary>Looks for a component on the object itself first, then depth first below it.</summary>
    public T? FindInChildren<T>(bool includesInactive = false) where T : class
    {
        if (!includesInactive && !IsActiveInScene) return null;
        if (Find<T>() is { } found) return found;
        for (int i = 0; i < _children.Count; i++)
            if (_children[i].FindInChildren<T>(includesInactive) is { } below) return below;
        return null;
    }

    public void FindAll<T>(List<T> all) where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsDestroyed) all.Add(found);
    }

    public List<T> FindAll<T>() where T : class
    {
        var all = new List<T>();
        FindAll(all);
        return all;
    }

    public void FindAllInChildren<T>(List<T> all, bool includesInactive = false) where T : class
    {
        if (!includesInactive && !IsActiveInScene) return;
        FindAll(all);
        for (int i = 0; i < _children.Count; i++) _children[i].FindAllInChildren(all, includesInactive);
    }

    public List<T> FindAllInChildren<T>(bool includesInactive = false) where T : class
    {
        var all = new List<T>();
        FindAllInChildren(all, includesInactive);
        return all;
    }

    /// <summary>Changes whenever the pose in the world may have changed.</summary>
    public int PoseVersion
    {
        get
        {
            RefreshWorldPose();
            return _poseVersion;
        }
    }

    public Vector3 LocalPosition
    {
        get
        {
            BeforePoseRead?.Invoke();
            return _local.Position;
        }
        set
        {
            if (WarnIfGone(nameof(LocalPosition)) || value == _local.Position) return;
            _local.Position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _local.Rotation;
        set
        {
            if (WarnIfGone(nameof(LocalRotation)) || value == _local.Rotation) return;
            _local.Rotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _local.Scale;
        set
        {
            if (WarnIfGone(nameof(LocalScale)) || value == _local.Scale) return;
            _local.Scale = value;
            MarkMoved();
        }
    }

    /// <summary>Rotation within the parent in degrees; applied roll, pitch, yaw and read as 0 to 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get => Angles.ToEuler(_local.Rotation);
        set => LocalRotation = Angles.ToQuaternion(value);
    }

    public Vector3 Position
    {
        get => World.Position;
        set => LocalPosition = _parent is null ? value : _parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            if (WarnIfGone(nameof(Rotation))) return Quaternion.Identity;
            RefreshWorldPose();
            return _world.Rotation;
        }
        set => LocalRotation = _parent is null ? value : Quaternion.Conjugate(_parent.Rotation) * value;
    }

    public Vector3 EulerAngles
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.ToQuaternion(value);
    }

    /// <summary>Scale in the world, all parents' included.</summary>
    public Vector3 Scale
    {
        get
        {
            if (WarnIfGone(nameof(Scale))) return Vector3.One;
            RefreshWorldPose();
            return _world.Scale;
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>From local to world coordinates, for row vectors.</summary>
    public Matrix4x4 Matrix => World.Matrix;

    public Vector3 ToWorld(Vector3 local) => World.ToOutside(local);

    public Vector3 ToLocal(Vector3 world) => World.ToInside(world);

    internal void Remove(Component component) => _components.Remove(component);

    /// <summary>
    /// Marks the object as destroyed and lets go of all that it carried: whoever still holds it would keep its whole scene in memory.
    /// </summary>
    internal void MarkDestroyed()
    {
        foreach (var component in _components) component.MarkDestroyed();
        for (int i = 0; i < _children.Count; i++) _children[i].MarkDestroyed();
        IsDestroyed = true;
        _components.Clear();
        _children.Clear();
        Routines = null;
        FamilyChanged = null;
        BeforePoseRead = null;
    }

    /// <summary>Takes the object out of its family, once its hooks have run.</summary>
    internal void Leave()
    {
        Family.Remove(this);
        _parent?.FamilyChanged?.Invoke();
    }

    void EnterScene(LoadedScene scene)
    {
        if (scene == Scene) return;
        Scene = scene;
        for (int i = 0; i < _children.Count; i++) _children[i].EnterScene(scene);
    }

    /// <summary>Order in the hierarchy: a parent before its children, siblings in their order, scenes in the order of loading.</summary>
    internal static int Compare(SceneObject a, SceneObject b)
    {
        if (ReferenceEquals(a, b)) return 0;
        int depthA = a.CountParents(), depthB = b.CountParents();
        SceneObject x = a, y = b;
        for (int i = depthA; i > depthB; i--) x = x._parent!;
        for (int i = depthB; i > depthA; i--) y = y._parent!;
        if (ReferenceEquals(x, y)) return depthA.CompareTo(depthB);
        while (!ReferenceEquals(x._parent, y._parent)) (x, y) = (x._parent!, y._parent!);
        return x._parent is null && x.Scene != y.Scene ? x.Scene.Number.CompareTo(y.Scene.Number) : x.Rank.CompareTo(y.Rank);
    }

    int CountParents()
    {
        int depth = 0;
        for (var above = _parent; above is not null; above = above._parent) depth++;
        return depth;
    }

    ref readonly Placement World
    {
        get
        {
            if (WarnIfGone(nameof(Position))) return ref Placement.Origin;
            BeforePoseRead?.Invoke();
            RefreshWorldPose();
            return ref _world;
        }
    }

    void ClearLocalPose()
    {
        _local = Placement.Origin;
        MarkMoved();
    }

    void SetWorldPose(in Placement pose)
    {
        Position = pose.Position;
        Rotation = pose.Rotation;
        LocalScale = _parent is null ? pose.Scale : pose.Scale / Placement.WithoutZeros(_parent.Scale);
    }

    void MarkMoved()
    {
        if (_isWorldStale) return;
        _isWorldStale = true;
        for (int i = 0; i < _children.Count; i++) _children[i].MarkMoved();
    }

    /// <summary>Brings the pose in the world up to date. It is only ever fresh below fresh parents, which lets MarkMoved stop early.</summary>
    void RefreshWorldPose()
    {
        if (!_isWorldStale) return;
        if (_parent is null) _world = _local;
        else
        {
            _parent.RefreshWorldPose();
            _world = _local.PlacedIn(_parent._world);
        }
        _isWorldStale = false;
        _poseVersion++;
    }
}
