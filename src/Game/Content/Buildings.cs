using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Utils;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Content;

/// <summary>
/// Every building of every scene, as it is before any upgrade, with its price and what must be bought before it is offered. Its levels stand in
/// configuration.json, under building_ and the id. The id is also its key in save files.
/// </summary>
public static class Buildings
{
    /// <summary>So that a desk never runs out of room for what customers pay.</summary>
    const int Endless = 999_999;

    /// <summary>There from the start, or comes with something else.</summary>
    const int Free = 0;

    static readonly Dictionary<string, BuildingItem> ById = [];

    public static readonly BuildingItem
        Basket = Add("basket", "Basket", Icons.Cloth, Free, input: 60, output: 60),
        WashingMachine = Machine("washing_machine", Free, seconds: 1.5f),
        Rail = Add("rail", "Rail", Icons.Shirt, Free, input: 30, output: 30),
        CashDesk = Add("cash_desk", "Cash desk", Icons.Cashier, Free, input: 90, output: Endless, pays: 2),
        Rail2 = Add("rail_2", "Rail", Icons.Shirt, Free, input: 30, output: 30),
        StaffRoom = Add("staff_room", "HR", Icons.Washerman, 20, showsNext: false), // in the first minute nothing takes the controls away
        LockerRoom = Add("locker_room", "Lockers", Icons.Runner, 120, [StaffRoom]),
        WashingMachine1 = Machine("washing_machine_1", 220, [StaffRoom]),
        Band = Add("band", "Band", Icons.Shirt, 400, [WashingMachine1], input: 30, output: 30),
        WashingMachine2 = Machine("washing_machine_2", 560, [Band]),
        LaundryExpansion = Add("laundry_expansion", "More room", Icons.Map, 1200, [WashingMachine2]),
        WashingMachine3 = Machine("washing_machine_3", 1400, [LaundryExpansion]),
        WashingMachine4 = Machine("washing_machine_4", 2200, [WashingMachine3]),
        WashingMachine5 = Machine("washing_machine_5", 3200, [WashingMachine4]);

    /// <summary>Carpet shop.</summary>
    public static readonly BuildingItem
        CarpetCheckout = Add("carpet_checkout", "Hand in", Icons.Carpet, Free, input: 4, seconds: 1.5f, money: Currencies.CarpetMoney),
        CarpetPickUp = Add("carpet_pick_up", "Pick up", Icons.Carpet, Free, input: 12, money: Currencies.CarpetMoney),
        CarpetArea1 = Carpets("carpet_area_1", "Washing place 1", 45),
        CarpetArea2 = Carpets("carpet_area_2", "Washing place 2", 90, CarpetArea1),
        VipArea = Carpets("vip_area", "Precious carpets", 120, CarpetArea2),
        CarpetArea3 = Carpets("carpet_area_3", "Washing place 3", 200, VipArea),
        CouchRoom = Carpets("couch_room", "Couches", 1500, CarpetArea3);

    /// <summary>The houses in town, each the way to a business.</summary>
    public static readonly BuildingItem LaundryHouse = Add("laundry_house", "Laundry", Icons.Washer, Free);

    public static IReadOnlyCollection<BuildingItem> All => ById.Values;

    /// <summary>Ids and save keys, for the game manager and the wallet.</summary>
    public static BuildingUniqueKeyConnection Keys() => new()
    {
        Connections = [.. ById.Keys.Select(id => new BuildingUniqueKeyConnection.Connection(id, id))],
    };

    static BuildingItem Machine(string id, int price, BuildingItem[]? after = null, float seconds = 2)
    {
        int number = 1 + ById.Values.Count(static other => other.buildingType == BuildingType.Crafter);
        var machine = Add(id, $"Washing machine {number}", Icons.Washer, price, after, input: 10, output: 20);
        machine.buildingType = BuildingType.Crafter;
        machine.produceDuration = seconds;
        machine.craftItem = new() { resourceCurrency = Currencies.DirtyCloth, yieldCurrency = Currencies.CleanCloth };
        return machine;
    }

    static BuildingItem Carpets(string id, string title, int price, params BuildingItem[] after) =>
        Add(id, title, Icons.Carpet, price, after, input: 1, output: 1, money: Currencies.CarpetMoney);

    /// <param name="id">Key in saves, configuration and analytics.</param>
    /// <param name="title">What the player reads.</param>
    /// <param name="icon">On the sign where it is bought.</param>
    /// <param name="price">In the money it is paid with.</param>
    /// <param name="after">All that must be bought before.</param>
    /// <param name="input">Pieces that wait to be worked on.</param>
    /// <param name="output">Pieces that wait to be taken.</param>
    /// <param name="pays">Notes for each piece.</param>
    /// <param name="seconds">Of work for each piece.</param>
    /// <param name="money">What it is paid with, unless that is the laundry's.</param>
    /// <param name="showsNext">Whether the camera goes to what is offered next.</param>
    static BuildingItem Add(string id, string title, Picture icon, int price, BuildingItem[]? after = null,
        int input = 5, int output = 5, int pays = 0, float seconds = 1, Currency? money = null, bool showsNext = true) => ById[id] = new()
    {
        id = id, eventID = id.Replace("laundry_", ""), title = title, icon = icon, inputCapacity = input, outputCapacity = output, produceDuration = seconds,
        produceMethod = ProduceMethod.JumpOut, produceItem = pays == 0 ? null : new() { yieldCurrency = money ?? Currencies.Money, amount = pays },
        cost = new() { costType = price == Free ? CostType.Free : CostType.Currency, currency = money ?? Currencies.Money, amount = price },
        requires = after ?? [], showsNext = showsNext,
    };
}
