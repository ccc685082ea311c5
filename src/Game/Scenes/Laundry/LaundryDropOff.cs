/*
 * Builds the way in for dirty clothes: the basket with a side for giving and a side for taking,
 * and the road that spawns customers. AddRoad joins the road to a CustomerManager, so the queue
 * has to be built before it. The last point of the road serves twice: customers stop there, and
 * the sign for a full queue hangs over it.
 */
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Where dirty clothes come in: the basket, and the road on which customers bring them.</summary>
static class LaundryDropOff
{
    const float SignHeight = 2.35f;

    static readonly Vector2 Ground = new(2.1f);

    /// <summary>Customers fill it from the left; whoever carries stands before it, but not so near the machine that he reaches both.</summary>
    public static Warehouse AddBasket(SceneObject laundry) => MachineProps.Add<Warehouse>(Buildings.Basket, LaundryPlan.Basket, 0, (basket, content) =>
    {
        content.Add<NavBlocker>(blocker => blocker.Size = Ground);
        var (input, output) = CounterProps.Add(content, LaundryBasket.Build(content), Currencies.DirtyCloth, Buildings.Basket.outputCapacity,
            givers: (new(-1.95f, 0, 0), new(1.2f, 1.6f)), takers: (new(0.75f, 0, -1.95f), new(0.9f, 1.5f)));
        // Player and workers are refused here, and customers are refused at the output, so that
        // clothes pass through the basket one way.
        input.unAcceptableCharacterTypes = [CharacterType.Player];
        input.unAcceptableAIBrainTypesTypes = [AIBrainType.Worker, AIBrainType.SuperWorker];
        output.NotForCustomers();
        StorageProps.ReachAllRound(output, Ground);
        // Others reach both sides through the Warehouse: its input is set here, and the output
        // hangs on that as checkOutOutputStorage.
        basket.inputStorage = input;
        basket.queueSlot = content.Add<QueueSlot>();
    }, parent: laundry);

    public static void AddRoad(SceneObject laundry, CustomerManager queue)
    {
        var road = Scenes.Create("Road", laundry, made =>
        {
            var way = made.Add<Spline>();
            foreach (var point in LaundryPlan.Road) way.Points.Add(made.Marker("Point", point));
            return made.Add<CustomerRoad2>(it =>
            {
                it.isSpawner = true;
                it.customerTemplate = PeopleProps.Customer;
                it.customerManager = queue;
                it.autoConfigMaxCustomerCount = false;
                it.maxCustomerCount = LaundryPlan.OnTheRoad;
                // Measured back from the end, so the points must be in the spline before its
                // length is read. On a way 30 long, a FirstCustomer of 5 would give 25.
                it.firstSpawnPos = way.Length - LaundryPlan.FirstCustomer;
            });
        });
        // The plan's road needs at least one point, or this throws.
        var stop = road.Find<Spline>()!.Points[^1];
        Scenes.Create("Roads", laundry, made => made.Add<RoadManager2>(it =>
        {
            // Customers keep the same distance on the road as in the queue.
            it.maxFollowDistance = LaundryPlan.QueueGap;
            it.customerRoads = [road];
            it.stoppingCPs = [stop];
        }));
        queue.tooManyCustomersText = AddWaitSign(stop);
    }

    /// <summary>Over whoever can't join the queue yet.</summary>
    static SceneObject AddWaitSign(SceneObject stop) => Scenes.CreateInactive("Wait", stop, sign =>
    {
        sign.LocalPosition = new(0, SignHeight, 0);
        var panel = sign.Add<WorldPanel>(it =>
        {
            it.IsBillboard = true;
            // At 0.006 a unit, the panel is 0.78 wide and 0.9 high in the world.
            it.Size = new(130, 150);
            it.Unit = 0.006f;
        });
        var bubble = Labels.Bubble(panel.Content, Style.Red);
        bubble.Whole.Fill();
        Looks.Icon(bubble.Face.Object, Icons.Clock, 84).Place(Spot.Middle, 0, 0, 84, 84);
    });
}
