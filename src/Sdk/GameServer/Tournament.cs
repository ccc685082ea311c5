/*
 * Holds the data of one tournament as plain settable values. Its start and end as UTC dates are
 * worked out anew at each read, so a changed StartTime or Duration shows at once.
 */
using ZandrelSDK;

namespace Nakama;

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
    public DateTime StartDateUtc => Utils.Parse(StartTime).ToUniversalTime();
    /// <summary>
    /// Counted from the start, without EndTime: a start at 10:00 UTC and a Duration of 3600 give
    /// 11:00 UTC.
    /// </summary>
    public DateTime EndDateUtc => StartDateUtc.AddSeconds(Duration);
}
