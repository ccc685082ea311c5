/*
 * Starts the game with this room in the laundry's place and sets up two buildings for sale and a
 * changing room. Build lays the floor, adds the controller and changes the settings, and creates
 * the buildings only after its first pause. PutOnSale then links them: unlocking the first closes
 * the padlock's tween and makes the second available. PaymentBot walks the same signs, so their
 * order has to match this chain.
 */
using _Game.Scripts.BuildingSystem;
using Building = _Game.Scripts.BuildingSystem.Building;
using Cost = _Game.Scripts.BuildingSystem.Cost;

namespace Quenvar.Playthrough;

/// <summary>Buildings that are paid in several currencies or in the store, a lock that goes, and a changing room that comes.</summary>
static class PaymentRoom
{
    const int Columns = 13, Rows = 10;

    /// <summary>The signs, in the order in which they can be used.</summary>
    public static readonly Vector3[] Signs = [new(-4.5f, 0, -1.6f), new(0, 0, -1.6f), new(-6.3f, 0, 2.4f)];

    public static void Open() => LaundryStandIn.Open("Payments", Build);

    static IEnumerable<float> Build(LoadedScene scene)
    {
        LaundryStandIn.AddFloor(Columns, Rows);
        LaundryStandIn.AddController(Currencies.Money);
        LaundryRemoteConfig.Current.isDressingRoomActive = true;
        LaundryRemoteConfig.Current.dropZoneSpendDuration = 2;
        yield return 0.5f;
        var first = AddBuilding("gallery_box", Signs[0], new("money", 1500), new("diamond", 5));
        AddDressingRoom(first.Object);
        var second = AddBuilding("gallery_trophy", Signs[1], new Cost("money", 400));
        Later.InGameTime(0, () => PutOnSale(first, second));
        yield return 1;
    }

    /// <summary>Once all is there and on.</summary>
    static void PutOnSale(Building first, Building second)
    {
        first.Resolve();
        second.Resolve();
        var padlock = Pool.Take(PaymentProps.Lock, second.Object.AddEmpty("Lock", new(0, 1.6f, 3)));
        padlock.ApplyLockGroupSettings(PaymentProps.MakeLockSettings("Buy the first one first"));
        padlock.SetOpen();
        // Added before the first building becomes available, so that its unlocking can't be
        // missed.
        first.onUnlocked.Add(() =>
        {
            padlock.TweenClose();
            second.SetAvailable();
        });
        first.SetAvailable();
        // Enough for both prices, 1500 and 400, with 100 left over. The diamonds are exactly the 5
        // that the first building costs.
        IdleInventory.EarnMoney(2000);
        IdleInventory.EarnMoney(5, Currencies.Diamond);
    }

    /// <summary>
    /// The id is the object's name, the building's key and the save id of its payment at once, so
    /// each building needs its own. The content is created inactive, three behind the sign, and
    /// appears on unlocking.
    /// </summary>
    static Building AddBuilding(string id, Vector3 sign, params Cost[] price) => Scenes.Create(id, null, made =>
    {
        made.LocalPosition = sign;
        var content = Scenes.CreateInactive("Content", made, it => it.PutAt(MysteryBoxView.ClosedModel, new(0, 0, 3)));
        var building = made.Add<Building>(it =>
        {
            it.buildingKey = id;
            it.paymentHolder.saveID = id;
            it.paymentHolder.unlockCost.AddRange(price);
            it.paymentZone = PaymentProps.AddPaymentZone(made.AddEmpty("Sign", Vector3.Zero), "Kennel", Currencies.Money, Currencies.Diamond);
        });
        building.onUnlocked.Add(() => content.Active = true);
        return building;
    });

    static void AddDressingRoom(SceneObject parent) => Scenes.Create("Changing room", parent, made =>
    {
        // Set in the world and not locally, because the parent already stands at the first sign.
        // The local place comes out as (-1.8, 0, 4).
        made.Position = Signs[2];
        made.Add<DressingRoom>(room =>
        {
            room.dressingRoomTransform = made.AddEmpty("Room", new(0, 0, 1.4f));
            room.tweenTransforms = [room.dressingRoomTransform.PutAt(FurnitureModels.Lockers, Vector3.Zero, 180)];
            // The same spot as the room's own, so planter and lockers overlap whenever both are
            // shown.
            room.defaultWall = made.AddEmpty("Wall", new(0, 0, 1.4f));
            room.defaultWall.PutAt(PlantModels.Planter, Vector3.Zero);
            room.dressingRoomZone = PaymentProps.AddSnapZone<DressingRoomZone, DressingRoom>(
                made.AddEmpty("Sign", Vector3.Zero), "Wardrobe", Icons.Shirt, 1);
        });
    });
}
