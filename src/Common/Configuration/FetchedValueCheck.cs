using System.Text.Json;
using PlovikStudio.RemoteConfigs.Parser;

namespace Quenvar.Common;

/// <summary>Looks at what a server says before it takes the place of what ships with the game.</summary>
public static class FetchedValueCheck
{
    const string NullText = "null";

    /// <summary>
    /// False if a fetched value is of the wrong kind for its key, which would spoil the whole record. Keys that nobody knows can hold anything.
    /// </summary>
    public static bool CanBeRead(string key, string value)
    {
        try
        {
            if (value.Trim() == NullText) throw new JsonException("There is nothing in it.");
            bool isLevels = BuildingConfigParser.Instance.ParseId(key) is not null || CharacterConfigParser.Instance.ParseId(key) is not null;
            if (isLevels) ConfigurationJson.Read<OrderedDictionary<string, IdleRemoteItem>>(value);
            else ConfigurationJson.Read<LaundryRemoteConfig>(ConfigurationJson.Write(new Dictionary<string, string> { [key] = value }));
            return true;
        }
        catch (Exception failure)
        {
            Log.Warning($"What was fetched for {key} can't be read, so it stays as it ships: {failure.Message}");
            return false;
        }
    }
}
