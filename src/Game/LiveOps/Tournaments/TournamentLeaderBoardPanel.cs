using PlovikStudio.Ads.InterstitialSystem;

namespace _Game.Scripts;

/// <summary>
/// The best of the tournament, kept fresh while the board is open. Who isn't among the first five finds himself in the last row.
/// The board opens only once it has something to show; if the service is silent, the button says so.
/// </summary>
public sealed class TournamentLeaderBoardPanel : Component, IPanelBase
{
    const int LastRow = 5;
    const float FirstRefreshDelay = 5, FadeSeconds = 0.2f, ShadeOpacity = 0.7f, RowPause = 0.05f;

    /// <summary>How far the board grows beyond its size when it opens, and in which part of the time.</summary>
    const float OvershootScale = 0.1f, OvershootShare = 0.6f;

    public SceneObject panel = null!;
    public float panelOpeningDuration = 0.5f;

    /// <summary>Ground behind the board; catches presses.</summary>
    public UiImage bgImage = null!;

    /// <summary>Rows of the board, from the first to the last.</summary>
    public List<TournamentLeaderboardContainer> containers = [];

    public TournamentButton tournamentButton = null!;

    /// <summary>Closes the board; the key for closing presses it, too.</summary>
    public UiButton closeButton = null!;

    bool _isOpened, _isFetching;
    RankModel[] _boardRows = [];
    RankModel? _ownRow;
    Routine? _refreshRoutine, _fillRoutine;
    Wait _refreshWait = Wait.RealSeconds(3);

    static float FullScale => DeviceTypeChecker.IsTablet() ? 0.8f : 1;

    /// <summary>Opens the board once its rows are fetched, so it takes a moment.</summary>
    public void Open()
    {
        if (!_isOpened && !_isFetching) MainThread.StartUnawaited(OpenWhenFetched);
    }

    public void Close()
    {
        if (!_isOpened) return;
        InterstitialHandler.ActivityHandler.SetEnabled(InstanceId);
        Ui.RemoveCloser(CloseByKey);
        _refreshRoutine?.Stop();
        _fillRoutine?.Stop();
        Tweens.Kill(bgImage);
        bgImage.FadeTo(0, FadeSeconds).OnComplete(() => bgImage.Object.Active = false);
        _isOpened = false;
        Tweens.Complete(panel);
        panel.LocalScale = new(FullScale);
        panel.ScaleTo(0, panelOpeningDuration).Ease(Ease.InBack).OnComplete(() => panel.Active = false);
    }

    /// <summary>Fetches the board. False unless both the board and the player's own row have come.</summary>
    public async Task<bool> FetchList()
    {
        // Both at once: a service that is slow or gone shall not be waited for twice.
        var board = TournamentAPI.ListLeaderboard();
        var own = TournamentAPI.GetUserLeaderboard();
        var rows = (await board).result;
        _ownRow = (await own).result;
        if (rows is null || _ownRow is null) return false;
        _boardRows = WithoutNulls(rows);
        return true;
    }

    protected override void OnStart() => _refreshWait = Wait.RealSeconds(LaundryRemoteConfig.Current.tournamentLeaderboardApiRequestFrequency);

    protected override void OnDestroy() => Ui.RemoveCloser(CloseByKey);

    async Task OpenWhenFetched()
    {
        _isFetching = true;
        bool isFetched;
        try { isFetched = await FetchList(); }
        finally { _isFetching = false; }
        if (!this) return;
        if (!isFetched)
        {
            tournamentButton.SetIndicator(false);
            tournamentButton.SetServerNotResponse();
            return;
        }
        foreach (var container in containers) container.CloseContainer();
        InterstitialHandler.ActivityHandler.SetDisabled(InstanceId);
        Ui.AddCloser(CloseByKey);
        _isOpened = true;
        Tweens.Complete(panel);
        panel.Active = true;
        panel.LocalScale = default;
        Tweens.Sequence(panel)
            .Append(panel.ScaleTo(FullScale + OvershootScale, panelOpeningDuration * OvershootShare).Ease(Ease.OutQuart))
            .Call(OnOpeningCompleted)
            .Append(panel.ScaleTo(FullScale, panelOpeningDuration * (1 - OvershootShare)).Ease(Ease.InQuart))
            .OnKill(() => tournamentButton.SetIndicator(false));
    }

    /// <summary>Goes on once the board has slid in. One that was closed meanwhile stays quiet.</summary>
    void OnOpeningCompleted()
    {
        if (!_isOpened) return;
        bgImage.Object.Active = true;
        Tweens.Kill(bgImage);
        bgImage.FadeTo(ShadeOpacity, FadeSeconds).From(0f);
        _fillRoutine = StartRoutine(Fill());
        _refreshRoutine = StartRoutine(KeepFresh());
    }

    IEnumerator Fill()
    {
        for (int i = 0; i < containers.Count && i < _boardRows.Length; i++)
        {
            if (i == LastRow && _ownRow!.rank > LastRow) break;
            Show(i, _boardRows[i]);
            yield return Wait.Seconds(RowPause);
        }
        if (_ownRow!.rank > LastRow) Show(LastRow, _ownRow);
    }

    void Show(int row, RankModel player)
    {
        containers[row].InitPlayerData(player);
        containers[row].Appear();
    }

    IEnumerator KeepFresh()
    {
        yield return Wait.RealSeconds(FirstRefreshDelay);
        while (true)
        {
            var board = TournamentAPI.ListLeaderboard();
            yield return board;
            if (board.Result is { success: true, result: { } rows })
            {
                _boardRows = WithoutNulls(rows);
                var own = TournamentAPI.GetUserLeaderboard();
                yield return own;
                if (own.Result is { success: true, result: { } row })
                {
                    _ownRow = row;
                    Refresh(row);
                }
            }
            yield return _refreshWait;
        }
    }

    void Refresh(RankModel own)
    {
        for (int i = 0; i < containers.Count && i < _boardRows.Length; i++)
            if (i != LastRow || own.rank <= LastRow) containers[i].ControlPlayerData(_boardRows[i]);
        if (own.rank > LastRow) containers[LastRow].ControlPlayerData(own);
    }

    bool CloseByKey() => closeButton.TryPress();

    static RankModel[] WithoutNulls(RankModel?[] rows) => [.. rows.OfType<RankModel>()];
}
