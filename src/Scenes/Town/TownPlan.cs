using Quenvar.Art.Town;

namespace Quenvar.SceneBuilders;

/// <summary>Where everything in town stands, seen from above with x to the right and z to the back: two streets, a river between them.</summary>
static class TownPlan
{
    public const float BackStreetZ = 5, FrontStreetZ = -16, StreetEndX = 11.6f, BridgeLength = 6;

    /// <summary>How far cars keep from the middle of a street, and where they turn.</summary>
    const float LaneDistance = 0.85f, CarTurningX = StreetEndX + 0.6f;

    /// <summary>The houses of all businesses. The laundry comes first, which is open from the start.</summary>
    public static readonly TownPlot[] Plots =
    [
        new(Businesses.Laundry, HouseModels.Laundry, new(-7.5f, 0, 13)),
        new(Businesses.Carpet, HouseModels.Carpets, new(7.5f, 0, 13), TownCarpetShopBuilder.Add),
        new(Businesses.CarWash, HouseModels.CarWash, new(-7.5f, 0, -8), TownCarWashBuilder.Add),
    ];

    /// <summary>Where one stands before the door of a house, seen from the house.</summary>
    public static readonly Vector3 BeforeHouse = new(0, 0, -5);

    /// <summary>Place of the pet salon. It is no business: it only sells a look at what goes on inside.</summary>
    public static readonly Vector3 SalonPlace = new(7.5f, 0, -8);

    public static readonly RoadStrip[] Streets =
    [
        MakeStreet(-StreetEndX, BackStreetZ, StreetEndX, BackStreetZ), MakeStreet(-StreetEndX, FrontStreetZ, StreetEndX, FrontStreetZ),
        MakeStreet(0, FrontStreetZ, 0, -BridgeLength / 2), MakeStreet(0, BridgeLength / 2, 0, BackStreetZ),
    ];

    public static readonly (Vector2 Place, float YawDegrees)[] Crossings =
    [
        (new(-3.4f, BackStreetZ), 90), (new(3.4f, BackStreetZ), 90), (new(-3.4f, FrontStreetZ), 90), (new(3.4f, FrontStreetZ), 90),
        (new(0, FrontStreetZ + 3.4f), 0),
    ];

    /// <summary>Places where money lies, on streets, lawns and the bridge, four steps from every door.</summary>
    public static readonly Vector3[] PickupPlaces =
    [
        new(0, 0, 0), new(-12.6f, 0, 5), new(12.6f, 0, 5), new(0, 0, 8.4f), new(0, 0, 16), new(13.2f, 0, 11),
        new(-13, 0, -16), new(13, 0, -16), new(0, 0, -5.6f), new(0, 0, -10.4f), new(6.4f, 0, -18.9f), new(-6.4f, 0, -18.9f),
    ];

    /// <summary>Places for money before each business that was bought, seen from its house.</summary>
    public static readonly Vector3[] HousePickupPlaces = [new(-3.4f, 0, -6.1f), new(-1.9f, 0, -6.1f)];

    public static readonly Vector3 HousePrizePlace = new(2.4f, 0, -6.1f);

    public static readonly Vector3 PrizePlace = new(0, 0, -19.2f), FountainPlace = new(0, 0, 12.4f), FlagPlace = new(0, 0, 17.7f);

    public static readonly (float X, float Z, float Size)[] RoundTrees =
    [
        (-13.4f, 15, 1.15f), (-12.9f, 19.2f, 1.25f), (-5.4f, 18.8f, 1.15f), (2.6f, 19.4f, 1.2f), (9.6f, 18.9f, 1.25f), (13.2f, 17.2f, 1.1f),
        (-13.6f, -10.6f, 1.1f), (13.5f, -8.6f, 1.1f), (-13.4f, -2.9f, 0.95f), (13.4f, 7.8f, 0.9f), (3.4f, 17.2f, 0.85f),
    ],
    TallTrees =
    [
        (-9.4f, 19.4f, 1.15f), (-2.7f, 19.8f, 1.05f), (6.2f, 19.6f, 1.1f), (-13.6f, 8.6f, 0.9f), (13.6f, 13.9f, 0.9f), (-13.7f, -13, 0.9f),
        (13.7f, -3.6f, 0.9f), (2.7f, -4.1f, 0.7f), (-2.7f, -4.1f, 0.7f),
    ];

    public static readonly Vector2[] Lamps =
        [new(-3.4f, 7.6f), new(3.4f, 7.6f), new(-2.6f, -13.4f), new(2.6f, -13.4f), new(-12.7f, 7.6f), new(12.7f, 7.6f)];

    public static readonly Vector2[] Bushes =
    [
        .. from i in Enumerable.Range(0, 15) where Math.Abs(i - 7) > 1 select new Vector2((i - 7) * 1.85f, -20.6f),
        new(-4, 3), new(-9.6f, 2.5f), new(5.2f, 3.1f), new(10.6f, 2.7f),
    ];

    public static readonly Vector2[] Flowers =
    [
        new(-6.6f, 2.9f), new(-12.2f, 2.9f), new(3.4f, 3), new(8, 3), new(-5.2f, -3.7f), new(-9.2f, -3.8f), new(6, -3.6f), new(10.4f, -3.4f),
        new(-1.9f, 16.6f), new(1.9f, 16.7f), new(-10.4f, -19.3f), new(3.6f, -19), new(9.6f, -19), new(-2.5f, -9.6f), new(2.5f, -7.6f),
    ];

    public static readonly Vector2[] Benches = [new(-10.4f, 7.7f)];

    public static readonly Vector3
        KennelPlace = new(13.7f, 0, -11.3f),
        IsletPlace = new(IslandModels.HalfWidth + 8.8f, IslandModels.SeaHeight, 9),
        LighthousePlace = new(-IslandModels.HalfWidth - 8.8f, IslandModels.SeaHeight, 15);

    public static readonly (Vector3 Place, float Size)[] Clouds = [(new(-27, 3, -9), 1.1f), (new(22, 3, -15), 1.2f), (new(-12, 3, 27), 1.2f)];

    /// <summary>The way of the car, which keeps to the right: round the back street, over the bridge and round the front street.</summary>
    public static readonly Vector3[] CarCourse =
    [
        new(-CarTurningX, 0, BackStreetZ - LaneDistance), new(-LaneDistance, 0, BackStreetZ - LaneDistance),
        new(-LaneDistance, 0, FrontStreetZ + LaneDistance), new(-CarTurningX, 0, FrontStreetZ + LaneDistance),
        new(-CarTurningX, 0, FrontStreetZ - LaneDistance), new(CarTurningX, 0, FrontStreetZ - LaneDistance),
        new(CarTurningX, 0, FrontStreetZ + LaneDistance), new(LaneDistance, 0, FrontStreetZ + LaneDistance),
        new(LaneDistance, 0, BackStreetZ - LaneDistance), new(CarTurningX, 0, BackStreetZ - LaneDistance),
        new(CarTurningX, 0, BackStreetZ + LaneDistance), new(-CarTurningX, 0, BackStreetZ + LaneDistance),
    ];

    /// <summary>The ways on the water: boats sail round the island, ducks swim where the river ends.</summary>
    public static readonly Vector3[]
        NearBoatCourse = MakeWaterCourse(0, IslandModels.HalfWidth + 4.8f, IslandModels.HalfDepth + 5.3f),
        FarBoatCourse = MakeWaterCourse(0, IslandModels.HalfWidth + 9.3f, IslandModels.HalfDepth + 8.8f),
        DuckCourse = MakeWaterCourse(IslandModels.HalfWidth, 2.8f, 0.65f);

    /// <summary>The ways on which people stroll: round the fountain and along the front.</summary>
    public static readonly Vector3[][] Strolls =
    [
        [new(-2.5f, 0, 9.6f), new(2.5f, 0, 9.6f), new(2.5f, 0, 15), new(-2.5f, 0, 15)],
        [new(-12.5f, 0, -18.6f), new(12.5f, 0, -18.6f), new(12.5f, 0, -19.3f), new(-12.5f, 0, -19.3f)],
        [new(-12, 0, 8.7f), new(12, 0, 8.7f), new(12, 0, 9.3f), new(-12, 0, 9.3f)],
    ];

    static RoadStrip MakeStreet(float x, float z, float toX, float toZ) => new(PathModels.Width, new(x, 0, z), new(toX, 0, toZ));

    static Vector3[] MakeWaterCourse(float x, float halfWidth, float halfDepth) =>
    [
        new(x - halfWidth, IslandModels.SeaHeight, -halfDepth), new(x + halfWidth, IslandModels.SeaHeight, -halfDepth),
        new(x + halfWidth, IslandModels.SeaHeight, halfDepth), new(x - halfWidth, IslandModels.SeaHeight, halfDepth),
    ];
}
