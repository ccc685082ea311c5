/*
 * Carries the values of requests to the tournament service in records, with the score's mode
 * written as text in JSON.
 */
namespace _Game.Scripts;

public sealed record ListRequest(int pageSize);

public sealed record UserTokenRequest(string? userId, int tournamentId);

public sealed record SubmitScore(int score, ScoreType scoreType);

/// <summary>Whether points are added to the player's or take their place.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<ScoreType>))]
public enum ScoreType
{
    /// <summary>
    /// The attribute fixes the text in JSON, so renaming the member doesn't change it.
    /// </summary>
    [JsonStringEnumMemberName("add")] Add,
    [JsonStringEnumMemberName("replace")] Replace,
}

public sealed record ListLeaderboardRequest(int tournamentId, int limit, int offset);

public sealed record EditUserId(int tournamentId, string? userId, string newUserId);
