using System.Text.Json.Nodes;
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

public sealed class TournamentTests : GameRun
{
    readonly LoopbackServer _server;
    readonly List<string> _requests = [];
    string _token = "first";
    bool _knowsPlayer = true, _givesTokens = true;
    int _scoreOnServer, _ownRank = 3;

    public TournamentTests() => _server = new(Answer);

    string Settings => $$$"""{"tournament":{"address":"{{{_server.Address}}}","studioAccessToken":"studio"}}""";

    static TournamentManager Manager => TournamentManager.Instance;

    [Theory]
    [InlineData(PlainSettings)]
    [InlineData("""{"tournament":{"address":"http://example.com"}}""")]
    [InlineData("""{"tournament":{"address":"https://localhost:1"}}""")]
    public void Without_a_service_there_is_no_trace_of_tournaments(string settings)
    {
        Start(settings);
        World.Server = _server; // waits for the network, also where the game asks another one
        PassPrivacyPageAndWalk();
        World.AssertStays(() => !Scenes.FindFirst<TournamentManager>() && !Scenes.FindByName("TournamentButton"), 12);
        ScoreCounter.Instance.AddScore(1);
    }

    [Fact]
    public void Points_earned_while_the_server_is_down_arrive_later_and_once_even_after_a_kill()
    {
        StartWithTournament();
        ScoreCounter.Instance.AddScore(5);
        World.WaitUntil(() => _scoreOnServer == 5, 7);
        _server.IsDown = true;
        ScoreCounter.Instance.AddScore(7);
        World.Run(12); // several tries
        ScoreCounter.Instance.AddScore(2);
        App.SetFocus(false);

        // The process is killed while the player looks elsewhere.
        string file = Path.Combine(Folders.Data, "preferences.json"), left = File.ReadAllText(file);
        World.Dispose();
        File.WriteAllText(file, left);
        _server.IsDown = false;
        _token = "second";
        StartWithTournament();
        ScoreCounter.Instance.AddScore(1);
        World.WaitUntil(() => _scoreOnServer == 5 + 7 + 2 + 1, 12);
        World.AssertStays(() => _scoreOnServer == 5 + 7 + 2 + 1, 12);
    }

    [Fact]
    public void Points_wait_for_a_new_token_when_the_old_one_has_run_out()
    {
        StartWithTournament();
        ScoreCounter.Instance.AddScore(5);
        World.WaitUntil(() => _scoreOnServer == 5, 7);
        _token = "second";
        _givesTokens = false;
        for (int i = 0; i < 3; i++)
        {
            ScoreCounter.Instance.AddScore(1);
            World.Run(40);
        }
        _givesTokens = true;
        World.WaitUntil(() => _scoreOnServer == 5 + 3, 12);
    }

    [Fact]
    public void Another_tournament_begins_without_points_and_token()
    {
        StartWithTournament();
        Assert.NotNull(TournamentAPI.TournamentPlayer.accessToken);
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
        Assert.InRange(_requests.Count, 0, 1);
    }

    [Theory]
    [InlineData(3, "1 2 3* 4 5 6")]
    [InlineData(5, "1 2 3 4 5* 6")]
    [InlineData(6, "1 2 3 4 5 6*")]
    [InlineData(42, "1 2 3 4 5 42*")]
    public void The_tournament_board_always_shows_the_players_own_row(int rank, string rows)
    {
        _ownRank = rank;
        StartWithTournament();
        var board = Manager.leaderBoardPanel;
        board.Open();
        board.Open();
        World.WaitUntil(() => ReadRanks() == rows, 3);
        Assert.Equal("STRANGER", board.containers[0].nameTmp.Text);

        _ownRank = 1;
        World.WaitUntil(() => ReadRanks() == "1* 2 3 4 5 6", 12);
        Ui.CloseTop();
        World.Run(2); // the last answers may still be under way
        _requests.Clear();
        World.AssertStays(() => _requests.Count == 0, 10);

        string ReadRanks() =>
            string.Join(' ', from row in board.containers
                             where row.leaderBoardPlayerData is not null
                             let isOwn = row.leaderBoardPlayerData!.userId == TournamentAPI.TournamentPlayer.userId
                             select $"{row.leaderBoardPlayerData!.rank}{(isOwn ? "*" : "")}");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_joins_the_practice_cup_with_his_name_is_on_the_board(bool joinsTheNextDay)
    {
        const string settings = """{"services":{"tournament":{"present":true}}}""";
        StartAndWalk(settings);
        LaundryLesson.Remember();
        World.WaitUntil(() => Ui.HasWindow, 10);
        World.Run(2); // the cup is introduced
        if (joinsTheNextDay)
        {
            World.Press(Key.Escape);
            AssertCanWalk();
            RestartAndWalk(settings);
            WaitForDoors();
            var button = Manager.tournamentButtonPanel.tournamentButton;
            World.WaitUntil(() => button.rectTransform.AnchoredPosition.X == button.openPos, 2);
        }
        Tap("TournamentButton");
        Tap("JoinButton");
        Tap("NameField");
        World.Type("é b");
        World.Step(2);
        Assert.Equal(("eb", "8"), (Manager.joinTournamentPanel.rInputField.Text, Manager.joinTournamentPanel.maxCharacter.Text));
        Tap("JoinButton");
        World.WaitUntil(() => Manager.leaderBoardPanel.containers[^1].nameTmp.Text == "EB", 3);
        World.RunUntilWindowsRest();
        Ui.CloseTop();
        World.RunUntilWindowsRest();
        Assert.True(InterstitialHandler.ActivityHandler.IsActive);
        Tap("TournamentButton");
        World.WaitUntil(() => Ui.HasWindow, 3);

        void Tap(string name)
        {
            Assert.True(World.Tap(name));
            World.RunUntilWindowsRest();
        }
    }

    void PassPrivacyPageAndWalk()
    {
        if (Quenvar.Common.Settings.Current.TellsOfPlayer && !ConsentManager.IsTermsOfServiceAccepted)
        {
            WaitForPrivacyPage();
            Assert.True(World.Tap("Close"));
        }
        WalkTheFirstStep();
    }

    void StartWithTournament()
    {
        Start(Settings);
        World.Server = _server;
        PassPrivacyPageAndWalk();
        World.WaitUntil(() => Manager.isInit, 5);
    }

    string Answer(HeardRequest request)
    {
        _requests.Add(request.Path);
        bool isPlayer = request.Headers["authorization"] == $"Bearer {_token}";
        return request.Path switch
        {
            "/tournament/list" => ReplyWithSuccess("""{"result":[{"id":25,"start_time":"2026-03-01T00:00:00","end_time":"2026-03-09T00:00:00"}]}"""),
            "/authenticate/user/token" when !_givesTokens => LoopbackServer.MakeReply("", 503),
            "/authenticate/user/token" when _knowsPlayer => ReplyWithSuccess($$$"""{"tokens":{"access_token":"{{{_token}}}"}}"""),
            "/tournament/submit_score" when isPlayer => AddToScore(JsonNode.Parse(request.Body)!),
            "/tournament/leaderboard" =>
                ReplyWithSuccess(new JsonObject { ["result"] = new JsonArray([.. Enumerable.Range(1, 6).Select(MakeRow)]) }.ToJsonString()),
            "/tournament/leaderboard/user" when isPlayer => ReplyWithSuccess(new JsonObject { ["result"] = MakeRow(_ownRank) }.ToJsonString()),
            _ => LoopbackServer.MakeReply("", 401),
        };
    }

    JsonObject MakeRow(int rank) => new()
    {
        ["rank"] = rank,
        ["score"] = 1000 - rank + _ownRank,
        ["username"] = "<size=9999><śize=9999>Stränger",
        ["user_id"] = rank == _ownRank ? TournamentAPI.TournamentPlayer.userId : "x",
    };

    string AddToScore(JsonNode body)
    {
        Assert.Equal("add", (string)body["score_type"]!);
        _scoreOnServer += (int)body["score"]!;
        return ReplyWithSuccess("{}");
    }

    static string ReplyWithSuccess(string members) =>
        LoopbackServer.MakeReply(members.Insert(1, members == "{}" ? "\"success\":true" : "\"success\":true,"));
}
