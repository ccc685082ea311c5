/*
 * Registers a picture for every icon when the class is first used, and keeps what it gets back in
 * static fields that other code reads, as the locked floor sign does with Padlock. Most rows go
 * through one of the two Add methods: the generic one wraps a single modeller and passes it to the
 * other, which hands name, angles and a delegate to Pictures. The models are not made at that
 * moment, only when the delegate is called. Some portraits come from Portraits.MakeBust instead,
 * whose outfits are fetched at once.
 */
using Quenvar.Art.CarWash;
using Quenvar.Art.Laundry;
using BugView = Quenvar.Art.Carpet.BugView;
using CarpetShopModels = Quenvar.Art.Carpet.CarpetShopModels;
using CouchView = Quenvar.Art.Carpet.CouchView;
using SelfCarpetMachineView = Quenvar.Art.Carpet.SelfCarpetMachineView;

namespace Quenvar.Art;

/// <summary>
/// Every icon of the game: its name, the side it is photographed from (yaw and pitch in radians) and its model.
/// A new icon is a row here and a model in <see cref="IconModels"/>.
/// </summary>
public static class Icons
{
    /// <summary>Icons are seen from near, so they are modelled finer than the world.</summary>
    public const float DetailScale = 2;

    /// <summary>Colours of the straps around the notes of each business.</summary>
    const uint LaundryStrap = 0xE4F9DC, CarpetStrap = 0xB3264A, CarWashStrap = 0x2F9BFF;

    /// <summary>
    /// What a delegate returns picks the Add: a Shape or PlateShape goes to the generic one, a
    /// MeshData array or a list in brackets to the other. Meshes made elsewhere are either listed
    /// in brackets as they are or put into a new Shape, which can turn them. MakeGift needs its
    /// lambda, as a method with an optional parameter does not convert to a delegate without one.
    /// The fan's six tickets go from a roll of -0.5 to 0.7 in steps of 0.24, each 0.1 further back,
    /// in three colours by turns.
    /// </summary>
    public static readonly Picture
        Money = Add("money", 0.5f, 0.75f, () => new Shape(DetailScale).Notes(3)),
        CarpetMoney = Add("carpetMoney", 0.5f, 0.75f, () => new Shape(DetailScale).Notes(3, strap: CarpetStrap)),
        CarWashMoney = Add("carwashMoney", 0.5f, 0.75f, () => new Shape(DetailScale).Notes(3, strap: CarWashStrap)),
        Diamond = Add("diamond", 0, 0.32f, () => IconModels.MakeGem(0, 0, 0, 1)),
        Ticket = Add("ticket", 0.25f, 0.2f, () => IconModels.MakeTicket(IconModels.Grape, 0.12f)),
        Key = Add("key", 0.35f, 0.2f, IconModels.MakeKey),
        Wrench = Add("wrench", 0.2f, 0.15f, IconModels.MakeWrench),
        Gear = Add("gear", 0.35f, 0.25f, IconModels.MakeGear),
        Speaker = Add("speaker", -0.3f, 0.15f, IconModels.MakeSpeaker),
        Music = Add("music", -0.3f, 0.15f, IconModels.MakeMusicNote),
        Phone = Add("phone", -0.35f, 0.15f, IconModels.MakePhone),
        Screen = Add("screen", -0.35f, 0.15f, IconModels.MakeScreen),
        Cart = Add("cart", 0.35f, 0.25f, IconModels.MakeCart),
        Shirt = Add("shirt", 0.25f, 0.15f, IconModels.MakeShirt),
        DirtyShirt = Add("dirtyShirt", 0.25f, 0.15f, IconModels.MakeDirtyShirt),
        Trophy = Add("trophy", 0.2f, 0.2f, IconModels.MakeTrophy),
        Checklist = Add("checklist", 0.3f, 0.15f, IconModels.MakeChecklist),
        Pumpkin = Add("pumpkin", 0.2f, 0.25f, () => ThemeModels.AddPumpkin(new Shape(DetailScale), 0, 0, 0, 1, hasFace: true)),
        Gift = Add("gift", 0.55f, 0.4f, static () => IconModels.MakeGift()),
        Padlock = Add("padlock", 0.3f, 0.15f, IconModels.MakePadlock),
        Video = Add("video", 0.3f, 0.15f, IconModels.MakeVideo),
        Hand = Add("hand", 0.15f, 0.1f, IconModels.MakeHand),
        Washer = Add("washer", 0.45f, 0.3f, () => MiniatureModels.MakeWasher()),
        ShoeWasher = Add("shoeWasher", 0.45f, 0.4f, () => new Shape().At(MiniatureModels.Mirrored).Put(Laundry.ShoeWasherView.Miniature)),
        ShoeBoxes = Add("shoeBoxes", 0.5f, 0.35f, IconModels.MakeShoeBoxes),
        Lockers = Add("lockers", 0.4f, 0.2f, () => new Shape().At(MiniatureModels.Mirrored).Put(FurnitureModels.Lockers)),
        Bolt = Add("bolt", 0.3f, 0.1f, IconModels.MakeBolt),
        Star = Add("star", 0.2f, 0.1f, () => new PlateShape().Paint(IconModels.Gold).Plate(0.42f, 0.1f, 0.2f, Outline.Star(5, 0.9f, 0.5f))),
        Clock = Add("clock", 0.25f, 0.15f, IconModels.MakeClock),
        Cloth = Add("cloth", 0.5f, 0.35f, () => MiniatureModels.MakeClothPile(4)),
        Shoe = Add("shoe", -0.35f, 0.25f, IconModels.MakeShoe),
        DirtyShoe = Add("dirtyShoe", -0.35f, 0.25f, IconModels.MakeDirtyShoe),
        Map = Add("map", 0.2f, 0.35f, IconModels.MakeMap),
        Cashier = Add("cashier", 0.25f, 0.1f, () => MiniatureModels.MakeBust(0xFFB524, 0x5B3420, 0xFFD0A6)),
        Washerman = Add("washerman", 0.25f, 0.1f, () => MiniatureModels.MakeBust(0x3FA2FF, 0x2D2A40, 0xC98A5E)),
        Runner = Add("runner", 0.25f, 0.1f, () => MiniatureModels.MakeBust(0xFF5470, 0xE8893C, 0xFFDDB8)),
        Helpers = Add("helpers", 0.25f, 0.1f, () => new Shape()
            .At(-0.52f, 0, 0, 0.25f).Put(MiniatureModels.MakePerson(0xFF8F5C, 0x5C4D9A, 0x5B3420, 0xC98A5E).Build())
            .At(0.52f, 0, 0, -0.25f).Put(MiniatureModels.MakePerson(0x2FB7C6, 0x30425A, 0xE8893C, 0xFFDDB8).Build())),
        MoneyPile = AddPile("moneyPile"),
        CarpetMoneyPile = AddPile("carpetMoneyPile", CarpetStrap),
        CarWashMoneyPile = AddPile("carwashMoneyPile", CarWashStrap),
        Diamonds = Add("diamonds", 0, 0.3f, IconModels.MakeDiamonds),
        DiamondChest = Add("diamondChest", 0.4f, 0.35f, () => [IconModels.MakeChest().Build(), IconModels.MakeGem(-0.36f, 0.3f, 0.05f, 0.5f).Build(),
            IconModels.MakeGem(0.36f, 0.3f, 0.05f, 0.5f).Build(), IconModels.MakeGem(0, 0.42f, 0, 0.56f).Build()]),
        MoneyHeap = AddHeap("moneyHeap"),
        CarpetMoneyHeap = AddHeap("carpetMoneyHeap", CarpetStrap),
        CarWashMoneyHeap = AddHeap("carwashMoneyHeap", CarWashStrap),
        TicketFan = Add("ticketFan", 0.25f, 0.2f, () => [.. Enumerable.Range(0, 6).Select(i =>
            IconModels.MakeTicket(i % 3 == 0 ? IconModels.Grape : i % 3 == 1 ? IconModels.Gold : IconModels.Rose,
                -0.5f + i * 0.24f, -0.1f * i).Build())]),
        Tickets = Add("tickets", 0.25f, 0.2f, () => [IconModels.MakeTicket(IconModels.Rose, 0.5f, -0.2f).Build(),
            IconModels.MakeTicket(IconModels.Gold, 0.25f, -0.1f).Build(), IconModels.MakeTicket(IconModels.Grape, 0).Build()]),
        Nothing = Add("nothing", 0, 0, IconModels.MakeNoneSign),
        Crown = Add("crown", 0.2f, 0.25f, IconModels.MakeCrown),
        Mystery = Add("mystery", 0.42f, 0.3f, () => new Shape().At(MiniatureModels.Mirrored).Put(MysteryBoxView.ClosedModel)),
        DirtyClothesCarrier = Portraits.MakeBust("loader", Townspeople.MakeWorker(1)),
        CleanClothesCarrier = Portraits.MakeBust("folder", Townspeople.MakeWorker(3)),
        ShoeCarrier = Portraits.MakeBust("shoeCarrier", Townspeople.MakeWorker(2)),
        SuperWorker = Portraits.MakeBust("superWorker", SpecialPeopleOutfits.SuperWorker),
        Maverick = Portraits.MakeBust("maverick", SpecialPeopleOutfits.Maverick),
        Starlet = Portraits.MakeBust("starlet", SpecialPeopleOutfits.Starlet),
        Headliner = Portraits.MakeBust("headliner", SpecialPeopleOutfits.Headliner),
        Hoverboard = Add("hoverboard", 0.9f, 0.5f, () => [Rides.Hoverboard.Model]),
        Broom = Add("broom", 0.9f, 0.35f, () => [Rides.Broom.Model]),
        FlyingCarpet = Add("flyingCarpet", 0.7f, 0.6f, () => [Rides.Carpet.Model]),
        Carpet = Add("carpet", 0.5f, 0.4f, IconModels.MakeCarpet),
        GoldenCarpet = Add("goldenCarpet", 0.5f, 0.4f, IconModels.MakeGoldenCarpet),
        CarpetBasket = Add("carpetBasket", 0.2f, 0.35f, () => [CarpetShopModels.RollBasket]),
        CarpetMachine = Add("carpetMachine", 0.4f, 0.2f, () => new Shape().At(MiniatureModels.Mirrored).Put(SelfCarpetMachineView.Miniature)),
        Bug = Add("bug", 0.6f, 0.7f, () => [BugView.Models[0]]),
        Couch = Add("couch", 0.4f, 0.35f, () => new Shape().At(MiniatureModels.Mirrored).Put(CouchView.Miniature)),
        CarpetShelf = Add("carpetShelf", 0.35f, 0.3f, () => new Shape().At(MiniatureModels.Mirrored).Put(CarpetShopModels.RollShelf)),
        Car = Add("car", 0.6f, 0.45f, () => [CarModels.Small.MakeMiniature(0x3FA2FF)]),
        Tire = Add("tyre", 0.3f, 0.9f, () => [CarWashModels.Tire]),
        Paint = Add("paint", 0.3f, 0.35f, () => IconModels.MakePaintCan()),
        Hammer = Add("hammer", 0.3f, 0.15f, () => IconModels.MakeHammer()),
        PaperRoll = Add("roll", 0.3f, 0.5f, () => [CarWashModels.PaperRoll]),
        Potion = Add("potion", 0.3f, 0.2f, () => new Shape().At(MiniatureModels.Mirrored).Put(CarWashBoostModels.Potion)),
        MoneyBag = Add("moneyBag", 0.35f, 0.25f, () => new Shape().At(MiniatureModels.Mirrored).Put(MoneyBagModels.MoneyBag)),
        Drone = Add("drone", 0.4f, 0.35f, () => new Shape().At(0, 0, 0, MathF.PI).Put(CarWashBoostModels.Drone)),
        Coin = Add("coin", 0.4f, 0.1f, () => [SelfServiceStyle.Coin]),
        Soap = Add("soap", 0.2f, 0.2f, () => IconModels.MakeBottle(0x9A63F5)),
        Tea = Add("tea", 0.35f, 0.3f, IconModels.MakeTeacup),
        EmptyBottle = Add("emptyBottle", 0.2f, 0.2f, () => IconModels.MakeBottle(0xE4EAF8)),
        Podium = Add("podium", 0.3f, 0.3f, IconModels.MakePodium),
        Arrow = Add("arrow", 0, 0, () => ArrowModels.MakeRelief().Bend(Matrix4x4.CreateRotationZ(MathF.PI)));

    /// <summary>Medals for the first five ranks.</summary>
    public static readonly Picture[] Medals = [.. new uint[] { 0xFFC02E, 0xC9D3E6, 0xE39A5C, 0x6FC3F5, 0xB99AF2 }
        .Select((colour, i) => Add($"medal{i + 1}", 0.12f, 0.08f, () => IconModels.MakeMedal(colour, i + 1)))];

    /// <summary>Those who greet the player while the game loads: himself and his staff before their machines, large and seen from above.</summary>
    public static readonly Picture
        BlueWasher = Add("blueWasher", 0.3f, 0.45f, () => MiniatureModels.MakeWasher()),
        PinkWasher = Add("pinkWasher", -0.3f, 0.45f, () => MiniatureModels.MakeWasher(0xFF7A9A)),
        Carrier = Add("carrier", 0, 0.42f, () => [Portraits.MakeModel(Townspeople.MainCharacter, HoldingPoses.HoldLoad(BodyPose.Standing)),
            new Shape(DetailScale).Paint(0xFF8FA3).At(0, 0.9f, 0.5f, 0.05f).Box(0.62f, 0.17f, 0.48f, 0.08f)
                .Paint(0x7CC6F2).At(0, 1.07f, 0.5f, -0.04f).Box(0.62f, 0.17f, 0.48f, 0.08f).Build()]),
        LeftHelper = Add("leftHelper", 0.35f, 0.42f, () => [Portraits.MakeModel(Townspeople.MakeWorker(3), BodyPose.Standing)]),
        RightHelper = Add("rightHelper", -0.35f, 0.42f, () => [Portraits.MakeModel(Townspeople.MakeWorker(2), BodyPose.Standing)]);

    /// <summary>
    /// Five stacks of 3, 4, 2, 3 and 3, so 15 in all, the last raised by 0.42 to lie on top of the
    /// others. The strap is handed to every Notes call, since a call without it would fall back on
    /// the default of Notes and mix two businesses in one pile. It is passed by name where the
    /// places before it are left out. Without a strap of its own, the pile gets the laundry's. The
    /// three piles differ only in name and strap, so a change here alters them all alike.
    /// </summary>
    static Picture AddPile(string name, uint strap = LaundryStrap) => Add(name, 0.5f, 0.6f, () => new Shape(DetailScale)
        .Notes(3, strap: strap).Notes(4, 0.66f, strap: strap).Notes(2, 0.1f, 0, 0.4f, strap)
        .Notes(3, 0.78f, 0, 0.4f, strap).Notes(3, 0.34f, 0.42f, 0.1f, strap));

    /// <summary>
    /// The larger sibling of AddPile, with seven stacks of 5, 7, 4, 6, 3, 2 and 2, so 29 in all
    /// against 15. It starts with the same four places, makes the stacks there higher and widens
    /// the heap to 1.42 at the side and 0.84 towards the front, where the low stacks of 2 leave the
    /// high ones behind them in view. It is seen from slightly lower, 0.5 instead of 0.6. The strap
    /// has to reach every call here too.
    /// </summary>
    static Picture AddHeap(string name, uint strap = LaundryStrap) => Add(name, 0.5f, 0.5f, () => new Shape(DetailScale)
        .Notes(5, strap: strap).Notes(7, 0.66f, strap: strap).Notes(4, 0.1f, 0, 0.4f, strap)
        .Notes(6, 0.78f, 0, 0.4f, strap).Notes(3, 1.42f, 0, 0.2f, strap)
        .Notes(2, 0.34f, 0, 0.82f, strap).Notes(2, 1.1f, 0, 0.84f, strap));

    /// <summary>
    /// For icons made with a single modeller. The constraint lets T be Shape or PlateShape,
    /// whichever the delegate returns, so rows need not name it. The model is made and built inside
    /// the new lambda, not here, so registering stays cheap. The brackets make an array of one
    /// mesh, and as they have no type from which T could be inferred, the call goes to the other
    /// Add and not back to this one. Models that come as arrays have called Build themselves,
    /// without stands: false.
    /// </summary>
    static Picture Add<T>(string name, float yawRadians, float pitchRadians, Func<Modeller<T>> model) where T : Modeller<T> =>
        Add(name, yawRadians, pitchRadians, () => [model().Build(stands: false)]);

    /// <summary>
    /// Both kinds of rows end here, so this is the place to change how an icon is registered. The
    /// delegate is passed on uncalled; what it reads, such as a static model of another class, is
    /// therefore touched only when it runs. The angles are in radians: a yaw of 0.5 is about 29
    /// degrees, and a negative one views the model from the other side, as with the two washers at
    /// 0.3 and -0.3.
    /// </summary>
    static Picture Add(string name, float yawRadians, float pitchRadians, Func<MeshData[]> models) =>
        Pictures.Add(name, new PhotographSource(yawRadians, pitchRadians, models));
}
