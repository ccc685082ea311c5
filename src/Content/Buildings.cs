using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.Content;

/// <summary>
/// Every building of every scene, as it is before any upgrade, with its price and what must be bought before it is offered. Its levels stand in
/// configuration.json, under building_ and the id. The id is also its key in save files.
/// </summary>
public static class Buildings
{
    /// <summary>Room for what customers pay, so large that a desk never runs out of it.</summary>
    const int EndlessCapacity = 999_999;

    /// <summary>Price of a building that is there from the start, or comes with another one.</summary>
    const int Free = 0;

    /// <summary>Id of the pet salon in town, which costs the laundry's money. It is no business, so quests don't ask for it.</summary>
    public const string PetSalonId = "pet_grooming";
    public const int PetSalonPrice = 6_000;

    /// <summary>Room for more clothes or shoes than are ever about, so that nobody is left standing with some that nothing takes.</summary>
    const int ClothCapacity = 200, PairCapacity = 50;

    static readonly Dictionary<string, BuildingItem> ById = [];

    public static readonly BuildingItem
        Basket = Add("basket", "Basket", Icons.Cloth, Free, inputCapacity: 60, outputCapacity: 60),
        FirstWashingMachine = AddWasher("washing_machine", Free, seconds: 1.25f),
        Rail = Add("rail", "Rail", Icons.Shirt, Free, inputCapacity: 30, outputCapacity: 30),
        CashDesk = Add("cash_desk", "Cash desk", Icons.Cashier, Free, inputCapacity: 90, outputCapacity: EndlessCapacity, notesPerPiece: 2),
        ThirdRail = Add("rail_2", "Rail", Icons.Shirt, Free, inputCapacity: 30, outputCapacity: 30),
        StaffRoom = Add("staff_room", "Staff room", Icons.Washerman, 20, showsNext: false), // in the first minute nothing takes the controls away
        LockerRoom = Add("locker_room", "Lockers", Icons.Lockers, 120, [StaffRoom]),
        SecondWashingMachine = AddWasher("washing_machine_1", 220, [StaffRoom]),
        SecondRail = Add("band", "One more rail", Icons.Shirt, 490, [SecondWashingMachine], inputCapacity: 30, outputCapacity: 30),
        ThirdWashingMachine = AddWasher("washing_machine_2", 420, [SecondWashingMachine]).Reported(),
        LaundryExpansion = Add("laundry_expansion", "More room", Icons.Map, 1080, [ThirdWashingMachine]),
        FourthWashingMachine = AddLateWasher("washing_machine_3", Free),
        FifthWashingMachine = AddLateWasher("washing_machine_4", 2050, LaundryExpansion),
        SixthWashingMachine = AddLateWasher("washing_machine_5", 2350, FifthWashingMachine),
        ShoeRoom = Add("shoe_room", "Shoe room", Icons.ShoeWasher, 650, [ThirdWashingMachine]).Reported(),
        ShoeShelf = Add("shoe_shelf", "Shoe shelf", Icons.Shoe, Free, inputCapacity: PairCapacity, outputCapacity: PairCapacity),
        ShoeDesk = Add("shoe_desk", "Shoe desk", Icons.Cashier, Free, inputCapacity: PairCapacity, outputCapacity: PairCapacity),
        ShoeMachine1 = AddShoeWasher("shoe_machine_1", Free),
        ShoeMachine2 = AddShoeWasher("shoe_machine_2", 1000, [ShoeRoom]),
        ShoeMachine3 = AddShoeWasher("shoe_machine_3", 1700, [ShoeMachine2]),
        ShoeExpansion = Add("shoe_expansion", "More shoes", Icons.Map, 2400, [ShoeMachine3, LaundryExpansion]),
        ShoeSelfMachine1 = AddShoeSelfWasher("shoe_self_1", Free),
        ShoeSelfMachine2 = AddShoeSelfWasher("shoe_self_2", 2450, ShoeSelfMachine1),
        ShoeSelfMachine3 = AddShoeSelfWasher("shoe_self_3", 2600, ShoeSelfMachine2),
        SelfService = Add("self_service", "Self-service", Icons.Washer, 3300, [LaundryExpansion, FifthWashingMachine]).Reported(),
        SelfWash1 = AddSelfWasher("self_wash_1", Free),
        SelfWash2 = AddSelfWasher("self_wash_2", Free),
        SelfWash3 = AddSelfWasher("self_wash_3", Free),
        SelfWash4 = AddSelfWasher("self_wash_4", 3900, SelfWash3),
        SelfWash5 = AddSelfWasher("self_wash_5", 4500, SelfWash4),
        SelfWash6 = AddSelfWasher("self_wash_6", 5200, SelfWash5),
        SelfWash7 = AddSelfWasher("self_wash_7", 6000, SelfWash6),
        Lounge = Add("next_room", "Lounge", Icons.Star, 70_000).Reported(reportsPayment: true);

    /// <summary>Buildings of the car wash. Until the second bay is bought the camera stays with the player.</summary>
    public static readonly BuildingItem
        CarWashingService1 = AddInCarWash("car_washing_service_1", "Wash bay", Icons.Car, 150, showsNext: false, isTaught: true),
        CarWashingService2 = AddInCarWash("car_washing_service_2", "Wash bay 2", Icons.Car, 120, [CarWashingService1], showsNext: false),
        CarWashUpgrade = AddInCarWash("carwash_upgrade", "Staff corner", Icons.Bolt, 60, [CarWashingService1], showsNext: false),
        CarRepairSection = AddInCarWash("car_repair_section", "Repair shop", Icons.Tire, 220, [CarWashingService2]),
        AutoWashingSection = AddInCarWash("auto_washing_section", "Self-service", Icons.Coin, 350, [CarRepairSection]),
        CarRepairService2 = AddInCarWash("car_repair_service_2", "Repair bay 2", Icons.Tire, 450, [CarRepairSection], isTaught: true),
        ToiletSection = AddInCarWash("toilet_section", "Toilets", Icons.PaperRoll, 700, [AutoWashingSection]),
        CarWashingService3 = AddInCarWash("car_washing_service_3", "Wash bay 3", Icons.Car, 900, [ToiletSection]),
        AutoWashingService2 = AddInCarWash("auto_washing_service_2", "Self-service 2", Icons.Coin, 1000, [ToiletSection]),
        CarRepairService3 = AddInCarWash("car_repair_service_3", "Repair bay 3", Icons.Tire, 1800, [CarWashingService3]),
        CarRepairService4 = AddInCarWash("car_repair_service_4", "Repair bay 4", Icons.Tire, 4500, [CarRepairService3]);

    /// <summary>Buildings of the carpet shop.</summary>
    public static readonly BuildingItem
        CarpetCheckout = Add("carpet_checkout", "Hand in", Icons.Carpet, Free, inputCapacity: 4, seconds: 1.5f, money: Currencies.CarpetMoney),
        CarpetPickUp = Add("carpet_pick_up", "Pick up", Icons.Carpet, Free, inputCapacity: 12, money: Currencies.CarpetMoney),
        CarpetArea1 = AddInCarpetShop("carpet_area_1", "Washing place 1", Icons.Carpet, 45),
        CarpetArea2 = AddInCarpetShop("carpet_area_2", "Washing place 2", Icons.Carpet, 90, CarpetArea1),
        UpgradeRoom = AddInCarpetShop("upgrade_room", "Upgrades", Icons.Bolt, 50, CarpetArea2),
        VipArea = AddInCarpetShop("vip_area", "Precious carpets", Icons.Crown, 150, UpgradeRoom),
        CarpetArea3 = AddInCarpetShop("carpet_area_3", "Washing place 3", Icons.Carpet, 260, VipArea),
        BugRoom = AddInCarpetShop("bug_room", "Bug room", Icons.Bug, 420, CarpetArea3),
        BugArea = AddInCarpetShop("bug_area", "Bug hunt", Icons.Bug, Free),
        RepairRoom = AddInCarpetShop("repair_room", "Repair room", Icons.Hammer, 750, BugRoom),
        RepairArea = AddInCarpetShop("repair_area", "Repairs", Icons.Hammer, Free),
        CarpetSelfService = AddInCarpetShop("carpet_self_service", "Self-service", Icons.Coin, 1200, RepairRoom),
        CarpetSelfMachine1 = AddCarpetSelfMachine("self_machine_1", Free),
        CarpetSelfMachine2 = AddCarpetSelfMachine("self_machine_2", 1800, CarpetSelfService),
        CarpetSelfMachine3 = AddCarpetSelfMachine("self_machine_3", 2800, CarpetSelfMachine2),
        CouchRoom = AddInCarpetShop("couch_room", "Couch cleaning", Icons.Couch, 1800, CarpetSelfService);

    /// <summary>The houses in town, each the way to a business.</summary>
    public static readonly BuildingItem
        LaundryHouse = Add("laundry_house", "Laundry", Icons.Washer, Free),
        CarpetHouse = Add("carpet_room", "Carpet shop", Icons.Carpet, 800),
        CarWashHouse = Add("car_wash_room", "Car wash", Icons.Car, 600, money: Currencies.CarpetMoney);

    public static IReadOnlyCollection<BuildingItem> All => ById.Values;

    /// <summary>Ids and save keys of all buildings, for the game manager and the wallet.</summary>
    public static BuildingUniqueKeyConnection MakeKeys() => new()
    {
        Connections = [.. ById.Keys.Select(id => new BuildingUniqueKeyConnection.Connection(id, id))],
    };

    static BuildingItem AddWasher(string id, int price, BuildingItem[]? requires = null, float seconds = 1.5f, int inputCapacity = 10) =>
        Add(id, MakeTitle("Washing machine"), Icons.Washer, price, requires, inputCapacity, outputCapacity: ClothCapacity)
            .Converts(Currencies.DirtyCloth, Currencies.CleanCloth, seconds);

    /// <summary>Adds a washing machine that is fast and roomy from the start, so that there is nothing to improve.</summary>
    static BuildingItem AddLateWasher(string id, int price, params BuildingItem[] requires) =>
        AddWasher(id, price, requires, seconds: 1, inputCapacity: 30);

    static BuildingItem AddShoeWasher(string id, int price, BuildingItem[]? requires = null) =>
        Add(id, MakeTitle("Shoe washer"), Icons.ShoeWasher, price, requires, inputCapacity: 8, outputCapacity: PairCapacity)
            .Converts(Currencies.DirtyShoes, Currencies.CleanShoes, 3);

    /// <summary>Adds a machine for customers who wash their shoes themselves.</summary>
    static BuildingItem AddShoeSelfWasher(string id, int price, BuildingItem? requires = null) =>
        Add(id, MakeTitle("Shoe washer"), Icons.ShoeWasher, price, requires is null ? null : [requires])
            .Converts(Currencies.DirtyShoes, Currencies.CleanShoes, 4);

    /// <summary>Adds a machine for customers who wash their clothes themselves, with room for all that one of them brings.</summary>
    static BuildingItem AddSelfWasher(string id, int price, BuildingItem? requires = null) =>
        Add(id, MakeTitle("Coin washer"), Icons.Washer, price, requires is null ? null : [requires], inputCapacity: 20, outputCapacity: 20)
            .Converts(Currencies.DirtyCloth, Currencies.CleanCloth, 0.35f);

    static string MakeTitle(string title) => $"{title} {1 + ById.Values.Count(other => other.title.StartsWith(title))}";

    static BuildingItem Converts(this BuildingItem machine, Currency dirty, Currency clean, float seconds)
    {
        machine.buildingType = BuildingType.Crafter;
        machine.produceDuration = seconds;
        machine.craftItem = new() { resourceCurrency = dirty, yieldCurrency = clean };
        return machine;
    }

    /// <summary>Lets analytics hear when the building is bought, which tells how far players get.</summary>
    static BuildingItem Reported(this BuildingItem building, bool reportsPayment = false)
    {
        building.reportsRevenue = true;
        building.reportsPayment = reportsPayment;
        return building;
    }

    static BuildingItem AddInCarpetShop(string id, string title, Picture icon, int price, params BuildingItem[] requires) =>
        Add(id, title, icon, price, requires, inputCapacity: 1, outputCapacity: 1, money: Currencies.CarpetMoney);

    /// <summary>Adds a machine for customers who wash their carpets themselves. Its seconds are the speed at which it washes.</summary>
    static BuildingItem AddCarpetSelfMachine(string id, int price, params BuildingItem[] requires) =>
        Add(id, "Carpet machine", Icons.CarpetMachine, price, requires,
            inputCapacity: 1, outputCapacity: 1, seconds: 0.25f, money: Currencies.CarpetMoney);

    static BuildingItem AddInCarWash(
        string id, string title, Picture icon, int price, BuildingItem[]? requires = null, bool showsNext = true, bool isTaught = false)
    {
        var part = Add(id, title, icon, price, requires, money: Currencies.CarWashMoney, showsNext: showsNext);
        part.isTaught = isTaught;
        part.eventID = id.Replace("car_", "").Replace("_service", ""); // events are short, and begin with the place anyway
        return part;
    }

    /// <param name="id">Key of the building in saves, configuration and analytics, whose names hold at most 40 letters: 14 always fit.</param>
    /// <param name="title">Name of the building, as the player reads it.</param>
    /// <param name="icon">Picture on the sign where the building is bought.</param>
    /// <param name="price">Price in the money that the building is paid with.</param>
    /// <param name="requires">All buildings that must be bought before this one.</param>
    /// <param name="inputCapacity">Most pieces that can wait to be worked on.</param>
    /// <param name="outputCapacity">Most pieces that can wait to be taken. Piles of money have no limit.</param>
    /// <param name="notesPerPiece">Notes that a customer pays for each piece.</param>
    /// <param name="seconds">Seconds of work for each piece.</param>
    /// <param name="money">What the building is paid with, unless that is the laundry's money.</param>
    /// <param name="showsNext">Whether the camera goes to what is offered next.</param>
    static BuildingItem Add(string id, string title, Picture icon, int price, BuildingItem[]? requires = null, int inputCapacity = 5,
        int outputCapacity = 5, int notesPerPiece = 0, float seconds = 1, Currency? money = null, bool showsNext = true) => ById[id] = new()
    {
        id = id,
        eventID = id.Replace("laundry_", ""),
        title = title,
        icon = icon,
        inputCapacity = inputCapacity,
        outputCapacity = outputCapacity,
        produceDuration = seconds,
        produceMethod = ProduceMethod.JumpOut,
        produceItem = notesPerPiece == 0 ? null : new() { yieldCurrency = money ?? Currencies.Money, amount = notesPerPiece },
        cost = new() { costType = price == Free ? CostType.Free : CostType.Currency, currency = money ?? Currencies.Money, amount = price },
        requires = requires ?? [],
        showsNext = showsNext,
    };
}
