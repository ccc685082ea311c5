using Quenvar.Art.Laundry;
using static Quenvar.SceneBuilders.LaundryPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the corners in which people are hired and trained, and the part of the hall that is bought later.</summary>
static class LaundryStaffCornerBuilder
{
    /// <summary>Distance from the middle of the door to its sign, and the sign's width: it fits between tables and the second rail.</summary>
    const float SignOffset = -0.2f, SignWidth = 1.6f;

    /// <summary>Depth of signs behind which is a wall, and before which people work: there is room between for whoever pays.</summary>
    const float FlatSignDepth = 1.5f;

    /// <summary>Where the buyer of the door goes, seen from its middle, to get out of the way of the rail that comes with it.</summary>
    static readonly Vector3 StepAsidePlaceAtRail = new(-0.7f, 0, -2.2f);

    /// <summary>Where the hiring desk is bought, seen from the desk, which faces the front.</summary>
    static readonly Vector3 HiringDeskZoneOffset =
        Vector3.Transform(HiringDeskZonePlace - HiringDeskPlace, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));

    /// <summary>Places seen from the desk and the lockers, which face the front.</summary>
    static readonly Vector3
        SignBesideDesk = new(-1.85f, 0, 0),
        SignBeforeLockers = new(0, 0, 0.85f), StoolBesideLockers = new(1.5f, 0, 0.3f), ShoesBesideLockers = new(-1.5f, 0, 0.3f);

    /// <summary>Adds a desk at which staff is hired.</summary>
    public static Building AddHiringDesk(SceneObject laundry, Popup window) =>
        BuildingProps.Add<Building>(Buildings.StaffRoom, HiringDeskPlace, 180, (room, content) =>
        {
            content.Put(FurnitureModels.OfficeDesk, name: "Office");
            content.BlockGround(2, 0.9f);
            content.PutAt(FurnitureModels.Rug, default).Tint(Palette.Lilac);
            room.waitZone = ZoneProps.AddShopZone(room.Object.AddEmpty("Door", SignBesideDesk), "Hire staff", Icons.Washerman, window);
            AddCaption(room.dropZone!.zoneUI.contentGroup!, 1.35f, 40);
            AddCaption(room.waitZone.Object, 0.9f, 30);
            room.isAvailable = false;
            room.Object.Add<HRStateController>(it => it.building = room);
        }, zonePlace: HiringDeskZoneOffset, parent: laundry, zoneWidth: 1.7f);

    /// <summary>Adds a text behind a sign that says who is hired here: before it the heads of the queue would hide it.</summary>
    static void AddCaption(SceneObject sign, float z, float size) => Scenes.Create("Caption", sign, made =>
    {
        made.LocalPosition = new(0, 0, z);
        var text = ZoneSignBuilder.Write(made, 2.4f, 0.6f, "", size);
        made.Add<RemoteHrTextSetter>(it => it.text = text);
    });

    /// <summary>Adds lockers, where the player changes into something better.</summary>
    public static Building AddLockers(SceneObject laundry, Popup window) =>
        BuildingProps.Add<Building>(Buildings.LockerRoom, LockersPlace, 180, (room, content) =>
        {
            content.Put(FurnitureModels.Lockers, name: "Lockers");
            content.BlockGround(2.2f, 0.6f);
            content.PutAt(FurnitureModels.Stool, StoolBesideLockers).Tint(Palette.Yellow);
            content.PutAt(LaundrySupplyModels.Shoes, ShoesBesideLockers, 20).Tint(Palette.Rose);
            // Flat, as the basket stands before it.
            room.waitZone = ZoneProps.AddShopZone(
                room.Object.AddEmpty("Door", SignBeforeLockers), "Lockers", Icons.Lockers, window, size: BuildingProps.FlatZoneSize);
        }, zonePlace: new(0, 0, LockersPlace.Z - LockersZonePlace.Z), parent: laundry, zoneDepth: FlatSignDepth);

    /// <summary>Adds more floor behind a wall, which goes when the floor is bought.</summary>
    public static Building AddExpansion(SceneObject laundry, Action<SceneObject> furnish) => BuildingProps.Add<Building>(
        Buildings.LaundryExpansion, new(ExpansionZonePlace.X, 0, HallBack), 0, (room, content) =>
    {
        ZoneProps.AddLock(room.dropZone!, Buildings.LaundryExpansion);
        room.HideOnceBought(AddWall(room.Object));
        room.AddStepAsidePlace(StepAsidePlaceAtRail);
        content.AddRoomFloor(new Vector3((Left + Right) / 2, 0, (HallBack + Back) / 2 - 0.2f) - room.Object.LocalPosition,
            Right - Left, Back - HallBack + 0.4f);
        furnish(content);
        LaundryDressingRoomBuilder.Add(room.Object, content);
    }, zonePlace: new(SignOffset, 0, ExpansionZonePlace.Z - HallBack), parent: laundry, zoneWidth: SignWidth, zoneDepth: FlatSignDepth);

    static SceneObject AddWall(SceneObject parent) => Scenes.Create("Wall", parent, wall =>
    {
        wall.LocalPosition = new(-ExpansionZonePlace.X, 0, 0);
        float length = Right - Left, doorDistance = ExpansionZonePlace.X - Left;
        wall.AddWall(new(Left, 0), new(Right, 0), LaundryMaterials.Walls, WallModels.LowHeight, new WallGap(doorDistance, 2.9f));
        foreach (var (x, poster) in new[]
        {
            (-4.4f, WallModels.BubblePoster), (-0.9f, WallModels.StarPoster), (2.2f, WallModels.ShirtPoster), (9.2f, WallModels.BubblePoster),
        })
            wall.Put(poster, x, 0.66f, -WallModels.Thickness / 2, 180, 0.9f, "Poster");
        LaundryThemeBuilder.DecorateWall(wall, Left, doorDistance - 1.45f);
        foreach (var (_, place, _) in Machines)
            if (place.Z > HallBack) wall.PutAt(MachinePreviewModels.Model, place with { Z = place.Z - HallBack }, 180, name: "Preview");
        CurtainProps.AddClosedCurtain(wall.AddEmpty("Door", new(ExpansionZonePlace.X, 0, 0), new(0, 180, 0)), Palette.Teal,
            (new(ExpansionZonePlace.X - (Left + Right) / 2, (HallBack - Back) / 2), new(length - 0.3f, Back - HallBack - 0.3f)));
    });
}
