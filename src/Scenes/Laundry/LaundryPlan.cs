namespace Quenvar.SceneBuilders;

/// <summary>Puts a machine of some kind into a scene. The zone is where the machine is bought, seen from its place.</summary>
delegate Machine MachineAdder(BuildingItem item, Vector3 place, float yawDegrees, Vector3? zonePlace, SceneObject? parent);

/// <summary>
/// Where everything in the laundry stands, seen from above with x to the right and z to the back. Clothes come in on the left, are washed
/// from left to right, ride to the front on the right and leave there. The first machine's ways are the shortest.
/// </summary>
static class LaundryPlan
{
    /// <summary>
    /// Size of the hall in tiles, and the rows that are bought later, behind it. Three more rows make room for one more machine in either part:
    /// walls, later machines and whatever stands there move along.
    /// </summary>
    public const int ColumnCount = 17, RowCount = 14, LaterRowCount = 8;

    public const float
        Left = -9.6f, Right = Left + ColumnCount * FloorModels.TileSize,
        Front = -8.4f, HallBack = Front + RowCount * FloorModels.TileSize, Back = HallBack + LaterRowCount * FloorModels.TileSize;

    /// <summary>x of two lines: everything left of the first is about dirty clothes, everything right of the second about clean ones.</summary>
    public const float DirtyRight = -4.8f, CleanLeft = 4.8f;

    const float MachineDistance = 3.3f, FirstLaterMachineZ = HallBack + 1.5f;

    /// <summary>The machines, in the middle of the hall, one behind the other, and how each is built.</summary>
    public static readonly (BuildingItem Item, Vector3 Place, MachineAdder Build)[] Machines =
    [
        (Buildings.FirstWashingMachine, new(0, 0, 0), TableMachineProps.AddWasher),
        (Buildings.SecondWashingMachine, new(0, 0, MachineDistance), TableMachineProps.AddWasher),
        (Buildings.ThirdWashingMachine, new(0, 0, 2 * MachineDistance), TableMachineProps.AddWasher),
        (Buildings.FourthWashingMachine, new(0, 0, FirstLaterMachineZ), TableMachineProps.AddWasher),
        (Buildings.FifthWashingMachine, new(0, 0, FirstLaterMachineZ + MachineDistance), TableMachineProps.AddWasher),
        (Buildings.SixthWashingMachine, new(0, 0, FirstLaterMachineZ + 2 * MachineDistance), TableMachineProps.AddWasher),
    ];

    /// <summary>The tables at which clean clothes get on a rail, the rail's way to the shelf, and how far along it each post stands.</summary>
    public static readonly (BuildingItem Item, Vector3 Entry, Vector3[] Way, float[] Posts)[] Rails =
    [
        (Buildings.Rail, new(6.5f, 0, 0.2f), [new(6.9f, 0, 0.66f), new(8, 0, 0), new(8.1f, 0, -6.5f)], [1.3f, 4, 6.8f]),
        (Buildings.SecondRail, new(7.3f, 0, 4.2f), [new(7.7f, 0, 4.66f), new(8.9f, 0, 5), new(9.1f, 0, 3.6f), new(9.1f, 0, -6.5f)],
            [1.2f, 4.7f, 8.2f, 11.5f]),
        (Buildings.ThirdRail, new(6.5f, 0, HallBack - 0.2f),
            [new(6.9f, 0, HallBack + 0.26f), new(9.8f, 0, HallBack + 0.7f), new(10.1f, 0, HallBack - 1.1f), new(10.1f, 0, -6.5f)],
            [2.5f, 6.5f, 10.5f, 14.5f, 16.9f]),
    ];

    public static readonly Vector3
        Start = new(-5.2f, 0, -1.8f),
        BasketPlace = new(-7, 0, 2.8f),
        ShelfPlace = new(8.6f, 0, -6.7f),
        DeskPlace = new(5.4f, 0, -5.3f),
        EarningsPlace = new(2.5f, 0, -3.9f),
        CollectAllPlace = new(3.85f, 0, -3.4f),
        HiringDeskZonePlace = new(-1.3f, 0, -3.5f),
        HiringDeskPlace = new(-3.4f, 0, -3.1f),
        LockersPlace = new(-7.2f, 0, HallBack - 0.6f),
        LockersZonePlace = new(-7.2f, 0, HallBack - 1.75f),
        ExpansionZonePlace = new(6.4f, 0, HallBack - 1.25f),

        /// <summary>The dressing room, aside of the price of the self-service: who goes there would pay for that in passing.</summary>
        DressingRoomPlace = new(-5.9f, 0, Back - 1.4f);

    /// <summary>The way on which customers come: over the path on the left, from where nobody sees them begin. They stop where it ends.</summary>
    public static readonly Vector3[] Road = [new(-44, 0, WayInZ), new(-26, 0, WayInZ), new(-8.95f, 0, WayInZ)];

    /// <summary>How many customers come over the path at a time.</summary>
    public const int MaxCustomersOnRoad = 9;

    /// <summary>Distance from the end of the road at which the very first customer begins.</summary>
    public const float FirstCustomerDistance = 3;

    /// <summary>The first place of the queue, beside shelf and desk; the others follow to the left.</summary>
    public static readonly Vector3 FirstQueuePlace = new(5.9f, 0, -7);

    /// <summary>Places on the street: where a stray dog comes from, and where he waits for a home.</summary>
    public static readonly Vector3 StrayStart = new(-8, 0, -10.4f), StrayCornerPlace = new(1.5f, 0, -9.5f);

    /// <summary>Where the daily present stands: on the pavement, clear of dog and benches.</summary>
    public static readonly Vector3 PresentPlace = new(-3.1f, 0, -9.6f);

    /// <summary>
    /// Where offers appear that stay for a while, well away from what one trades with, from the ways between that and the doors, and from where staff
    /// rests; some only once a building is there.
    /// </summary>
    public static readonly (Vector3 Place, BuildingItem? With)[] OfferPlaces =
    [
        (new(-5.5f, 0, -3.9f), null), (new(-3.35f, 0, -5.8f), null), (new(0.8f, 0, -4.6f), null),
        (new(-7.9f, 0, -6.6f), Buildings.ShoeRoom),
        (new(-7.2f, 0, HallBack + 1.6f), Buildings.SelfService), (new(-6.3f, 0, HallBack + 3.6f), Buildings.SelfService),
        (new(7.5f, 0, HallBack + 3.4f), Buildings.LaundryExpansion), (new(7.5f, 0, Back - 4), Buildings.Lounge),
    ];

    /// <summary>Where a cashier offers himself, and where he stands at work.</summary>
    public static readonly Vector3 CashierWaitingPlace = new(7, 0, -2.7f), CashierPost = new(4.8f, 0, -4.2f);

    /// <summary>The middle of the red carpet on which VIPs are received.</summary>
    public static readonly Vector3 RedCarpetPlace = new(-5.4f, 0, -7);

    public const int QueuePlaceCount = 7;

    /// <summary>Where served customers go: out through the gap on the right of the front, and out of sight.</summary>
    public static readonly Vector3 ExitPlace = new(18, 0, -10.1f);

    public const float WayInZ = 2.8f, WayOutX = 5.9f, DoorwayWidth = LockedCurtainBuilder.DoorwayWidth;

    /// <summary>Places of the small things that nobody buys.</summary>
    public static readonly Vector3
        BenchPlace = new(Left + 0.6f, 0, -1.4f),
        WaterCoolerPlace = new(Left + 1, 0, Front + 0.8f),
        StreetBenchPlace = new(-1, 0, Front - 0.75f);

    public static readonly (Vector3 Place, float YawDegrees, uint Colour)[] SoapBoxes =
        [(new(-4.4f, 0, HallBack - 0.7f), 160, Palette.Teal), (new(-3.9f, 0, HallBack - 0.6f), 200, Palette.Rose)];

    public static readonly (float X, float Z)[] Plants = [(Left + 0.7f, -0.1f), (Left + 0.7f, 4.9f), (3.1f, HallBack - 0.6f)];

    /// <summary>z of the signs on the floor that point to the front: customers go on to the queue, and clean clothes come there, too.</summary>
    public static readonly float[] DirtyChevronZs = [-1.2f, -2.6f], CleanChevronZs = [2.6f, -1.4f];

    public const float DirtyChevronX = -7.2f, CleanChevronX = 5.2f;

    /// <summary>
    /// Where customers turn to the queue, at the end of the signs on the floor. The straight way from the basket would lead through a new player.
    /// </summary>
    public static readonly Vector3 BendBeforeQueue = new(DirtyChevronX, 0, -4.4f);

    /// <summary>Where idle staff sleeps: carriers of dirty clothes around the basket, of clean ones behind the first rail.</summary>
    public static readonly Vector3[] RestingPlaces =
    [
        new(-8.9f, 0, -0.5f), new(-7.8f, 0, -0.5f), new(-6.7f, 0, -0.5f), new(-8.9f, 0, -2), new(-5.4f, 0, 6), new(-5.4f, 0, 7.4f),
        new(6.1f, 0, 1.7f), new(7.2f, 0, 1.7f), new(8.3f, 0, 1.7f), new(5.2f, 0, 2.7f), new(7.9f, 0, 6.3f), new(9, 0, 6.3f),
    ];

    /// <summary>Where workers begin: in two lines that end before the player, who would be lost among them.</summary>
    public static readonly Vector3[] WorkerStarts =
        [.. from i in Enumerable.Range(0, 6) from x in new[] { -5.3f, 5.1f } select new Vector3(x, 0, 2.4f - i * 0.62f)];
}
