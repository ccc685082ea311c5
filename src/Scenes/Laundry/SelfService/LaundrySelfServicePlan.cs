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
        OutOfSightPlace = new(-44, 0, WayInZ),
        ForkPlace = new(Left + 0.5f, 0, WayInZ);

    /// <summary>Where the helper who wakes people offers himself.</summary>
    public static readonly Vector3 SlapperPlace = new(-11.5f, 0, Front + 5);

    /// <summary>Distance before the fork at which the very first customer begins, and distance between those who wait behind him.</summary>
    public const float FirstCustomerDistance = 6, QueueGap = 1.3f;
    public const int MaxWaitingCustomers = 5;

    /// <summary>Distance from a machine to whoever stands before it.</summary>
    public const float StandingDistance = 1.5f;

    /// <summary>The way from the fork to a machine: through the aisle, or down the left wall and along the front.</summary>
    public static Vector3[] FindWayTo(Vector3 machine)
    {
        const float aisleZ = WayInZ + 0.5f, frontZ = Front + 2.4f;
        var stop = machine - new Vector3(0, 0, StandingDistance);
        bool isInBackRow = machine.Z > WayInZ;
        if (isInBackRow) return [ForkPlace, new(MathF.Max(ForkPlace.X + 0.1f, stop.X - 0.8f), 0, aisleZ), new(stop.X, 0, aisleZ + 0.6f), stop];
        return
        [
            ForkPlace, new(ForkPlace.X + 0.4f, 0, WayInZ - 1.2f), new(ForkPlace.X + 0.4f, 0, frontZ + 1), new(ForkPlace.X + 1.2f, 0, frontZ),
            new(stop.X - 0.8f, 0, frontZ), new(stop.X, 0, frontZ + 0.6f), stop,
        ];
    }

    /// <summary>The way from a machine home: back as one came, but a step aside.</summary>
    public static Vector3[] FindWayFrom(Vector3 machine)
    {
        const float stepAside = 0.8f;
        var path = FindWayTo(machine);
        Array.Reverse(path);
        for (int i = 1; i < path.Length; i++) path[i].Z -= stepAside;
        return [.. path, OutOfSightPlace with { Z = OutOfSightPlace.Z - stepAside }];
    }
}
