/*
 * Lays out the notes and prizes to be picked up in town, and equips the player to collect them.
 * Add serves the town itself with the laundry's money; AddBeforeHouse does the same before one
 * house in that business's currency, and MapScene calls it for houses for sale that are already
 * unlocked. Both turn places from TownPlan into slots through AddSlot, add a one-time prize, and
 * hand slots, prize and progress to a component that looks after them.
 */
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace Quenvar.SceneBuilders;

/// <summary>Adds the money that lies about in the town.</summary>
static class TownMoneyBuilder
{
    const float PlateSize = 1.8f, RingSize = 2;
    const int PrizeNoteCount = 9, HousePrizeNoteCount = 4;

    /// <summary>
    /// One template serves all the pickup places that Add lays out.
    /// </summary>
    static readonly Template<PickableResourceItem> LaundryMoney = LooseMoneyProps.MakeNoteTemplate(Currencies.Money);

    public static void Add(SceneObject town) => Scenes.Create("Money", town, money =>
    {
        var slots = TownPlan.PickupPlaces.Select(place => AddSlot(money, place, LaundryMoney)).ToList();
        var prize = MoneyTrayProps.Add<OneTimeMoneyPrize>(money.AddEmpty("Prize", TownPlan.PrizePlace), PrizeNoteCount,
            it => it.storageCurrency = Pieces.MoneyNote);
        money.Add<LaundryPickableMoneys>(it =>
        {
            it.items = slots;
            it.laundryMoneyPrize = prize;
            it.progress = BusinessBuilder.Shared.mapProgressionHandler;
        });
    });

    /// <summary>Adds a few notes of a business's own money before its house, for when it is open.</summary>
    public static void AddBeforeHouse(SceneObject town, TownPlot plot) => Scenes.Create($"Money of the {plot.Business.Key}", town, money =>
    {
        // The pickup and prize places below are measured from the house, so the parent has to
        // stand at the plot.
        money.LocalPosition = plot.Place;
        var note = LooseMoneyProps.MakeNoteTemplate(plot.Business.Money);
        var slots = TownPlan.HousePickupPlaces.Select(place => AddSlot(money, place, note)).ToList();
        var prize = MoneyTrayProps.Add<OneTimeMoneyPrize>(money.AddEmpty("Prize", TownPlan.HousePrizePlace), HousePrizeNoteCount, it =>
        {
            // The prize has a key of its own for each business, so that one house's prize isn't
            // taken for another's.
            it.Key = plot.Business.PrizeKey;
            // The business's currency must have a template here, as nothing stands in for a
            // missing one.
            it.storageCurrency = plot.Business.Money.template!;
        });
        money.Add<PickableSpawner>(it =>
        {
            it.sceneType = plot.Business.Type;
            it.dataKey = plot.Business.Key;
            it.items = slots;
            it.laundryMoneyPrize = prize;
            it.progress = BusinessBuilder.Shared.mapProgressionHandler;
        });
    });

    /// <summary>
    /// Gives the player what he needs in town: he picks things up, and a ring shows where he is, as everybody looks small from so high.
    /// </summary>
    public static void AddPickerAndRing(SceneObject holder, PlayerCharacter character)
    {
        LooseMoneyProps.AddPicker(holder);
        PlayerBuilder.AddHands<MapStacker>(holder, []);
        GuideProps.AddRing(holder, RingSize);
    }

    /// <summary>
    /// Puts down a marked spot but no note: the slot names the spot and the template, and the
    /// component that receives it has what it needs to place one.
    /// </summary>
    static PickableResItemSlot AddSlot(SceneObject money, Vector3 place, Template<PickableResourceItem> note)
    {
        var spot = money.AddEmpty("Spot", place);
        spot.Add<FloorMark>(plate =>
        {
            plate.Size = new(PlateSize);
            // A radius of half the size makes the square plate a circle, 1.8 across.
            plate.CornerRadius = PlateSize / 2;
            plate.DashLength = 0;
            plate.FrameWidth = 0.07f;
            plate.PlateColour = ((Rgba)0xBDE8C4).WithOpacity(0.8f);
            plate.FrameColour = Rgba.White;
        });
        return new() { parent = spot, resItem = note };
    }
}
