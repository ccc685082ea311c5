using _Game.Scripts;

namespace Quenvar.Playthrough;

/// <summary>Counts what has been taken out of each machine and station of a business, whoever works there.</summary>
sealed class MachineLedger
{
    const int FramesBetweenSearches = 30;

    readonly Dictionary<BuildingItem, int> _taken = [];
    Building? _anyMachine;

    /// <inheritdoc cref="WorkWatch.Update"/>
    public IEnumerable<(BuildingItem Place, int Done)> Work => _taken.Select(static machine => (machine.Key, machine.Value));

    /// <summary>Called once a frame. Each time that the player comes back the machines are new ones.</summary>
    public void Update()
    {
        if (_anyMachine || Clock.Frame % FramesBetweenSearches != 0) return;
        foreach (var building in Scenes.FindAll<Building>(includesInactive: true))
        {
            var output = building switch
            {
                Crafter machine => machine.outputStorage,
                CarpetHolder station => station.outputStorage,
                _ => null,
            };
            if (!output) continue;
            _anyMachine = building;
            _taken.TryAdd(building.buildingItem, 0);
            output.onTakeItem.Add(_ => _taken[building.buildingItem]++);
        }
    }
}
