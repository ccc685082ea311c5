/*
 * Keeps each wearable in one row of id, price and bonus, and hands the rows out as two maps by id.
 * Items builds the rows with small helpers, one group for prices and Bonus for effects. Costs and
 * Properties project the same rows, so their ids and order agree. IsSoldInShop searches these rows
 * as well, and therefore answers by the prices given here, whatever a configuration says.
 */
namespace Quenvar.Common;

/// <summary>
/// Everything that can be worn, with its price and what it adds, for the game as it ships. Stands here because the configuration begins with it.
/// </summary>
public static class WardrobeTable
{
    /// <summary>
    /// Builds new rows at each call, because prices and bonuses are mutable: a caller can change
    /// its own without touching those that others get. Ids must be unique, as a repeated one makes
    /// the maps below throw. The first row, for example, costs 2500 money or two rewarded ads and
    /// lets the wearer carry two more items.
    /// </summary>
    static (string Id, RemoteCost Cost, WardrobeItemProperties Bonus)[] Items() =>
    [
        ("Cat1", Money(2500, orAds: 2), Bonus(items: 2)),
        ("Cat2", Diamonds(25, orAds: 3), Bonus(income: 5, speed: 5)),
        ("Dog2", Diamonds(20, orAds: 2), Bonus(income: 4)),
        ("Dog3", Diamonds(35, orAds: 3), Bonus(income: 5, items: 7)),
        ("BarbiePet", InShop(), Bonus(income: 7, items: 10)),
        ("CapHat", Ads(2), Bonus()),
        ("SailorHat", Money(1500, orAds: 2), Bonus(income: 2, speed: 3)),
        ("HarryHat", Diamonds(10, orAds: 2), Bonus(items: 2)),
        ("KingHat", Diamonds(25, orAds: 3), Bonus(income: 10)),
        ("CatHat1", Money(1500, orAds: 2), Bonus(speed: 5)),
        ("CatHat2", Diamonds(20, orAds: 3), Bonus(speed: 7)),
        ("Tie1", Money(1000, orAds: 1), Bonus()),
        ("Tie2", Ads(1), Bonus()),
        ("HawaiiNecklace1", Diamonds(15, orAds: 2), Bonus(speed: 4)),
        ("HawaiiNecklace2", Money(1500, orAds: 2), Bonus(items: 3)),
        ("Glasses1", Free(), Bonus()),
        ("Glasses2", Ads(1), Bonus()),
        ("Sunglasses1", Diamonds(10, orAds: 2), Bonus(income: 3)),
        ("Sunglasses2", Diamonds(15, orAds: 3), Bonus(items: 4)),
        ("Tshirt1", Free(), Bonus()),
        ("Tshirt2", Ads(2), Bonus(items: 4)),
        ("Tshirt3", Diamonds(15, orAds: 2), Bonus(income: 6)),
        ("Tshirt4", Diamonds(5, orAds: 1), Bonus()),
        ("Singlet", Diamonds(15, orAds: 2), Bonus(speed: 5)),
        ("Pants1", Free(), Bonus()),
        ("Pants2", Ads(1), Bonus()),
        ("Skirt1", Diamonds(10, orAds: 2), Bonus(items: 2)),
        ("Skirt2", Money(2000, orAds: 2), Bonus(income: 4)),
        ("Shoes1", Free(), Bonus()),
        ("Shoes2", Money(1000, orAds: 1), Bonus()),
        ("Shoes3", Ads(2), Bonus(speed: 5)),
        ("Shoes4", Diamonds(20, orAds: 3), Bonus(speed: 2, income: 4)),
        ("PumpkinHat", Money(2000, orAds: 2), Bonus(income: 2)),
        ("PirateHat", Money(1750, orAds: 2), Bonus(income: 3)),
        ("JasonMask", Diamonds(5, orAds: 2), Bonus()),
        ("FrankensteinHat", Diamonds(10, orAds: 2), Bonus()),
        ("TshirtHalloween1", Diamonds(10, orAds: 2), Bonus()),
        ("TshirtHalloween2", Money(1500, orAds: 2), Bonus(speed: 7)),
        ("PantsHalloween1", Diamonds(10, orAds: 2), Bonus()),
        ("PantsHalloween2", Money(1000, orAds: 2), Bonus()),
        ("ShoesHalloween1", Money(1500, orAds: 2), Bonus()),
        ("ShoesHalloween2", Money(2500, orAds: 3), Bonus(speed: 3, items: 3)),
        ("MainCharacter", Free(), Bonus()),
        ("FemaleMainCharacter", Diamonds(20, orAds: 3), Bonus(income: 5, speed: 10)),
        ("MainCharacterBlack", Free(), Bonus()),
        ("FemaleMainCharacterBlack", Diamonds(20, orAds: 3), Bonus(income: 5, speed: 10)),
        ("StickmanOrange", Diamonds(20, orAds: 2), Bonus(speed: 5, items: 2)),
        ("StickmanBlue", Diamonds(10, orAds: 2), Bonus(speed: 3, items: 2)),
        ("Aladdin", InShop(), Bonus(speed: 50)),
        ("Barbie", InShop(), Bonus(speed: 50)),
        ("Ken", InShop(), Bonus(speed: 50)),
        ("Fairy", InShop(), Bonus(speed: 50)),
        ("King", InShop(), Bonus(speed: 100, capacity: 100, stackSpeed: 100, income: 100)),
    ];

    /// <summary>
    /// Keeps the order of the rows. The whole table is built anew here, so hold on to the result
    /// where it is needed often.
    /// </summary>
    public static OrderedDictionary<string, RemoteCost> Costs() =>
        new(Items().Select(item => KeyValuePair.Create(item.Id, item.Cost)));

    /// <summary>
    /// Has an entry for free and plain items too; theirs is an object whose bonuses are all null.
    /// </summary>
    public static OrderedDictionary<string, WardrobeItemProperties> Properties() =>
        new(Items().Select(item => KeyValuePair.Create(item.Id, item.Bonus)));

    /// <summary>Whether something can only be had in the shop, for real money.</summary>
    public static bool IsSoldInShop(string id) => Array.Exists(Items(), item => item.Id == id && item.Cost.firstCostType == CostType.Iap);

    static RemoteCost Free() => new() { firstCostType = CostType.Free, firstCostValue = 1 };

    /// <summary>
    /// The cost type is what IsSoldInShop looks for, so an item priced in any other way doesn't
    /// count as sold in the shop.
    /// </summary>
    static RemoteCost InShop() => new() { firstCostType = CostType.Iap, firstCostValue = 1 };

    /// <summary>
    /// Ads are the first and only price here, while Either puts them second.
    /// </summary>
    static RemoteCost Ads(int views) => new() { firstCostType = CostType.Rewarded, firstCostValue = views };

    static RemoteCost Money(int amount, int orAds) => Either(CostType.CurrencyMoney, amount, orAds);

    static RemoteCost Diamonds(int amount, int orAds) => Either(CostType.CurrencyDiamond, amount, orAds);

    /// <summary>
    /// Fills both prices, of which either is enough: Diamonds(25, orAds: 3) becomes 25 diamonds
    /// first and three rewarded ads second. The other helpers leave the second price null.
    /// </summary>
    static RemoteCost Either(CostType type, int amount, int views) =>
        new() { firstCostType = type, firstCostValue = amount, secondCostType = CostType.Rewarded, secondCostValue = views };

    /// <summary>
    /// A bonus that isn't named stays null and not 0, and AddProperty passes over it when summing
    /// up. Only items counts whole pieces, the others are per cent: Bonus(income: 5, items: 7)
    /// means 5 % more income and seven more items. Name the arguments, since four of the five share
    /// a type and a swap would go unnoticed.
    /// </summary>
    static WardrobeItemProperties Bonus(
        int? items = null, float? speed = null, float? capacity = null, float? stackSpeed = null, float? income = null) => new()
    {
        extraStackCapacityNonPercent = items,
        extraMovementSpeed = speed,
        extraStackCapacity = capacity,
        extraStackSpeed = stackSpeed,
        extraIncome = income,
    };
}
