namespace Quenvar.SceneBuilders;

/// <summary>
/// Where everything in the self-service stands, on the left of the laundry's later part. Customers come over a path from the left into the aisle
/// between two rows of machines, and go back the same way.
/// </summary>
static class LaundrySelfServicePlan
{
    public const int ColumnCount = 12, RowCount = 10;

    public const float Right = LaundryPlan.Left, Left = Right - ColumnCount * FloorModels.TileSize, Front = LaundryPlan.HallBack - 2.4f,
        Back = Front + RowCount * FloorModels.TileSize;

    /// <summary>z of the door to the laundry, and of the door where customers come in.</summary>
    public const float DoorZ = Front + 7.2f, WayInZ = DoorZ;

    public const float BackRowZ = Back - 1, FrontRowZ = Front + 4.9f;

    public static readonly (BuildingItem Item, Vector3 Place)[] Machines =
    [
        (Buildings.SelfWash1, new(-15.9f, 0, BackRowZ)), (Buildings.SelfWash2, new(-12.4f, 0, BackRowZ)),
        (Buildings.SelfWash3, new(-19.4f, 0, BackRowZ)), (Buildings.SelfWash4, new(-22.9f, 0, BackRowZ)),
        (Buildings.SelfWash5, new(-14.2f, 0, FrontRowZ)), (Buildings.SelfWash6, new(-17.7f, 0, FrontRowZ)),
        (Buildings.SelfWash7, new(-21.2f, 0, FrontRowZ)),
    ];

    public static readonly Vector3
        BuyZonePlace = new(-8.1f, 0, DoorZ),

        /// <summary>Where customers come from and go to, out of sight, and where their ways part.</summary>
        OutOfSightPlace = new(-44, 0, WayInZ + 0.4f),
        ForkPlace = new(Left + 0.5f, 0, OutOfSightPlace.Z);

    /// <summary>Where the helper who wakes people offers himself.</summary>
    public static readonly Vector3 SlapperPlace = new(-11.1f, 0, Front + 5);

    /// <summary>Distance before the fork at which the very first customer begins, and distance between those who wait behind him.</summary>
    public const float FirstCustomerDistance = 6, QueueGap = 1.6f;
    public const int MaxWaitingCustomers = 5;

    /// <summary>Distance between the ways of those who come and those who leave; both fit through the door.</summary>
    const float LaneDistance = 1;

    /// <summary>Distance from a machine to whoever stands before it.</summary>
    public const float StandingDistance = 1.5f;

    /// <summary>The way from the fork to a machine: through the aisle, or down the left wall and along the front.</summary>
    public static Vector3[] FindWayTo(Vector3 machine) => FindWay(machine, 0);

    /// <summary>The way from a machine home: back as one came, but aside of those who come or wait.</summary>
    public static Vector3[] FindWayFrom(Vector3 machine)
    {
        var path = FindWay(machine, LaneDistance);
        return [.. path.Reverse(), path[0] with { X = OutOfSightPlace.X }];
    }

    /// <param name="machine">Where the machine stands.</param>
    /// <param name="aside">Distance from the way of those who come, towards the front and the left wall.</param>
    static Vector3[] FindWay(Vector3 machine, float aside)
    {
        float aisleZ = WayInZ + 0.5f - aside, frontZ = Front + 2.6f - aside, leftX = ForkPlace.X + LaneDistance - aside;
        var (fork, stop) = (ForkPlace - new Vector3(0, 0, aside), machine - new Vector3(0, 0, StandingDistance));
        bool isInBackRow = machine.Z > WayInZ;
        if (isInBackRow) return [fork, new(MathF.Max(fork.X + 0.1f, stop.X - 0.8f), 0, aisleZ), new(stop.X, 0, aisleZ + 0.6f), stop];
        return
        [
            fork, new(leftX, 0, WayInZ - 0.8f - aside), new(leftX, 0, frontZ + 1), new(leftX + 0.4f, 0, frontZ),
            new(stop.X - 0.8f, 0, frontZ), new(stop.X, 0, frontZ + 0.6f), stop,
        ];
    }
}
