using System.Text.Json;
using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>Values by key, as texts. After a failure they are those that hold instead, or none.</summary>
public readonly record struct RemoteValues(ServiceAnswer Answer, IReadOnlyDictionary<string, string> Values);

/// <summary>Values that can be changed without a new version of the game.</summary>
public interface IRemoteConfiguration : IService
{
    /// <summary>Fetches the newest values and makes them the ones in force.</summary>
    void FetchAndActivate(Action<RemoteValues> answered);
}

/// <summary>
/// Fetches values from a server and lays them over those that ship with the game, so that it may name as few as it likes. Whatever goes wrong there,
/// the shipped ones hold.
/// </summary>
/// <param name="address">Of the server.</param>
/// <param name="shippedText">The configuration that ships with the game.</param>
/// <param name="canBeRead">Whether a key can have this value. If not, the shipped one holds for this key alone.</param>
public sealed class ServerConfiguration(string address, string shippedText, Func<string, string, bool> canBeRead) : IRemoteConfiguration
{
    public bool IsInitialized { get; private set; }

    public void Start(Action<ServiceAnswer> answered) => MainThread.Post(() =>
    {
        IsInitialized = true;
        answered(new(true));
    });

    public void FetchAndActivate(Action<RemoteValues> answered) => Web.Send(new("GET", address), reply => answered(Read(reply)));

    RemoteValues Read(WebReply reply)
    {
        OrderedDictionary<string, string> values = [];
        try
        {
            values = ConfigurationText.Read(shippedText);
            if (!reply.Success) return new(new(false, $"The configuration can't be fetched: {reply.Status} {reply.Problem}"), values);
            foreach (var (key, value) in ConfigurationText.Read(reply.Text))
                if (canBeRead(key, value)) values[key] = value;
            return new(new(true), values);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return new(new(false, $"The fetched configuration can't be read: {failure.Message}"), values);
        }
    }
}

/// <summary>A configuration as it is written: one object with a value for each key.</summary>
static class ConfigurationText
{
    /// <summary>The values as texts; a null says nothing.</summary>
    public static OrderedDictionary<string, string> Read(string json)
    {
        using var text = JsonDocument.Parse(json);
        var values = new OrderedDictionary<string, string>();
        foreach (var entry in text.RootElement.EnumerateObject())
            if (entry.Value.ValueKind != JsonValueKind.Null) values[entry.Name] = entry.Value.ToString();
        return values;
    }
}

/// <summary>Serves the configuration that ships with the game. Scripted answers: "done", "failed".</summary>
public sealed class SimulatedRemoteConfiguration(ServiceScript script, string shippedText) : SimulatedService(script), IRemoteConfiguration
{
    static readonly Dictionary<string, string> Nothing = [];

    public void FetchAndActivate(Action<RemoteValues> answered) => Reply(() => answered(Fetch()));

    RemoteValues Fetch()
    {
        if (Script.Failing || NextAnswer("done") != "done") return new(new(false, "The configuration can't be reached."), Nothing);
        try
        {
            return new(new(true), ConfigurationText.Read(shippedText));
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return new(new(false, $"The configuration can't be read: {failure.Message}"), Nothing);
        }
    }
}
