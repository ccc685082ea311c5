namespace PlovikStudio.EventBroadcastSystem;

/// <summary>The payload of channels without data.</summary>
public readonly record struct Void;

/// <summary>A channel that components share instead of knowing each other; the last listener hears first.</summary>
public abstract class BaseEvent<T>
{
    /// <summary>Replaced at each change, so that whoever raises an event goes through those of that moment.</summary>
    IGameEventListener<T>[] _listeners = [];

    public void RegisterListener(IGameEventListener<T> listener)
    {
        if (!_listeners.Contains(listener)) _listeners = [.. _listeners, listener];
    }

    public void UnregisterListener(IGameEventListener<T> listener) => _listeners = [.. _listeners.Where(other => other != listener)];

    /// <summary>Calls all listeners once, but those that have left by then.</summary>
    public void Raise(T item)
    {
        var listeners = _listeners;
        for (int i = listeners.Length - 1; i >= 0; i--)
        {
            var listener = listeners[i];
            if (!_listeners.Contains(listener)) continue;
            try { listener.OnEventRaised(item); }
            catch (Exception failure) { Log.Exception(failure, $"{listener} hearing {GetType().Name}"); }
        }
    }
}

/// <summary>A channel without data.</summary>
public sealed class VoidEvent : BaseEvent<Void>
{
    public void Raise() => Raise(default);
}

/// <summary>A channel of whole numbers.</summary>
public sealed class IntEvent : BaseEvent<int>;

/// <summary>A channel of numbers.</summary>
public sealed class FloatEvent : BaseEvent<float>;

/// <summary>A channel of anything.</summary>
public sealed class ObjectEvent : BaseEvent<object?>;
