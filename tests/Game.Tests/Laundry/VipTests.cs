/*
 * Follows one VIP from his arrival to the handover of his clothes and his tip, and on to the next
 * one. The constructor builds the whole scene itself: a money pile, a VipCustomers with its points
 * and models, and a first VIP spawned after one world step. Tests then wait for his offer or raise
 * its completion through TakeOffer, and look at the pile, the player's stack or the shared Queue.
 */
namespace Quenvar.Tests;

/// <summary>VIPs of the laundry, who pay the player for taking their clothes himself.</summary>
public sealed class VipTests : StreetRun
{
    readonly CurrencyStorage _pile;
    readonly VipCustomers _vips;
    readonly LaundryVipCustomerBrain _vip;

    public VipTests()
    {
        StopWorkers();
        _pile = StorageProps.AddMoneyPile(Scenes.Create("Bonus", build: made => made.Position = new(0, 0, -6)));
        _pile.useCustomValue = true;
        _vips = Scenes.Create("Vips", null, made => made.Add<VipCustomers>(it =>
        {
            it.vipCustomers = [Characters.Vip];
            it.spawnPoint = made.AddEmpty("In", new(0, 0, -8));
            // Turned by 90 degrees about the vertical axis, so a VIP who has taken his place faces
            // along positive X, as the first test checks.
            it.dropPoint = made.AddEmpty("Wait", new(0, 0, -3), new(0, 90, 0));
            it.currencyStorage = _pile;
            it.customerManager = Queue;
            it.activityTracker = GameManager.Instance.activityTracker;
            it.queueOrder = made.Add<QueueOrder>();
            it.onBoardingCamera = made.Add<CameraShot>();
            // One model for each type, so that whichever type is picked at random has its own.
            it.models = [.. Enum.GetValues<VipCustomerType>().Select(static type => new VipModel(type, Currencies.CleanCloth.icon!))];
        }));
        World.Step();
        _vips.SpawnRandomVipCustomer();
        _vip = Scenes.FindFirst<LaundryVipCustomerBrain>()!;
    }

    /// <summary>
    /// Depends on the current level, so it is read anew each time; a test that raises the level
    /// needs the old value kept aside.
    /// </summary>
    static int Tip => (int)VipCustomers.Bonus;

    static int CarriedByPlayer => ((IdleStack)SceneController.Instance.PlayerBrain.Stacker!).allResItems.Count;

    [Fact]
    public void The_first_one_is_shown_to_the_player_once_he_waits()
    {
        Assert.True(PersistManager.Instance.IsFirstVip);
        World.WaitUntil(() => GameManager.Instance.cameraHandler.IsShowing, 10);
        Assert.False(PersistManager.Instance.IsFirstVip);
        // A dot product above 0.99 allows him to be about 8 degrees off.
        World.WaitUntil(() => Vector3.Dot(_vip.Object.Forward, Vector3.UnitX) > 0.99f, 1);
    }

    [Fact]
    public void He_pays_once_and_hands_over_all_his_clothes()
    {
        // Counted before the handover, which empties his stack.
        int brought = _vip.CustomerStacker.allResItems.Count;
        // The offer completes twice, yet only one tip and one load may arrive.
        for (int i = 0; i < 2; i++) TakeOffer(_vip);
        World.RunUntilPaid();
        Assert.Equal((brought, Tip), (CarriedByPlayer, _pile.totalMoneyInside));
    }

    [Fact]
    public void He_puts_nothing_on_a_counter_that_he_passes()
    {
        // Lies between his entrance at -8 and his waiting place at -3, so he has passed it once
        // his offer is active.
        var place = Scenes.Create("Counter", build: static made => made.Position = new(0, 0, -5));
        var counter = StorageProps.Add<InputStorage>(place, [place], Currencies.DirtyCloth, 99, new(2));
        World.WaitUntil(() => _vip.rewardPopupZone.Object.Active, 10);
        Assert.Empty(counter.items);
    }

    [Fact]
    public void His_offer_says_what_he_pays_on_the_level_that_has_come_since()
    {
        World.WaitUntil(() => _vip.rewardPopupZone.Object.Active, 10);
        int before = Tip;
        PersistManager.Instance.GameLevel++;
        // Makes sure that the level changes the tip at all; otherwise an outdated text would pass
        // as well.
        Assert.NotEqual(before, Tip);
        _vip.rewardPopupZone.popup.Show();
        Assert.Equal($"+${Tip}", _vip.rewardPopupZone.detailText.Text);
    }

    [Fact]
    public void He_is_served_before_all_who_wait_for_a_place()
    {
        World.WaitUntil(() => Queue.IsTooManyCustomers, 60);
        TakeOffer(_vip);
        // An index above 0 means that somebody still waits ahead of him, so the next free place
        // proves his precedence.
        World.WaitUntil(() => Queue.waitingCustomers.IndexOf(_vip) > 0, 10);
        Queue.MakeCustomerOut();
        World.WaitUntil(() => Queue.cashDeskPoints[^1].customerInside == _vip, 2);
    }

    [Fact]
    public void After_him_the_others_have_their_turn_again()
    {
        World.WaitUntil(static () => Queue.IsTooManyCustomers, 60);
        TakeOffer(_vip);
        World.WaitUntil(() => Queue.waitingCustomers.Contains(_vip), 10);
        // The first free place goes to the VIP and the second must go to somebody else, so his
        // precedence does not block the queue.
        for (int i = 0; i < 2; i++)
        {
            Queue.MakeCustomerOut();
            World.WaitUntil(static () => Queue.cashDeskPoints[^1].customerInside, 2);
        }
        Assert.NotEqual(_vip, Queue.cashDeskPoints[^1].customerInside);
    }

    [Fact]
    public void The_next_one_comes_after_a_pause_and_pays_as_well()
    {
        TakeOffer(_vip);
        World.WaitUntil(() => !_vips.isSpawned, 10);
        // Nobody may come until one second before the configured pause ends, and somebody must
        // within the two seconds after that.
        World.AssertStays(() => !_vips.isSpawned, LaundryRemoteConfig.Current.eachVipSpawnDelay - 1);
        World.WaitUntil(() => _vips.isSpawned, 2);
        // The first VIP may still be in the scene, so the new one is found by being a different
        // one.
        TakeOffer(Scenes.FindAll<LaundryVipCustomerBrain>().Find(vip => vip != _vip)!);
        World.WaitUntil(() => _pile.totalMoneyInside == 2 * Tip, 5);
    }

    static void TakeOffer(LaundryVipCustomerBrain vip) => vip.rewardPopupZone.onRewardComplete.Raise();
}
