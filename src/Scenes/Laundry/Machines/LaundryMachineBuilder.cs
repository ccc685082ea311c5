namespace Quenvar.SceneBuilders;

/// <summary>Builds the machines, and the rails that bring their work to the shelf.</summary>
static class LaundryMachineBuilder
{
    /// <summary>Where the buyer of a rail goes, seen from the table at its entry, to get out of its way.</summary>
    static readonly Vector3 StepAsidePlaceAtTable = new(0, 0, -1.65f);

    /// <summary>Adds the plan's machines, and returns each by its row in the table of buildings.</summary>
    public static Dictionary<BuildingItem, Machine> AddMachines(SceneObject laundry)
    {
        var machines = new Dictionary<BuildingItem, Machine>();
        foreach (var (item, place, build) in LaundryPlan.Machines)
        {
            var machine = build(item, place, 180, FindZonePlace(item), laundry);
            machine.inputStorage.RefuseCustomers();
            machine.outputStorage.RefuseCustomers();
            machine.AddStepAsidePlace(BuildingProps.StepAsidePlaceAtMachine);
            machines.Add(item, machine);
        }
        return machines;
    }

    /// <param name="laundry">The laundry, which holds the shelf, too.</param>
    /// <param name="item">The building of one of the plan's rails.</param>
    /// <param name="shelves">The shelf where the rail ends, and the part of it for stars.</param>
    /// <param name="room">The room that the rail opens with, unless it is the laundry itself.</param>
    public static MetalBar AddRail(SceneObject laundry, BuildingItem item, (OutputStorage Usual, OutputStorage Vip) shelves, SceneObject? room = null)
    {
        var (_, entry, path, posts) = LaundryPlan.Rails.First(planned => planned.Item == item);
        var parent = room ? room : laundry;
        var rail = RailProps.Add(
            item, parent.ToLocal(laundry.ToWorld(entry)), [.. path.Select(laundry.ToWorld)], posts, 180, FindZonePlace(item), parent);
        rail.inputStorage.RefuseCustomers();
        rail.isLastBar = true;
        (rail.lastStorage, rail.lastVipStorage) = shelves;
        rail.AddStepAsidePlace(StepAsidePlaceAtTable);
        return rail;
    }

    /// <summary>Where a building is bought: on the spot where it will stand, unless it is there from the start.</summary>
    static Vector3? FindZonePlace(BuildingItem item) => item.cost.amount == 0 && item.requires.Length == 0 ? null : Vector3.Zero;
}
