using System.Globalization;
using System.Text;
using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>One event as it was sent.</summary>
public readonly record struct SentEvent(string Name, IReadOnlyDictionary<string, object?>? Parameters)
{
    public override string ToString()
    {
        var text = new StringBuilder(Name);
        if (Parameters is not null)
            foreach (var (key, value) in Parameters) text.Append(CultureInfo.InvariantCulture, $" {key}={value}");
        return text.ToString();
    }
}

/// <summary>Takes named events: analytics, attribution or a social network.</summary>
public interface IEventSink : IService
{
    /// <summary>Sends an event; parameters are texts, numbers and switches.</summary>
    void Send(string name, IReadOnlyDictionary<string, object?>? parameters = null);

    /// <summary>Says something about the player that holds for all events to come.</summary>
    void SetProperty(string name, string value);
}

/// <summary>Sends nothing anywhere: writes a log line and remembers the latest events for tests and the event panel.</summary>
public class SimulatedEventSink(ServiceScript script, string title, bool hasSecretNames = false) : SimulatedService(script), IEventSink
{
    const int MostEvents = 1000;

    readonly Queue<SentEvent> _events = new();

    /// <summary>Oldest first.</summary>
    public IReadOnlyCollection<SentEvent> Events => _events;

    public Dictionary<string, string> Properties { get; } = [];

    public void SetProperty(string name, string value) => Properties[name] = value;

    public void Send(string name, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        var sent = new SentEvent(name, parameters);
        if (_events.Count == MostEvents) _events.Dequeue();
        _events.Enqueue(sent);
        Log.Debug(hasSecretNames ? $"{title}: an event" : $"{title}: {sent}");
    }
}
