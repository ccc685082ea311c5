/*
 * Runs the game against a tournament service on a LoopbackServer, whose replies come from Answer.
 * The fields of the class are the state of that service: tests change them, before the start or in
 * the middle of a run, and the next request is answered accordingly. StartWithServer brings the
 * game as far as its configuration, and StartWithTournament goes on until the manager is ready,
 * with room for a callback in between. Points travel from ScoreCounter to _scoreOnServer, and
 * _requests records which paths were asked for. Several tests start twice to see what outlives a
 * run.
 */
using System.Text.Json.Nodes;
using ZandrelSDK;

namespace Quenvar.Tests;

public sealed class TournamentTests : GameRun
{
    readonly LoopbackServer _server;
    /// <summary>
    /// Paths are noted before the reply is chosen, so refused requests count too.
    /// </summary>
    readonly List<string> _requests = [];
    string _token = "first", _gameToken = "studio";
    bool _knowsPlayer = true, _givesTokens = true, _editsIds = true;
    /// <summary>
    /// The span of tournament 25, as the server lists it; a change reaches the game when it asks
    /// for the list again.
    /// </summary>
    string _start = "2026-03-01T00:00:00", _end = "2026-03-09T00:00:00";
    string _joinPage = "https://example.com/join";
    int _scoreOnServer, _ownRank = 3, _players = 6;

    /// <summary>
    /// The server is made here because a field initializer can't refer to the instance method
    /// Answer.
    /// </summary>
    public TournamentTests() => _server = new(Answer);

    /// <summary>
    /// Put together anew at each start, so a test has to change _joinPage before it starts the
    /// game. Three braces mark inserted values, which leaves the single and double ones to the
    /// JSON.
    /// </summary>
    string Settings => $$$"""
        {"tournament":{"address":"{{{_server.Address}}}","studioAccessToken":"studio",
            "registrationPage":"{{{_joinPage}}}","profilePage":"https://example.com/profile"}}
        """;

    static TournamentManager Manager => TournamentManager.Instance;

    [Theory]
    [InlineData(PlainSettings)]
    [InlineData("""{"tournament":{"address":"http://example.com"}}""")]
    [InlineData("""{"tournament":{"address":"https://localhost:1"}}""")]
    public void Without_a_service_a_newcomer_sees_no_trace_of_tournaments(string settings)
    {
        Start(settings);
        World.Server = _server; // waits for the network, also where the game asks another one
        PassPrivacyPageAndWalk();
        World.AssertStays(() => !Scenes.FindByName("TournamentButton"), 12);
        // Scoring without a tournament has to go through without an exception.
        ScoreCounter.Instance.AddScore(1);
    }

    /// <summary>Only how it has ended is still shown for two weeks.</summary>
    [Theory]
    [InlineData("2026-03-03T00:00:00", "2026-03-09T00:00:00", true, 25)]
    [InlineData("2026-02-01T00:00:00", "2026-02-15T00:00:00", true, 25)]
    [InlineData("2026-03-01T00:00:00", "2026-03-09T00:00:00", false, 25)]
    [InlineData("2026-03-01T00:00:00", "2026-03-09T00:00:00", true, 26)]
    public void A_tournament_that_is_not_on_or_not_wanted_leaves_no_trace(string start, string end, bool isWanted, int id)
    {
        (_start, _end) = (start, end);
        // The dates have to be set before the start, the configuration after it, when it has
        // arrived but the tournament isn't asked for yet. The four cases are a start still to
        // come, an end fifteen days ago, a tournament switched off and an id that the server
        // doesn't list.
        StartWithServer();
        (LaundryRemoteConfig.Current.isVistrelActive, LaundryRemoteConfig.Current.tournamentId) = (isWanted, id);
        World.WaitUntil(() => !Scenes.FindFirst<TournamentManager>() && !Scenes.FindByName("TournamentButton"), 5);
    }

    [Fact]
    public void The_configuration_can_change_the_token_that_opens_the_service()
    {
        // The settings still say "studio", which the server now refuses. The manager becomes ready
        // only if the token from the configuration is used instead.
        _gameToken = "changed";
        StartWithTournament(static () => LaundryRemoteConfig.Current.studioAccessToken = "changed");
    }

    [Fact]
    public void Points_earned_while_the_server_is_down_arrive_later_and_once()
    {
        StartWithTournament();
        _server.IsDown = true;
        ScoreCounter.Instance.AddScore(7);
        World.Run(12); // several tries
        ScoreCounter.Instance.AddScore(2);
        _server.IsDown = false;
        World.WaitUntil(() => _scoreOnServer == 7 + 2, 12);
        // Points are sent every five seconds, so twelve more would show a 7 or 2 that is sent
        // twice.
        World.AssertStays(() => _scoreOnServer == 7 + 2, 12);
    }

    [Fact]
    public void Points_that_no_server_knows_yet_outlive_a_kill()
    {
        StartWithTournament();
        ScoreCounter.Instance.AddScore(5);
        // The first 5 points must have arrived before the server goes down, so that the end tells
        // the cases apart: 12 is right, 5 means that the later points were lost, and 17 that the
        // early ones were sent again.
        World.WaitUntil(() => _scoreOnServer == 5, 7);
        _server.IsDown = true;
        ScoreCounter.Instance.AddScore(7);
        World.Run(7); // long enough for a try
        KillWhileThePlayerLooksElsewhere();
        _server.IsDown = false;
        StartWithTournament();
        World.WaitUntil(() => _scoreOnServer == 5 + 7, 12);
        World.AssertStays(() => _scoreOnServer == 5 + 7, 12);
    }

    [Fact]
    public void Points_that_no_server_knew_at_the_end_are_worth_nothing()
    {
        StartWithTournament();
        _server.IsDown = true;
        ScoreCounter.Instance.AddScore(7);
        World.Run(7); // long enough for a try
        KillWhileThePlayerLooksElsewhere();
        _server.IsDown = false;
        // Moves the end to before the present moment, so the second start learns that the
        // tournament is over while 7 points are still unsent.
        _end = "2026-03-02T00:00:00";
        StartWithTournament();
        World.AssertStays(() => _scoreOnServer == 0, 7);
    }

    [Fact]
    public void Points_that_are_earned_before_it_is_known_who_takes_part_count_too()
    {
        // The callback scores before the first step, when the tournament has not been asked for
        // yet.
        StartWithTournament(static () => ScoreCounter.Instance.AddScore(3));
        World.WaitUntil(() => _scoreOnServer == 3, 12);
    }

    [Fact]
    public void A_tournament_that_is_known_goes_on_though_the_server_is_away_at_the_start()
    {
        StartWithTournament();
        // The first run has to end before the server goes down; the second then has nothing but
        // what the first has kept to know the tournament by.
        World.Dispose();
        _server.IsDown = true;
        StartWithTournament();
        World.AssertStays(() => Scenes.FindFirst<TournamentManager>(), 5);
    }

    [Fact]
    public void Whoever_was_struck_off_a_tournament_can_join_it_again()
    {
        StartWithTournament();
        (_token, _knowsPlayer) = ("second", false);
        // Sending this point fails with the old token, and a new one is refused as well since the
        // player is unknown. The click below must therefore lead to the window for joining.
        ScoreCounter.Instance.AddScore(1);
        World.Run(1); // the service refuses it
        Manager.TournamentPanelClicked();
        World.WaitUntil(() => Manager.joinTournamentPanel.panel.Active, 3);
    }

    [Fact]
    public void Points_wait_for_a_new_token_when_the_old_one_has_run_out()
    {
        StartWithTournament();
        ScoreCounter.Instance.AddScore(5);
        World.WaitUntil(() => _scoreOnServer == 5, 7);
        _token = "second";
        // Requests for a token now get a 503, which must not be taken for being struck off. The
        // three points earned meanwhile wait, and the sum ends at 8.
        _givesTokens = false;
        for (int i = 0; i < 3; i++)
        {
            ScoreCounter.Instance.AddScore(1);
            World.Run(40); // several tries
        }
        _givesTokens = true;
        World.WaitUntil(() => _scoreOnServer == 5 + 3, 12);
    }

    [Fact]
    public void Another_tournament_begins_without_points_and_token()
    {
        StartWithTournament();
        Assert.NotNull(TournamentAPI.TournamentPlayer.accessToken);
        // Gives the score a value other than zero, so that the reset by the new id can be seen.
        Preferences.SetInt(TournamentManager.ScoreKey, 100);
        TournamentAPI.SetTournamentId(26);
        Assert.Null(TournamentAPI.TournamentPlayer.accessToken);
        Assert.Equal(0, Preferences.GetInt(TournamentManager.ScoreKey));
    }

    [Fact]
    public void The_tournament_service_is_not_asked_again_and_again_about_who_takes_no_part()
    {
        _knowsPlayer = false;
        StartWithTournament();
        _requests.Clear();
        for (int i = 0; i < 20; i++)
        {
            ScoreCounter.Instance.AddScore(1);
            World.Run(2);
        }
        // Twenty points over forty seconds may cause one request at most, whatever its path.
        Assert.InRange(_requests.Count, 0, 1);
    }

    [Theory]
    [InlineData("2026-03-09T00:00:00", "6d 11h", "6 DAYS 11 HOURS", 5)]
    [InlineData("2026-03-03T14:00:00", "1d 1h", "1 DAY 1 HOUR", 5)]
    [InlineData("2026-03-02T00:00:00", "FINISHED!", "TOURNAMENT ENDED, SEE YOU NEXT TIME!", 0)]
    public void A_tournament_says_how_long_points_count_and_shows_how_it_has_ended(string end, string onButton, string onBoard, int counted)
    {
        _end = end;
        StartWithTournament();
        ScoreCounter.Instance.AddScore(5);
        Manager.leaderBoardPanel.Open();
        World.WaitUntil(() => Scenes.FindAll<TournamentButtonCounter>().Count == 2, 3);
        // False sorts before true, so the short text of the button comes first and the long one of
        // the board second.
        var counters = Scenes.FindAll<TournamentButtonCounter>().OrderBy(counter => counter.hasLongFormat).ToList();
        World.WaitUntil(() => counters[0].text.Text == onButton && counters[1].text.Text == onBoard, 3);
        World.Run(7); // points are sent every five seconds
        // All 5 points arrive while the tournament runs and none after its end, when the first of
        // closeObjs must be hidden as well.
        Assert.Equal((counted, counted > 0), (_scoreOnServer, counters[1].closeObjs[0].Active));
    }

    [Fact]
    public void Whoever_asks_for_the_board_in_vain_is_told_so_and_can_ask_again()
    {
        StartWithTournament();
        PersistManager.Instance.HasVistrelShowed = true;
        World.Dispose();
        StartWithTournament();
        WaitForDoors();
        var button = Manager.tournamentButtonPanel.tournamentButton;
        World.WaitUntil(() => button.button.IsUsable, 5);
        _server.IsDown = true;
        Press(button.button);
        // The notice has to appear and to go away by itself before the second press, which then
        // opens the board.
        World.WaitUntil(() => button.serverNotResponse.Active, 3);
        World.WaitUntil(() => !button.serverNotResponse.Active, 5);
        _server.IsDown = false;
        Press(button.button);
        World.WaitUntil(() => Manager.leaderBoardPanel.panel.Active, 3);
    }

    [Fact]
    public void A_board_that_is_closed_before_it_has_slid_in_is_gone()
    {
        StartWithTournament();
        WaitForDoors();
        var board = Manager.leaderBoardPanel;
        board.Open();
        World.WaitUntil(() => board.panel.Active, 3);
        // Closes the board as soon as its panel is active, while it is still on its way in.
        // Neither the panel nor the background may be left over once the movement is done.
        Ui.CloseTop();
        World.RunUntilWindowsRest();
        Assert.Equal((false, false), (board.panel.Active, board.bgImage.Object.Active));
    }

    [Fact]
    public void Whoever_joins_a_tournament_does_so_on_its_page_under_his_name()
    {
        var (sheet, desktop) = StartAtJoinSheet();
        Assert.False(sheet.joinButton.IsInteractable);
        EnterName();
        Press(sheet.joinButton);
        Press(Scenes.FindAll<UiText>().Single(text => text.Text == "See my profile").Find<UiButton>()!);
        string id = TournamentAPI.TournamentPlayer.userId!;
        // The order matters: first the page for joining, with tournament, player and name in its
        // query, then the profile page. The name keeps the case in which it was typed.
        Assert.Equal([$"https://example.com/join?tournament_id=25&user_id={id}&username=Eb", "https://example.com/profile"],
            desktop.OpenedAddresses.Select(address => address.AbsoluteUri));
    }

    [Fact]
    public void The_board_comes_by_itself_once_the_page_has_let_the_player_join()
    {
        var (sheet, _) = StartAtJoinSheet();
        EnterName();
        Press(sheet.joinButton);
        // Three seconds of refusals must not open the board; once the service knows the player,
        // the repeated question has to find out within five.
        World.AssertStays(() => !Manager.leaderBoardPanel.panel.Active, 3);
        _knowsPlayer = true;
        World.WaitUntil(() => Manager.leaderBoardPanel.panel.Active, 5);
    }

    [Fact]
    public void Whoever_closes_the_window_in_which_one_joins_is_not_surprised_by_the_board()
    {
        var (sheet, _) = StartAtJoinSheet();
        EnterName();
        Press(sheet.joinButton);
        World.Run(1); // it is asked whether he has joined
        sheet.Close();
        World.RunUntilWindowsRest();
        // From now on the service would confirm the player, so it is the closed window alone that
        // must hold the board back.
        _knowsPlayer = true;
        World.AssertStays(() => !Manager.leaderBoardPanel.panel.Active, 5);
    }

    [Fact]
    public void What_can_be_won_is_told_once_the_name_is_entered()
    {
        var (sheet, _) = StartAtJoinSheet();
        EnterName();
        World.Tap(sheet.notice.Rect.ScreenCentre); // before the line has risen
        World.AssertStays(() => !sheet.winTournament.Active, 0.1f);
        World.WaitUntil(() => sheet.winTournament.Active, 1);
    }

    [Fact]
    public void Where_there_is_no_page_on_which_one_joins_the_window_says_so()
    {
        // Has to come before the start, which is when the settings are read.
        _joinPage = "";
        var (sheet, _) = StartAtJoinSheet();
        EnterName();
        Assert.Equal(("Eb", false, "Nobody can join at the moment."),
            (sheet.rInputField.Text, sheet.joinButton.IsInteractable, sheet.notice.Text));
    }

    [Theory]
    [InlineData(true, true, true, true)]
    [InlineData(true, true, false, false)]
    [InlineData(true, false, true, false)]
    [InlineData(false, false, true, true)]
    public void A_player_whom_the_service_knows_by_another_id_takes_part_under_his_own_if_it_agrees(
        bool takesPart, bool agrees, bool isAsked, bool hasOwn)
    {
        (_knowsPlayer, _editsIds) = (takesPart, agrees);
        StartWithTournament();
        // Makes the stored player a guest under another id, for the next start to find. If he
        // takes part, his id changes when the configuration asks for it and the service agrees. If
        // he doesn't, he gets his own id without any request to edit it, as the last case shows.
        TournamentAPI.TournamentPlayer.userId = "guest";
        TournamentAPI.SetPlayerUsername("Eb");
        World.Dispose();
        StartWithTournament(() => LaundryRemoteConfig.Current.isVistrelEditUserIdActive = isAsked);
        World.Run(1); // it is asked
        Assert.Equal((hasOwn ? Zandrel.ZandrelId : "guest", "Eb"), (TournamentAPI.TournamentPlayer.userId, TournamentAPI.TournamentPlayer.username));
        Assert.Equal(takesPart && isAsked, _requests.Contains("/tournament/user_id/edit"));
    }

    /// <summary>
    /// A star marks the player's row. With rank 42 and six rows he isn't in the server's list and
    /// takes the last place, giving "1 2 3 4 5 42*". When he rises to 1, the star moves up and the
    /// last place goes back to rank 6. In the last case the board grows from two rows to three.
    /// </summary>
    [Theory]
    [InlineData(3, "1 2 3* 4 5 6", 17, "1 2 3 4 5 17*")]
    [InlineData(5, "1 2 3 4 5* 6", 1, "1* 2 3 4 5 6")]
    [InlineData(6, "1 2 3 4 5 6*", 1, "1* 2 3 4 5 6")]
    [InlineData(42, "1 2 3 4 5 42*", 17, "1 2 3 4 5 17*")]
    [InlineData(2, "1 2*", 1, "1* 2 3", 2)]
    public void The_tournament_board_always_shows_the_players_own_row(int rank, string rows, int laterRank, string laterRows, int players = 6)
    {
        (_ownRank, _players) = (rank, players);
        var board = StartAtBoard();
        World.WaitUntil(() => ReadRanks() == rows, 3);
        (_ownRank, _players) = (laterRank, Math.Min(players + 1, 6));
        World.WaitUntil(() => ReadRanks() == laterRows, 12);

        // Rows without a player are left out, so a board with few players gives a shorter text.
        string ReadRanks() =>
            string.Join(' ', from row in board.containers
                             where row.leaderBoardPlayerData is not null
                             let isOwn = row.leaderBoardPlayerData!.userId == TournamentAPI.TournamentPlayer.userId
                             select $"{row.leaderBoardPlayerData!.rank}{(isOwn ? "*" : "")}");
    }

    /// <summary>They come from others, who may write what they like.</summary>
    [Fact]
    public void Names_on_the_board_are_written_plainly()
    {
        var board = StartAtBoard();
        // The server sends one plain size tag and one spelt with "ś", which turns into a tag once
        // accents are taken off. Both must be gone, so removing tags before the accents alone
        // would not do.
        World.WaitUntil(() => board.containers[0].nameTmp.Text == "STRANGER", 3);
    }

    [Fact]
    public void The_server_is_only_asked_for_ranks_while_the_board_is_open()
    {
        var board = StartAtBoard();
        World.WaitUntil(() => board.panel.Active, 3);
        World.RunUntilWindowsRest();
        Ui.CloseTop();
        World.Run(2); // the last answers may still be under way
        // Forgets what was asked while the board was open; from here on a single request of any
        // kind fails the test.
        _requests.Clear();
        World.AssertStays(() => _requests.Count == 0, 10);
    }

    TournamentLeaderBoardPanel StartAtBoard()
    {
        StartWithTournament();
        var board = Manager.leaderBoardPanel;
        board.Open();
        board.Open(); // twice is once
        return board;
    }

    (JoinTournamentPanel Sheet, RecordingHost Desktop) StartAtJoinSheet()
    {
        // A player known to the service would get a token and have no need to join, so this comes
        // before the start.
        _knowsPlayer = false;
        StartWithTournament();
        var desktop = new RecordingHost();
        App.Host = desktop;
        WaitForDoors();
        var sheet = Manager.joinTournamentPanel;
        sheet.Open();
        World.RunUntilWindowsRest();
        return (sheet, desktop);
    }

    void EnterName()
    {
        Assert.True(World.Tap("NameField"));
        World.Run(0.1f); // until the finger is up
        World.Type("Eb");
        World.Step(2);
    }

    /// <summary>
    /// Losing the focus makes the game write its preferences. The file is read at that moment and
    /// put back after Dispose, so whatever an orderly end adds is undone and the next start finds
    /// what a kill would have left.
    /// </summary>
    void KillWhileThePlayerLooksElsewhere()
    {
        App.SetFocus(false);
        string file = Path.Combine(Folders.Data, "preferences.json"), left = File.ReadAllText(file);
        World.Dispose();
        File.WriteAllText(file, left);
    }

    void PassPrivacyPageAndWalk()
    {
        PassPrivacyPage();
        WalkTheFirstStep();
    }

    void PassPrivacyPage()
    {
        // The full name is needed because the property Settings of this class hides the type.
        // Where the page isn't due, as with terms already accepted, nothing is awaited or tapped.
        if (Quenvar.Common.Settings.Current.TellsOfPlayer && !ConsentManager.IsTermsOfServiceAccepted)
        {
            WaitForPrivacyPage();
            Assert.True(World.Tap("Close"));
        }
    }

    /// <summary>Until the game has its configuration and is about to ask for the tournament.</summary>
    void StartWithServer()
    {
        Start(Settings);
        World.Server = _server;
        PassPrivacyPage();
        WaitForConfiguration();
    }

    /// <summary>
    /// The callback runs when the configuration is there but before the first step, after which the
    /// tournament is asked for. This is the place to change the configuration or to score early.
    /// </summary>
    void StartWithTournament(Action? beforeItIsAskedFor = null)
    {
        StartWithServer();
        beforeItIsAskedFor?.Invoke();
        WalkTheFirstStep();
        World.WaitUntil(() => Manager && Manager.isInit, 5);
    }

    /// <summary>
    /// The order of the cases matters: withheld tokens give a 503 before it is looked at whether
    /// the player is known. The list wants the token of the game, while scores and the player's own
    /// rank want his. Whatever fits no case, a wrong token included, ends in a 401.
    /// </summary>
    string Answer(HeardRequest request)
    {
        _requests.Add(request.Path);
        bool isPlayer = request.Headers["authorization"] == $"Bearer {_token}";
        return request.Path switch
        {
            "/tournament/list" when request.Headers["authorization"] == $"Bearer {_gameToken}" => ReplyWithSuccess($$$"""
                {"result":[{"id":24,"start_time":"2026-02-01T00:00:00","end_time":"2026-02-08T00:00:00"},
                    {"id":25,"start_time":"{{{_start}}}","end_time":"{{{_end}}}"}]}
                """),
            "/authenticate/user/token" when !_givesTokens => LoopbackServer.MakeReply("", 503),
            "/authenticate/user/token" when _knowsPlayer => ReplyWithSuccess($$$"""{"tokens":{"access_token":"{{{_token}}}"}}"""),
            "/tournament/user_id/edit" when _editsIds && request.Body.Contains("guest") => ReplyWithSuccess("{}"),
            "/tournament/submit_score" when isPlayer => AddToScore(JsonNode.Parse(request.Body)!),
            "/tournament/leaderboard" =>
                ReplyWithSuccess(new JsonObject { ["result"] = new JsonArray([.. Enumerable.Range(1, _players).Select(MakeRow)]) }.ToJsonString()),
            "/tournament/leaderboard/user" when isPlayer => ReplyWithSuccess(new JsonObject { ["result"] = MakeRow(_ownRank) }.ToJsonString()),
            _ => LoopbackServer.MakeReply("", 401),
        };
    }

    /// <summary>
    /// Scores fall by one with each rank, and the player's own row has 1000 at any rank: with rank
    /// 3 the first row has 1002 and the sixth 997.
    /// </summary>
    JsonObject MakeRow(int rank) => new()
    {
        ["rank"] = rank,
        ["score"] = 1000 - rank + _ownRank,
        ["username"] = "<size=9999><śize=9999>Stränger",
        ["user_id"] = rank == _ownRank ? TournamentAPI.TournamentPlayer.userId : "x",
    };

    /// <summary>
    /// The game must send additions, not totals. The sum therefore shows points that are sent twice
    /// as well as those that are lost.
    /// </summary>
    string AddToScore(JsonNode body)
    {
        Assert.Equal("add", (string)body["score_type"]!);
        _scoreOnServer += (int)body["score"]!;
        return ReplyWithSuccess("{}");
    }

    /// <summary>
    /// Puts the success flag right after the opening brace, so the text must begin with one. The
    /// comma is left out for "{}", where no member follows.
    /// </summary>
    static string ReplyWithSuccess(string members) =>
        LoopbackServer.MakeReply(members.Insert(1, members == "{}" ? "\"success\":true" : "\"success\":true,"));
}
