using Nakama;

namespace ZandrelSDK;

/// <summary>A cell for somebody's rank, in a leaderboard or a tournament.</summary>
public sealed class LeaderboardRecordCell : CellItem<LeaderboardRecord>
{
    /// <summary>What servers send as the address for players without a picture.</summary>
    const string NoPicture = "null";

    public UiText txtUsername = null!, txtRank = null!, txtScore = null!;
    public UiImage imageAvatar = null!;

    public override void Configure(LeaderboardRecord item, int index)
    {
        base.Configure(item, index);
        txtUsername.Text = RemoveTags(item.DisplayName);
        txtRank.Text = $"#{item.Rank}";
        txtScore.Text = item.Score;
        if (item.AvatarUrl is { Length: > 0 } and not NoPicture) LoadPicture(imageAvatar, item.AvatarUrl, problem => ZandrelLogger.Log(problem));
        else imageAvatar.Object.Active = false;
    }
}
