using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using Quenvar.Art;
using Quenvar.Art.CarWash;
using Quenvar.Engine;
using static Quenvar.Places.CarWashPlan;

namespace Quenvar.Places;

/// <summary>
/// Puts the parts of the yard that are bought where the plan wants them. Each call gives what the bay's logic moves; floors are marks that can be
/// filled from front to back.
/// </summary>
static class CarWashBays
{
    const int Notes = 12;

    /// <summary>Width and depth of a bay's floor.</summary>
    static readonly Vector2 Ground = new(3.5f, 6.4f);

    static readonly uint[] Arches = [0xFFC233, 0x3FA4FF, 0xFF7FB0];

    public static Gate AddGate(SceneObject yard, YardSection section)
    {
        var place = At(yard, section.Gate!.Value, Barriers);
        place.AddBarrier(Gate.DeskPlace, 1.7f, 0.66f);
        return Gate.Build(place, section.Colour);
    }

    public static WashGantry AddGantry(SceneObject bay, int number, bool isBetter = false) => WashGantry.Build(bay, StepStart, Arches[number], isBetter);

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

    public static CarLift AddRepairBay(SceneObject bay)
    {
        AddFloor(bay, 0xFFD08A);
        bay.PutAt(YardThings.ToolCart, ToolCart, name: "Tool cart");
        bay.PutAt(YardThings.Tyres, Tyres, name: "Tyres");
        bay.PutAt(YardThings.Paints, Paints, 90, name: "Paints");
        return CarLift.Build(bay);
    }

    public static SelfWashCabin AddSelfService(SceneObject bay)
    {
        AddFloor(bay, 0x8FEBD6);
        return SelfWashCabin.Build(bay, SelfService.Colour);
    }

    /// <summary>Three stalls with all that belongs to them; also gives the roll that turns while paper is made.</summary>
    public static (ToiletStall[] Stalls, Turning Mill) AddRestStop(SceneObject yard)
    {
        foreach (float x in RestStop.Bays) AddFloor(At(yard, x), 0xC9B8FA);
        foreach (var place in WaitingLine) Grounds.WaitingPlace(yard.Marker("Waiting", place), 0xB9A4F5);
        yard.PutAt(YardThings.PaperBin, PaperBin, name: "Bin").Blocking(0.9f, 0.9f);
        var mill = yard.Marker("Paper mill", PaperMill).Blocking(2, 1.3f);
        return ([.. Stalls.Select((place, i) => ToiletStall.Build(yard.Marker("Stall", place), i == 1 ? 0xFF86B4u : 0x5CB8F7u))],
            YardThings.AddPaperMill(mill));
    }

    /// <summary>Where staff is hired and the player's tools get better.</summary>
    public static void AddUpgrades(SceneObject yard)
    {
        yard.PutAt(YardThings.HiringDesk, HiringDesk, name: "Hiring desk").Blocking(2.4f, 0.9f);
        yard.PutAt(YardThings.ToolBench, ToolBench, name: "Tool bench").Blocking(2.4f, 0.9f);
    }

    public static ClubHouse AddClub(SceneObject yard) => ClubHouse.Build(yard.Marker("Club", Club));

    public static void AddClosed(SceneObject place) => ClosedPlot.Build(place, Ground.X, Ground.Y);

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
