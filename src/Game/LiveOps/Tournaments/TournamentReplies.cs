namespace _Game.Scripts;

/// <summary>Base of what the tournament service answers. A reply that doesn't claim success has failed.</summary>
public class BaseModel
{
    public bool success;

    /// <summary>Status code of HTTP unless the reply names one; 0 if there was no reply.</summary>
    public int statusCode;
}

public abstract class ListModel<T> : BaseModel
{
    public T[]? result;
}

public sealed class TournamentList : ListModel<TournamentModel>;

/// <summary>A tournament in the service's list; its times are local.</summary>
public sealed class TournamentModel
{
    public int id;
    public DateTime startTime;
    public DateTime endTime;
}

public sealed class AuthenticateModel : BaseModel
{
    public TokensModel? tokens;
}

/// <summary>The tokens that open the service. They are secrets: never logged.</summary>
public sealed class TokensModel : BaseModel
{
    public string? accessToken;
    public string? refreshToken;
}

public sealed class LeaderboardList : ListModel<RankModel>;

public sealed class UserRankModel : BaseModel
{
    public RankModel? result;
}

/// <summary>A row of the board. Its name comes from a stranger.</summary>
public sealed class RankModel
{
    public int rank;
    public int score;
    public string? userId;
    public string? username;
}
