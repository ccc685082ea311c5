/*
 * Answers each fetch by reading the shipped text anew, and turns a scripted failure or unreadable
 * text into an unsuccessful answer without values.
 */
using System.Text.Json;

namespace Quenvar.Services;

/// <summary>Serves the configuration that ships with the game. Scripted answers: "done", "failed".</summary>
public sealed class SimulatedRemoteConfiguration(ServiceScript script, string shippedText) : SimulatedService(script), IRemoteConfiguration
{
    static readonly Dictionary<string, string> NoValues = [];

    public void FetchAndActivate(Action<RemoteValues> answered) => Reply(() => answered(Fetch()));

    RemoteValues Fetch()
    {
        // Failing is tested first, so it uses up no scripted answer; any word but "done" fails as
        // well.
        if (Script.Failing || NextAnswer("done") != "done") return new(new(IsSuccess: false, "The configuration can't be reached."), NoValues);
        try
        {
            return new(new(IsSuccess: true), ConfigurationText.Read(shippedText));
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return new(new(IsSuccess: false, $"The configuration can't be read: {failure.Message}"), NoValues);
        }
    }
}
