/*
 * Assembles the self-service room from the places in LaundrySelfServicePlan. Add puts up the
 * house, then the machines, then the roads, which need finished machines because they start and
 * end at them. Customers spawn on one shared entry road, branch at the fork onto the road of a
 * single machine, and leave on that machine's road home. A road manager holds all these roads and
 * the stopping points, and its event tells the machines when somebody has arrived.
 */
using Quenvar.Art.Laundry;
using static Quenvar.SceneBuilders.LaundrySelfServicePlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the room in which people wash for themselves: its house, its machines and their roads.</summary>
static class LaundrySelfServiceBuilder
{
    const float Width = Right - Left, Depth = Back - Front, DoorwayWidth = LaundryPlan.DoorwayWidth;

    /// <summary>
    /// Origin of the room. The groups in it are shifted by -Middle, so plan coordinates can be used
    /// in them unchanged; whatever is placed from the room itself, like the buy zone, has to
    /// subtract Middle.
    /// </summary>
    static readonly Vector3 Middle = new((Left + Right) / 2, 0, (Front + Back) / 2);

    public static Building Add(SceneObject laundry) => BuildingProps.Add<Building>(Buildings.SelfService, Middle, 0, (room, content) =>
    {
        room.AddStepAsidePlace();
        AddHouse(room);
        // Everything stands where the plan of the laundry says. Customers wait for the room: one of them would hold the stick of a new player.
        var inside = content.AddEmpty("Inside", -Middle);
        inside.AddRoomFloor(Middle, Width, Depth);
        inside.AddDoorway(new(Right, 0, DoorZ), 0.8f, DoorwayWidth);
        var machines = Machines.Select((machine, number) => AddMachine(inside, machine.Item, machine.Place, number)).ToList();
        // Machines that require nothing have no buy zone of their own, so they must open with the
        // room.
        room.UnlockTogether(machines.FindAll(machine => machine.buildingItem.requires.Length == 0));
        AddRoads(inside, machines);
        AddFurniture(inside);
    }, zonePlace: BuyZonePlace - Middle, parent: laundry);

    /// <summary>
    /// Washers are built facing +z, and the turn by 180 makes them face the front. The buy zone at
    /// local z 1.5 thus lies 1.5 before the machine, just where FindWay lets its customer stop.
    /// Colours repeat when there are more machines than colours.
    /// </summary>
    static SelfWashMachine AddMachine(SceneObject inside, BuildingItem item, Vector3 place, int number) =>
        LaundrySelfWasherBuilder.Add(item, place, SelfServiceStyle.Colours[number % SelfServiceStyle.Colours.Length], 180,
            item.requires.Length > 0 ? new(0, 0, StandingDistance) : null, inside);

    static void AddRoads(SceneObject inside, List<SelfWashMachine> machines)
    {
        Vector3[] wayIn = [OutOfSightPlace, (OutOfSightPlace + ForkPlace) / 2, ForkPlace];
        var entryRoad = AddRoad(inside, wayIn, MaxWaitingCustomers, road =>
        {
            road.isSpawner = true;
            road.customerTemplate = LaundrySelfServicePeopleTemplates.Customer;
            road.onboardingCustomerTemplate = LaundrySelfServicePeopleTemplates.FirstCustomer;
            // The road is straight, so this is its length less 6: the first customer begins 6
            // before the fork.
            road.firstSpawnPos = Vector3.Distance(OutOfSightPlace, ForkPlace) - FirstCustomerDistance;
        });
        var roads = new List<LaundrySelfServiceRoad> { entryRoad };
        var stops = new List<SceneObject>();
        foreach (var machine in machines)
        {
            // Back from world to plan coordinates, which FindWayTo and FindWayFrom expect.
            var place = inside.ToLocal(machine.Position);
            var host = BuildingProps.ContentOf(machine).AddEmpty("Roads", default);
            // The host hangs below a machine that is shifted and turned by 180, which would mirror
            // the road's points. Taking the place of Inside and no rotation undoes that, provided
            // the room itself isn't turned.
            host.Position = inside.Position;
            host.Rotation = Quaternion.Identity;
            // The road home comes first, as the road to the machine links to it. That one takes a
            // single customer, so nobody queues at a machine.
            var roadHome = AddRoad(host, FindWayFrom(place), MaxWaitingCustomers, road => road.isLastRoad = true);
            var roadThere = AddRoad(host, FindWayTo(place), maxCustomers: 1, road => road.connectedRoads = [roadHome]);
            machine.laundrySelfServiceRoad = roadThere;
            // The last point of the way is where the customer stands. Stops keep the order of the
            // machines.
            stops.Add(roadThere.Find<Spline>()!.Points[^1]);
            entryRoad.connectedRoads.Add(roadThere);
            roads.AddRange([roadThere, roadHome]);
        }
        Scenes.Create("Roads", inside, made =>
        {
            var manager = made.Add<LaundrySelfServiceRoadManager>(it =>
            {
                it.maxFollowDistance = QueueGap;
                it.customerRoads = roads;
                it.stoppingCPs = stops;
                it.buildingFeedbacks = made.Add<BuildingFeedbacks>(view =>
                {
                    view.cameras = BusinessBuilder.Shared.cameraHandler;
                    view.availableCams = [CameraBuilder.AddCamera(made)];
                    view.dontLookAt = true;
                });
            });
            // The machines share one event, so a handler also hears of customers who reach another
            // machine.
            foreach (var machine in machines) EventListenerProps.Listen(made, manager.stopPointReached, machine.OnCustomerReached);
        });
    }

    /// <summary>
    /// Points are relative to the parent, which must therefore lie on the origin of the plan. The
    /// spline sits on the same object as the road, where AddRoads looks for it.
    /// </summary>
    static LaundrySelfServiceRoad AddRoad(SceneObject parent, Vector3[] points, int maxCustomers, Action<LaundrySelfServiceRoad> setFields) =>
        Scenes.Create("Road", parent, made =>
        {
            made.Add<Spline>(line =>
            {
                foreach (var point in points) line.Points.Add(made.AddEmpty("Point", point));
            });
            return made.Add<LaundrySelfServiceRoad>(road =>
            {
                road.autoConfigMaxCustomerCount = false;
                road.maxCustomerCount = maxCustomers;
                setFields(road);
            });
        });

    /// <summary>Whether people walk here, between the rows of machines.</summary>
    static bool IsAisle(float z) => MathF.Abs(z - WayInZ) < FloorModels.TileSize;

    /// <summary>Adds small things along the front, where nobody walks, and beside the rows.</summary>
    static void AddFurniture(SceneObject inside)
    {
        inside.PutAt(SelfWasherView.SoapMachine, new(Right - 0.9f, 0, Back - 0.6f), 180, name: "Soap machine").BlockGround(1.3f, 0.8f);
        // Sits on the middle bench, 0.4 beside its centre at x -17.
        AddReader(inside.AddEmpty("Reader", new(-17.4f, 0, Front + 0.75f), new(0, 180, 0)));
        inside.PutAt(FloorModels.DoorMat, new(Left - 0.2f, 0, WayInZ), 90).Tint(Palette.Rose);
        // Benches block the ground up to Front + 1.1; the nearest way, of those who leave, runs at
        // Front + 1.6.
        foreach (var (x, colour) in new[] { (-20.6f, Palette.Teal), (-17, Palette.Yellow), (-13.4f, Palette.Violet) })
            inside.PutAt(FurnitureModels.Bench, new(x, 0, Front + 0.75f), 180).Tint(colour).BlockGround(2, 0.7f);
        // Halfway between neighbouring benches: (-20.6 - 17) / 2 = -18.8.
        foreach (float x in new[] { -18.8f, -15.2f })
            inside.PutAt(SelfWasherView.Basket, new(x, 0, Front + 0.8f)).Tint(Palette.Rose);
        foreach (var (x, z) in new[] { (Right - 0.7f, Front + 0.7f), (Right - 0.7f, Front + 3.6f) })
            PlantModels.PutPottedPlant(inside, x, z).BlockGround(0.7f, 0.7f);
        inside.PutAt(LaundrySupplyModels.SoapBox, new(Right - 0.7f, 0, Front + 2.3f), 250).Tint(Palette.Teal).BlockGround(0.5f, 0.5f);
    }

    /// <summary>Adds somebody who reads while he waits for the last drop to be spun out.</summary>
    static void AddReader(SceneObject host) =>
        Figure.Build(host.AddEmpty("Figure", new(0, FurnitureModels.BenchSeatHeight - HoldingPoses.SeatHeight, 0)), Townspeople.Student)
            .ClipPlayer.Set("IsSitting", value: true);

    static void AddHouse(Building room)
    {
        var house = room.Object.AddEmpty("House", -Middle);
        FloorModels.LayTiles(house, Left, Front, ColumnCount, RowCount, static (_, z) => IsAisle(z) ? Dye.Main : Dye.Trim,
            LaundryMaterials.Floor, LaundryMaterials.SelfServiceFloor);
        const int pathTiles = 17;
        // Ends at the left wall and reaches one tile to either side of WayInZ, in line with the
        // aisle.
        FloorModels.LayTiles(house, Left - pathTiles * FloorModels.TileSize, WayInZ - FloorModels.TileSize, pathTiles, 2,
            static (_, _) => Dye.Main, LaundryMaterials.Street);
        // The wall runs from back to front, so its gap is measured from Back.
        house.AddWall(new(Left, Back), new(Left, Front), LaundryMaterials.SelfServiceWalls, WallModels.LowHeight,
            new WallGap(Back - WayInZ, DoorwayWidth));
        LaundryThemeBuilder.AddFlowersOrPumpkins(house, Left, Right, Front);
        house.AddWall(new(Left, Back), new(Right, Back), LaundryMaterials.SelfServiceWalls, WallModels.FullHeight);
        for (float x = Left + 2.1f; x < Right - 1; x += 3.4f)
            house.Put(WallModels.Window, x, 1.35f, Back - WallModels.Thickness / 2, 180, name: "Window");
        // Turned by 90, the curtain has its x along the room's depth and its z along the width.
        // Hence the cover's offset and size name depth first; the offset leads from the door to
        // the middle of the room.
        house.AddOpeningCurtain(room, new(Right, 0, DoorZ), 90, Palette.Rose,
            (new(DoorZ - (Front + Back) / 2, -Width / 2), new(Depth - 0.3f, Width - 0.3f)));
    }
}
