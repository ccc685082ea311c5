using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using Quenvar.Art.CarWash;
using static Quenvar.Places.CarWashPlan;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;
using LockGroupSettings = _Game.Scripts.BuildingSystem.LockGroupSettings;

namespace Quenvar.Places;

/// <summary>
/// Puts the parts of the yard that are bought where the plan wants them. Each call gives what the bay's logic moves; floors are marks that can be
/// filled from front to back.
/// </summary>
static class CarWashBays
{
    const int Notes = 12;
    const float LockText = 33, ZoneSeconds = 0.5f;

    /// <summary>Width and depth of a bay's floor.</summary>
    static readonly Vector2 Ground = new(3.5f, 6.4f);

    static readonly uint[] Arches = [0xFFC233, 0x3FA4FF, 0xFF7FB0];

    public static BoomBarrier AddBarrier(SceneObject place, uint colour)
    {
        place.AddBarrier(BoomBarrier.DeskPlace, 1.7f, 0.66f);
        return BoomBarrier.Build(place, colour);
    }

    public static WashGantry AddGantry(SceneObject bay, int number, bool isBetter = false) =>
        WashGantry.Build(bay, StepStart, Arches[number], isBetter);

    /// <summary>The floor below a car that is washed, with what is left over there.</summary>
    public static WetFloor AddWetFloor(SceneObject bay)
    {
        bay.Put(WashGantry.Suds, name: "Suds");
        var mark = AddFloor(bay, WetFloor.GroundColour);
        return mark.Object.Add<WetFloor>(floor =>
        {
            floor.mark = mark;
            floor.puddle = bay.Marker("Puddle", new(0, 0.004f, 0)).Add<FloorMark>(puddle =>
            {
                puddle.Size = Ground - new Vector2(0.5f);
                puddle.Corner = 1;
                puddle.Dash = 0;
                puddle.Frame = puddle.Plate = Rgba.Clear;
            });
        });
    }

    public static void AddRepairFloor(SceneObject bay) => AddFloor(bay, 0xFFD08A);

    public static SceneObject[] AddRepairTools(SceneObject bay) =>
    [
        bay.PutAt(CarWashModels.ToolCart, ToolCart, name: "Tool cart"), bay.PutAt(CarWashModels.Tyres, Tyres, name: "Tyres"),
        bay.PutAt(CarWashModels.Paints, Paints, 90, name: "Paints"),
    ];

    public static void AddSelfServiceFloor(SceneObject bay) => AddFloor(bay, 0x8FEBD6);

    public static SceneObject[] AddParkingFloors(SceneObject yard) => [.. Toilets.Bays.Select(x => AddFloor(At(yard, x), 0xC9B8FA).Object)];

    /// <summary>Where staff is hired and the player's tools get better.</summary>
    /// <param name="parent">Where it goes.</param>
    /// <param name="yard">Its middle, seen from there.</param>
    public static void AddUpgrades(SceneObject parent, Vector3 yard = default)
    {
        parent.PutAt(CarWashModels.HiringDesk, yard + HiringDesk, name: "Hiring desk").Blocking(2.4f, 0.9f);
        parent.PutAt(CarWashModels.ToolBench, yard + ToolBench, name: "Tool bench").Blocking(2.4f, 0.9f);
    }

    public static ClubHouse AddClub(SceneObject yard) => ClubHouse.Build(yard.Marker("Club", Club));

    public static SceneObject AddClosed(SceneObject place)
    {
        GardenPlot.Build(place, Ground);
        return place;
    }

    /// <summary>
    /// The building that sells a part of the yard, with the section that opens it. Its sign and its barrier come with it; until then its lanes
    /// are closed.
    /// </summary>
    /// <param name="x">Where it is bought, before a bay.</param>
    public static void AddSection<T>(SceneObject yard, BuildingItem item, SectionPlan part, float x, CarBarrier? barrier, Action<T> setFields)
        where T : ServiceSection, new() => MachineProps.Add<Building>(item, new(x, 0, 0), 0, (building, _) =>
    {
        var sign = CarWashGround.AddSign(yard, part);
        var closed = (part.Barrier is { } barrierX ? [barrierX] : part.Bays).Select(lane => At(yard, lane, Barriers)).ToArray();
        foreach (var lane in closed) ClosedPlot.Build(lane, LaneWidth, 1.2f);
        building.Object.Add<T>(section =>
        {
            section.uniqueID = item.id;
            section.lockedTransforms = closed;
            section.unlockedTransforms = barrier ? [sign, barrier.Object.Parent!] : [sign];
            section.lockedTransform = At(yard, part.Middle).Marker("Lock", new(0, 2, 0));
            section.lockGroupSettings = LockSettings(item);
            setFields(section);
        });
    }, BuyZone, yard);

    /// <summary>Says what will be sold there, and what must be bought before.</summary>
    public static LockGroupSettings LockSettings(BuildingItem item)
    {
        string before = string.Join(" and ", item.requires.Select(each => each.title));
        var settings = PaymentProps.LockSettings($"{item.title} ${item.cost.amount}\nafter {before}");
        settings.textSize = LockText;
        settings.textRectSize = new(326, 80);
        return settings;
    }

    /// <summary>Keys of the club fall round whoever has just bought what they come with, so near that he takes them all.</summary>
    public static void AddKeyPlaces(SceneObject yard)
    {
        const int most = 6;
        const float away = 1.3f;
        foreach (var service in yard.FindAllInChildren<CarService>(inactive: true)) Add(service.nitroKeySpawner, service.Object);
        foreach (var section in yard.FindAllInChildren<ServiceSection>(inactive: true)) Add(section.nitroKeySpawner, section.Object);

        static void Add(NitroKeySpawner spawner, SceneObject place)
        {
            spawner.spawnPoint = place;
            spawner.dropPoint = [.. Enumerable.Range(0, most).Select(i => MathF.SinCos(i * MathF.Tau / most))
                .Select(way => place.Marker("Key", BuyZone + new Vector3(way.Sin, 0, way.Cos) * away))];
        }
    }

    /// <summary>Where somebody stands to do a job, or, with a title, to get something.</summary>
    public static T AddZone<T, TOwner>(
        SceneObject parent, Vector3 place, Picture icon, float size, float yaw = 0, string? title = null, List<IForSale>? offers = null)
        where T : SnapZone<TOwner>, new() where TOwner : IZoneResolver =>
        PaymentProps.AddSnapZone<T, TOwner>(parent.Marker("Zone", place, new(0, yaw, 0)), title, icon, ZoneSeconds, size, offers);

    /// <summary>A money spot, which remembers what lies there while the player is elsewhere.</summary>
    public static T AddMoney<T>(SceneObject parent, Vector3 place, string key, Action<T>? setFields = null) where T : CurrencyStorage, new() =>
        SpotProps.Add<T>(parent.Marker("Money", place), Notes, spot =>
        {
            spot.keepKey = key;
            setFields?.Invoke(spot);
        });

    public static SceneObject At(SceneObject yard, float x, float z = 0) => yard.Marker("Place", new(x, 0, z));

    static FloorMark AddFloor(SceneObject bay, Rgba colour) => bay.Marker("Floor", Vector3.Zero).Add<FloorMark>(floor =>
    {
        floor.Size = Ground;
        floor.Corner = 0.5f;
        floor.Dash = 0;
        floor.Inset = 0;
        floor.Line = 0.12f;
        floor.Plate = colour;
        floor.Frame = Rgba.White;
    });
}
