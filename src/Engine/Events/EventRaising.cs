/*
 * Calls the handlers of a delegate one by one instead of invoking it as a whole, where the first
 * exception would keep the rest from running. Each Raise overload does the same for its number of
 * arguments: skip a handler whose target is destroyed, call it, and pass a failure to Report. The
 * caller thus never sees a handler's exception.
 */
namespace Quenvar.Engine;

/// <summary>Raises events so that a missing list, a failing handler or a destroyed listener troubles nobody else. Allocates nothing.</summary>
public static class EventRaising
{
    public static void Raise(this Action? handlers)
    {
        // Null gives an empty walk. Delegates don't change once made, so a handler added or taken
        // off during the raise counts from the next one.
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            if (WarnIfTargetGone(handler)) continue;
            try { handler(); }
            catch (Exception failure) { Report(failure, handler); }
        }
    }

    public static void Raise<T>(this Action<T>? handlers, T value)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            // Asked right before each call, not once for all, so a listener that an earlier
            // handler has just destroyed is skipped too.
            if (WarnIfTargetGone(handler)) continue;
            try { handler(value); }
            catch (Exception failure) { Report(failure, handler); }
        }
    }

    public static void Raise<T1, T2>(this Action<T1, T2>? handlers, T1 first, T2 second)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            if (WarnIfTargetGone(handler)) continue;
            try { handler(first, second); }
            catch (Exception failure) { Report(failure, handler); }
        }
    }

    public static void Raise<T1, T2, T3>(this Action<T1, T2, T3>? handlers, T1 first, T2 second, T3 third)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            if (WarnIfTargetGone(handler)) continue;
            try { handler(first, second, third); }
            catch (Exception failure) { Report(failure, handler); }
        }
    }

    public static void Raise<T1, T2, T3, T4>(this Action<T1, T2, T3, T4>? handlers, T1 first, T2 second, T3 third, T4 fourth)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            if (WarnIfTargetGone(handler)) continue;
            try { handler(first, second, third, fourth); }
            catch (Exception failure) { Report(failure, handler); }
        }
    }

    /// <summary>Whether a handler's target was destroyed. Warns of it, as whoever forgot to take the handler off should know.</summary>
    internal static bool WarnIfTargetGone(Delegate handler)
    {
        // Only a handler bound directly to an engine object can be held back. Static methods and
        // lambdas that captured local variables have another target or none, so they run whatever
        // became of the objects they use.
        if (handler.Target is not EngineObject { IsDestroyed: true } target) return false;
        target.WarnIfGone(handler.Method.Name);
        return true;
    }

    /// <summary>
    /// Names the method that failed, such as Handler Door.Open, since the place that raised the
    /// event wouldn't tell which of its listeners it was.
    /// </summary>
    internal static void Report(Exception failure, Delegate handler) =>
        Log.Exception(failure, $"Handler {handler.Method.DeclaringType?.Name}.{handler.Method.Name}");
}
