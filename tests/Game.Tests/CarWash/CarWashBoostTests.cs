using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>What helps for a while in the car wash.</summary>
public sealed class CarWashBoostTests() : BusinessRun(SceneType.Carwash)
{
    static RewardedHandler Handler => CarWashSceneController.Current.RewardedHandler;
    static int Money => IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.CarWashMoney);
    static CurrencyStorage[] MoneySpots => CarWashSceneController.Current.CarwashReferenceContainer.CurrencyStorages;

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
        World.WaitUntil(() => CountSeen() == 4, 200); // the first time they don't wait for each other
        World.WaitUntil(() => !boosts.Exists(boost => boost.IsZoneActive), 200);
        seen.Clear();
        int maxActive = 0;
        World.WaitUntil(() =>
        {
            maxActive = Math.Max(maxActive, boosts.Count(boost => boost.IsZoneActive));
            return CountSeen() == 4;
        }, 800);
        Assert.Equal(2, maxActive);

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
        World.WaitUntil(() => potion.IsZoneActive, 400);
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
    public void Tips_add_to_each_payment()
    {
        Enter();
        var spot = MoneySpots.First(spot => spot.IsActivated);
        Handler.doubleIncomeRewarded.RevealZone();
        Claim(Handler.doubleIncomeRewarded);
        World.Run(1);
        int lying = spot.moneyAmount;
        for (int i = 0; i < 3; i++) spot.AddMoney(spot.Object, 4);
        World.Run(3);
        Assert.Equal(lying + 3 * (4 + 2), spot.moneyAmount);
    }

    [Fact]
    public void The_drone_brings_all_money_to_the_player_and_is_not_offered_while_it_works()
    {
        Enter();
        var spot = MoneySpots.First(spot => spot.IsActivated);
        spot.AddMoney(spot.Object, 18);
        World.Run(3);
        Handler.droneRewarded.RevealZone();
        Claim(Handler.droneRewarded);
        int before = Money + MoneySpots.Sum(each => each.moneyAmount);
        Assert.NotEqual(before, Money);
        World.WaitUntil(() => Array.TrueForAll(MoneySpots, each => !each.HasMoney), 60);
        World.Run(1);
        Assert.Equal(before, Money);
        Handler.droneRewarded.RevealZone();
        Assert.False(Handler.droneRewarded.IsZoneActive); // nobody shall pay for what works already
    }

    [Fact]
    public void Tips_end_also_at_a_barrier_that_opened_meanwhile()
    {
        Enter();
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

    void Claim(CarwashRewarded boost)
    {
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        boost.OpenPopup();
        World.Run(0.5f);
        boost.RewardedPopup.offerButtons.ticketButton.onClick.Raise();
    }
}
