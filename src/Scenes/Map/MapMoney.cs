using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace Quenvar.Places;

/// <summary>Adds the money that lies about in the town.</summary>
static class MapMoney
{
    const float MatSize = 1.8f, RingSize = 2;
    const int PrizeNotes = 9, ShopPrizeNotes = 4;

    static readonly Template<PickableResourceItem> LaundryMoney = PickUpProps.MakeNotes(Currencies.Money);

    public static void Add(SceneObject map) => Scenes.Create("Money", map, money =>
    {
        var places = MapPlan.Pickups.Select(place => AddPlace(money, place, LaundryMoney)).ToList();
        var prize = MoneySpotProps.Add<OneTimeMoneyPrize>(money.AddMarker("Prize", MapPlan.Prize), PrizeNotes,
            it => it.storageCurrency = Pieces.Note);
        money.Add<LaundryPickableMoneys>(it =>
        {
            it.items = places;
            it.laundryMoneyPrize = prize;
            it.progress = Premises.Shared.mapProgressionHandler;
        });
    });

    /// <summary>Adds a few notes of a business's own money before its house, for when it is open.</summary>
    public static void AddBefore(SceneObject map, Lot lot) => Scenes.Create($"Money of the {lot.Business.Key}", map, money =>
    {
        money.LocalPosition = lot.Place;
        var note = PickUpProps.MakeNotes(lot.Business.Money);
        var places = MapPlan.ShopPickups.Select(place => AddPlace(money, place, note)).ToList();
        var prize = MoneySpotProps.Add<OneTimeMoneyPrize>(money.AddMarker("Prize", MapPlan.ShopPrize), ShopPrizeNotes, it =>
        {
            it.Key = lot.Business.PrizeKey;
            it.storageCurrency = lot.Business.Money.template!;
        });
        money.Add<PickableSpawner>(it =>
        {
            it.sceneType = lot.Business.Type;
            it.dataKey = lot.Business.Key;
            it.items = places;
            it.laundryMoneyPrize = prize;
            it.progress = Premises.Shared.mapProgressionHandler;
        });
    });

    /// <summary>
    /// Gives the player what he needs in town: he picks things up, and a ring shows where he is, as everybody looks small from so high.
    /// </summary>
    public static void Equip(SceneObject holder, PlayerCharacter character)
    {
        PickUpProps.AddPicker(holder);
        PlayerRig.AddHands<MapStacker>(holder, []);
        GuideProps.AddRing(holder, RingSize);
    }

    static PickableResItemSlot AddPlace(SceneObject money, Vector3 place, Template<PickableResourceItem> note)
    {
        var spot = money.AddMarker("Spot", place);
        spot.Add<FloorMark>(mat =>
        {
            mat.Size = new(MatSize);
            mat.CornerRadius = MatSize / 2;
            mat.DashLength = 0;
            mat.FrameWidth = 0.07f;
            mat.PlateColour = ((Rgba)0xBDE8C4).Fade(0.8f);
            mat.FrameColour = Rgba.White;
        });
        return new() { parent = spot, resItem = note };
    }
}
