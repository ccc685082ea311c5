namespace PlovikStudio.RemoteConfigs;

// Tournaments.
public partial class LaundryRemoteConfig
{
    /// <summary>Tournaments are on.</summary>
    [JsonPropertyName("is_vistrel_active")] public bool isVistrelActive;

    /// <summary>Seconds from the end of the tutorial to the introduction of tournaments.</summary>
    [JsonPropertyName("vistrel_first_show_delay")] public int vistrelFirstShowDelay = 3;

    /// <summary>The tournament that runs.</summary>
    [JsonPropertyName("tournament_id")] public int tournamentId = 25;

    /// <summary>Days after its date when a tournament counts as over.</summary>
    [JsonPropertyName("tournament_offset_date")] public int tournamentOffsetDate = 14;

    /// <summary>Opens the tournament service. A setting fills it; it is never logged.</summary>
    [JsonPropertyName("vistrel_studio_access_token")] public string studioAccessToken = "";

    /// <summary>The service learns of the player's new id.</summary>
    [JsonPropertyName("is_vistrel_edit_user_id_active")] public bool isVistrelEditUserIdActive = true;

    /// <summary>Seconds between two requests: scores, leaderboard, panel to join.</summary>
    [JsonPropertyName("tournament_submit_score_api_request_frequency")] public int tournamentSubmitScoreApiRequestFrequency = 5;
    [JsonPropertyName("tournament_leaderboard_api_request_frequency")] public int tournamentLeaderboardApiRequestFrequency = 4;
    [JsonPropertyName("tournament_join_panel_api_request_frequency")] public float tournamentJoinPanelApiRequestFrequency = 1;
}
