using Quenvar.Art.Laundry;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Puts what shoes need into a scene. Staff can't take back what it has given, or pairs would go round and be paid for again without end.
/// </summary>
static class ShoeProps
{
    /// <summary>
    /// Distance at which one stands before furniture, and how deep that place is; behind the shelf, which hides people's feet from the camera, it is
    /// as deep as they seem to touch it.
    /// </summary>
    const float StandingDistance = 0.4f, StandingDepth = 0.7f, HiddenDepth = 1;

    /// <summary>Height of a machine's bar over the head of the cleaner behind it, whose face it would cover.</summary>
    const float BarOverCleanerHeight = 2.75f;

    /// <summary>Distance from the middle of a machine to that of its trays.</summary>
    const float TrayDistance = 1.24f;

    /// <summary>
    /// How far the place where one deals with a tray reaches over it, for whoever stands beside it, and how much wider it is, so that nobody stops
    /// between a tray and the price next to it and reaches neither.
    /// </summary>
    const float OverTray = 0.35f, BesideTray = 0.3f;

    /// <summary>Places seen from the machine.</summary>
    static readonly Vector3
        CleanerBehindMachine = new(0, 0, -1.05f), UpgradeBesideMachine = new(-2.35f, 0, 0.05f), ShoesBeforeSelfMachine = new(-0.6f, 0, 1);

    static int s_cleanerCount;

    static ShoeProps() => Statics.OnReset(() => s_cleanerCount = 0);

    /// <summary>
    /// Adds the shelf for dirty pairs. Customers stand at its +z side, staff behind it; the player can deal from every side.
    /// </summary>
    public static Warehouse AddShelf(Vector3 place, float yawDegrees = 0, SceneObject? parent = null) =>
        BuildingProps.Add<Warehouse>(Buildings.ShoeShelf, place, yawDegrees, (shelf, content) =>
        {
            const float groundWidth = ShoeShelfBuilder.Width - 0.3f; // as arms reach beyond the ends
            float standingZ = ShoeShelfBuilder.Depth / 2 + StandingDistance;
            content.BlockGround(ShoeShelfBuilder.Width, ShoeShelfBuilder.Depth);
            var (input, output) = HandoverProps.Add(content, ShoeShelfBuilder.Build(content), Currencies.DirtyShoes,
                Buildings.ShoeShelf.outputCapacity,
                givers: (new(0.8f, 0, standingZ), new(1.2f, StandingDepth)),
                takers: (new(0, 0, -(ShoeShelfBuilder.Depth + HiddenDepth) / 2), new(groundWidth, HiddenDepth)));
            shelf.inputStorage = input.AcceptOnlyCustomers().SetPairHeight();
            output.RefuseCustomers();
            StorageProps.ExtendTriggerOver(output, new(groundWidth, ShoeShelfBuilder.Depth));
            shelf.queueSlot = content.Add<QueueSlot>();
        }, parent: parent);

    /// <summary>
    /// Adds the desk for clean pairs, which pays for them. Customers stand at its +z side, staff behind it; the player can deal from every side.
    /// </summary>
    public static ShoeCheckOut AddDesk(Vector3 place, CurrencyStorage pile, float yawDegrees = 0, SceneObject? parent = null) =>
        BuildingProps.Add<ShoeCheckOut>(Buildings.ShoeDesk, place, yawDegrees, (desk, content) =>
        {
            float standingZ = ShoeDeskBuilder.Depth / 2 + StandingDistance;
            content.BlockGround(ShoeDeskBuilder.Width, ShoeDeskBuilder.Depth);
            var (input, output) = HandoverProps.Add(content, ShoeDeskBuilder.Build(content), Currencies.CleanShoes, Buildings.ShoeDesk.outputCapacity,
                givers: (new(0, 0, -standingZ), new(ShoeDeskBuilder.Width, StandingDepth)),
                takers: (new(0, 0, standingZ), new(1, StandingDepth)));
            output.AcceptOnlyCustomers();
            StorageProps.ExtendTriggerOver(input, new(ShoeDeskBuilder.Width, ShoeDeskBuilder.Depth));
            desk.checkOutInputStorage = input.RefuseCustomers().SetPairHeight();
            desk.checkOutInputStorage.onAddItem.Add(desk.AddItemToCurrencyStorage);
            desk.currencyStorage = pile;
            desk.moneyJumpStartPos = content.AddEmpty("Till", new(-ShoeDeskBuilder.Width / 2 + 0.3f, ShoeDeskBuilder.TopHeight + 0.1f, -0.2f));
        }, parent: parent);

    /// <summary>
    /// Adds a washer between two trays, facing +z, with its cleaner behind. Dirty pairs go in on its +x side; its next level is sold on the other
    /// side, at the wall, as people work and pass before it.
    /// </summary>
    public static ShoeMachine AddMachine(
        BuildingItem item, Vector3 place, float yawDegrees = 0, Vector3? zonePlace = null, SceneObject? parent = null) =>
        BuildingProps.Add<ShoeMachine>(item, place, yawDegrees, (machine, content) =>
        {
            machine.washer = ShoeWasherView.Build(content.AddEmpty("Washer", default));
            machine.inputStorage = AddTray<InputStorage>(content, TrayDistance, Palette.Dirty, Currencies.DirtyShoes);
            machine.outputStorage = AddTray<OutputStorage>(content, -TrayDistance, Palette.Clean, Currencies.CleanShoes);
            machine.resourcesSpawnPoint = machine.craftingPoint = machine.washer.Table;
            machine.recipes = [new(Currencies.DirtyShoes, Currencies.CleanShoes)];
            machine.progressUI = ProgressBarProps.AddSmallBar(content, new(0, BarOverCleanerHeight, 0));
            machine.shoeGuy = AddCleaner(content.AddEmpty("Cleaner", CleanerBehindMachine));
            content.BlockGround(1.7f, 1.5f);
            // Only the middle of its back counts: on either side and before it one reaches the tray of a machine. A narrow one reaches farther.
            var upgradeGround = BuildingProps.AddUpgradeZone(machine, UpgradeBesideMachine).Find<BoxCollider>()!;
            upgradeGround.Size = upgradeGround.Size with { X = 0.01f, Z = 0.6f };
            upgradeGround.Centre += Vector3.UnitZ * 0.35f;
        }, zonePlace, parent, zoneDepth: 1.5f);

    /// <summary>Adds a washer for whoever stands before it at +z and washes his shoes himself. It pays onto a pile that stands already.</summary>
    /// <param name="item">Row of the machine in the table of buildings.</param>
    /// <param name="place">Place of the machine on the floor.</param>
    /// <param name="level">Level of the machine's looks: the higher, the grander.</param>
    /// <param name="pile">The pile for the machine's money.</param>
    /// <param name="zonePlace">Where the machine is bought, seen from it.</param>
    public static ShoeSelfMachine AddSelfMachine(
        BuildingItem item, Vector3 place, int level, CurrencyStorage pile,
        float yawDegrees = 0, Vector3? zonePlace = null, SceneObject? parent = null) =>
        BuildingProps.Add<ShoeSelfMachine>(item, place, yawDegrees, (machine, content) =>
        {
            var washer = ShoeWasherView.Build(content.AddEmpty("Washer", default));
            washer.Level = level;
            machine.onWorking += isWorking => washer.IsWorking = isWorking;
            var shoes = content.AddEmpty("Shoes", ShoesBeforeSelfMachine);
            machine.inputStorage = AddStorage<InputStorage>(shoes, shoes, Currencies.DirtyShoes);
            machine.outputStorage = AddStorage<OutputStorage>(shoes, washer.Table, Currencies.CleanShoes);
            machine.resourcesSpawnPoint = machine.craftingPoint = washer.Table;
            machine.progressUI = ProgressBarProps.AddSmallBar(content, new(0, 1.9f, 0));
            machine.currencyStorage = pile;
            machine.AddStepAsidePlace();
            machine.moneyFirePos = content.AddEmpty("Coins", new(0, 0.8f, 0.6f));
            content.BlockGround(1.7f, 1.5f);
        }, zonePlace, parent);

    /// <summary>Adds a storage to a machine. Only the machine's own customer deals with it, and needs no trigger for that.</summary>
    static T AddStorage<T>(SceneObject parent, SceneObject slot, Currency currency) where T : Storage, new()
    {
        var storage = StorageProps.Add<T>(parent.AddEmpty("Storage", default), [slot], currency, 0, Vector2.One, it =>
        {
            it.isSelfMachine = true;
            it.overrideQuitSave = true; // whose shoes they are isn't remembered, and they would keep the next customer out
        }).SetPairHeight();
        storage.SetColliderActive(false);
        return storage;
    }

    static T AddTray<T>(SceneObject content, float x, uint colour, Currency currency) where T : Storage, new()
    {
        var tray = content.AddEmpty(x > 0 ? "Input" : "Output", new(x, 0, 0));
        var (width, depth) = WorkTableBuilder.GetSize(1, 2);
        tray.BlockGround(width, depth);
        var slots = WorkTableBuilder.Build(tray, 1, 2, colour);
        var storage = StorageProps.Add<T>(tray, slots, currency, 0, new(width + BesideTray, StandingDepth + OverTray));
        var trigger = (BoxCollider)storage.trigger!;
        trigger.Object.LocalPosition = new(0, 0, depth / 2 + StandingDistance);
        trigger.Centre -= new Vector3(0, 0, OverTray / 2);
        return storage.RefuseCustomers().SetPairHeight();
    }

    static ShoeGuy AddCleaner(SceneObject host)
    {
        var figure = Figure.Build(host, Townspeople.MakeWorker(++s_cleanerCount));
        var bubbles = Scenes.CreateInactive("Bubbles", host, made =>
        {
            made.LocalPosition = new(0, 1.2f, 0.5f);
            made.AddStream(ParticleLooks.Bubbles, 2, flows: true);
        });
        return host.Add<ShoeGuy>(guy =>
        {
            guy.figure = figure;
            guy.washingParticle = bubbles;
            guy.sleepParticle = Snore.AddAbove(figure.Sign);
        });
    }

    static T SetPairHeight<T>(this T storage) where T : Storage
    {
        storage.offset = ShoeModels.PairHeight;
        return storage;
    }
}
