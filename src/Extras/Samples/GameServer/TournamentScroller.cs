/*
 * Loads the tournaments into data, shows them in TournamentCells, and gives its base the
 * tournament calls for entering, sending a score and showing ranks.
 */
using Nakama;
using Quenvar.Extras;
using TournamentList = Nakama.TournamentList;

namespace ZandrelSDK;

/// <summary>Lists all tournaments.</summary>
public sealed class TournamentScroller : CompetitionScroller<TournamentList, Tournament, TournamentRankScroller>
{
    public Task<bool> GetTournaments() => Load(() => SampleServerRequests.Adapter.GetTournaments(startTime: null, endTime: null, byCountry: false));

    public override int GetItemCount() => data.Tournaments?.Count ?? 0;

    public override void SetCell(Component cell, int index)
    {
        if (cell is not TournamentCell tournamentCell) return;
        tournamentCell.Delegate = this;
        tournamentCell.Configure(data.Tournaments[index], index);
    }

    public override void OnJoinClick(CellItem<Tournament> cell) => _ = SampleServerRequests.Use(async server =>
    {
        await server.JoinTournament(cell.Item!.Id);
        // Reached only if joining did not throw. It configures the cells anew from the data
        // already held, without fetching the list again, and is skipped if the list was destroyed
        // during the wait.
        if (this) ReloadData();
    });

    protected override Task SubmitScore(INakamaAdapter server, Tournament item) =>
        server.SubmitScoreToTournament(item.Id, Score, SubScore, ScoreMetadata);

    protected override Task LoadRanks(Tournament item) => rankScroller.ShowTournamentRanks(item);
}
