using System.Collections.Frozen;
using StoreType = ZandrelSDK.DataModels.IAPProductType;

namespace PlovikStudio.IAP;

/// <summary>The products that the game knows by name. Values are kept.</summary>
public enum IAPProductType
{
    NoAds,
    PremiumPack,
    PremiumPackNoAds,
    DiamondPack1,
    DiamondPack2,
    DiamondPack3,
    TicketPack1,
    TicketPack2,
    TicketPack3,
    PremiumPack2,
    PremiumPack2NoAds,
    FairyPack,
    BarbiePack,
    BarbiePackNoAds,
    BarbieAndKenPack,
    BarbieAndKenPackNoAds,
    WorkerBoost = 18,
    WorkerPack1,
}

/// <summary>A product by its id in the store and by its key in the game.</summary>
public readonly record struct IAPProduct(string ProductId, string ProductKey, StoreType ProductType)
{
    /// <summary>The end of the product's id, which differs from those of the game's other products.</summary>
    public string Tail => ProductId[(IAPProducts.IapBundlePrefix.Length + 1)..];
}

/// <summary>The ids of the products that the game knows by name.</summary>
public static class IAPProducts
{
    /// <summary>The game's own id in the store.</summary>
    public const string IapBundlePrefix = "com.plovikstudio.quenvar";

    public static readonly FrozenDictionary<IAPProductType, IAPProduct> Products = new Dictionary<IAPProductType, IAPProduct>
    {
        [IAPProductType.NoAds] = Of("nc_no_ads"),
        [IAPProductType.PremiumPack] = Of("nc_premium_pack"),
        [IAPProductType.PremiumPackNoAds] = Of("nc_premium_pack_no_ads"),
        [IAPProductType.DiamondPack1] = Of("c_diamond_pack_1"),
        [IAPProductType.DiamondPack2] = Of("c_diamond_pack_2"),
        [IAPProductType.DiamondPack3] = Of("c_diamond_pack_3"),
        [IAPProductType.TicketPack1] = Of("c_ticket_pack_1"),
        [IAPProductType.TicketPack2] = Of("c_ticket_pack_2"),
        [IAPProductType.TicketPack3] = Of("c_ticket_pack_3"),
        [IAPProductType.PremiumPack2] = Of("nc_premium_pack_2"),
        [IAPProductType.PremiumPack2NoAds] = Of("nc_premium_pack_2_no_ads"),
        [IAPProductType.FairyPack] = Of("nc_fairy_pack"),
        [IAPProductType.BarbiePack] = Of("nc_marbie_pack") with { ProductKey = "nc_barbie_pack" },
        [IAPProductType.BarbiePackNoAds] = Of("nc_marbie_pack_no_ads"),
        [IAPProductType.BarbieAndKenPack] = Of("nc_marbie_and_ben_pack"),
        [IAPProductType.BarbieAndKenPackNoAds] = Of("nc_marbie_and_ben_pack_no_ads"),
        [IAPProductType.WorkerBoost] = Of("nc_worker_speed"),
        [IAPProductType.WorkerPack1] = Of("c_extra_worker"),
    }.ToFrozenDictionary();

    public static string NoAds => Products[IAPProductType.NoAds].ProductId;
    public static string PremiumPack => Products[IAPProductType.PremiumPack].ProductId;
    public static string PremiumPackNoAds => Products[IAPProductType.PremiumPackNoAds].ProductId;
    public static string DiamondPack1 => Products[IAPProductType.DiamondPack1].ProductId;
    public static string DiamondPack2 => Products[IAPProductType.DiamondPack2].ProductId;
    public static string DiamondPack3 => Products[IAPProductType.DiamondPack3].ProductId;
    public static string TicketPack1 => Products[IAPProductType.TicketPack1].ProductId;
    public static string TicketPack2 => Products[IAPProductType.TicketPack2].ProductId;
    public static string TicketPack3 => Products[IAPProductType.TicketPack3].ProductId;
    public static string PremiumPack2 => Products[IAPProductType.PremiumPack2].ProductId;
    public static string PremiumPack2NoAds => Products[IAPProductType.PremiumPack2NoAds].ProductId;
    public static string FairyPack => Products[IAPProductType.FairyPack].ProductId;
    public static string BarbiePack => Products[IAPProductType.BarbiePack].ProductId;
    public static string BarbiePackNoAds => Products[IAPProductType.BarbiePackNoAds].ProductId;
    public static string BarbieAndKenPack => Products[IAPProductType.BarbieAndKenPack].ProductId;
    public static string BarbieAndKenPackNoAds => Products[IAPProductType.BarbieAndKenPackNoAds].ProductId;
    public static string WorkerBoost => Products[IAPProductType.WorkerBoost].ProductId;
    public static string WorkerPack1 => Products[IAPProductType.WorkerPack1].ProductId;

    /// <summary>A product by the end of its id. Those that are used up begin with "c_", those that last with "nc_".</summary>
    public static IAPProduct Of(string tail) =>
        new($"{IapBundlePrefix}.{tail}", tail, tail.StartsWith("c_", StringComparison.Ordinal) ? StoreType.Consumable : StoreType.NonConsumable);

    /// <summary>The product with this key in the game. One that nobody knows is an error.</summary>
    public static IAPProductType GetProductType(string productKey)
    {
        foreach (var (type, product) in Products)
            if (product.ProductKey == productKey) return type;
        Log.Error($"Product key {productKey} not found in IAPProducts.");
        return IAPProductType.NoAds;
    }

    /// <summary>What is left of an id without the game's own and without dots.</summary>
    public static string ParseExceptBundleId(string text) => text.Replace(IapBundlePrefix, "").Replace(".", "");
}
