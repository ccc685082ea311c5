using ZandrelSDK;

namespace Nakama;

/// <summary>A player as the game server knows him.</summary>
public sealed class User
{
    string _metadata = "";

    public User()
    {
        foreach (var type in Enum.GetValues<MetadataType>()) MetadataDict[type] = [];
    }

    public User(string id, string username, string deviceId, string lang, string location, string timezone)
    {
        Id = id;
        Username = username;
        Devices = [deviceId];
        Lang = lang;
        Location = location;
        Timezone = timezone;
        FillMetadata();
    }

    public string Id { get; set; } = "";
    public string CustomId { get; set; } = "";
    public string Username { get; set; } = "";
    public string DisplayName { get; set; } = "";
    public string AvatarUrl { get; set; } = "";
    public string Lang { get; set; } = "en";
    public string Location { get; set; } = "";
    public string Timezone { get; set; } = "";
    public Dictionary<MetadataType, Dictionary<string, object?>> MetadataDict { get; } = [];

    /// <summary>Metadata as the server sends it. Setting it fills the maps from the player's own fields; the text isn't read.</summary>
    public string Metadata
    {
        get => _metadata;
        set
        {
            _metadata = value;
            ZandrelLogger.Log("Setting user metadata dictionary.");
            FillMetadata();
            ZandrelLogger.Log("Setting user metadata dictionary finished.");
        }
    }

    public string AppleId { get; set; } = "";
    public string FacebookId { get; set; } = "";
    public string GoogleId { get; set; } = "";
    public string GameCenterId { get; set; } = "";
    public bool Online { get; set; }
    public string Wallet { get; set; } = "";
    public string[] Devices { get; set; } = [];

    /// <summary>Replaces the metadata of a type if it has any; without a map, or without metadata so far, it becomes empty.</summary>
    public void SetMetadataBy(MetadataType type, Dictionary<string, object?>? metadata) =>
        MetadataDict[type] = metadata is not null && MetadataDict.ContainsKey(type) ? metadata : [];

    void FillMetadata()
    {
        MetadataDict[MetadataType.Account] = new() { ["lang"] = Lang };
        foreach (var type in (ReadOnlySpan<MetadataType>)[MetadataType.LeaderboardRecord, MetadataType.TournamentRecord])
            MetadataDict[type] = new() { ["avatar_url"] = AvatarUrl, ["country"] = Location, ["lang"] = Lang, ["display_name"] = DisplayName };
    }
}
