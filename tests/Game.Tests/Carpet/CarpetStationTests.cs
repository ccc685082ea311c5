/*
 * Plays a carpet through its station and checks when a machine counts as done, what the bars and
 * the sign show, and when a carpet is finished without the brush. The tests enter the shop through
 * the inherited run, lay a carpet with LayCarpetFor or OpenStationWithCarpet, and stroke a share
 * of it with CarpetBrush. FinishStep does the whole work of one machine, so one call moves the
 * station on to its second machine. Configuration has to be changed between WaitForConfiguration
 * and Arrive.
 */
namespace Quenvar.Tests;

/// <summary>Carpets on their stations, from the first touch of a machine until they are rolled up.</summary>
public sealed class CarpetStationTests : CarpetRun
{
    [Theory]
    [InlineData(CarpetCleaningMachineType.FoamerMachine, 0.4f)]
    [InlineData(CarpetCleaningMachineType.WaterCleanerMachine, 0.6f)]
    [InlineData(CarpetCleaningMachineType.RepairMachine, 0.8f)]
    [InlineData(CarpetCleaningMachineType.PaintMachine, 0.2f)]
    public void A_machine_is_done_when_as_little_of_a_carpet_is_left_as_the_configuration_forgives(
        CarpetCleaningMachineType machine, float neededShare)
    {
        Start();
        WaitForConfiguration();
        // These values are the shares that may be left over, so each is one minus the needed share
        // above: 0.6 left for foam means that 0.4 has to be worked.
        var configs = LaundryRemoteConfig.Current;
        (configs.carpetFoamIntervalToComplete, configs.carpetWaterCleanIntervalToComplete) = (0.6f, 0.4f);
        (configs.carpetRepairIntervalToComplete, configs.carpetPaintCleanIntervalToComplete) = (0.2f, 0.8f);
        Arrive();
        var station = LayCarpetFor(machine);
        World.Run(0.6f); // until the work is watched

        // First just too little, then just enough: the foamer with 0.4 still has to be wanted
        // after 0.25 and no more after 0.45.
        CarpetBrush.StrokeFromLeft(station, neededShare - 0.15f);
        World.AssertStays(() => station.WantedMachine == machine, 1);
        CarpetBrush.StrokeFromLeft(station, neededShare + 0.05f);
        World.WaitUntil(() => station.WantedMachine != machine, 3);
    }

    [Theory]
    [InlineData(CarpetCleaningMachineType.FoamerMachine)]
    [InlineData(CarpetCleaningMachineType.WaterCleanerMachine)]
    [InlineData(CarpetCleaningMachineType.RepairMachine)]
    [InlineData(CarpetCleaningMachineType.PaintMachine)]
    public void A_bar_shows_how_far_a_machine_is_and_goes_when_it_is_done(CarpetCleaningMachineType machine)
    {
        Enter();
        var station = LayCarpetFor(machine);
        // The first machine of either kind of station uses the foam bar, the second one the water
        // bar.
        bool isFirst = machine is CarpetCleaningMachineType.FoamerMachine or CarpetCleaningMachineType.RepairMachine;
        var bar = isFirst ? station.foamProgressUI : station.waterProgressUI;
        World.WaitUntil(() => bar.content.Active, 1);

        CarpetBrush.StrokeFromLeft(station, 0.5f);
        World.Run(0.5f); // until the bar has followed
        Assert.Equal(station.cloth.Progress, bar.fillBarImage.FillShare, 0.02f);
        FinishStep(station);
        World.WaitUntil(() => !bar.content.Active, 1);
    }

    [Fact]
    public void A_sign_calls_for_a_clean_carpet_until_that_is_taken()
    {
        Enter();
        var station = OpenStationWithCarpet();
        FinishStep(station);
        FinishStep(station);
        World.WaitUntil(() => station.outputStorage.items.Count == 1, 3);
        World.WaitUntil(() => station.doneProgressUI.content.Active, 1);
        station.outputStorage.TakeLastItem();
        World.WaitUntil(() => !station.doneProgressUI.content.Active, 1);
    }

    [Fact]
    public void A_nearly_rinsed_carpet_is_finished_by_itself_but_only_after_some_work()
    {
        Enter();
        var station = OpenStationWithCarpet();
        FinishStep(station);
        CarpetBrush.StrokeFromLeft(station, 0.92f);
        World.AssertStays(() => station.carpetAreaStates == CarpetAreaStates.Foamed, 4);
        // No further stroke follows, so the carpet leaves only because the cloth counts as being
        // worked on again.
        station.cloth.KeepAwake();
        World.WaitUntil(() => !station.hasCarpet, 6);
    }

    /// <summary>On the first station of its kind, and as far as the machine needs it.</summary>
    CarpetStation LayCarpetFor(CarpetCleaningMachineType machine)
    {
        CarpetStation station = RepairStation;
        if (machine is CarpetCleaningMachineType.RepairMachine or CarpetCleaningMachineType.PaintMachine)
            OpenRoomWithCarpet(Buildings.RepairRoom, station);
        else
            station = OpenStationWithCarpet();
        // A fresh carpet wants its station's first machine. For water or paint that one's work is
        // done here.
        if (station.WantedMachine != machine) FinishStep(station);
        Assert.Equal(machine, station.WantedMachine);
        return station;
    }
}
