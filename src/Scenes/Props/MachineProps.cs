using Quenvar.Art.Laundry;

namespace Quenvar.Places;

/// <summary>Puts the buildings of the laundry into a scene, each with its models, storages and wiring. A locked one shows only its zone.</summary>
public static class MachineProps
{
    /// <summary>From a machine to its next level's price: beside the washer's front corner, so flat that the next row doesn't hide it.</summary>
    static readonly Vector3 BetweenRows = new(-0.1f, 0, 1.05f);

    /// <summary>For the price of a next level where somebody or something would hide a square one.</summary>
    public static readonly Vector2 PriceGround = new(1.9f, 0.75f);

    /// <summary>Between the ironing band and the table for clean clothes, behind both.</summary>
    static readonly Vector3 BesideBand = new(-2.1f, 0, -0.62f);

    const float Reach = 0.4f, StandingRoom = 0.75f, Depth = 1.9f;

    /// <summary>A building of any kind at a place of its own. Its id is also its save key.</summary>
    /// <param name="item">From the table of buildings.</param>
    /// <param name="place">On the floor.</param>
    /// <param name="turn">In degrees.</param>
    /// <param name="build">Adds what the building opens below the second object, and sets the building's fields.</param>
    /// <param name="zone">Where it is bought, seen from the building; none for what is there from the start.</param>
    /// <param name="parent">Where it goes.</param>
    /// <param name="zoneWidth">Less where there isn't much room.</param>
    public static T Add<T>(BuildingItem item, Vector3 place, float turn, Action<T, SceneObject> build, Vector3? zone = null,
        SceneObject? parent = null, float zoneWidth = 2.2f) where T : Building, new() =>
        Scenes.Create(item.title, parent, made =>
        {
            made.LocalPosition = place;
            made.LocalEulerAngles = new(0, turn, 0);
            made.Add<UniqueMonoBehaviour>(it => it.uniqueId = item.id);
            return made.Add<T>(it =>
            {
                it.buildingItem = item;
                it.isAvailable = item.requires.Length == 0 && !item.isTaught;
                it.isUnlocked = zone is null;
                var content = made.Marker("Content", Vector3.Zero);
                it.buildingObjects = [new() { openObjects = [content] }];
                if (zone is { } at)
                {
                    it.dropZone = ZoneProps.AddBuyZone(made, at, item.title, zoneWidth);
                    it.dropZone.Rotation = Quaternion.Identity; // to be read, however the building stands
                }
                build(it, content);
                var opener = made.Find<BaseOpener>() is var own && own ? own : made.Add<DefaultOpener>();
                opener.showItemDuration = 0.45f;
            });
        });

    /// <summary>From a machine to where its buyer gets out of its way, but not on its next offer.</summary>
    public static readonly Vector3 BeforeMachine = new(1.6f, 0, -1.65f);

    /// <summary>For what is bought on the spot where it will stand, or so near that it would come up over somebody at the rim of its zone.</summary>
    /// <param name="building">That may also be there from the start.</param>
    /// <param name="step">From its middle to where the buyer goes; to the middle of its zone unless given.</param>
    public static void PutBuyer(this Building building, Vector3? step = null)
    {
        if (!building.dropZone) return;
        var place = step is { } away ? building.Position + away : building.dropZone.Position;
        building.moveCharacterOnUnlock = building.Object.Marker("Buyer", building.Object.ToLocal(place));
        building.moveCharacterOnUnlock.Rotation = Quaternion.Identity;
    }

    /// <summary>A machine between the table where its work comes in, on its +x side, and the one where it goes out. All face +z.</summary>
    /// <param name="item">From the table of buildings.</param>
    /// <param name="place">On the floor.</param>
    /// <param name="turn">In degrees.</param>
    /// <param name="zone">Where it is bought, seen from the building; none for what is there from the start.</param>
    /// <param name="parent">Where it goes.</param>
    /// <param name="input">From the middle to the first table.</param>
    /// <param name="output">From the middle to the second table.</param>
    /// <param name="build">Adds the model below the second object, and the places where work vanishes and comes out.</param>
    public static T AddMachine<T>(BuildingItem item, Vector3 place, float turn, Vector3? zone, SceneObject? parent, float input, float output,
        Action<T, SceneObject> build) where T : Machine, new() =>
        Add<T>(item, place, turn, (machine, content) =>
        {
            var work = item.craftItem
                ?? throw new InvalidOperationException($"The row of {item} doesn't say what the machine takes and what it makes.");
            machine.inputStorage = AddTable<InputStorage>(content.Marker("Input", new(input, 0, 0)), work.resourceCurrency, Palette.Dirty);
            machine.outputStorage = AddTable<OutputStorage>(content.Marker("Output", new(-output, 0, 0)), work.yieldCurrency, Palette.Clean);
            machine.audioSource = content.Add<SoundSource>(source =>
            {
                source.Clip = SoundTable.FindLoop("washing_machine");
                source.IsLoop = true;
            });
            build(machine, content);
            AddUpgrades(machine, BetweenRows, PriceGround);
        }, zone, parent);

    /// <summary>A washing machine and its ironing band.</summary>
    public static WashMachine AddWasher(BuildingItem item, Vector3 place, float turn = 0, Vector3? zone = null, SceneObject? parent = null) =>
        AddMachine<WashMachine>(item, place, turn, zone, parent, 3.5f, 3.4f, (machine, content) =>
        {
            var band = IroningBandLook.Build(content.Marker("Band", new(-0.8f, 0, 0)));
            AddDrum(machine, content, 1.6f, band);
            machine.inputStorage.onAddItem.Add(machine.StartTransporting);
            content.Add<GroundBlocker>(blocker =>
            {
                blocker.Center = new(0.4f, 0, 0);
                blocker.Size = new(5.2f, IroningBandLook.Depth);
            });
            machine.jumpPoint = machine.craftingPoint;
            machine.spline = AddCurve(content, [band.Start, band.Iron, band.End]);
            machine.transformCp = band.Iron;
            AddFan(content.Marker("Fan", BesideBand), machine);
        });

    /// <summary>A machine that does all its work in its drum: enough for whatever only makes one piece of another, such as a dryer.</summary>
    public static Machine AddPlain(BuildingItem item, Vector3 place, float turn = 0, Vector3? zone = null, SceneObject? parent = null) =>
        AddMachine<Machine>(item, place, turn, zone, parent, 2.3f, 2.3f, (machine, content) =>
        {
            AddDrum(machine, content, 0);
            content.Blocking(1.6f, 1.4f);
        });

    static void AddDrum(Machine machine, SceneObject content, float x, IroningBandLook? band = null)
    {
        var washer = WasherLook.Build(content.Marker("Washer", new(x, 0, 0)));
        machine.resourcesSpawnPoint = machine.craftingPoint = content.Marker("Mouth", new(x, 0.9f, 0.5f));
        content.Add<WashingMachineAnimator>(look =>
        {
            look.washer = washer;
            look.band = band;
        });
    }

    static void AddFan(SceneObject place, Machine machine)
    {
        place.Put(FanModels.Post).Dyed(Palette.Teal);
        var blades = place.Marker("Blades", new(0, FanModels.Hub, 0.16f));
        blades.Put(FanModels.Blades).Dyed(Palette.Sale);
        var wind = place.Marker("Wind", new(0, FanModels.Hub - 0.1f, 0.3f));
        blades.Add<Fan>(it =>
        {
            it.inputStorage = machine.inputStorage;
            it.OutputStorage = machine.outputStorage;
            it.winds = [wind.AddStream(ParticleLooks.Steam with { Size = 0.06f, EndSize = 0.22f, Life = 0.6f }, 3)];
        });
    }

    /// <summary>A rail with the table at its entry.</summary>
    /// <param name="item">From the table of buildings.</param>
    /// <param name="place">Of the table.</param>
    /// <param name="way">Points of the rail on the floor, in the world; it begins above the table.</param>
    /// <param name="posts">Distances along the rail at which a post holds it.</param>
    /// <param name="turn">Of the table.</param>
    /// <param name="zone">Where it is bought.</param>
    /// <param name="parent">Where it goes.</param>
    public static MetalBar AddRail(
        BuildingItem item, Vector3 place, Vector3[] way, float[] posts, float turn = 0, Vector3? zone = null, SceneObject? parent = null) =>
        Add<MetalBar>(item, place, turn, (rail, content) =>
        {
            var entry = content.Marker("Entry", Vector3.Zero);
            rail.inputStorage = StorageProps.Add<InputStorage>(
                entry, WorkTable.Build(entry, 2, 2, Palette.Clean), Currencies.CleanCloth, item.inputCapacity, Ground(2, 2));
            rail.inputStorage.onAddItem.Add(rail.OnAddItemToStorage);
            StandBefore(rail.inputStorage, 2, 2);
            var points = new List<SceneObject>();
            foreach (var at in way)
            {
                var point = content.Marker("Point", Vector3.Zero);
                point.Position = at with { Y = HangingRail.Height };
                points.Add(point);
            }
            rail.spline = AddCurve(content, points);
            rail.jumpPoint = content.Marker("Hook", Vector3.Zero);
            rail.jumpPoint.Position = rail.spline.PositionAt(MetalBar.EntryPoint);
            HangingRail.Build(content, rail.spline, posts);
        }, zone, parent);

    /// <summary>The cash desk. Its money falls on a pile that stands already.</summary>
    public static CashDesk AddCashDesk(Vector3 place, CurrencyStorage pile, float turn = 0, SceneObject? parent = null) =>
        Add<CashDesk>(Buildings.CashDesk, place, turn, (desk, content) =>
        {
            desk.counter = CashDeskLook.Build(content);
            desk.outputStorage = pile;
            desk.resourcesSpawnPoint = content.Marker("Drawer", new(0.85f, CashDeskLook.Top, 0));
            desk.audioSource = content.Add<SoundSource>(source => source.Clip = SoundTable.FindSound("CustomerPays"));
        }, parent: parent);

    /// <summary>A small zone, well away from where one stands at the tables, which opens the window that sells the next level.</summary>
    public static void AddUpgrades(Building machine, Vector3 at, Vector2? size = null)
    {
        var place = machine.Object.Marker("Upgrade", at);
        machine.buildingUpgradePopup = StaffWindows.Upgrade(machine, place);
        ZoneProps.AddShop(place, "Better machine", Icons.Bolt, machine.buildingUpgradePopup.popup, [machine.buildingUpgradePopup], size);
    }

    /// <summary>What comes with a purchase and costs nothing.</summary>
    public static void Include(this Building owner, IEnumerable<Building> others)
    {
        foreach (var building in others)
        {
            building.isUnlocked = false;
            owner.Object.Add<BuildingDepender>(it =>
            {
                it.source = owner;
                it.target = building;
            });
        }
    }

    static T AddTable<T>(SceneObject place, Currency kind, uint colour) where T : Storage, new()
    {
        var table = StorageProps.Add<T>(place, WorkTable.Build(place, 3, 3, colour), kind, 0, Ground(3, 3));
        StandBefore(table, 3, 3);
        return table;
    }

    static Spline AddCurve(SceneObject content, IEnumerable<SceneObject> points)
    {
        var curve = content.Marker("Way", Vector3.Zero).Add<Spline>();
        curve.Points.AddRange(points);
        return curve;
    }

    /// <summary>
    /// Lets nobody walk through a table and moves its trigger to the floor before it, where workers can go. It is hardly wider than the
    /// table: nobody shall stand between two and reach both.
    /// </summary>
    static void StandBefore(Storage storage, int columns, int rows)
    {
        var ground = Ground(columns, rows);
        storage.Object.Blocking(ground.X, ground.Y);
        var trigger = (BoxCollider)storage.trigger!;
        trigger.Object.LocalPosition = new(0, 0, ground.Y / 2 + StandingRoom);
        trigger.Size = trigger.Size with { X = ground.X + Reach, Z = Depth };
        StorageProps.ReachAllRound(storage, ground);
    }

    static Vector2 Ground(int columns, int rows)
    {
        var (width, depth) = WorkTable.Size(columns, rows);
        return new(width, depth);
    }
}
