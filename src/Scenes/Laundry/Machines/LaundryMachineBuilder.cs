namespace Quenvar.SceneBuilders;

/// <summary>Builds the machines, and the rails that bring their work to the shelf.</summary>
static class LaundryMachineBuilder
{
    /// <summary>Where the buyer of a rail goes, seen from the table at its entry, to get out of its way.</summary>
    static readonly Vector3 StepAsidePlaceAtTable = new(0, 0, -1.65f);

    public static void AddMachines(SceneObject laundry)
    {
        foreach (var (item, place, build) in LaundryPlan.Machines)
        {
            var machine = build(item, place, 180, FindZonePlace(item), laundry);
            machine.inputStorage.RefuseCustomers();
            machine.outputStorage.RefuseCustomers();
            machine.AddStepAsidePlace(BuildingProps.StepAsidePlaceAtMachine);
        }
    }

    /// <param name="laundry">The laundry, which holds the shelf, too.</param>
    /// <param name="item">The building of one of the plan's rails.</param>
    /// <param name="shelf">The shelf where the rail ends.</param>
    /// <param name="room">The room that the rail opens with, unless it is the laundry itself.</param>
    public static void AddRail(SceneObject laundry, BuildingItem item, OutputStorage shelf, SceneObject? room = null)
    {
        var (_, entry, path, posts) = LaundryPlan.Rails.First(rail => rail.Item == item);
        var parent = room ? room : laundry;
        var made = RailProps.Add(
            item, parent.ToLocal(laundry.ToWorld(entry)), [.. path.Select(laundry.ToWorld)], posts, 180, FindZonePlace(item), parent);
        made.inputStorage.RefuseCustomers();
        made.isLastBar = true;
        made.lastStorage = shelf;
        made.AddStepAsidePlace(StepAsidePlaceAtTable);
    }

    /// <summary>Where a building is bought: on the spot where it will stand, unless it is there from the start.</summary>
    static Vector3? FindZonePlace(BuildingItem item) => item.cost.amount == 0 && item.requires.Length == 0 ? null : default(Vector3);
}
