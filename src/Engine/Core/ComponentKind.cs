/*
 * Finds out by reflection which hooks a component class overrides and where it stands in the
 * calling order, and caches the answer by type. Component's constructor fetches it through Of;
 * HookLists then sorts by Order and uses the flags to pick the lists to join.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Quenvar.Engine;

/// <summary>What one component class takes part in. Only hooks that it overrides are ever called.</summary>
sealed class ComponentKind
{
    static readonly ConcurrentDictionary<Type, ComponentKind> Kinds = new();

    public readonly int Order;
    public readonly bool RunsStart, RunsPhysicsSteps, RunsFrames, RunsLateFrames, HearsEnter, HearsStay, HearsExit;

    ComponentKind(Type type)
    {
        Order = type.GetCustomAttribute<HookOrderAttribute>(inherit: true)?.Order ?? 0;
        bool Overrides(string hook)
        {
            // Finds the most derived version, so an override inherited from a class between this
            // type and Component counts too.
            var method = type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public);
            return method!.DeclaringType != typeof(Component);
        }
        RunsStart = Overrides("OnStart");
        RunsPhysicsSteps = Overrides("OnPhysicsStep");
        RunsFrames = Overrides("OnFrame");
        RunsLateFrames = Overrides("OnLateFrame");
        HearsEnter = Overrides("OnTriggerEnter");
        HearsStay = Overrides("OnTriggerStay");
        HearsExit = Overrides("OnTriggerExit");
    }

    public static ComponentKind Of(Type type) => Kinds.GetOrAdd(type, static t => new(t));
}
