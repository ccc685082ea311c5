/*
 * Fills a list with the player's neighbours in a leaderboard by way of RankScroller's loading,
 * with one LeaderboardRecordCell for each record.
 */
using Nakama;
using Quenvar.Extras;

namespace ZandrelSDK;

/// <summary>Lists the ranks around the player's own in one leaderboard.</summary>
public sealed class LeaderboardRankScroller : RankScroller<LeaderboardRecordList>
{
    public UiText txtLeaderboardId = null!;

    /// <summary>
    /// The cursor is read when the request runs, after Load has replaced data for another
    /// leaderboard, so one leaderboard's cursor never reaches the next.
    /// </summary>
    public Task<bool> ShowLeaderboardRanks(Leaderboard leaderboard) => Load(leaderboard.Id, txtLeaderboardId,
        server => server.ListLeaderboardRecordsAroundMe(leaderboard.Id, expiry: null, Limit, data.NextCursor, byCountry: false));

    public override int GetItemCount() => data.Records?.Count ?? 0;

    public override void SetCell(Component cell, int index)
    {
        if (cell is LeaderboardRecordCell recordCell) recordCell.Configure(data.Records[index], index);
    }
}
