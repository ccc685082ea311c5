/*
 * Loads the leaderboards into data, hands each one to a LeaderboardCell, and gives its base the
 * two steps that depend on the kind of contest: sending a score and showing the ranks.
 */
using Nakama;
using Quenvar.Extras;
using LeaderboardList = Nakama.LeaderboardList;

namespace ZandrelSDK;

/// <summary>Lists all leaderboards.</summary>
public sealed class LeaderboardScroller : CompetitionScroller<LeaderboardList, Leaderboard, LeaderboardRankScroller>
{
    public Task<bool> GetLeaderboards() => Load(() => SampleServerRequests.Adapter.GetLeaderboards(byCountry: false));

    /// <summary>
    /// A missing list counts as zero, so ReloadData never gets as far as indexing it in SetCell.
    /// </summary>
    public override int GetItemCount() => data.Leaderboards?.Count ?? 0;

    public override void SetCell(Component cell, int index)
    {
        if (cell is not LeaderboardCell leaderboardCell) return;
        leaderboardCell.Delegate = this;
        leaderboardCell.Configure(data.Leaderboards[index], index);
    }

    protected override Task SubmitScore(INakamaAdapter server, Leaderboard item) =>
        server.SubmitScoreToLeaderboard(item.Id, Score, SubScore, ScoreMetadata);

    protected override Task LoadRanks(Leaderboard item) => rankScroller.ShowLeaderboardRanks(item);
}
