using static PlovikStudio.ArcadeIdleSystem.Items.CharacterLevelUpgradeType;

namespace Quenvar.Content;

/// <summary>
/// Kinds of characters as they are before any upgrade. Prices and values of their levels stand in configuration.json, under
/// character_ and the id. Saves copy these values: judge a change with a new game.
/// </summary>
public static class Characters
{
    static readonly List<CharacterItem> Known = [];

    public static readonly PlayerItem Player = Add(new PlayerItem
    {
        id = "you", title = "You", icon = Icons.Runner, collectCapacity = 5, movementSpeed = 5.5f, stackDuration = 0.35f, collectRadius = 0.5f,
        cost = MakePrice(0), upgradeDict = MakeLevels(CollectCapacity, MovementSpeed, StackDuration),
    });

    public static readonly WorkerItem
        CleanClothesCarrier = AddWorker("worker_clean", "Clean clothes", Icons.CleanClothesCarrier, 160, 0.25f, AIBrainType.Worker,
            [Currencies.CleanCloth], static configs => configs.conditionalWorkerCount, Buildings.LaundryExpansion, comesInPacks: true),
        ShoeCarrier = AddWorker("worker_shoe", "Shoes", Icons.ShoeCarrier, 350, 0.5f, AIBrainType.ShoeWorker,
            [Currencies.DirtyShoes, Currencies.CleanShoes], static configs => configs.shoeConditionalWorkerCount, Buildings.ShoeExpansion),
        DirtyClothesCarrier = AddWorker("worker_dirty", "Dirty clothes", Icons.DirtyClothesCarrier, 140, 0.3f, AIBrainType.Worker,
            [Currencies.DirtyCloth], static configs => configs.conditionalWorkerCount, Buildings.LaundryExpansion, comesInPacks: true,
            mutual: CleanClothesCarrier);

    public static readonly WorkerItem Customer = Add(new WorkerItem
    {
        id = "customer", title = "Customer", movementSpeed = 3, acceleration = 12, stackDuration = 0.1f,
    });

    /// <summary>A customer who washes for himself: brings a heap of clothes and has quick hands.</summary>
    public static readonly WorkerItem SelfCustomer = Add(new WorkerItem
    {
        id = "self_customer", title = "Customer", movementSpeed = 3, acceleration = 12, stackDuration = 0.1f,
    });

    public static readonly WorkerItem Vip = Add(new WorkerItem
    {
        id = "vip", title = "Star", role = AIBrainType.VipCustomer, collectCapacity = 6, movementSpeed = 3, acceleration = 12, stackDuration = 0.15f,
    });

    public static readonly WorkerItem ShoeVip = Add(new WorkerItem
    {
        id = "shoe_vip", title = "Star", role = AIBrainType.VipCustomer, collectCapacity = 4, movementSpeed = 3, acceleration = 12,
        stackDuration = 0.15f,
    });

    /// <summary>A helper who works for a while only; speed and time come from the configuration.</summary>
    public static readonly WorkerItem SuperWorker = Add(new WorkerItem
    {
        id = "super_worker", title = "Super worker", role = AIBrainType.SuperWorker, collectCapacity = 10, movementSpeed = 10, acceleration = 60,
        stackDuration = 0.15f,
    });

    public static readonly WorkerItem CarpetCustomer = Add(new WorkerItem
    {
        id = "carpet_customer", title = "Customer", role = AIBrainType.CarpetCustomer, movementSpeed = 3.5f, acceleration = 12, stackDuration = 0.3f,
    });

    /// <summary>A carrier of the carpet shop. Speed and capacity come from the shop's upgrades.</summary>
    public static readonly WorkerItem CarpetWorker = Add(new WorkerItem
    {
        id = "carpet_worker", title = "Carrier", role = AIBrainType.CarpetWorker, carries = [.. Currencies.DirtyCarpets, .. Currencies.CleanCarpets],
        collectCapacity = 10, movementSpeed = 3.5f, acceleration = 15, stackDuration = 0.4f,
    });

    public static readonly WorkerItem Slapper = Add(new WorkerItem
    {
        id = "slapper", title = "Slapper", role = AIBrainType.None, movementSpeed = 4.5f, acceleration = 20,
    });

    public static readonly WorkerItem Cashier = Add(new WorkerItem
    {
        id = "cashier", title = "Cashier", role = AIBrainType.None, movementSpeed = 3, acceleration = 15,
    });

    /// <summary>All kinds of characters. The wallet keeps what they learn.</summary>
    public static IReadOnlyList<CharacterItem> All => Known;

    /// <summary>Pieces that go from hand to hand in the laundry: whoever isn't there for one kind only carries them all.</summary>
    public static List<Currency> LaundryPieces => [.. DirtyClothesCarrier.carries, .. CleanClothesCarrier.carries, .. ShoeCarrier.carries];

    /// <summary>The kinds of workers that can be hired, for a new wallet.</summary>
    public static List<WorkerShopItem> MakeShopItems() =>
        [.. new[] { DirtyClothesCarrier, CleanClothesCarrier, ShoeCarrier }
            .Select(kind => new WorkerShopItem { item = kind, totalCount = 5 })];

    /// <param name="id">Key of the kind in saves and configuration.</param>
    /// <param name="title">What the worker carries, as the player reads it.</param>
    /// <param name="price">Price of the first hire where the configuration has none; each further one costs as much more then.</param>
    /// <param name="seconds">Seconds for each piece that the worker picks up or puts down.</param>
    /// <param name="carries">Pieces that the worker fetches and brings.</param>
    /// <param name="getMaxHires">How many workers of the kind can be hired before further rooms are open.</param>
    /// <param name="moreFloor">The building that makes room for more of them.</param>
    /// <param name="comesInPacks">Whether packs of extra workers bring one of this kind.</param>
    /// <param name="mutual">A kind that rises with this one.</param>
    static WorkerItem AddWorker(string id, string title, Picture icon, int price, float seconds, AIBrainType role,
        Currency[] carries, Func<LaundryRemoteConfig, int> getMaxHires, BuildingItem moreFloor,
        bool comesInPacks = false, CharacterItem? mutual = null) => Add(new WorkerItem
    {
        id = id,
        title = title,
        icon = icon,
        role = role,
        carries = carries,
        getMaxHires = getMaxHires,
        moreFloor = moreFloor,
        comesInPacks = comesInPacks,
        collectCapacity = 2,
        movementSpeed = 2,
        stackDuration = seconds,
        acceleration = 15,
        cost = MakePrice(price),
        upgradeDict = MakeLevels(CollectCapacity, MovementSpeed),
        mutualItems = mutual is null ? [] : [mutual],
    });

    static T Add<T>(T kind) where T : CharacterItem
    {
        Known.Add(kind);
        return kind;
    }

    static Cost MakePrice(int amount) => new() { currency = Currencies.Money, amount = amount, isFibonacciIncrement = true };

    static CharacterLevelUpgrades MakeLevels(params CharacterLevelUpgradeType[] types)
    {
        var levels = new CharacterLevelUpgrades();
        foreach (var type in types)
            levels[type] = new() { Title = type switch { CollectCapacity => "Capacity", MovementSpeed => "Speed", _ => "Quick hands" } };
        return levels;
    }
}
