namespace Quenvar.Tests;

/// <summary>The laundry's customers, from the road to the desk and home.</summary>
public sealed class LaundryCustomerTests : StreetRun
{
    /// <summary>What a customer pays for each garment.</summary>
    const int NotesPerGarment = 2;

    readonly LaundryCustomerBrain _first;

    public LaundryCustomerTests() => _first = Scenes.FindFirst<LaundryCustomerBrain>()!;

    [Fact]
    public void A_customer_hands_over_all_the_clothes_he_has_brought()
    {
        int brought = _first.CustomerStacker.CurrentCapacity, dropped = 0;
        Assert.InRange(brought, 2, 3);
        Basket.onAddItem.Add(_ => dropped++);
        World.WaitUntil(() => Queue.cashDeskPoints[0].customerInside == _first, 10);
        Assert.False(_first.CustomerStacker.IsHolding);
        World.WaitUntil(() => dropped >= brought, 1);
    }

    [Fact]
    public void A_waiting_customer_says_how_many_clothes_he_still_misses()
    {
        int brought = _first.CustomerStacker.CurrentCapacity;
        StopWorkers();
        var sign = _first.customerCount!;
        World.WaitUntil(() => sign.Object.IsActiveInScene && sign.text!.Text == $"{brought}", 20);
        GiveClothes(_first, 1);
        World.WaitUntil(() => sign.text!.Text == $"{brought - 1}", 1);
    }

    [Fact]
    public void A_customer_leaves_with_as_many_clothes_as_he_brought_and_pays_for_each()
    {
        int brought = _first.CustomerStacker.CurrentCapacity, money = 0;
        Scenes.FindFirst<CurrencyStorage>()!.onAddItem.Add(_ => money++);
        World.WaitUntil(() => _first.thanks!.Active, 120);
        Assert.Equal(brought, _first.CustomerStacker.CurrentCapacity);
        World.WaitUntil(() => money == brought * NotesPerGarment, 2);
        Assert.NotEqual(_first, Queue.cashDeskPoints[0].customerInside);
    }

    [Fact]
    public void Whoever_has_gone_home_comes_again_with_new_clothes()
    {
        World.WaitUntil(() => _first.thanks!.Active, 120);
        World.WaitUntil(() => !_first.Object.Active, 12);
        World.WaitUntil(() => _first.Object.Active && _first.CustomerStacker.IsHolding, 20);
        Assert.False(_first.thanks!.Active);
    }

    [Fact]
    public void A_customer_who_has_all_his_clothes_leaves_as_soon_as_he_is_at_the_front()
    {
        StopWorkers();
        World.WaitUntil(() => Queue.cashDeskPoints[4].customerInside, 60);
        var waiting = Queue.cashDeskPoints.Select(static place => place.customerInside!).Take(5).ToList();
        foreach (var customer in waiting.Take(4).Reverse()) GiveClothes(customer, customer.CustomerStacker.CollectCapacity);
        World.WaitUntil(() => Queue.cashDeskPoints[0].customerInside == waiting[4], 0.2f);
    }

    [Fact]
    public void When_somebody_leaves_the_middle_of_a_road_those_behind_close_up()
    {
        StopWorkers();
        var walkers = Scenes.FindFirst<CustomerRoad2>()!.customers;
        World.WaitUntil(() => Queue.IsTooManyCustomers && walkers.Count >= 4, 60);
        var (front, middle, behind) = (walkers[0], walkers[1], walkers[2]);
        World.Run(4); // until all of them stand
        Assert.InRange(front.Follower.Distance - middle.Follower.Distance, 1.1f, 1.3f);

        middle.Find<LaundryCustomerBrain>()!.OnDespawn();
        World.Run(2); // until they stand again
        Assert.InRange(front.Follower.Distance - behind.Follower.Distance, 1.1f, 1.3f);
    }

    [Fact]
    public void After_a_visit_elsewhere_all_customers_in_the_queue_can_still_be_served()
    {
        World.WaitUntil(() => Queue.cashDeskPoints[3].customerInside, 40);
        int waiting = Queue.cashDeskPoints.Count(static place => place.customerInside);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        Assert.InRange(Queue.cashDeskPoints.Count(static place => place.customerInside), waiting, waiting + 2);

        var served = Queue.cashDeskPoints.Take(waiting).Select(static place => place.customerInside!).ToList();
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        World.WaitUntil(() => served.TrueForAll(static customer =>
            customer.CustomerStacker.CurrentStackState == StackStates.Full || !customer.Object.Active), 120);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_cashier_is_heard_when_somebody_leaves_unless_sounds_are_off(bool isOn)
    {
        World.WaitUntil(() => Queue.cashDeskPoints[0].customerInside, 20);
        PersistManager.Instance.SoundsEnabled = isOn;
        Queue.MakeCustomerOut();
        Assert.Equal(isOn, Queue.cashDesk!.audioSource!.IsPlaying);
    }

    static void GiveClothes(LaundryCustomerBrain customer, int count)
    {
        for (int i = 0; i < count; i++)
            customer.CustomerStacker.AddOneItem(Pool.Take(LaundryRules.PieceTakenHome.template!), isAnimated: false, beyondCapacity: false);
    }
}
