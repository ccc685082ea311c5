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
    const int Id = 25;

    const string Key = "practice_cup";
    const int Ok = 200, Unauthorized = 401, NotFound = 404;
    const double GainAnHour = 0.01;

    /// <summary>
    /// The players of the house. Their scores go from what a new laundry earns in a minute to what the largest one does in an evening, so that there
    /// is always somebody to catch.
    /// </summary>
    static readonly (string Name, int Score)[] House =
    [
        ("Crumple", 20), ("Hanky", 90), ("Button", 400), ("Peg", 1300), ("Suds", 3500), ("Fluff", 8000),
        ("MrLint", 17000), ("Pearl", 32000), ("Foamy", 55000), ("SirSocks", 90000), ("Bubbles", 140000),
    ];

    /// <summary>What the cup knows of the one player who isn't of the house.</summary>
    sealed record Entry(string UserId, string Name, int Score, DateTime Since);

    public PracticeCup(ServiceScript script) : base(script) => Web.StandIn(Address, (request, answered) => Reply(() => answered(Answer(request))));

    static DateTime Monday => Clock.Now.Date.AddDays(-(((int)Clock.Now.DayOfWeek + 6) % 7));

    /// <summary>The player who takes part; null until there is a name. Points are worth nothing in any other week, but the name stays.</summary>
    static Entry? Player
    {
        get
        {
            if (Preferences.GetText(Key) is not { Length: > 0 } text || JsonSerializer.Deserialize<Entry>(text) is not { } player) return null;
            return player.Since < Monday || player.Since >= Monday.AddDays(7) ? player with { Score = 0, Since = Clock.Now } : player;
        }
        set
        {
            Preferences.SetText(Key, JsonSerializer.Serialize(value));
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
            "/health" or "/tournament/join" => Done(),
            "/authenticate/refresh" => Done(("access_token", "house"), ("refresh_token", "house")),
            "/authenticate/user/token" => Player is { } player && player.UserId == (string?)body["user_id"]
                ? Done(("tokens", new JsonObject { ["access_token"] = player.UserId })) : Refuse(Unauthorized),
            "/tournament/list" => Done(("result", new JsonArray(Describe()))),
            "/tournament/leaderboard" => Done(("result", new JsonArray([.. Board().Take((int?)body["limit"] ?? House.Length)]))),
            "/tournament/submit_score" or "/tournament/leaderboard/user" when !isPlayer => Refuse(Unauthorized),
            "/tournament/submit_score" => Score((int)body["score"]!, isMore: (string?)body["score_type"] == "add"),
            "/tournament/leaderboard/user" => Done(("result", Board().First(row => (string?)row["user_id"] == Player!.UserId))),
            "/tournament/user_id/edit" => Rename((string)body["new_user_id"]!),
            _ => Refuse(NotFound),
        };
    }

    static WebReply Join(string query)
    {
        var given = query.TrimStart('?').Split('&').Select(pair => pair.Split('=', 2))
            .ToDictionary(pair => pair[0], pair => Uri.UnescapeDataString(pair[^1]));
        Player = new(given["user_id"], given["username"], 0, Clock.Now);
        return Done();
    }

    static WebReply Score(int score, bool isMore)
    {
        var player = Player!;
        Player = player with { Score = isMore ? player.Score + score : score };
        return Done();
    }

    static WebReply Rename(string id)
    {
        if (Player is not { } player) return Refuse(NotFound);
        Player = player with { UserId = id };
        return Done();
    }

    static JsonObject Describe() => new()
    {
        ["id"] = Id, ["active"] = true, ["name"] = "Practice cup", ["start_time"] = Monday.ToString("s", CultureInfo.InvariantCulture),
        ["end_time"] = Monday.AddDays(7).ToString("s", CultureInfo.InvariantCulture),
    };

    /// <summary>Everybody in the cup, each with a place, the best first.</summary>
    static IEnumerable<JsonObject> Board()
    {
        var player = Player;
        double hours = player is null ? 0 : (Clock.Now - player.Since).TotalHours;
        var all = House.Select(rival => (Id: rival.Name, rival.Name, Score: (int)(rival.Score * (1 + GainAnHour * hours))));
        if (player is not null) all = all.Prepend((player.UserId, player.Name, player.Score));
        return all.OrderByDescending(row => row.Score).Select((row, index) =>
            new JsonObject { ["rank"] = index + 1, ["score"] = row.Score, ["user_id"] = row.Id, ["username"] = row.Name });
    }

    static WebReply Done(params (string Name, JsonNode Value)[] members)
    {
        var reply = new JsonObject { ["success"] = true };
        foreach (var (name, value) in members) reply[name] = value;
        return new(Ok, reply.ToJsonString());
    }

    static WebReply Refuse(int status) => new(status, "");
}
