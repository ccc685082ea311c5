namespace Quenvar.Laundry;

/// <summary>For how long nobody of a kind can be hired, as the configuration says and the player record remembers.</summary>
public static class HireCoolDowns
{
    /// <summary>When the running cool-down of a kind ends; null if the kind may be hired.</summary>
    public static DateTime? EndOf(string id) =>
        Find(id) is var (job, minutes) && job.GetCoolDownEnd(PersistManager.Instance) is var end
            && SavedWait.GetTimeLeft(end, TimeSpan.FromMinutes(minutes.Max())) > TimeSpan.Zero ? end : null;

    /// <summary>Starts the cool-down that follows this number of hires; false if the kind has none.</summary>
    public static bool Start(string id, int hireCount)
    {
        if (Find(id) is not var (job, minutes)) return false;
        job.SetCoolDownEnd(PersistManager.Instance, Clock.Now.AddMinutes(minutes[Math.Clamp(hireCount, 1, minutes.Count) - 1]));
        return true;
    }

    static (LaundryJob Job, List<int> Minutes)? Find(string id) =>
        Array.Find(LaundryJobs.All, job => job.Kind.id == id) is { } job
            && LaundryRemoteConfig.Current.workerBuyCoolDowns.TryGetValue(id, out var minutes) && minutes.Count > 0 ? (job, minutes) : null;
}
