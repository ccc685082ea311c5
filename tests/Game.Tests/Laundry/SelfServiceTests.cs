/*
 * Tests sleeping customers in a small room of their own instead of the whole laundry. The
 * constructor opens it and waits for the first customer, and xUnit builds a new instance for each
 * test, so each one begins at that moment. Sleepers are found through the road manager's list and
 * woken in one of three ways: by the player placed beside them, by a direct call of PlaySlap, or
 * by the hired helper. Static events tell the tests what was shown, woken or done.
 */
namespace Quenvar.Tests;

/// <summary>People who wash for themselves, every second of whom falls asleep at his machine.</summary>
public sealed class SelfServiceTests : GameRun
{
    public SelfServiceTests()
    {
        Start(open: SleeperRoom.Open);
        World.WaitUntil(() => Scenes.FindFirst<LaundrySelfCustomerBrain>(), 20);
    }

    static List<LaundrySelfCustomerBrain> Customers => Scenes.FindFirst<LaundrySelfServiceRoadManager>()!.activeCustomers;

    static PlayerMovement Player => GameManager.Instance.playerMovement;

    static SlapperBrain Waker => Scenes.FindFirst<SlapperBrain>()!;

    [Fact]
    public void The_player_stands_still_until_he_has_seen_the_first_customer_at_his_machine()
    {
        // The first customer is already there when the constructor returns, and by then the stick
        // has to be off.
        Assert.False(InputManager.Instance.joystick!.Enabled);
        World.WaitUntil(() => PersistManager.Instance.IsSelfCustomerOnBoardingDone, 15);
        Assert.True(InputManager.Instance.joystick.Enabled);
    }

    [Fact]
    public void A_sleeper_keeps_his_machine_until_the_player_walks_into_him()
    {
        var sleeper = WaitForSleeper();
        var road = sleeper.Find<LaundrySelfServiceRoadController>()!;
        // Nobody is hired and the player keeps away, so neither the sleeper nor his road may
        // change for five seconds.
        World.AssertStays(() => sleeper.isStuck && sleeper.helpUI.Active && road.IsPaused, 5);
        // Placed one unit from the sleeper, the player needs no walk. Waking then has two steps:
        // first the customer is no longer stuck, and within another 1.5 seconds his road goes on.
        Player.agent.PlaceAt(sleeper.Position - Vector3.UnitZ);
        World.WaitUntil(() => !sleeper.isStuck, 1.5f);
        World.WaitUntil(() => !road.IsPaused, 1.5f);
        Assert.False(sleeper.helpUI.Active);
    }

    [Fact]
    public void Quests_hear_of_each_sleeper_whom_the_player_wakes()
    {
        var deeds = new List<QuestType>();
        PlayerDeeds.onDone += (kind, _, _, _) => deeds.Add(kind);
        var sleeper = WaitForSleeper();
        Player.agent.PlaceAt(sleeper.Position - Vector3.UnitZ);
        World.WaitUntil(() => !sleeper.isStuck, 1.5f);
        // Other kinds of deeds may be in the list as well, so only this kind is counted, and it
        // must be there exactly once.
        Assert.Equal(1, deeds.Count(static deed => deed == QuestType.SpankStuckCustomer));
    }

    [Fact]
    public void The_player_swings_his_hands_in_turn_and_once_for_each_sleeper()
    {
        for (int swing = 0; swing < 3; swing++)
        {
            var sleeper = WaitForSleeper();
            Player.agent.PlaceAt(sleeper.Position - Vector3.UnitZ);
            World.Run(0.1f); // he swings at once
            // The player has already swung by himself, so a second slap for the same sleeper must
            // be refused, which PlaySlap tells by returning false.
            Assert.False(sleeper.PlaySlap(hasPlayerSound: true));
            // The hands alternate between 0 and 1: the three swings give 0, 1 and 0.
            Assert.Equal(swing % 2, GameManager.Instance.lastSlapAnimation);
            World.WaitUntil(() => !sleeper.helpUI.Active, 3);
            // Away from the machines he can't wake the next sleeper before the test puts him
            // there.
            Player.agent.PlaceAt(new(6, 0, -4));
        }
    }

    [Fact]
    public void Only_the_first_three_sleepers_are_shown_to_the_player()
    {
        int shown = 0;
        LaundrySelfCustomerBrain.onFirstStuck += _ => shown++;
        // Five are woken though only three may be shown, so the fourth and fifth prove that the
        // showing stops.
        for (int woken = 0; woken < 5; woken++)
        {
            var sleeper = WaitForSleeper();
            sleeper.PlaySlap(hasPlayerSound: false);
            World.WaitUntil(() => !sleeper.helpUI.Active, 5);
        }
        Assert.Equal(3, shown);
    }

    [Fact]
    public void Sleepers_are_not_shown_to_whoever_has_hired_somebody_for_them()
    {
        int shown = 0;
        LaundrySelfCustomerBrain.onFirstStuck += _ => shown++;
        // Hired before the first one sleeps, for even the first sleeper must not be shown.
        Waker.rewardOffer.Reward();
        WaitForSleeper();
        Assert.Equal(0, shown);
    }

    [Fact]
    public void Whoever_is_not_hired_yet_wakes_nobody()
    {
        var home = Waker.Position;
        var sleeper = WaitForSleeper();
        World.AssertStays(() => sleeper.isStuck && Waker.Position == home, 10);
    }

    [Fact]
    public void Whoever_is_hired_wakes_one_sleeper_after_the_other_and_goes_back_in_between()
    {
        var home = Waker.Position;
        // Two have to sleep at the same time before anybody is hired, or there would be no order
        // to compare.
        World.WaitUntil(() => Customers.Count(static customer => customer.isStuck) == 2, 60);
        var sleepers = Customers.FindAll(static customer => customer.isStuck);
        var woken = new List<LaundrySelfCustomerBrain>();
        LaundrySelfCustomerBrain.onHelped += woken.Add;

        Waker.rewardOffer.Reward();
        World.WaitUntil(() => woken.Count == 1, 10);
        // A short timer makes him look for the next sleeper almost at once, and still he has to
        // come home.
        Waker.timer = 0.1f; // however often he looks for others
        World.WaitUntil(() => Vector3.Distance(home, Waker.Position) < 0.3f, 5);
        World.WaitUntil(() => woken.Count == 2, 10);
        // Both lists are compared in order: sleepers must be woken in the order in which the
        // manager lists them.
        Assert.Equal(sleepers, woken);
    }

    /// <summary>
    /// Takes the first sleeper in the manager's list, not the latest. Whoever calls it again must
    /// first see the last one woken, or may get him a second time.
    /// </summary>
    LaundrySelfCustomerBrain WaitForSleeper()
    {
        World.WaitUntil(() => Customers.Exists(static customer => customer.isStuck), 30);
        return Customers.Find(static customer => customer.isStuck)!;
    }
}
