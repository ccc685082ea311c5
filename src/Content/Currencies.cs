namespace Quenvar.Content;

/// <summary>Money of all kinds, and the pieces that are carried.</summary>
public static class Currencies
{
    public static readonly Currency
        Money = new()
        {
            id = "money", title = "Money", icon = Icons.Money, template = Pieces.MoneyNote, heaps = [Icons.Money, Icons.MoneyPile, Icons.MoneyHeap],
        },
        Diamond = new() { id = "diamond", title = "Diamonds", icon = Icons.Diamond },
        Ticket = new() { id = "ticket", title = "Tickets", icon = Icons.Ticket, secondIcon = Icons.Tickets },
        CarpetMoney = new()
        {
            id = "carpet_money", title = "Money", icon = Icons.CarpetMoney, template = Pieces.CarpetNote,
            heaps = [Icons.CarpetMoney, Icons.CarpetMoneyPile, Icons.CarpetMoneyHeap],
        },
        CarWashMoney = new()
        {
            id = "carwash_money", title = "Money", icon = Icons.CarWashMoney, template = Pieces.CarWashNote,
            heaps = [Icons.CarWashMoney, Icons.CarWashMoneyPile, Icons.CarWashMoneyHeap],
        };

    /// <summary>Clothes and shoes. Quests find a piece by a part of its id, so no other id may hold one of these.</summary>
    public static readonly Currency
        DirtyCloth = new() { id = "dirty_cloth", title = "Dirty clothes", icon = Icons.DirtyShirt, template = Pieces.DirtyCloth, isDirty = true },
        CleanCloth = new() { id = "clean_cloth", title = "Clean clothes", icon = Icons.Shirt, template = Pieces.CleanCloth },
        DirtyShoes = MakePair("shoe_1_dirty", "Dirty shoes", Pieces.DirtyShoes, isDirty: true),
        CleanShoes = MakePair("shoe_1_clean", "Clean shoes", Pieces.CleanShoes);

    /// <summary>Rolled carpets, by the kind of customer who brings them.</summary>
    public static readonly Currency[]
        DirtyCarpets = [.. CarpetCustomerKinds.Select(static kind => new Currency
        {
            id = $"{MakePrefix(kind)}dirty_carpet", title = "Dirty carpets", icon = Icons.Carpet, template = Pieces.DirtyCarpets[(int)kind],
            isUniqueCurrency = kind == CarpetCustomerType.Vip, isDirty = true,
        })],
        CleanCarpets = [.. CarpetCustomerKinds.Select(static kind => new Currency
        {
            id = $"{MakePrefix(kind)}clean_carpet", title = "Clean carpets", icon = Icons.Carpet, template = Pieces.CleanCarpets[(int)kind],
        })];

    /// <summary>Rolls that are carried to the toilets of the car wash. They aren't counted in the wallet.</summary>
    public static readonly Currency ToiletPaper = new() { id = "toilet_paper", title = "Paper", icon = Icons.PaperRoll, template = Pieces.PaperRoll };

    /// <summary>Keys of the car wash's club. They have no counter.</summary>
    public static readonly Currency NitroKey = new() { id = "nitro_key", title = "Keys", icon = Icons.Key };

    /// <summary>Currencies that have a counter, in the order of the counters on the screen.</summary>
    public static readonly (CurrencyType Type, Currency Currency)[] CountedCurrencies =
    [
        (CurrencyType.Money, Money), (CurrencyType.CarpetMoney, CarpetMoney), (CurrencyType.CarWashMoney, CarWashMoney),
        (CurrencyType.Diamond, Diamond), (CurrencyType.Ticket, Ticket),
    ];

    /// <summary>All currencies that the wallet holds.</summary>
    public static readonly Currency[] WalletCurrencies = [.. CountedCurrencies.Select(static counted => counted.Currency), NitroKey];

    static CarpetCustomerType[] CarpetCustomerKinds => Enum.GetValues<CarpetCustomerType>();

    static string MakePrefix(CarpetCustomerType kind) => kind == CarpetCustomerType.Normal ? "" : $"{kind.ToString().ToLowerInvariant()}_";

    static Currency MakePair(string id, string title, Template<ResourceItem> template, bool isDirty = false) => new()
    {
        id = id, title = title, icon = isDirty ? Icons.DirtyShoe : Icons.Shoe, template = template, capacity = 5,
        itemType = ItemTypes.Shoe, isDirty = isDirty,
    };
}
