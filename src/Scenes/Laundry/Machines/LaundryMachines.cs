namespace Quenvar.Places;

/// <summary>The machines and the rails that bring their work to the shelf.</summary>
static class LaundryMachines
{
    /// <summary>Where whoever buys a table gets out of its way.</summary>
    static readonly Vector3 BeforeTable = new(0, 0, -1.65f);

    public static void AddMachines(SceneObject laundry)
    {
        foreach (var (item, place, build) in LaundryPlan.Machines)
        {
            var machine = build(item, place, 180, ZoneOf(item), laundry);
            machine.inputStorage.NotForCustomers();
            machine.outputStorage.NotForCustomers();
            machine.PutBuyer(BuildingProps.BeforeMachine);
        }
    }

    /// <param name="laundry">Holds the shelf, too.</param>
    /// <param name="item">One of the plan's rails.</param>
    /// <param name="shelf">Where it ends.</param>
    /// <param name="room">What it opens with, unless it is the laundry itself.</param>
    public static void AddRail(SceneObject laundry, BuildingItem item, OutputStorage shelf, SceneObject? room = null)
    {
        var (_, entry, way, posts) = LaundryPlan.Rails.First(rail => rail.Item == item);
        var parent = room ? room : laundry;
        var made = Rails.Add(
            item, parent.ToLocal(laundry.ToWorld(entry)), [.. way.Select(laundry.ToWorld)], posts, 180, ZoneOf(item), parent);
        made.inputStorage.NotForCustomers();
        made.isLastBar = true;
        made.lastStorage = shelf;
        made.PutBuyer(BeforeTable);
    }

    /// <summary>What isn't there from the start is bought on the spot where it will stand.</summary>
    static Vector3? ZoneOf(BuildingItem item) => item.cost.amount == 0 && item.requires.Length == 0 ? null : default(Vector3);
}
