using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace Quenvar.Tests;

/// <summary>What the car wash keeps while the player is elsewhere or the game is closed.</summary>
public sealed class CarWashSavingTests : CarWashRun
{
    [Fact]
    public void Visits_elsewhere_and_restarts_keep_purchases_and_uncollected_money()
    {
        BuildingItem[] bought =
            [Buildings.CarWashingService1, Buildings.CarWashingService2, Buildings.CarRepairSection, Buildings.ToiletSection];
        Enter();
        CurrentScene.Unlock(bought);
        World.WaitUntil(() => FindMoneySpot(Buildings.CarWashingService2).Object.IsActiveInScene, 5);
        FindMoneySpot(Buildings.CarWashingService2).AddMoneyOnInstant(40);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.All(bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        foreach (var part in Scenes.FindAll<ServiceSection>())
        {
            Assert.All(part.unlockedTransforms, shown => Assert.Equal(part.IsUnlocked, shown.Active));
            Assert.All(part.lockedTransforms, shown => Assert.Equal(!part.IsUnlocked, shown.Active));
        }
        Assert.True(FindMoneySpot(CarWashSaveKeys.ToiletMoney).IsActivated && Scenes.FindAll<Toilet>().TrueForAll(toilet => toilet.IsOpen));
        Assert.Equal(40, FindMoneySpot(Buildings.CarWashingService2).moneyAmount);

        IdleInventory.EarnMoney(777, Currencies.CarWashMoney);
        int money = Money;
        Restart();
        Arrive();
        Assert.All(bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        Assert.Equal(money + 40, Money); // a quit pays what lies about
        FindMoneySpot(Buildings.CarWashingService2).AddMoneyOnInstant(20);
        Visit(SceneType.SceneSelection);
        Restart();
        Arrive();
        Assert.Equal((money + 60, 0), (Money, FindMoneySpot(Buildings.CarWashingService2).moneyAmount));
        World.WaitUntil(() => Scenes.FindAll<CarBarrier>().TrueForAll(barrier => barrier.redLight.Active), 20);
    }

    /// <summary>Names in saves stay as they are: whoever changes one takes what it stands for from all players.</summary>
    [Fact]
    public void What_earlier_versions_have_saved_is_still_understood()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarRepairSection, Buildings.ToiletSection);
        string[] done =
        [
            "carwash_intro_boarding", "wash_barrier_is_automated", "repair_barrier_is_automated", "toilet_barrier_is_automated",
            "car_washing_service_1_machine_offer", "nitro_club_is_unlocked", "car_wash_room_is_unlocked", "paint_a_car_tutorial",
        ];
        foreach (string key in done) Keep(key, true);
        Keep("carwash_player_levels", Once("player_speed", "wash_power", "repair_power", "carry", "service_income", "repair_income"));
        Keep("carwash_worker_levels", Once("worker_speed", "worker_skill"));
        Keep("carwash_hired", Once("washer", "repairer", "paper_carrier", "engineer"));
        Keep("carwash_cards_potion", 2);
        Keep("carwash_cards_doubleIncome", 3);
        Keep("carwash_potion", 100f);

        Visit(SceneType.SceneSelection);
        Assert.True(Scenes.FindFirst<CarwashBuilding>()!.IsUnlocked);
        Visit(SceneType.Carwash);
        Assert.True(Scenes.FindFirst<CarWashOnboarding>()!.isOnboardingDone);
        Assert.All(Scenes.FindAll<CarBarrier>(), barrier => Assert.True(barrier.IsWorkerPresent));
        Assert.IsType<PremiumWashingMachine>(Scenes.FindFirst<CarWashingService>()!.CurrentMachine);
        Assert.True(Scenes.FindFirst<NitroClub>()!.paymentHolder.isUnlocked);
        Assert.All(CarWashUpgrades.All, upgrade => Assert.Equal(1, upgrade.Level));
        Assert.All(CarWashWorkerKinds.All, kind => Assert.Equal(1, Staff.CarwashWorkerHireHandler.GetHiredWorkerCount(kind.workerKey)));
        var cards = Scenes.FindFirst<BoosterCardPack>()!;
        Assert.Equal((2, 3), (cards.ownedPotionCount, cards.ownedDoubleIncomeCount));
        Assert.InRange(Boosts.consumablePotion.LeftTime, 90, 100);
        World.WaitUntil(() => CurrentScene.Find(Buildings.CarRepairService2).IsAvailable, 20); // on sale after the first repair

        static void Keep<T>(string key, T value) => ActivityTracker.Current.Save(key, value);

        static Dictionary<string, int> Once(params string[] keys) => keys.ToDictionary(key => key, _ => 1);
    }
}
