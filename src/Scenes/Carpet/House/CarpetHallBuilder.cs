using _Game.Scripts.BuildingSystem;
using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the hall with which the carpet shop begins, the street before it and the garden around it.</summary>
static class CarpetHallBuilder
{
    public const uint WallColour = 0x7F87E0;

    /// <summary>Colour of what people of the shop work on.</summary>
    public const uint WoodColour = 0xF0C894;

    /// <summary>Distance from which one sees a curtain's padlock: that of the hall's, from where one comes in.</summary>
    const float CurtainReadingDistance = 10;

    /// <summary>Most distance between a curtain and the price of what lies behind it.</summary>
    const float DistanceToPrice = 3.5f;

    /// <summary>Height at which a closed curtain says what to buy.</summary>
    const float AdviceHeight = 3.4f;

    const uint CustomerFloorColour = 0xFFEBD0, DirtyFloorColour = 0xFFC9B3, CleanFloorColour = 0xB4E8EF;
    const int CustomerRowCount = (int)((CustomersBack - Front) / FloorModels.TileSize + 0.5f);

    public static CarpetHallParts Add(SceneObject shop)
    {
        CarpetHallParts? parts = null;
        Scenes.Create("Hall", shop, hall =>
        {
            AddGround(hall);
            AddWalls(hall);
            parts = AddGarden(hall);
            AddFurniture(hall);
        });
        return parts!;
    }

    /// <summary>Colour of the floor: customers bring dirty carpets on the left and get clean ones on the right.</summary>
    static uint GetFloorColour(float x, float z) => x switch
    {
        < -FloorModels.TileSize => DirtyFloorColour, > FloorModels.TileSize => CleanFloorColour, _ => CustomerFloorColour,
    };

    static void AddGround(SceneObject hall)
    {
        FloorModels.LayLawn(hall, 0, 16, 60, 58, (Left, Front - 3.6f, Right, HallBack));
        FloorModels.LayTiles(hall, Left, Front, ColumnCount, CustomerRowCount, GetFloorColour);
        FloorModels.LayBoards(hall, Left, CustomersBack, ColumnCount, RowCount - CustomerRowCount, WoodColour);
        FloorModels.LayStreet(hall, Front, 60);
        foreach (int side in Sides.Both) CarpetRoomShellBuilder.LayPath(hall, side, WayInZ);
        hall.AddRoomFloor(new(0, 0, (Front + HallBack - CarpetRoomShellBuilder.BackWallDistance) / 2), Right - Left,
            HallBack - Front - CarpetRoomShellBuilder.BackWallDistance);
        hall.AddWayOut(new(0, 0, WayInZ), Right - Left + CarpetRoomShellBuilder.PathLength * 2, DoorwayWidth - 0.4f);
        hall.PutAt(FloorModels.DoorMat, new(Left - 0.2f, 0, WayInZ), 90).Tint(Palette.Dirty);
        hall.PutAt(FloorModels.DoorMat, new(Right + 0.2f, 0, WayOutZ), 90).Tint(Palette.Clean);
    }

    static void AddWalls(SceneObject hall)
    {
        hall.AddWall(new(Left, HallBack), new(Left, Front), WallColour, WallModels.LowHeight, new WallGap(HallBack - WayInZ, DoorwayWidth));
        hall.AddWall(new(Right, Front), new(Right, HallBack), WallColour, WallModels.LowHeight, new WallGap(WayOutZ - Front, DoorwayWidth));
        for (int i = 0; i < 6; i++) hall.Put(PlantModels.Planter, (i - 2.5f) * 2.42f, 0, Front + 0.1f, name: "Flowers");
        hall.AddGroundBlocker(new(0, 0, Front), Right - Left, 0.8f);
    }

    static CarpetHallParts AddGarden(SceneObject hall)
    {
        var garden = hall.AddEmpty("Garden", new(0, 0, HallBack));
        WallModels.PutWall(garden, new(Left, 0), new(Right, 0), WallColour, WallModels.FullHeight);
        foreach (int side in Sides.Both)
        {
            garden.Put(WallModels.Window, side * 5.9f, 1.45f, -WallModels.Thickness / 2, 180, name: "Window");
            CarpetShopModels.PutWallCarpet(garden, CarpetRoll.Designs[side < 0 ? 1 : 2], side * 3.3f, 1.4f, -0.22f, 180);
        }
        var curtain = garden.AddEmpty("Promise", new(0, 0, -0.2f), new(0, 180, 0));
        AddPromise(curtain, 0xF2748F);
        PlantModels.PutHedge(garden, 0, 1.8f, 9);
        foreach (var (x, z, size) in new[] { (-6.4f, 4.4f, 1.2f), (-2.2f, 4, 1), (2.6f, 4.6f, 1.15f), (6.8f, 4, 1.05f) })
            PlantModels.PutTree(garden, x, z, size);
        foreach (var (x, z, size) in Trees) PlantModels.PutTree(hall, x, z, size);
        foreach (var (x, z) in Bushes) hall.Put(PlantModels.Bush, x, 0, z, name: "Bush");
        AddLawnDecor(hall);
        return new(garden, curtain);
    }

    /// <summary>
    /// Hangs up the curtain of a room that is still closed. Whoever sees it reads what to buy next on his way there, unless an arrow leads him to
    /// something else or the room itself is for sale.
    /// </summary>
    /// <inheritdoc cref="CurtainProps.AddClosedCurtain"/>
    public static void AddPromise(SceneObject host, uint colour, (Vector2 Middle, Vector2 Size)? dusk = null)
    {
        CurtainProps.AddClosedCurtain(host, colour, dusk);
        // Over the curtain it covers no price on the floor, which may be just what it names.
        ZoneProps.AddName(
            host.AddEmpty("Name", new(0, AdviceHeight, 0)), "Next room", LockedCurtainBuilder.DoorwayWidth, 1.5f, CurtainReadingDistance,
            isNeedless: () => BusinessBuilder.Shared.arrowLooker.Object.Active || NextPurchase.IsPriceNear(host.Position, DistanceToPrice),
            adviseNow: static () => NextPurchase.FindBuilding() is { } title ? LockGroup.Advise(title) : null);
    }

    /// <summary>Puts what stands on the lawn: carpets that dry in the sun, and flowers.</summary>
    static void AddLawnDecor(SceneObject hall)
    {
        foreach (var (x, z, yaw, design) in Racks) CarpetShopModels.PutDryingCarpet(hall, CarpetRoll.Designs[design], x, z, yaw);
        for (int i = 0; i < AiringCarpets.Length; i++)
        {
            var (x, z, yaw) = AiringCarpets[i];
            CarpetShopModels.PutAiringCarpet(hall, CarpetRoll.Designs[i % CarpetRoll.Designs.Length], x, -0.16f, z, yaw);
        }
        for (int i = 0; i < Flowers.Length; i++) FarStreetModels.PutFlowers(hall, i, new(Flowers[i].X, -0.18f, Flowers[i].Z));
    }

    static void AddFurniture(SceneObject hall)
    {
        foreach (var (x, z) in new[] { (-6.6f, 6.6f), (6.6f, 6.6f) }) PlantModels.PutPottedPlant(hall, x, z, 0.9f);
        hall.PutAt(CarpetShopModels.BottleShelf, new(Left + 0.2f, 0, 2.1f), 90).Tint(Palette.White).BlockGround(1.95f, 1.05f);
        hall.PutAt(CarpetShopModels.RollShelf, new(Right - 0.2f, 0, 2.1f), 270).BlockGround(1.95f, 1.05f);
        hall.PutAt(CarpetShopModels.RollBasket, new(6.5f, 0, Front + 0.95f)).BlockGround(0.9f, 0.9f);
        hall.PutAt(FurnitureModels.Bench, new(-2.4f, 0, Front - 1.2f), 180).Tint(Palette.Yellow);
    }
}
