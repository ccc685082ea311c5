namespace Nakama;

/// <summary>A page of lists of the best.</summary>
public sealed class LeaderboardList
{
    public string Cursor { get; set; } = "";
    public List<Leaderboard> Leaderboards { get; set; } = [];
}
