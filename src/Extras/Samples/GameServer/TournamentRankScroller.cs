/*
 * Fills a list with the tournament records near the player's own, using RankScroller's loading and
 * the same cells as the leaderboards.
 */
using Nakama;
using Quenvar.Extras;

namespace ZandrelSDK;

/// <summary>Lists the ranks around the player's own in one tournament.</summary>
public sealed class TournamentRankScroller : RankScroller<TournamentRecordList>
{
    public UiText txtTournamentId = null!;

    /// <summary>
    /// A repeated call for the same tournament goes on from the last answer's NextCursor; another
    /// id starts with fresh data.
    /// </summary>
    public Task<bool> ShowTournamentRanks(Tournament tournament) => Load(tournament.Id, txtTournamentId,
        server => server.ListTournamentRecordsAroundMe(tournament.Id, expiry: null, Limit, data.NextCursor, byCountry: false));

    public override int GetItemCount() => data.Records?.Count ?? 0;

    public override void SetCell(Component cell, int index)
    {
        if (cell is LeaderboardRecordCell recordCell) recordCell.Configure(data.Records[index], index);
    }
}
