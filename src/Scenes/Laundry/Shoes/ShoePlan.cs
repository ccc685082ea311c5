namespace Quenvar.SceneBuilders;

/// <summary>
/// Where everything in the shoe room stands, on the left of the laundry. Customers come in from the street on the left, leave their shoes on the
/// shelf, queue before the desk and leave on the right. Staff works between these two and the machines.
/// </summary>
static class ShoePlan
{
    public const int ColumnCount = 12, RowCount = 7;

    public const float Right = LaundryPlan.Left, Left = Right - ColumnCount * FloorModels.TileSize, Front = LaundryPlan.Front,
        Back = Front + RowCount * FloorModels.TileSize;

    /// <summary>z of the door to the laundry, and x of the gaps where customers come in from the street and leave.</summary>
    public const float DoorZ = -4.2f, WayInX = -21.4f, WayOutX = -11.4f;

    /// <summary>The machines, with room for a price on the right of each.</summary>
    public static readonly (BuildingItem Item, float X)[] Machines =
        [(Buildings.ShoeMachine1, -17.5f), (Buildings.ShoeMachine2, -12.8f), (Buildings.ShoeMachine3, -22.2f)];

    public const float MachineRowZ = -1.4f;

    public static readonly Vector3
        BuyZonePlace = new(-8.1f, 0, DoorZ),
        ShelfPlace = new(-20.1f, 0, -5.9f),
        DeskPlace = new(-13.4f, 0, -6),
        EarningsPlace = new(-10.6f, 0, -5.9f),
        FirstQueuePlace = new(-13.4f, 0, -7.4f);

    public const int QueuePlaceCount = 6;

    /// <summary>The way on which customers come: along the street, in through the gap and up to the shelf.</summary>
    public static readonly Vector3[] Road = [new(-44, 0, -10.2f), new(-23, 0, -10.2f), new(WayInX, 0, -9.2f), new(-20.9f, 0, -7.1f)];

    /// <summary>Distance from the end of the road at which the very first customer begins.</summary>
    public const float FirstCustomerDistance = 6;

    /// <summary>How many customers come along the street at a time.</summary>
    public const int MaxCustomersOnRoad = 6;

    /// <summary>Where staff begins and sleeps: behind shelf and desk, but not before a price.</summary>
    public static readonly Vector3[] WorkerStarts =
        [.. new[] { -21.7f, -18.7f, -13.9f, -12.8f, -11.7f }.Select(x => new Vector3(x, 0, -4.6f))];

    /// <summary>Where offers appear that stay for a while: beside the shelf, off the ways from there to the machines and on to the desk.</summary>
    public static readonly (Vector3 Place, BuildingItem? With)[] OfferPlaces =
        [(new(-17, 0, -5.6f), null), (new(-22.9f, 0, -6.6f), Buildings.ShoeExpansion)];

    public static readonly Vector3 RedCarpetPlace = new(-16.4f, 0, -9.62f);

    /// <summary>How many columns of tiles the part has in which people wash their shoes themselves, further to the left.</summary>
    public const int SelfColumnCount = 6;

    public const float FarLeft = Left - SelfColumnCount * FloorModels.TileSize, SelfWayInX = (Left + FarLeft) / 2;

    public static readonly (BuildingItem Item, float X)[] SelfServiceMachines =
        [(Buildings.ShoeSelfMachine1, -25.3f), (Buildings.ShoeSelfMachine2, -27.6f), (Buildings.ShoeSelfMachine3, -29.9f)];

    /// <summary>Where self-service customers wait, the first in line first.</summary>
    public static readonly Vector3[] WaitingPlaces = [new(-26, 0, -5.3f), new(-27.4f, 0, -5.3f), new(-28.8f, 0, -5.3f), new(-30.2f, 0, -5.3f)];

    public static readonly Vector3
        WaitingRugPlace = (WaitingPlaces[0] + WaitingPlaces[^1]) / 2,
        SelfZonePlace = new(-23.05f, 0, -5.7f),
        SelfEarningsPlace = new(-25.3f, 0, -7.3f),

        /// <summary>Where self-service customers come from and go to, out of sight, and where the very first one begins, who is shown.</summary>
        OutOfSightPlace = new(-44, 0, -10.2f),
        FirstSelfCustomerStart = new(-34, 0, -10.2f);
}
