/*
 * Contract for a game server behind the service layer: sign-in, the player's account,
 * leaderboards, tournaments and notifications. GetLeaderboardIdBy answers at once, while the other
 * methods return a task to be awaited. Lists come back as the page types of the Nakama namespace.
 */
using Nakama;
using ZandrelSDK.Core.RemoteConfig;
using LeaderboardList = Nakama.LeaderboardList;
using TournamentList = Nakama.TournamentList;

namespace ZandrelSDK;

/// <summary>A game server with lists of the best, competitions and messages. This program has none, so nobody fills the role.</summary>
public interface INakamaAdapter : IAdapter, IStarter<NakamaConfig>
{
    event Action<Notification>? OnReceivedNotification;

    /// <summary>
    /// Settable from outside, so callers can replace the user as well as read it.
    /// </summary>
    User User { get; set; }

    string DefaultLeaderboardId { get; }

    string GetLeaderboardIdBy(LeaderboardType type);

    Task AuthenticateIfRequired();

    Task<User> FetchUser();

    /// <summary>
    /// Metadata goes in as a map here, whereas records carry theirs as JSON text.
    /// </summary>
    Task UpdateUser(string username, string displayName, string avatarUrl, Dictionary<string, object?>? metadata = null);

    Task ConnectSocket();

    Task<LeaderboardList> GetLeaderboards(bool byCountry = false);

    /// <summary>
    /// To read on, pass the NextCursor of one page as the cursor of the next call; null begins at
    /// the first page.
    /// </summary>
    Task<LeaderboardRecordList> ListLeaderboardRecords(
        string leaderboardId, string[]? ownerIds = null, int? expiry = null, int limit = 100, string? cursor = null, bool byCountry = false);

    Task<LeaderboardRecordList> ListLeaderboardRecordsAroundMe(
        string leaderboardId, int? expiry = null, int limit = 100, string? cursor = null, bool byCountry = false);

    Task<LeaderboardRecord> SubmitScoreToLeaderboard(long score, long subScore = 0, Dictionary<string, object?>? metadata = null);

    Task<LeaderboardRecord> SubmitScoreToLeaderboard(
        string leaderboardId, long score, long subScore = 0, Dictionary<string, object?>? metadata = null);

    Task<TournamentList> GetTournaments(int? startTime = null, int? endTime = null, bool byCountry = false);

    /// <summary>
    /// Places in a tournament are LeaderboardRecord objects too, so code that shows a record serves
    /// both.
    /// </summary>
    Task<TournamentRecordList> ListTournamentRecords(
        string tournamentId, string[]? ownerIds = null, int? expiry = null, int limit = 100, string? cursor = null, bool byCountry = false);

    Task<TournamentRecordList> ListTournamentRecordsAroundMe(
        string tournamentId, int? expiry = null, int limit = 100, string? cursor = null, bool byCountry = false);

    Task<bool> JoinTournament(string tournamentId);

    Task<LeaderboardRecord> SubmitScoreToTournament(string tournamentId, long score, long subScore = 0, Dictionary<string, object?>? metadata = null);

    Task<NotificationList> ListNotifications(int limit = 100, string? cursor = null);

    Task DeleteNotifications(string[] notificationIds);
}
