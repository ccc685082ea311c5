using System.Globalization;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace Quenvar.Tests;

public sealed class CarWashShopTests() : BusinessRun(SceneType.Carwash)
{
    /// <summary>The store agrees to everything.</summary>
    static readonly string GenerousStoreSettings =
        $$"""{ "services": { "store": { "answers": [{{string.Join(", ", Enumerable.Repeat("\"done\"", 9))}}] } } }""";

    static CarwashPlayerBrain Brain => SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>();
    static RewardedHandler Handler => CarWashSceneController.Current.RewardedHandler;
    static int Money => IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.CarWashMoney);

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
        Arrive();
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

        void Check(PriceButtonParts price, UiText? money = null, UiText? diamonds = null, UiText? tickets = null, int cost = 0)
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

    [Fact]
    public void A_drone_that_is_bought_as_it_is_about_to_leave_stays()
    {
        Enter(GenerousStoreSettings);
        var boost = Handler.droneRewarded;
        boost.ActivateEffect();
        World.Run(5);
        Assert.True(boost.drone.Object.Active);
        boost.FinishEffect();
        Buy("drone");
        World.Run(5);
        Assert.True(boost.drone.Object.Active);
    }

    void Buy(string offerKey)
    {
        var card = Scenes.FindAll<StoreCard>(includesInactive: true).Single(card => card.offerPrize.offerKey == offerKey);
        SceneController.Instance.InAppPurchaseShop.Open();
        World.Run(1);
        card.price.Button.Control.onClick.Raise();
        World.Run(1);
    }
}
