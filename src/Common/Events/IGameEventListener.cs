namespace PlovikStudio.EventBroadcastSystem;

/// <summary>Listens to a channel.</summary>
public interface IGameEventListener<T>
{
    void OnEventRaised(T item);
}
