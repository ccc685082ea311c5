/*
 * Builds the self-service part to the left of the shoe room as a building of its own, bought
 * separately. Its parent is the shoe room's "Inside", which already uses plan coordinates, so the
 * building stands at its own middle and its content is shifted back by the same amount. Walls and
 * tiles go to the shoe room's house instead and need no shift. Machines come before the queue,
 * which is given their list.
 */
using static Quenvar.SceneBuilders.ShoePlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the part of the shoe room in which people wash their shoes themselves, and their queue.</summary>
static class ShoeSelfServiceBuilder
{
    /// <summary>
    /// StandingDistance serves both the machines' buying places and the queue, so a machine is
    /// bought where its customer will stand.
    /// </summary>
    const float Width = Left - FarLeft, Depth = Back - Front, DoorwayWidth = LaundryPlan.DoorwayWidth, StandingDistance = 1.45f;

    static readonly Vector3 Middle = new((FarLeft + Left) / 2, 0, (Front + Back) / 2);

    /// <param name="shoeRoom">The open shoe room; everything stands where the plan of the laundry says.</param>
    /// <param name="house">Walls of the shoe room, which always show.</param>
    public static Building Add(SceneObject shoeRoom, SceneObject house) =>
        BuildingProps.Add<Building>(Buildings.ShoeExpansion, Middle, 0, (room, made) =>
        {
            AddHouse(room, house);
            var host = made.AddEmpty("Inside", -Middle);
            host.AddRoomFloor(Middle, Width, Depth);
            // Lies in the gap that ShoeRoomBuilder leaves in its left wall; both use DoorZ and the
            // same doorway width.
            host.AddDoorway(new(Left, 0, DoorZ), 0.8f, DoorwayWidth);
            host.PutAt(FloorModels.DoorMat, new(SelfWayInX, 0, Front - 0.2f)).Tint(Palette.Yellow);
            foreach (var (x, poster) in new[] { (-26.45f, WallModels.StarPoster), (-28.75f, WallModels.BubblePoster) })
                host.Put(poster, x, 0.66f, Back - WallModels.Thickness / 2, 180, 0.9f, "Poster");
            host.PutAt(FurnitureModels.Rug, WaitingRugPlace).Tint(0xFFB98A);
            PlantModels.PutPottedPlant(host, FarLeft + 0.7f, -7.6f).BlockGround(0.7f, 0.7f);
            var pile = StorageProps.AddMoneyPile(host.AddEmpty("Money", SelfEarningsPlace));
            // The index becomes the machine's level, counted from 0 in the plan's order. ToList
            // keeps the machines from being built again by each later use.
            var machines = SelfServiceMachines.Select((each, level) =>
            {
                Vector3? zonePlace = each.Item.requires.Length > 0 ? new(0, 0, StandingDistance) : null;
                return ShoeProps.AddSelfMachine(each.Item, new(each.X, 0, MachineRowZ), level, pile, 180, zonePlace, host);
            }).ToList();
            // Unlocks the first machine with the room. The plan therefore has to name at least one
            // machine, and first the one that requires nothing, as that one gets no buying place.
            room.UnlockTogether([machines[0]]);
            room.Object.Add<ShoeSelfServiceAdjustHelper>(it =>
            {
                it.selfmachs.AddRange(machines);
                // Each machine reports to the helper when it is unlocked, also those bought long
                // after the room.
                foreach (var machine in machines) machine.onUnlocked.Add(it.OnBuildingUnlocked);
            });
            AddQueue(room, host, machines);
            room.Object.Add<ShoeExpandRemoteSetter>(it => it.isSelf = true);
        }, zonePlace: SelfZonePlace - Middle, parent: shoeRoom, zoneWidth: 1.4f);

    static void AddQueue(Building room, SceneObject host, List<ShoeSelfMachine> machines)
    {
        // Takes the plan's waiting places in reverse order.
        var queue = SelfServiceProps.AddQueue(host, OutOfSightPlace, WaitingPlaces.Reverse(), 0xFFE9A8, 0.45f, machines, StandingDistance);
        SelfServiceProps.AddCustomers(room.Object, room, queue,
            LaundrySelfServicePeopleTemplates.MakeShoeCustomerTemplate(Currencies.DirtyShoes, Currencies.CleanShoes),
            host.AddEmpty("First", FirstSelfCustomerStart, new(0, 90, 0)));
    }

    static void AddHouse(Building room, SceneObject house)
    {
        // Uses the shoe room's front and row count, so the rows of tiles meet at the shared wall.
        // That wall belongs to the shoe room and is not built again here.
        FloorModels.LayTiles(house, FarLeft, Front, SelfColumnCount, RowCount, static (_, _) => Dye.Main, LaundryMaterials.Floor);
        house.AddWall(new(FarLeft, Back), new(FarLeft, Front), LaundryMaterials.ShoeSelfServiceWalls);
        house.AddWall(new(FarLeft, Back), new(Left, Back), LaundryMaterials.ShoeSelfServiceWalls);
        LaundryThemeBuilder.AddFlowersOrPumpkins(house, FarLeft, SelfWayInX - DoorwayWidth / 2, Front);
        LaundryThemeBuilder.AddFlowersOrPumpkins(house, SelfWayInX + DoorwayWidth / 2, Left, Front);
        // Same turned axes as the shoe room's own curtain: depth first, and half the width leads
        // left from the doorway.
        house.AddOpeningCurtain(room, new(Left, 0, DoorZ), 90, Palette.Yellow, (new(0, -Width / 2), new(Depth - 0.3f, Width - 0.3f)));
    }
}
