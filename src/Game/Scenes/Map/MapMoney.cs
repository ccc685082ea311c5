using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using Quenvar.Art;
using Quenvar.Content;

namespace Quenvar.Places;

/// <summary>The money that lies about in the town, and what lets it jump to the player.</summary>
static class MapMoney
{
    const float MatSize = 1.8f, RingSize = 2, Height = 1;
    const int PrizeNotes = 9;

    static readonly int Layer = Layers.Add("PickUp");

    /// <summary>Notes that lie about.</summary>
    public static Template<PickableResourceItem> PickUp(Currency currency) => new("Pick-up", made =>
    {
        made.Layer = Layer;
        made.Put(Money.Medium.Lidless, yaw: 20, scale: 0.75f, name: "Notes");
        made.Add<SphereCollider>(it =>
        {
            it.Radius = Height / 2;
            it.IsTrigger = true;
        });
        return made.Add<PickableResourceItem>(it => it.currency = currency);
    });

    static readonly Template<PickableResourceItem> LaundryMoney = PickUp(Currencies.Money);

    public static void Add(SceneObject map) => Scenes.Create("Money", map, money =>
    {
        var places = MapPlan.Pickups.Select(place => AddPlace(money, place)).ToList();
        var prize = SpotProps.Add<OneTimeMoneyPrize>(money.Marker("Prize", MapPlan.Prize), PrizeNotes, it => it.storageCurrency = Pieces.Note);
        money.Add<LaundryPickableMoneys>(it =>
        {
            it.items = places;
            it.laundryMoneyPrize = prize;
        });
    });

    /// <summary>What the player needs in town: he picks things up, and a ring shows where he is, as everybody looks small from so high.</summary>
    public static void Equip(SceneObject holder, PlayerCharacter character)
    {
        AddPicker(holder);
        holder.Marker("Ring", default).Add<FloorMark>(ring =>
        {
            ring.Size = new(RingSize);
            ring.Corner = RingSize / 2;
            ring.Dash = 0;
            ring.Line = 0.2f;
            ring.Plate = ((Rgba)0xFFE05C).Fade(0.45f);
            ring.Frame = 0xFFC21F;
        });
    }

    /// <summary>Goes with the player where such things lie.</summary>
    public static void AddPicker(SceneObject holder) => holder.Add<ResourceItemPicker>(it => it.targetMask = 1 << Layer);

    static PickableResItemSlot AddPlace(SceneObject money, Vector3 place)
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
        return new() { parent = spot, resItem = LaundryMoney };
    }
}
