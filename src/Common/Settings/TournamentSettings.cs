namespace Quenvar.Common;

/// <summary>The service behind tournaments. Without its address there are none. Tokens and the word are never logged.</summary>
public sealed class TournamentSettings
{
    /// <summary>Root address of the tournament service.</summary>
    public string Address { get; set; } = "";

    /// <summary>Web pages for joining and for a player's own profile.</summary>
    public string RegistrationPage { get; set; } = "";

    public string ProfilePage { get; set; } = "";

    public string StudioAccessToken { get; set; } = "";

    public string StudioRefreshToken { get; set; } = "";

    /// <summary>What the tournament service says when it is well.</summary>
    public string HealthWord { get; set; } = "";
}
