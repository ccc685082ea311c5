/*
 * Tests the self-service for shoes with a machine, a money pile and a queue that the constructor
 * adds to the sleepers' room. Customers come in at the spawn point, move up over two waiting
 * places to the machine, have their pairs washed, pay into the pile and leave by the exit. Clothes
 * stand in for shoes: dirty cloth goes in and clean cloth comes out. The tests watch the machine's
 * current customer, the queue and the sum in the pile.
 */
namespace Quenvar.Tests;

/// <summary>People who wash their shoes themselves: one machine, and two places in the queue before it.</summary>
public sealed class ShoeSelfServiceTests : GameRun
{
    const int Pairs = 3;

    readonly CurrencyStorage _pile;
    readonly ShoeSelfMachine _machine;
    readonly SelfCustomerController _line;

    public ShoeSelfServiceTests()
    {
        Start(open: SleeperRoom.Open);
        World.WaitUntil(() => Scenes.FindFirst<LaundrySelfCustomerBrain>(), 20);
        _pile = StorageProps.AddMoneyPile(Scenes.Create("Money", build: made => made.Position = new(3, 0, 3)));
        _machine = BuildingProps.Add<ShoeSelfMachine>(Buildings.FirstWashingMachine, new(0, 0, 3), 180, (it, content) =>
        {
            it.inputStorage = StorageProps.Add<InputStorage>(content.AddEmpty("In", default), [content], Currencies.DirtyCloth, 9, new(0.1f));
            it.outputStorage = StorageProps.Add<OutputStorage>(content.AddEmpty("Out", default), [content], Currencies.CleanCloth, 9, new(0.1f));
            it.craftingPoint = it.resourcesSpawnPoint = it.moneyFirePos = content;
            it.currencyStorage = _pile;
        });
        _line = Scenes.Create("Line", null, made => made.Add<SelfCustomerController>(it =>
        {
            it.customerTemplate = LaundrySelfServicePeopleTemplates.MakeShoeCustomerTemplate(Currencies.DirtyCloth, Currencies.CleanCloth);
            it.selfCustomerRoad = made.Add<SelfCustomerRoad>(road =>
            {
                road.spawnPoint = AddPlace(made, new(-6, 0, -3));
                road.exitPoint = AddPlace(made, new(9, 0, -4));
                // The order is the way through the queue, from the back to the front. Only the
                // last place has a machine, and it lies just before it.
                road.roadDots = [AddPlace(made, new(-3, 0, -3)), AddPlace(made, new(-1.5f, 0, -3)), AddPlace(made, new(0, 0, 1.2f), _machine)];
            });
        }));
    }

    /// <summary>
    /// Paid for each pair: if the configuration gives 2 for one, a customer with three leaves 6.
    /// </summary>
    static int PaidPerCustomer => Pairs * LaundryRemoteConfig.Current.shoeSelfEarnMoneyCount;

    [Fact]
    public void A_customer_gets_all_his_pairs_back_clean_and_pays_for_each()
    {
        var customer = WaitForFirst();
        World.WaitUntil(() => customer.IsLeaving, 30);
        Assert.Equal(Pairs, customer.CustomerStacker.allResItems.Count(static piece => piece.currency == Currencies.CleanCloth));
        // The money may arrive after he has turned to go, so it gets two more seconds.
        World.WaitUntil(() => _pile.totalMoneyInside == PaidPerCustomer, 2);
    }

    [Fact]
    public void The_next_in_the_queue_moves_up_to_the_machine()
    {
        var customer = WaitForFirst();
        World.WaitUntil(() => _line.WaitingCustomers.Count == 2, 10);
        // Remembered while both places are taken, because he leaves the queue as soon as he moves
        // up.
        var next = _line.WaitingCustomers.Peek();
        World.WaitUntil(() => customer.IsLeaving, 30);
        Assert.Equal(next, _machine.currentCustomer);
        Assert.DoesNotContain(next, _line.WaitingCustomers);
    }

    /// <summary>
    /// Six payments are more than the machine and two waiting places hold at once, so the queue has
    /// to fill again.
    /// </summary>
    [Fact]
    public void Customers_keep_coming_and_paying() =>
        World.WaitUntil(() => _pile.totalMoneyInside == 6 * PaidPerCustomer, 180); // by then the first have come again

    static SelfRoadDot AddPlace(SceneObject line, Vector3 place, Building? machine = null) => line.AddEmpty("Place", place).Add<SelfRoadDot>(dot =>
    {
        dot.machine = machine;
        // True only if a machine was given, so places without one are for waiting.
        dot.isMachineDot = machine;
    });

    ShoeSelfCustomerBrain WaitForFirst()
    {
        _line.StartSpawning();
        World.WaitUntil(() => _machine.currentCustomer, 10);
        return _machine.currentCustomer!;
    }
}
