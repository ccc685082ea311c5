/*
 * Lets customers, workers and the cash desk queue live together in a running game and checks what
 * they do over time. The constructor starts the game and waits for a first customer, so a test can
 * look up its objects at once. A test then lets World run until a condition holds, the number
 * being the longest it may take, or interferes first by stopping workers, filling hands or raising
 * a callback. What a test compares later, such as the clothes brought or who stands where, has to
 * be noted before time moves on.
 */
using Room = _Game.Scripts.Room;

namespace Quenvar.Tests;

/// <summary>Customers and workers in a whole game, with the street in the laundry's place.</summary>
public sealed class LaundryPeopleTests : GameRun
{
    public LaundryPeopleTests()
    {
        Start(open: StreetRoom.Open);
        World.WaitUntil(() => Scenes.FindFirst<LaundryCustomerBrain>(), 20);
    }

    [Fact]
    public void A_customer_brings_clothes_pays_for_clean_ones_and_comes_back_as_somebody_else()
    {
        var queue = Scenes.FindFirst<CustomerManager>()!;
        var pile = Scenes.FindFirst<CurrencyStorage>()!;
        var basket = Scenes.FindFirst<CheckOutInputStorage>()!;
        var customer = Scenes.FindFirst<LaundryCustomerBrain>()!;
        var hands = customer.CustomerStacker;
        // Read while he still carries what he brought. The same number is expected in the basket,
        // on his label and as clean clothes, and twice the number as money: 3 clothes make 6.
        int brought = hands.CurrentCapacity, dropped = 0, money = 0;
        Assert.InRange(brought, 2, 3);
        // Both counters have to listen before he reaches the desk, or the first items would be
        // missed.
        basket.onAddItem.Add(_ => dropped++);
        pile.onAddItem.Add(_ => money++);

        // His hands are already empty when he counts as standing at the first point, but the
        // clothes may still be on their way, so the basket gets a little longer to receive them.
        World.WaitUntil(() => queue.cashDeskPoints[0].customerInside == customer, 10);
        Assert.False(hands.IsHolding);
        World.WaitUntil(() => dropped >= brought, 1);
        World.WaitUntil(() => customer.customerCount!.Object.IsActiveInScene, 10);
        Assert.Equal((true, $"{brought}"), (customer.customerCount!.text!.Object.IsActiveInScene, customer.customerCount.text.Text));

        // The long limit covers the whole round: workers have to carry the clothes to be washed
        // and bring clean ones back.
        World.WaitUntil(() => hands.CurrentStackState == StackStates.Full, 90);
        Assert.Equal(brought, hands.CurrentCapacity);
        World.WaitUntil(() => money == brought * 2, 2);
        Assert.NotEqual(customer, queue.cashDeskPoints[0].customerInside);
        Assert.Equal((true, false), (customer.thanks!.Active, customer.customerCount.Object.Active));

        // The same object is switched off and later on again with clothes in its hands. Customers
        // are reused, so whatever a visit changes must be reset for the next one.
        World.WaitUntil(() => !customer.Object.Active, 12);
        World.WaitUntil(() => customer.Object.Active && hands.IsHolding, 20);
    }

    [Fact]
    public void When_somebody_leaves_the_middle_of_a_road_those_behind_close_up()
    {
        var road = Scenes.FindFirst<CustomerRoad2>()!;
        var queue = Scenes.FindFirst<CustomerManager>()!;
        // With nobody serving, the queue fills up and the road behind it gets crowded.
        StopWorkers();
        World.WaitUntil(() => queue.IsTooManyCustomers && road.customers.Count >= 4, 60);
        var (front, middle, behind) = (road.customers[0], road.customers[1], road.customers[2]);
        World.Run(4); // until all of them stand
        // Distance grows towards the front, so the one ahead minus the one behind is positive.
        Assert.InRange(front.Follower.Distance - middle.Follower.Distance, 1.1f, 1.3f);

        // Despawning him directly takes him out of the middle. The link to the one in front must
        // be mended at once, before any time passes; walking up comes after. Without closing up,
        // the gap would stay two spaces wide, about 2.2 to 2.6.
        middle.Find<LaundryCustomerBrain>()!.OnDespawn();
        Assert.Equal(front, behind.InFront);
        World.Run(2); // until they stand again
        Assert.InRange(front.Follower.Distance - behind.Follower.Distance, 1.1f, 1.3f);
    }

    [Fact]
    public void A_customer_who_has_all_his_clothes_leaves_as_soon_as_he_is_at_the_front()
    {
        var queue = Scenes.FindFirst<CustomerManager>()!;
        StopWorkers();
        World.WaitUntil(() => queue.cashDeskPoints[4].customerInside, 60);
        // Copied into a list because the points change hands as soon as customers leave.
        var waiting = queue.cashDeskPoints.Select(point => point.customerInside).Take(5).ToList();
        // Filled from the fourth to the first: those behind are ready before the one at the front
        // gets his last piece and sets the queue moving.
        foreach (var customer in waiting.Take(4).Reverse())
            while (customer!.CustomerStacker.CurrentStackState != StackStates.Full)
                customer.CustomerStacker.AddOneItem(Pool.Take(Pieces.CleanCloth), isAnimated: false, beyondCapacity: false);
        // Four departures have to follow one another within this time, so nobody may wait for
        // anything once he is at the front.
        World.WaitUntil(() => queue.cashDeskPoints[0].customerInside == waiting[4], 0.2f);
    }

    [Fact]
    public void A_vip_pays_hands_over_his_clothes_and_is_served_before_all_who_wait()
    {
        var queue = Scenes.FindFirst<CustomerManager>()!;
        StopWorkers();
        // A pile of its own keeps what ordinary customers pay out of the total.
        var pile = StorageProps.AddMoneyPile(Scenes.Create("Bonus", build: made => made.Position = new(0, 0, -6)));
        pile.useCustomValue = true;
        var vips = Scenes.Create("Vips", null, made => made.Add<VipCustomers>(it =>
        {
            it.vipCustomers = [Characters.Vip];
            it.spawnPoint = made.AddEmpty("In", new(0, 0, -8));
            it.dropPoint = made.AddEmpty("Wait", new(0, 0, -3), new(0, 90, 0));
            it.currencyStorage = pile;
            it.customerManager = queue;
            it.queueOrder = made.Add<QueueOrder>();
            it.onBoardingCamera = made.Add<CameraShot>();
            it.models = [.. Enum.GetValues<VipCustomerType>().Select(type => new VipModel(type, Currencies.CleanCloth.icon!))];
        }));
        World.Step();
        vips.SpawnRandomVipCustomer();
        var vip = Scenes.FindFirst<LaundryVipCustomerBrain>()!;
        int brought = vip.CustomerStacker.allResItems.Count;
        // He has arrived once he has turned as the waiting place is turned; 0.99 allows about 8
        // degrees.
        World.WaitUntil(() => Vector3.Dot(vip.Object.Forward, Vector3.UnitX) > 0.99f, 10);
        Assert.False(PersistManager.Instance.IsFirstVip);
        // Others have to be waiting already, or being served before them would prove nothing.
        World.WaitUntil(() => queue.IsTooManyCustomers, 60);

        // Raised twice on purpose: the clothes and the 125 must still be handed over just once.
        vip.rewardPopupZone.onRewardComplete.Raise();
        vip.rewardPopupZone.onRewardComplete.Raise();
        World.WaitUntil(() => queue.waitingCustomers.Contains(vip), 10);
        Assert.Equal((brought, 125), (((IdleStack)SceneController.Instance.PlayerBrain.Stacker!).allResItems.Count, pile.totalMoneyInside));
        // He is not first in the list, so his precedence below can't come from his place in it.
        Assert.True(queue.waitingCustomers.IndexOf(vip) > 0);

        queue.MakeCustomerOut();
        World.WaitUntil(() => !vips.isSpawned, 2);
        Assert.Equal(vip, queue.cashDeskPoints[^1].customerInside);
        World.WaitUntil(() => vips.isSpawned, LaundryRemoteConfig.Current.eachVipSpawnDelay + 1);
        // The first vip is still in the scene, so the new one is found as the one who isn't him.
        Scenes.FindAll<LaundryVipCustomerBrain>().Find(each => each != vip)!.rewardPopupZone.onRewardComplete.Raise();
        World.WaitUntil(() => pile.totalMoneyInside == 2 * 125, 5);
        // Silence is checked first, since a sound still playing from the other round would spoil
        // it.
        foreach (bool isOn in new[] { false, true })
        {
            PersistManager.Instance.SoundsEnabled = isOn;
            queue.MakeCustomerOut();
            Assert.Equal(isOn, queue.cashDesk!.audioSource!.IsPlaying);
        }
    }

    [Fact]
    public void After_a_visit_elsewhere_all_customers_in_the_queue_can_still_be_served()
    {
        var queue = Scenes.FindFirst<CustomerManager>()!;
        World.WaitUntil(() => queue.cashDeskPoints[3].customerInside, 40);
        int waiting = queue.cashDeskPoints.Count(point => point.customerInside);
        Visit(SceneType.SceneSelection, SceneType.Laundry);

        // Looked up again, because the visit elsewhere replaced the scene and its queue.
        queue = Scenes.FindFirst<CustomerManager>()!;
        Assert.InRange(queue.cashDeskPoints.Count(point => point.customerInside), waiting, waiting + 2);
        var served = queue.cashDeskPoints.Take(waiting).Select(point => point.customerInside!).ToList();
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        // Somebody served early may have left and been switched off before the last one gets his
        // clothes, so either state counts as served.
        World.WaitUntil(() => served.TrueForAll(customer =>
            customer.CustomerStacker.CurrentStackState == StackStates.Full || !customer.Object.Active), 120);
    }

    [Fact]
    public void Workers_spread_over_what_there_is_to_fetch()
    {
        var room = Scenes.FindFirst<Room>()!;
        Scenes.Create("Heap", build: made =>
        {
            made.Position = new(0, 0, -4);
            var trigger = made.Add<BoxCollider>(box =>
            {
                box.Size = new(2);
                box.IsTrigger = true;
            });
            room.storages.Add(made.Add<OutputStorage>(heap =>
            {
                heap.currencies = [Currencies.DirtyCloth];
                heap.capacity = 99;
                heap.trigger = trigger;
            }));
        });
        // The heap was added last, hence the last storage. With 40 pieces here and 30 in the
        // basket, neither place can run empty and push a worker to the other.
        room.storages[^1].BuildStorage(40);
        Scenes.FindFirst<CheckOutInputStorage>()!.BuildStorage(30);
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        var workers = Scenes.FindAll<AIWorkerBrain>().FindAll(worker => worker.Character.characterItem == Characters.DirtyClothesCarrier);
        Assert.Equal(2, workers.Count);
        foreach (var worker in workers) worker.OnBuildingUnlock(null);
        // Both choose within the same moment, so the second has to take account of where the first
        // is going.
        World.WaitUntil(() => workers.TrueForAll(worker => worker.CurrentState == AIStates.GoingToCollect), 0.1f);
        Assert.NotEqual(workers[0].CurrentStorage, workers[1].CurrentStorage);
    }

    [Fact]
    public void Sleeping_workers_make_room_for_each_other()
    {
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        foreach (var customer in Scenes.FindAll<LaundryCustomerBrain>()) customer.Object.Active = false;
        var workers = Scenes.FindAll<AIWorkerBrain>();
        // With no customers and collecting locked there is nothing left to do, which sends them to
        // sleep.
        foreach (var worker in workers) worker.collectLock = true;
        World.WaitUntil(() => workers.TrueForAll(worker => worker.CurrentState == AIStates.Sleeping), 60);
        // Puts both on one spot, at distance 0; they must move apart, yet stay near each other.
        workers[1].Agent.PlaceAt(workers[0].Position);
        World.Run(3); // until both lie still again
        Assert.InRange(Vector3.Distance(workers[0].Position, workers[1].Position), 0.7f, 1.6f);
    }

    [Fact]
    public void A_super_worker_works_for_its_time_and_goes_back_empty_handed()
    {
        var start = new Vector3(0, 0, -2);
        foreach (var hired in Scenes.FindAll<AIWorkerBrain>()) hired.Object.Active = false;
        var worker = LaundrySpecialPeopleTemplates.SuperWorker.Create(setFields: it =>
        {
            it.Object.Position = start;
            it.roomController = Scenes.FindFirst<RoomController>()!;
        });
        var machine = Scenes.FindFirst<WashMachine>()!;
        Scenes.FindFirst<CheckOutInputStorage>()!.BuildStorage(30);
        int finished = 0;
        worker.onWorkFinished += () => finished++;
        // Clothes lie ready, but he must not stir before he is unlocked.
        World.AssertStays(() => worker.Position == start, 1);

        GameManager.Instance.currentRoom = RoomType.Self; // where customers do all the work
        worker.OnUnlock();
        // He goes on beyond the machine's capacity, which is not a limit for him.
        World.WaitUntil(() => machine.inputStorage.items.Count > machine.inputStorage.capacity, 15);
        Assert.Equal(0, finished);
        World.WaitUntil(() => worker.IdleStack.IsHolding, 5);
        GameManager.Instance.currentRoom = RoomType.Shoe; // where nobody takes the clothes that he carries
        worker.OnUnlock();
        worker.ChangeWorkDuration(20); // a prize, for once
        World.AssertStays(() => finished == 0, 19);
        // Together with the 19 above, this puts the end of his work between 19 and 23, around the
        // changed duration of 20 and not the configured one.
        World.WaitUntil(() => finished > 0, 4);
        // The changed duration holds for one spell of work only.
        Assert.Equal(LaundryRemoteConfig.Current.superWorkerTimer, worker.workDuration);
        World.AssertStays(() => finished == 1, 1);
        Assert.Equal((start, false), (worker.Position, worker.IdleStack.IsHolding));
    }

    /// <summary>
    /// Switches off the brains of those present at the call and leaves their objects standing;
    /// somebody hired later would work.
    /// </summary>
    static void StopWorkers()
    {
        foreach (var worker in Scenes.FindAll<AIWorkerBrain>()) worker.Enabled = false;
    }
}
