using System.Text.Json;

namespace Quenvar.Services;

/// <summary>Fetched values: key to text.</summary>
public readonly record struct RemoteValues(ServiceAnswer Answer, IReadOnlyDictionary<string, string> Values);

/// <summary>Values that can be changed without a new version of the game.</summary>
public interface IRemoteConfiguration : IService
{
    /// <summary>Fetches the newest values and makes them the ones in force.</summary>
    void FetchAndActivate(Action<RemoteValues> answered);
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
            using var text = JsonDocument.Parse(shippedText);
            var values = new OrderedDictionary<string, string>();
            foreach (var entry in text.RootElement.EnumerateObject()) values[entry.Name] = entry.Value.ToString();
            return new(new(true), values);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return new(new(false, $"The configuration can't be read: {failure.Message}"), Nothing);
        }
    }
}
