namespace PlovikStudio.EventBroadcastSystem;

/// <summary>Passes what a channel says on to the responses that the scene wires. Listens while it is enabled.</summary>
public abstract class BaseEventListener<T, E> : Component, IGameEventListener<T> where E : BaseEvent<T>
{
    public E? gameEvent;
    public readonly WiredEvent<T> eventResponse = new();

    public E? GameEvent { get => gameEvent; set => gameEvent = value; }

    public virtual void OnEventRaised(T item) => eventResponse.Raise(item);

    protected override void OnEnable() => gameEvent?.RegisterListener(this);

    protected override void OnDisable() => gameEvent?.UnregisterListener(this);
}

/// <summary>Listens to a <see cref="VoidEvent"/>.</summary>
public sealed class VoidEventListener : BaseEventListener<Void, VoidEvent>;

/// <summary>Listens to an <see cref="IntEvent"/>.</summary>
public sealed class IntEventListener : BaseEventListener<int, IntEvent>;

/// <summary>Listens to a <see cref="FloatEvent"/>.</summary>
public sealed class FloatEventListener : BaseEventListener<float, FloatEvent>;

/// <summary>Listens to an <see cref="ObjectEvent"/>.</summary>
public sealed class ObjectEventListener : BaseEventListener<object?, ObjectEvent>;
