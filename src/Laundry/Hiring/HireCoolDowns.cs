namespace Quenvar.Laundry;

/// <summary>For how long nobody of a kind can be hired, as the configuration says and the player record remembers.</summary>
public static class HireCoolDowns
{
    /// <summary>When the running cool-down of a kind ends; null if the kind may be hired.</summary>
    public static DateTime? EndOf(string id)
    {
        if (Find(id) is not var (job, minutes)) return null;
        var end = job.GetCoolDownEnd(PersistManager.Instance);
        var longest = TimeSpan.FromMinutes(minutes.Max());
        return SavedWait.GetTimeLeft(end, longest) > TimeSpan.Zero ? end : null;
    }

    /// <summary>Starts the cool-down that follows this number of hires; false if the kind has none.</summary>
    public static bool Start(string id, int hireCount)
    {
        if (Find(id) is not var (job, minutes)) return false;
        int coolDown = minutes[Math.Clamp(hireCount, 1, minutes.Count) - 1];
        job.SetCoolDownEnd(PersistManager.Instance, Clock.Now.AddMinutes(coolDown));
        return true;
    }

    /// <summary>The job of a kind and its cool-downs in minutes, by number of hire. Null if it has none.</summary>
    static (LaundryJob Job, List<int> Minutes)? Find(string id)
    {
        var job = Array.Find(LaundryJobs.All, job => job.Kind.id == id);
        if (job is null || !LaundryRemoteConfig.Current.workerBuyCoolDowns.TryGetValue(id, out var minutes) || minutes.Count == 0) return null;
        return (job, minutes);
    }
}
