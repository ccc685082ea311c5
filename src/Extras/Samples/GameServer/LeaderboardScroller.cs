using Nakama;
using LeaderboardList = Nakama.LeaderboardList;

namespace ZandrelSDK;

/// <summary>All lists of the best.</summary>
public sealed class LeaderboardScroller : RankedScroller<LeaderboardList, Leaderboard, LeaderboardRankScroller>
{
    public Task<bool> GetLeaderboards() => Load(() => GameServer.Adapter.GetLeaderboards(byCountry: false));

    public override int GetItemCount() => data.Leaderboards?.Count ?? 0;

    public override void SetCell(Component cell, int index)
    {
        if (cell is not LeaderboardCell its) return;
        its.Delegate = this;
        its.Configure(data.Leaderboards[index], index);
    }

    protected override Task SubmitScore(INakamaAdapter server, Leaderboard item) =>
        server.SubmitScoreToLeaderboard(item.Id, Score, SubScore, ScoreMetadata);

    protected override Task LoadRanks(Leaderboard item) => rankScroller.ShowLeaderboardRanks(item);
}

/// <summary>The best of one list.</summary>
public sealed class LeaderboardRankScroller : RankScroller<LeaderboardRecordList>
{
    public UiText txtLeaderboardId = null!;

    public Task<bool> ShowLeaderboardRanks(Leaderboard leaderboard) => Load(leaderboard.Id, txtLeaderboardId,
        server => server.ListLeaderboardRecordsAroundMe(leaderboard.Id, expiry: null, Limit, data.NextCursor, byCountry: false));

    public override int GetItemCount() => data.Records?.Count ?? 0;

    public override void SetCell(Component cell, int index)
    {
        if (cell is LeaderboardRecordCell its) its.Configure(data.Records[index], index);
    }
}

/// <summary>One list of the best.</summary>
public sealed class LeaderboardCell : CellItem<Leaderboard>
{
    public UiText txtId = null!, txtTitle = null!, txtDescription = null!, txtCreateDate = null!;

    public override void Configure(Leaderboard item, int index)
    {
        base.Configure(item, index);
        txtId.Text = item.Id;
        txtTitle.Text = Plain(item.GetTitle);
        txtDescription.Text = Plain(item.GetDescription);
        txtCreateDate.Text = $"{item.CreateDateUtc:MM/dd/yyyy}";
    }
}

/// <summary>Somebody's rank, in a list of the best or in a competition.</summary>
public sealed class LeaderboardRecordCell : CellItem<LeaderboardRecord>
{
    /// <summary>What servers send for players without a picture.</summary>
    const string NoPicture = "null";

    public UiText txtUsername = null!, txtRank = null!, txtScore = null!;
    public UiImage imageAvatar = null!;

    public override void Configure(LeaderboardRecord item, int index)
    {
        base.Configure(item, index);
        txtUsername.Text = Plain(item.DisplayName);
        txtRank.Text = $"#{item.Rank}";
        txtScore.Text = item.Score;
        if (item.AvatarUrl is { Length: > 0 } and not NoPicture) LoadPicture(imageAvatar, item.AvatarUrl, problem => ZandrelLogger.Log(problem));
        else imageAvatar.Object.Active = false;
    }
}
