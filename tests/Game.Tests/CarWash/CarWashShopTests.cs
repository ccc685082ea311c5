using System.Globalization;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace Quenvar.Tests;

public sealed class CarWashShopTests : CarWashRun
{
    static bool IsOneWorkerOfEachKindHired => Array.TrueForAll(
        Staff.workerContainers, kind => Staff.CarwashWorkerHireHandler.GetHiredWorkerCount(kind.workerKey) == 1);

    [Fact]
    public void All_that_the_car_wash_shop_sells_works_at_once_and_after_a_restart()
    {
        Enter(GenerousStore);
        float speed = Brain.ForwardSpeed;
        Buy("starter_pack");
        World.RunUntilPaid();
        Assert.Equal((500, 3), (Money, IdleInventory.TotalTicket));
        Assert.False(((CarwashIAPShop)SceneController.Instance.InAppPurchaseShop).IsOpen); // one sees what one has bought
        foreach (string key in new[] { "auto_gang", "drone", "potion_pack_1", "booster_card_pack" }) Buy(key);
        World.Run(20); // the camera shows one after the other
        Assert.All(Scenes.FindAll<CarWashWorker>(), static worker => Assert.True(worker.navmeshAgent.Speed > 0, worker.Name));
        Check();
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Check();
        float left = Boosts.consumablePotion.LeftTime;
        Assert.InRange(left, 60, 175);
        Restart();
        Arrive();
        Check();
        Assert.InRange(Boosts.consumablePotion.LeftTime, left - 10, left);

        void Check()
        {
            WaitForDoors();
            Assert.All(Scenes.FindAll<CarBarrier>(), barrier => Assert.True(barrier.IsWorkerPresent));
            Assert.True(IsOneWorkerOfEachKindHired);
            Assert.True(Boosts.droneRewarded.drone.Object.Active);
            Assert.Equal(speed * 1.5f, Brain.ForwardSpeed, 0.01f);
            var cards = Scenes.FindFirst<BoosterCardPack>()!;
            Assert.Equal((1, 1), (cards.ownedPotionCount, cards.ownedDoubleIncomeCount));
        }
    }

    [Fact]
    public void Cards_of_the_car_wash_shop_give_what_they_say()
    {
        Enter(GenerousStore);
        const float boughtSeconds = 90 + 240 + 300;
        Boosts.potionRewarded.ActivateEffect(); // one that was found, whose rest isn't lost
        Buy("potion_pack_2");
        Buy("potion_pack_3");
        Assert.InRange(Boosts.consumablePotion.LeftTime, boughtSeconds - 10, boughtSeconds);
        Boosts.consumablePotion.SetEffectDuration(2);
        World.WaitUntil(() => !Brain.IsPotionActive, 3);
        Assert.False(Boosts.potionRewarded.IsBlocked); // from now on others can be found again
        SceneController.Instance.InAppPurchaseShop.Open();
        foreach (var card in Scenes.FindAll<TicketCard>(includesInactive: true)) Check(card.price, tickets: card.givenTicketText);
        foreach (var card in Scenes.FindAll<DiamondCard>(includesInactive: true)) Check(card.price, diamonds: card.givenDiamondText);
        var moneyCards = Scenes.FindAll<MoneyCard>(includesInactive: true);
        IdleInventory.SpendMoney(IdleInventory.TotalDiamond, Currencies.Diamond);
        foreach (var card in moneyCards) Check(card.price); // nobody gets into debt
        IdleInventory.EarnMoney(100, Currencies.Diamond);
        foreach (var card in moneyCards) Check(card.price, money: card.givenMoneyText, cost: card.diamondCostAmount);
        var box = Scenes.FindFirst<PremiumPackTwoCard>(includesInactive: true)!;
        Assert.True(box.noAdsTransform.Active);
        Check(box.price, box.givenMoneyText, box.givenDiamondText, box.givenTicketText);
        Assert.True(AdsManager.Instance.IsAdsOff);
        SceneController.Instance.InAppPurchaseShop.Open();
        Assert.Equal((false, box.offerPrize.basicProductContainer), (box.noAdsTransform.Active, box.ProductIdContainer)); // the cheaper one

        void Check(PriceButtonParts price, UiText? money = null, UiText? diamonds = null, UiText? tickets = null, int cost = 0)
        {
            var before = (Money, IdleInventory.TotalDiamond, IdleInventory.TotalTicket);
            Press(price.Button.Control);
            World.RunUntilPaid();
            Assert.Equal((before.Money + Number(money), before.TotalDiamond + Number(diamonds) - cost, before.TotalTicket + Number(tickets)),
                (Money, IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
        }

        static int Number(UiText? text) => text ? int.Parse(text.Text, CultureInfo.InvariantCulture) : 0;
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void What_a_slow_store_sells_for_the_car_wash_is_given_though_the_player_has_left(bool leaves, bool quits)
    {
        Enter(GenerousStore);
        const float answerSeconds = 30;
        Settings.Current.Services.Store.DelaySeconds = answerSeconds;
        string[] offers = ["potion_pack_1", "booster_card_pack", "auto_gang"];
        foreach (string key in offers)
        {
            Buy(key);
            World.Run(10); // until the shop waits for its answer no longer
        }
        SceneController.Instance.InAppPurchaseShop.Close();
        if (leaves) Visit(SceneType.SceneSelection);
        World.Run(answerSeconds + 5);
        if (quits) Restart();
        if (leaves) Arrive();
        World.WaitUntil(() => IsOneWorkerOfEachKindHired, 5);
        Assert.InRange(Boosts.consumablePotion.LeftTime, 100, 180);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        WaitForDoors();
        Assert.Equal(1, Scenes.FindFirst<BoosterCardPack>()!.ownedPotionCount);
    }

    [Fact]
    public void Whoever_leaves_while_he_is_shown_the_workers_of_the_starter_pack_has_them_all()
    {
        Enter(GenerousStore);
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarRepairSection, Buildings.ToiletSection);
        World.WaitUntil(() => Scenes.FindAll<CarBarrier>().Count == 3, 10);
        Buy("starter_pack");
        Assert.Contains(Scenes.FindAll<CarBarrier>(), barrier => !barrier.IsWorkerPresent);
        LeaveAtOnceAndReturn();
        Assert.All(Scenes.FindAll<CarBarrier>(), barrier => Assert.True(barrier.IsWorkerPresent));
    }

    [Fact]
    public void Offers_of_the_car_wash_are_made_and_kept_there_and_nowhere_else()
    {
        Enter(GenerousStore);
        var proposer = GameManager.Instance.laundryPurchaseProposer;
        proposer.ForceShowingProposal("potion_pack_1", "zone");
        World.RunUntilWindowsRest();
        Press(Scenes.FindFirst<CarwashProposalSetter>()!.carwashProposals[0].proposalPopup.buyButton);
        World.WaitUntil(() => !proposer.IsShowingProposal, 2);
        Assert.InRange(Boosts.consumablePotion.LeftTime, 170, 180);
        Visit(SceneType.SceneSelection);
        proposer.ForceShowingProposal("potion_pack_2", "zone");
        World.AssertStays(() => !proposer.IsShowingProposal, 1);
    }

    [Fact]
    public void The_car_wash_makes_one_offer_by_itself_and_the_next_much_later()
    {
        Enter(frameSeconds: LongFrameSeconds);
        var proposer = GameManager.Instance.laundryPurchaseProposer;
        World.WaitUntil(() => proposer.IsShowingProposal, 600);
        Assert.Same(proposer.CarwashMiddlewarePopup, proposer.ProposalPopup);
        proposer.ProposalPopup!.CloseProposal();
        World.WaitUntil(() => !proposer.IsShowingProposal, 2);
        World.AssertStays(() => !proposer.IsBusy, 30);
    }

    [Fact]
    public void A_pack_that_was_pressed_while_the_store_sold_another_is_given_once_when_it_is_bought()
    {
        Enter(GenerousStore);
        Settings.Current.Services.Store.DelaySeconds = 3;
        Buy("potion_pack_1");
        Buy("starter_pack");
        World.Run(5);
        Assert.Equal(0, Money);
        var proposer = GameManager.Instance.laundryPurchaseProposer;
        SceneController.Instance.InAppPurchaseShop.Close();
        World.RunUntilWindowsRest();
        proposer.ForceShowingProposal("starter_pack", "zone");
        World.RunUntilWindowsRest();
        Press(Scenes.FindFirst<CarwashProposalSetter>()!.carwashProposals[0].proposalPopup.buyButton);
        World.WaitUntil(() => !proposer.IsShowingProposal, 5);
        World.RunUntilPaid();
        Assert.Equal((500, 3), (Money, IdleInventory.TotalTicket));
    }

    [Theory]
    [InlineData("offered")]
    [InlineData("at work")]
    [InlineData("about to leave")]
    public void A_drone_that_is_bought_while_another_is_there_stays_and_is_the_only_one(string state)
    {
        Enter(GenerousStore);
        var boost = Boosts.droneRewarded;
        boost.RewardedContainer.inactiveZoneDuration = 2;
        if (state == "offered") boost.RevealZone();
        else boost.ActivateEffect();
        World.Run(5); // by then it is at work
        Assert.True(boost.drone.Object.Active);
        if (state == "about to leave") boost.FinishEffect();
        Buy("drone");
        boost.countdown.SecondsLeft = 2;
        World.AssertStays(() => boost.drone.Object.Active && !boost.IsZoneActive, 5);
        Assert.Empty(Scenes.FindAll<RewardedTimer>());
        var spot = FindMoneySpot(CarWashSaveKeys.WashBarrier);
        spot.AddMoneyOnInstant(10);
        World.WaitUntil(() => !spot.HasMoney, 20);
    }

    [Fact]
    public void The_starter_pack_also_hires_somebody_who_offers_himself_just_then()
    {
        Enter(GenerousStore);
        CurrentScene.Unlock(Buildings.CarWashingService1);
        ActivityTracker.Current.Save(CarWashSaveKeys.WashBarrier, LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        WaitForDoors();
        var barrier = Scenes.FindAll<CarBarrier>().Single(barrier => barrier.uniqueID == CarWashSaveKeys.WashBarrier);
        Assert.True(barrier.barrierWorkerOfferZone.IsOpen);
        Buy("starter_pack");
        World.WaitUntil(() => barrier.IsWorkerPresent, 10);
        Assert.False(barrier.barrierWorkerOfferZone.IsOpen);
    }

    [Fact]
    public void Whoever_lacks_tickets_finds_them_before_him_in_the_shop_and_gets_out_of_it_again()
    {
        Enter(GenerousStore);
        var shop = (CarwashIAPShop)SceneController.Instance.InAppPurchaseShop;
        var bag = Boosts.moneybagRewarded;
        bag.ZoneRevealer.RevealZone();
        bag.OpenPopup();
        World.RunUntilWindowsRest();
        Press(bag.RewardedPopup.offerButtons.ticketButton);
        World.Run(2); // the shop opens and moves there
        Settings.Current.Services.Store.DelaySeconds = 3;
        World.Tap(Scenes.FindFirst<TicketCard>()!.price.Button.Control.Rect.ScreenCentre);
        World.Run(1);
        Press(shop.closeButton);
        World.Press(Key.Escape);
        Assert.True(shop.IsOpen); // while the store is asked
        World.WaitUntil(() => IdleInventory.TotalTicket > 0, 10);
        World.Press(Key.Escape);
        World.WaitUntil(() => !shop.canvasGroup.Object.Active, 1);
        shop.Open();
        World.RunUntilWindowsRest();
        Press(shop.closeButton);
        World.WaitUntil(() => !shop.canvasGroup.Object.Active, 1);
        shop.Open();
        Visit(SceneType.SceneSelection);
        Assert.False(Ui.HasWindow);
        AssertCanWalk();
    }

    /// <summary>Owners may show a window without its usual entrance.</summary>
    [Fact]
    public void Windows_that_are_there_at_once_can_be_used_and_closed_like_others()
    {
        Enter();
        var shop = (CarwashIAPShop)SceneController.Instance.InAppPurchaseShop;
        var (upgrades, offer) = (CarWashSceneController.Current.PlayerUpgradeController.playerUpgradePopup, Boosts.potionRewarded.RewardedPopup);
        foreach (var (popup, group, part) in new (Popup, UiGroup, SceneObject)[]
        {
            (shop, shop.canvasGroup, Scenes.FindFirst<TicketCard>(includesInactive: true)!.Object),
            (upgrades, upgrades.canvasGroup, upgrades.carwashUpgradeRects[0].Object),
            (offer, offer.canvasGroup, offer.popupRect.Object),
        })
        {
            popup.SetOpen();
            Assert.Equal((true, 1, 1), (part.IsActiveInScene, part.LocalScale.X, group.Alpha));
            World.Press(Key.Escape);
            World.WaitUntil(() => !group.Object.IsActiveInScene, 1);
            popup.SetOpen();
            popup.SetClose();
            World.Step();
            Assert.False(group.Object.IsActiveInScene || popup.IsOpen || Ui.HasWindow);
        }
    }

    void Buy(string offerKey)
    {
        var card = Scenes.FindAll<StoreCard>(includesInactive: true).Single(card => card.offerPrize.offerKey == offerKey);
        SceneController.Instance.InAppPurchaseShop.Open();
        World.RunUntilWindowsRest();
        Press(card.price.Button.Control);
        World.RunUntilWindowsRest();
    }
}
