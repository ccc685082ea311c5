/*
 * Overwrites values of the loaded configuration and checks that prices, speeds, boosts, machines,
 * shop offers and ad breaks follow them. A test waits for the configuration or enters the yard,
 * changes entries of LaundryRemoteConfig.Current, and then arrives, unlocks, revisits or opens
 * something that makes the game read them. That order matters: a change has to come after loading
 * and before the step that uses the value.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace Quenvar.Tests;

/// <summary>What the configuration says about the car wash.</summary>
public sealed class CarWashConfigurationTests : CarWashRun
{
    static LaundryRemoteConfig Configs => LaundryRemoteConfig.Current;

    /// <summary>The numbers are close to those that ship, as later tests meet them, too.</summary>
    [Fact]
    public void Prices_fees_and_skills_are_the_configured_ones()
    {
        Start();
        // The changes below go over the loaded values, so loading has to be finished first.
        WaitForConfiguration();
        Configs.carwashUpgradeCosts["wash_power"] = [119, 350, 1000, 2400]; // the cheapest
        Configs.hireConfigs["washer"] = [201, 700, 1100];
        Configs.carwashIncomeValues["washing"] = [19, 20, 22, 25, 29, 34];
        Configs.carwashPlayerUpgradeValues["player_speed"] = [7.6f, 8.5f, 9.6f, 10.8f];
        Configs.carwashWorkerUpgradeValues["worker_speed"] = [3.6f, 5.2f, 7.2f];
        Configs.rewardedTicketCosts["barrier_worker"] = new() { amount = 2 };
        Arrive();
        // An engineer is hired to read the speed from his agent. The washer's price is still at
        // its first step, 201, since none of his kind was hired.
        var worker = Staff.CarwashWorkerHireHandler.HireWorker(Staff.engineerWorkerHandler)!;
        Assert.Equal((119, 201), (CarWashSceneController.Current.CheapestUpgradeCost, Staff.CarWashHrPopup.hireHandlers[0].Price));
        // Nothing has been upgraded, so each value is the first of its list: 19, 7.6 and 3.6.
        Assert.Equal((19, 7.6f, 3.6f), (Scenes.FindFirst<CarWashingService>()!.ServiceFee, Brain.ForwardSpeed, worker.Agent.Speed));
        Assert.All(Scenes.FindAll<CarBarrier>(), barrier => Assert.Equal(2, barrier.barrierWorkerOfferZone.hireableWorkerPopup.offerButtons.Price));
    }

    [Fact]
    public void Boosts_that_are_switched_off_never_come()
    {
        Start();
        WaitForConfiguration();
        var (potion, tips) = (Configs.carWashRewardedConfigs["potion"], Configs.carWashRewardedConfigs["tips"]);
        // Both boosts now hang on the same building, so one unlock starts them together.
        potion.triggerBuildingID = tips.triggerBuildingID = Buildings.CarWashingService1.id;
        potion.firstRevealDelay = potion.hiddenZoneDuration = 1;
        // The tips come 9 seconds after the potion would have. Once they are out, the potion has
        // had its chance and its absence means something.
        tips.firstRevealDelay = 10;
        potion.isActive = false;
        Arrive();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        World.WaitUntil(() => Boosts.doubleIncomeRewarded.IsZoneActive, 30);
        Assert.False(Boosts.potionRewarded.IsZoneActive);
    }

    [Fact]
    public void A_boost_comes_again_after_the_configured_pause()
    {
        Enter();
        Configs.carWashRewardedConfigs["potion"].hiddenZoneDuration = 5;
        CurrentScene.Unlock(Buildings.CarWashingService2);
        // Leaving and coming back makes the boosts start again with the changed pause, here 5
        // seconds within the 10 allowed.
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        World.WaitUntil(() => Boosts.potionRewarded.IsZoneActive, 10);
    }

    [Fact]
    public void A_potion_is_as_strong_as_configured()
    {
        Enter();
        // Measured before the potion, as the result is compared with these values times 1.25, 2
        // and 3.
        var usual = (Pace: Brain.ForwardSpeed, Washing: Brain.MaxCleaningSpeed, Repairing: Brain.RepairPower);
        Configs.carWashConfigs.potionMovementSpeed = 1.25f;
        Configs.carWashConfigs.potionWashBoost = 2;
        Configs.carWashConfigs.potionRepairBoost = 3;
        Brain.ActivatePotion();
        Assert.Equal((usual.Pace * 1.25f, usual.Washing * 2, usual.Repairing * 3), (Brain.ForwardSpeed, Brain.MaxCleaningSpeed, Brain.RepairPower));
    }

    [Fact]
    public void A_machine_takes_the_configured_time_for_foam_and_again_for_water()
    {
        EnterYard(Buildings.AutoWashingSection);
        Configs.carWashConfigs.autoWashDuration = 2;
        var machine = Scenes.FindFirst<AutoWashingService>()!.autoWashMachine;
        World.WaitUntil(() => machine.IsActive, 60);
        // Foam and water take 2 seconds each, so the machine runs for 4 and has to stop within 2
        // more.
        World.AssertStays(() => machine.IsActive, 2 * 2);
        World.WaitUntil(() => !machine.IsActive, 2);
    }

    [Fact]
    public void The_shop_makes_no_offer_that_the_configuration_has_taken_out_or_that_would_bring_nothing()
    {
        Enter();
        Configs.carwashShopOffers.Remove("drone");
        // The gang is the counterpart: it shows that the shop does list offers, so the missing
        // drone is due to its removal.
        Assert.Equal((true, false), (IsOffered("auto_gang"), IsOffered("drone")));
        SelfRunningCarWash.BuyAll(); // nobody is left to be hired
        Assert.False(IsOffered("auto_gang"));

        // Opens the shop anew for each question, so that the answer reflects the configuration and
        // the staff of that moment. Waiting for the windows on both sides keeps one visit from
        // running into the next.
        bool IsOffered(string offerKey)
        {
            var shop = SceneController.Instance.InAppPurchaseShop;
            shop.Open();
            World.RunUntilWindowsRest();
            bool isOffered = Scenes.FindAll<StoreCard>().Exists(card => card.offerPrize.offerKey == offerKey);
            shop.Close();
            World.RunUntilWindowsRest();
            return isOffered;
        }
    }

    [Fact]
    public void Ad_breaks_begin_with_their_building_and_come_as_often_as_configured()
    {
        Enter();
        Configs.firstInterDelayCarwash = 40;
        Configs.carwashInterstitialFrequency = 120;
        CurrentScene.Unlock(Buildings.CarWashingService1, Buildings.CarWashingService2);
        // The count starts at 80 of 120 seconds, which leaves 40 until the first break. Later
        // breaks have the full 120 between them.
        Assert.Equal(120 - 40, SceneController.Instance.InterstitialHandler!.PassedSeconds, 0.1f);
    }
}
