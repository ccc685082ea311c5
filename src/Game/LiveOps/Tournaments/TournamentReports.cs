using ZandrelSDK;

namespace Quenvar.Game;

/// <summary>What analytics hears of tournaments and of the ids that the player has there and elsewhere.</summary>
static class TournamentReports
{
    const string ConflictKey = "isEventSent", PlayerDataKey = "isEventSent2";

    static TournamentPlayer Player => TournamentAPI.TournamentPlayer;

    /// <summary>Reports who the player is in the tournament, once for an installation.</summary>
    public static void TrySendPlayerData() => TrySendOnce(PlayerDataKey, "tournament_player_data", new()
    {
        ["user_name"] = Player.username, ["real_zandrel_id"] = Zandrel.ZandrelId, ["vistrel_zandrel_id"] = Player.userId,
        ["idfv"] = Zandrel.VendorId, ["idfa"] = Zandrel.GetAdvertisementId(),
    });

    /// <summary>Reports that the tournament service knows the player by another id, once for an installation.</summary>
    public static void TrySendConflict() => TrySendOnce(ConflictKey, "zandrel_conflict", new()
    {
        ["user_name"] = Player.username, ["real_zandrel_id"] = Zandrel.ZandrelId, ["vistrel_zandrel_id"] = Player.userId,
        ["zandrel_client_id"] = Zandrel.ClientId,
    });

    /// <summary>Reports that there is no id for the player at all.</summary>
    public static void SendFailedId() =>
        Send("zandrel_failed", new() { ["idfv"] = Zandrel.VendorId, ["idfa"] = Zandrel.GetAdvertisementId() });

    public static void SendFailedEdit(string oldId, string newId) => Send("vistrel_edit_user_id_failed", new()
    {
        ["old_id"] = oldId,
        ["new_id"] = newId,
        ["client_id"] = Zandrel.ClientId,
        ["idfv"] = Zandrel.VendorId,
        ["idfa"] = Zandrel.GetAdvertisementId(),
    });

    public static void SendScore(int score) =>
        Send("submit_tournament_score", new() { ["user_id"] = Player.userId, ["score"] = score, ["status"] = true });

    static void TrySendOnce(string flag, string name, Dictionary<string, object?> parameters)
    {
        if (Preferences.GetInt(flag) != 0) return;
        Preferences.SetInt(flag, 1);
        Preferences.Flush();
        Send(name, parameters);
    }

    static void Send(string name, Dictionary<string, object?> parameters) => AnalyticsManager.Instance.SendEvent(name, parameters);
}
