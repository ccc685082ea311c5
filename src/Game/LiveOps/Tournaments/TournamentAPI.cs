using System.Text.Json;
using ZandrelSDK;

namespace _Game.Scripts;

/// <summary>What the tournament service can be asked for.</summary>
public enum RequestPath
{
    Health, RefreshToken, GetUserToken, ListTournaments, JoinTournament, SubmitScore, ListLeaderboard, GetUserLeaderboard, EditUserId,
}

public enum RequestMethod { Get, Post, Put }

/// <summary>
/// Talks to the tournament service and remembers who the player is to it.
/// Everything is called and answered on the main thread. A request that fails, for whatever reason, is answered with a model without success.
/// </summary>
public static class TournamentAPI
{
    const string PlayerKey = "TournamentPlayerSaveKey", PlayersTournamentKey = "TournamentPlayerTournamentId";
    const int UnauthorizedStatus = 401, MinServerFailureStatus = 500, MaxListedTournaments = 10, MaxBoardRows = 6;

    static readonly Dictionary<RequestPath, string> Paths = new()
    {
        [RequestPath.Health] = "/health",
        [RequestPath.RefreshToken] = "/authenticate/refresh",
        [RequestPath.GetUserToken] = "/authenticate/user/token",
        [RequestPath.ListTournaments] = "/tournament/list",
        [RequestPath.JoinTournament] = "/tournament/join",
        [RequestPath.SubmitScore] = "/tournament/submit_score",
        [RequestPath.ListLeaderboard] = "/tournament/leaderboard",
        [RequestPath.GetUserLeaderboard] = "/tournament/leaderboard/user",
        [RequestPath.EditUserId] = "/tournament/user_id/edit",
    };

    static readonly JsonSerializerOptions JsonSerializerSettings = new(ConfigurationJson.Options)
    {
        DefaultIgnoreCondition = System.Text.Json.Serialization.JsonIgnoreCondition.Never,
    };

    static int s_tournamentId;
    static TokensModel? s_studioTokenModel;
    static TournamentPlayer? s_player;

    static TournamentAPI()
    {
        Reset();
        Statics.OnReset(Reset);
    }

    /// <summary>Whether there is a tournament service to ask.</summary>
    public static bool IsAvailable => RootAddress.Length > 0;

    /// <summary>Whether the tournament is the practice cup, in which the others on the board are no people.</summary>
    public static bool IsPractice => Service.Address.Length == 0 && OutsideServices.Current.PracticeCup is not null;

    /// <summary>Whether there is a page where the player can register.</summary>
    public static bool HasRegistration => RegistrationPage.Length > 0;

    public static TournamentPlayer TournamentPlayer => s_player ??= LoadModelData<TournamentPlayer>(PlayerKey) ?? new();

    /// <summary>Address of the page where the player registers. Belongs to him alone: never logged.</summary>
    public static string WebviewRegisterFormUrl =>
        $"{RegistrationPage}?tournament_id={s_tournamentId}&user_id={Escape(TournamentPlayer.userId)}&username={Escape(TournamentPlayer.username)}";

    static TournamentSettings Service => Settings.Current.Tournament;

    static string RootAddress => IsPractice ? PracticeCup.Address : Service.Address;

    static string RegistrationPage => IsPractice ? PracticeCup.JoinPage : Service.RegistrationPage;

    static TokensModel StudioTokens =>
        s_studioTokenModel ??= new() { accessToken = Service.StudioAccessToken, refreshToken = Service.StudioRefreshToken };

    public static async Task<bool> CheckApiHealth() => (await Request<BaseModel>(RequestPath.Health, RequestMethod.Get)).success;

    /// <summary>Asks the service for new tokens of the game. They hold for this run: the next one begins with those of the settings.</summary>
    public static async Task<string?> RefreshToken()
    {
        var reply = await Request<TokensModel>(RequestPath.RefreshToken, RequestMethod.Get);
        if (reply.success) s_studioTokenModel = reply;
        return StudioTokens.refreshToken;
    }

    /// <summary>Whether the player takes part. The service is only asked while he holds no token.</summary>
    public static async Task<bool> IsPlayerRegistered() =>
        !string.IsNullOrEmpty(TournamentPlayer.accessToken) || (await AskForPlayerToken()).success;

    public static Task<TournamentList> ListTournaments() =>
        Request<TournamentList>(RequestPath.ListTournaments, RequestMethod.Post, new ListRequest(MaxListedTournaments));

    /// <summary>The tournament that the configuration names; null if it isn't listed or nothing could be learnt.</summary>
    public static async Task<TournamentModel?> GetCurrentTournament()
    {
        var list = await ListTournaments();
        return list.success ? list.result?.FirstOrDefault(tournament => tournament?.id == s_tournamentId) : null;
    }

    public static async Task<bool> JoinTournament() => (await RequestAsPlayer<BaseModel>(RequestPath.JoinTournament, RequestMethod.Put)).success;

    public static async Task<bool> SubmitScore(int score, ScoreType scoreType) =>
        (await RequestAsPlayer<BaseModel>(RequestPath.SubmitScore, RequestMethod.Put, new SubmitScore(score, scoreType))).success;

    public static Task<LeaderboardList> ListLeaderboard() =>
        Request<LeaderboardList>(RequestPath.ListLeaderboard, RequestMethod.Post, new ListLeaderboardRequest(s_tournamentId, MaxBoardRows, 0));

    /// <summary>The player's own row of the board.</summary>
    public static Task<UserRankModel> GetUserLeaderboard() => RequestAsPlayer<UserRankModel>(RequestPath.GetUserLeaderboard, RequestMethod.Post);

    public static async Task<bool> EditUserId(string? oldId, string newId) =>
        (await Request<BaseModel>(RequestPath.EditUserId, RequestMethod.Put, new EditUserId(s_tournamentId, oldId, newId))).success;

    /// <summary>Gives the player the id that the rest of the game knows him by, also at the service.</summary>
    public static async Task SetPlayerId()
    {
        string id = Zandrel.ZandrelId;
        string? known = TournamentPlayer.userId;
        if (string.IsNullOrEmpty(known))
        {
            if (id.Length == 0) TournamentReports.SendFailedId();
            KeepPlayerId(id.Length > 0 ? id : Zandrel.ClientId);
            return;
        }
        if (id.Length == 0 || id == known) return;
        if (!await IsPlayerRegistered())
        {
            KeepPlayerId(id);
            return;
        }
        TournamentReports.TrySendConflict();
        if (!LaundryRemoteConfig.Current.isVistrelEditUserIdActive) return;
        if (await EditUserId(known, id)) KeepPlayerId(id);
        else TournamentReports.SendFailedEdit(known, id);
    }

    public static void SetStudioAccessToken(string token) => StudioTokens.accessToken = token;

    /// <summary>
    /// Chooses the tournament. What the player holds from another one, his right to take part and his points,
    /// is dropped, as it is worth nothing here.
    /// </summary>
    public static void SetTournamentId(int id)
    {
        s_tournamentId = id;
        if (Preferences.GetInt(PlayersTournamentKey, id) == id) return;
        Preferences.Delete(PlayersTournamentKey);
        Preferences.Delete(TournamentManager.ScoreKey);
        TournamentPlayer.accessToken = null;
        SavePlayer();
    }

    public static void SetPlayerUsername(string name)
    {
        TournamentPlayer.username = name;
        SavePlayer();
    }

    /// <summary>Leads the player to the page where he registers. The practice cup needs none.</summary>
    public static void OpenRegistration()
    {
        if (IsPractice) Web.Send(new("GET", WebviewRegisterFormUrl), _ => { });
        else App.OpenAddress(WebviewRegisterFormUrl);
    }

    public static void SaveModelData(string key, string json)
    {
        Preferences.SetText(key, json);
        Preferences.Flush();
    }

    /// <summary>Loads something that was kept as JSON; null if there is nothing that can be read.</summary>
    public static T? LoadModelData<T>(string key) where T : class
    {
        try { return Preferences.GetText(key) is { Length: > 0 } text ? JsonSerializer.Deserialize<T>(text, JsonSerializerSettings) : null; }
        catch (JsonException)
        {
            Log.Warning($"What is kept under {key} can't be read.");
            return null;
        }
    }

    public static async Task<T> Request<T>(RequestPath path, RequestMethod method, object? payload = null) where T : BaseModel, new()
    {
        var answer = new TaskCompletionSource<WebReply>();
        Web.Send(new($"{method}".ToUpperInvariant(), RootAddress + Paths[path])
        {
            // The request names its content type only if it has a body, so an empty one goes along.
            Body = payload is null ? "" : JsonSerializer.Serialize(payload, JsonSerializerSettings),
            Headers = [("Accept", "application/json"), ("Authorization", $"Bearer {TokenFor(path)}")],
        }, answer.SetResult);
        var reply = await answer.Task;
        try
        {
            if (reply.IsSuccess && JsonSerializer.Deserialize<T>(reply.Text, JsonSerializerSettings) is { } model)
            {
                if (model.statusCode == 0) model.statusCode = reply.Status;
                return model;
            }
        }
        catch (JsonException)
        {
            Log.Warning($"The answer to {path} can't be read.");
        }
        return new() { statusCode = reply.Status };
    }

    /// <summary>
    /// Sends a request in the player's name. A token that the service no longer takes is replaced once.
    /// If nothing can be learnt about a new one, the player still takes part and his points wait.
    /// </summary>
    static async Task<T> RequestAsPlayer<T>(RequestPath path, RequestMethod method, object? payload = null) where T : BaseModel, new()
    {
        string? token = TournamentPlayer.accessToken;
        var reply = await Request<T>(path, method, payload);
        if (reply.statusCode != UnauthorizedStatus) return reply;
        if (TournamentPlayer.accessToken == token && await AskForPlayerToken() is { success: false } refusal)
        {
            if (refusal.statusCode is > 0 and < MinServerFailureStatus) TournamentPlayer.accessToken = null;
            return reply;
        }
        return await Request<T>(path, method, payload);
    }

    static async Task<AuthenticateModel> AskForPlayerToken()
    {
        int tournament = s_tournamentId;
        var question = new UserTokenRequest(TournamentPlayer.userId, tournament);
        var reply = await Request<AuthenticateModel>(RequestPath.GetUserToken, RequestMethod.Post, question);
        if (!reply.success) return reply;
        TournamentPlayer.accessToken = reply.tokens?.accessToken;
        Preferences.SetInt(PlayersTournamentKey, tournament);
        SavePlayer();
        return reply;
    }

    static string? TokenFor(RequestPath path) => path switch
    {
        RequestPath.Health => Service.HealthWord,
        RequestPath.RefreshToken => StudioTokens.refreshToken,
        RequestPath.JoinTournament or RequestPath.SubmitScore or RequestPath.GetUserLeaderboard => TournamentPlayer.accessToken,
        _ => StudioTokens.accessToken,
    };

    static void KeepPlayerId(string id)
    {
        TournamentPlayer.userId = id;
        SavePlayer();
    }

    static void SavePlayer() => SaveModelData(PlayerKey, JsonSerializer.Serialize(TournamentPlayer, JsonSerializerSettings));

    static string Escape(string? text) => Uri.EscapeDataString(text ?? "");

    static void Reset()
    {
        s_tournamentId = new PlovikStudio.RemoteConfigs.LaundryRemoteConfig().tournamentId;
        s_studioTokenModel = null;
        s_player = null;
    }
}
