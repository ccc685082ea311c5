/*
 * Lays the fixed surroundings of the car wash from the measures and lists in CarWashPlan. Add
 * makes one yard object and passes it through meadow, floor, streets, hills and greenery, while
 * AddSign is called separately for a section's board. Flat layers are kept apart by small heights,
 * with the meadow at -0.07 below the kerb at -0.045, so that they don't flicker through each
 * other. The streets' z values are also handed to the hills, so a moved street takes its place in
 * the ridges along.
 */
using Quenvar.Art.CarWash;
using static Quenvar.SceneBuilders.CarWashPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds yard, streets, hills and greenery: all that lies around the car wash and never changes.</summary>
static class CarWashGroundBuilder
{
    /// <summary>z at which the hill behind the club begins.</summary>
    const float BackHillZ = 29;

    public static void Add(SceneObject? carWash = null) => Scenes.Create("Yard", carWash, yard =>
    {
        yard.Put(MakeMeadow(), name: "Meadow");
        AddFloor(yard);
        AddStreets(yard);
        AddHills(yard);
        AddGreenery(yard);
    });

    /// <summary>Adds the board that comes with a part of the yard.</summary>
    public static SceneObject AddSign(SceneObject yard, CarWashSectionPlan section)
    {
        const float postDistance = 0.55f, postDistanceBesideLane = 2.42f;
        // With an odd number of bays the middle lane runs under the board, so the posts must stand
        // wide enough for a car. With an even number the middle falls between two lanes, and
        // narrow posts fit there.
        bool hasLaneBelow = section.BayXs.Length % 2 == 1;
        var sign = yard.AddEmpty(section.Name, new(section.MiddleX, 0, Back + 0.6f));
        SignBoardBuilder.Build(sign, section.Name, section.Colour, hasLaneBelow ? postDistanceBesideLane : postDistance, section.SignOrnament);
        return sign;
    }

    /// <summary>Makes the meadow, which is mown in stripes.</summary>
    static MeshData MakeMeadow()
    {
        const float stripeWidth = 7;
        var meadow = new Paving();
        // The 21 stripes are centred on x 0 and reach from -73.5 to 73.5. Each is laid around the
        // yard's rectangle, so no grass lies under the floor.
        for (int i = -10; i <= 10; i++)
            meadow.Paint(i % 2 == 0 ? 0x9FE0A4u : 0x97DA9Eu)
                .LayAround((Left, Front, Right, Back), (i - 0.5f) * stripeWidth, -45, (i + 0.5f) * stripeWidth, 55, -0.07f);
        return meadow.Build();
    }

    static void AddFloor(SceneObject yard)
    {
        const float kerbWidth = 0.3f;
        var kerb = new Paving().Paint(0xF7F4FB)
            .LayAround((Left, Front, Right, Back), Left - kerbWidth, Front - kerbWidth, Right + kerbWidth, Back + kerbWidth, -0.045f);
        yard.Put(kerb.Build(), name: "Kerb");
        float x = Left;
        // Fields of colour are laid from left to right, each starting where the last one ended.
        // Their columns must add up to the yard's width, or the tiles end before or beyond the
        // kerb.
        foreach (var (columns, colour) in FloorColours)
        {
            FloorModels.LayTiles(yard, x, Front, columns, FloorRowCount, (_, _) => colour);
            x += columns * FloorModels.TileSize;
        }
        yard.AddRoomFloor(new((Left + Right) / 2, 0, (Front + Back) / 2), Right - Left, Back - Front);
    }

    static void AddStreets(SceneObject yard)
    {
        // How far the streets run on past the tunnel ends on both sides, so that their cut ends
        // stay out of sight.
        const float hiddenLength = 2;
        var streets = new[] { EntryStreetZ, ExitStreetZ }
            .Select(z => new RoadStrip(StreetWidth, new(GetTunnelEndX(-1) - hiddenLength, 0, z), new(GetTunnelEndX(1) + hiddenLength, 0, z)))
            .ToList();
        // One lane for each bay, following the section's own way. Lanes join the streets in a
        // single mesh but get no dashes.
        var lanes = Sections.SelectMany(section => section.BayXs.Select((_, bay) => new RoadStrip(LaneWidth, section.FindWay(bay))));
        yard.Put(RoadModels.MakeRoads([.. streets, .. lanes]), name: "Roads");
        yard.Put(RoadModels.MakeDashes(streets), name: "Dashes");
        // Turned by 90 degrees because the street runs along x. The crossings in the yard lie on
        // lanes that run along z and need no turn.
        yard.Put(RoadModels.MakeCrossing(StreetWidth), ClubCrossingX, 0, ExitStreetZ, 90, name: "Crossing");
        foreach (var (x, z, yaw) in Puddles) yard.PutAt(CarWashDecorModels.Puddle, new(x, 0, z), yaw, name: "Puddle");
        var (crossing, stopLine) = (RoadModels.MakeCrossing(LaneWidth), RoadModels.MakeStopLine(LaneWidth));
        foreach (float x in SelfService.BayXs) yard.Put(crossing, x, 0, YardCrossingZ, name: "Crossing");
        foreach (var section in Sections)
        {
            // Sections without a barrier have a null here and get neither stop line nor guides.
            if (section.BarrierX is { } barrierX)
            {
                yard.Put(stopLine, barrierX, 0, BarrierZ - 1, name: "Stop line");
                yard.PutAt(FloorModels.Chevron, new(barrierX, 0, BarrierZ + 1.7f)).Tint(Palette.White).LocalScale = new(1.3f);
                // Leaves out the first two and last two points of each way, so of eight points the
                // third to the sixth remain. A way needs at least four points, or the range fails.
                var ways = section.BayXs.Select((_, bay) => section.FindWay(bay)[2..^2]);
                yard.Put(RoadModels.MakeGuideLines(Palette.Mix(section.Colour, Palette.White, 0.35f), from: 2.8f, ways), name: "Guides");
            }
            foreach (float x in section.BayXs) yard.PutAt(FloorModels.Chevron, new(x, 0, 7)).Tint(Palette.White);
        }
    }

    static void AddHills(SceneObject yard)
    {
        yard.Put(HillModels.MakeRidge(-42, 48, EntryStreetZ, ExitStreetZ), RightHillX, name: "Hill");
        // The right ridge turned round: a half turn negates z, so range and streets are given with
        // opposite signs. Local -48 to 42 thus covers the same -42 to 48 in the yard.
        yard.Put(HillModels.MakeRidge(-48, 42, -EntryStreetZ, -ExitStreetZ), LeftHillX, yawDegrees: 180, name: "Hill");
        yard.Put(HillModels.MakeRidge(-80, 80), 0, 0, BackHillZ, -90, name: "Hill");
    }

    static void AddGreenery(SceneObject yard)
    {
        for (int i = 0; i < Trees.Length; i++) FarStreetModels.PutTree(yard, i, new(Trees[i].X, 0, Trees[i].Z), Trees[i].Size);
        for (int i = 0; i < HillTrees.Length; i++) FarStreetModels.PutTree(yard, i, OnHill(HillTrees[i].X, HillTrees[i].Z), HillTrees[i].Size);
        for (int i = 0; i < FarTrees.Length; i++)
        {
            var (x, z, size) = FarTrees[i];
            // The back hill is turned by -90 degrees, so its own x is the distance behind
            // BackHillZ and its own z is -x. OnHill knows only the side hills and would give a
            // wrong height.
            FarStreetModels.PutTree(yard, i, new(x, HillModels.HeightAt(z - BackHillZ, -x), z), size);
        }
        // The Y of these flat points is z on the ground.
        for (int i = 0; i < Bushes.Length; i++) FarStreetModels.PutBush(yard, i, new(Bushes[i].X, 0, Bushes[i].Y));
        for (int i = 0; i < FlowerBeds.Length; i++) FarStreetModels.PutFlowers(yard, i, new(FlowerBeds[i].X, 0, FlowerBeds[i].Y));
        for (int i = 0; i < LaneForks.Length; i++) FarStreetModels.PutFlowers(yard, i, new(LaneForks[i].X, 0, LaneForks[i].Y), 0.5f);
        foreach (var place in Lamps) yard.Put(FarStreetModels.Lamp, place.X, 0, place.Y, name: "Lamp");
        foreach (float x in PlantBoxXs) yard.Put(CarWashPlantModels.PlantBox, x, 0, Back + 0.7f, name: "Plants");
        AddDecor(yard);
        foreach (var (x, z, yaw) in Sheep) yard.PutAt(CarWashPlantModels.Sheep, OnHill(x, z), yaw, name: "Sheep");
    }

    static void AddDecor(SceneObject yard)
    {
        const float poleRowZ = Back + 1.1f;
        foreach (float x in PoleXs) yard.Put(CarWashDecorModels.Pole, x, 0, poleRowZ, name: "Pole");
        // Starts at the second pole, as each bunting spans from the pole before. Poles must be
        // listed from left to right: at -3 and 2 the length is 5, but the other way round it would
        // be -5.
        for (int i = 1; i < PoleXs.Length; i++)
            yard.Put(CarWashDecorModels.MakeBunting(PoleXs[i] - PoleXs[i - 1]), PoleXs[i - 1], 0, poleRowZ, name: "Bunting");
        foreach (var (x, z, colour) in Benches)
        {
            yard.PutAt(FurnitureModels.Bench, new(x, 0, z), 180).Tint(colour).BlockGround(2, 0.7f);
            // The bench blocks 1 to each side and the pot 0.3, so at 1.5 they stay 0.2 apart.
            PlantModels.PutPottedPlant(yard, x + 1.5f, z, 0.8f).BlockGround(0.6f, 0.6f);
        }
        foreach (var place in Hopscotch) yard.Put(StreetModels.Hopscotch, place.X, 0.02f, place.Y, name: "Hopscotch");
        yard.PutAt(CarWashDecorModels.Duck, DuckPlace, -60, name: "Duck").BlockGround(2, 2);
    }

    /// <summary>A point of the ground on a hill. The left hill is the right one turned round.</summary>
    static Vector3 OnHill(float x, float z) => new(x, x < 0 ? HillModels.HeightAt(LeftHillX - x, -z) : HillModels.HeightAt(x - RightHillX, z), z);
}
