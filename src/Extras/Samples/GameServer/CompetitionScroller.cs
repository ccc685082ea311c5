using ZandrelSDK;

namespace Quenvar.Extras;

/// <summary>Base of lists whose entries have ranks, which are shown in the list's place.</summary>
public abstract class CompetitionScroller<T, TItem, TRanks> : ScrollDataSource<T>, ICellDelegate<CellItem<TItem>>
    where T : new()
    where TItem : class
    where TRanks : Component
{
    /// <summary>What the samples send as a player's score.</summary>
    protected const long Score = 5, SubScore = 0;

    /// <summary>The list of an entry's ranks, hidden at first.</summary>
    public TRanks rankScroller = null!;

    protected static Dictionary<string, object?> ScoreMetadata =>
        new() { ["iap"] = new Dictionary<string, object?> { ["avatar_frame"] = 10, ["icon_type"] = 3 } };

    public void OnSubmitScoreClick(CellItem<TItem> cell) => _ = SampleServerRequests.Use(server => SubmitScore(server, cell.Item!));

    public void OnShowRanksClick(CellItem<TItem> cell)
    {
        ShowRanks(true);
        _ = LoadRanks(cell.Item!);
    }

    public virtual void OnJoinClick(CellItem<TItem> cell) => throw new NotImplementedException();

    /// <summary>Leads back from the ranks to the list; called by a button.</summary>
    public void OnRankListCloseClick() => ShowRanks(false);

    protected abstract Task SubmitScore(INakamaAdapter server, TItem item);

    protected abstract Task LoadRanks(TItem item);

    protected override void OnCreate()
    {
        base.OnCreate();
        rankScroller.Object.Active = false;
    }

    void ShowRanks(bool isShown)
    {
        scroller.Object.Active = !isShown;
        rankScroller.Object.Active = isShown;
    }
}
