using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.CarpetMachines;

namespace Quenvar.Tests;

/// <summary>The carpet shop as a whole, through visits elsewhere and restarts.</summary>
public sealed class CarpetShopTests : CarpetRun
{
    [Fact]
    public void No_carpet_is_lost_in_ten_minutes_of_work_and_a_visit_elsewhere()
    {
        Start();
        var bot = new CarpetBot(startMoney: 20000);
        Play(bot, 8 * 60);
        float served = Figure("customers_served");
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        Play(bot, 3 * 60);
        Assert.InRange(served, 8, 100);
        Assert.InRange(Figure("customers_served"), served + 2, 100);
        // One may just be on its way from hand to hand.
        World.WaitUntil(() => Figure("carpets_in") == Figure("carpets_out") + Figure("carpets_in_play"), 10);
        Assert.All(new[] { Buildings.BugArea, Buildings.RepairArea, Buildings.CarpetSelfMachine1, Buildings.CouchRoom }, item =>
            Assert.True(CurrentScene.Find(item).IsUnlocked));

        float Figure(string name) => bot.Figures.First(figure => figure.Name == name).Value;
    }

    [Fact]
    public void Upgrades_and_rooms_survive_a_restart_also_in_saves_older_than_carriers()
    {
        Enter();
        var upgrades = CarpetUpgradeController.Instance;
        upgrades.OnCarpetUpgraded(CarpetUpgradeType.MovementSpeed, CostType.Currency);
        upgrades.OnCarpetUpgraded(CarpetUpgradeType.FoamSize, CostType.Currency);
        foreach (var type in new[] { CarpetUpgradeType.WorkerCount, CarpetUpgradeType.WorkerSpeed, CarpetUpgradeType.WorkerCapacity })
            upgrades.carpetUpgradeData.Remove(type);
        upgrades.SaveData();
        CurrentScene.Unlock(Buildings.BugRoom);
        float speed = Brain.ForwardSpeed;
        Restart();
        Arrive();
        Assert.Equal(speed, Brain.ForwardSpeed);
        Brain.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.FoamerMachine, isInUse: true);
        Assert.Equal(CarpetUpgrades.ConfigurationOf(CarpetUpgradeType.FoamSize)!.Value.valuesPerLevel[1],
            Scenes.FindFirst<CarpetFoamerMachine>()!.endRadius);
        Assert.Equal(0, CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(CarpetUpgradeType.WorkerCount));
        Assert.True(CurrentScene.Find(Buildings.BugArea).IsUnlocked);
        Assert.True(Navigation.PathExists(Brain.Position, CurrentScene.Find(Buildings.BugArea).Position));
        Assert.False(Navigation.PathExists(Brain.Position, CurrentScene.Find(Buildings.RepairArea).Position));
    }

    [Fact]
    public void The_upgrade_button_follows_the_player_to_each_business_where_he_can_improve_himself()
    {
        Enter(); // nothing to improve yet
        Visit(SceneType.Carwash);
        CurrentScene.Unlock(Buildings.CarWashUpgrade);
        World.WaitUntil(() => Scenes.FindByName(nameof(UpgradeButton)), 1);
        Visit(SceneType.Carpet);
        CurrentScene.Unlock(Buildings.UpgradeRoom);
        for (int visit = 0; visit < 2; visit++)
        {
            World.WaitUntil(() => QuietMoment.IsNowForNewcomers && World.Tap(nameof(UpgradeButton)), 10);
            World.WaitUntil(() => CarpetManager.Instance.carpetUpgradePanel.popup.state == Popup.State.Showing, 1);
            World.RunUntilWindowsRest();
            Ui.CloseTop();
            World.RunUntilWindowsRest();
            Visit(SceneType.Laundry);
            Assert.False(Scenes.FindByName(nameof(UpgradeButton)));
            Visit(SceneType.Carpet);
        }
    }

    [Fact]
    public void A_mark_on_the_upgrade_button_says_that_the_player_can_pay_for_what_makes_him_better()
    {
        Enter();
        CurrentScene.Unlock(Buildings.UpgradeRoom);
        var mark = GlobalButtonController.Instance.UpgradeButton.UpgradeExclamationAnimator.questionMark;
        var upgrades = CarpetUpgrades.PlayerUpgrades;
        IdleInventory.EarnMoney(upgrades.Min(CostOf) - 1, Currencies.CarpetMoney);
        Assert.False(mark.Active);
        IdleInventory.EarnMoney(1, Currencies.CarpetMoney);
        Assert.True(mark.Active);
        CarpetUpgradeController.Instance.OnCarpetUpgraded(upgrades.MinBy(CostOf), CostType.Rewarded);
        Assert.False(mark.Active); // what is left costs more
        IdleInventory.EarnMoney(100_000, Currencies.CarpetMoney);
        Assert.True(mark.Active);
        Visit(SceneType.SceneSelection);
        Assert.False(mark.Active);
        Visit(SceneType.Carpet);
        Assert.True(mark.Active);
        foreach (var type in upgrades)
            while (!CarpetUpgradeController.Instance.IsMax(type)) CarpetUpgradeController.Instance.OnCarpetUpgraded(type, CostType.Rewarded);
        Assert.False(mark.Active);

        static int CostOf(CarpetUpgradeType type) => CarpetUpgrades.ConfigurationOf(type)!.Value.costsPerLevel[0];
    }

    [Fact]
    public void A_configuration_can_give_the_carpet_shop_away()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.CarpetRoomOpeningCondition = new() { isFree = true };
        WaitAndVisit(SceneType.SceneSelection);
        World.WaitUntil(() => CurrentScene.Find(Buildings.CarpetHouse).IsUnlocked, 10);
    }

    [Fact]
    public void Whoever_leaves_during_the_tour_of_a_new_room_can_walk_elsewhere()
    {
        Enter();
        CurrentScene.Unlock(Buildings.BugRoom);
        World.WaitUntil(() => !InputManager.Instance.activityHandler.IsActive, 5);
        Visit(SceneType.SceneSelection);
        Assert.True(InputManager.Instance.activityHandler.IsActive);
    }

    [Fact]
    public void All_is_paid_for_a_carpet_though_the_player_leaves_or_quits_before_the_last_note()
    {
        Enter();
        int price = LaundryRemoteConfig.Current.moneyCountPerRepairCarpet * LaundryRemoteConfig.Current.carpetMoneyValue;
        int before = IdleInventory.TotalCarpetMoney;
        Sell();
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        World.RunUntilPaid();
        Assert.Equal(before + price,
            IdleInventory.TotalCarpetMoney + FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).currencyStorage.totalMoneyInside);
        Sell();
        Restart();
        World.WaitUntil(() => IdleInventory.Instance, 20);
        Assert.Equal(before + price * 2, IdleInventory.TotalCarpetMoney);

        void Sell()
        {
            FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).DropMoneys(CarpetCustomerType.Repair);
            World.Run(0.5f); // some notes are still to come
        }
    }
}
