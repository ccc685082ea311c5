/*
 * Answers the game's requests for leaderboards, tournaments, profile and notifications from data
 * held in memory, without a network. Reads pass their result to Answer, which completes a task
 * after a real-time delay. Changes go through RecordDeed, which notes a line in Deeds and then
 * waits just as long. They leave the data alone, so a submitted score doesn't show in the ranks
 * and a deleted notification is listed again. Notifications that come unasked are raised through
 * Send.
 */
using Nakama;
using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;
using LeaderboardList = Nakama.LeaderboardList;
using TournamentList = Nakama.TournamentList;

namespace Quenvar.Playthrough;

/// <summary>Takes the part of a game server: a few lists, a moment for each answer, and a record of what it was asked to do.</summary>
sealed class GameServerStandIn : BaseAdapter<GameServerStandIn>, INakamaAdapter
{
    const float AnswerDelay = 0.3f;
    const int WeekSeconds = 7 * 24 * 60 * 60;

    /// <summary>
    /// The order is the ranking, best first, and the index also picks the picture. Lena, the user's
    /// display name, comes last and so has rank 12.
    /// </summary>
    static readonly string[] Players = ["Ada", "Bruno", "Carla", "Dmitri", "Emine", "Farid", "Greta", "Hugo", "Ines", "Jonas", "Kofi", "Lena"];

    public event Action<Notification>? OnReceivedNotification;

    public override int Order => 5;

    /// <summary>
    /// UpdateUser doesn't touch this, so FetchUser goes on giving the same user until someone sets
    /// another.
    /// </summary>
    public User User { get; set; } =
        new("player-7", "washer", "this computer", "en", "DE", "UTC") { DisplayName = "Lena", AvatarUrl = AvatarAddress(1) };

    public string DefaultLeaderboardId => "all_time";

    /// <summary>What was changed here, in order.</summary>
    public List<string> Deeds { get; } = [];

    protected override Tag Tag => Tag.ZandrelNakama;

    /// <summary>The address of a player's picture.</summary>
    public static string AvatarAddress(int number) => $"https://pictures.invalid/{number}.png";

    public void StartWith(NakamaConfig config) { }

    public void Send(Notification notification) => OnReceivedNotification.Raise(notification);

    /// <summary>
    /// Apart from the global type, the id is the enum member's name in lower case, so a member
    /// named Weekly leads to "weekly". Ids in GetLeaderboards have to match these names.
    /// </summary>
    public string GetLeaderboardIdBy(LeaderboardType type) => type == LeaderboardType.Global ? DefaultLeaderboardId : $"{type}".ToLowerInvariant();

    public Task AuthenticateIfRequired() => Task.CompletedTask;

    public Task<User> FetchUser() => Answer(User);

    public Task ConnectSocket() => Task.CompletedTask;

    /// <summary>
    /// Notes the display name only. The other arguments are dropped.
    /// </summary>
    public Task UpdateUser(string username, string displayName, string avatarUrl, Dictionary<string, object?>? metadata = null) =>
        RecordDeed($"profile {displayName}");

    public Task<LeaderboardList> GetLeaderboards(bool byCountry = false) => Answer(new LeaderboardList
    {
        Leaderboards =
        [
            MakeList("all_time", "Best of all time", "Who has washed the most since the first shirt"),
            MakeList("weekly", "This week", "Starts anew every Monday"),
            MakeList("monthly", "This month", "Starts anew on the first"),
        ],
    });

    /// <summary>
    /// Each list's next cursor is its own id. A null or empty cursor, or "weekly" for "weekly",
    /// gives the same twelve records again, so the pages never run out. A cursor carried over from
    /// another list throws during the call itself, before there is a task. Owners, expiry and limit
    /// have no effect.
    /// </summary>
    public Task<LeaderboardRecordList> ListLeaderboardRecords(string leaderboardId, string[]? ownerIds = null, int? expiry = null, int limit = 100,
        string? cursor = null, bool byCountry = false) => string.IsNullOrEmpty(cursor) || cursor == leaderboardId
        ? Answer(new LeaderboardRecordList { Records = MakeRanks(leaderboardId), NextCursor = leaderboardId })
        : throw new ArgumentException($"There is no page {cursor} of {leaderboardId}.");

    public Task<LeaderboardRecordList> ListLeaderboardRecordsAroundMe(string leaderboardId, int? expiry = null, int limit = 100,
        string? cursor = null, bool byCountry = false) => ListLeaderboardRecords(leaderboardId, null, expiry, limit, cursor, byCountry);

    public Task<LeaderboardRecord> SubmitScoreToLeaderboard(long score, long subScore = 0, Dictionary<string, object?>? metadata = null) =>
        SubmitScoreToLeaderboard(DefaultLeaderboardId, score, subScore, metadata);

    public async Task<LeaderboardRecord> SubmitScoreToLeaderboard(string leaderboardId, long score, long subScore = 0,
        Dictionary<string, object?>? metadata = null)
    {
        // The deed is in Deeds before the first wait, so callers can see it as soon as the call
        // returns its task.
        await RecordDeed($"score {score} in {leaderboardId}");
        return new() { LeaderboardId = leaderboardId, Score = $"{score}" };
    }

    /// <summary>
    /// One tournament can be entered; the other leaves CanEnter unset, which gives the screen both
    /// cases to show.
    /// </summary>
    public Task<TournamentList> GetTournaments(int? startTime = null, int? endTime = null, bool byCountry = false) => Answer(new TournamentList
    {
        Tournaments =
        [
            new()
            {
                Id = "spring", Title = "Spring cleaning", Description = "Everything must shine", CanEnter = true,
                StartTime = "2026-03-01", Duration = WeekSeconds,
            },
            new() { Id = "winter", Title = "Winter wool", Description = "It is over", StartTime = "2026-01-10", Duration = WeekSeconds },
        ],
    });

    /// <summary>
    /// Gives no next cursor and ignores the one it gets, so unlike a leaderboard a tournament has a
    /// single page.
    /// </summary>
    public Task<TournamentRecordList> ListTournamentRecords(string tournamentId, string[]? ownerIds = null, int? expiry = null, int limit = 100,
        string? cursor = null, bool byCountry = false) => Answer(new TournamentRecordList { Records = MakeRanks(tournamentId) });

    public Task<TournamentRecordList> ListTournamentRecordsAroundMe(string tournamentId, int? expiry = null, int limit = 100, string? cursor = null,
        bool byCountry = false) => ListTournamentRecords(tournamentId, null, expiry, limit, cursor, byCountry);

    public async Task<bool> JoinTournament(string tournamentId)
    {
        await RecordDeed($"join {tournamentId}");
        return true;
    }

    /// <summary>
    /// Shares the path of the leaderboards, so 50 points for "spring" are noted as "score 50 in
    /// spring".
    /// </summary>
    public Task<LeaderboardRecord> SubmitScoreToTournament(string tournamentId, long score, long subScore = 0,
        Dictionary<string, object?>? metadata = null) => SubmitScoreToLeaderboard(tournamentId, score, subScore, metadata);

    /// <summary>
    /// Times are counted back from now, so the notifications are five minutes and three days old
    /// whenever the run takes place.
    /// </summary>
    public Task<NotificationList> ListNotifications(int limit = 100, string? cursor = null) => Answer(new NotificationList
    {
        Notifications =
        [
            new() { Id = "n1", Subject = "You have won 20 coins", CreateTime = $"{Clock.Now.AddMinutes(-5):s}" },
            new() { Id = "n2", Subject = "Spring cleaning has begun", CreateTime = $"{Clock.Now.AddDays(-3):s}" },
        ],
    });

    public Task DeleteNotifications(string[] notificationIds) => RecordDeed($"delete {string.Join(' ', notificationIds)}");

    protected override void StartService() => InvokeOnInitialized(success: true, "");

    /// <summary>
    /// In these raw strings a double brace inserts a value and a single one belongs to the JSON.
    /// Values go in unescaped, so titles and descriptions must not contain quotes or backslashes.
    /// </summary>
    static Leaderboard MakeList(string id, string title, string description) =>
        new() { Id = id, CreateTime = "2026-01-05", Metadata = $$"""{ "title": "{{title}}", "description": "{{description}}" }""" };

    /// <summary>
    /// Scores fall by 120 a rank, plus the length of the id: "weekly" runs from 12 * 120 + 6 = 1446
    /// down to 126. The players at index 3, 7 and 11 get the text "null" as their picture's
    /// address; the others share numbers 0 to 5, for which SampleBot registers pictures.
    /// </summary>
    static List<LeaderboardRecord> MakeRanks(string id) => [.. Players.Select((player, i) => new LeaderboardRecord
    {
        LeaderboardId = id, Rank = $"{i + 1}", Score = $"{(Players.Length - i) * 120 + id.Length}",
        Metadata = $$"""{ "display_name": "{{player}}", "avatar_url": "{{(i % 4 == 3 ? "null" : AvatarAddress(i % 6))}}" }""",
    })];

    async Task RecordDeed(string deed)
    {
        Deeds.Add(deed);
        await Answer(true);
    }

    static Task<T> Answer<T>(T answer)
    {
        var done = new TaskCompletionSource<T>();
        // The task stays open until Later calls back, and code awaiting it may run on inside
        // SetResult.
        Later.InRealTime(AnswerDelay, () => done.SetResult(answer));
        return done.Task;
    }
}
