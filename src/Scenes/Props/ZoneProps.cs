using _Game.Scripts.BuildingSystem;

namespace Quenvar.SceneBuilders;

/// <summary>Puts zones into a scene: ground on which somebody stands to buy, to open something or to leave.</summary>
static class ZoneProps
{
    /// <summary>Seconds in which a price fills its sign before it takes any money, so that whoever only passes can go on.</summary>
    public const float BuySeconds = 1;

    const float OpenSeconds = 0.8f, TriggerHeight = 2;

    /// <summary>Adds a small zone that opens a window in which things are sold. Its sign shows the price of the cheapest.</summary>
    /// <param name="size">Size of the zone's ground; a square without it.</param>
    public static WaitZone AddShopZone(
        SceneObject host, string title, Picture icon, Popup window, List<IForSale>? offers = null, Vector2? size = null)
    {
        var zone = AddOpenerZone(host, title, icon, window.Show, size, hasPrice: true);
        zone.Find<PriceSign>()!.offers = offers ?? window.Object.FindAllInChildren<IForSale>(includesInactive: true);
        return zone;
    }

    /// <summary>Adds a small zone that opens something for whoever stands in it.</summary>
    public static WaitZone AddOpenerZone(
        SceneObject host, string title, Picture icon, Action? open = null, Vector2? size = null, bool hasPrice = false)
    {
        var groundSize = size ?? new(1.3f);
        host.Rotation = Quaternion.Identity; // to be read, however its owner stands
        AddTrigger(host, groundSize.X, groundSize.Y);
        var sign = ZoneSignBuilder.Build(host.AddEmpty("Sign", Vector3.Zero), groundSize.X, groundSize.Y, icon, hasPrice);
        var zone = host.Add<WaitZone>(it =>
        {
            it.isOffer = true;
            it.actionStartDuration = OpenSeconds;
            it.zoneUI = new() { type = ZoneUI.Type.Grounded, fillBarImage = sign.Gauge.Fill, barGroup = sign.Gauge.Ground.Object };
        });
        AddPriceSign(host, zone, sign, []);
        AddName(host, title, groundSize.X, groundSize.Y);
        if (open is not null) zone.onZoneWaitComplete.Add(open);
        return zone;
    }

    /// <summary>Adds glass doors, along x, that lead somewhere else. Whoever stops before them is turned to them and goes.</summary>
    public static SnapZone AddDoors(SceneObject host, Action leave)
    {
        const float width = 2.4f, depth = 1.6f;
        SlidingDoors.Build(host, width, 0x3BA6F2);
        var zone = Scenes.Create("Doorstep", host, made =>
        {
            made.LocalPosition = new(0, 0, -depth / 2 - 0.2f);
            made.Add<FloorMark>(mark => mark.Size = new(width, depth));
            AddTrigger(made, width, depth);
            return made.Add<SnapZone>(it =>
            {
                it.directionObject = made.AddEmpty("Pose", Vector3.Zero);
                it.unlockDelayed = true;
            });
        });
        zone.onZoneWaitComplete.Add(leave);
        return zone;
    }

    /// <summary>Lets a buy zone say what has to be bought before, until it is on offer.</summary>
    public static void AddLock(DropZone zone, BuildingItem item)
    {
        const float width = 3.3f, depth = 2.3f;
        zone.showLockImage = true;
        string reason = LockGroup.Advise(item.requires.Select(static each => each.title));
        zone.zoneUI.lockGroup = Scenes.CreateInactive("Lock", zone.Object, made =>
        {
            zone.zoneUI.lockText = ZoneSignBuilder.BuildLocked(made, width, depth, reason);
            AddTrigger(made, width, depth);
            AddName(made, reason, width, depth); // in a wide window one can't read the floor
            made.Add<DropZoneLocker>(it => it.popUpAnimator = LockBubbleBuilder.Build(made));
        });
    }

    /// <summary>Adds a buy zone; its building binds the record that it shows.</summary>
    public static DropZone AddBuyZone(SceneObject parent, Vector3 place, string title, float width, float depth) =>
        Scenes.Create("Buy zone", parent, made =>
        {
            made.LocalPosition = place;
            AddTrigger(made, width, depth);
            var content = made.AddEmpty("Content", Vector3.Zero);
            var sign = ZoneSignBuilder.Build(content, width, depth, Icons.Money, hasPrice: true);
            var zone = made.Add<DropZone>(it =>
            {
                it.isOffer = true;
                it.actionStartDuration = BuySeconds;
                it.zoneUI = new()
                {
                    type = ZoneUI.Type.Grounded, contentGroup = content, iconImage = sign.Icon, costText = sign.Price, rewardText = sign.Price,
                    fillBarImage = sign.Gauge.Fill, barGroup = sign.Gauge.Ground.Object,
                };
            });
            AddPriceSign(content, zone, sign);
            AddName(content, title, width, depth);
            return zone;
        });

    /// <summary>Lets a sign tell whether one can pay there.</summary>
    /// <param name="offers">What can be bought there; without them the zone itself is for sale and writes its price.</param>
    public static void AddPriceSign(SceneObject host, Zone zone, ZoneSignParts sign, List<IForSale>? offers = null) => host.Add<PriceSign>(it =>
    {
        it.zone = zone;
        it.sign = sign;
        it.offers = offers ?? [(IForSale)zone];
        it.isPriceWrittenByZone = offers is null;
    });

    /// <summary>Gives a sign a name, which says what one gets there to whoever comes near it.</summary>
    public static void AddName(SceneObject sign, string title, float width, float depth,
        float readingDistance = 0, Func<bool>? isNeedless = null, Func<string?>? adviseNow = null) => sign.Add<ZoneName>(name =>
        {
            name.title = title;
            name.size = new(width, depth);
            name.readingDistance = readingDistance;
            name.isNeedless = isNeedless;
            name.adviseNow = adviseNow;
        });

    /// <summary>Adds a trigger that notices whoever stands on this piece of floor.</summary>
    public static BoxCollider AddTrigger(SceneObject host, float width, float depth) => host.Add<BoxCollider>(box =>
    {
        box.Centre = new(0, TriggerHeight / 2, 0);
        box.Size = new(width, TriggerHeight, depth);
        box.IsTrigger = true;
    });
}
