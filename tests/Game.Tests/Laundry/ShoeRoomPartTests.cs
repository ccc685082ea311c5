namespace Quenvar.Tests;

public sealed class ShoeRoomPartTests : WorldWithWallet
{
    [Fact]
    public void A_customer_gives_his_shoes_at_one_stop_of_his_road_and_waits_for_clean_ones_at_the_next()
    {
        var input = StorageProps.Add<InputStorage>(AddPlace(4), [AddPlace(4)], Currencies.DirtyShoes, 9, new(2));
        var output = StorageProps.Add<OutputStorage>(AddPlace(9), [AddPlace(9)], Currencies.CleanShoes, 9, new(2));
        var road = Scenes.Create("Road", null, made =>
        {
            var path = made.Add<Spline>();
            path.Points.AddRange([AddPlace(0), AddPlace(4), AddPlace(9), AddPlace(14)]);
            return made.Add<CustomerRoad2>(it => it.isLastRoad = true);
        });
        var roads = Scenes.Create("Roads", null, made => made.Add<RoadManager2>(it =>
        {
            it.customerRoads = [road];
            it.stoppingCPs = [road.Spline.Points[1], road.Spline.Points[2]];
        }));
        World.Step();
        var walker = roads.CreateCustomer(road, ShoeCustomerRoad.Customer, 0)!;
        var customer = walker.Find<ShoeCustomer>()!;

        World.WaitUntil(() => walker.IsPaused, 5);
        World.WaitUntil(() => !walker.IsPaused, 5);
        Assert.Equal((0, 2), (customer.CustomerStacker.allResItems.Count, input.items.Count + input.ArrivingCount));

        World.WaitUntil(() => walker.IsPaused, 5);
        output.BuildStorage(1);
        World.WaitUntil(() => customer.CustomerStacker.allResItems.Count == 1, 5);
        World.AssertStays(() => walker.IsPaused, 5);
        output.BuildStorage(2);
        World.WaitUntil(() => !customer.Object.Active, 6);
        Assert.Single(output.items);
    }

    /// <summary>The configuration may name shoes as they leave or as they came.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_desk_pays_for_a_pair_in_full_though_the_player_quits(bool isNamedAsClean)
    {
        LaundryRemoteConfig.Current.itemPrices = new() { [(isNamedAsClean ? Currencies.CleanShoes : Currencies.DirtyShoes).id] = 7 };
        var wardrobe = Scenes.Create("Wardrobe", null, made => made.Add<InventoryController>());
        wardrobe.WardrobeItemProperties.extraIncome = 100;
        var pile = StorageProps.AddMoneyPile(AddPlace(4));
        var desk = ShoeProps.AddDesk(default, pile);
        World.Step();
        desk.AddItemToCurrencyStorage(Pool.Take(Currencies.CleanShoes.template!));
        World.RunUntilPaid();
        int price = pile.totalMoneyInside;
        Assert.Equal((desk.moneyCountPerShoe, desk.moneyCountPerShoe * 7), (pile.items.Count, price));
        desk.AddItemToCurrencyStorage(Pool.Take(Currencies.CleanShoes.template!));
        World.Step();
        Reopen();
        Assert.Equal(2 * price * 2, IdleInventory.TotalMoney);
    }

    [Fact]
    public void The_man_who_washes_shoes_sleeps_only_after_a_long_rest()
    {
        var shoeWasher = Scenes.Create("Guy", null, made => made.Add<ShoeGuy>(it =>
        {
            it.figure = Figure.BuildBelow(made, Townspeople.MakeWorker(0));
            it.sleepActivationDuration = 2;
        }));
        for (int i = 0; i < 6; i++)
        {
            shoeWasher.SetWashing(i % 2 == 0);
            World.AssertStays(() => !IsAsleep(), 1.5f);
        }
        World.WaitUntil(IsAsleep, 1);

        bool IsAsleep() => shoeWasher.CurrentWashingGuyState == ShoeGuy.WashingGuyStates.Sleep;
    }

    static SceneObject AddPlace(float x) => Scenes.Create("Place", build: made => made.Position = new(x, 0, 0));
}
