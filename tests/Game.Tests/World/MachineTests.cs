/*
 * Watches washing machines from outside: dirty garments go into inputStorage, time passes, and
 * outputStorage, sound and view tell what happened. TableMachineProps sets up either a washer with
 * a band and a view or a plain machine. The capacities of the storages are the means of control,
 * since a full output stops the washing and more room lets it go on. Tests of levels pay from the
 * wallet through UpgradeLevel, and most then call OnBuildingLevelUpgrade by hand so that the
 * machine takes over the new values.
 */
using Quenvar.Art.Laundry;
using ClothItem = PlovikStudio.ArcadeIdleSystem.Items.ClothItem;

namespace Quenvar.Tests;

public sealed class MachineTests : WorldWithWallet
{
    [Theory, InlineData(0, 24), InlineData(1, 30)]
    public void A_machine_washes_faster_with_its_next_level(int level, int garmentsInHalfAMinute)
    {
        IdleInventory.EarnMoney(5000);
        var machine = TableMachineProps.AddWasher(Buildings.FirstWashingMachine, default);
        for (int i = 0; i < level; i++) machine.UpgradeLevel();
        machine.OnBuildingLevelUpgrade(machine);
        // Has to follow OnBuildingLevelUpgrade, which sets the capacity for the level. With room
        // for 100 the 60 garments cannot fill the output and slow the measurement.
        machine.outputStorage.SetCapacity(100);
        AddDirtyClothes(machine, 60);
        // The clock starts at the first finished garment, so the time to get going does not count.
        World.WaitUntil(() => machine.outputStorage.items.Count > 0, 10);
        World.Run(30);
        var look = machine.FindInChildren<WasherView>()!;
        Assert.Equal((true, level), (look.IsWorking, look.Level));
        // The first garment is taken off as it came before the clock started. 24 in 30 seconds
        // means one every 1.25 seconds, 30 means one a second; one more or less is allowed at the
        // edges.
        Assert.InRange(machine.outputStorage.items.Count - 1, garmentsInHalfAMinute - 1, garmentsInHalfAMinute + 1);
        // The maximum is taken because garments on the band may be slower or stand still.
        Assert.Equal(LaundryRemoteConfig.Current.washMachineRaySpeeds[level], machine.controllersOnBand.Max(garment => garment.Speed));
    }

    [Fact]
    public void A_machine_holds_more_with_its_next_level()
    {
        IdleInventory.EarnMoney(5000);
        var machine = TableMachineProps.AddWasher(Buildings.FirstWashingMachine, default);
        var (input, output) = (machine.inputStorage.capacity, machine.outputStorage.capacity);
        machine.UpgradeLevel();
        machine.OnBuildingLevelUpgrade(machine);
        // At least one more than before; the upper bound catches a capacity that makes no sense.
        Assert.InRange(machine.inputStorage.capacity, input + 1, 1000);
        Assert.InRange(machine.outputStorage.capacity, output + 1, 1000);
    }

    [Fact]
    public void A_machine_that_stands_still_because_it_is_full_goes_on_with_its_next_level()
    {
        IdleInventory.EarnMoney(5000);
        var machine = TableMachineProps.AddWasher(Buildings.FirstWashingMachine, default);
        machine.outputStorage.SetCapacity(20);
        AddDirtyClothes(machine, 60);
        World.WaitUntil(() => machine.outputStorage.IsFull, 120);
        // Five more seconds, so that the machine really stands still before the garments are
        // counted.
        World.Run(5);
        int full = machine.outputStorage.items.Count;
        machine.UpgradeLevel();
        machine.OnBuildingLevelUpgrade(machine);
        // More than the full count can only appear if the upgrade has both raised the capacity and
        // set the machine going again.
        World.WaitUntil(() => machine.outputStorage.items.Count > full, 10);
    }

    [Fact]
    public void A_level_is_only_had_for_its_whole_price_and_lasts()
    {
        var machine = TableMachineProps.AddWasher(Buildings.SecondWashingMachine, default);
        int price = machine.persistData.NextUpgrade!.cost.amount;
        // One short of the price: the upgrade has to be refused without taking anything.
        IdleInventory.EarnMoney(price - 1);
        machine.UpgradeLevel();
        Assert.Equal((0, price - 1), (machine.persistData.currentLevel, IdleInventory.TotalMoney));
        IdleInventory.EarnMoney(3);
        machine.UpgradeLevel();
        // Three more make price + 2, so the level is bought and 2 remain.
        Assert.Equal((1, 2), (machine.persistData.currentLevel, IdleInventory.TotalMoney));
        Reopen();
        Assert.Equal(1, TableMachineProps.AddWasher(Buildings.SecondWashingMachine, default).persistData.currentLevel);
    }

    [Theory, InlineData(1.5f), InlineData(0.3f)]
    public void A_plain_machine_gives_back_the_very_garments_that_it_takes(float seconds)
    {
        const int garments = 7, outputCapacity = 3;
        var machine = TableMachineProps.AddPlainMachine(Buildings.FirstWashingMachine, default);
        machine.persistData.produceDuration = seconds;
        machine.outputStorage.SetCapacity(outputCapacity);
        AddDirtyClothes(machine, garments);
        // The kinds repeat after four garments, but the index in the second place differs, so each
        // of the seven can be told apart.
        for (int i = 0; i < garments; i++) machine.inputStorage.items[i].clothController!.Garment = (ClothItem.Pants + i % 4, i);
        var brought = ListGarments(machine.inputStorage);
        World.Run(20); // longer than it takes to fill the table
        // Three lie on the output and four wait, seven in all: a stopped machine keeps no garment
        // inside.
        Assert.Equal((garments - outputCapacity, outputCapacity), (machine.inputStorage.items.Count, machine.outputStorage.items.Count));
        machine.outputStorage.SetCapacity(garments);
        World.WaitUntil(() => machine.outputStorage.items.Count == garments, 20);
        Assert.Equal(brought, ListGarments(machine.outputStorage));
    }

    [Fact]
    public void A_machine_is_heard_until_all_that_it_has_made_is_taken()
    {
        var machine = TableMachineProps.AddPlainMachine(Buildings.FirstWashingMachine, default);
        World.AssertStays(() => !machine.audioSource!.IsPlaying, 0.5f);
        AddDirtyClothes(machine, 2);
        World.WaitUntil(() => machine.audioSource!.IsPlaying, 0.1f);
        World.WaitUntil(() => machine.outputStorage.items.Count == 2, 20);
        while (machine.outputStorage.items.Count > 0) Pool.Return(machine.outputStorage.TakeLastItem()!);
        // With the input used up and the output cleared, nothing is left that could keep the sound
        // going.
        World.WaitUntil(() => !machine.audioSource!.IsPlaying, 0.1f);
    }

    [Fact]
    public void A_machine_is_silent_while_sounds_are_off()
    {
        var machine = TableMachineProps.AddPlainMachine(Buildings.FirstWashingMachine, default);
        AddDirtyClothes(machine, 2);
        // The clothes stay in the machine, so the third pass shows that the sound comes back in
        // the middle of work.
        foreach (bool isOn in new[] { true, false, true })
        {
            PersistManager.Instance.SoundsEnabled = isOn;
            World.Step(2);
            Assert.Equal(isOn, machine.audioSource!.IsPlaying);
        }
    }

    [Fact]
    public void A_machine_that_is_full_on_both_sides_stands_still()
    {
        var machine = TableMachineProps.AddPlainMachine(Buildings.FirstWashingMachine, default);
        machine.outputStorage.SetCapacity(1);
        AddDirtyClothes(machine, 3);
        World.WaitUntil(() => machine.outputStorage.IsFull, 10);
        // The output is full, but the input still has room, and that is enough for the machine to
        // be heard.
        Assert.True(machine.audioSource!.IsPlaying);
        // Lowering the capacity to what lies there makes the input full without adding a garment.
        machine.inputStorage.SetCapacity(machine.inputStorage.items.Count);
        World.WaitUntil(() => !machine.audioSource!.IsPlaying, 0.1f);
    }

    /// <summary>
    /// Sorted, so that two lists are equal whatever the order of washing was, and copied, so that a
    /// list taken earlier does not change as the storage empties.
    /// </summary>
    static IEnumerable<(ClothItem, int)> ListGarments(Storage storage) =>
        [.. storage.items.Select(item => item.clothController!.Garment).Order()];

    static void AddDirtyClothes(Machine machine, int garments)
    {
        for (int i = 0; i < garments; i++) machine.inputStorage.AddItemInstantly(Pool.Take(Pieces.DirtyCloth, Vector3.Zero, Quaternion.Identity));
    }
}
