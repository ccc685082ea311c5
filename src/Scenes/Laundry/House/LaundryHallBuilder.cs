/*
 * Puts the house together under one object named Hall, with places taken from LaundryPlan, where x
 * grows to the right and z from the street to the back. Add runs one step after another, and the
 * walls and the street call on LaundryThemeBuilder and LaundryStreetBuilder for their share. Tiles
 * that are seen and areas given to AddRoomFloor and AddWayOut are laid by separate calls, so
 * whoever moves one has to move the other too.
 */
using Quenvar.Art.Laundry;
using static Quenvar.SceneBuilders.LaundryPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the house and what lies around it: floor, walls, street, greenery, and the small things that nobody buys.</summary>
static class LaundryHallBuilder
{
    const int PathTileCount = 30;

    /// <summary>How much further the ground reaches on the left, where rooms lie and customers come from beyond them.</summary>
    const float ExtraWidthOnLeft = 36;

    const float MiddleX = (Left + Right) / 2;

    /// <summary>How much of the pavement counts as room: VIPs and a dog wait there, and are to be seen above the buttons of the screen.</summary>
    public const float UsedPavementDepth = 1.5f;

    /// <summary>
    /// Smaller than Front, as z falls towards the street: the room begins 1.5 before the front of
    /// the house.
    /// </summary>
    const float RoomFrontZ = Front - UsedPavementDepth;

    /// <summary>z of the trees behind the path to the self-service.</summary>
    const float BehindPathZ = LaundrySelfServicePlan.WayInZ + 3.8f;

    /// <summary>
    /// All nine places come again in Trees, as the two gardens take each other's place and are not
    /// meant to be seen together.
    /// </summary>
    static readonly (float X, float Z)[] Firs =
        [(-34.4f, -2.6f), (-27.4f, 7.4f), (-31, 9.6f), (-33, BehindPathZ + 1), (13.8f, 8.6f), (15.6f, 2.4f), (13.4f, -2.6f), (14, 15), (17, 11.6f)];

    static readonly (float X, float Z, float Size)[] Trees =
    [
        (-34.4f, -2.6f, 1.3f), (-37, -5.4f, 1.1f), (-27.4f, 7.4f, 1.2f), (-31, 9.6f, 1.4f), (-27, BehindPathZ, 1.1f), (-36, 8.4f, 1.3f),
        (-33, BehindPathZ + 1, 1.2f),
        (13.8f, 8.6f, 1.3f), (15.6f, 2.4f, 1.2f), (13.4f, -2.6f, 1.1f), (14, 15, 1.2f), (17, 11.6f, 1.4f),
    ];

    static readonly (float X, float Z)[] Bushes =
        [(-26, 5.2f), (-33, 0.8f), (-38.6f, 5), (-28.6f, 4.8f), (12.3f, 5.4f), (12.4f, 0.6f), (12.2f, 12)];

    /// <summary>
    /// Spaced 3.9 apart and ending at 4.5, which leaves the wall free for the lounge door at 7.2.
    /// The ghosts of Halloween hang at these windows too.
    /// </summary>
    static readonly float[] WindowXs = [-7.2f, -3.3f, 0.6f, 4.5f];

    public static void Add(SceneObject laundry) => Scenes.Create("Hall", laundry, hall =>
    {
        AddGround(hall);
        AddWalls(hall);
        AddGarden(hall);
        AddFloorSigns(hall);
        AddFurniture(hall);
        LaundryStreetBuilder.Add(hall);
    });

    /// <summary>Colour of the floor, which tells the way of the clothes.</summary>
    static Dye PickFloorDye(float x, float z) => x switch { < DirtyRight => Dye.Trim, > CleanLeft => Dye.Extra, _ => Dye.Main };

    static void AddGround(SceneObject hall)
    {
        // Moving the middle left by half of the extra width keeps the right edge where it was, at
        // MiddleX + 30, so that only the left side grows, to MiddleX - 66.
        FloorModels.LayLawn(
            hall, MiddleX - ExtraWidthOnLeft / 2, 8, 60 + ExtraWidthOnLeft, 66, (Left, Front - 3.6f, Right, Back), LaundryMaterials.Lawn);
        // Lays the later rows at once, though the room floor below ends at HallBack. A tile
        // exactly at DirtyRight or CleanLeft gets the main dye, as both comparisons are strict.
        FloorModels.LayTiles(hall, Left, Front, ColumnCount, RowCount + LaterRowCount, PickFloorDye,
            LaundryMaterials.Floor, LaundryMaterials.DirtyFloor, LaundryMaterials.CleanFloor);
        FloorModels.LayStreet(hall, Front, 60 + ExtraWidthOnLeft, LaundryMaterials.Street, isNarrow: true)
            .LocalPosition = new(-ExtraWidthOnLeft / 2, 0, 0);
        // Starts as many tiles left of the house as the path is long, so it ends at the wall
        // whatever the count. Its two rows lie on either side of WayInZ.
        FloorModels.LayTiles(hall, Left - PathTileCount * FloorModels.TileSize, WayInZ - FloorModels.TileSize, PathTileCount, 2,
            static (_, _) => Dye.Main, LaundryMaterials.Street);
        // Stops at HallBack, as LaundryStaffCornerBuilder.AddExpansion brings the floor behind it
        // when that part is bought.
        hall.AddRoomFloor(new(MiddleX, 0, (RoomFrontZ + HallBack) / 2), Right - Left, HallBack - RoomFrontZ);
        // Reaches from Left to Right + 8, and from the front 3.2 towards the street: the middle
        // moves by half of the added 8.
        hall.AddWayOut(new(MiddleX + 4, 0, Front - 1.6f), Right - Left + 8, 3.2f);
        // The extra 0.4 gives 0.2 at each end: the area runs from 0.2 beyond the first point of
        // the road to 0.2 inside the wall.
        float pathLength = Left - LaundryPlan.Road[0].X + 0.4f;
        hall.AddWayOut(new(Left + 0.2f - pathLength / 2, 0, WayInZ), pathLength, 2);
    }

    static void AddWalls(SceneObject hall)
    {
        // Gaps are measured from the first point of a wall. This one starts at the back, hence
        // Back - z; swapping its ends would misplace all three doorways.
        hall.AddWall(new(Left, Back), new(Left, Front), LaundryMaterials.Walls, WallModels.LowHeight,
            new(Back - WayInZ, DoorwayWidth), new(Back - ShoePlan.DoorZ, DoorwayWidth), new(Back - LaundrySelfServicePlan.DoorZ, DoorwayWidth));
        hall.AddWall(new(Right, Front), new(Right, Back), LaundryMaterials.Walls);
        AddBackWall(hall);
        // No wall stands at the front: flower boxes close it on both sides and leave the doorway
        // around WayOutX open.
        LaundryThemeBuilder.AddFlowersOrPumpkins(hall, Left, WayOutX - DoorwayWidth / 2, Front);
        LaundryThemeBuilder.AddFlowersOrPumpkins(hall, WayOutX + DoorwayWidth / 2, Right, Front);
        LaundryThemeBuilder.Add(hall, WindowXs);
    }

    /// <summary>Adds the wall between the camera and the room behind, which can be seen through while somebody is there.</summary>
    static void AddBackWall(SceneObject hall) => Scenes.Create("Back wall", hall, wall =>
    {
        wall.AddWall(new(Left, Back), new(Right, Back), LaundryMaterials.Walls, WallModels.FullHeight,
            new WallGap(LoungePlan.DoorX - Left, DoorwayWidth));
        foreach (float x in WindowXs) wall.Put(WallModels.Window, x, 1.35f, Back - WallModels.Thickness / 2, 180, name: "Window");
        const float depth = 7.2f;
        wall.Add<BoxCollider>(box =>
        {
            // With a depth of 7.2 the box runs from Back + 0.4 to Back + 7.6, so it begins just
            // behind the wall and leaves out whoever stands in the hall.
            box.Centre = new(MiddleX, 1, Back + depth / 2 + 0.4f);
            box.Size = new(Right - Left, 2, depth);
            box.IsTrigger = true;
            box.IgnoresOthersAlike = true;
        });
        wall.Add<Fader>();
    });

    /// <summary>
    /// Adds the garden. The configuration chooses between one with round trees and an older one: firs in the haze and beds along the wall.
    /// </summary>
    static void AddGarden(SceneObject hall)
    {
        var (newer, older) = (hall.AddEmpty("Garden", default), hall.AddEmpty("Older garden", default));
        AddGreenery(newer);
        for (int i = 0; i < Firs.Length; i++) FarStreetModels.PutTree(older, i, new(Firs[i].X, 0, Firs[i].Z), 1.5f, isTall: true);
        // Only the place of a bed is compared with Back, not its far end, so the number of beds
        // follows from the depth of the house.
        for (float z = Front + 1; z < Back; z += StreetModels.BedLength) older.Put(StreetModels.Bed, Right + 1, 0, z, 90, name: "Bed");
        hall.Add<RemoteEnvSetter>(it =>
        {
            // Collects the views that exist by now, so firs and beds have to be put before this;
            // one added later would be missing from the list.
            it.oldObj = older.FindAllInChildren<MeshView>(includesInactive: true);
            it.newObj = [newer];
        });
        hall.Add<LightningSettingsConfigurator>();
    }

    static void AddGreenery(SceneObject hall)
    {
        foreach (var (x, z, size) in Trees) PlantModels.PutTree(hall, x, z, size);
        PlantModels.PutHedge(hall, MiddleX, Back + 9, 13);
        foreach (var (x, z) in Bushes) hall.Put(PlantModels.Bush, x, 0, z, name: "Bush");
    }

    static void AddFloorSigns(SceneObject hall)
    {
        hall.PutAt(FloorModels.DoorMat, new(Left - 0.2f, 0, WayInZ), 90).Tint(Palette.Dirty);
        hall.PutAt(FloorModels.DoorMat, new(WayOutX, 0, Front - 0.2f), 180).Tint(Palette.Clean);
        foreach (float z in DirtyChevronZs) hall.PutAt(FloorModels.Chevron, new(DirtyChevronX, 0, z), 180).Tint(Palette.Dirty);
        foreach (float z in CleanChevronZs) hall.PutAt(FloorModels.Chevron, new(CleanChevronX, 0, z), 180).Tint(Palette.Clean);
    }

    static void AddFurniture(SceneObject hall)
    {
        foreach (var (x, z) in Plants)
            PlantModels.PutPottedPlant(hall, x, z).BlockGround(0.7f, 0.7f).MarkLoose().Add<TileChanger>(static it =>
            {
                // Read from the shared builder, which therefore needs its environment controller
                // before the hall is built.
                it.environment = BusinessBuilder.Shared.environmentController;
                it.halloweenScale = new(1.5f);
            });
        hall.PutAt(FurnitureModels.Bench, BenchPlace, 90).Tint(Palette.Blue).BlockGround(2, 0.7f);
        hall.PutAt(FurnitureModels.WaterCooler, WaterCoolerPlace).Tint(Palette.White).BlockGround(0.5f, 0.5f);
        foreach (var (place, yaw, colour) in SoapBoxes) hall.PutAt(LaundrySupplyModels.SoapBox, place, yaw).Tint(colour).MarkLoose();
        foreach (float x in new[] { -6.2f, 9.8f }) hall.Put(StreetModels.Hopscotch, x, 0, Front - 1.3f, 90, name: "Chalk");
    }
}
