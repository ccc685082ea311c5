namespace Quenvar.Tests;

/// <summary>A whole game with people who wash for themselves, every second of whom falls asleep.</summary>
public sealed class SelfServiceTests : IDisposable
{
    readonly HeadlessWorld _world = new();

    public SelfServiceTests()
    {
        SleeperRoom.Open();
        _world.WaitUntil(() => Scenes.FindFirst<LaundrySelfCustomerBrain>(), 20);
    }

    static List<LaundrySelfCustomerBrain> Customers => Scenes.FindFirst<LaundrySelfServiceRoadManager>()!.activeCustomers;

    [Fact]
    public void The_first_customer_holds_the_stick_until_he_is_at_his_machine_and_the_player_can_wake_sleepers()
    {
        Assert.False(InputManager.Instance.joystick!.Enabled);
        _world.WaitUntil(() => PersistManager.Instance.IsSelfCustomerOnBoardingDone, 15);
        Assert.True(InputManager.Instance.joystick.Enabled);

        for (int swing = 0; swing < 3; swing++)
        {
            _world.WaitUntil(() => Customers.Exists(customer => customer.isStuck), 30);
            var sleeper = Customers.Find(customer => customer.isStuck)!;
            _world.AssertStays(() => sleeper.isStuck, 3);
            var player = PlayerMovement.Current;
            player.agent.PlaceAt(sleeper.Position - Vector3.UnitZ);
            _world.Run(0.1f); // he swings at once
            Assert.Equal(swing % 2, GameManager.Instance.lastSlapAnimation);
            sleeper.PlaySlap(true); // one at a time
            Assert.Equal(swing % 2, GameManager.Instance.lastSlapAnimation);

            _world.WaitUntil(() => !sleeper.isStuck, 1);
            var road = sleeper.Find<LaundrySelfServiceRoadController>()!;
            Assert.True(road.IsPaused);
            _world.WaitUntil(() => !road.IsPaused, 1.5f);
            Assert.False(sleeper.helpUI.Active);
            player.agent.PlaceAt(new(6, 0, -4));
        }
    }

    [Fact]
    public void The_hired_slapper_wakes_one_sleeper_after_the_other_and_goes_back_in_between()
    {
        var slapper = Scenes.FindFirst<SlapperBrain>()!;
        var home = slapper.Position;
        _world.WaitUntil(() => Customers.Count(customer => customer.isStuck) == 2, 60);
        Assert.Equal(home, slapper.Position);

        var woken = new List<LaundrySelfCustomerBrain>();
        LaundrySelfCustomerBrain.onHelped += woken.Add;
        var sleepers = Customers.FindAll(customer => customer.isStuck);
        slapper.rewardOffer.Reward();
        _world.WaitUntil(() => woken.Count == 1, 10);
        slapper.timer = 0.1f; // however often he looks for others
        _world.WaitUntil(() => Vector3.Distance(home, slapper.Position) < 0.3f, 5);
        _world.WaitUntil(() => woken.Count == 2, 10);
        Assert.Equal(sleepers, woken);
    }

    [Fact]
    public void Customers_who_wash_their_shoes_themselves_move_up_get_all_back_and_pay()
    {
        var pile = StorageProps.AddMoneyPile(Scenes.Create("Money", build: made => made.Position = new(3, 0, 3)));
        var machine = BuildingProps.Add<ShoeSelfMachine>(Buildings.FirstWashingMachine, new(0, 0, 3), 180, (it, content) =>
        {
            it.inputStorage = StorageProps.Add<InputStorage>(content.AddEmpty("In", default), [content], Currencies.DirtyCloth, 9, new(0.1f));
            it.outputStorage = StorageProps.Add<OutputStorage>(content.AddEmpty("Out", default), [content], Currencies.CleanCloth, 9, new(0.1f));
            it.craftingPoint = it.resourcesSpawnPoint = it.moneyFirePos = content;
            it.currencyStorage = pile;
        });
        var line = Scenes.Create("Line", null, made => made.Add<SelfCustomerController>(it =>
        {
            it.customerTemplate = LaundrySelfServicePeopleTemplates.MakeShoeCustomerTemplate(Currencies.DirtyCloth, Currencies.CleanCloth);
            it.selfCustomerRoad = made.Add<SelfCustomerRoad>(road =>
            {
                road.spawnPoint = Dot(new(-6, 0, -3));
                road.exitPoint = Dot(new(9, 0, -4));
                road.roadDots = [Dot(new(-3, 0, -3)), Dot(new(-1.5f, 0, -3)), Dot(new(0, 0, 1.2f), machine)];
            });

            SelfRoadDot Dot(Vector3 at, Building? used = null) => made.AddEmpty("Place", at).Add<SelfRoadDot>(dot =>
            {
                dot.machine = used;
                dot.isMachineDot = used;
            });
        }));
        line.StartSpawning();
        _world.WaitUntil(() => line.WaitingCustomers.Count == 2, 10);
        var (first, second) = (machine.currentCustomer!, line.WaitingCustomers.Peek());

        _world.WaitUntil(() => first.IsLeaving, 30);
        Assert.Equal(3, first.CustomerStacker.allResItems.Count(piece => piece.currency == Currencies.CleanCloth));
        Assert.Equal(second, machine.currentCustomer);
        Assert.DoesNotContain(second, line.WaitingCustomers);
        _world.WaitUntil(() => second.IsLeaving, 30);
        _world.Run(2); // until his notes lie there, and before the next customer's
        int paid = 3 * LaundryRemoteConfig.Current.shoeSelfEarnMoneyCount;
        Assert.Equal(2 * paid, pile.totalMoneyInside);
        _world.WaitUntil(() => pile.totalMoneyInside == 6 * paid, 90); // by then the first have come again
    }

    public void Dispose() => _world.Dispose();
}
