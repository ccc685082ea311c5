using System.Collections;

namespace Quenvar.Engine;

/// <summary>A piece of behaviour on a scene object. The frame loop calls the hooks that a class overrides, each under a guard.</summary>
public abstract class Component : EngineObject
{
    SceneObject _object = null!;
    bool _enabled = true;

    internal readonly ComponentKind Kind;

    /// <summary>Whether OnCreate has run.</summary>
    internal bool IsCreated;

    /// <summary>Whether OnStart has run or there is none.</summary>
    internal bool HasStarted;

    /// <summary>Part of an activation whose OnCreate hooks are still running: OnEnable waits for all of them.</summary>
    internal bool WaitsForOthers;

    protected Component() => Kind = ComponentKind.Of(GetType());

    public SceneObject Object => _object;

    /// <summary>The component's own switch. Its routines and trigger hooks go on while it is off.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value || WarnIfGone(nameof(Enabled))) return;
            _enabled = value;
            Lifecycle.RefreshIsOn(this);
        }
    }

    /// <summary>Whether the component is switched on and its object active in the scene.</summary>
    public bool IsActiveAndEnabled { get; internal set; }

    public string Name => _object.Name;
    public Vector3 Position { get => _object.Position; set => _object.Position = value; }
    public Quaternion Rotation { get => _object.Rotation; set => _object.Rotation = value; }

    public T? Find<T>() where T : class => _object.Find<T>();
    public T? FindInParents<T>() where T : class => _object.FindInParents<T>();
    public T? FindInChildren<T>(bool includesInactive = false) where T : class => _object.FindInChildren<T>(includesInactive);

    public override string ToString() => $"{_object?.Name}/{GetType().Name}";

    /// <summary>Runs steps over the coming frames, up to the first wait at once. They end when the object is deactivated or destroyed.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routine.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (_object.Routines is not { } routines) return;
        for (int i = routines.Count - 1; i >= 0; i--)
            if (i < routines.Count && ReferenceEquals(routines[i].Owner, this)) routines[i].Stop();
    }

    /// <summary>Called once, when the object is first active in the scene, also for a component that is switched off.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    /// <summary>Called once, before the component's first physics step or frame.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnPhysicsStep() { }

    protected virtual void OnFrame() { }

    protected virtual void OnLateFrame() { }

    /// <summary>Called when another collider begins to touch this object, also while the component is switched off.</summary>
    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerStay(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>Called once, if OnCreate has run.</summary>
    protected virtual void OnDestroy() { }

    internal void Attach(SceneObject owner)
    {
        _object = owner;
        HasStarted = !Kind.RunsStart;
    }

    internal void MarkDestroyed() => IsDestroyed = true;

    internal void CallCreate()
    {
        IsCreated = true;
        try { OnCreate(); }
        catch (Exception failure) { Report(failure, nameof(OnCreate)); }
    }

    internal void CallEnable()
    {
        try { OnEnable(); }
        catch (Exception failure) { Report(failure, nameof(OnEnable)); }
    }

    internal void CallDisable()
    {
        try { OnDisable(); }
        catch (Exception failure) { Report(failure, nameof(OnDisable)); }
    }

    internal void CallStart()
    {
        HasStarted = true;
        try { OnStart(); }
        catch (Exception failure) { Report(failure, nameof(OnStart)); }
    }

    internal void CallPhysicsStep()
    {
        try { OnPhysicsStep(); }
        catch (Exception failure) { Report(failure, nameof(OnPhysicsStep)); }
    }

    internal void CallFrame()
    {
        try { OnFrame(); }
        catch (Exception failure) { Report(failure, nameof(OnFrame)); }
    }

    internal void CallLateFrame()
    {
        try { OnLateFrame(); }
        catch (Exception failure) { Report(failure, nameof(OnLateFrame)); }
    }

    internal void CallDestroy()
    {
        IsCreated = false; // whoever destroys it again from in there finds nothing left to call
        try { OnDestroy(); }
        catch (Exception failure) { Report(failure, nameof(OnDestroy)); }
    }

    internal void DeliverTriggerEnter(Collider other)
    {
        try { OnTriggerEnter(other); }
        catch (Exception failure) { Report(failure, nameof(OnTriggerEnter)); }
    }

    internal void DeliverTriggerStay(Collider other)
    {
        try { OnTriggerStay(other); }
        catch (Exception failure) { Report(failure, nameof(OnTriggerStay)); }
    }

    internal void DeliverTriggerExit(Collider other)
    {
        try { OnTriggerExit(other); }
        catch (Exception failure) { Report(failure, nameof(OnTriggerExit)); }
    }

    void Report(Exception failure, string hook) => Log.Exception(failure, $"{hook} of {this}");
}
