/*
 * Checks what the car wash still has after the player was in another scene, and after the game was
 * restarted. A test enters, changes something through the game's own objects or writes saved
 * values with Keep, leaves by Visit or Restart, and compares. Objects are looked up again after
 * each return, since those found earlier belonged to the scene that was left. After Restart,
 * Arrive has to come before anything in the yard is examined.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace Quenvar.Tests;

/// <summary>What the car wash keeps while the player is elsewhere or the game is closed.</summary>
public sealed class CarWashSavingTests : CarWashRun
{
    /// <summary>
    /// The first two tests share this list. It leaves out the automatic washing section, so not
    /// everything in the yard is bought.
    /// </summary>
    static readonly BuildingItem[] Bought =
        [Buildings.CarWashingService1, Buildings.CarWashingService2, Buildings.CarRepairSection, Buildings.ToiletSection];

    [Fact]
    public void What_was_bought_is_open_after_a_visit_elsewhere_and_after_a_restart()
    {
        Enter();
        CurrentScene.Unlock(Bought);
        // Right after the purchase the toilet may not be found or not be open yet, so each check
        // looks it up again and asks whether it exists before it reads IsOpen.
        World.WaitUntil(() => Scenes.FindFirst<Toilet>() is var toilet && toilet && toilet.IsOpen, 10);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        AssertOpen();
        Restart();
        Arrive();
        AssertOpen();

        static void AssertOpen()
        {
            Assert.All(Bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked, item.id));
            Assert.True(FindMoneySpot(CarWashSaveKeys.ToiletMoney).IsActivated);
            Assert.All(Scenes.FindAll<Toilet>(), toilet => Assert.True(toilet.IsOpen));
            // Goes through the sections that are found, bought or not: an unlocked one must show
            // its unlocked parts and hide its locked ones, and a locked one the reverse.
            foreach (var part in Scenes.FindAll<ServiceSection>())
            {
                Assert.All(part.unlockedTransforms, shown => Assert.Equal(part.IsUnlocked, shown.Active));
                Assert.All(part.lockedTransforms, shown => Assert.Equal(!part.IsUnlocked, shown.Active));
            }
        }
    }

    [Fact]
    public void After_a_restart_cars_come_to_each_barrier_again()
    {
        Enter();
        CurrentScene.Unlock(Bought);
        // The purchases have to be in the save before the restart, or there would be nothing to
        // come back to.
        World.RunUntilSaved();
        Restart();
        Arrive();
        // The count belongs to the condition: TrueForAll also holds for an empty list, so without
        // it the wait would end before any barrier was there.
        World.WaitUntil(() => Scenes.FindAll<CarBarrier>() is { Count: 3 } barriers && barriers.TrueForAll(barrier => barrier.redLight.Active), 20);
    }

    [Fact]
    public void Money_that_was_not_collected_lies_there_after_a_visit_elsewhere()
    {
        EnterWithMoneyOnSpot(40);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        World.Step(); // what lay there lies there again
        Assert.Equal(40, FindMoneySpot(Buildings.CarWashingService1).moneyAmount);
    }

    [Theory]
    [InlineData(SceneType.Carwash)]
    [InlineData(SceneType.SceneSelection)]
    public void Money_that_lies_about_is_paid_when_the_game_is_closed(SceneType place)
    {
        EnterWithMoneyOnSpot(40);
        // Read while the 40 still lie on the spot, so they are not part of this sum.
        int before = Money;
        // For the car wash itself no visit is needed, as the player is already there and the
        // restart happens in the yard.
        if (place != SceneType.Carwash) Visit(place);
        Restart();
        Arrive();
        World.Step();
        // Both halves are compared together: with 0 before, the result must be 40 in hand and 0 on
        // the spot. Money that was paid and also left lying would fail.
        Assert.Equal((before + 40, 0), (Money, FindMoneySpot(Buildings.CarWashingService1).moneyAmount));
    }

    /// <summary>Names in saves stay as they are: whoever changes one takes what it stands for from all players.</summary>
    [Fact]
    public void What_players_of_earlier_versions_have_finished_or_bought_is_still_theirs()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarRepairSection, Buildings.ToiletSection);
        // The keys are spelled out, so one that changes in the game no longer matches what is
        // written here, and the checks below fail.
        string[] done =
        [
            "carwash_intro_boarding", "wash_barrier_is_automated", "repair_barrier_is_automated", "toilet_barrier_is_automated",
            "car_washing_service_1_machine_offer", "nitro_club_is_unlocked", "car_wash_room_is_unlocked", "paint_a_car_tutorial",
        ];
        // The yard is already loaded at this point, so the values only count once the visits below
        // load the scenes again.
        foreach (string key in done) Keep(key, true);
        Visit(SceneType.SceneSelection);
        Assert.True(Scenes.FindFirst<CarwashBuilding>()!.IsUnlocked);
        Visit(SceneType.Carwash);
        Assert.True(Scenes.FindFirst<CarWashOnboarding>()!.isOnboardingDone);
        Assert.All(Scenes.FindAll<CarBarrier>(), barrier => Assert.True(barrier.IsWorkerPresent));
        Assert.IsType<PremiumWashingMachine>(Scenes.FindFirst<CarWashingService>()!.CurrentMachine);
        Assert.True(Scenes.FindFirst<NitroClub>()!.paymentHolder.isUnlocked);
        World.WaitUntil(() => CurrentScene.Find(Buildings.CarRepairService2).IsAvailable, 20); // on sale after the first repair
    }

    /// <inheritdoc cref="What_players_of_earlier_versions_have_finished_or_bought_is_still_theirs"/>
    [Fact]
    public void Levels_workers_and_boosts_of_earlier_versions_are_still_there()
    {
        Enter();
        string[] forPlayer = ["player_speed", "wash_power", "repair_power", "carry", "service_income", "repair_income"];
        string[] forWorkers = ["worker_speed", "worker_skill"];
        Keep("carwash_player_levels", Once(forPlayer));
        Keep("carwash_worker_levels", Once(forWorkers));
        Keep("carwash_hired", Once("washer", "repairer", "paper_carrier", "engineer"));
        Keep("carwash_cards_potion", 2);
        Keep("carwash_cards_doubleIncome", 3);
        Keep("carwash_potion", 100f);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        // Single throws if a key belongs to no upgrade or to two, so a renamed upgrade fails here
        // too.
        Assert.All(forPlayer.Concat(forWorkers), key => Assert.Equal(1, Upgrades.All.Single(upgrade => upgrade.upgradeKey == key).Level));
        Assert.All(Staff.workerContainers, kind => Assert.Equal(1, Staff.CarwashWorkerHireHandler.GetHiredWorkerCount(kind.workerKey)));
        var cards = Scenes.FindFirst<BoosterCardPack>()!;
        Assert.Equal((2, 3), (cards.ownedPotionCount, cards.ownedDoubleIncomeCount));
        // 100 were kept, and up to 10 may run out before the check.
        Assert.InRange(Boosts.consumablePotion.LeftTime, 90, 100);

        static Dictionary<string, int> Once(params string[] keys) => keys.ToDictionary(key => key, _ => 1);
    }

    /// <summary>
    /// The type comes from the value that is passed: 100f is kept as a float, 2 as an int, true as
    /// a bool.
    /// </summary>
    static void Keep<T>(string key, T value) => GameManager.Instance.activityTracker.Save(key, value);

    /// <summary>
    /// Waits until the spot is active in the scene before money is put on it, because the purchase
    /// does not have to show it at once.
    /// </summary>
    void EnterWithMoneyOnSpot(int money)
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        World.WaitUntil(() => FindMoneySpot(Buildings.CarWashingService1).Object.IsActiveInScene, 5);
        FindMoneySpot(Buildings.CarWashingService1).AddMoneyOnInstant(money);
    }
}
