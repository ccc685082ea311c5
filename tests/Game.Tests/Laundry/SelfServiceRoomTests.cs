/*
 * Enters the whole laundry with its self-service open and follows the people who wash there: how
 * they reach a machine, pay, fall asleep and are woken. EnterWithSelfService does the common work.
 * It writes into the configuration whether customers fall asleep, enters the scene and only then
 * unlocks the self-service. The tests then let the world run until a condition holds, each with a
 * limit in seconds. The restart test goes through these steps itself, because its helper has to be
 * hired in the session before.
 */
namespace Quenvar.Tests;

/// <summary>The laundry's own self-service, in the whole game.</summary>
public sealed class SelfServiceRoomTests() : BusinessRun(SceneType.Laundry)
{
    static List<LaundrySelfCustomerBrain> SelfCustomers => Scenes.FindFirst<LaundrySelfServiceRoadManager>()!.activeCustomers;

    [Fact]
    public void The_first_customer_of_the_self_service_is_soon_at_a_machine_and_the_player_free_again()
    {
        EnterWithSelfService(fallsAsleep: false);
        var stick = InputManager.Instance.joystick!;
        // The stick has to go off first. Without this wait the next one would pass at once, before
        // the first customer is shown.
        World.WaitUntil(() => !stick.Enabled, 2);
        World.WaitUntil(() => stick.Enabled, 10);
        Assert.Contains(Scenes.FindAll<SelfWashMachine>(), static machine => Vector3.Distance(machine.Position, SelfCustomers[0].Position) < 2);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Self_service_customers_pay_for_each_garment_once_they_are_awake(bool fallsAsleep)
    {
        EnterWithSelfService(fallsAsleep);
        var machine = Scenes.FindFirst<SelfWashMachine>()!;
        // The last point of the machine's road is where its customer stands, so IsThere measures
        // the distance to it.
        var stop = machine.laundrySelfServiceRoad.Spline.Points[^1];
        // The sum runs on over both turns because nobody empties the pile. If two customers bring
        // three garments each, it has to read 3 and then 6.
        for (int turn = 0, garments = 0; turn < 2; turn++)
        {
            World.WaitUntil(() => SelfCustomers.Exists(IsThere), 30);
            var customer = SelfCustomers.Find(IsThere)!;
            garments += customer.CustomerStacker.CollectCapacity;
            if (fallsAsleep) WakeUp(customer);
            World.WaitUntil(() => machine.currencyStorage.totalMoneyInside == garments, 30);
            // He has to be gone before the next turn, or Find would return the same customer again
            // and his garments would count twice.
            World.WaitUntil(() => !SelfCustomers.Exists(IsThere), 5);
            World.AssertStays(() => machine.currencyStorage.totalMoneyInside == garments, 1);
        }

        bool IsThere(LaundrySelfCustomerBrain customer) => Vector3.Distance(stop.Position, customer.Position) < 0.2f;
    }

    /// <summary>On their way to some machines people pass others, which must be left alone.</summary>
    [Fact]
    public void All_machines_of_the_self_service_are_still_at_work_after_minutes()
    {
        EnterWithSelfService(fallsAsleep: false);
        CurrentScene.Unlock(Buildings.SelfWash4, Buildings.SelfWash5, Buildings.SelfWash6, Buildings.SelfWash7);
        World.Run(180);
        var machines = Scenes.FindAll<SelfWashMachine>();
        var working = new HashSet<SelfWashMachine>();
        // Listening starts after the three minutes, so earlier work doesn't count. The set takes
        // each machine once, however often it delivers.
        foreach (var machine in machines) machine.outputStorage.onAddItem.Add(_ => working.Add(machine));
        World.WaitUntil(() => working.Count == machines.Count, 60);
    }

    [Fact]
    public void Whoever_wakes_people_for_good_offers_himself_when_the_first_one_sleeps()
    {
        EnterWithSelfService(fallsAsleep: true);
        var helper = LaundryManager.Instance.rewardOfferManager!._rewardOffers[RewardOfferType.Slapper].content;
        // Checked before anybody sleeps, so that the later change can be put down to the sleeper.
        Assert.False(helper.Active);
        World.WaitUntil(() => SelfCustomers.Exists(static customer => customer.isStuck), 60);
        Assert.True(helper.Active);
    }

    [Fact]
    public void Whoever_wakes_people_for_good_still_does_after_a_restart()
    {
        Enter();
        LaundryLesson.End();
        CurrentScene.Unlock(Buildings.LaundryExpansion, Buildings.SelfService);
        // The reward is given directly, without the offer being shown, and so the helper must be
        // found even while he is inactive.
        Scenes.FindFirst<SlapperBrain>(includesInactive: true)!.rewardOffer.Reward();
        Restart();
        WaitForConfiguration();
        // Set again after the restart and before the scene is entered, so that customers fall
        // asleep in this session too.
        LaundryRemoteConfig.Current.eachCustomerStuckNumber = -1;
        Arrive();
        int woken = 0;
        LaundrySelfCustomerBrain.onHelped += _ => woken++;
        // The test neither moves the player nor slaps anybody, so this count rises only if the
        // helper is still at work.
        World.WaitUntil(() => woken > 0, 60);
    }

    /// <param name="fallsAsleep">Whether none or each of its customers falls asleep at his machine.</param>
    void EnterWithSelfService(bool fallsAsleep)
    {
        Start();
        WaitForConfiguration();
        // With -1 each customer falls asleep and with 0 none does. It is written once the
        // configuration has come and before the scene is entered.
        LaundryRemoteConfig.Current.eachCustomerStuckNumber = fallsAsleep ? -1 : 0;
        Arrive();
        CurrentScene.Unlock(Buildings.LaundryExpansion, Buildings.SelfService);
    }

    void WakeUp(LaundrySelfCustomerBrain customer)
    {
        World.WaitUntil(() => customer.isStuck, 30);
        customer.PlaySlap(hasPlayerSound: false);
    }
}
