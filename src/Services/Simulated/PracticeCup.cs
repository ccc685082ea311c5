using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>
/// Stands in for the tournament service and speaks its protocol: a cup from Monday to Monday against players of the house, who gain a little every
/// hour. Whoever gives his name takes part. Scripted answers: "done", "failed".
/// </summary>
public sealed class PracticeCup : SimulatedService
{
    /// <summary>The cup's own addresses. They lead nowhere: such names don't exist on the internet.</summary>
    public const string Address = "https://practice-cup.invalid", JoinPage = Address + "/join";

    /// <summary>The tournament that the configuration names unless it is changed.</summary>
    const int TournamentId = 25;

    const string PlayerKey = "practice_cup";
    const int OkStatus = 200, UnauthorizedStatus = 401, NotFoundStatus = 404;
    const double HourlyGainShare = 0.01;

    /// <summary>
    /// The players of the house. Their scores go from what a new laundry earns in a minute
    /// to what the largest one does in an evening, so that there is always somebody to catch.
    /// </summary>
    static readonly (string Name, int Score)[] HousePlayers =
    [
        ("Crumple", 20), ("Hanky", 90), ("Button", 400), ("Peg", 1300), ("Suds", 3500), ("Fluff", 8000),
        ("MrLint", 17000), ("Pearl", 32000), ("Foamy", 55000), ("SirSocks", 90000), ("Bubbles", 140000),
    ];

    /// <summary>What the cup knows of the one player who isn't of the house.</summary>
    sealed record Entry(string UserId, string Name, int Score, DateTime Since);

    public PracticeCup(ServiceScript script) : base(script) => Web.AddStandIn(Address, (request, answered) => Reply(() => answered(Answer(request))));

    static DateTime Monday => Clock.Now.Date.AddDays(-(((int)Clock.Now.DayOfWeek + 6) % 7));

    /// <summary>The player who takes part; null until there is a name. Points are worth nothing in any other week, but the name stays.</summary>
    static Entry? Player
    {
        get
        {
            if (Preferences.GetText(PlayerKey) is not { Length: > 0 } text || JsonSerializer.Deserialize<Entry>(text) is not { } player) return null;
            bool isOfThisWeek = player.Since >= Monday && player.Since < Monday.AddDays(7);
            return isOfThisWeek ? player : player with { Score = 0, Since = Clock.Now };
        }
        set
        {
            Preferences.SetText(PlayerKey, JsonSerializer.Serialize(value));
            Preferences.Flush();
        }
    }

    WebReply Answer(WebRequest request)
    {
        if (Script.Failing || NextAnswer("done") != "done") return new(0, "", "The practice cup can't be reached.");
        var uri = new Uri(request.Address);
        var body = request.Body is { Length: > 0 } text ? JsonNode.Parse(text)! : new JsonObject();
        bool isPlayer = Player is { } known && request.Headers.Contains(("Authorization", "Bearer " + known.UserId));
        return uri.AbsolutePath switch
        {
            "/join" => Join(uri.Query),
            "/health" or "/tournament/join" => Accept(),
            "/authenticate/refresh" => Accept(("access_token", "house"), ("refresh_token", "house")),
            "/authenticate/user/token" => Player is { } player && player.UserId == (string?)body["user_id"]
                ? Accept(("tokens", new JsonObject { ["access_token"] = player.UserId })) : Refuse(UnauthorizedStatus),
            "/tournament/list" => Accept(("result", new JsonArray(DescribeCup()))),
            "/tournament/leaderboard" => Accept(("result", new JsonArray([.. RankEverybody().Take((int?)body["limit"] ?? HousePlayers.Length)]))),
            "/tournament/submit_score" or "/tournament/leaderboard/user" when !isPlayer => Refuse(UnauthorizedStatus),
            "/tournament/submit_score" => SubmitScore((int)body["score"]!, isAdded: (string?)body["score_type"] == "add"),
            "/tournament/leaderboard/user" => Accept(("result", RankEverybody().First(row => (string?)row["user_id"] == Player!.UserId))),
            "/tournament/user_id/edit" => Rename((string)body["new_user_id"]!),
            _ => Refuse(NotFoundStatus),
        };
    }

    static WebReply Join(string query)
    {
        var given = query.TrimStart('?').Split('&').Select(pair => pair.Split('=', 2))
            .ToDictionary(pair => pair[0], pair => Uri.UnescapeDataString(pair[^1]));
        Player = new(given["user_id"], given["username"], 0, Clock.Now);
        return Accept();
    }

    static WebReply SubmitScore(int score, bool isAdded)
    {
        var player = Player!;
        Player = player with { Score = isAdded ? player.Score + score : score };
        return Accept();
    }

    static WebReply Rename(string id)
    {
        if (Player is not { } player) return Refuse(NotFoundStatus);
        Player = player with { UserId = id };
        return Accept();
    }

    static JsonObject DescribeCup() => new()
    {
        ["id"] = TournamentId, ["active"] = true, ["name"] = "Practice cup",
        ["start_time"] = Monday.ToString("s", CultureInfo.InvariantCulture),
        ["end_time"] = Monday.AddDays(7).ToString("s", CultureInfo.InvariantCulture),
    };

    /// <summary>Everybody in the cup, each with a rank, the best first.</summary>
    static IEnumerable<JsonObject> RankEverybody()
    {
        var player = Player;
        double hours = player is null ? 0 : (Clock.Now - player.Since).TotalHours;
        var all = HousePlayers.Select(rival => (Id: rival.Name, rival.Name, Score: (int)(rival.Score * (1 + HourlyGainShare * hours))));
        if (player is not null) all = all.Prepend((player.UserId, player.Name, player.Score));
        return all.OrderByDescending(row => row.Score).Select((row, index) =>
            new JsonObject { ["rank"] = index + 1, ["score"] = row.Score, ["user_id"] = row.Id, ["username"] = row.Name });
    }

    static WebReply Accept(params (string Name, JsonNode Value)[] members)
    {
        var reply = new JsonObject { ["success"] = true };
        foreach (var (name, value) in members) reply[name] = value;
        return new(OkStatus, reply.ToJsonString());
    }

    static WebReply Refuse(int status) => new(status, "");
}
