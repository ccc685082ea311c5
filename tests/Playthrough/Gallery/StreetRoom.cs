/*
 * Builds a laundry street where customers come up a road to a basket and queue at a cash desk,
 * while workers and one washer handle the clothes. Each opening method picks a crowd, keeps it in
 * s_crowd and hands Build to LaundryStandIn.Open. Build joins the parts in order: the storages,
 * the queue that is given the basket, the road that is given the queue, then the room controller
 * that the workers need. The yielded figures rise to 1 at the end.
 */
using Quenvar.Art.Laundry;

namespace Quenvar.Playthrough;

/// <summary>Customers on their road with the queue at the desk, one machine and workers who keep the clothes going.</summary>
static class StreetRoom
{
    const int Columns = 14, Rows = 16, BasketCapacity = 60;
    const float DistanceBeforeStop = 3;

    /// <summary>How many wait at the desk, how close they stand, how often one comes, and how many workers there are of each kind.</summary>
    readonly record struct Crowd(int Places, float Gap, float SpawnPause, int WorkersOfEachKind);

    /// <summary>
    /// The rows come out about equally long: 7 gaps of 1.2 make 8.4, 35 of 0.25 make 8.75 and 399
    /// of 0.025 make 9.975. A new crowd should keep to that length, since the floor and the exit do
    /// not change with it.
    /// </summary>
    static readonly Crowd Usual = new(8, 1.2f, 1.5f, 1), Rush = new(36, 0.25f, 0.1f, 10), Jam = new(400, 0.025f, 0.05f, 0);

    /// <summary>
    /// Open sets it before handing over Build, which takes only the scene; AddQueue, AddRoad and
    /// AddWorkers read it from here.
    /// </summary>
    static Crowd s_crowd;

    /// <summary>
    /// Desk and FirstPlace share the x of 3.4 and lie 1.6 apart, so the row starts in front of the
    /// desk; move them together.
    /// </summary>
    static readonly Vector3 Basket = new(-4.8f, 0, 1), Desk = new(3.4f, 0, 2.6f), FirstPlace = new(3.4f, 0, 1);

    public static void Open() => Open(Usual);

    /// <summary>The same with sixty customers and twenty workers, to see what they cost.</summary>
    public static void OpenRush() => Open(Rush);

    /// <summary>Hundreds in one heap, to see that each costs no more than before.</summary>
    public static void OpenJam() => Open(Jam);

    static void Open(Crowd crowd)
    {
        s_crowd = crowd;
        LaundryStandIn.Open("Street", Build);
    }

    static IEnumerable<float> Build(LoadedScene scene)
    {
        LaundryStandIn.AddFloor(Columns, Rows);
        LaundryPeopleTemplates.SetCharacterTemplates();
        var (basketInput, basket) = AddBasket();
        var (shelfInput, shelf) = AddShelf();
        yield return 0.3f;
        var machine = TableMachineProps.AddWasher(Buildings.FirstWashingMachine, new(-0.6f, 0, 6), 180);
        // With both ends of the machine, the basket's output and the shelf's input refused,
        // customers are left with the basket's input and the shelf's output.
        machine.inputStorage.RefuseCustomers();
        machine.outputStorage.RefuseCustomers();
        yield return 0.6f;
        var queue = AddQueue(basketInput);
        AddRoad(queue);
        // Has to come before AddWorkers, which passes this controller on to the WorkerManager. The
        // room lists the basket's output but not its input, as customers fill that one.
        queue.roomController = Scenes.Create("Rooms", null, made => made.Add<RoomController>(it => it.rooms =
            [made.Add<_Game.Scripts.Room>(room => room.storages = [basket, machine.inputStorage, machine.outputStorage, shelfInput, shelf])]));
        AddWorkers(queue.roomController);
        LaundryStandIn.AddController(Currencies.Money);
        yield return 1;
    }

    static (CheckOutInputStorage, CheckOutOutputStorage) AddBasket()
    {
        var host = Scenes.Create("Basket", build: made =>
        {
            made.LocalPosition = Basket;
            made.Add<GroundBlocker>(blocker => blocker.Size = new(2.2f, 2.2f));
        });
        var basket = HandoverProps.Add(host, LaundryBasketBuilder.Build(host), Currencies.DirtyCloth, BasketCapacity,
            givers: (new(0, 0, -1.9f), new(2, 1.4f)), takers: (new(1.9f, 0, 0.3f), new(1.4f, 2.4f)));
        basket.Input.unAcceptableCharacterTypes = [CharacterType.Player];
        basket.Output.RefuseCustomers();
        return basket;
    }

    static (CheckOutInputStorage, CheckOutOutputStorage) AddShelf()
    {
        var host = Scenes.Create("Shelf", build: made =>
        {
            made.LocalPosition = new(5.4f, 0, 1);
            made.LocalEulerAngles = new(0, -90, 0);
            made.Add<GroundBlocker>(blocker => blocker.Size = new(PickUpShelfBuilder.Width, PickUpShelfBuilder.Depth));
        });
        var shelf = HandoverProps.Add(host, PickUpShelfBuilder.Build(host), LaundryRules.PieceTakenHome, 90,
            givers: (new(2.2f, 0, 0), new(1.2f, 2)), takers: (new(0, 0, 1.7f), new(0.8f, 1.4f)));
        shelf.Input.RefuseCustomers();
        shelf.Output.isCashDesk = true;
        return shelf;
    }

    static CustomerManager AddQueue(Storage basket)
    {
        var pile = StorageProps.AddMoneyPile(Scenes.Create("Money", build: made => made.LocalPosition = new(-1.3f, 0, 1.6f)));
        var desk = LaundryDeskBuilder.AddCashDesk(Desk, pile, 180);
        return Scenes.Create("Queue", null, made =>
        {
            made.Position = FirstPlace;
            var row = Scenes.Create("Row", made);
            // Place 1 has offset 0 and the others follow towards lower z: with a gap of 1.2, place
            // 3 is at -2.4.
            for (int i = 0; i < s_crowd.Places; i++) row.AddEmpty($"Place {i + 1}", new(0, 0, -i * s_crowd.Gap));
            return made.Add<CustomerManager>(it =>
            {
                it.cashDeskTransformsParent = row;
                it.lastPoint = made.AddEmpty("Exit", new(3.4f, 0, -10));
                it.cameras = BusinessBuilder.Shared.cameraHandler;
                it.lookAtTarget = desk.Object;
                it.cashDesk = desk;
                it.getPayment = true;
                it.playCashierSound = true;
                it.showTooManyCustomersWithCamera = false;
                it.usePointMark = false;
                it.customerTemplate = LaundryPeopleTemplates.Customer;
                it.cleanItem = LaundryRules.PieceTakenHome;
                it.basket = basket;
            });
        });
    }

    static void AddRoad(CustomerManager queue)
    {
        // The first build callback fills both, and the second Create relies on that when it uses
        // them with an exclamation mark.
        CustomerRoad2? road = null;
        SceneObject? stop = null;
        Scenes.Create("Road", build: made =>
        {
            var path = made.Add<Spline>();
            // The last point is Basket plus the givers' offset of (0, 0, -1.9), as 1 - 1.9 gives
            // -0.9, so moving the basket means moving this point. Each turn overwrites stop, which
            // leaves it at that last point.
            foreach (var point in new Vector3[] { new(-7.5f, 0, -9), new(-5, 0, -6.5f), new(-4.8f, 0, -3.5f), new(-4.8f, 0, -0.9f) })
                path.Points.Add(stop = made.AddEmpty("Point", point));
            road = made.Add<CustomerRoad2>(it =>
            {
                it.isSpawner = true;
                it.spawnTime = s_crowd.SpawnPause;
                it.customerTemplate = LaundryPeopleTemplates.Customer;
                it.customerManager = queue;
                // The length is read after all points are in. It puts the first customer 3 before
                // the end of the road instead of at its start.
                it.firstSpawnPos = path.Length - DistanceBeforeStop;
            });
        });
        Scenes.Create("Roads", build: made => made.Add<RoadManager2>(it =>
        {
            it.maxFollowDistance = s_crowd.Gap;
            it.customerRoads = [road!];
            it.stoppingCPs = [stop!];
        }));
    }

    static void AddWorkers(RoomController rooms)
    {
        // Buys until the stored count reaches the crowd's number, so workers already in the state
        // count too. A kind without an entry is bought before any count is compared, which gives
        // one even when the crowd asks for 0.
        foreach (var kind in new[] { Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier })
            while (!IdleInventory.Instance.state.characterShopItems.TryGetValue(kind.id, out var hired) || hired.count < s_crowd.WorkersOfEachKind)
                IdleInventory.GetNewCharacter(kind);
        Scenes.Create("Workers", build: made =>
        {
            var manager = made.Add<WorkerManager>(it =>
            {
                it.roomController = rooms;
                it.laundrySpawnPoints = [made.AddEmpty("Start", new(-2, 0, 3)), made.AddEmpty("Start", new(1.6f, 0, 3.4f))];
            });
            // Added after the purchases above, so this listener passes on only those made later.
            made.Add<ObjectEventListener>(listener =>
            {
                listener.gameEvent = IdleInventory.Instance.events.onCharacterBuy;
                listener.eventResponse.Add(manager.OnCharacterBuy);
            });
        });
    }
}
