using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the stations on which carpets are washed.</summary>
static class CarpetStationBuilder
{
    const float ClothHeight = 0.3f;
    const int BugRowCount = 4, BugColumnCount = 7;

    /// <summary>Height of the sign above a rolled carpet that can be taken.</summary>
    const float SignHeight = 1.1f;

    /// <summary>
    /// Place of a station's bar: along the front edge, and so far towards the camera that nobody who washes or waits there hides it.
    /// </summary>
    static readonly Vector3 BarPlace = new(0, 0.9f, -2.4f);

    /// <summary>Where a carpet lies when it is rolled up: at the left edge.</summary>
    static readonly Vector3 RolledCarpetPlace = new(-1.8f, 0.06f, 0);

    /// <summary>Particles over carpets that are dirty, that are done and that shine.</summary>
    public static readonly ParticleLook
        Smell = new(ParticleShape.Puff)
        {
            Colour = ((Rgba)0xB9C46A).WithOpacity(0.3f), Size = 0.1f, EndSize = 0.4f, LifeSeconds = 1.6f, Speed = 0.4f, ScatterSpeed = 0.15f,
            Radius = 1.4f,
            Gravity = 0,
        },
        Stars = new(ParticleShape.Star)
        {
            Colours = [0xFFD84F, 0xFFF3B0, 0xFF9CC8, 0x7FE3F7], Size = 1.1f, EndSize = 0.3f, LifeSeconds = 1.1f, Radius = 1.4f, Speed = 1.6f,
            ScatterSpeed = 0.7f, Gravity = 1.5f,
        },
        Glimmer = ParticleLooks.Gleam with { Radius = 1.5f, Speed = 0.2f, ScatterSpeed = 0.2f };

    static readonly Template<Bug> Bug = new("Bug", static made =>
    {
        made.Layer = PhysicsLayers.GetOrAdd(BugCarpetArea.CrawlingLayerName);
        var touched = made.Add<SphereCollider>(it => it.Radius = 0.25f);
        return made.Add<Bug>(bug =>
        {
            bug.col = touched;
            bug.models = [.. BugView.Models.Select((_, i) => BugView.Build(made.AddEmpty("Look", default), i))];
        });
    });

    /// <summary>Adds the stations of the hall, in the order of the plan, and the stands with their machines.</summary>
    public static List<CarpetArea> Add(SceneObject shop)
    {
        var areas = Stations.Select(planned => AddStation(shop, planned.Item, planned.Kind, planned.Place)).ToList();
        foreach (var (machine, place) in HallStands) CarpetStandBuilder.Add(shop, machine, place);
        Scenes.Create("CleanManager", shop, made => made.Add<CleanManager>(it =>
        {
            it.carpetAreas = areas;
            it.vipCarpet = areas.Find(static area => area.isVip)!;
            it.player = CarpetPlayerBuilder.Player;
            it.carpetTextureDatas = [.. CarpetRoll.Designs.Select(static design => new CarpetTextureData(design))];
            it.vipCarpetTextureDatas = [new(CarpetRoll.Golden)];
            it.bugCarpetTextureDatas = [.. CarpetRoll.Designs.Reverse().Select(static design => new CarpetTextureData(design))];
            it.selfCarpetTextureDatas = it.carpetTextureDatas;
            it.repairCarpetTextureDatas = [.. CarpetRoll.Designs.Select(static design => new RepairTextureData(design))];
        }));
        return areas;
    }

    /// <summary>Adds the station for carpets with bugs, which comes with its room.</summary>
    public static BugCarpetArea AddBugStation(SceneObject room) =>
        Add<BugCarpetArea>(room, Buildings.BugArea, CarpetCustomerType.Bug, BugStationPlace, static (area, content) =>
        {
            area.bugTemplate = Bug;
            area.emptyBugSpots = [.. from row in Enumerable.Range(0, BugRowCount) from column in Enumerable.Range(0, BugColumnCount)
                select content.AddEmpty("Spot", GetBugPlace(row, column)).Add<BugSpot>()];
            area.buggyFx = content.AddEmpty("Smell", new(0, 0.2f, 0)).AddStream(Smell, 5);
        });

    /// <summary>Where bugs can sit: in rows over the whole carpet, every other one a little aside.</summary>
    static Vector3 GetBugPlace(int row, int column) => new((column - 3) * 0.52f + row % 2 * 0.2f - 0.1f, 0.1f, (row - 1.5f) * 0.6f);

    /// <summary>Adds the station where carpets are repaired, which comes with its room.</summary>
    public static RepairCarpetArea AddRepairStation(SceneObject room) =>
        Add<RepairCarpetArea>(room, Buildings.RepairArea, CarpetCustomerType.Repair, RepairStationPlace, static (_, _) => { });

    /// <summary>Lets one carpet be put down at a station, and one taken.</summary>
    /// <param name="groundSize">The ground from which people reach the carpet.</param>
    /// <param name="slotPlace">Place where the rolled carpet lies.</param>
    public static void AddStorages(CarpetHolder station, SceneObject content, CarpetCustomerType kind, Vector2 groundSize, Vector3 slotPlace)
    {
        station.cleanCarpet = Pieces.CleanCarpets[(int)kind];
        station.inputStorage = AddStorage<InputStorage>("Input", Currencies.DirtyCarpets[(int)kind]);
        station.outputStorage = AddStorage<OutputStorage>("Output", Currencies.CleanCarpets[(int)kind]);

        T AddStorage<T>(string name, Currency currency) where T : Storage, new()
        {
            var host = content.AddEmpty(name, default);
            return StorageProps.Add<T>(host, [host.AddEmpty("Slot", slotPlace, new(0, 90, 0))], currency, 1, groundSize, storage =>
            {
                storage.bypassUserCapacity = true;
                storage.overrideQuitSave = true;
            }, hasSign: false).RefuseCustomers();
        }
    }

    /// <summary>Adds a sign that says that the carpet can be taken.</summary>
    public static ProgressUI AddReadySign(SceneObject parent, Vector3 place) => Scenes.Create("Ready", parent, made =>
    {
        made.LocalPosition = place;
        UiImage sign = null!;
        var content = Scenes.CreateInactive("Content", made, it =>
        {
            sign = Labels.AddTick(Labels.AddBoard(it, 80, 80)).Ground;
            sign.Place(Anchor.Middle, 0, 0, 74, 74);
        });
        return made.Add<ProgressUI>(it =>
        {
            it.content = content;
            it.fillBarImage = sign;
        });
    });

    static CarpetArea AddStation(SceneObject shop, BuildingItem item, CarpetCustomerType kind, Vector3 place) =>
        Add<CarpetArea>(shop, item, kind, place, (area, content) =>
        {
            area.isVip = kind == CarpetCustomerType.Vip;
            area.dirtyFx = content.AddEmpty("Dust", new(0, 0.2f, 0)).AddStream(Smell, 3);
            area.cleanFx = content.AddEmpty("Gleam", new(0, 0.2f, 0)).AddStream(Glimmer, 5);
            if (area.isVip) area.Object.Add<CarpetAreaPreloader>(it => it.carpetArea = area);
        }, new(0, 0, 0.5f));

    /// <summary>Adds a station with what all kinds of them have.</summary>
    static T Add<T>(
        SceneObject shop, BuildingItem item, CarpetCustomerType kind, Vector3 place, Action<T, SceneObject> build, Vector3? zonePlace = null)
        where T : CarpetStation, new() =>
        BuildingProps.Add<T>(item, place, 0, (station, content) =>
        {
            station.Object.Tag = PlayerCarpetHandler.CarpetTag;
            ZoneProps.AddTrigger(station.Object, StationModelBuilder.Width, StationModelBuilder.Depth);
            station.carpetModel = StationModelBuilder.Build(content, kind, CarpetRoll.RolledDesignOf(kind));
            station.cloth = AddCloth(content, station.carpetModel);
            AddStorages(station, content, kind, new(StationModelBuilder.Width, StationModelBuilder.Depth), RolledCarpetPlace);
            var (first, second) = FindMachines(kind);
            station.foamProgressUI = ProgressBarProps.AddBar(content, BarPlace, Style.Yellow, CarpetMachineModels.IconOf(first));
            station.waterProgressUI = ProgressBarProps.AddBar(content, BarPlace, Style.Blue, CarpetMachineModels.IconOf(second));
            station.doneProgressUI = AddReadySign(content, RolledCarpetPlace with { Y = SignHeight });
            station.doneFx = content.AddEmpty("Stars", new(0, 0.9f, 0)).Add<ParticleEmitter>(static burst => burst.Look = Stars);
            station.isUnlocked = false;
            build(station, content);
        }, zonePlace, shop);

    /// <summary>Adds the surface by which machines touch a carpet.</summary>
    static CarpetCloth AddCloth(SceneObject content, LaidCarpetView carpet)
    {
        var cloth = content.AddEmpty("Cloth", default);
        cloth.Add<BoxCollider>(box => box.Size = new(CarpetModels.Size.X, ClothHeight, CarpetModels.Size.Y));
        return cloth.Add<CarpetCloth>(it => it.carpet = carpet);
    }

    static (CarpetCleaningMachineType First, CarpetCleaningMachineType Second) FindMachines(CarpetCustomerType kind) => kind switch
    {
        CarpetCustomerType.Bug => (CarpetCleaningMachineType.BugVacuum, CarpetCleaningMachineType.BugSprayer),
        CarpetCustomerType.Repair => (CarpetCleaningMachineType.RepairMachine, CarpetCleaningMachineType.PaintMachine),
        _ => (CarpetCleaningMachineType.FoamerMachine, CarpetCleaningMachineType.WaterCleanerMachine),
    };
}
