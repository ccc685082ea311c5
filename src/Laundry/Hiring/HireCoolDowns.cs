namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>For how long nobody of a kind can be hired, as the configuration says and the player record remembers.</summary>
public static class HireCoolDowns
{
    /// <summary>When the running one ends; none if the kind may be hired.</summary>
    public static DateTime? EndOf(string id) =>
        MinutesOf(id) is { } minutes && EndTime(id) is { } end && SavedWait.Left(end, TimeSpan.FromMinutes(minutes.Max())) > TimeSpan.Zero
            ? end : null;

    /// <summary>Starts the one that follows this number of hires; false if the kind has none.</summary>
    public static bool Start(string id, int hired)
    {
        if (MinutesOf(id) is not { } minutes || EndTime(id) is null) return false;
        var end = Clock.Now.AddMinutes(minutes[Math.Clamp(hired, 1, minutes.Count) - 1]);
        if (id == "worker_clean") PersistManager.Instance.CleanWorkerCdEndTime = end;
        else if (id == "worker_dirty") PersistManager.Instance.DirtyWorkerCdEndTime = end;
        else PersistManager.Instance.ShoeWorkerCdEndTime = end;
        return true;
    }

    static List<int>? MinutesOf(string id) =>
        GameManager.configs.workerBuyCoolDowns.TryGetValue(id, out var minutes) && minutes.Count > 0 ? minutes : null;

    static DateTime? EndTime(string id) => id switch
    {
        "worker_clean" => PersistManager.Instance.CleanWorkerCdEndTime,
        "worker_dirty" => PersistManager.Instance.DirtyWorkerCdEndTime,
        "worker_shoe" => PersistManager.Instance.ShoeWorkerCdEndTime,
        _ => null,
    };
}
