namespace Quenvar.Tests;

public sealed class ShoeRoomTests : EconomyWorld
{
    [Fact]
    public void A_customer_who_stays_on_the_roads_gives_at_one_stop_and_waits_at_the_next()
    {
        var input = StorageProps.Add<InputStorage>(At(4), [At(4)], Currencies.DirtyShoes, 9, new(2));
        var output = StorageProps.Add<OutputStorage>(At(9), [At(9)], Currencies.CleanShoes, 9, new(2));
        var road = Scenes.Create("Road", null, made =>
        {
            var way = made.Add<Spline>();
            way.Points.AddRange([At(0), At(4), At(9), At(14)]);
            return made.Add<CustomerRoad2>(it => it.isLastRoad = true);
        });
        var roads = Scenes.Create("Roads", null, made => made.Add<RoadManager2>(it =>
        {
            it.customerRoads = [road];
            it.stoppingCPs = [road.Spline.Points[1], road.Spline.Points[2]];
        }));
        World.Step();
        var walker = roads.CreateCustomer(road, ShoeWay.Customer, 0)!;
        var customer = walker.Find<ShoeCustomer>()!;

        Assert.True(World.RunUntil(() => walker.IsPaused, 5));
        Assert.True(World.RunUntil(() => !walker.IsPaused, 5));
        Assert.Equal((0, 2), (customer.CustomerStacker.allResItems.Count, input.items.Count + input.ArrivingCount));

        Assert.True(World.RunUntil(() => walker.IsPaused, 5));
        output.BuildStorage(1);
        World.Run(5);
        Assert.Equal((true, 1), (walker.IsPaused, customer.CustomerStacker.allResItems.Count));
        output.BuildStorage(2);
        Assert.True(World.RunUntil(() => !customer.Object.Active, 6));
        Assert.Single(output.items);
    }

    [Fact]
    public void The_desk_pays_for_a_pair_in_full_though_the_player_quits()
    {
        var wardrobe = Scenes.Create("Wardrobe", null, made => made.Add<InventoryController>());
        wardrobe.WardrobeItemProperties.extraIncome = 100;
        var pile = StorageProps.AddMoneyPile(At(4));
        var desk = ShoeProps.AddDesk(default, pile);
        World.Step();
        desk.AddItemToCurrencyStorage(Pool.Take(Currencies.CleanShoes.template!));
        World.Run(2);
        int price = pile.totalMoneyInside;
        Assert.Equal(desk.moneyCountPerShoe, pile.items.Count);
        desk.AddItemToCurrencyStorage(Pool.Take(Currencies.CleanShoes.template!));
        World.Step();
        Reopen();
        Assert.Equal(2 * price * 2, IdleInventory.TotalMoney);
    }

    [Fact]
    public void The_washer_sleeps_only_after_a_long_rest()
    {
        var guy = Scenes.Create("Guy", null, made => made.Add<ShoeGuy>(it =>
        {
            it.figure = Figure.BuildBelow(made, Townspeople.Worker(0));
            it.sleepActivationDuration = 2;
        }));
        for (int i = 0; i < 6; i++)
        {
            guy.SetWashing(i % 2 == 0);
            World.Run(1.5f);
            Assert.NotEqual(ShoeGuy.WashingGuyStates.Sleep, guy.CurrentWashingGuyState);
        }
        World.Run(1);
        Assert.Equal(ShoeGuy.WashingGuyStates.Sleep, guy.CurrentWashingGuyState);
    }

    static SceneObject At(float x) => Scenes.Create("Place", build: made => made.Position = new(x, 0, 0));
}
