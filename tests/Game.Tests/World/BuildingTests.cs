/*
 * Exercises single buildings in a small world: being offered or given, taking levels from the
 * remote configuration, bringing what depends on them, and changing their look by level. A test
 * places buildings with AddBuilding, acts on them, lets World advance where time is needed, and
 * reads their flags or persistData. Where saved state matters, Reopen ends the session and the
 * building is added again, because the asserted values must come from the new one. Overrides in
 * LaundryRemoteConfig.Current.buildings are keyed by item id and set before the building is added.
 */
namespace Quenvar.Tests;

/// <summary>When buildings come on offer, and how they look.</summary>
public sealed class BuildingTests : WorldWithBuildings
{
    /// <summary>No money changes hands, which would save them along with the wallet.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_is_given_or_offered_is_still_so_after_a_crash(bool isGiven)
    {
        var building = AddBuilding(FirstItem);
        // This save holds the building untouched, so only the second one, after the change, can
        // carry what is asserted.
        World.RunUntilSaved();
        if (isGiven) building.UnlockBuildingWithSave();
        else building.SetAvailable();
        World.RunUntilSaved();
        // Frozen before Reopen, so that the state has to come from the save just made and not from
        // one at closing.
        SaveStore.Freeze();
        Reopen();
        building = AddBuilding(FirstItem);
        Assert.Equal((isGiven, !isGiven), (building.IsUnlocked, building.IsAvailable));
    }

    /// <summary>Levels that the item lacks are added as long as they leave no gap.</summary>
    [Fact]
    public void The_configuration_changes_and_extends_the_levels_of_a_building()
    {
        var item = new BuildingItem { id = "test", cost = new() { currency = Currencies.Money }, upgrades = [new() { produceDuration = 9 }] };
        // Level 1 overwrites the item's own duration of 9, level 2 is appended, and level 4 is
        // dropped because there is no level 3. Two upgrades remain: (1, 30, 40) and (2, 50, 60).
        LaundryRemoteConfig.Current.buildings["test"] = new()
        {
            [IdleRemotePropertyType.ProduceDuration] = new() { [1] = Level(1), [2] = Level(2), [4] = Level(4) },
            [IdleRemotePropertyType.InputCapacity] = new() { [1] = Level(30), [2] = Level(50) },
            [IdleRemotePropertyType.OutputCapacity] = new() { [1] = Level(40), [2] = Level(60) },
        };
        Assert.Equal([(1, 30, 40), (2, 50, 60)], AddBuilding(item).persistData.upgrades.Select(
            upgrade => (upgrade.produceDuration, upgrade.inputCapacity, upgrade.outputCapacity)));

        static IdleRemoteItem Level(int value) => new() { Cost = value, Value = value };
    }

    [Fact]
    public void A_new_level_that_only_names_a_speed_keeps_what_the_machine_holds()
    {
        var item = new BuildingItem { id = "test", cost = new() { currency = Currencies.Money }, outputCapacity = 40 };
        LaundryRemoteConfig.Current.buildings["test"] = new() { [IdleRemotePropertyType.ProduceDuration] = new() { [1] = new() { Value = 3 } } };
        var building = AddBuilding(item);
        building.UpgradeLevel();
        // The configured level gives only a duration of 3. The capacity of 40 comes from the item
        // and has to carry over instead of falling to zero.
        Assert.Equal((3f, 40), (building.persistData.produceDuration, building.persistData.outputCapacity));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_configuration_may_let_one_offer_bring_the_next(bool isOrdered)
    {
        LaundryRemoteConfig.Current.isSecondMachinesOrdered = isOrdered;
        var (second, third) = (AddBuilding(SecondItem), AddBuilding(Buildings.ThirdWashingMachine));
        // Only the first entry of nextAvailableBuildings follows, and only when the flag is set;
        // the third building stays off in both cases.
        AddBuilding(FirstItem, it => it.nextAvailableBuildings = [second, third]).SetAvailable();
        Assert.False(second.IsAvailable);
        World.Run(0.5f); // the next offer comes a moment later
        Assert.Equal((isOrdered, false), (second.IsAvailable, third.IsAvailable));
    }

    [Fact]
    public void Whoever_asks_what_a_building_requires_may_offer_it_with_that()
    {
        var first = AddBuilding(FirstItem);
        var second = AddBuilding(SecondItem, it => it.requireBuildings.Add(first));
        // Tuple elements are evaluated from left to right, so IsAvailable is read after the call.
        // With isOnlyAsked false a met requirement also puts the building on offer; with true the
        // answer comes without that effect.
        Assert.Equal((false, false), (second.CheckRequirements(isOnlyAsked: false), second.IsAvailable));
        first.UnlockBuildingWithSave();
        Assert.Equal((true, false), (second.CheckRequirements(isOnlyAsked: true), second.IsAvailable));
        Assert.Equal((true, true), (second.CheckRequirements(isOnlyAsked: false), second.IsAvailable));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_comes_with_a_building_is_there_even_if_the_player_left_at_once(bool isBoughtBefore)
    {
        var (room, machine) = (AddBuilding(FirstItem), AddBuilding(SecondItem));
        // If the room is bought already, the depender finds it unlocked when it is added and has
        // to catch up within one step. Otherwise it has to react to the unlocking further down.
        if (isBoughtBefore) room.UnlockBuildingWithSave();
        room.Object.Add<BuildingDepender>(it => (it.source, it.target) = (room, machine));
        World.Step();
        Assert.Equal(isBoughtBefore, machine.IsUnlocked);
        // In the bought case this unlocks the room a second time. No time passes before the check,
        // so the machine has to follow within the same call.
        room.UnlockBuildingWithSave();
        Assert.True(machine.IsUnlocked);
    }

    [Fact]
    public void What_is_bought_in_a_hidden_room_offers_the_next_building_once_that_is_shown()
    {
        var next = AddBuilding(SecondItem);
        var building = AddBuilding(FirstItem, it => it.nextBuildings.Add(next));
        // The link is needed in both directions: the first building names its successor, and the
        // successor names it as a requirement.
        next.requireBuildings.Add(building);
        var room = Scenes.Create("Room");
        building.Object.SetParent(room);
        room.Active = false;
        building.UnlockBuildingWithSave();
        Assert.False(next.IsAvailable);
        // The offer that was held back while the room was inactive has to come with the activation
        // itself, as no step runs in between.
        room.Active = true;
        Assert.True(next.IsAvailable);
    }

    [Fact]
    public void A_new_configuration_also_changes_a_machine_that_was_improved_before()
    {
        SetSpeed(5);
        IdleInventory.EarnMoney(100);
        AddBuilding(FirstItem).UpgradeLevel();
        Reopen();
        SetSpeed(3);
        var record = AddBuilding(FirstItem).persistData;
        // The level comes from the save and the speed from the new configuration: level 1 was
        // bought at speed 5 and now runs at 3.
        Assert.Equal((1, 3f), (record.currentLevel, record.produceDuration));

        // Replaces the whole entry of the item, so it has to run before AddBuilding reads it.
        static void SetSpeed(int seconds) => LaundryRemoteConfig.Current.buildings[FirstItem.id] = new()
        {
            [IdleRemotePropertyType.ProduceDuration] = new() { [1] = new() { Cost = 1, Value = seconds } },
        };
    }

    /// <summary>The last look serves all levels beyond.</summary>
    [Fact]
    public void A_building_shows_what_belongs_to_its_level_and_nothing_of_the_others()
    {
        IdleInventory.EarnMoney(100_000);
        var building = AddBuildingWithLooks();
        building.UnlockBuildingWithSave();
        var seen = new List<string>();
        // Passes 0 to 3 look at the building at that level and then upgrade it. The last upgrade
        // goes beyond the three configured levels, and nothing is read after it.
        for (int level = 0; level < 4; level++)
        {
            World.Run(1); // until it has changed
            seen.Add(ListShown(building));
            building.UpgradeLevel();
        }
        // At level 0 none of the looks is switched on, not even the one named 0. Level 3 has no
        // look of its own and keeps that of level 2.
        Assert.Equal(["", "1", "2", "2"], seen);
    }

    [Fact]
    public void A_building_looks_as_good_after_a_restart()
    {
        IdleInventory.EarnMoney(100_000);
        var building = AddBuildingWithLooks();
        building.UnlockBuildingWithSave();
        building.UpgradeLevel();
        Reopen();
        // Read without letting time pass, so the look has to be right as soon as the building is
        // added.
        Assert.Equal("1", ListShown(AddBuildingWithLooks()));
    }

    /// <summary>
    /// Joins the names of all active parts in level order. Two looks shown at once would give "12",
    /// so a leftover of another level fails the comparison too.
    /// </summary>
    static string ListShown(Building building) =>
        string.Concat(building.levelUpgradeObjects.SelectMany(level => level.objects).Where(part => part.Active).Select(part => part.Name));

    /// <summary>One for each of its first levels.</summary>
    static Building AddBuildingWithLooks()
    {
        var level = new IdleRemoteItem { Cost = 1, Value = 1 };
        LaundryRemoteConfig.Current.buildings[FirstItem.id] = new()
        {
            [IdleRemotePropertyType.ProduceDuration] = new() { [1] = level, [2] = level, [3] = level },
        };
        // The looks are created inactive under the building, so one that is found active was
        // switched on by the building. There are three looks for levels 0 to 3, which leaves the
        // last level without one.
        return AddBuilding(FirstItem, it => it.levelUpgradeObjects =
            [.. new[] { "0", "1", "2" }.Select(look => new BuildingLevelUpgradeObjects { objects = [Scenes.CreateInactive(look, it.Object)] })]);
    }
}
