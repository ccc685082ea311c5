namespace Quenvar.SceneBuilders;

/// <summary>
/// Where everything in the carpet shop stands, seen from above with x to the right and z to the back. Customers keep to the front and pass
/// from left to right; the house grows backwards, room by room.
/// </summary>
public static class CarpetPlan
{
    /// <summary>Size of the hall in tiles, and how many rows each later room adds; bugs and repair share theirs.</summary>
    public const int ColumnCount = 12, RowCount = 15, StationRowCount = 6, SelfServiceRowCount = 5, CouchRowCount = 6;

    public const float Left = -7.2f, Right = 7.2f, Front = -10.8f, CustomersBack = -6;

    /// <summary>Where the back wall with its garden stands: at first and after each room that moves it.</summary>
    public const float HallBack = Front + RowCount * FloorModels.TileSize, StationsBack = HallBack + StationRowCount * FloorModels.TileSize,
        SelfServiceBack = StationsBack + SelfServiceRowCount * FloorModels.TileSize,
        CouchesBack = SelfServiceBack + CouchRowCount * FloorModels.TileSize;

    /// <summary>
    /// z of the doors, and their width. Customers enter on the left and leave on the right; those who serve themselves have a door of their own.
    /// </summary>
    public const float WayInZ = -7.4f, WayOutZ = -7.4f, SelfServiceDoorZ = 16.6f, DoorwayWidth = 2.4f;

    /// <summary>Half the width of the way that leads from room to room.</summary>
    public const float HalfPassageWidth = 1.5f;

    /// <summary>z up to which the rooms for bugs and repair are open to the way between them.</summary>
    public const float InnerWallFront = 9.7f;

    /// <summary>Where the player arrives, between the customers and the first station: a narrow window shows both, and the machines.</summary>
    public static readonly Vector3 Start = new(-2.9f, 0, -2.9f);

    public static readonly Vector3
        CheckOutPlace = new(-3.6f, 0, -6), CheckOutCustomerPlace = new(-3.6f, 0, -7.4f), PickUpPlace = new(3.6f, 0, -6),
        EarningsPlace = new(0, 0, -5.4f), FirstMoneyPlace = new(0, 0, 0.2f), ArrivalPlace = new(-16, 0, WayInZ), DeparturePlace = new(16, 0, WayOutZ),
        UpgradeCornerPlace = new(6, 0, -3.8f), SelfServiceEarningsPlace = new(3.6f, 0, 15.9f), CouchEarningsPlace = new(5, 0, 22.5f);

    /// <summary>Stations in the hall, on which anybody's carpet is washed, the last of them for those of VIPs.</summary>
    public static readonly (BuildingItem Item, CarpetCustomerType Kind, Vector3 Place)[] Stations =
    [
        (Buildings.CarpetArea1, CarpetCustomerType.Normal, new(-4.2f, 0, 0)), (Buildings.CarpetArea2, CarpetCustomerType.Normal, new(4.2f, 0, 0)),
        (Buildings.CarpetArea3, CarpetCustomerType.Normal, new(-4.2f, 0, 4.2f)), (Buildings.VipArea, CarpetCustomerType.Vip, new(4.2f, 0, 4.2f)),
    ];

    /// <summary>
    /// Where rooms are bought: before the curtain that hides them, so near to the hall that the counters of a narrow window cover no price, and so
    /// far apart that nobody who has bought one stands on the next.
    /// </summary>
    public static readonly Vector3 BugZonePlace = new(0, 0, 5.6f), RepairZonePlace = new(0, 0, 8), SelfServiceZonePlace = new(0, 0, 10.6f);

    public static readonly Vector3 BugStationPlace = new(-4.2f, 0, 11.6f), RepairStationPlace = new(4.2f, 0, 11.6f);

    /// <summary>Distance between the two stands of a pair, from middle to middle.</summary>
    public const float StandDistance = 1.4f;

    public static readonly (CarpetCleaningMachineType Machine, Vector3 Place)[]
        HallStands = PlanStands(CarpetCleaningMachineType.FoamerMachine, CarpetCleaningMachineType.WaterCleanerMachine, new(0, 0, 2.1f)),
        BugStands = PlanStands(CarpetCleaningMachineType.BugVacuum, CarpetCleaningMachineType.BugSprayer, BugStationPlace with { Z = 8.4f }),
        RepairStands =
            PlanStands(CarpetCleaningMachineType.RepairMachine, CarpetCleaningMachineType.PaintMachine, RepairStationPlace with { Z = 8.4f });

    /// <summary>Chairs of waiting customers. Whoever sits down stood a step before the chair, towards the street.</summary>
    public static readonly (CarpetCustomerType Kind, Vector3 Place)[] Chairs =
    [
        .. from i in Enumerable.Range(0, 4) select (CarpetCustomerType.Normal, new Vector3(i * 0.9f - 1.35f, 0, -7.5f)),
        .. from i in Enumerable.Range(0, 6) select ((CarpetCustomerType)(i / 2 + 1), new Vector3(i * 0.9f - 2.25f, 0, -9.2f)),
    ];

    /// <summary>Where customers wait for their clean carpets.</summary>
    public static readonly Vector3[] PickUpPlaces =
        [.. Enumerable.Range(0, 8).Select(i => new Vector3(2.5f + i % 4 * 1.3f, 0, -7.4f - i / 4 * 1.3f))];

    /// <summary>
    /// Where something is on offer for a while, clear of counters, money and the ground between machines and carpets; some places only come with a
    /// building.
    /// </summary>
    public static readonly (Vector3 Place, BuildingItem? With)[] OfferPlaces =
        [(new(-0.9f, 0, -2.95f), null), (new(0.9f, 0, -2.95f), null), (new(5.9f, 0, 16.4f), Buildings.CarpetSelfService)];
    public static readonly Vector3 OfferedCashierPlace = new(-6.6f, 0, -1.6f);

    /// <summary>Where carriers begin and rest, out of the way. They turn so that the long carpets in their arms have room side by side.</summary>
    public static readonly Vector3[] StaffPlaces = [new(-6.6f, 0, -4.2f), new(-5.6f, 0, -4.2f), new(-4.6f, 0, -4.2f)];
    public const float StaffYawDegrees = 115;

    /// <summary>
    /// Self-service machines, side by side and as far from the outer wall as they can be: they are so high that they would cover it.
    /// </summary>
    public static readonly (BuildingItem Item, Vector3 Place)[] SelfServiceMachines =
    [
        (Buildings.CarpetSelfMachine1, new(-5.7f, 0, 19.4f)), (Buildings.CarpetSelfMachine2, new(-4, 0, 19.4f)),
        (Buildings.CarpetSelfMachine3, new(-2.3f, 0, 19.4f)),
    ];

    /// <summary>
    /// Where couches are cleaned, in the middle of the road that runs from truck to truck behind both side walls, and where the machines for that
    /// stand: in the doorway, where neither wall nor other machines hide them.
    /// </summary>
    public static readonly Vector3 CouchPlace = new(0, 0, 25),
        FoamStandPlace = new(-StandDistance / 2, 0, 21.5f), WaterStandPlace = new(StandDistance / 2, 0, 21.5f);

    /// <summary>Where the couch room is bought, in the room before it.</summary>
    public static readonly Vector3 CouchRoomZonePlace = new(0, 0, 18.6f);

    public const float RoadLength = 15.4f, TruckStopDistance = 10, TruckFarDistance = 21;

    /// <summary>Trees on the lawn along the house, clear of the paths, with their size.</summary>
    public static readonly (float X, float Z, float Size)[] Trees =
    [
        (-10.4f, 1.4f, 1.2f), (-12.6f, 6.4f, 1.3f), (10.6f, 3, 1.2f), (12.4f, -2, 1.1f), (-11.4f, 12, 1.2f), (11, 13, 1.3f), (-12.8f, -3.6f, 1),
        (13.4f, 8.6f, 1.1f), (14.6f, 15.4f, 1.2f), (-15.6f, 11.4f, 1.2f),
        (-10.4f, 29, 1.1f), (-14.8f, 30.6f, 1.3f), (10.6f, 29.2f, 1.2f), (15, 30.6f, 1.1f), (-19.4f, 28.8f, 1.2f), (19.4f, 29, 1.3f),
    ];

    public static readonly (float X, float Z)[]
        Bushes =
        [
            (-9.2f, -4.6f), (9.2f, -4.4f), (9, 8), (-9, 9.4f), (-9.4f, 4.6f), (9.1f, 0.6f), (8.8f, 15.4f), (-8.9f, 19.2f), (14.6f, 12),
        ],
        Flowers =
        [
            (-8.6f, -5.2f), (-11.6f, -4.7f), (8.7f, -5.3f), (11.8f, -4.8f), (-8.5f, 2.2f), (8.4f, 3.2f),
            (-8.6f, 13.4f), (8.7f, 10.6f), (-9, 22), (9, 21.6f), (-16, 7), (15.6f, 6.4f),
        ];

    public static readonly (float X, float Z, float YawDegrees, int Design)[] Racks =
        [(-10.3f, -1.6f, 170, 1), (-12.7f, 1.2f, 195, 2), (10.4f, -1.8f, 190, 0), (12.8f, 0.6f, 165, 3)];

    public static readonly (float X, float Z, float YawDegrees)[] AiringCarpets =
        [(-9.9f, 7, 12), (10.9f, 10.2f, -14), (12.6f, 5.2f, 10), (-14.6f, 8.6f, 24), (10.8f, 17.6f, 8), (-11.6f, 20.2f, -16)];

    /// <summary>Where the room of the golden carpet lies, far from everything else.</summary>
    public static readonly Vector3 GoldenRoomPlace = new(120, 0, 0);

    /// <summary>
    /// Where customers of a kind wait to hand in, facing right, the next one first. There is room for few, so that nobody stands in somebody else or
    /// his long carpet: others come once the queue moves up.
    /// </summary>
    public static Vector3[] GetQueuePlaces(CarpetCustomerType kind) => kind switch
    {
        CarpetCustomerType.Normal => [new(-4.7f, 0, -8.4f), new(-6.1f, 0, -8.4f)],
        CarpetCustomerType.Vip => [new(-3.6f, 0, -9.7f)],
        CarpetCustomerType.Bug => [new(-5, 0, -9.7f)],
        _ => [new(-6.4f, 0, -9.7f)],
    };

    static (CarpetCleaningMachineType Machine, Vector3 Place)[] PlanStands(
        CarpetCleaningMachineType left, CarpetCleaningMachineType right, Vector3 middle)
    {
        var offset = new Vector3(StandDistance / 2, 0, 0);
        return [(left, middle - offset), (right, middle + offset)];
    }
}
