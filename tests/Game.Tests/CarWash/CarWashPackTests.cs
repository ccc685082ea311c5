/*
 * Buys the packs of the car wash's shop and checks that the player gets what they promise, once,
 * through restarts, scene changes, refusals and slow answers of the store. A test enters the yard,
 * calls the inherited Buy and then asks IsAtWork, which knows for each offer how its effect shows
 * in the scene. Other tests look at one pack closely: the workers' presentation, the time left of
 * potions, or a drone that is already there. Money and tickets are compared exactly, so that a
 * pack given twice fails.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace Quenvar.Tests;

/// <summary>What only the car wash's shop sells, and how the player gets it whatever he does meanwhile.</summary>
public sealed class CarWashPackTests : CarWashShopRun
{
    /// <summary>
    /// Each name needs its own arm in IsAtWork, which throws for others. That check also has upper
    /// limits: one worker of each kind, one of each card, and at most 180 seconds of potion. Its
    /// lower limit of 60 leaves two minutes for the visits and restarts in between.
    /// </summary>
    public static TheoryData<string> Packs => ["starter_pack", "auto_gang", "drone", "potion_pack_1", "booster_card_pack"];

    static BoosterCardPack Cards => Scenes.FindFirst<BoosterCardPack>()!;

    [Theory]
    [MemberData(nameof(Packs))]
    public void What_is_bought_works_soon_and_on_every_later_visit(string offer)
    {
        Enter(GenerousStore);
        // Shows that the effect is missing at first, so that finding it later is due to the
        // purchase.
        Assert.False(IsAtWork(offer));
        Buy(offer);
        World.WaitUntil(() => IsAtWork(offer), 20);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        // Asked without waiting: on return the effect has to be there as soon as the yard is.
        Assert.True(IsAtWork(offer));
        Restart();
        Arrive();
        Assert.True(IsAtWork(offer));
    }

    [Theory]
    [MemberData(nameof(Packs))]
    public void What_is_bought_is_not_lost_when_the_game_dies_right_after(string offer)
    {
        Enter(GenerousStore);
        Buy(offer);
        World.WaitUntil(() => IsAtWork(offer), 20);
        // Comes as soon as the pack works, with no wait for a save, so the restart has to find the
        // purchase in what was stored until then.
        SaveStore.Freeze();
        Restart();
        Arrive();
        World.WaitUntil(() => IsAtWork(offer), 5);
    }

    [Fact]
    public void What_cards_pay_for_also_comes_on_the_next_visit_before_its_building_is_bought()
    {
        Enter(GenerousStore);
        Buy("booster_card_pack");
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        // Taken after the visit, so that these are the boosts of the new yard and the pauses below
        // apply to them.
        CarwashRewarded[] boosts = [Cards.potionRewarded, Cards.doubleMoneyRewarded];
        foreach (var boost in boosts) boost.RewardedContainer.inactiveZoneDuration = 2;
        // Both have to be out at the same moment, although no building was unlocked.
        World.WaitUntil(() => Array.TrueForAll(boosts, static boost => boost.IsZoneActive), 10);
    }

    [Fact]
    public void Cards_say_what_their_packs_bring()
    {
        Enter();
        // The texts are sorted as words, which gives the right order while the minutes have one
        // digit. The cards are searched with inactive ones because the shop is closed.
        Assert.Equal(["3 min", "4 min", "5 min"],
            Scenes.FindAll<PotionShopCardHandler>(includesInactive: true).Select(card => card.durationText.Text).Order());
        var cards = Scenes.FindFirst<BoosterCardShopHandler>(includesInactive: true)!;
        Assert.Equal(("x1", "x1"), (cards.potionCountText.Text, cards.doubleIncomeCountText.Text));
        var starter = Scenes.FindFirst<StarterPackShopCardHandler>(includesInactive: true)!;
        Assert.Equal(("500", "3"), (starter.givenMoneyText.Text, starter.givenTicketText.Text));
    }

    [Fact]
    public void A_pack_that_the_store_refused_at_first_is_given_once_when_it_is_bought_elsewhere()
    {
        // The store gives its answers in this order: the first purchase fails, the second
        // succeeds.
        Enter("""{ "services": { "store": { "answers": ["failed", "done"] } } }""");
        Buy("starter_pack");
        Shop.Close();
        World.RunUntilWindowsRest();
        AcceptProposal("starter_pack");
        World.RunUntilPaid();
        // Had the refused purchase been kept and given as well, this would be 1000 and 6.
        Assert.Equal((500, 3), (Money, IdleInventory.TotalTicket));
    }

    [Fact]
    public void The_starter_pack_pays_money_and_tickets_and_closes_the_shop_to_show_its_workers()
    {
        Enter(GenerousStore);
        Buy("starter_pack");
        World.RunUntilPaid();
        Assert.Equal((500, 3), (Money, IdleInventory.TotalTicket));
        // The test does not close the shop; the purchase has to have done it.
        Assert.False(Shop.IsOpen);
    }

    [Fact]
    public void Whoever_leaves_while_he_is_shown_the_workers_of_the_starter_pack_has_them_all()
    {
        Enter(GenerousStore);
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarRepairSection, Buildings.ToiletSection);
        // Each of the three buildings brings a barrier, and the pack has to staff all three.
        World.WaitUntil(() => Scenes.FindAll<CarBarrier>().Count == 3, 10);
        Buy("starter_pack");
        // Makes sure that the player leaves in the middle: at least one barrier still has nobody.
        Assert.Contains(Scenes.FindAll<CarBarrier>(), barrier => !barrier.IsWorkerPresent);
        LeaveAtOnceAndReturn();
        Assert.All(Scenes.FindAll<CarBarrier>(), barrier => Assert.True(barrier.IsWorkerPresent));
    }

    [Fact]
    public void The_starter_pack_also_hires_somebody_who_offers_himself_just_then()
    {
        Enter(GenerousStore);
        CurrentScene.Unlock(Buildings.CarWashingService1);
        // Puts the barrier's saved count at its threshold, so that a worker offers himself on the
        // next visit.
        GameManager.Instance.activityTracker.Save(CarWashSaveKeys.WashBarrier, LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        WaitForDoors();
        var barrier = Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == CarWashSaveKeys.WashBarrier);
        // Without an open offer the purchase would not meet the case that this test is about.
        Assert.True(barrier.barrierWorkerOfferZone.IsOpen);
        Buy("starter_pack");
        World.WaitUntil(() => barrier.IsWorkerPresent, 10);
        Assert.False(barrier.barrierWorkerOfferZone.IsOpen);
    }

    [Fact]
    public void Workers_of_a_pack_stand_still_until_all_have_been_shown_and_then_walk()
    {
        Enter(GenerousStore);
        Buy("auto_gang");
        // Checked right after the purchase, while the workers are still being shown.
        Assert.All(Scenes.FindAll<CarWashWorker>(), worker => Assert.Equal(0, worker.Agent.Speed));
        World.WaitUntil(() => Scenes.FindAll<CarWashWorker>().TrueForAll(worker => worker.Agent.Speed > 0), 20);
    }

    [Fact]
    public void Potions_add_up_with_the_rest_of_one_that_was_found()
    {
        Enter(GenerousStore);
        Boosts.potionRewarded.ActivateEffect();
        Buy("potion_pack_2");
        var potion = Boosts.consumablePotion;
        // RewardTime has to cover the sum of both potions, not just the pack. Up to 10 seconds may
        // have passed since.
        Assert.InRange(potion.LeftTime, potion.RewardTime - 10, potion.RewardTime); // or its gauge would stay full at first
        World.Now = World.Now.AddDays(1); // the store gives one a day
        Buy("potion_pack_3");
        // 90 seconds from the potion that was found and 240 and 300 from the packs make 630, so
        // between 620 and 630 have to be left.
        Assert.InRange(potion.LeftTime, 90 + 240 + 300 - 10, 90 + 240 + 300);
    }

    [Fact]
    public void The_rest_of_a_potion_is_kept_until_the_next_visit()
    {
        Enter(GenerousStore);
        Buy("potion_pack_1");
        World.Run(20);
        float left = Boosts.consumablePotion.LeftTime;
        Restart();
        Arrive();
        // About 160 of 180 seconds are left before the restart. A potion that began anew would
        // exceed the upper limit, and one that was lost would miss the lower.
        Assert.InRange(Boosts.consumablePotion.LeftTime, left - 10, left);
    }

    [Fact]
    public void After_a_potion_the_player_is_as_slow_as_before_and_others_can_be_found_again()
    {
        Enter(GenerousStore);
        float speed = Brain.ForwardSpeed;
        Buy("potion_pack_1");
        // While the bought potion works, those to be found are blocked, and both have to end
        // together below.
        Assert.Equal((speed * 1.5f, true), (Brain.ForwardSpeed, Boosts.potionRewarded.IsBlocked));
        Boosts.consumablePotion.SetEffectDuration(2);
        World.WaitUntil(() => !Brain.IsPotionActive, 3);
        Assert.Equal((speed, false), (Brain.ForwardSpeed, Boosts.potionRewarded.IsBlocked));
    }

    [Theory]
    [InlineData("offered")]
    [InlineData("at work")]
    [InlineData("about to leave")]
    public void A_drone_that_is_bought_while_another_is_there_stays_and_is_the_only_one(string state)
    {
        Enter(GenerousStore);
        var boost = Boosts.droneRewarded;
        // With so short a pause the free drone would offer itself again within the 5 seconds
        // watched below.
        boost.RewardedContainer.inactiveZoneDuration = 2;
        if (state == "offered") boost.RevealZone();
        else boost.ActivateEffect();
        World.Run(5); // by then it is at work
        Assert.True(boost.drone.Object.Active);
        // The effect ends just before the purchase, so the drone is bought while the free one is
        // leaving.
        if (state == "about to leave") boost.FinishEffect();
        Buy("drone");
        // Lets the free drone's time run out within the 5 seconds below, where its end must not
        // take the bought one away.
        boost.countdown.SecondsLeft = 2;
        World.AssertStays(() => boost.drone.Object.Active && !boost.IsZoneActive, 5);
        Assert.Empty(Scenes.FindAll<RewardedTimer>());
        // The drone has to work as well as be seen: money laid at the barrier must be gone within
        // 20 seconds.
        var spot = FindMoneySpot(CarWashSaveKeys.WashBarrier);
        spot.AddMoneyOnInstant(10);
        World.WaitUntil(() => !spot.HasMoney, 20);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void What_a_slow_store_sells_is_given_though_the_player_has_left(bool leaves, bool quits)
    {
        const float answerSeconds = 30;
        Enter(GenerousStore);
        Settings.Current.Services.Store.DelaySeconds = answerSeconds;
        string[] offers = ["potion_pack_1", "booster_card_pack", "auto_gang"];
        foreach (string offer in offers)
        {
            Buy(offer);
            // Ten seconds are less than the store's 30, so the next offer is bought while earlier
            // answers are still due.
            World.Run(10); // until the shop waits for its answer no longer
        }
        Shop.Close();
        if (leaves) Visit(SceneType.SceneSelection);
        // The purchases start about 0, 10 and 20 seconds in, so their answers are due at about 30,
        // 40 and 50. This wait lasts until about 65.
        World.Run(answerSeconds + 5);
        if (quits) Restart();
        if (leaves) Arrive();
        World.WaitUntil(() => Array.TrueForAll(offers, IsAtWork), 5);
        // One more visit shows that what was given late is kept, and that it is not given a second
        // time.
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.All(offers, offer => Assert.True(IsAtWork(offer), offer));
    }

    [Fact]
    public void A_pack_that_was_pressed_while_the_store_sold_another_is_given_once_when_it_is_bought()
    {
        Enter(GenerousStore);
        Settings.Current.Services.Store.DelaySeconds = 3;
        Buy("potion_pack_1");
        Buy("starter_pack");
        // The first answer comes after 3 seconds. Money that stays at 0 for 5 shows that it did
        // not pay out the starter pack, too.
        World.AssertStays(() => Money == 0, 5);
        Shop.Close();
        World.RunUntilWindowsRest();
        AcceptProposal("starter_pack");
        World.RunUntilPaid();
        // The pack was pressed twice but bought once, so its 500 and 3 may come only once.
        Assert.Equal((500, 3), (Money, IdleInventory.TotalTicket));
    }

    /// <summary>Whether the player has what an offer promises: once, where it could come twice.</summary>
    static bool IsAtWork(string offer) => offer switch
    {
        "starter_pack" => Scenes.FindAll<CarBarrier>(includesInactive: true).TrueForAll(barrier => barrier.IsWorkerPresent),
        "auto_gang" => Array.TrueForAll(Staff.workerContainers, kind => Staff.CarwashWorkerHireHandler.GetHiredWorkerCount(kind.workerKey) == 1)
            && Scenes.FindAll<CarWashWorker>().Count == Staff.workerContainers.Length,
        "drone" => Boosts.droneRewarded.drone.Object.Active,
        "potion_pack_1" => Brain.IsPotionActive && Boosts.consumablePotion.LeftTime is > 60 and <= 180,
        "booster_card_pack" => (Cards.ownedPotionCount, Cards.ownedDoubleIncomeCount) == (1, 1),
        _ => throw new ArgumentException($"Nobody knows what {offer} promises."),
    };
}
