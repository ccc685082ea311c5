/*
 * Describes the laundry, the carpet business, the car wash and the town as data that the rest of
 * the program reads. Each row is made once, when the class is initialised, and Add puts it both
 * into its own field and into a list, which is then copied into All. BusinessBuilder takes a row
 * to place the root of a scene and to fill in its controller. A new game's progress is drawn from
 * the same rows: one entry for each that has a house, open from the start if that house costs
 * nothing.
 */
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

namespace Quenvar.SceneBuilders;

/// <summary>
/// One row for each business, and one for the town between them. Whatever all of them have, each in its own way, is a column here; nobody else keeps
/// a list of them.
/// </summary>
public static class Businesses
{
    /// <summary>
    /// Has to stand above the rows, since static fields are initialised from top to bottom and Add
    /// would otherwise meet null. All copies the list further down, so a row declared below All
    /// would be missing from it.
    /// </summary>
    static readonly List<Business> Rows = [];

    /// <summary>
    /// Origins keep the scenes 500 units apart along x: town at -500, laundry at 0, carpet at 500,
    /// car wash at 1000. A new row needs a free spot of its own. The town names no House, so
    /// MakeNewProgress passes over it.
    /// </summary>
    public static readonly Business
        Laundry = Add(new(SceneType.Laundry, "laundry")
        {
            Build = LaundryScene.Build, Origin = default, StartPosition = LaundryPlan.Start, House = Buildings.LaundryHouse,
            Money = Currencies.Money, ShownCurrencies = [CurrencyType.Money, CurrencyType.Diamond, CurrencyType.Ticket],
            Buttons =
            [
                ButtonType.Clothes, ButtonType.Shop, ButtonType.Quest, ButtonType.DailyReward, ButtonType.MysteryBox, ButtonType.Halloween,
            ],
            GetLevel = static () => PersistManager.Instance.GameLevel,
            KeepsWhatStandsAbout = true, DoorLook = SceneChangeDoorBuilder.Laundry,
            AddBrain = PlayerBuilder.AddBrain<LaundryPlayerBrain>, AddHands = PlayerBuilder.AddLaundryStack,
        }),
        Carpet = Add(new(SceneType.Carpet, "carpet")
        {
            Build = CarpetScene.Build, Origin = new(500, 0, 0), StartPosition = CarpetPlan.Start, House = Buildings.CarpetHouse,
            Money = Currencies.CarpetMoney, GetExchangeRate = static () => LaundryRemoteConfig.Current.carpetMoneyExchangeRate,
            ShownCurrencies = [CurrencyType.CarpetMoney, CurrencyType.Diamond, CurrencyType.Ticket],
            Buttons = [ButtonType.Clothes, ButtonType.Shop, ButtonType.CarpetUpgrade],
            KeepsWhatStandsAbout = true, DoorLook = SceneChangeDoorBuilder.Carpet,
            AddBrain = CarpetPlayerBuilder.AddBrain, AddHands = CarpetPlayerBuilder.AddHands, SetUpCamera = CarpetCameraBuilder.SetUp,
        }),
        CarWash = Add(new(SceneType.Carwash, "carwash")
        {
            Build = CarWashScene.Build, Origin = new(1000, 0, 0), StartPosition = CarWashPlan.Start, House = Buildings.CarWashHouse,
            Money = Currencies.CarWashMoney, GetExchangeRate = static () => LaundryRemoteConfig.Current.carwashMoneyExchangeRate,
            ShownCurrencies = [CurrencyType.CarWashMoney, CurrencyType.Diamond, CurrencyType.Ticket],
            Buttons = [ButtonType.Clothes, ButtonType.Shop, ButtonType.CarpetUpgrade],
            ChooseDoors = static all => all.fadeHandler, Prepare = static () => new CarwashOnboardingListener().Initialize(),
            AddBrain = CarWashPlayerBuilder.AddBrain, AddHands = CarWashPlayerBuilder.AddHands, SetUpCamera = CarWashCameraBuilder.SetUp,
        }),
        Town = Add(new(SceneType.SceneSelection, "map")
        {
            Build = MapScene.Build, Origin = new(-500, 0, 0),
            Money = Currencies.Money, ShownCurrencies = [CurrencyType.Money, CurrencyType.CarpetMoney, CurrencyType.CarWashMoney],
            Buttons = [],
            AddBrain = PlayerBuilder.AddBrain<MapPlayerBrain>, AddHands = TownMoneyBuilder.AddPickerAndRing, SetUpCamera = TownCameraBuilder.SetUp,
        });

    /// <summary>All businesses. The laundry comes first: it stands in for whatever is missing.</summary>
    public static readonly Business[] All = [.. Rows];

    /// <summary>The businesses of a new game, with which of them can be entered.</summary>
    public static List<MapProgression> MakeNewProgress() =>
        [.. from destination in All let house = destination.House where house is not null
            select new MapProgression(destination.Type, house.id) { IsUnlocked = house.cost.costType == CostType.Free }];

    /// <summary>
    /// Hands back the row it was given, so that one initialiser can both fill the field and
    /// register the row.
    /// </summary>
    static Business Add(Business business)
    {
        Rows.Add(business);
        return business;
    }
}
