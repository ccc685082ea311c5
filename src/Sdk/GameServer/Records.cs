/*
 * Data objects for what a Nakama game server returns: leaderboards, tournaments, records,
 * notifications and the pages that carry them. Metadata and content arrive as JSON text, which a
 * TextMap parses once in the setter; properties such as GetTitle or AvatarUrl then look up single
 * entries in its map. Times stay as texts and are parsed whenever a date property is read.
 * Leaderboard and tournament pages share LeaderboardRecord for their entries.
 */
using System.Text.Json;
using ZandrelSDK;

namespace Nakama;

/// <summary>
/// Passed to INakamaAdapter.GetLeaderboardIdBy to choose a leaderboard.
/// </summary>
public enum LeaderboardType { Global, Weekly, Monthly }

/// <summary>What a player's metadata belongs to.</summary>
public enum MetadataType { Account, LeaderboardRecord, TournamentRecord }

/// <summary>
/// Negative and positive codes are both in use and zero has no name, so a Notification whose Code
/// was not set equals none of these.
/// </summary>
public enum NotificationCode
{
    YouBanned = -8, SocketClosed = -7, FriendJoinedGame = -6, FriendWantToJoinGroup = -5, GroupJoinRequestAccepted = -4,
    UserAcceptedFriendInvite = -3, UserSentFriendInvite = -2, UserWantsToChat = -1, Announcement = 1, EarnedReward = 2, TournamentEnd = 3,
}

/// <summary>A text of JSON that comes with a record, read as a map when it is set. One that can't be read changes nothing.</summary>
sealed class TextMap
{
    public string Text { get; private set; } = "";

    /// <summary>
    /// Filled only by Set, and null until a text has been read as a map; Find then answers null for
    /// any key.
    /// </summary>
    public IReadOnlyDictionary<string, object?>? Map { get; private set; }

    public void Set(string text)
    {
        // Stored before parsing, so Text returns exactly what was set even if no map comes of it.
        Text = text;
        // Empty text counts as no metadata: the parser is not called, nothing is logged and Map
        // stays as it was.
        if (text.Length == 0) return;
        // JSON that is not read as a map, such as a bare number, goes to the else branch. There
        // the exception is logged, not thrown, so the setter finishes, and the log line appears
        // only at the Debug level.
        if (CompactJson.Read(text) is IReadOnlyDictionary<string, object?> map) Map = map;
        else ZandrelLogger.LogException(new JsonException("The metadata of a record can't be read."));
    }

    /// <summary>Null if there is no such entry.</summary>
    public string? Find(string key) => Map?.GetValueOrDefault(key) is { } value ? Utils.InvariantCultureToString(value) : null;
}

/// <summary>A list of the best.</summary>
public sealed class Leaderboard
{
    readonly TextMap _metadata = new();

    public string Id { get; set; } = "";
    /// <summary>
    /// The getter returns the text as it was set, not one rebuilt from the map.
    /// </summary>
    public string Metadata { get => _metadata.Text; set => _metadata.Set(value); }
    public string CreateTime { get; set; } = "";
    public DateTime CreateDateUtc => Utils.Parse(CreateTime).ToUniversalTime();
    /// <summary>
    /// With the metadata {"title":"Cup"} this gives "Cup"; without that entry it gives null.
    /// </summary>
    public string? GetTitle => _metadata.Find("title");
    public string? GetDescription => _metadata.Find("description");
}

/// <summary>A player's place in a list. Rank and scores are texts.</summary>
public sealed class LeaderboardRecord
{
    readonly TextMap _metadata = new();

    public string CreateTime { get; set; } = "";
    public string ExpiryTime { get; set; } = "";
    public string LeaderboardId { get; set; } = "";
    public int MaxNumScore { get; set; }
    /// <summary>
    /// Gives the whole map, for entries that have no property of their own below.
    /// </summary>
    public IReadOnlyDictionary<string, object?>? MetadataDict => _metadata.Map;
    public string Metadata { get => _metadata.Text; set => _metadata.Set(value); }
    public int NumScore { get; set; }
    public string OwnerId { get; set; } = "";
    /// <summary>
    /// Being texts, rank and scores must be parsed before sorting: compared as text, "10" comes
    /// before "9".
    /// </summary>
    public string Rank { get; set; } = "";
    public string Score { get; set; } = "";
    public string Subscore { get; set; } = "";
    public string UpdateTime { get; set; } = "";
    public string Username { get; set; } = "";
    /// <summary>
    /// Profile details are read from the metadata, so Metadata must be set before these four give
    /// anything but null.
    /// </summary>
    public string? AvatarUrl => _metadata.Find("avatar_url");
    public string? Country => _metadata.Find("country");
    public string? Lang => _metadata.Find("lang");
    public string? DisplayName => _metadata.Find("display_name");
}

/// <summary>A message for the player.</summary>
public sealed class Notification
{
    readonly TextMap _content = new();

    public string Id { get; set; } = "";
    public NotificationCode Code { get; set; }
    public string Subject { get; set; } = "";
    public string SenderId { get; set; } = "";
    public bool Persistent { get; set; }
    public string CreateTime { get; set; } = "";
    /// <summary>
    /// Parsing happens here, on assignment, so reading BundleId or ContentDict repeatedly costs no
    /// further parsing.
    /// </summary>
    public string Content { get => _content.Text; set => _content.Set(value); }
    public IReadOnlyDictionary<string, object?>? ContentDict => _content.Map;
    public DateTime CreateUtcTime => Utils.Parse(CreateTime).ToUniversalTime();
    public string? BundleId => _content.Find("bundle_id");
}

/// <summary>A competition. Times are texts, spans seconds.</summary>
public sealed class Tournament
{
    public string Id { get; set; } = "";
    public bool Authoritative { get; set; }
    public bool CanEnter { get; set; }
    public int Category { get; set; }
    public string CreateTime { get; set; } = "";
    public string Description { get; set; } = "";
    public string Title { get; set; } = "";
    public int Duration { get; set; }
    public int EndActive { get; set; }
    public string EndTime { get; set; } = "";
    public int MaxNumScore { get; set; }
    public int MaxSize { get; set; }
    public int NextReset { get; set; }
    public int PrevReset { get; set; }
    public int Size { get; set; }
    public int StartActive { get; set; }
    public string StartTime { get; set; } = "";
    /// <summary>
    /// Converted to UTC at each read; EndDateUtc builds on it, so a start time that can't be parsed
    /// affects both.
    /// </summary>
    public DateTime StartDateUtc => Utils.Parse(StartTime).ToUniversalTime();
    /// <summary>
    /// Counted from the start and Duration, without looking at EndTime: a start at 10:00 with a
    /// Duration of 3600 ends at 11:00.
    /// </summary>
    public DateTime EndDateUtc => StartDateUtc.AddSeconds(Duration);
}

/// <summary>A page of lists of the best.</summary>
public sealed class LeaderboardList
{
    public string Cursor { get; set; } = "";
    /// <summary>
    /// Starts as an empty list, so a page without entries can be looped over without a null check.
    /// </summary>
    public List<Leaderboard> Leaderboards { get; set; } = [];
}

/// <summary>A page of places in a list of the best.</summary>
public sealed class LeaderboardRecordList
{
    public string NextCursor { get; set; } = "";
    public string PrevCursor { get; set; } = "";
    public string RankCount { get; set; } = "";
    /// <summary>
    /// Kept apart from Records: entries of the owners asked for through ownerIds, which need not be
    /// among this page's places.
    /// </summary>
    public List<LeaderboardRecord> OwnerRecords { get; set; } = [];
    public List<LeaderboardRecord> Records { get; set; } = [];
}

/// <summary>A page of competitions.</summary>
public sealed class TournamentList
{
    public string Cursor { get; set; } = "";
    public List<Tournament> Tournaments { get; set; } = [];
}

/// <summary>A page of places in a competition.</summary>
public sealed class TournamentRecordList
{
    public string NextCursor { get; set; } = "";
    public string PrevCursor { get; set; } = "";
    public string RankCount { get; set; } = "";
    /// <summary>
    /// Same record type as for leaderboards, so metadata lookups work alike for competitions.
    /// </summary>
    public List<LeaderboardRecord> OwnerRecords { get; set; } = [];
    public List<LeaderboardRecord> Records { get; set; } = [];
}

/// <summary>A page of messages.</summary>
public sealed class NotificationList
{
    public string CacheableCursor { get; set; } = "";
    public List<Notification> Notifications { get; set; } = [];
}
