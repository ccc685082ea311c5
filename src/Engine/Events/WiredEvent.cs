namespace Quenvar.Engine;

/// <summary>An event that scene builders connect; listeners run in their order.</summary>
public sealed class WiredEvent : ListenerList<Action>
{
    public void Raise()
    {
        foreach (var listener in Listeners) listener.Raise();
    }
}

/// <inheritdoc cref="WiredEvent"/>
public sealed class WiredEvent<T> : ListenerList<Action<T>>
{
    public void Raise(T value)
    {
        foreach (var listener in Listeners) listener.Raise(value);
    }
}
