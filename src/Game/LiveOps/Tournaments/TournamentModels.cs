namespace _Game.Scripts;

/// <summary>Whether points are added to the player's or take their place.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<ScoreType>))]
public enum ScoreType
{
    [JsonStringEnumMemberName("add")] Add,
    [JsonStringEnumMemberName("replace")] Replace,
}

public sealed record UserTokenRequest(string? userId, int tournamentId);

public sealed record ListRequest(int pageSize);

public sealed record ListLeaderboardRequest(int tournamentId, int limit, int offset);

public sealed record SubmitScore(int score, ScoreType scoreType);

public sealed record EditUserId(int tournamentId, string? userId, string newUserId);

/// <summary>Base of what the tournament service answers. A reply that doesn't claim success has failed.</summary>
public class BaseModel
{
    public bool success;

    /// <summary>That of HTTP unless the reply names one; 0 if there was no reply.</summary>
    public int statusCode;
}

/// <summary>Secrets: never logged.</summary>
public sealed class TokensModel : BaseModel
{
    public string? accessToken;
    public string? refreshToken;
}

public sealed class AuthenticateModel : BaseModel
{
    public TokensModel? tokens;
}

public abstract class ListModel<T> : BaseModel
{
    public T[]? result;
}

public sealed class TournamentList : ListModel<TournamentModel>;

public sealed class LeaderboardList : ListModel<RankModel>;

public sealed class UserRankModel : BaseModel
{
    public RankModel? result;
}

/// <summary>A tournament in the service's list; its times are local.</summary>
public sealed class TournamentModel
{
    public int id;
    public DateTime startTime;
    public DateTime endTime;
}

/// <summary>A row of the board. Its name comes from a stranger.</summary>
public sealed class RankModel
{
    public int rank;
    public int score;
    public string? userId;
    public string? username;
}

/// <summary>Who the player is to the tournament service. The token is a secret.</summary>
public sealed class TournamentPlayer
{
    public string? userId;
    public string? username;
    public string? accessToken;
}
