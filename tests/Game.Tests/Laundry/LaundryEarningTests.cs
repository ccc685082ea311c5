using _Game.Scripts.WorkerSpeedBoostSystem;
using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.Tests;

/// <summary>What the player gets beside his customers' money.</summary>
public sealed class LaundryEarningTests : GameRun
{
    const int NoteValue = 5;

    static GetAllMoneyOffer CollectAll => Scenes.FindFirst<GetAllMoneyOffer>()!;

    [Fact]
    public void All_money_of_a_room_can_be_collected_at_once_when_there_is_enough_of_it()
    {
        StartAndWalk();
        int enough = GetAllMoneyOffer.CalculateActivationCount();
        LayMoney(enough - NoteValue);
        World.AssertStays(() => !CollectAll.container.Active, 8);
        LayMoney(NoteValue);
        World.WaitUntil(() => CollectAll.container.Active, 8);
    }

    [Fact]
    public void Money_that_is_collected_at_once_is_paid_once_and_the_offer_comes_again()
    {
        StartAndWalk();
        WornBonus.Total.extraIncome = 100;
        int enough = GetAllMoneyOffer.CalculateActivationCount();
        LayMoney(enough);
        World.WaitUntil(() => CollectAll.container.Active, 8);
        CollectAll.RealizeCollectedMoney();
        World.RunUntilPaid();
        Assert.Equal((2 * enough, 0, false), (IdleInventory.TotalMoney, CollectAll.cStorages[0].totalMoneyInside, CollectAll.container.Active));
        LayMoney(enough);
        World.WaitUntil(() => CollectAll.container.Active, 8);
    }

    [Fact]
    public void Nobody_is_asked_to_pay_for_money_that_he_has_just_taken_himself()
    {
        StartAndWalk();
        LayMoney(GetAllMoneyOffer.CalculateActivationCount());
        World.WaitUntil(() => CollectAll.container.Active, 8);
        var pile = CollectAll.cStorages[0];
        pile.StartRoutine(pile.TakeAllMoneyQuietly());
        World.WaitUntil(() => pile.totalMoneyInside == 0, 2);
        Press(Scenes.FindByName("CollectAll")!.Find<UiButton>()!);
        Assert.All(Scenes.FindAll<RewardPopupZone>(includesInactive: true), static zone => Assert.Equal(Popup.State.Hidden, zone.popup.state));
    }

    [Fact]
    public void All_money_stays_where_it_is_while_a_tutorial_leads_to_it()
    {
        StartAndWalk();
        LayMoney(GetAllMoneyOffer.CalculateActivationCount());
        World.WaitUntil(() => CollectAll.container.Active, 8);
        EasyTutorial.Instance.StartTutorialTarget(0);
        World.WaitUntil(() => !CollectAll.container.Active, 6);
    }

    [Theory]
    [InlineData(1, 10, 100, 1000)]
    [InlineData(2, 21, 200, 2000)]
    [InlineData(3, 32, 300, 3000)]
    [InlineData(4, 43, 400, 4000)]
    public void Vips_and_money_bags_bring_what_the_configuration_says_for_a_level(int level, int tip, int bag, int enoughToCollect)
    {
        StartInLaundry();
        var configs = LaundryRemoteConfig.Current;
        (configs.vipEarnValueLevel1, configs.vipEarnValueLevel2, configs.vipEarnValueLevel3, configs.vipEarnValueLevel4) = (10, 21, 32, 43);
        (configs.moneyBagEarnValueLevel1, configs.moneyBagEarnValueLevel2, configs.moneyBagEarnValueLevel3, configs.moneyBagEarnValueLevel4) =
            (100, 200, 300, 400);
        (configs.getAllMoneyActivationCountLevel1, configs.getAllMoneyActivationCountLevel2, configs.getAllMoneyActivationCountLevel3,
            configs.getAllMoneyActivationCountLevel4) = (1000, 2000, 3000, 4000);
        PersistManager.Instance.GameLevel = level;

        var vips = Scenes.FindFirst<VipCustomers>()!;
        vips.SpawnRandomVipCustomer();
        var offer = Scenes.FindFirst<LaundryVipCustomerBrain>()!.rewardPopupZone;
        Assert.Equal($"+${tip}", offer.detailText.Text);
        offer.onRewardComplete.Raise();
        LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.MoneyBag);
        World.RunUntilPaid();
        Assert.Equal((tip, bag, enoughToCollect),
            (vips.currencyStorage.totalMoneyInside, IdleInventory.TotalMoney, GetAllMoneyOffer.CalculateActivationCount()));
    }

    [Fact]
    public void Money_diamonds_and_tickets_of_a_prize_arrive_as_the_configuration_has_them()
    {
        StartAndWalk();
        LaundryRemoteConfig.Current.shopOffers["test"] = new() { OfferValueType = OfferValueType.Bundle, Value = 99, Bundle = new() { diamond = 9 } };
        Grant(new() { offerKey = "test", laundryMoney = 500, diamonds = 7, tickets = 2 });
        World.RunUntilPaid();
        Assert.Equal((500, 9, 2), Purse);
    }

    [Fact]
    public void A_prize_is_given_whole_though_a_part_of_it_is_unknown()
    {
        StartAndWalk();
        World.ExpectError("Giving the pet none such");
        Grant(new() { hasPet = true, petId = "none such", laundryMoney = 500, isAddingWorker = true });
        World.RunUntilPaid();
        Assert.Equal((500, 2), (IdleInventory.TotalMoney, Scenes.FindAll<LaundryWorkerBrain>().Count));
    }

    [Fact]
    public void Workers_of_a_prize_make_nobody_else_dearer()
    {
        StartAndWalk();
        var team = IdleInventory.GetCharacterShopItem(Characters.DirtyClothesCarrier)!;
        int price = team.Price;
        Grant(new() { isAddingWorker = true });
        Assert.Equal(price, team.Price);
    }

    [Fact]
    public void Workers_of_a_prize_are_still_there_and_quick_after_a_restart()
    {
        StartAndWalk();
        Grant(new() { isAddingWorker = true, isBoostingWorker = true });
        RestartAndWalk();
        Assert.Equal((2, 1), (Scenes.FindAll<LaundryWorkerBrain>().Count, AdditionalWorkerHandler.PurchaseCount));
        Assert.All(Scenes.FindAll<LaundryWorkerBrain>(), static worker => Assert.True(((IHasWorkerBoost)worker).IsSpeedBoostApplied));
    }

    static void LayMoney(int money)
    {
        var pile = CollectAll.cStorages[0];
        pile.StartRoutine(pile.GenerateItems(Pieces.MoneyNote, pile.Object, money / NoteValue, ProduceMethod.JumpOut, 0.3f, NoteValue));
    }

    static void Grant(OfferPrize prize)
    {
        prize.SetConfigs();
        prize.GrantPrize(default);
    }
}
