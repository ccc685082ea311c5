/*
 * Furnishes the couch room and returns the parts that the line of couches needs later: two stands,
 * the road and two trucks. What it builds is mostly entered in one of three lists of the room, for
 * objects at the start, walls and objects to scale, so a new piece of furniture needs an entry as
 * well. The trucks come from a local function and the street outside from a shape.
 */
using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the room behind all others, through which couches ride from truck to truck.</summary>
static class CouchRoomBuilder
{
    const uint FloorColour = 0xFFD9B3, RoadColour = 0x656C8F;

    /// <summary>Fills the couch room, which is still to be opened.</summary>
    public static CouchRoomParts Fill(CouchCleaningExtender room)
    {
        const float front = SelfServiceBack;
        var host = room.Object;
        room.openingObjectsAtStart.Add(CarpetRoomShellBuilder.LayFloor(host, front, CouchRowCount, static _ => FloorColour));
        // The gap lies on the lane of the couches, counted from the back: a back at 30 and a lane
        // at 26 give 4. It is 0.4 wider than a truck.
        room.openingWalls.AddRange(CarpetRoomShellBuilder.AddSideWalls(
            host, front, CouchesBack, isOpenOnBothSides: true, new WallGap(CouchesBack - CouchPlace.Z, CouchTruckView.Width + 0.4f)));
        room.openingWalls.Add(CarpetRoomShellBuilder.AddFrontWall(host, front));
        room.openingObjectsAtStart.Add(host.Put(Shape.Model(AddStreet, stands: false), z: CouchPlace.Z, name: "Street"));
        var roadHost = host.AddEmpty("Road", CouchPlace).BlockGround(RoadLength, CouchRoadView.Depth);
        var road = CouchRoadView.Build(roadHost, RoadLength);
        room.scaleObjects.Add(roadHost);
        var (entranceTruck, exitTruck) = (AddTruck(-1), AddTruck(1));
        var foamStand = host.AddEmpty("Stand", FoamStandPlace);
        var waterStand = host.AddEmpty("Stand", WaterStandPlace);
        room.scaleObjects.AddRange([foamStand, waterStand]);
        room.scaleObjects.Add(PlantModels.PutPottedPlant(host, -6.5f, 21.2f, 0.9f));
        room.scaleObjects.Add(host.PutAt(CarpetShopModels.BottleShelf, new(Left + 0.2f, 0, 22.6f), 90).Tint(Palette.White));
        // Carpets hang where the curtain was that promised this room.
        foreach (int side in Sides.Both)
        {
            // The left carpet takes design 0 and the right one design 3, so the table must have at
            // least four.
            var design = CarpetRoll.Designs[side < 0 ? 0 : 3];
            room.scaleObjects.Add(CarpetShopModels.PutWallCarpet(host, design, side * 1.05f, 1.4f, CouchesBack - 0.22f, 180));
        }
        return new(foamStand, waterStand, road, entranceTruck, exitTruck);

        CouchTruckView AddTruck(int side)
        {
            // The side, -1 or 1, mirrors both the place and the turn of the truck.
            var truck = host.AddEmpty("Truck", new(side * TruckStopDistance, 0, CouchPlace.Z), new(0, side * 90, 0));
            room.scaleObjects.Add(truck);
            return CouchTruckView.Build(truck, side < 0 ? 0x29B5C6u : 0x8A73E0u, side < 0 ? 0xFF9A3Du : 0xFFC640u);
        }
    }

    static void AddStreet(Shape street)
    {
        foreach (int side in Sides.Both)
        {
            // Each tile is 22 long around Right + 11 and so starts at the wall. The white one is
            // 4.1 wide and the road on it 3.6, which leaves an edge of 0.25 on both sides. Small
            // steps in height keep the layers apart, and the last Paint sets the white for the
            // dashes.
            street.Paint(Palette.White, 0).At(side * (Right + 11), -0.03f, 0).Tile(22, 4.1f, 0.1f)
                .Paint(RoadColour, 0).At(side * (Right + 11), -0.02f, 0).Tile(22, 3.6f, 0.1f).Paint(Palette.White, 0);
            // Seven dashes of 1.1 with gaps as long, their centres from Right + 5.6 to Right +
            // 18.8.
            for (int i = 0; i < 7; i++) street.At(side * (Right + 5.6f + i * 2.2f), -0.015f, 0).Tile(1.1f, 0.14f, 0);
        }
    }
}
