namespace Quenvar.Playthrough;

/// <summary>
/// Logs an error, which makes the run fail, once a kind of work brings nothing for long although it is open and somebody works. Many a visit is
/// shorter than that, so it is kept from one to the next.
/// </summary>
sealed class WorkWatch
{
    const double LongestRestSeconds = 10 * 60;

    readonly Dictionary<BuildingItem, (int Done, double RestSeconds)> _kinds = [];

    /// <summary>Called once a frame while somebody works.</summary>
    /// <param name="work">Each kind of work that a business has: the building that opens it, and how much has been done there.</param>
    public void Update((BuildingItem Place, int Done)[] work)
    {
        foreach (var (place, done) in work)
        {
            if (!BuildingUniqueKeyConnection.IsBuildingUnlocked(place.id)) continue;
            var (doneBefore, restSeconds) = _kinds.GetValueOrDefault(place);
            restSeconds = done == doneBefore ? restSeconds + Clock.Delta : 0;
            if (restSeconds > LongestRestSeconds)
            {
                Log.Error($"{place.title} ({place.id}) has brought nothing in {LongestRestSeconds / 60} minutes of work.");
                restSeconds = 0;
            }
            _kinds[place] = (done, restSeconds);
        }
    }
}
