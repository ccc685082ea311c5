using System.Globalization;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>What helps for a while in the car wash, and what its shop sells.</summary>
public sealed class CarWashBoostTests() : BusinessRun(SceneType.Carwash)
{
    /// <summary>The store agrees to everything.</summary>
    static readonly string GenerousStoreSettings =
        $$"""{ "services": { "store": { "answers": [{{string.Join(", ", Enumerable.Repeat("\"done\"", 9))}}] } } }""";

    static CarwashPlayerBrain Brain => SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>();
    static RewardedHandler Handler => CarWashSceneController.Current.RewardedHandler;
    static int Money => IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.CarwashMoney);

    [Fact]
    public void Boosts_come_after_their_buildings_and_later_at_most_two_at_once()
    {
        Enter(frameSeconds: 1 / 20f);
        BuildingItem[] bought =
        [
            Buildings.CarWashingService1, Buildings.CarWashingService2,
            Buildings.CarRepairSection, Buildings.AutoWashingSection, Buildings.ToiletSection,
        ];
        foreach (var item in bought) CurrentScene.Unlock(item);
        var seen = new HashSet<CarwashRewarded>();
        var boosts = Scenes.FindAll<CarwashRewarded>();
        Assert.True(World.RunUntil(() => CountSeen() == 4, 200)); // the first time they don't wait for each other
        Assert.True(World.RunUntil(() => !boosts.Exists(boost => boost.IsZoneActive), 200));
        seen.Clear();
        int mostActive = 0;
        Assert.True(World.RunUntil(() =>
        {
            mostActive = Math.Max(mostActive, boosts.Count(boost => boost.IsZoneActive));
            return CountSeen() == 4;
        }, 800));
        Assert.Equal(2, mostActive);

        int CountSeen()
        {
            seen.UnionWith(boosts.Where(boost => boost.IsZoneActive));
            return seen.Count;
        }
    }

    [Fact]
    public void A_boost_that_was_shown_before_its_building_was_bought_comes_again()
    {
        Enter(frameSeconds: 1 / 20f);
        var potion = Handler.potionRewarded;
        potion.ZoneRevealer.RevealZone();
        CurrentScene.Unlock(Buildings.CarWashingService2);
        World.Run(1);
        Claim(potion);
        World.Run(1);
        Assert.False(potion.IsZoneActive);
        Assert.True(World.RunUntil(() => potion.IsZoneActive, 400));
    }

    [Fact]
    public void Whoever_leaves_while_a_money_bag_bursts_gets_all_of_it_in_car_wash_money()
    {
        Enter();
        var bag = Handler.moneybagRewarded;
        bag.RevealZone();
        int before = Money;
        Claim(bag);
        World.Run(1.2f);
        Visit(SceneType.SceneSelection);
        World.Run(1);
        Assert.Equal(before + bag.RewardValue, Money);
    }

    [Fact]
    public void The_drone_empties_money_spots_and_tips_add_to_each_payment()
    {
        Enter(GenerousStoreSettings);
        var spots = CarWashSceneController.Current.CarwashReferenceContainer.CurrencyStorages;
        var spot = spots.First(spot => spot.IsActivated);
        Handler.doubleIncomeRewarded.RevealZone();
        Claim(Handler.doubleIncomeRewarded);
        World.Run(1);
        int lying = spot.moneyAmount;
        for (int i = 0; i < 3; i++) spot.AddMoney(spot.Object, 4);
        World.Run(3);
        Assert.Equal(lying + 3 * (4 + 2), spot.moneyAmount);
        Handler.droneRewarded.RevealZone();
        Claim(Handler.droneRewarded);
        int before = Money + spots.Sum(each => each.moneyAmount);
        Assert.True(World.RunUntil(() => Array.TrueForAll(spots, each => !each.HasMoney), 60));
        World.Run(1);
        Assert.Equal(before, Money);
        Handler.droneRewarded.RevealZone();
        Assert.False(Handler.droneRewarded.IsZoneActive); // nobody shall pay for what works already
        Handler.droneRewarded.FinishEffect();
        Buy("drone");
        World.Run(5);
        Assert.True(Handler.droneRewarded.drone.Object.Active); // it was about to leave
    }

    [Fact]
    public void Tips_end_also_at_a_barrier_that_opened_meanwhile()
    {
        Enter(GenerousStoreSettings);
        Handler.doubleIncomeRewarded.RevealZone();
        Claim(Handler.doubleIncomeRewarded);
        World.Run(1);
        CurrentScene.Unlock(Buildings.CarRepairSection);
        World.Run(5);
        Assert.Contains(Scenes.FindAll<DoubleIncomeStar>(), star => star.FindInParents<CurrencyStorage>()!.keepKey == "repair_barrier");
        Handler.doubleIncomeRewarded.FinishEffect();
        World.Run(2);
        Assert.Empty(Scenes.FindAll<DoubleIncomeStar>());
    }

    [Fact]
    public void All_that_the_car_wash_shop_sells_works_at_once_and_after_a_restart()
    {
        Enter(GenerousStoreSettings);
        float speed = Brain.ForwardSpeed;
        foreach (string key in new[] { "starter_pack", "auto_gang", "drone", "potion_pack_1", "booster_card_pack" }) Buy(key);
        World.Run(20);
        Check();
        Visit(SceneType.SceneSelection);
        Visit(SceneType.Carwash);
        Check();
        float left = Handler.consumablePotion.LeftTime;
        Assert.InRange(left, 60, 175);
        Restart();
        WaitAndVisit(SceneType.Carwash);
        World.Run(1);
        Check();
        Assert.InRange(Handler.consumablePotion.LeftTime, left - 10, left);

        void Check()
        {
            World.Run(1);
            Assert.All(Scenes.FindAll<CarBarrier>(), barrier => Assert.True(barrier.IsWorkerPresent));
            var staff = CarWashSceneController.Current.CarWashWorkerManager;
            Assert.All(staff.workerContainers, kind => Assert.Equal(1, staff.CarwashWorkerHireHandler.GetHiredWorkerCount(kind.workerKey)));
            Assert.True(Handler.droneRewarded.drone.Object.Active);
            Assert.Equal(speed * 1.5f, Brain.ForwardSpeed, 0.01f);
            var cards = Scenes.FindFirst<BoosterCardPack>()!;
            Assert.Equal((1, 1), (cards.ownedPotionCount, cards.ownedDoubleIncomeCount));
        }
    }

    [Fact]
    public void Cards_of_the_car_wash_shop_give_what_they_say()
    {
        Enter(GenerousStoreSettings);
        Buy("potion_pack_2");
        Buy("potion_pack_3");
        Assert.InRange(Handler.consumablePotion.LeftTime, 240 + 300 - 10, 240 + 300);
        SceneController.Instance.InAppPurchaseShop.Open();
        foreach (var card in Scenes.FindAll<TicketCard>(includesInactive: true)) Check(card.price, tickets: card.givenTicketText);
        foreach (var card in Scenes.FindAll<DiamondCard>(includesInactive: true)) Check(card.price, diamonds: card.givenDiamondText);
        IdleInventory.EarnMoney(100, Currencies.Diamond);
        foreach (var card in Scenes.FindAll<MoneyCard>(includesInactive: true))
            Check(card.price, money: card.givenMoneyText, cost: card.diamondCostAmount);
        var box = Scenes.FindFirst<PremiumPackTwoCard>(includesInactive: true)!;
        Check(box.price, box.givenMoneyText, box.givenDiamondText, box.givenTicketText);
        Assert.True(AdsManager.Instance.IsAdsOff);

        void Check(PriceParts price, UiText? money = null, UiText? diamonds = null, UiText? tickets = null, int cost = 0)
        {
            var before = (Money, IdleInventory.TotalDiamond, IdleInventory.TotalTicket);
            price.Button.Control.onClick.Raise();
            World.Run(4);
            Assert.Equal((before.Money + Number(money), before.TotalDiamond + Number(diamonds) - cost, before.TotalTicket + Number(tickets)),
                (Money, IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
        }

        static int Number(UiText? text) => text ? int.Parse(text.Text, CultureInfo.InvariantCulture) : 0;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_slow_store_sells_for_the_car_wash_is_given_though_the_player_has_left(bool leaves)
    {
        Enter(GenerousStoreSettings);
        Settings.Current.Services.Store.DelaySeconds = 30;
        string[] offers = ["potion_pack_1", "booster_card_pack", "auto_gang"];
        foreach (string key in offers)
        {
            Buy(key);
            World.Run(10);
        }
        SceneController.Instance.InAppPurchaseShop.Close();
        if (leaves) Visit(SceneType.SceneSelection);
        World.Run(35);
        if (leaves) Visit(SceneType.Carwash);
        World.Run(5);
        Assert.InRange(Handler.consumablePotion.LeftTime, 100, 180);
        Assert.Equal(1, Scenes.FindFirst<BoosterCardPack>()!.ownedPotionCount);
        var staff = CarWashSceneController.Current.CarWashWorkerManager;
        Assert.All(staff.workerContainers, kind => Assert.Equal(1, staff.CarwashWorkerHireHandler.GetHiredWorkerCount(kind.workerKey)));
    }

    [Fact]
    public void Offers_of_the_car_wash_are_made_and_kept_there_and_nowhere_else()
    {
        Enter(GenerousStoreSettings);
        var proposer = GameManager.Instance.laundryPurchaseProposer;
        proposer.ForceShowingProposal("potion_pack_1", "zone");
        World.Run(1);
        Scenes.FindFirst<CarwashProposalSetter>()!.carwashProposals[0].proposalPopup.buyButton.onClick.Raise();
        World.Run(2);
        Assert.False(proposer.IsShowingProposal);
        Assert.InRange(Handler.consumablePotion.LeftTime, 170, 180);
        Visit(SceneType.SceneSelection);
        proposer.ForceShowingProposal("potion_pack_2", "zone");
        World.Run(1);
        Assert.False(proposer.IsShowingProposal);
    }

    void Buy(string offerKey)
    {
        var card = Scenes.FindAll<StoreCard>(includesInactive: true).Single(card => card.offerPrize.offerKey == offerKey);
        SceneController.Instance.InAppPurchaseShop.Open();
        World.Run(1);
        card.price.Button.Control.onClick.Raise();
        World.Run(1);
    }

    void Claim(CarwashRewarded boost)
    {
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        boost.OpenPopup();
        World.Run(0.5f);
        boost.RewardedPopup.payment.ticketButton.onClick.Raise();
    }
}
