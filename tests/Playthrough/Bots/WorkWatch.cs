namespace Quenvar.Playthrough;

/// <summary>
/// Logs an error, which makes the run fail, once a machine, station or bay that is open brings nothing for long while people work. Many a visit is
/// shorter than that, so its rest is kept from one to the next.
/// </summary>
/// <param name="maxRestMinutes">Twice as long as machines and bays rest while all is well. Somebody always waits for each of them.</param>
sealed class WorkWatch(double maxRestMinutes = 4)
{
    readonly Dictionary<BuildingItem, (int Done, double RestSeconds)> _places = [];

    /// <summary>Called once a frame while somebody works.</summary>
    /// <param name="work">Each place of a business where work is done, and how much has been done there. New books begin at 0 again.</param>
    public void Update(IEnumerable<(BuildingItem Place, int Done)> work)
    {
        foreach (var (place, done) in work)
        {
            if (!BuildingUniqueKeyConnection.IsBuildingUnlocked(place.id)) continue;
            var (doneBefore, restSeconds) = _places.GetValueOrDefault(place);
            restSeconds = done <= doneBefore ? restSeconds + Clock.Delta : 0;
            if (restSeconds > maxRestMinutes * 60)
            {
                Log.Error($"{place.title} ({place.id}) has brought nothing in {maxRestMinutes} minutes of work.");
                restSeconds = 0;
            }
            _places[place] = (done, restSeconds);
        }
    }
}
