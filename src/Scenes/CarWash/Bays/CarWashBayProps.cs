using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using Quenvar.Art.CarWash;
using static Quenvar.SceneBuilders.CarWashPlan;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;
using LockGroup = _Game.Scripts.BuildingSystem.LockGroup;
using LockGroupSettings = _Game.Scripts.BuildingSystem.LockGroupSettings;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what all bays have in common: floor, zones, money, what shows that they are closed, and the section that they belong to.</summary>
static class CarWashBayProps
{
    const int MoneyNoteCount = 12;
    const float ZoneWaitSeconds = 0.5f;

    /// <summary>Place of a section's lock, seen from its middle: before the gantries, which would cut into it.</summary>
    static readonly Vector3 LockPlace = new(0, 2, -2.4f);

    /// <summary>Width and depth of a bay's floor.</summary>
    public static readonly Vector2 GroundSize = new(3.5f, 6.4f);

    public static FloorMark AddFloor(SceneObject bay, Rgba colour) => bay.AddEmpty("Floor", Vector3.Zero).Add<FloorMark>(floor =>
    {
        floor.Size = GroundSize;
        floor.CornerRadius = 0.5f;
        floor.DashLength = 0;
        floor.FrameInset = 0;
        floor.FrameWidth = 0.12f;
        floor.PlateColour = colour;
        floor.FrameColour = Rgba.White;
    });

    /// <inheritdoc cref="GardenPlotBuilder.Build"/>
    public static SceneObject BuildClosedGround(SceneObject host, uint? colour = null)
    {
        GardenPlotBuilder.Build(host, GroundSize, colour);
        return host;
    }

    /// <summary>
    /// Adds the building that sells a part of the yard, with the section that opens it.
    /// Its sign and its barrier come with it; until then its lanes are closed.
    /// </summary>
    /// <param name="zoneX">x of the zone where the part is bought, before a bay.</param>
    public static void AddSection<T>(
        SceneObject yard, BuildingItem item, CarWashSectionPlan sectionPlan, float zoneX, CarBarrier? barrier, Action<T> setFields)
        where T : ServiceSection, new() => BuildingProps.Add<Building>(item, new(zoneX, 0, 0), 0, (building, _) =>
    {
        var sign = CarWashGroundBuilder.AddSign(yard, sectionPlan);
        float[] laneXs = sectionPlan.BarrierX is { } barrierX ? [barrierX] : sectionPlan.BayXs;
        var closed = Array.ConvertAll(laneXs, x => AddHost(yard, x, BarrierZ));
        foreach (var lane in closed) ClosedPlotBuilder.Build(lane, LaneWidth, 1.2f);
        building.Object.Add<T>(section =>
        {
            section.uniqueID = item.id;
            section.lockedTransforms = closed;
            section.unlockedTransforms = barrier ? [sign, barrier.Object.Parent!] : [sign];
            section.lockedTransform = AddHost(yard, sectionPlan.MiddleX).AddEmpty("Lock", LockPlace);
            section.lockGroupSettings = MakeLockSettings(item);
            setFields(section);
        });
    }, BuyZonePlace, yard);

    /// <summary>
    /// Settings of the lock over a building that can't be bought yet, which says what will be sold there, and what must be bought before.
    /// </summary>
    public static LockGroupSettings MakeLockSettings(BuildingItem item)
    {
        var price = BuildingConfiguration.GetPrice(item);
        string words = price is { costType: CostType.Currency, amount: > 0 } ? $"{item.title} {Currency.Write(price.amount)}" : item.title;
        return PaymentProps.MakeLockSettings($"{words}\n{LockGroup.Advise(item.requires.Select(static each => each.title))}");
    }

    /// <summary>Adds a zone where somebody stands to do a job, or, with a title, to get something.</summary>
    public static T AddZone<T, TOwner>(
        SceneObject parent, Vector3 place, Picture icon, float size, float yawDegrees = 0, string? title = null, List<IForSale>? offers = null)
        where T : SnapZone<TOwner>, new() where TOwner : IZoneResolver =>
        PaymentProps.AddSnapZone<T, TOwner>(parent.AddEmpty("Zone", place, new(0, yawDegrees, 0)), title, icon, ZoneWaitSeconds, size, offers);

    /// <summary>Adds a money spot, which remembers what lies there while the player is elsewhere.</summary>
    public static T AddMoney<T>(SceneObject parent, Vector3 place, string key, Action<T>? setFields = null) where T : CurrencyStorage, new() =>
        MoneyTrayProps.Add<T>(parent.AddEmpty("Money", place), MoneyNoteCount, spot =>
        {
            spot.keepKey = key;
            setFields?.Invoke(spot);
        });

    /// <summary>Adds a sound that goes on for as long as somebody works.</summary>
    public static SoundSource AddLoop(SceneObject bay, string name) => bay.Add<SoundSource>(source =>
    {
        source.Clip = SoundTable.FindLoop(name);
        source.IsLoop = true;
    });

    public static SceneObject AddHost(SceneObject yard, float x, float z = 0) => yard.AddEmpty("Place", new(x, 0, z));
}
