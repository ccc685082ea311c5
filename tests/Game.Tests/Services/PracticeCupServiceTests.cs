/*
 * Sends the practice cup the requests of a tournament and reads its replies. A PracticeCup must be
 * made before the first request, directly or through Join. Ask sends the current _id as the
 * bearer, so that field decides which player the service sees.
 */
using System.Text.Json.Nodes;

namespace Quenvar.Tests;

/// <summary>The stand-in for the tournament service, asked as the game asks it.</summary>
public sealed class PracticeCupServiceTests : WorldWithSaves
{
    string _id = "me";

    /// <summary>Rank, points and name of the player.</summary>
    string OwnRow
    {
        get
        {
            var row = JsonNode.Parse(Ask("/tournament/leaderboard/user").Text)!["result"]!;
            return $"{row["rank"]} {row["score"]} {row["username"]}";
        }
    }

    [Fact]
    public void Everybody_sees_the_board_but_only_who_has_joined_gets_points()
    {
        // The object is not kept, since making it is enough for requests to its address to be
        // answered.
        _ = new PracticeCup(new());
        Assert.Equal(11, JsonNode.Parse(Ask("/tournament/leaderboard").Text)!["result"]!.AsArray().Count);
        Assert.Equal(401, Submit(5).Status);
    }

    [Fact]
    public void Points_are_added_up_or_set()
    {
        Join();
        Submit(60);
        Submit(40);
        // 60 and 40 are added up to 100 and reach rank 10; setting 30 replaces them and drops the
        // player to 11.
        Assert.Equal("10 100 Mo M", OwnRow);
        Submit(30, "set");
        Assert.Equal("11 30 Mo M", OwnRow);
    }

    [Fact]
    public void A_player_keeps_his_points_under_another_id()
    {
        Join();
        Submit(30);
        Ask("/tournament/user_id/edit", """{ "new_user_id": "still me" }""");
        // Later requests must carry the new id, under which the points are now kept.
        _id = "still me";
        Assert.Equal("11 30 Mo M", OwnRow);
    }

    [Theory]
    [InlineData(7)]
    [InlineData(-7)] // the clock was set back
    public void Points_are_worth_nothing_in_another_week_but_the_name_stays(int days)
    {
        Join();
        Submit(30);
        World.Now = World.Now.AddDays(days);
        // Without points the player comes last, behind the 11 others on the board.
        Assert.Equal("12 0 Mo M", OwnRow);
    }

    [Fact]
    public void A_cup_that_fails_once_answers_the_next_time()
    {
        // The scripted failure is used up by the first request, which gets status 0.
        _ = new PracticeCup(new() { Answers = ["failed"] });
        Assert.Equal(0, Ask("/tournament/leaderboard").Status);
        Assert.Equal(200, Ask("/tournament/leaderboard").Status);
    }

    void Join()
    {
        _ = new PracticeCup(new());
        Ask("/join?user_id=me&username=Mo%20M");
    }

    WebReply Submit(int points, string way = "add") =>
        Ask("/tournament/submit_score", $$"""{ "score": {{points}}, "score_type": "{{way}}" }""");

    /// <summary>
    /// Runs the world until the reply comes, for a second at most, so tests can use it like a plain
    /// call. A failed request also counts as a reply.
    /// </summary>
    WebReply Ask(string path, string body = "")
    {
        WebReply? answer = null;
        Web.Send(new("POST", PracticeCup.Address + path) { Body = body, Headers = [("Authorization", "Bearer " + _id)] }, reply => answer = reply);
        World.WaitUntil(() => answer is not null, 1);
        return answer!.Value;
    }
}
