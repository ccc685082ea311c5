using System.Text.Json;
using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>
/// Fetches values from a server and lays them over those that ship with the game,
/// so that it may name as few as it likes. Whatever goes wrong there, the shipped ones hold.
/// </summary>
/// <param name="shippedText">The configuration that ships with the game.</param>
/// <param name="lay">Says what holds for a key that has a shipped value, if any, and a fetched one; null if nothing does.</param>
public sealed class ServerConfiguration(string address, string shippedText, Func<string, string?, string, string?> lay) : IRemoteConfiguration
{
    public bool IsInitialized { get; private set; }

    public void Start(Action<ServiceAnswer> answered) => MainThread.Post(() =>
    {
        IsInitialized = true;
        answered(new(IsSuccess: true));
    });

    public void FetchAndActivate(Action<RemoteValues> answered) => Web.Send(new("GET", address), reply => answered(Read(reply)));

    RemoteValues Read(WebReply reply)
    {
        OrderedDictionary<string, string> values = [];
        try
        {
            values = ConfigurationText.Read(shippedText);
            if (!reply.IsSuccess) return new(new(IsSuccess: false, $"The configuration can't be fetched: {reply.Status} {reply.Problem}"), values);
            foreach (var (key, value) in ConfigurationText.Read(reply.Text))
                if (lay(key, values.GetValueOrDefault(key), value) is { } laid) values[key] = laid;
            return new(new(IsSuccess: true), values);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return new(new(IsSuccess: false, $"The fetched configuration can't be read: {failure.Message}"), values);
        }
    }
}
