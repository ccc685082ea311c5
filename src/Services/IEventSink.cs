using System.Globalization;
using System.Text;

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
