using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>The service layer's sample screens, without the game.</summary>
public sealed class SampleTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    readonly ZandrelExample _screen;

    public SampleTests()
    {
        SampleScenes.Open();
        _world.WaitUntil(() => Scenes.FindFirst<ZandrelExample>(), 20);
        _screen = Scenes.FindFirst<ZandrelExample>()!;
        _world.WaitUntil(() => !_screen.loadingContent.Active, 2);
    }

    static NakamaExample Server => Assert.Single(Scenes.FindAll<NakamaExample>());

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_demonstration_opens_after_the_services_and_knows_its_record_and_products()
    {
        Assert.Equal(1, Samples.GameManager.RemoteConfigs!.backgroundMusic);
        _screen.iapNoads!.button.TryPress();
        _world.Step(5);
        _world.Tap("TAKE IT");
        _world.WaitUntil(() => Zandrel.IAPAdapter!.Owns("com.plovikstudio.demo.nc_noads"), 5);
    }

    [Fact]
    public void A_purchase_of_what_only_the_store_knows_is_answered()
    {
        IAPPurchaseResult? answer = null;
        Zandrel.IAPAdapter!.SetProducts(null);
        Zandrel.IAPAdapter.Purchase("com.plovikstudio.demo.c_gem_1", result => answer = result);
        _world.Step(5);
        _world.Tap("TAKE IT");
        _world.WaitUntil(() => answer is not null, 5);
        Assert.Equal((true, "com.plovikstudio.demo.c_gem_1"), (answer!.Value.success, answer.Value.product!.Id));
    }

    [Fact]
    public void The_log_keeps_the_newest_twenty_messages_of_all_threads_in_one_row()
    {
        var writer = new Thread(() =>
        {
            for (int i = 1; i <= 40; i++) Log.Info($"<b>message {i}");
        });
        writer.Start();
        writer.Join();
        _world.Step(2);
        string[] lines = Assert.Single(_screen.logsParent.FindAllInChildren<RowLabel>()).Text!.Replace("\r", "").Split('\n');
        Assert.Equal([.. Enumerable.Range(21, 20).Reverse().Select(i => $"<b>message {i}")], lines);
    }

    [Fact]
    public void Without_a_game_server_its_lists_say_so()
    {
        _screen.nakamaScene!.button.TryPress();
        WaitForAnswers();
        foreach (var tab in (UiButton[])[Server.btnLeaderboard, Server.btnTournament, Server.btnNotification, Server.btnAvatar]) tab.TryPress();
        Assert.Equal((ScrollerViewState.Failed, ScrollerViewState.Failed, ScrollerViewState.Failed, ScrollerViewState.None),
            (Server.scrollerLeaderboards.State, Server.scrollerTournaments.State, Server.scrollerNotifications.State, Server.scrollerAvatar.State));
        Server.playerInfo!.UpdateUser();
    }

    [Fact]
    public void The_game_servers_screen_opens_once_however_often_it_is_asked_for_and_closes()
    {
        for (int click = 0; click < 3; click++)
        {
            _screen.nakamaScene!.button.TryPress();
            _world.Step();
        }
        WaitForAnswers();
        Assert.Single(Scenes.FindAll<NakamaExample>());
        _world.Tap("Close");
        _world.WaitUntil(() => Scenes.FindAll<NakamaExample>().Count == 0, 1);
        Assert.True(_screen);
    }

    [Fact]
    public void Cells_that_are_used_again_act_for_what_they_show_and_act_once()
    {
        OpenServer();
        Server.btnNotification.TryPress();
        WaitForAnswers();
        _world.Tap("LoadAgain");
        WaitForAnswers();
        _world.Tap("Delete");
        WaitForAnswers();
        Assert.Equal(["delete n1"], GameServerStandIn.Instance.Deeds);
    }

    [Fact]
    public void A_picture_that_arrives_late_changes_no_cell_that_shows_somebody_else_by_then()
    {
        int asked = 0;
        using var server = new LoopbackServer(_ => LoopbackServer.MakeReply($"no picture {++asked}", 404));
        var known = Pictures.Add("https://pictures.invalid/known.png", new PixelSource(1, 1, () => [Rgba.White]));
        var cell = (LeaderboardRecordCell)GameServerCells.Rank.Create();
        cell.Configure(new() { Metadata = $$"""{ "avatar_url": "{{server.Address}}/late.png" }""" }, 0);
        cell.Configure(new() { Metadata = $$"""{ "avatar_url": "{{known.Name}}" }""" }, 0);
        Assert.True(SpinWait.SpinUntil(() => asked > 0, 10_000), "Nobody asked for the picture");
        for (int i = 0; i < 50; i++)
        {
            Thread.Sleep(2);
            _world.Step();
        }
        Assert.Equal(known, cell.imageAvatar.Picture);
    }

    [Fact]
    public void Each_list_shows_its_own_ranks_also_if_the_answer_for_another_is_late()
    {
        OpenServer();
        var list = Server.scrollerLeaderboards;
        var cells = list.Object.FindAllInChildren<LeaderboardCell>();
        cells[0].OnShowRanksClick();
        WaitForAnswers();
        cells[0].OnShowRanksClick();
        list.OnRankListCloseClick();
        cells[1].OnShowRanksClick();
        Assert.Equal(0, list.rankScroller.GetItemCount());
        WaitForAnswers();
        Assert.Equal(ScrollerViewState.Loaded, list.rankScroller.State);
        Assert.All(list.rankScroller.data.Records, record => Assert.Equal(cells[1].Item!.Id, record.LeaderboardId));
    }

    [Fact]
    public void To_show_a_competition_that_is_open_is_to_join_it()
    {
        OpenServer();
        Server.btnTournament.TryPress();
        WaitForAnswers();
        Assert.Equal(["join spring"], GameServerStandIn.Instance.Deeds);
        Assert.Equal([true, false], Scenes.FindAll<TournamentCell>().Select(cell => cell.btnSubmitScore.IsInteractable));
        Assert.DoesNotContain(Scenes.FindAll<TournamentCell>(), cell => cell.btnJoin.IsInteractable);
    }

    /// <summary>The game server's stand-in takes a moment for each.</summary>
    void WaitForAnswers() => _world.Run(1);

    void OpenServer()
    {
        AdapterLoader.AddAdapter<INakamaAdapter>(GameServerStandIn.Instance);
        _screen.nakamaScene!.button.TryPress();
        WaitForAnswers();
    }
}
