using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace Quenvar.Places;

/// <summary>The money that lies about in the town, and what lets it jump to the player.</summary>
static class MapMoney
{
    const float MatSize = 1.8f, RingSize = 2, Height = 1;
    const int PrizeNotes = 9, ShopPrizeNotes = 4;

    static readonly int Layer = Layers.Add("PickUp");

    /// <summary>Notes that lie about.</summary>
    public static Template<PickableResourceItem> PickUpTemplate(Currency currency) => new("Pick-up", made =>
    {
        made.Layer = Layer;
        made.Put(MoneyModels.Medium.Lidless, yaw: 20, scale: 0.75f, name: "Notes");
        made.Add<SphereCollider>(it =>
        {
            it.Radius = Height / 2;
            it.IsTrigger = true;
        });
        return made.Add<PickableResourceItem>(it => it.currency = currency);
    });

    static readonly Template<PickableResourceItem> LaundryMoney = PickUpTemplate(Currencies.Money);

    public static void Add(SceneObject map) => Scenes.Create("Money", map, money =>
    {
        var places = MapPlan.Pickups.Select(place => AddPlace(money, place, LaundryMoney)).ToList();
        var prize = SpotProps.Add<OneTimeMoneyPrize>(money.Marker("Prize", MapPlan.Prize), PrizeNotes, it => it.storageCurrency = Pieces.Note);
        money.Add<LaundryPickableMoneys>(it =>
        {
            it.items = places;
            it.laundryMoneyPrize = prize;
            it.progress = Premises.Shared.mapProgressionHandler;
        });
    });

    /// <summary>A few notes of its own money before a business that is open.</summary>
    public static void AddBefore(SceneObject map, Lot lot) => Scenes.Create($"Money of the {lot.Business.Key}", map, money =>
    {
        money.LocalPosition = lot.Place;
        var note = PickUpTemplate(lot.Business.Money);
        var places = MapPlan.ShopPickups.Select(place => AddPlace(money, place, note)).ToList();
        var prize = SpotProps.Add<OneTimeMoneyPrize>(money.Marker("Prize", MapPlan.ShopPrize), ShopPrizeNotes, it =>
        {
            it.Key = $"map_{lot.Business.Key}_money";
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

    /// <summary>What the player needs in town: he picks things up, and a ring shows where he is, as everybody looks small from so high.</summary>
    public static void Equip(SceneObject holder, PlayerCharacter character)
    {
        AddPicker(holder);
        PlayerRig.AddHands<MapStacker>(holder, []);
        GuideProps.AddRing(holder, RingSize);
    }

    /// <summary>Goes with the player where such things lie.</summary>
    public static void AddPicker(SceneObject holder) => holder.Add<ResourceItemPicker>(it => it.targetMask = 1 << Layer);

    static PickableResItemSlot AddPlace(SceneObject money, Vector3 place, Template<PickableResourceItem> note)
    {
        var spot = money.Marker("Spot", place);
        spot.Add<FloorMark>(mat =>
        {
            mat.Size = new(MatSize);
            mat.Corner = MatSize / 2;
            mat.Dash = 0;
            mat.Line = 0.07f;
            mat.Plate = ((Rgba)0xBDE8C4).Fade(0.8f);
            mat.Frame = Rgba.White;
        });
        return new() { parent = spot, resItem = note };
    }
}
