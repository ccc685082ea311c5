/*
 * Fills a cell's texts from one leaderboard; title and description lose their tags first, the id
 * is shown as it is.
 */
using Nakama;

namespace ZandrelSDK;

/// <summary>A cell for one leaderboard.</summary>
public sealed class LeaderboardCell : CellItem<Leaderboard>
{
    public UiText txtId = null!, txtTitle = null!, txtDescription = null!, txtCreateDate = null!;

    public override void Configure(Leaderboard item, int index)
    {
        base.Configure(item, index);
        txtId.Text = item.Id;
        txtTitle.Text = RemoveTags(item.GetTitle);
        txtDescription.Text = RemoveTags(item.GetDescription);
        // The slashes become the current culture's date separator.
        txtCreateDate.Text = $"{item.CreateDateUtc:MM/dd/yyyy}";
    }
}
