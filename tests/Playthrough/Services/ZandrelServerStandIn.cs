using System.Text.Json;
using ZandrelSDK;

namespace Quenvar.Playthrough;

/// <summary>A server for the service layer and for prices. It checks every signature and notes every event.</summary>
sealed class ZandrelServerStandIn : IDisposable
{
    public const string Secret = "spin cycle";

    public ZandrelServerStandIn() => Server = new(Answer);

    public LoopbackServer Server { get; }

    /// <summary>What the player's settings must say.</summary>
    public string Settings => $$"""
        {
          "zandrel": { "address": "{{Server.Address}}", "appId": "laundry", "appSecret": "{{Secret}}" },
          "configurationAddress": "{{Server.Address}}/prices"
        }
        """;

    public string Greeting { get; set; } = """
        { "zandrelId": "player-7", "countryCode": "DE", "compliance": null,
          "settings": { "isEventCollectionEnabled": true, "isRequestLogicEnabled": true, "storeId": null } }
        """;

    public string Prices { get; set; } = "{}";

    /// <summary>Answers in place of the usual. Returning "" leaves a request to the server, null holds its line.</summary>
    public Func<HeardRequest, string?> SpecialAnswer { get; set; } = _ => "";

    /// <summary>Names in the order in which they arrived.</summary>
    public List<string> EventNames { get; } = [];

    /// <summary>The latest event of each name, with all that it tells.</summary>
    public Dictionary<string, JsonElement> Events { get; } = [];

    /// <summary>What makes each one unique.</summary>
    public List<string> EventStamps { get; } = [];

    public int ForgedRequests { get; private set; }

    /// <summary>Signature of the latest request.</summary>
    public string Signature { get; private set; } = "";

    public void Dispose() => Server.Dispose();

    string? Answer(HeardRequest request)
    {
        if (SpecialAnswer(request) is not "" and var trouble) return trouble;
        if (request.Path == "/prices") return LoopbackServer.MakeReply(Prices);
        Signature = request.Headers["Authorization"];
        if (Signature != Utils.GenerateHash(request.Body, Secret)) ForgedRequests++;
        if (request.Path == "/v2/events") Record(request.Body);
        return LoopbackServer.MakeReply(request.Path == "/v2/user/open" ? Greeting : "{}");
    }

    void Record(string body)
    {
        using var envelope = JsonDocument.Parse(body);
        using var payload = JsonDocument.Parse(envelope.RootElement.GetProperty("data").GetString()!);
        string name = payload.RootElement.GetProperty("eventName").GetString()!;
        EventNames.Add(name);
        Events[name] = payload.RootElement.Clone();
        EventStamps.Add($"{payload.RootElement.GetProperty("eventTimestamp")} {payload.RootElement.GetProperty("eventOrder")}");
    }
}
