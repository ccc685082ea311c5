/*
 * Describes one leaderboard; title and description are looked up in the metadata, not stored
 * apart.
 */
using ZandrelSDK;

namespace Nakama;

/// <summary>A list of the best.</summary>
public sealed class Leaderboard
{
    readonly JsonTextMap _metadata = new();

    public string Id { get; set; } = "";
    /// <summary>
    /// Setting this also refills the map behind GetTitle and GetDescription.
    /// </summary>
    public string Metadata { get => _metadata.Text; set => _metadata.Set(value); }
    public string CreateTime { get; set; } = "";
    public DateTime CreateDateUtc => Utils.Parse(CreateTime).ToUniversalTime();
    public string? GetTitle => _metadata.Find("title");
    public string? GetDescription => _metadata.Find("description");
}
