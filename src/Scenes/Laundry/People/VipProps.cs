namespace Quenvar.SceneBuilders;

/// <summary>Puts the red carpet on which VIPs wait to be received into a room, with a tray for what they pay.</summary>
static class VipProps
{
    /// <summary>Places of the VIP and of the tray, seen from the middle of the carpet, which lies along x.</summary>
    static readonly Vector3 VipPlace = new(-0.8f, 0, 0), TrayPlace = new(2.75f, 0, 0);

    /// <summary>Size of the ground on which a VIP notices the player.</summary>
    static readonly Vector2 GroundSize = new(8, 5);

    /// <summary>
    /// Distance behind the carpet at which the picture that shows a VIP has its middle: before the carpet there is only the street.
    /// </summary>
    const float ViewDistance = 2.4f;

    /// <param name="parent">Parent of the carpet. VIPs come while it is open.</param>
    /// <param name="room">The room whose guests the VIPs are.</param>
    /// <param name="vip">The kind of character that comes.</param>
    /// <param name="queue">The queue that the VIPs join.</param>
    /// <param name="startPlace">Where the VIPs come from, out of sight.</param>
    /// <param name="carpetPlace">Middle of the carpet.</param>
    public static VipCustomers Add(
        SceneObject parent, RoomType room, CharacterItem vip, CustomerManager queue, Vector3 startPlace, Vector3 carpetPlace) =>
        Scenes.Create("Stars", parent, made =>
        {
            made.LocalPosition = carpetPlace;
            RedCarpetBuilder.Build(made.AddEmpty("Red carpet", default, new(0, -90, 0)));
            ZoneProps.AddTrigger(made, GroundSize.X, GroundSize.Y);
            var carpetOrder = made.Add<QueueOrder>();
            var pile = StorageProps.AddMoneyPile(made.AddEmpty("Bonus", TrayPlace));
            pile.useCustomValue = true;
            return made.Add<VipCustomers>(it =>
            {
                it.roomType = room;
                it.vipCustomers = [vip];
                it.customerManager = queue;
                it.activityTracker = BusinessBuilder.Shared.activityTracker;
                it.spawnPoint = made.AddEmpty("From", startPlace - carpetPlace, new(0, 90, 0));
                it.dropPoint = made.AddEmpty("Waits", VipPlace, new(0, 180, 0));
                it.currencyStorage = pile;
                it.queueOrder = carpetOrder;
                it.onBoardingCamera = CameraBuilder.AddCamera(made);
                it.onBoardingCamera.Follow = made;
                it.onBoardingCamera.FollowOffset += Vector3.UnitZ * ViewDistance;
                it.models =
                [
                    new(VipCustomerType.Maverick, Icons.Maverick),
                    new(VipCustomerType.Starlet, Icons.Starlet),
                    new(VipCustomerType.Headliner, Icons.Headliner),
                ];
            });
        });
}
