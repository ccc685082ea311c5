namespace _Game.Scripts;

/// <summary>Who the player is to the tournament service. The token is a secret.</summary>
public sealed class TournamentPlayer
{
    public string? userId;
    public string? username;
    public string? accessToken;
}
