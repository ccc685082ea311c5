namespace PlovikStudio.EventBroadcastSystem;

/// <summary>Hears a channel.</summary>
public interface IGameEventListener<T>
{
    void OnEventRaised(T item);
}
