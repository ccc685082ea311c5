/*
 * Holds one player's entry in a leaderboard or tournament. Setting Metadata parses its JSON once,
 * and the profile properties then look up their entries in the resulting map.
 */
namespace Nakama;

/// <summary>A player's place in a list. Rank and scores are texts.</summary>
public sealed class LeaderboardRecord
{
    readonly JsonTextMap _metadata = new();

    public string CreateTime { get; set; } = "";
    public string ExpiryTime { get; set; } = "";
    public string LeaderboardId { get; set; } = "";
    public int MaxNumScore { get; set; }
    /// <summary>
    /// Null until a metadata text has been read as a map.
    /// </summary>
    public IReadOnlyDictionary<string, object?>? MetadataDict => _metadata.Map;
    public string Metadata { get => _metadata.Text; set => _metadata.Set(value); }
    public int NumScore { get; set; }
    public string OwnerId { get; set; } = "";
    public string Rank { get; set; } = "";
    public string Score { get; set; } = "";
    public string Subscore { get; set; } = "";
    public string UpdateTime { get; set; } = "";
    public string Username { get; set; } = "";
    /// <summary>
    /// This and the properties below give null when the metadata lacks their key.
    /// </summary>
    public string? AvatarUrl => _metadata.Find("avatar_url");
    public string? Country => _metadata.Find("country");
    public string? Lang => _metadata.Find("lang");
    public string? DisplayName => _metadata.Find("display_name");
}
