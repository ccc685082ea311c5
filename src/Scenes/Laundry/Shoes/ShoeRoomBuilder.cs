/*
 * Builds the shoe room as a child of the laundry and returns the parts that others need. Add
 * places the building at the room's middle, then makes two roots shifted back by that much, so
 * that all helpers can use the plan's coordinates: "Inside" for floor, machines and customers, and
 * "House" for walls and the opening show. The order matters: the money pile goes into the desk,
 * shelf and desk go to the customers' queue, and the show made by AddHouse is told afterwards
 * which buildings belong to it. ShoeSelfServiceBuilder then adds its expansion below the same two
 * roots.
 */
using static Quenvar.SceneBuilders.ShoePlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the shoe room: its house, what works in it, who comes, and the show with which it opens.</summary>
static class ShoeRoomBuilder
{
    const float Width = Right - Left, Depth = Back - Front, StreetDepth = 3.2f, DoorwayWidth = LaundryPlan.DoorwayWidth;

    /// <summary>
    /// Origin of the building, in plan coordinates. Whatever is placed relative to the building
    /// itself, such as its buy zone, has Middle subtracted.
    /// </summary>
    static readonly Vector3 Middle = new((Left + Right) / 2, 0, (Front + Back) / 2);

    public static ShoeRoomParts Add(SceneObject laundry) => BuildingProps.Add<Building, ShoeRoomParts>(
        Buildings.ShoeRoom, Middle, 0, (room, content) =>
    {
        room.AddStepAsidePlace();
        // Everything stands where the plan of the laundry says.
        var inside = content.AddEmpty("Inside", -Middle);
        AddGround(inside);
        // Hangs on the building's own object, not on its content as "Inside" does. The shift by
        // -Middle cancels the building's position only while the building is not turned; with
        // another angle than 0, the plan's coordinates would no longer fit.
        var house = room.Object.AddEmpty("House", -Middle);
        var show = AddHouse(room, house);

        var pile = StorageProps.AddMoneyPile(inside.AddEmpty("Money", EarningsPlace));
        var shelf = ShoeProps.AddShelf(ShelfPlace, 180, inside);
        var desk = ShoeProps.AddDesk(DeskPlace, pile, 180, inside);
        var machines = AddMachines(inside);
        show.openingBuildings = [shelf, desk, machines[0]];
        // These three start locked, and the show holds the same three as its openingBuildings. The
        // lists have to agree, so the loop runs over the show's own array.
        foreach (var included in show.openingBuildings) included.isUnlocked = false;
        room.Object.Add<ShoeCheckoutCapacityHandler>(it =>
        {
            it.shoeMachines = [.. machines];
            it.storages = [shelf.inputStorage, desk.checkOutInputStorage];
        });
        var road = AddCustomers(inside, shelf.inputStorage, desk);
        var expansion = ShoeSelfServiceBuilder.Add(inside, house);
        return new(room, expansion, shelf, desk, machines[0], road);
    }, zonePlace: BuyZonePlace - Middle, parent: laundry);

    static void AddGround(SceneObject inside)
    {
        inside.AddRoomFloor(Middle, Width, Depth);
        // VIPs walk by themselves, from where nobody sees them begin.
        float farEndX = ShoePlan.Road[0].X - 2;
        // The strip runs from two units beyond the road's first point, where the VIPs start, to
        // the right wall. Its centre is the mean of both ends and its width their difference: ends
        // at -42 and -8 would give centre -25 and width 34. In depth it covers the 3.2 units
        // before the front.
        inside.AddWayOut(new((farEndX + Right) / 2, 0, Front - StreetDepth / 2), Right - farEndX, StreetDepth);
        inside.AddFloor(new((Left + Right) / 2, 0, Front - LaundryHallBuilder.UsedPavementDepth / 2), Width, LaundryHallBuilder.UsedPavementDepth);
        inside.AddDoorway(new(Right, 0, DoorZ), 0.8f, DoorwayWidth);
    }

    /// <summary>Adds the machines. The first one comes with the room, the others are bought where they will stand.</summary>
    static List<ShoeMachine> AddMachines(SceneObject inside)
    {
        // ToList builds each machine once; the bare query would build them again whenever it is
        // walked through. Only a machine whose item requires something gets a buying place.
        // Machines are turned by 180 degrees, so the negative z of that place points to the back
        // wall.
        var machines = Machines.Select(planned =>
        {
            // At the wall, as people pass before the machines.
            Vector3? zonePlace = planned.Item.requires.Length > 0 ? new(0, 0, -0.45f) : null;
            return ShoeProps.AddMachine(planned.Item, new(planned.X, 0, MachineRowZ), 180, zonePlace, inside);
        }).ToList();
        foreach (var machine in machines) machine.AddStepAsidePlace(BuildingProps.StepAsidePlaceAtMachine);
        // The first entry of the plan has a special part: it is the tutorial's machine, opens with
        // the show and is returned as FirstMachine. Reordering the plan changes all three.
        machines[0].isTutorialMachine = true;
        return machines;
    }

    static CustomerRoad2 AddCustomers(SceneObject inside, Storage shelf, ShoeCheckOut desk)
    {
        // Ties both ends of a visit together: customers use the shelf as their basket and the
        // desk's storage for checking out. The queue has to exist before the road and the VIPs,
        // which both take it.
        var queue = CustomerRoadProps.AddQueue(inside, FirstQueuePlace, QueuePlaceCount, LaundryPlan.ExitPlace, desk.checkOutInputStorage, it =>
        {
            it.customerTemplate = LaundryPeopleTemplates.ShoeCustomer;
            it.cleanItem = Currencies.CleanShoes;
            it.basket = shelf;
        });
        var road = CustomerRoadProps.AddRoad(inside, ShoePlan.Road, FirstCustomerDistance, MaxCustomersOnRoad, queue);
        road.hasOnboarding = true;
        VipProps.Add(inside, RoomType.Shoe, Characters.ShoeVip, queue, ShoePlan.Road[0], RedCarpetPlace);
        return road;
    }

    /// <summary>Adds the house, and returns the show with which it opens.</summary>
    static ShoeRoomAnimator AddHouse(Building room, SceneObject house)
    {
        // Colours the tiles in three bands by their x: below Left + 6 is Trim, above Left + 7.2 is
        // Extra, and both limits themselves are Main. The patterns compile only while Left is a
        // constant.
        FloorModels.LayTiles(house, Left, Front, ColumnCount, RowCount,
            static (x, _) => x switch { < Left + 6 => Dye.Trim, > Left + 7.2f => Dye.Extra, _ => Dye.Main },
            LaundryMaterials.Floor, LaundryMaterials.DirtyFloor, LaundryMaterials.CleanFloor);
        // The gap's place is counted from the wall's first point, here the back corner, hence Back
        // - DoorZ. Swapping the ends would need DoorZ - Front. The gap leads to the self-service
        // part.
        house.AddWall(new(Left, Back), new(Left, Front), LaundryMaterials.ShoeWalls, WallModels.LowHeight, new WallGap(Back - DoorZ, DoorwayWidth));
        house.AddWall(new(Left, Back), new(Right, Back), LaundryMaterials.ShoeWalls);
        return room.Object.Add<ShoeRoomAnimator>(show =>
        {
            show.building = room;
            show.tree = PlantModels.PutTree(house, Right - 3, DoorZ, 1.3f);
            show.closingWall = house.AddEmpty("Closed front", default);
            WallModels.PutWall(show.closingWall, new(Left, Front), new(Right, Front), LaundryMaterials.ShoeWalls);
            // The show leaves the wall that rises a little above its parent.
            show.openingWall = house.AddEmpty("Ground", new(0, -ShoeRoomAnimator.StandingWallHeight, 0))
                .AddEmpty("Open front", new(0, ShoeRoomAnimator.StandingWallHeight, 0));
            // Decorates the three stretches of the front beside and between the two ways, leaving
            // half a doorway free on each side of WayInX and WayOutX. A stretch of length 1 or
            // less stays bare. The two shifts of the parents above cancel out, so plan coordinates
            // still hold here.
            foreach (var (from, to) in new[]
            {
                (Left, WayInX - DoorwayWidth / 2), (WayInX + DoorwayWidth / 2, WayOutX - DoorwayWidth / 2), (WayOutX + DoorwayWidth / 2, Right),
            })
                if (to - from > 1) LaundryThemeBuilder.AddFlowersOrPumpkins(show.openingWall, from, to, Front);
            show.roof = AddRoof(house);
            show.openingObjects = [AddFurniture(house), AddDoors(room, house)];
            show.closingObjects = [house.AddEmpty("Door", new(Right, 0, DoorZ), new(0, 90, 0))];
            // The door is turned by 90 degrees, so its z runs along the room's width: -Width / 2
            // leads from the right wall to halfway across the room, and the size names the depth
            // first.
            CurtainProps.AddClosedCurtain(show.closingObjects[0], Palette.Violet, (new(0, -Width / 2), new(Depth - 0.3f, Width - 0.3f)));
        });
    }

    /// <summary>Adds the roof, which leaves to the left, away from the laundry.</summary>
    static SceneObject AddRoof(SceneObject house)
    {
        // The pivot stands RoofStartX to the right of the middle and is turned by 180 degrees, so
        // the roof's own offset of RoofStartX points left and brings it back over the middle. From
        // there a growing x carries it further left.
        var sky = house.AddEmpty("Sky", new(Middle.X + ShoeRoomAnimator.RoofStartX, WallModels.LowHeight, Middle.Z), new(0, 180, 0));
        return sky.Put(FlyingRoofModels.MakeModel(Width, Depth, Palette.Violet), ShoeRoomAnimator.RoofStartX, name: "Roof");
    }

    static SceneObject AddDoors(Building room, SceneObject house) => Scenes.Create("Doors", house, doors =>
    {
        doors.LocalPosition = new(Right, 0, DoorZ);
        doors.LocalEulerAngles = new(0, -90, 0);
        var animator = SwingDoorBuilder.Build(doors, DoorwayWidth, Palette.Violet);
        // The trigger stands on the floor, from height 0 to 2, and reaches 1.2 units to either
        // side of the doorway, so that it is entered before the door itself.
        doors.Add<BoxCollider>(box =>
        {
            box.Centre = new(0, 1, 0);
            box.Size = new(DoorwayWidth, 2, 2.4f);
            box.IsTrigger = true;
        });
        doors.Add<DoorToggle>(toggle =>
        {
            toggle.hasDoorLock = true;
            toggle.belongedBuilding = room;
            toggle.animator = animator;
        });
    });

    static SceneObject AddFurniture(SceneObject house) => Scenes.Create("Things", house, furniture =>
    {
        furniture.PutAt(FloorModels.DoorMat, new(WayInX, 0, Front - 0.2f)).Tint(Palette.Dirty);
        furniture.PutAt(FloorModels.DoorMat, new(WayOutX, 0, Front - 0.2f), 180).Tint(Palette.Clean);
        // These x values are written out by hand and don't follow the plan; they have to be moved
        // along if the room is. Half the wall's thickness brings the posters from the wall's
        // middle line to its inner face.
        foreach (var (x, poster) in new[] { (-23, WallModels.StarPoster), (-15.7f, WallModels.BubblePoster), (-10.6f, WallModels.StarPoster) })
            furniture.Put(poster, x, 0.66f, Back - WallModels.Thickness / 2, 180, 0.9f, "Poster");
    });
}
