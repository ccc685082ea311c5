/*
 * Plays the game headlessly with the street room in the laundry's place, and follows customers
 * from their arrival through the queue and payment to their return. The constructor opens a world
 * with a temporary folder of its own and waits for the first customer, so tests can look objects
 * up at once. The scene list is static and outlives each test, which is why the usual laundry is
 * remembered and put back by Dispose.
 */
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Engine;
using Quenvar.Gallery;
using Quenvar.Places;
using Quenvar.Tests.Start;

namespace Quenvar.Tests.World;

/// <summary>Customers and workers in a whole game, with the street in the laundry's place.</summary>
public sealed class StreetTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so this keeps the entry as it was
    /// before StreetRoom.Open.
    /// </summary>
    readonly (string, SceneBuilder) _laundry = SceneList.All[SceneList.Laundry];
    readonly string _folder = Directory.CreateTempSubdirectory("quenvar-").FullName;
    readonly HeadlessWorld _world;

    public StreetTests()
    {
        _world = new(folder: _folder);
        StreetRoom.Open();
        Assert.True(_world.RunUntil(() => Scenes.FindFirst<LaundryCustomerBrain>(), 20));
    }

    [Fact]
    public void ACustomerBringsClothesPaysForCleanOnesAndComesBackAsSomebodyElse()
    {
        var queue = Scenes.FindFirst<CustomerManager>()!;
        var pile = Scenes.FindFirst<CurrencyStorage>()!;
        var basket = Scenes.FindFirst<CheckOutInputStorage>()!;
        var customer = Scenes.FindFirst<LaundryCustomerBrain>()!;
        var hands = customer.CustomerStacker;
        // Read while he still carries his clothes, since the hands are empty once he has reached
        // the desk. The later checks measure drops, pay and returned clothes against this number.
        int brought = hands.CurrentCapacity, dropped = 0, money = 0;
        Assert.InRange(brought, 2, 3);
        basket.onAddItem.Add(_ => dropped++);
        pile.onAddItem.Add(_ => money++);

        Assert.True(_world.RunUntil(() => queue.cashDeskPoints[0].customerInside == customer, 10));
        Assert.False(hands.IsHolding);
        Assert.True(_world.RunUntil(() => dropped >= brought, 1));
        Assert.True(_world.RunUntil(() => customer.customerCount!.Object.ActiveInScene, 10));

        Assert.True(_world.RunUntil(() => hands.CurrentStackState == StackStates.Full, 90));
        Assert.Equal(brought, hands.CurrentCapacity);
        _world.Run(2);
        // Each piece brings two units of money: 3 pieces make 6.
        Assert.Equal(brought * 2, money);
        Assert.NotEqual(customer, queue.cashDeskPoints[0].customerInside);

        Assert.True(_world.RunUntil(() => !customer.Object.Active, 12));
        Assert.True(_world.RunUntil(() => customer.Object.Active && hands.IsHolding, 20));
    }

    [Fact]
    public void WhoeverLeavesTheMiddleOfARoadIsClosedUpBehind()
    {
        var road = Scenes.FindFirst<CustomerRoad2>()!;
        var queue = Scenes.FindFirst<CustomerManager>()!;
        // Without workers nobody is served, so the queue fills up and stands still.
        foreach (var worker in Scenes.FindAll<AIWorkerBrain>()) worker.Enabled = false;
        Assert.True(_world.RunUntil(() => queue.IsTooManyCustomers && road.customers.Count >= 4, 60));
        var (front, middle, behind) = (road.customers[0], road.customers[1], road.customers[2]);
        _world.Run(4);
        Assert.InRange(front.Follower.Distance - middle.Follower.Distance, 1.1f, 1.3f);

        middle.Brain.OnDespawn();
        Assert.Equal(front, behind.laundryCustomerRoadControllerInFront);
        _world.Run(2);
        // With gaps of about 1.2 the customer behind was about 2.4 from the front one. Being back
        // at 1.2 shows that he has moved up.
        Assert.InRange(front.Follower.Distance - behind.Follower.Distance, 1.1f, 1.3f);
    }

    public void Dispose()
    {
        // The world goes first, so that it no longer uses the folder when that is deleted.
        _world.Dispose();
        SceneList.All[SceneList.Laundry] = _laundry;
        Directory.Delete(_folder, true);
    }
}
