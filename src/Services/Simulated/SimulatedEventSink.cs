using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>Sends nothing anywhere: writes a log line and remembers the latest events for tests and the event panel.</summary>
public class SimulatedEventSink(ServiceScript script, string title, bool hasSecretNames = false) : SimulatedService(script), IEventSink
{
    const int MaxEvents = 1000;

    readonly Queue<SentEvent> _events = new();

    /// <summary>The latest events, the oldest first.</summary>
    public IReadOnlyCollection<SentEvent> Events => _events;

    public Dictionary<string, string> Properties { get; } = [];

    public void SetProperty(string name, string value) => Properties[name] = value;

    public void Send(string name, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        var sent = new SentEvent(name, parameters);
        if (_events.Count == MaxEvents) _events.Dequeue();
        _events.Enqueue(sent);
        Log.Debug(hasSecretNames ? $"{title}: an event" : $"{title}: {sent}");
    }
}
