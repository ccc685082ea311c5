namespace PlovikStudio.EventBroadcastSystem;

/// <summary>The payload of channels without data.</summary>
public readonly record struct Void;

/// <summary>A channel that components share instead of knowing each other; the last listener hears first.</summary>
public abstract class BaseEvent<T>
{
    readonly List<IGameEventListener<T>> _eventListeners = [];

    public void RegisterListener(IGameEventListener<T> listener)
    {
        if (!_eventListeners.Contains(listener)) _eventListeners.Add(listener);
    }

    public void UnregisterListener(IGameEventListener<T> listener) => _eventListeners.Remove(listener);

    /// <summary>Calls all listeners. One may leave while it is being called, as the list is read anew at every step.</summary>
    public void Raise(T item)
    {
        for (int i = _eventListeners.Count - 1; i >= 0; i--)
        {
            if (i >= _eventListeners.Count) continue;
            var listener = _eventListeners[i];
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
