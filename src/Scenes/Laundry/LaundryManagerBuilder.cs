/*
 * Creates the three rooms of the laundry (shoe room, self-service and hall), the worker manager
 * and the laundry manager, and ties them to the purchase events. Connect is the way in, and its
 * order matters: rooms come first, then the workers who need the room controller, then the manager
 * that holds both. What depends on the finished scene waits in WhenBuilt callbacks: each room's
 * lists of buildings and storages, the queues' link to the rooms, and the listeners for purchases.
 * Trigger areas on the floor separately report which room is entered, through one shared event.
 */
using PlovikStudio.ArcadeIdleSystem.Utils;
using static Quenvar.SceneBuilders.EventListenerProps;
using Room = _Game.Scripts.Room;

namespace Quenvar.SceneBuilders;

/// <summary>Connects the parts of the laundry with the economy: who hears of purchases, levels and hires.</summary>
static class LaundryManagerBuilder
{
    /// <summary>Connects everything. Each room gathers its own buildings and storages, once all stand.</summary>
    public static LaundryManager Connect(SceneObject laundry, Building expansion, ShoeRoomParts shoes, Building selfService, TimerUI rideTimer)
    {
        var shoeRoom = AddRoom(shoes.Room.Object, RoomType.Shoe, AIBrainType.ShoeWorker);
        var selfServiceRoom = AddRoom(selfService.Object, RoomType.Self, AIBrainType.Worker);
        var hall = AddRoom(laundry, RoomType.Laundry, AIBrainType.Worker);
        hall.restingPlaces = [.. LaundryPlan.RestingPlaces.Select(at => laundry.AddEmpty("Rest", at))];
        var rooms = Scenes.Create("Rooms", laundry, made => made.Add<RoomController>(it => it.rooms = [shoeRoom, selfServiceRoom, hall]));
        var workers = AddWorkers(laundry, rooms);
        // The shoe room has no resting places of its own: its staff rests where it starts. These
        // points exist only after AddWorkers has run.
        shoeRoom.restingPlaces = [.. workers.shoeSpawnPoints];
        var manager = Scenes.Create("LaundryManager", laundry, made =>
        {
            var manager = made.Add<LaundryManager>(it =>
            {
                it.roomController = rooms;
                it.workerManager = workers;
                it.player = PlayerBuilder.LaundryBrain;
                it.timerUI = rideTimer;
                it.shoeRoom = shoes.Room;
            });
            // The areas take plan coordinates as local positions, so the manager's object has to
            // stay at the laundry's origin.
            AddRoomAreas(made);
            return manager;
        });
        var workerButtons = LaundryWorkerButtonBuilder.AddAll(
            HudBuilder.AddFadingLayer("Free workers", laundry), expansion, shoes.Room, shoes.Expansion);
        Listen(workerButtons.Object, IdleInventory.Instance.events.onBuildingUnlock, workerButtons.OnBuildingUnlocked);
        // Queues are searched for only once the scene is built, inactive ones included, so that
        // those of rooms not yet open get the controller, too.
        laundry.Scene.WhenBuilt(() =>
        {
            foreach (var queue in laundry.FindAllInChildren<CustomerManager>(includesInactive: true)) queue.roomController = rooms;
            ListenToPurchases(manager.Object, manager);
        });
        return manager;
    }

    static WorkerManager AddWorkers(SceneObject laundry, RoomController rooms) =>
        Scenes.Create("Workers", laundry, made => made.Add<WorkerManager>(it =>
        {
            // The plan yields six rows of two, left before right: (-5.3, 2.4), (5.1, 2.4), (-5.3,
            // 1.78) and so on, down to z = -0.7.
            it.laundrySpawnPoints = [.. LaundryPlan.WorkerStarts.Select(at => made.AddEmpty("Start", at))];
            it.shoeSpawnPoints = [.. ShoePlan.WorkerStarts.Select(at => made.AddEmpty("Start", at))];
            it.roomController = rooms;
            it.presenter = made.Add<HirePresenter>(presenter =>
            {
                presenter.workers = it;
                presenter.cameras = BusinessBuilder.Shared.cameraHandler;
                presenter.player = BusinessBuilder.Shared.playerMovement.Object;
                presenter.positioner = made.Add<RaycastPositioner>(positioner =>
                {
                    positioner.rayDistance = 0.6f;
                    positioner.spawnRadius = 2;
                    // A layer mask has one bit for each layer, so the layer's index is shifted
                    // into place: index 8 would give 256.
                    positioner.spawnedObjectLayer = 1 << PhysicsLayers.GetOrAdd(StorageProps.LayerName);
                });
            });
        }));

    /// <summary>
    /// Reads workers and rooms back from the manager, so both must be set on it before. Every room
    /// listens to the same unlock event, whichever room the building stands in.
    /// </summary>
    static void ListenToPurchases(SceneObject host, LaundryManager manager)
    {
        var events = IdleInventory.Instance.events;
        Listen(host, events.onCharacterBuy, manager.workerManager.OnCharacterBuy);
        foreach (var room in manager.roomController.rooms) Listen(host, events.onBuildingUnlock, room.OnBuildingUnlock);
    }

    /// <summary>Adds a room, which owns what stands below it, unless a room within it does.</summary>
    /// <param name="host">The object that the room sits on.</param>
    /// <param name="staff">The kind of staff that works there: storages that refuse it are left out.</param>
    static Room AddRoom(SceneObject host, RoomType type, AIBrainType staff) => host.Add<Room>(room =>
    {
        room.roomType = type;
        host.Scene.WhenBuilt(() =>
        {
            room.buildings = host.FindAllInChildren<Building>(includesInactive: true).FindAll(building => IsIn(room, building));
            // Leaves out money and whatever refuses this room's staff, so a storage closed to
            // ShoeWorker is missing from the shoe room's list only if it stands there.
            room.storages = host.FindAllInChildren<Storage>(includesInactive: true).FindAll(storage =>
                IsIn(room, storage) && storage is not CurrencyStorage && !storage.unAcceptableAIBrainTypesTypes.Contains(staff));
        });
    });

    /// <summary>
    /// Adds the areas that tell which room the player is in. Those of two rooms lie apart at the door, so that one step over it and back never
    /// leaves the wrong one set.
    /// </summary>
    static void AddRoomAreas(SceneObject host)
    {
        const float doorGap = 0.6f;
        // All three areas raise this one event; the room type on each checker tells them apart.
        var entered = new ObjectEvent();
        Listen(host, entered, BusinessBuilder.Shared.OnRoomEnter);
        Add(RoomType.Laundry, new(LaundryPlan.Left + doorGap, LaundryPlan.Front), new(LaundryPlan.Right, LaundryPlan.Back));
        Add(RoomType.Self, new(LaundrySelfServicePlan.Left, LaundrySelfServicePlan.Front),
            new(LaundrySelfServicePlan.Right - doorGap, LaundrySelfServicePlan.Back));
        Add(RoomType.Shoe, new(ShoePlan.FarLeft, ShoePlan.Front), new(ShoePlan.Right - doorGap, ShoePlan.Back));

        void Add(RoomType type, Vector2 low, Vector2 high) => Scenes.Create($"{type} area", host, made =>
        {
            // The corners are seen from above, so their Y is the scene's z. At height 1 and 2
            // high, the box reaches from the floor to 2.
            var (middle, size) = ((low + high) / 2, high - low);
            made.LocalPosition = new(middle.X, 1, middle.Y);
            made.Add<BoxCollider>(box =>
            {
                box.Size = new(size.X, 2, size.Y);
                box.IsTrigger = true;
                box.IgnoresOthersAlike = true;
            });
            made.Add<RoomChecker>(checker =>
            {
                checker.roomType = type;
                checker.onRoomEnter = entered;
            });
        });
    }

    /// <summary>
    /// The nearest room upwards owns a part. The hall's search also finds what stands in rooms
    /// nested below the laundry, and this check drops it, so nothing is listed twice.
    /// </summary>
    static bool IsIn(Room room, Component part) => part.Object.FindInParents<Room>() == room;
}
