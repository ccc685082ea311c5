using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Where dirty clothes come in: the basket, and the road on which customers bring them.</summary>
static class LaundryDropOff
{
    const int Capacity = 60;

    static readonly Vector2 Ground = new(2.1f);

    /// <summary>Customers fill it from the left; whoever carries stands before it, but not so near the machine that he reaches both.</summary>
    public static (CheckOutInputStorage Input, CheckOutOutputStorage Output) AddBasket()
    {
        var place = Scenes.Create("Basket", build: made =>
        {
            made.LocalPosition = LaundryPlan.Basket;
            made.Add<NavBlocker>(blocker => blocker.Size = Ground);
        });
        var basket = CounterProps.Add(place, LaundryBasket.Build(place), Currencies.DirtyCloth, Capacity,
            givers: (new(-1.95f, 0, 0), new(1.2f, 1.6f)), takers: (new(0.75f, 0, -1.95f), new(0.9f, 1.5f)));
        basket.Input.unAcceptableCharacterTypes = [CharacterType.Player];
        basket.Output.NotForCustomers();
        StorageProps.ReachAllRound(basket.Output, Ground);
        return basket;
    }

    public static void AddRoad(CustomerManager queue)
    {
        CustomerRoad2? road = null;
        SceneObject? stop = null;
        Scenes.Create("Road", build: made =>
        {
            var way = made.Add<Spline>();
            foreach (var point in LaundryPlan.Road) way.Points.Add(stop = made.Marker("Point", point));
            road = made.Add<CustomerRoad2>(it => (it.isSpawner, it.customerTemplate, it.customerManager, it.firstSpawnPos) =
                (true, PeopleProps.Customer, queue, way.Length - LaundryPlan.FirstCustomer));
        });
        Scenes.Create("Roads", build: made => made.Add<RoadManager2>(it =>
            (it.maxFollowDistance, it.customerRoads, it.stoppingCPs) = (LaundryPlan.QueueGap, [road!], [stop!])));
    }
}
