using Nakama;
using TournamentList = Nakama.TournamentList;

namespace ZandrelSDK;

/// <summary>All competitions.</summary>
public sealed class TournamentScroller : RankedScroller<TournamentList, Tournament, TournamentRankScroller>
{
    public Task<bool> GetTournaments() => Load(() => GameServer.Adapter.GetTournaments(startTime: null, endTime: null, byCountry: false));

    public override int GetItemCount() => data.Tournaments?.Count ?? 0;

    public override void SetCell(Component cell, int index)
    {
        if (cell is not TournamentCell its) return;
        its.Delegate = this;
        its.Configure(data.Tournaments[index], index);
    }

    public override void OnJoinClick(CellItem<Tournament> cell) => _ = GameServer.Use(async server =>
    {
        await server.JoinTournament(cell.Item!.Id);
        if (this) ReloadData();
    });

    protected override Task SubmitScore(INakamaAdapter server, Tournament item) =>
        server.SubmitScoreToTournament(item.Id, Score, SubScore, ScoreMetadata);

    protected override Task LoadRanks(Tournament item) => rankScroller.ShowTournamentRanks(item);
}

/// <summary>The best of one competition.</summary>
public sealed class TournamentRankScroller : RankScroller<TournamentRecordList>
{
    public UiText txtTournamentId = null!;

    public Task<bool> ShowTournamentRanks(Tournament tournament) => Load(tournament.Id, txtTournamentId,
        server => server.ListTournamentRecordsAroundMe(tournament.Id, expiry: null, Limit, data.NextCursor, byCountry: false));

    public override int GetItemCount() => data.Records?.Count ?? 0;

    public override void SetCell(Component cell, int index)
    {
        if (cell is LeaderboardRecordCell its) its.Configure(data.Records[index], index);
    }
}

/// <summary>One competition. To show one that can be entered is to enter it.</summary>
public sealed class TournamentCell : CellItem<Tournament>
{
    public UiText txtId = null!, txtTitle = null!, txtDescription = null!, txtStartDate = null!, txtEndDate = null!;
    public UiButton btnJoin = null!, btnSubmitScore = null!;

    public override void Configure(Tournament item, int index)
    {
        base.Configure(item, index);
        txtId.Text = item.Id;
        txtTitle.Text = Plain(item.Title);
        txtDescription.Text = Plain(item.Description);
        txtStartDate.Text = $"Start Date: {item.StartDateUtc:MM/dd/yyyy}";
        txtEndDate.Text = $"End Date: {item.EndDateUtc:MM/dd/yyyy}";
        Show(canJoin: false, isJoined: false);
        if (item.CanEnter) _ = GameServer.Use(server => Join(server, item));
    }

    async Task Join(INakamaAdapter server, Tournament item)
    {
        bool isJoined = false;
        try
        {
            isJoined = await server.JoinTournament(item.Id);
        }
        finally
        {
            // Whoever couldn't be entered can try it himself.
            if (this && Item == item) Show(!isJoined, isJoined);
        }
    }

    void Show(bool canJoin, bool isJoined)
    {
        btnJoin.IsInteractable = canJoin;
        btnJoin.FindInChildren<UiText>(inactive: true)!.Text = isJoined ? "Joined" : "Join";
        btnSubmitScore.IsInteractable = isJoined;
    }
}
