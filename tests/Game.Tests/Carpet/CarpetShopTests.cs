using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.CarpetWorker;
using Quenvar.Art.Carpet;

namespace Quenvar.Tests;

/// <summary>The carpet shop in a whole game.</summary>
public sealed class CarpetShopTests() : BusinessRun(SceneType.Carpet)
{
    static CarpetPlayerBrain Brain => SceneController.Instance.GetPlayerBrain<CarpetPlayerBrain>();

    static CarpetCleaningMachineType MachineInHand => Brain.CarpetCleaningMachineSelector.currentCleaningMachineType;

    static CarpetCleanerZone FindStand(CarpetCleaningMachineType machine) =>
        Scenes.FindAll<CarpetCleanerZone>(includesInactive: true).Find(stand => stand.carpetCleaningMachineType == machine)!;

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
    public void Carpets_wait_as_they_were_while_the_player_is_elsewhere()
    {
        Enter();
        Scenes.FindFirst<CarpetTutorial>()!.IsTutorialCompleted = true;
        foreach (var item in new[] { Buildings.CarpetArea1, Buildings.CarpetArea2, Buildings.CarpetArea3, Buildings.BugRoom })
            CurrentScene.Unlock(item);
        World.WaitUntil(() => FindBuilding<BugCarpetArea>(Buildings.BugArea).bugCarpetStates == BugCarpetStates.Buggy, 30);
        CarpetArea[] stations = [.. Areas()];
        foreach (var station in stations) station.PreLoadCarpet();
        World.Run(2);
        CarpetBrush.StrokeFromLeft(stations[0], 0.5f);
        CarpetBrush.StrokeFromLeft(stations[1], 1);
        World.Run(2);
        CarpetBrush.StrokeFromLeft(stations[1], 0.6f);
        stations[2].OnCleaningFinished();
        ((PlayerCarpetStack)Brain.Stacker!).AddOneItem(Pool.Take(Pieces.CleanCarpets[0]), isAnimated: false, beyondCapacity: true);
        foreach (var bug in Scenes.FindAll<Bug>().Skip(3)) bug.OnVacuumEnd();
        var before = stations.Select(Describe).ToList();

        Visit(SceneType.SceneSelection, SceneType.Carpet);
        Assert.Equal(before, Areas().Select(Describe));
        Assert.Equal(3, FindBuilding<BugCarpetArea>(Buildings.BugArea).currentBugCount);
        Assert.Single(FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).checkOutInputStorage.items);
        var paid = FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).currencyStorage;
        World.WaitUntil(() => paid.totalMoneyInside > 0, 40); // its owner comes with empty hands
        CarpetBrush.StrokeFromLeft(Areas().First(), 1);
        World.WaitUntil(() => Areas().First().carpetAreaStates == CarpetAreaStates.Foamed, 2);

        static IEnumerable<CarpetArea> Areas() =>
            new[] { Buildings.CarpetArea1, Buildings.CarpetArea2, Buildings.CarpetArea3 }.Select(FindBuilding<CarpetArea>);

        static (bool, int, CarpetCleaningMachineType, int) Describe(CarpetArea station) =>
            (station.hasCarpet, station.outputStorage.items.Count, station.WantedMachine, station.hasCarpet ? (int)(station.cloth.Progress * 50) : 0);
    }

    [Fact]
    public void Carpets_lie_on_a_cart_that_stands_on_the_floor()
    {
        Enter();
        var load = (PlayerCarpetStack)Brain.Stacker!;
        load.AddOneItem(Pool.Take(Pieces.CleanCarpets[0]), isAnimated: false, beyondCapacity: true);
        World.Run(0.5f);
        Assert.Equal(CarpetCartBuilder.DeckHeight, load.RootTransform.Position.Y, 0.05f);
    }

    [Fact]
    public void Whoever_comes_for_a_carpet_is_told_when_no_station_is_free()
    {
        Enter();
        Scenes.FindFirst<CarpetTutorial>()!.IsTutorialCompleted = true;
        var station = FindBuilding<CarpetArea>(Buildings.CarpetArea1);
        station.UnlockBuildingWithSave();
        World.Run(1);
        station.PreLoadCarpet();
        World.Run(2);
        var load = (PlayerCarpetStack)Brain.Stacker!;
        var counter = FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout).checkOutInputStorage.checkOutOutputStorage;
        Assert.True(counter.TryAdd(Pool.Take(Pieces.DirtyCarpets[0]), 0));
        PlayerMovement.Current.agent.PlaceAt(counter.trigger!.Position);
        World.Run(1);
        Assert.True(load.maxMarker!.Active);
        Assert.StartsWith("NO FREE", load.maxText.Text);
        station.OnCleaningFinished();
        World.Run(1);
        Assert.Single(load.allResItems);
        Assert.False(load.maxMarker.Active);
    }

    [Fact]
    public void Whoever_stands_on_a_station_of_another_colour_is_told_so()
    {
        Enter();
        Scenes.FindFirst<CarpetTutorial>()!.IsTutorialCompleted = true;
        var station = FindBuilding<CarpetArea>(Buildings.CarpetArea1);
        station.UnlockBuildingWithSave();
        World.Run(1);
        var load = (PlayerCarpetStack)Brain.Stacker!;
        load.AddOneItem(Pool.Take(Pieces.DirtyCarpets[(int)CarpetCustomerType.Vip]), isAnimated: false, beyondCapacity: true);
        PlayerMovement.Current.agent.PlaceAt(station.inputStorage.trigger!.Position);
        World.Run(1);
        Assert.True(load.maxMarker!.Active);
        Assert.StartsWith("OTHER", load.maxText.Text);
    }

    [Fact]
    public void A_nearly_rinsed_carpet_is_finished_by_itself_but_only_after_some_work()
    {
        Enter();
        var station = FindBuilding<CarpetArea>(Buildings.CarpetArea1);
        station.UnlockBuildingWithSave();
        World.Run(1);
        station.PreLoadCarpet();
        World.Run(2);
        CarpetBrush.StrokeFromLeft(station, 1);
        World.WaitUntil(() => station.carpetAreaStates == CarpetAreaStates.Foamed, 2);
        World.Run(1);
        CarpetBrush.StrokeFromLeft(station, 0.92f);
        World.Run(4);
        Assert.Equal(CarpetAreaStates.Foamed, station.carpetAreaStates);
        station.cloth.KeepAwake();
        World.WaitUntil(() => !station.hasCarpet, 6);
    }

    [Fact]
    public void Upgrades_and_rooms_survive_a_restart_also_in_saves_older_than_carriers()
    {
        Enter();
        var upgrades = CarpetUpgradeController.Instance;
        upgrades.OnCarpetUpgraded(CarpetUpgradeType.MovementSpeed, CostType.Currency);
        foreach (var type in new[] { CarpetUpgradeType.WorkerCount, CarpetUpgradeType.WorkerSpeed, CarpetUpgradeType.WorkerCapacity })
            upgrades.carpetUpgradeData.Remove(type);
        upgrades.SaveData();
        CurrentScene.Unlock(Buildings.BugRoom);
        float speed = Brain.ForwardSpeed;
        Restart();
        World.WaitUntil(() => SceneController.activeSceneType == SceneType.Carpet, 20);
        World.Run(1);
        Assert.Equal(speed, Brain.ForwardSpeed);
        Assert.Equal(0, CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(CarpetUpgradeType.WorkerCount));
        Assert.True(CurrentScene.Find(Buildings.BugArea).IsUnlocked);
        Assert.True(Navigation.PathExists(Brain.Position, CurrentScene.Find(Buildings.BugArea).Position));
        Assert.False(Navigation.PathExists(Brain.Position, CurrentScene.Find(Buildings.RepairArea).Position));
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
    public void A_carrier_brings_carpets_even_if_there_is_only_one_station()
    {
        Enter();
        var station = FindBuilding<CarpetArea>(Buildings.CarpetArea1);
        station.UnlockBuildingWithSave();
        CarpetCustomerController.Instance.StartSpawning();
        FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout).OnCashierBought(popFx: false);
        CarpetUpgradeController.Instance.OnCarpetUpgraded(CarpetUpgradeType.WorkerCount, CostType.Currency);
        World.WaitUntil(() => station.hasCarpet, 60);
    }

    [Fact]
    public void A_carrier_with_different_carpets_brings_each_where_it_belongs()
    {
        Enter();
        CarpetUpgradeController.Instance.OnCarpetUpgraded(CarpetUpgradeType.WorkerCount, CostType.Currency);
        var hands = Scenes.FindFirst<CarpetWorkerBrain>()!.IdleStack;
        foreach (var piece in new[] { Pieces.DirtyCarpets[0], Pieces.CleanCarpets[0] })
            hands.AddOneItem(Pool.Take(piece, hands.Object), isAnimated: false, beyondCapacity: true);
        var counter = FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).checkOutInputStorage;
        World.WaitUntil(() => counter.items.Count == 1, 20);
        var station = FindBuilding<CarpetArea>(Buildings.CarpetArea1);
        station.UnlockBuildingWithSave();
        World.WaitUntil(() => station.hasCarpet && !hands.IsHolding, 30);
    }

    [Fact]
    public void A_stand_gets_its_machine_back_when_another_carpet_machine_is_taken_or_at_the_next_stop()
    {
        Enter();
        var stand = FindStand(CarpetCleaningMachineType.WaterCleanerMachine);
        stand.zoneLock = false;
        stand.OnZoneComplete();
        Assert.Equal(CarpetCleaningMachineType.WaterCleanerMachine, MachineInHand);
        Brain.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.BugVacuum, isInUse: false); // a scripted scene
        Assert.False(stand.machineModel.Active);
        Brain.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.FoamerMachine, isInUse: true);
        Assert.True(stand.machineModel.Active);

        stand.OnZoneComplete();
        Scenes.FindAll<CouchCleaningZone>(includesInactive: true)[0].OnZoneComplete();
        Assert.False(stand.machineModel.Active);
        stand.OnZoneComplete();
        Assert.True(stand.machineModel.Active);
        Assert.Equal(CarpetCleaningMachineType.None, MachineInHand);
        Assert.False(Brain.playerCouchCleaningHandler.IsAnyMachineEquipped());
    }

    [Fact]
    public void The_golden_carpet_pays_all_it_promises_and_brings_the_player_back()
    {
        Enter();
        Brain.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.FoamerMachine, isInUse: false);
        var place = Brain.Position;
        int before = IdleInventory.TotalCarpetMoney;
        var bot = new GoldenCarpetBot();
        PlayUntil(bot, () => bot.IsBack, 60);
        World.Run(2);
        Assert.Equal(before + LaundryRemoteConfig.Current.goldenCarpetMoney, IdleInventory.TotalCarpetMoney);
        Assert.Equal(CarpetCleaningMachineType.FoamerMachine, MachineInHand);
        Assert.InRange(Vector3.Distance(place, Brain.Position), 0, 0.5f);
    }

    [Fact]
    public void Whoever_quits_at_the_golden_carpet_gets_all_its_money()
    {
        Enter();
        int before = IdleInventory.TotalCarpetMoney;
        PlayUntil(new GoldenCarpetBot(), () => IdleInventory.TotalCarpetMoney > before, 60);
        Restart();
        World.WaitUntil(() => IdleInventory.Instance, 20);
        Assert.Equal(before + LaundryRemoteConfig.Current.goldenCarpetMoney, IdleInventory.TotalCarpetMoney);
    }

    [Fact]
    public void Nobody_misses_the_golden_carpet_because_of_another_fade()
    {
        Enter();
        GameManager.Instance.cameraFader.Fade(1, static () => { });
        var golden = Scenes.FindFirst<GoldenCarpetController>()!;
        golden.GoToGoldenCarpet();
        World.WaitUntil(() => Vector3.Distance(golden.point.Position, Brain.Position) < 1, 6);
    }

    [Fact]
    public void All_is_paid_for_a_carpet_though_the_player_leaves_or_quits_before_the_last_note()
    {
        Enter();
        int price = LaundryRemoteConfig.Current.moneyCountPerRepairCarpet * LaundryRemoteConfig.Current.carpetMoneyValue,
            before = IdleInventory.TotalCarpetMoney;
        Sell();
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        World.Run(1);
        Assert.Equal(before + price,
            IdleInventory.TotalCarpetMoney + FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).currencyStorage.totalMoneyInside);
        Sell();
        Restart();
        World.WaitUntil(() => IdleInventory.Instance, 20);
        Assert.Equal(before + price * 2, IdleInventory.TotalCarpetMoney);

        void Sell()
        {
            FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).DropMoneys(CarpetCustomerType.Repair);
            World.Run(0.5f);
        }
    }

    [Fact]
    public void A_bug_that_was_being_sucked_up_is_gone_when_the_vacuum_is_put_back()
    {
        Enter();
        CurrentScene.Unlock(Buildings.BugRoom);
        var station = FindBuilding<BugCarpetArea>(Buildings.BugArea);
        World.WaitUntil(() => station.bugCarpetStates == BugCarpetStates.Buggy, 30);
        PlayerMovement.Current.agent.PlaceAt(station.Position);
        Brain.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.BugVacuum, isInUse: true);
        World.WaitUntil(() => Scenes.FindAll<Bug>().Exists(static bug => bug.MovementLock), 20);
        Brain.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.None, isInUse: true);
        Assert.Equal(station.currentBugCount, Scenes.FindAll<Bug>().Count);
    }

    static T FindBuilding<T>(BuildingItem item) where T : Building => (T)CurrentScene.Find(item);
}
