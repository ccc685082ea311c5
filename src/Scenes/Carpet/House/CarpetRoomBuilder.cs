using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the rooms behind the hall, closed at first. Each is a set of lists that says what changes when it opens.</summary>
static class CarpetRoomBuilder
{
    const uint BugFloorColour = 0xC8E8A6, RepairFloorColour = 0xD6C6F8;

    static readonly Vector3 ViewOffset = new(0, 14, -14);

    /// <param name="shop">The carpet shop, which gets the rooms.</param>
    /// <param name="hall">The hall, which makes way for them.</param>
    /// <param name="line">The customers' places, some of which come with their rooms.</param>
    /// <returns>The component on the object below which all rooms hang.</returns>
    public static EnvironmentExtendHandler Add(SceneObject shop, CarpetHallParts hall, CarpetLine line) => Scenes.Create("Rooms", shop, host =>
    {
        var bugs = AddBugs(host, hall, line);
        AddRepair(host, bugs, line);
        var selfService = host.AddRoom<SelfServiceExtender>(Buildings.CarpetSelfService, SelfServiceZonePlace);
        selfService.LetGardenMakeWay(hall, StationsBack, SelfServiceBack);
        CarpetSelfServiceBuilder.Fill(selfService);
        selfService.AddRunner(StationsBack, SelfServiceBack);
        AddCouches(shop, host, hall);
        // Nobody has a later room without the one through which he gets there.
        var rooms = host.FindAllInChildren<RoomExtender>(includesInactive: true);
        for (int i = 1; i < rooms.Count; i++) rooms[i].building.UnlockTogether([rooms[i - 1].building]);
        return host.Add<EnvironmentExtendHandler>();
    });

    static BugEnvironmentExtender AddBugs(SceneObject host, CarpetHallParts hall, CarpetLine line)
    {
        var room = host.AddRoom<BugEnvironmentExtender>(Buildings.BugRoom, BugZonePlace);
        room.LetGardenMakeWay(hall, HallBack, StationsBack);
        room.grounds.Add(CarpetRoomShellBuilder.LayFloor(room.Object, HallBack, StationRowCount,
            x => x switch { < -HalfPassageWidth => BugFloorColour, > HalfPassageWidth => RepairFloorColour, _ => CarpetHallBuilder.WoodColour }));
        room.AddRunner(HallBack, StationsBack);
        room.openingWalls.AddRange(CarpetRoomShellBuilder.AddSideWalls(room.Object, HallBack, StationsBack));
        room.AddInnerWall(new(-HalfPassageWidth, InnerWallFront), new(-HalfPassageWidth, StationsBack));
        foreach (var (machine, place) in BugStands) room.scaleAndHighlightObjects.Add(CarpetStandBuilder.Add(room.Object, machine, place));
        room.bugCarpetArea = CarpetStationBuilder.AddBugStation(room.Object);
        room.AddStation(room.bugCarpetArea);
        room.AddPlant(-6.6f, 13.8f);
        room.scaleObjects.AddRange(CarpetCustomerBuilder.FindPlaces(line, CarpetCustomerType.Bug));
        return room;
    }

    static void AddRepair(SceneObject host, BugEnvironmentExtender bugs, CarpetLine line)
    {
        var room = host.AddRoom<CarpetRepairExtender>(Buildings.RepairRoom, RepairZonePlace);
        // The half that stays closed is there as soon as the bugs' is.
        var closed = host.AddEmpty("Closed", default);
        bugs.openingObjectsAtStart.Add(closed);
        room.closingWalls.Add(SinkingWallBuilder.PutWall(
            closed, new(HalfPassageWidth, StationsBack), new(HalfPassageWidth, HallBack), CarpetHallBuilder.WallColour));
        room.closingWalls.Add(SinkingWallBuilder.PutWall(
            closed, new(HalfPassageWidth, HallBack), new(Right, HallBack), CarpetHallBuilder.WallColour,
            WallModels.LowHeight, new WallGap((Right - HalfPassageWidth) / 2, 2.4f)));
        var curtain = closed.AddEmpty("Promise", new((HalfPassageWidth + Right) / 2, 0, HallBack), new(0, 180, 0));
        CarpetHallBuilder.AddPromise(curtain, 0xA584F0,
            (new(0, (HallBack - StationsBack) / 2), new(Right - HalfPassageWidth, StationsBack - HallBack)));
        room.closingObjectsAtStart.Add(curtain);
        var barrier = closed.AddEmpty("Barrier", new((HalfPassageWidth + Right) / 2, 0, (HallBack + StationsBack) / 2));
        room.building.HideOnceBought(barrier.BlockGround(Right - HalfPassageWidth, StationsBack - HallBack));
        room.AddInnerWall(new(HalfPassageWidth, StationsBack), new(HalfPassageWidth, InnerWallFront));
        foreach (var (machine, place) in RepairStands) room.scaleAndHighlightObjects.Add(CarpetStandBuilder.Add(room.Object, machine, place));
        room.repairCarpetArea = CarpetStationBuilder.AddRepairStation(room.Object);
        room.AddStation(room.repairCarpetArea);
        room.AddPlant(6.6f, 13.8f);
        room.scaleObjects.AddRange(CarpetCustomerBuilder.FindPlaces(line, CarpetCustomerType.Repair));
    }

    /// <summary>Adds the room for couches, the last one: nothing more is promised behind it.</summary>
    static void AddCouches(SceneObject shop, SceneObject host, CarpetHallParts hall)
    {
        var room = host.AddRoom<CouchCleaningExtender>(Buildings.CouchRoom.title);
        room.LetGardenMakeWay(hall, SelfServiceBack, CouchesBack);
        room.closingObjectsAtStart.Add(hall.NextRoomCurtain);
        room.building = CouchLineBuilder.AddRoomWithLine(shop, CouchRoomBuilder.Fill(room));
    }

    /// <summary>Adds an empty room, with the sign at which it is bought.</summary>
    static T AddRoom<T>(this SceneObject host, BuildingItem item, Vector3 zonePlace) where T : RoomExtender, new()
    {
        var room = host.AddRoom<T>(item.title);
        room.building = BuildingProps.Add<Building>(item, zonePlace, 0, static (_, _) => { }, zonePlace: Vector3.Zero, parent: host);
        return room;
    }

    static T AddRoom<T>(this SceneObject host, string name) where T : RoomExtender, new() =>
        Scenes.Create(name, host, made => made.Add<T>(room =>
        {
            if (room is not StationExtender stations) return;
            stations.virtualCams = [AddCamera(made), AddCamera(made)];
            stations.cameras = BusinessBuilder.Shared.cameraHandler;
        }));

    static CameraShot AddCamera(SceneObject parent) => Scenes.CreateInactive("Camera", parent, made =>
    {
        made.Rotation = Angles.ToQuaternion(new(CameraBuilder.PitchDegrees, 0, 0));
        return made.Add<CameraShot>(shot =>
        {
            shot.FollowOffset = ViewOffset;
            shot.FieldOfViewDegrees = CameraBuilder.FieldOfViewDegrees;
        });
    });

    /// <summary>Lets the garden behind the house make way when the room opens.</summary>
    static void LetGardenMakeWay(this RoomExtender room, CarpetHallParts hall, float from, float to)
    {
        room.nextRoomTransform = hall.Garden;
        room.nextRoomFirstTransform = room.Object.AddEmpty("Garden before", new(0, 0, from));
        room.nextRoomSecondTransform = room.Object.AddEmpty("Garden after", new(0, 0, to));
    }

    /// <summary>Adds the runner on the floor that leads through to the next room.</summary>
    static void AddRunner(this RoomExtender room, float front, float back)
    {
        const float margin = 0.5f;
        room.scaleObjects.Add(room.Object.Put(CarpetShopModels.MakeRunner(back - front - margin * 2), 0, 0, front + margin, name: "Runner"));
    }

    /// <summary>Adds a wall within the room, through which people can't walk.</summary>
    static void AddInnerWall(this RoomExtender room, Vector2 from, Vector2 to)
    {
        room.openingWalls.Add(SinkingWallBuilder.PutWall(room.Object, from, to, CarpetHallBuilder.WallColour));
        var (middle, size) = ((from + to) / 2, Vector2.Abs(to - from));
        var barrier = room.Object.AddEmpty("Barrier", new(middle.X, 0, middle.Y))
            .BlockGround(MathF.Max(size.X, WallModels.Thickness), MathF.Max(size.Y, WallModels.Thickness));
        room.openingObjectsAtStart.Add(barrier);
    }

    static void AddStation(this RoomExtender room, CarpetHolder station)
    {
        room.scaleAndHighlightObjects.Add(station.Object);
        room.unlockingBuildings.Add(station);
    }

    static void AddPlant(this RoomExtender room, float x, float z) =>
        room.scaleObjects.Add(PlantModels.PutPottedPlant(room.Object, x, z, 0.9f));
}
