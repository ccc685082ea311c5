/*
 * Checks the trade around the carpets: what each kind pays, that no money is lost when the player
 * leaves, when carpets are taken in, and where the arrow leads a player with or without a load.
 * Tests mostly move the player with PlaceAt, put carpets from the pool straight into storages, and
 * read the outcome from storages, IdleInventory and the arrow's target. StartSpawning has to come
 * before WaitForCustomer, and the tutorial's arrow is stopped before a test looks at where the
 * shop's own hints lead.
 */
using _Game.Scripts.Carpet;
using PlovikStudio.RemoteConfigs;

namespace Quenvar.Tests;

/// <summary>What the carpet shop takes in, and how it is paid.</summary>
public sealed class CarpetTradeTests : CarpetRun
{
    [Fact]
    public void Each_kind_of_carpet_pays_its_own_price()
    {
        Enter();
        // Four different prices, so that mixed-up kinds show. The expected list relies on the
        // order of Pieces.CleanCarpets: plain, VIP, bug, repair.
        var configs = LaundryRemoteConfig.Current;
        (configs.moneyCountPerCarpet, configs.moneyCountPerVipCarpet) = (1, 2);
        (configs.moneyCountPerBugCarpet, configs.moneyCountPerRepairCarpet) = (3, 4);
        var paid = new List<int>();
        foreach (var carpet in Pieces.CleanCarpets)
        {
            PickUp.checkOutInputStorage.AddItemInstantly(Pool.Take(carpet));
            // Each carpet is taken out again before the next one goes in, so that each payment
            // belongs to one kind.
            PickUp.checkOutInputStorage.checkOutOutputStorage.TakeLastItem();
            World.RunUntilPaid();
            // Nobody takes the notes away, so the storage holds the sum so far. After the third
            // carpet that is 6, and 6 - (1 + 2) = 3.
            paid.Add(PickUp.currencyStorage.items.Count - paid.Sum());
        }
        Assert.Equal([1, 2, 3, 4], paid);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void All_is_paid_for_a_carpet_though_the_player_leaves_or_quits_before_the_last_note(bool quits)
    {
        Enter();
        // The first factor counts the notes, the second is what one note is worth.
        int price = LaundryRemoteConfig.Current.moneyCountPerRepairCarpet * LaundryRemoteConfig.Current.carpetMoneyValue;
        int before = IdleInventory.TotalCarpetMoney;
        PickUp.DropMoneys(CarpetCustomerType.Repair);
        World.Run(0.5f); // some notes are still to come
        if (quits)
        {
            Restart();
            World.WaitUntil(() => IdleInventory.Instance, 20);
            // After a restart the whole price has to be on the account already, with nothing left
            // to collect.
            Assert.Equal(before + price, IdleInventory.TotalCarpetMoney);
            return;
        }
        LeaveAndReturn();
        World.RunUntilPaid();
        // Whoever only left the shop may find the money partly on the account and partly at the
        // desk, so both are added up.
        Assert.Equal(before + price, IdleInventory.TotalCarpetMoney + PickUp.currencyStorage.totalMoneyInside);
    }

    [Fact]
    public void Carpets_are_taken_in_only_while_the_player_stands_at_the_counter()
    {
        Enter();
        var aside = Brain.Position;
        CarpetCustomerController.Instance.StartSpawning();
        WaitForCustomer();
        // A customer is waiting by now, so it is only the missing player that keeps the count at
        // zero.
        World.AssertStays(() => CountTakenIn() == 0, 3);
        // The second round shows that one visit serves one customer and that the counter stops
        // again once the player is gone.
        for (int taken = 1; taken <= 2; taken++)
        {
            GameManager.Instance.playerMovement.agent.PlaceAt(Checkout.scalerZone.Position);
            World.WaitUntil(() => CountTakenIn() == taken, 5);
            GameManager.Instance.playerMovement.agent.PlaceAt(aside);
            World.Step(5);
            WaitForCustomer();
            World.AssertStays(() => CountTakenIn() == taken, 3);
        }
    }

    [Fact]
    public void A_curtain_says_what_to_buy_first_until_its_own_room_is_for_sale()
    {
        EnterAfterTutorial();
        GameManager.Instance.arrowLooker.Object.Active = false;
        Assert.False(FindAdvice().IsNeedless);
        CurrentScene.Unlock(Buildings.VipArea, Buildings.BugRoom, Buildings.RepairRoom, Buildings.CarpetSelfService);
        World.WaitUntil(() => FindAdvice().IsNeedless, 10);

        // Looked up by its title on each call, so the test does not depend on the sign staying the
        // same object.
        static ZoneName FindAdvice() => ZoneName.AllShown.Find(static name => name.title == "Next room")!;
    }

    [Fact]
    public void Whoever_has_nothing_to_clean_is_led_to_the_counter_if_somebody_waits_there()
    {
        EnterAfterTutorial();
        EasyTutorial.Instance.tutorialArrowController.StopActiveTutorial();
        CarpetCustomerController.Instance.StartSpawning();
        var (arrow, agent, aside) = (GameManager.Instance.arrowLooker, GameManager.Instance.playerMovement.agent, Brain.Position);
        // The second visit checks that the arrow comes back for the next customer after it went
        // out at the counter.
        for (int visit = 0; visit < 2; visit++)
        {
            agent.PlaceAt(aside);
            WaitForCustomer();
            World.WaitUntil(() => arrow.target == Checkout.scalerZone.Object, 10);
            agent.PlaceAt(Checkout.scalerZone.Position);
            World.WaitUntil(() => !arrow.Object.Active, 1);
        }
    }

    [Fact]
    public void Whoever_can_carry_no_more_is_led_to_where_his_carpet_belongs()
    {
        EnterAfterTutorial();
        var (station, counter) = (OpenStation(), Checkout.checkOutInputStorage.checkOutOutputStorage);
        EasyTutorial.Instance.tutorialArrowController.StopActiveTutorial();
        // Two carpets are on offer, but the last assertion expects only one in his arms: that is
        // his limit here.
        for (int i = 0; i < 2; i++) counter.TryAdd(Pool.Take(Pieces.DirtyCarpets[0]), 0);
        GameManager.Instance.playerMovement.agent.PlaceAt(counter.trigger!.Position);
        World.WaitUntil(() => GameManager.Instance.arrowLooker.target == station.inputStorage.Object, 3);
        World.WaitUntil(() => Load.maxMarker!.Active, 1);
        Assert.Equal(1, Load.allResItems.Count);
    }

    [Fact]
    public void Whoever_has_laid_one_carpet_down_is_led_to_the_next_free_place_with_the_other()
    {
        EnterAfterTutorial();
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.CarpetArea2);
        var counter = Checkout.checkOutInputStorage.checkOutOutputStorage;
        EasyTutorial.Instance.tutorialArrowController.StopActiveTutorial();
        // Three carpets for a load of two, so that his arms are full whatever he takes.
        for (int i = 0; i < 3; i++) counter.TryAdd(Pool.Take(Pieces.DirtyCarpets[0]), 0);
        GameManager.Instance.playerMovement.agent.PlaceAt(counter.trigger!.Position);
        var places = Array.ConvertAll([Buildings.CarpetArea1, Buildings.CarpetArea2], static area => FindBuilding<CarpetArea>(area).inputStorage);
        var arrow = GameManager.Instance.arrowLooker;
        World.WaitUntil(() => Load.allResItems.Count == 2 && Array.Exists(places, place => place.Object == arrow.target), 5);
        // Either place may be the arrow's first goal, so the two are put in the order in which it
        // names them.
        var (first, second) = places[0].Object == arrow.target ? (places[0], places[1]) : (places[1], places[0]);
        GameManager.Instance.playerMovement.agent.PlaceAt(first.trigger!.Position);
        World.WaitUntil(() => Load.allResItems.Count == 1 && arrow.target == second.Object, 3);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_cashier_takes_carpets_in_from_the_day_on_which_he_was_hired(bool isNextDay)
    {
        Enter();
        Checkout.OnCashierBought(popFx: false);
        if (isNextDay)
        {
            // He is not hired again after the restart, so carpets are taken in only if the
            // purchase was saved.
            Restart();
            Arrive();
        }
        CarpetCustomerController.Instance.StartSpawning();
        // The player never goes to the counter here. The second carpet shows that the cashier goes
        // on after the first.
        World.WaitUntil(() => CountTakenIn() == 2, 30);
    }

    [Fact]
    public void What_the_configuration_sells_for_ads_wants_that_the_player_stops_there_for_each_of_them()
    {
        Start();
        WaitForConfiguration();
        // A price of 2 in rewarded ads, which the sign shows as "0/2". It has to be set before the
        // player arrives.
        LaundryRemoteConfig.Current.buildings[Buildings.CarpetArea1.id] =
            new() { [IdleRemotePropertyType.Buy] = new() { [1] = new() { Cost = 2, CostType = CostType.Rewarded } } };
        Arrive();
        AdsManager.isSkippingRewardedAd = true;
        int spent = 0;
        // Adds up whatever is spent, because a place bought with ads must cost no money.
        IdleInventory.onSpent += (_, amount) => spent += amount;
        var (station, aside) = (FindBuilding<CarpetArea>(Buildings.CarpetArea1), Brain.Position);
        var sign = station.dropZone!;
        Assert.Equal("0/2", sign.zoneUI.rewardText!.Text);

        WalkUntil(sign.Position, () => sign.zoneUI.rewardText.Text == "1/2", 20);
        // Staying on the sign must not bring the second ad. He has to step off and come back for
        // it.
        World.AssertStays(() => !station.IsUnlocked, 3);
        GameManager.Instance.playerMovement.agent.PlaceAt(aside);
        World.Step(5);
        WalkUntil(sign.Position, () => station.IsUnlocked, 20);
        Assert.Equal(0, spent);
    }

    /// <summary>
    /// Reads the counter's output side, so a carpet counts once it has passed the counter and not
    /// while its customer still waits.
    /// </summary>
    static int CountTakenIn() => Checkout.checkOutInputStorage.checkOutOutputStorage.items.Count;

    void WaitForCustomer() => World.WaitUntil(() => CarpetCustomerController.Instance.carpetCustomerRoad.checkoutPoint.hasCustomerArrived, 20);
}
