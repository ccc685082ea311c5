/*
 * Places the washing machines and the rails from the lists in LaundryPlan. Both kinds are closed
 * to customers, and both go through StandAside, which needs the finished building to see whether
 * it has a drop zone.
 */
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>The machines and the rails that bring their work to the shelf.</summary>
static class LaundryMachines
{
    static readonly Vector3 StepAside = new(1.6f, 0, -1.65f);

    public static List<WashMachine> AddMachines()
    {
        var machines = new List<WashMachine>();
        // The plan's order becomes the list's order, and LaundryOffers picks machines by index, so
        // reordering the plan changes what unlocks what.
        foreach (var (item, z) in LaundryPlan.Machines)
        {
            bool isFree = item == Buildings.WashingMachine;
            var machine = MachineProps.AddWasher(item, new(0, 0, z), 180, isFree ? null : default(Vector3));
            machine.inputStorage.NotForCustomers();
            machine.outputStorage.NotForCustomers();
            StandAside(machine);
            machines.Add(machine);
        }
        return machines;
    }

    public static MetalBar AddRail(BuildingItem item, OutputStorage shelf, SceneObject? parent = null)
    {
        // Throws if the plan has no rail for the item.
        var (_, entry, way, posts) = LaundryPlan.Rails.First(rail => rail.Item == item);
        // The plan gives the entry in the world; below a parent it has to be turned into the
        // parent's own space.
        var made = MachineProps.AddRail(item, parent ? parent.ToLocal(entry) : entry, way, posts, 180, item == Buildings.Band ? default(Vector3) : null, parent);
        made.inputStorage.NotForCustomers();
        made.isLastBar = true;
        made.lastStorage = shelf;
        StandAside(made);
        return made;
    }

    /// <summary>What is bought on the spot where it will stand puts the buyer before it, but not on its next offer.</summary>
    static void StandAside(Building building)
    {
        if (!building.dropZone) return;
        building.moveCharacterOnUnlock = Scenes.Create("Buyer", building.Object, made =>
        {
            // Added in world space: taken within a building turned by 180 degrees, the same step
            // would lead to (-1.6, 1.65).
            made.Position = building.Position + StepAside;
            made.Rotation = Quaternion.Identity;
        });
    }
}
