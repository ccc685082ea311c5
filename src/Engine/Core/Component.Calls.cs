/*
 * Wraps each hook in a method that catches whatever the hook throws and hands it to Report, which
 * logs it with the hook's name and the component. HookLists calls OnStart, OnPhysicsStep, OnFrame
 * and OnLateFrame through these methods, so its walk goes on to the next component after a
 * failure. The calls for create, start and destroy also change a flag, and do so before the hook
 * runs.
 */
namespace Quenvar.Engine;

/// <summary>The guarded calls of the hooks: one failing component never stops the frame for the others.</summary>
public abstract partial class Component
{
    internal void CallCreate()
    {
        // Set ahead of the hook, so code that OnCreate reaches already sees it, and it stays set
        // if the hook throws.
        Created = true;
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
        // An OnStart that throws still leaves the component marked as started.
        Started = true;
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
        Created = false; // whoever destroys it again from in there finds nothing left to call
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

    /// <summary>
    /// ToString reads the object's name null-safely, so even a component without an object can be
    /// reported.
    /// </summary>
    void Report(Exception failure, string hook) => Log.Exception(failure, $"{hook} of {this}");
}
