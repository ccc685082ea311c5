/*
 * Builds single parts of the shoe room from props and drives them without the laundry's scene. The
 * customer tests share AddCustomer, which lays a road past a shelf and a desk, keeps both in
 * fields and sends one customer along. The payment tests use AddPayingDesk and put a pair straight
 * on it. The others build a machine, or only the man who washes, and fill or empty storages by
 * hand to bring about the case they need.
 */
using Quenvar.Art.Laundry;

namespace Quenvar.Tests;

/// <summary>Single parts of the shoe room, each without the rest of the laundry.</summary>
public sealed class ShoeRoomPartTests : WorldWithWallet
{
    /// <summary>What a customer brings.</summary>
    const int Pairs = 2;

    /// <summary>
    /// Both storages are null until AddCustomer has built them, so only tests that call it first
    /// may use them.
    /// </summary>
    InputStorage _shelf = null!;
    OutputStorage _desk = null!;

    [Fact]
    public void A_customer_gives_his_shoes_away_at_one_stop_of_his_road_and_goes_on()
    {
        var customer = AddCustomer();
        WaitAtStop(customer);
        World.WaitUntil(() => !customer.Walker.IsPaused, 5);
        // A pair may still be on its way when he goes on, so those arriving count with those on
        // the shelf. His hands are empty and the sum is 2.
        Assert.Equal((0, Pairs), (customer.Hands.allResItems.Count, _shelf.items.Count + _shelf.ArrivingCount));
    }

    [Fact]
    public void He_waits_at_the_next_stop_until_he_has_as_many_clean_pairs()
    {
        var customer = AddCustomer();
        WaitAtStop(customer);
        World.WaitUntil(() => !customer.Walker.IsPaused, 5);
        // He has left the shelf, so this pause is the one at the desk.
        WaitAtStop(customer);
        // One pair too few: he takes it at once but has to stay for the second.
        _desk.BuildStorage(Pairs - 1);
        World.WaitUntil(() => customer.Hands.allResItems.Count == Pairs - 1, 5);
        World.AssertStays(() => customer.Walker.IsPaused, 5);
        // One pair is missing and two are added, so he takes one and leaves one. The single pair
        // on the desk shows that he takes no more than he brought.
        _desk.BuildStorage(2);
        World.WaitUntil(() => !customer.Walker.Object.Active, 6);
        Assert.Single(_desk.items); // which isn't his
    }

    /// <summary>The configuration may name shoes as they leave or as they came.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_desk_pays_the_configured_price_for_each_note_of_a_pair(bool isNamedAsClean)
    {
        // Just one of the two names gets a price in each run, so the desk has to find it under
        // either.
        LaundryRemoteConfig.Current.itemPrices = new() { [(isNamedAsClean ? Currencies.CleanShoes : Currencies.DirtyShoes).id] = 7 };
        var desk = AddPayingDesk();
        PutPairOn(desk);
        World.RunUntilPaid();
        // The price is for each note, not for the pair. A desk that gives three notes would hold 3
        // notes worth 21.
        Assert.Equal((desk.moneyCountPerShoe, desk.moneyCountPerShoe * 7), (desk.currencyStorage.items.Count, desk.currencyStorage.totalMoneyInside));
    }

    [Fact]
    public void A_pair_is_paid_in_full_and_with_the_bonus_of_his_clothes_though_the_player_quits_at_once()
    {
        LaundryRemoteConfig.Current.itemPrices = new() { [Currencies.CleanShoes.id] = 7 };
        var desk = AddPayingDesk();
        // An extra income of 100 doubles the price, hence the factor 2 below. With three notes
        // that makes 2 * 7 * 3 = 42.
        Scenes.FindFirst<InventoryController>()!.WardrobeItemProperties.extraIncome = 100;
        int notes = desk.moneyCountPerShoe;
        PutPairOn(desk);
        // Only one step passes before the game is closed, so the payment must not depend on the
        // notes being laid out or picked up.
        World.Step();
        Reopen();
        Assert.Equal(2 * 7 * notes, IdleInventory.TotalMoney);
    }

    [Fact]
    public void A_clean_pair_keeps_the_machine_until_there_is_room_for_it()
    {
        var machine = ShoeProps.AddMachine(Buildings.ShoeMachine1, default);
        World.Step();
        machine.outputStorage.SetCapacity(1);
        machine.inputStorage.BuildStorage(1);
        // The pair has to be in the wash before the output is filled, so that the machine finds
        // the place taken only when it is done.
        World.WaitUntil(() => machine.shoeGuy.CurrentWashingGuyState == ShoeGuy.WashingGuyStates.Wash, 5);
        machine.outputStorage.BuildStorage(1); // as if somebody had put one back
        // The output has room for one. If the washed pair were put there all the same, the count
        // would go to 2.
        World.AssertStays(() => machine.outputStorage.items.Count == 1, 20);
        machine.outputStorage.TakeLastItem();
        // Nothing new was brought to the machine, so what appears within this second is the pair
        // it held back.
        World.WaitUntil(() => machine.outputStorage.items.Count == 1, 1);
    }

    [Fact]
    public void A_customer_gets_the_shoes_back_that_he_brought()
    {
        var machine = ShoeProps.AddMachine(Buildings.ShoeMachine1, default);
        World.Step();
        machine.inputStorage.BuildStorage(1);
        // Gives the pair a likeness of its own and keeps it for the comparison, as the clean pair
        // is another item in another storage.
        var brought = machine.inputStorage.items[0].Likeness = new(null, $"{ShoeCut.Boot}");
        World.WaitUntil(() => machine.outputStorage.items.Count == 1, 20);
        Assert.Equal(brought, machine.outputStorage.items[0].Likeness);
    }

    [Fact]
    public void The_man_who_washes_shoes_sleeps_only_after_a_long_rest()
    {
        var washer = Scenes.Create("Guy", null, static made => made.Add<ShoeGuy>(it =>
        {
            it.figure = Figure.BuildBelow(made, Townspeople.MakeWorker(0));
            it.sleepActivationDuration = 2;
        }));
        // He washes in turns 0, 2 and 4 and rests in 1, 3 and 5, for 1.5 seconds each. The rests
        // add up to 4.5 seconds, more than the 2 he needs to fall asleep, so this fails if washing
        // doesn't start the rest anew.
        for (int i = 0; i < 6; i++)
        {
            washer.SetWashing(i % 2 == 0);
            World.AssertStays(() => washer.CurrentWashingGuyState != ShoeGuy.WashingGuyStates.Sleep, 1.5f);
        }
        // The last turn was a rest of 1.5 seconds, so about half a second more reaches the 2.
        World.WaitUntil(() => washer.CurrentWashingGuyState == ShoeGuy.WashingGuyStates.Sleep, 1);
    }

    void WaitAtStop((RoadWalker Walker, CustomerStacker Hands) customer) => World.WaitUntil(() => customer.Walker.IsPaused, 5);

    /// <summary>Somebody at the beginning of a road that stops at the shelf and at the desk.</summary>
    (RoadWalker Walker, CustomerStacker Hands) AddCustomer()
    {
        _shelf = StorageProps.Add<InputStorage>(AddPlace(4), [AddPlace(4)], Currencies.DirtyShoes, 9, new(2));
        _desk = StorageProps.Add<OutputStorage>(AddPlace(9), [AddPlace(9)], Currencies.CleanShoes, 9, new(2));
        var road = Scenes.Create("Road", null, static made =>
        {
            var path = made.Add<Spline>();
            // The second and third point lie where shelf and desk stand, at 4 and 9. The outer two
            // are only the beginning and the end.
            path.Points.AddRange([AddPlace(0), AddPlace(4), AddPlace(9), AddPlace(14)]);
            return made.Add<CustomerRoad2>(static it => it.isLastRoad = true);
        });
        var roads = Scenes.Create("Roads", null, made => made.Add<RoadManager2>(it =>
        {
            it.customerRoads = [road];
            // These are the road's own points and not new places beside them. He stops at the
            // shelf first and then at the desk.
            it.stoppingCPs = [road.Spline.Points[1], road.Spline.Points[2]];
        }));
        World.Step();
        var walker = roads.CreateCustomer(road, ShoeCustomerRoad.Customer, 0)!;
        return (walker, walker.Find<ShoeCustomer>()!.CustomerStacker);
    }

    ShoeCheckOut AddPayingDesk()
    {
        // The desk's bonus comes from the wardrobe, and the test of the bonus looks this
        // controller up in the scene.
        Scenes.Create("Wardrobe", null, static made => made.Add<InventoryController>());
        var desk = ShoeProps.AddDesk(default, StorageProps.AddMoneyPile(AddPlace(4)));
        World.Step();
        return desk;
    }

    /// <summary>
    /// Goes straight to the step that turns a pair into money, so no customer or worker is needed.
    /// </summary>
    static void PutPairOn(ShoeCheckOut desk) => desk.AddItemToCurrencyStorage(Pool.Take(Currencies.CleanShoes.template!));

    static SceneObject AddPlace(float x) => Scenes.Create("Place", build: made => made.Position = new(x, 0, 0));
}
