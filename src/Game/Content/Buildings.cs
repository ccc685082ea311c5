using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Utils;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Content;

/// <summary>
/// Every building of every scene, as it is before any upgrade. Its price and levels stand in configuration.json, under building_ and the id.
/// The id is also its key in save files: a building missing here forgets its purchase at every start.
/// </summary>
public static class Buildings
{
    /// <summary>So that a desk never runs out of room for what customers pay.</summary>
    const int Endless = 999_999;

    static readonly Dictionary<string, BuildingItem> ById = [];

    public static readonly BuildingItem
        Basket = Add("basket", "Basket", CostType.Free, Icons.Cloth, input: 60, output: 60),
        WashingMachine = Machine("washing_machine", CostType.Free, seconds: 1.5f),
        Rail = Add("rail", "Rail", CostType.Free, Icons.Shirt, input: 30, output: 30),
        CashDesk = Add("cash_desk", "Cash desk", CostType.Free, Icons.Cashier, input: 90, output: Endless, pays: 2),
        Rail2 = Add("rail_2", "Rail", CostType.Free, Icons.Shirt, input: 30, output: 30),
        StaffRoom = Add("staff_room", "HR", CostType.Currency, Icons.Washerman),
        LockerRoom = Add("locker_room", "Lockers", CostType.Currency, Icons.Runner),
        WashingMachine1 = Machine("washing_machine_1"),
        Band = Add("band", "Band", CostType.Currency, Icons.Shirt, input: 30, output: 30),
        WashingMachine2 = Machine("washing_machine_2"),
        LaundryExpansion = Add("laundry_expansion", "More room", CostType.Currency, Icons.Map),
        WashingMachine3 = Machine("washing_machine_3"),
        WashingMachine4 = Machine("washing_machine_4"),
        WashingMachine5 = Machine("washing_machine_5");

    /// <summary>Ids and save keys, for the game manager and the wallet.</summary>
    public static BuildingUniqueKeyConnection Keys() => new()
    {
        Connections = [.. ById.Keys.Select(id => new BuildingUniqueKeyConnection.Connection(id, id))],
    };

    static BuildingItem Machine(string id, CostType costType = CostType.Currency, float seconds = 2)
    {
        var machine = Add(id, "Washing machine", costType, Icons.Washer, input: 10, output: 20);
        machine.buildingType = BuildingType.Crafter;
        machine.produceDuration = seconds;
        machine.craftItem = new() { resourceCurrency = Currencies.DirtyCloth, yieldCurrency = Currencies.CleanCloth };
        return machine;
    }

    static BuildingItem Add(string id, string title, CostType costType, Picture icon, int input = 5, int output = 5, int pays = 0) => ById[id] = new()
    {
        id = id, eventID = id.Replace("laundry_", ""), title = title, icon = icon, inputCapacity = input, outputCapacity = output,
        produceMethod = ProduceMethod.JumpOut, produceItem = pays == 0 ? null : new() { yieldCurrency = Currencies.Money, amount = pays },
        cost = new() { costType = costType, currency = Currencies.Money },
    };
}
