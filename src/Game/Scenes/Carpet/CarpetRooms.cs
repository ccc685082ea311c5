/*
 * Builds the four rooms behind the hall and keeps hold of what the shop's logic needs from them:
 * carpets, machines, self-cleaners, gun stands, the couch road and two trucks. Each Add method
 * sorts what it builds into the lists of a ShopRoom, such as floors, walls, stations and
 * furniture, and Build then shows all rooms as closed. Bugs and repairs are two halves of one
 * strip, so the bug room also brings the floor and outer walls of the repair half.
 */
using System.Numerics;
using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Art.Carpet;
using Quenvar.Engine;
using static Quenvar.Places.CarpetPlan;

namespace Quenvar.Places;

/// <summary>The rooms behind the hall, closed at first: for bugs, for repairs, for people who wash for themselves, and for couches.</summary>
public sealed class CarpetRooms
{
    const uint BugFloor = 0xDDF0C4, RepairFloor = 0xE6DAFB, SelfServiceFloor = 0xCFF0E9, CouchFloor = 0xFFE6CF, WayFloor = 0xEFEAFB,
        RoadColour = 0x9AA0C4;

    /// <summary>
    /// Ends at the same line as Repair, since the two lie side by side.
    /// </summary>
    public ShopRoom Bugs { get; } = new("Bugs", StationsBack);
    public ShopRoom Repair { get; } = new("Repair", StationsBack);
    public ShopRoom SelfService { get; } = new("Self-service", SelfServiceBack);
    public ShopRoom Couch { get; } = new("Couches", CouchesBack);

    /// <summary>In the order in which they open.</summary>
    public ShopRoom[] All => [Bugs, Repair, SelfService, Couch];

    /// <summary>
    /// Null until Build has run, like the other properties set through null!.
    /// </summary>
    public LaidCarpet BugCarpet { get; private set; } = null!;
    public LaidCarpet TornCarpet { get; private set; } = null!;
    /// <summary>
    /// Bug machines come first and repair machines after them, because Build adds the rooms in that
    /// order.
    /// </summary>
    public List<Cleaner> Machines { get; } = [];
    public List<SelfCleaner> SelfCleaners { get; } = [];

    /// <summary>Where the machines for couches are taken: for foam, and for water.</summary>
    public List<SceneObject> GunStands { get; } = [];
    public CouchRoad Road { get; private set; } = null!;

    /// <summary>The one that brings couches, on the left, and the one that takes them.</summary>
    public DeliveryTruck Bringer { get; private set; } = null!;
    public DeliveryTruck Taker { get; private set; } = null!;

    public static CarpetRooms Build(SceneObject? shop = null)
    {
        var rooms = new CarpetRooms();
        Scenes.Create("Rooms", shop, place =>
        {
            rooms.AddBugs(place);
            rooms.AddRepair(place);
            rooms.AddSelfService(place);
            rooms.AddCouches(place);
            // Has to follow all four Add calls: a room is closed by way of its lists, and
            // AddRepair also puts things into those of Bugs.
            foreach (var room in rooms.All) room.Show(isOpen: false);
        });
        return rooms;
    }

    void AddBugs(SceneObject place)
    {
        // One floor for the whole strip, coloured by x: bugs on the left, repairs on the right and
        // the way between them.
        AddFloor(place, Bugs, HallBack, StationRows, x => x < -Way ? BugFloor : x > Way ? RepairFloor : WayFloor);
        AddSides(place, Bugs, HallBack, StationsBack);
        Bugs.OpeningWalls.Add(Hundredths.Wall(place, new(-Way, 9.7f), new(-Way, StationsBack), CarpetHall.WallColour));
        BugCarpet = AddStation(place, Bugs, BugArea, CarpetCustomerType.Bug, CarpetLook.Designs[3]);
        AddStands(place, Bugs, BugStands);
        AddPlant(place, Bugs, -6.6f, 13.8f);
    }

    /// <summary>
    /// Adds no floor or side walls, as AddBugs has laid them for both halves.
    /// </summary>
    void AddRepair(SceneObject place)
    {
        // The half that stays closed is there as soon as the bugs' is.
        var closed = place.Marker("Closed", default);
        // What hangs below this object comes with the bug room and is also listed as closing with
        // the repair room, so it stands only between the two openings.
        Bugs.OpeningObjects.Add(closed);
        Repair.ClosingWalls.Add(Hundredths.Wall(closed, new(Way, StationsBack), new(Way, HallBack), CarpetHall.WallColour));
        // The gap is centred on this stretch of wall, in line with the promise put there below.
        Repair.ClosingWalls.Add(Hundredths.Wall(closed, new(Way, HallBack), new(Right, HallBack), CarpetHall.WallColour, Walls.Low,
            new Gap((Right - Way) / 2, 2.4f)));
        // Turned half round, so its own z runs backwards. The negative offset below therefore
        // points into the room: from 10 to 18 it would be -4, which lands at 14, the middle.
        var promise = closed.Marker("Promise", new((Way + Right) / 2, 0, HallBack), new(0, 180, 0));
        LockedRoom.Build(promise, 0xA584F0, (new(0, (HallBack - StationsBack) / 2), new(Right - Way, StationsBack - HallBack)));
        // Covers the same area as the locked room, so nobody walks in before it opens.
        promise.AddBarrier(new(0, 0, (HallBack - StationsBack) / 2), Right - Way, StationsBack - HallBack);
        Repair.ClosingObjects.Add(promise);
        Repair.OpeningWalls.Add(Hundredths.Wall(place, new(Way, StationsBack), new(Way, 9.7f), CarpetHall.WallColour));
        TornCarpet = AddStation(place, Repair, RepairArea, CarpetCustomerType.Repair, CarpetLook.Designs[2]);
        AddStands(place, Repair, RepairStands);
        AddPlant(place, Repair, 6.6f, 13.8f);
    }

    void AddSelfService(SceneObject place)
    {
        const float front = StationsBack, back = SelfServiceBack;
        AddFloor(place, SelfService, front, SelfServiceRows, _ => SelfServiceFloor);
        // A gap is measured from where the wall starts, and side walls start at the back. With the
        // back at 20 and the door at 17 it would be 3 along.
        AddSides(place, SelfService, front, back, new Gap(back - SelfServiceDoor, Doorway));
        AddFront(place, SelfService, front);
        // CoinMachines.Colours needs at least as many entries as there are places, or the index
        // runs out.
        for (int i = 0; i < SelfCleanerPlaces.Length; i++)
        {
            var stand = place.Marker("Self-service", SelfCleanerPlaces[i], new(0, 180, 0)).Blocking(1.7f, 1.3f);
            SelfCleaners.Add(SelfCleaner.Build(stand, CoinMachines.Colours[i]));
            SelfService.Stations.Add(stand);
        }
        // Gives racks at x 3 and 5.6, with designs 0 and 2.
        for (int i = 0; i < 2; i++) SelfService.Furniture.Add(ShopThings.PutRack(place, CarpetLook.Designs[i * 2], 3 + i * 2.6f, 19.2f, 180));
        SelfService.Furniture.Add(place.PutAt(Grounds.DoorMat, new(Left - 0.2f, 0, SelfServiceDoor), 90).Dyed(CoinMachines.Colours[0]));
        AddPlant(place, SelfService, 6.6f, 15.2f);
    }

    void AddCouches(SceneObject place)
    {
        const float front = SelfServiceBack;
        AddFloor(place, Couch, front, CouchRows, _ => CouchFloor);
        // The gap is 0.4 wider than a truck and is cut on both sides, one for each truck.
        AddSides(place, Couch, front, CouchesBack, new Gap(CouchesBack - CouchPlace.Z, DeliveryTruck.Width + 0.4f));
        AddFront(place, Couch, front);
        var street = Shape.Model(street =>
        {
            foreach (int side in Clay.Sides)
            {
                // The road is 22 long and centred 11 beyond the wall, so it starts right at the
                // room's edge.
                street.Paint(RoadColour, 0).At(side * (Right + 11), -0.02f, 0).Tile(22, 3.6f, 0.1f).Paint(Palette.White, 0);
                // Seven dashes of 1.1 with equal spaces between them, a little higher than the
                // road so that they are not hidden by it.
                for (int i = 0; i < 7; i++) street.At(side * (Right + 5.6f + i * 2.2f), -0.015f, 0).Tile(1.1f, 0.14f, 0);
            }
        }, stands: false);
        // Counted as a floor, so the street outside appears along with the room.
        Couch.Floors.Add(place.Put(street, z: CouchPlace.Z, name: "Street"));
        var road = place.Marker("Road", CouchPlace).Blocking(RoadLength, CouchRoad.Depth);
        Road = CouchRoad.Build(road, RoadLength);
        Bringer = AddTruck(-1);
        Taker = AddTruck(1);
        Couch.Stations.Add(road);
        foreach (var stand in new[] { FoamGun, WaterGun }) GunStands.Add(place.Marker("Stand", stand));
        Couch.Furniture.AddRange(GunStands);
        AddPlant(place, Couch, -6.5f, 21.2f);
        Couch.Furniture.Add(place.PutAt(ShopThings.BottleShelf, new(Left + 0.2f, 0, 22.6f), 90).Dyed(Palette.White));

        // The side gives place, turn and colours: -1 is the bringer on the left, 1 the taker on
        // the right.
        DeliveryTruck AddTruck(int side)
        {
            var truck = place.Marker("Truck", new(side * TruckNear, 0, CouchPlace.Z), new(0, side * 90, 0));
            Couch.Furniture.Add(truck);
            return DeliveryTruck.Build(truck, side < 0 ? 0x29B5C6u : 0x8A73E0u, side < 0 ? 0xFF9A3Du : 0xFFC640u);
        }
    }

    static void AddSides(SceneObject place, ShopRoom room, float front, float back, params Gap[] gaps)
    {
        room.OpeningWalls.Add(Hundredths.Wall(place, new(Left, back), new(Left, front), CarpetHall.WallColour, Walls.Low, gaps));
        // Only a room whose GardenAt is CouchesBack gets its gaps in the right wall too. Elsewhere
        // they are cut on the left alone, as for the self-service door.
        bool isThrough = room.GardenAt == CouchesBack;
        room.OpeningWalls.Add(Hundredths.Wall(place, new(Right, back), new(Right, front), CarpetHall.WallColour, Walls.Low, isThrough ? gaps : []));
    }

    /// <summary>Its own middle is that of its object, so that it can grow.</summary>
    static void AddFloor(SceneObject place, ShopRoom room, float front, int rows, Func<float, uint> colour)
    {
        // Half the depth. The object stands that far behind the front and the tiles start at
        // -half, so the first row begins exactly at the front.
        float half = rows * Grounds.Tile / 2;
        var floor = place.Marker("Floor", new(0, 0, front + half));
        Grounds.Tiles(floor, Left, -half, Columns, rows, (x, _) => colour(x));
        floor.AddRoom(default, Right - Left, half * 2);
        room.Floors.Add(floor);
    }

    /// <summary>The wall towards the room before, open in the middle.</summary>
    static void AddFront(SceneObject place, ShopRoom room, float z) =>
        room.OpeningWalls.Add(Hundredths.Wall(place, new(Left, z), new(Right, z), CarpetHall.WallColour, Walls.Low, new Gap(Right, Way * 2)));

    static LaidCarpet AddStation(SceneObject place, ShopRoom room, Vector3 middle, CarpetCustomerType kind, CarpetColours colours)
    {
        var station = place.Marker("Station", middle);
        room.Stations.Add(station);
        return Stations.Build(station, kind, colours);
    }

    /// <summary>
    /// Fills Machines in the order of the stands given, and lists each stand with the room's
    /// stations.
    /// </summary>
    void AddStands(SceneObject place, ShopRoom room, (CarpetCleaningMachineType, Vector3)[] stands)
    {
        foreach (var (machine, middle) in stands)
        {
            var stand = place.Marker("Stand", middle);
            room.Stations.Add(stand);
            Machines.Add(Stations.BuildStand(stand, machine));
        }
    }

    static void AddPlant(SceneObject place, ShopRoom room, float x, float z) => room.Furniture.Add(Greenery.PottedPlant(place, x, z, 0.9f));
}
