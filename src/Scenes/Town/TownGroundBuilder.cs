using _Game.Scripts.BuildingSystem;
using Quenvar.Art.Town;
using static Quenvar.SceneBuilders.TownPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the island with its streets, houses and greenery: all that stands still in town, and where one can walk.</summary>
static class TownGroundBuilder
{
    public const uint ClosedForecourtColour = 0xD3D7E4;

    /// <summary>Scale of signs at which houses are bought, and of those that say why they can't be.</summary>
    public const float SignScale = 1.5f, LockScale = 1.9f;

    /// <summary>Place of the lock over the door, seen from the house.</summary>
    public static readonly Vector3 LockPlace = new(0, 3.4f, -5);

    const float RailingDistance = PathModels.Width / 2 + 0.35f, LeadWidth = 1.13f;

    static readonly MeshData
        DoorPath = PathModels.MakeSlabs(3),
        Forecourt = Shape.Model(court => court.Paint(Dye.Main, shine: 0.05f).Tile(FacadeModels.Width - 0.6f, 1.7f, 0.03f), stands: false);

    public static void Add(SceneObject town) => Scenes.Create("Town", town, made =>
    {
        AddGround(made);
        AddBarriers(made);
        foreach (var plot in Plots)
            if (plot.AddForSale is null) AddHouse(made, plot.Business.Key, plot.Model, plot.Place);
        AddGreenery(made);
        AddLandmarks(made);
    });

    /// <summary>
    /// Adds barriers, so that nobody gets lost behind the houses, and whoever misses the bridge by a step is led onto it. Who comes along the shore
    /// is led round its post.
    /// </summary>
    static void AddBarriers(SceneObject town)
    {
        foreach (var house in Plots.Select(plot => plot.Place).Append(SalonPlace))
        {
            float wallZ = house.Z + FacadeModels.Depth / 2, shoreZ = house.Z > 0 ? IslandModels.HalfDepth : -BridgeLength / 2;
            town.AddGroundBlocker(new(house.X, 0, (wallZ + shoreZ) / 2), FacadeModels.Width, shoreZ - wallZ);
        }
        foreach (int side in Sides.Both)
        {
            town.AddGroundBlocker(new(side * RailingDistance, 0, 0), 0.3f, BridgeLength);
            foreach (int end in Sides.Both)
                foreach (int slope in Sides.Both)
                    town.AddEmpty("Lead", new(side * (RailingDistance + 0.4f + (slope < 0 ? 0 : LeadWidth)), 0, end * (BridgeLength / 2 + 0.5f)),
                        new(0, side * end * slope * 45, 0)).BlockGround(1.6f, 0.1f);
        }
    }

    static void AddGround(SceneObject town)
    {
        town.Put(IslandModels.Water, name: "Sea");
        town.Put(IslandModels.Land, name: "Island");
        town.Put(RoadModels.MakeRoads(Streets), name: "Streets");
        town.Put(RoadModels.MakeDashes(Streets), name: "Dashes");
        town.Put(PathModels.MakeBridge(BridgeLength), name: "Bridge");
        var crossing = RoadModels.MakeCrossing(PathModels.Width);
        foreach (var (place, yaw) in Crossings) town.Put(crossing, place.X, 0, place.Y, yaw, name: "Crossing");
        foreach (int side in Sides.Both)
        {
            float shoreZ = BridgeLength / 2, edgeZ = IslandModels.HalfDepth - 0.6f;
            town.AddRoomFloor(new(0, 0, side * (shoreZ + edgeZ) / 2), (IslandModels.HalfWidth - 0.9f) * 2, edgeZ - shoreZ);
        }
        town.AddFloor(default, PathModels.Width + 0.4f, BridgeLength + 0.5f);
    }

    public static SceneObject AddHouse(SceneObject town, string key, MeshData model, Vector3 place)
    {
        var house = town.PutAt(model, place, 180, name: $"House {key}").BlockGround(FacadeModels.Width, FacadeModels.Depth);
        house.Put(DoorPath, 0, 0, FacadeModels.Depth / 2 + 0.1f, name: "Path");
        return house;
    }

    /// <summary>Adds the floor before the shop windows.</summary>
    public static SceneObject AddForecourt(SceneObject house, uint colour) =>
        house.Put(Forecourt, 0, 0.02f, FacadeModels.Depth / 2 + 0.7f, name: "Forecourt").Tint(colour);

    /// <summary>Adds a sign over the door that says why a house can't be bought yet.</summary>
    /// <param name="host">Parent of the sign, which may itself grow and shrink.</param>
    public static LockGroup AddLock(SceneObject host)
    {
        var sign = host.AddEmpty("Sign", default);
        sign.LocalScale = new(LockScale);
        return PaymentProps.Lock.Create(sign, static it => it.ApplyLockGroupSettings(PaymentProps.MakeLockSettings("")));
    }

    static void AddGreenery(SceneObject town)
    {
        foreach (var (trees, isTall) in new[] { (RoundTrees, false), (TallTrees, true) })
            for (int i = 0; i < trees.Length; i++)
                FarStreetModels.PutTree(town, i, new(trees[i].X, 0, trees[i].Z), trees[i].Size, isTall).BlockGround(0.5f, 0.5f);
        for (int i = 0; i < Bushes.Length; i++) FarStreetModels.PutBush(town, i, new(Bushes[i].X, 0, Bushes[i].Y));
        for (int i = 0; i < Flowers.Length; i++) FarStreetModels.PutFlowers(town, i, new(Flowers[i].X, 0, Flowers[i].Y));
    }

    static void AddLandmarks(SceneObject town)
    {
        town.PutAt(TownModels.Fountain, FountainPlace, name: "Fountain").BlockGround(3.4f, 3.4f);
        town.PutAt(TownModels.Kennel, KennelPlace, 160, name: "Kennel").BlockGround(1.4f, 1.4f);
        foreach (var place in Lamps) town.Put(FarStreetModels.Lamp, place.X, 0, place.Y).BlockGround(0.4f, 0.4f);
        foreach (var place in Benches) town.Put(FurnitureModels.Bench, place.X, 0, place.Y, 180).Tint(Palette.Yellow).BlockGround(2, 0.7f);
        town.PutAt(TownModels.Islet, IsletPlace, 20, name: "Islet");
        town.PutAt(TownModels.Lighthouse, LighthousePlace, name: "Lighthouse");
    }
}
