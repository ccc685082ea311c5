using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.CarpetMachines;
using Quenvar.Art.Carpet;

namespace Quenvar.Tests;

/// <summary>Carpets on their stations, and the machines that clean them.</summary>
public sealed class CarpetStationTests : CarpetRun
{
    static CarpetCleanerZone FindStand(CarpetCleaningMachineType machine) =>
        Scenes.FindAll<CarpetCleanerZone>(includesInactive: true).Find(stand => stand.carpetCleaningMachineType == machine)!;

    [Fact]
    public void Carpets_wait_as_they_were_while_the_player_is_elsewhere()
    {
        EnterAfterTutorial();
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.CarpetArea2, Buildings.CarpetArea3, Buildings.BugRoom);
        World.WaitUntil(() => FindBuilding<BugCarpetArea>(Buildings.BugArea).bugCarpetStates == BugCarpetStates.Buggy, 30);
        CarpetArea[] stations = [.. Areas()];
        LayCarpets(stations);
        CarpetBrush.StrokeFromLeft(stations[0], 0.5f);
        CarpetBrush.StrokeFromLeft(stations[1], 1);
        World.WaitUntil(() => stations[1].carpetAreaStates == CarpetAreaStates.Foamed, 2);
        CarpetBrush.StrokeFromLeft(stations[1], 0.6f);
        stations[2].OnCleaningFinished();
        Load.AddOneItem(Pool.Take(Pieces.CleanCarpets[0]), isAnimated: false, beyondCapacity: true);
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
    public void Work_on_bugs_and_holes_waits_in_each_of_its_steps_and_begins_anew_with_the_next_carpet()
    {
        EnterAfterTutorial();
        CurrentScene.Unlock(Buildings.BugRoom, Buildings.RepairRoom);
        WaitForCarpets();
        foreach (var bug in Scenes.FindAll<Bug>()) bug.OnVacuumEnd();
        float half = LaundryRemoteConfig.Current.carpetSprayDuration / 2;
        Spray(half);
        Assert.InRange(Bugs().cloth.Progress, 0.3f, 0.9f);
        CarpetBrush.StrokeFromLeft(Holes(), 0.5f);
        LeaveAndReturn();
        CarpetBrush.StrokeFromLeft(Holes(), 1);
        World.WaitUntil(() => Holes().WantedMachine == CarpetCleaningMachineType.PaintMachine, 2);
        CarpetBrush.StrokeFromLeft(Holes(), 0.5f);
        LeaveAndReturn();
        Spray(half);
        CarpetBrush.StrokeFromLeft(Holes(), 1);
        CarpetStation[] stations = [Bugs(), Holes()];
        World.WaitUntil(() => Array.TrueForAll(stations, station => station.outputStorage.items.Count == 1), 5);

        foreach (var station in stations)
        {
            station.outputStorage.TakeLastItem();
            Assert.True(station.inputStorage.Object.Active);
            station.PreLoadCarpet();
        }
        WaitForCarpets();
        Assert.Equal((0, Bugs().totalBugCount), (Bugs().currentSprayTime, Bugs().currentBugCount));

        static BugCarpetArea Bugs() => FindBuilding<BugCarpetArea>(Buildings.BugArea);

        static RepairCarpetArea Holes() => FindBuilding<RepairCarpetArea>(Buildings.RepairArea);

        void WaitForCarpets() => World.WaitUntil(() => Bugs().WantedMachine == CarpetCleaningMachineType.BugVacuum
            && Holes().WantedMachine == CarpetCleaningMachineType.RepairMachine, 40);

        void Spray(float seconds)
        {
            World.Run(seconds, () => Bugs().Spray());
            World.WaitUntil(() => !Bugs().IsSpraying, 1);
            World.Step(2);
        }

        void LeaveAndReturn()
        {
            var before = Describe();
            Visit(SceneType.SceneSelection, SceneType.Carpet);
            Assert.Equal(before, Describe());
        }

        static (CarpetCleaningMachineType, int, CarpetCleaningMachineType, int) Describe() =>
            (Bugs().WantedMachine, (int)(Bugs().currentSprayTime * 100), Holes().WantedMachine, (int)(Holes().cloth.Progress * 50));
    }

    [Fact]
    public void Bars_follow_the_work_and_each_of_its_steps_is_over_when_as_little_is_left_as_the_configuration_forgives()
    {
        Start();
        WaitForConfiguration();
        var configs = LaundryRemoteConfig.Current;
        (configs.carpetFoamIntervalToComplete, configs.carpetWaterCleanIntervalToComplete) = (0.6f, 0.3f);
        (configs.carpetRepairIntervalToComplete, configs.carpetPaintCleanIntervalToComplete) = (0.3f, 0.6f);
        Arrive();
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.RepairRoom);
        World.Step();
        LayCarpets(FindBuilding<CarpetArea>(Buildings.CarpetArea1));
        var torn = FindBuilding<RepairCarpetArea>(Buildings.RepairArea);
        World.WaitUntil(() => torn.WantedMachine == CarpetCleaningMachineType.RepairMachine, 40);
        Finish(FindBuilding<CarpetArea>(Buildings.CarpetArea1), 0.4f, 0.7f);
        Finish(torn, 0.7f, 0.4f);

        void Finish(CarpetStation station, params float[] neededShares)
        {
            foreach (var (bar, needed) in new[] { station.foamProgressUI, station.waterProgressUI }.Zip(neededShares))
            {
                var machine = station.WantedMachine;
                World.WaitUntil(() => bar.content.Active, 1);
                CarpetBrush.StrokeFromLeft(station, needed - 0.15f);
                World.AssertStays(() => station.WantedMachine == machine, 1);
                Assert.Equal(station.cloth.Progress, bar.fillBarImage.FillShare, 0.02f);
                CarpetBrush.StrokeFromLeft(station, needed + 0.05f);
                World.WaitUntil(() => station.WantedMachine != machine && !bar.content.Active, 3);
            }
            World.WaitUntil(() => station.outputStorage.items.Count == 1 && station.doneProgressUI.content.Active, 3);
            station.outputStorage.TakeLastItem();
            World.WaitUntil(() => !station.doneProgressUI.content.Active, 1);
        }
    }

    [Theory]
    [InlineData(CarpetCleaningMachineType.FoamerMachine, CarpetUpgradeType.FoamSize)]
    [InlineData(CarpetCleaningMachineType.WaterCleanerMachine, CarpetUpgradeType.WaterSize)]
    public void A_better_machine_reaches_farther_from_its_purchase_on(CarpetCleaningMachineType machine, CarpetUpgradeType upgrade)
    {
        Enter();
        Brain.CarpetCleaningMachineSelector.ChangeMachine(machine, isInUse: true);
        float before = CleanStanding(Buildings.CarpetArea1);
        foreach (var bought in new[] { upgrade, upgrade, CarpetUpgradeType.MovementSpeed }) // which changes no machine
            CarpetUpgradeController.Instance.OnCarpetUpgraded(bought, CostType.Currency);
        float after = CleanStanding(Buildings.CarpetArea2);
        Assert.InRange(after, before * 1.2f, 0.8f);
        Restart();
        Arrive();
        Brain.CarpetCleaningMachineSelector.ChangeMachine(machine, isInUse: true);
        Assert.Equal(after, CleanStanding(Buildings.CarpetArea1), 0.02f);

        // The share of a carpet that somebody cleans who stands in its middle.
        float CleanStanding(BuildingItem item)
        {
            var station = FindBuilding<CarpetArea>(item);
            CurrentScene.Unlock(item);
            World.Step();
            LayCarpets(station);
            if (machine == CarpetCleaningMachineType.WaterCleanerMachine) CarpetBrush.StrokeFromLeft(station, 1);
            World.WaitUntil(() => station.WantedMachine == machine, 2);
            float speed = Brain.ForwardSpeed;
            PlayerMovement.Current.agent.PlaceAt(station.Position);
            World.Run(3); // foam swells
            Assert.True(Brain.ForwardSpeed < speed);
            PlayerMovement.Current.agent.PlaceAt(Businesses.Carpet.Origin + CarpetPlan.Start);
            World.WaitUntil(() => Brain.ForwardSpeed == speed, 1);
            return station.cloth.Progress;
        }
    }

    [Fact]
    public void Only_the_machine_that_a_carpet_waits_for_slows_the_player_down_and_is_heard_unless_he_wants_no_sound()
    {
        Enter();
        var station = OpenStationWithCarpet();
        float speed = Brain.ForwardSpeed;
        PlayerMovement.Current.agent.PlaceAt(station.Position);
        World.AssertStays(() => Brain.ForwardSpeed == speed, 0.5f);
        Take(CarpetCleaningMachineType.WaterCleanerMachine);
        World.AssertStays(() => Brain.ForwardSpeed == speed, 0.5f);
        foreach (bool hasSound in new[] { false, true })
        {
            PersistManager.Instance.SoundsEnabled = hasSound;
            Take(CarpetCleaningMachineType.FoamerMachine);
            World.WaitUntil(() => Brain.ForwardSpeed < speed, 0.5f);
            Assert.Equal(hasSound, Scenes.FindFirst<CarpetFoamerMachine>()!.audioSource.IsPlaying);
            Take(CarpetCleaningMachineType.None);
            World.WaitUntil(() => Brain.ForwardSpeed == speed, 0.5f);
        }

        static void Take(CarpetCleaningMachineType machine) => Brain.CarpetCleaningMachineSelector.ChangeMachine(machine, isInUse: true);
    }

    [Fact]
    public void Carpets_lie_on_a_cart_that_stands_on_the_floor()
    {
        Enter();
        Load.AddOneItem(Pool.Take(Pieces.CleanCarpets[0]), isAnimated: false, beyondCapacity: true);
        World.Run(0.5f); // the cart comes with its load
        Assert.Equal(CarpetCartBuilder.DeckHeight, Load.RootTransform.Position.Y, 0.05f);
    }

    [Fact]
    public void Whoever_comes_for_a_carpet_is_told_when_no_station_is_free()
    {
        EnterAfterTutorial();
        var station = OpenStationWithCarpet();
        var counter = FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout).checkOutInputStorage.checkOutOutputStorage;
        Assert.True(counter.TryAdd(Pool.Take(Pieces.DirtyCarpets[0]), 0));
        PlayerMovement.Current.agent.PlaceAt(counter.trigger!.Position);
        World.WaitUntil(() => Load.maxMarker!.Active, 5);
        Assert.StartsWith("NO FREE", Load.maxText.Text);
        station.OnCleaningFinished();
        World.WaitUntil(() => Load.allResItems.Count == 1 && !Load.maxMarker!.Active, 1);
    }

    [Fact]
    public void Of_precious_carpets_one_at_a_time_is_taken_and_only_while_their_station_is_free()
    {
        EnterAfterTutorial();
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.VipArea);
        var station = FindBuilding<CarpetArea>(Buildings.VipArea);
        World.WaitUntil(() => station.hasCarpet, 10);
        var counter = FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout).checkOutVipInputStorage;
        for (int i = 0; i < 2; i++) counter.AddItemInstantly(Pool.Take(Pieces.DirtyCarpets[(int)CarpetCustomerType.Vip]));
        PlayerMovement.Current.agent.PlaceAt(counter.checkOutOutputStorage.trigger!.Position);
        World.AssertStays(() => Load.allResItems.Count == 0, 2);
        station.OnCleaningFinished();
        World.WaitUntil(() => Load.allResItems.Count == 1, 2);
        World.AssertStays(() => Load.allResItems.Count == 1, 2);
    }

    [Fact]
    public void Whoever_stands_on_a_station_of_another_colour_is_told_so()
    {
        EnterAfterTutorial();
        var station = OpenStation();
        Load.AddOneItem(Pool.Take(Pieces.DirtyCarpets[(int)CarpetCustomerType.Vip]), isAnimated: false, beyondCapacity: true);
        PlayerMovement.Current.agent.PlaceAt(station.inputStorage.trigger!.Position);
        World.WaitUntil(() => Load.maxMarker!.Active, 5);
        Assert.StartsWith("OTHER", Load.maxText.Text);
    }

    [Fact]
    public void A_nearly_rinsed_carpet_is_finished_by_itself_but_only_after_some_work()
    {
        Enter();
        var station = OpenStationWithCarpet();
        CarpetBrush.StrokeFromLeft(station, 1);
        World.WaitUntil(() => station.carpetAreaStates == CarpetAreaStates.Foamed, 2);
        CarpetBrush.StrokeFromLeft(station, 0.92f);
        World.AssertStays(() => station.carpetAreaStates == CarpetAreaStates.Foamed, 4);
        station.cloth.KeepAwake();
        World.WaitUntil(() => !station.hasCarpet, 6);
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
    public void A_bug_that_was_being_sucked_up_is_gone_when_the_vacuum_is_put_back_and_the_next_carpets_can_be_caught()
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

        foreach (var bug in Scenes.FindAll<Bug>())
        {
            bug.OnVacuumStarted();
            bug.OnVacuumEnd();
        }
        station.PreLoadCarpet();
        World.WaitUntil(() => station.bugCarpetStates == BugCarpetStates.Buggy, 5);
        Brain.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.BugVacuum, isInUse: true);
        World.WaitUntil(() => station.currentBugCount < station.totalBugCount, 30);
    }

    [Fact]
    public void A_carpet_without_any_bugs_can_be_sprayed_at_once()
    {
        Enter();
        LaundryRemoteConfig.Current.carpetBugCount = 0;
        CurrentScene.Unlock(Buildings.BugRoom);
        World.WaitUntil(static () => FindBuilding<BugCarpetArea>(Buildings.BugArea).bugCarpetStates == BugCarpetStates.Dirty, 30);
    }

    void EnterAfterTutorial()
    {
        Enter();
        Scenes.FindFirst<CarpetTutorial>()!.IsTutorialCompleted = true;
    }
}
