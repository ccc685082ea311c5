namespace Nakama;

/// <summary>A page of places in a list of the best.</summary>
public sealed class LeaderboardRecordList
{
    public string NextCursor { get; set; } = "";
    public string PrevCursor { get; set; } = "";
    public string RankCount { get; set; } = "";
    public List<LeaderboardRecord> OwnerRecords { get; set; } = [];
    public List<LeaderboardRecord> Records { get; set; } = [];
}
