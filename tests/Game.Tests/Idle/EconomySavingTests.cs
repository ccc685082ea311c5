/*
 * Checks what remains of money, characters and buildings when a write is cut short or fails, or
 * when a file is damaged, incomplete or older. The tests change the inventory, have it written,
 * and open the wallet anew through Reopen or StartAgain to see what came back. SaveStore.Freeze
 * goes before a reopen where the process is meant to die, so that closing the old world can't save
 * what a crash would have lost. AtomicFiles.OnWriteStep lets a test fail a write at a chosen step.
 */
using PlovikStudio.ArcadeIdleSystem.Data;

namespace Quenvar.Tests;

public sealed class EconomySavingTests : WorldWithWallet
{
    const string RailKey = "band";

    /// <summary>The process dies after the first step of a write, after the second, and so on until one gets through.</summary>
    [Fact]
    public void Dying_while_saving_never_takes_a_purchase_away()
    {
        var found = new List<(int Money, int Paid)>();
        // LastOrDefault gives (0, 0) for the empty list, so the loop begins, and it ends with the
        // first write that gets through: 100 - 60 = 40 left and 60 paid.
        for (int lastStep = 0; found.LastOrDefault() != (40, 60); lastStep++)
        {
            BeginAnewWith(100);
            IdleInventory.persistentBuildings[RailKey].cost.paidAmount = IdleInventory.SpendMoney(60);
            DieWhileSaving(lastStep);
            Reopen();
            found.Add((IdleInventory.TotalMoney, IdleInventory.persistentBuildings[RailKey].cost.paidAmount));
        }
        // Distinct keeps the order of appearance. Having paid without losing the money is allowed
        // in between, but (40, 0), money gone for nothing, is not; so the payment has to reach the
        // disk before the smaller balance does.
        Assert.Equal([(100, 0), (100, 60), (40, 60)], found.Distinct());
    }

    [Fact]
    public void A_failed_write_is_tried_again_at_the_next_occasion()
    {
        IdleInventory.EarnMoney(10);
        AtomicFiles.OnWriteStep = (_, _) => throw new IOException("The disk is full");
        World.ExpectError("The disk is full");
        World.RunUntilSaved();
        // Nothing is earned after the failure, so the 10 can only come from a later attempt to
        // write the same change.
        AtomicFiles.OnWriteStep = null;
        Reopen();
        Assert.Equal(10, IdleInventory.TotalMoney);
    }

    [Fact]
    public void A_damaged_wallet_comes_back_from_its_backup()
    {
        IdleInventory.EarnMoney(10);
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        World.RunUntilSaved();
        string whole = File.ReadAllText(PathOf(IdleFiles.Inventory));
        Reopen();
        File.WriteAllText(PathOf(IdleFiles.Inventory), whole[..(whole.Length / 2)]);
        // The open wallet still has the right numbers in memory and must not write them over the
        // damaged file.
        SaveStore.Freeze();
        Reopen();
        Assert.Equal((10, 1, 1), (IdleInventory.TotalMoney, IdleInventory.WorkerCount, Wallet.idleReferences.workerShopItems[0].boughtCount));
        Assert.True(File.Exists(PathOf(IdleFiles.Inventory) + ".damaged"));
    }

    [Theory]
    [InlineData("\"characters\":{")]
    [InlineData("\"characterShopItems\":{")]
    [InlineData("\"you\":{")]
    [InlineData("\"worker_dirty\":{\"count\"")]
    [InlineData("\"upgrades\":{")]
    public void A_saved_wallet_in_which_a_part_is_missing_keeps_the_rest(string lost)
    {
        IdleInventory.EarnMoney(10);
        World.RunUntilSaved();
        // The name keeps its quotes: from "characters":{ it takes "characters".
        string whole = File.ReadAllText(PathOf(IdleFiles.Inventory)), name = lost[..lost.IndexOf(':')];
        SaveStore.Freeze();
        // The file is edited after the old world has closed and before OpenWallet reads it.
        Restart();
        // The part becomes null and its content moves under another key, as in
        // "characters":null,"lost":{ so that the JSON stays well formed. Replace changes each
        // occurrence.
        File.WriteAllText(PathOf(IdleFiles.Inventory), whole.Replace(lost, $"{name}:null,\"lost\"{lost[name.Length..]}"));
        OpenWallet();
        // Hiring and training use the parts that were lost, so they show that these were filled in
        // again.
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        Assert.True(IdleInventory.UpgradeCharacterLevel(Characters.Player, 0, CharacterLevelUpgradeType.CollectCapacity, isFree: true));
        Assert.Equal((10, 1), (IdleInventory.TotalMoney, IdleInventory.WorkerCount));
    }

    [Fact]
    public void An_older_save_gets_what_was_added_since()
    {
        // Taken out of the live state, so that the save made on reopening lacks them as an older
        // one would.
        Wallet.state.currencies.Remove("diamond");
        Wallet.state.characters.Remove("worker_clean");
        Wallet.state.characters["you"].upgrades.Remove("MovementSpeed");
        Wallet.state.characterShopItems.Remove("worker_shoe");
        Reopen();

        IdleInventory.EarnMoney(3, Currencies.Diamond);
        IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        IdleInventory.GetNewCharacter(Characters.ShoeCarrier);
        Assert.True(IdleInventory.UpgradeCharacterLevel(Characters.Player, 0, CharacterLevelUpgradeType.MovementSpeed, isFree: true));
        Reopen();
        Assert.Equal((3, 2), (IdleInventory.TotalDiamond, IdleInventory.WorkerCount));
        Assert.Equal(6.5f, IdleInventory.GetCharacterData(Characters.Player).movementSpeed);
    }

    /// <summary>No money changes hands, which would be saved in any case.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_was_trained_or_hired_for_an_ad_is_still_so_after_a_crash(bool isHired)
    {
        // Gets earlier changes out of the way, so that the next save is due to the hiring or
        // training alone.
        World.RunUntilSaved();
        if (isHired) IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        else IdleInventory.UpgradeCharacterLevel(Characters.DirtyClothesCarrier, 0, CharacterLevelUpgradeType.CollectCapacity, isFree: true);
        World.RunUntilSaved();
        SaveStore.Freeze();
        Reopen();
        // Hired: one worker with the capacity of 2 that he starts with. Trained: no worker, but
        // the capacity has gone from 2 to 4.
        Assert.Equal((isHired ? 1 : 0, isHired ? 2 : 4),
            (IdleInventory.WorkerCount, IdleInventory.GetCharacterData(Characters.DirtyClothesCarrier).collectCapacity));
    }

    [Fact]
    public void A_saved_character_gets_levels_that_its_kind_did_not_have_yet()
    {
        var kind = new WorkerItem
        {
            id = "new", upgradeDict = new() { [CharacterLevelUpgradeType.MovementSpeed] = new() { upgrades = [MakeLevel(4)] } },
        };
        // The record is made while the kind has one level; Link has to add the second without
        // losing the first.
        var record = new CharacterPersistData(kind);
        kind.upgradeDict[CharacterLevelUpgradeType.MovementSpeed].upgrades.Add(MakeLevel(5));
        record.Link(kind);
        Assert.Equal([4, 5], record.upgrades["MovementSpeed"].upgrades.Select(level => level.value));

        static CharacterItemUpgrade MakeLevel(float speed) => new() { value = speed };
    }

    [Fact]
    public void A_buildings_record_changes_its_levels_without_touching_the_definition()
    {
        var item = new BuildingItem { inputCapacity = 10, upgrades = [new() { outputCapacity = 40 }, new() { outputCapacity = 60 }] };
        var record = new BuildingPersistData(available: true, unlocked: true, item);
        // The record must hold its own copies of the levels, or this price would show up in the
        // definition, too.
        record.upgrades[0].cost.amount = 5;
        Assert.Equal(0, item.upgrades[0].cost.amount);

        var seen = new List<(int, int)>();
        for (int i = 0; i < 3; i++)
        {
            record.UpgradeLevel(null!, 6);
            seen.Add((record.inputCapacity, record.outputCapacity));
        }
        // The output follows the two levels, 40 and 60. The third call finds no further level and
        // changes nothing.
        Assert.Equal([(22, 40), (58, 60), (58, 60)], seen);
        Assert.False(record.IsMaxLevel);
    }

    /// <summary>With a password a new game is encrypted; a game that began without one stays as it is.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_first_start_decides_whether_saves_are_encrypted(bool hasPasswordAtOnce)
    {
        BeginGame(hasPasswordAtOnce);
        // The password is there in both cases now, so only the first start can make the
        // difference.
        StartAgain(hasPassword: true);
        Assert.Equal((hasPasswordAtOnce, 10), (SaveStore.DefaultEncryption.IsEncrypted, IdleInventory.TotalMoney));
    }

    /// <summary>It stands in the backup, too.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Whether_saves_are_encrypted_is_known_though_the_file_that_says_so_is_damaged(bool hasPasswordAtOnce)
    {
        BeginGame(hasPasswordAtOnce);
        StartAgain(hasPassword: true);
        File.WriteAllText(PathOf("FileMigration"), "{");
        StartAgain(hasPassword: true);
        Assert.Equal((hasPasswordAtOnce, 10), (SaveStore.DefaultEncryption.IsEncrypted, IdleInventory.TotalMoney));
    }

    void BeginAnewWith(int money)
    {
        Delete(IdleFiles.Inventory);
        Delete(IdleFiles.Buildings);
        // Keeps the wallet that is still open from writing back the files just deleted.
        SaveStore.Freeze();
        Reopen();
        IdleInventory.persistentBuildings[RailKey] = new(available: true, unlocked: false, Buildings.SecondRail);
        IdleInventory.EarnMoney(money);
        // Puts the starting state on the disk, so that a write which dies at its first step leaves
        // (100, 0).
        Wallet.CacheBuildingPersistData();
    }

    void DieWhileSaving(int lastStep)
    {
        int steps = 0;
        AtomicFiles.OnWriteStep = (_, _) =>
        {
            // With 0 the first call throws; with 2 two calls pass and the third throws, as does
            // each one after it.
            if (steps++ >= lastStep) throw new OperationCanceledException();
        };
        try { Wallet.CacheBuildingPersistData(); }
        catch (OperationCanceledException) { }
        SaveStore.Freeze();
    }

    void BeginGame(bool hasPassword)
    {
        // Without any saves the following start counts as the first.
        SaveStore.EraseEverything();
        StartAgain(hasPassword);
        IdleInventory.EarnMoney(10);
    }

    void StartAgain(bool hasPassword)
    {
        Restart();
        // The order matters: the settings bring the password, CheckMigration then settles the
        // encryption, and only after that can OpenWallet read the saves.
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), $$"""{ "savePassword": "{{(hasPassword ? "sesame" : "")}}" }""");
        Settings.Load([]);
        IdleFileMigration.CheckMigration();
        OpenWallet();
    }
}
