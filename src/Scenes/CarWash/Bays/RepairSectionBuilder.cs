/*
 * Lays out four repair bays and gives back their services in the order of Repair.BayXs and stops,
 * so index n means the same bay in all three. The first bay stands directly in the yard and is
 * handed to the section as its initial service; the other three are each made by a building of
 * their own. AddBay builds what a bay shows when closed and when open, then has a SetUp overload
 * fill in each of the three repair stages, all of which get their zone and bar from AddZone.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;
using _Game.Scripts.CarWashSystems.Sections;
using Quenvar.Art.CarWash;
using static Quenvar.SceneBuilders.CarWashPlan;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the part of the yard in which cars are repaired: its first bay comes with the section, the others are bought one by one.</summary>
static class RepairSectionBuilder
{
    const float ZoneSize = 1.3f, BarHeight = 2.5f;

    public static CarRepairService[] Add(SceneObject yard, Point[] stops, CarBarrier barrier)
    {
        // Built before the section, whose callback needs it. No building of its own gives it an
        // id, so it takes a fixed save key.
        var first = AddBay(yard.AddEmpty("Repair bay", new(Repair.BayXs[0], 0, 0)), CarWashSaveKeys.FirstRepairBay, stops[0]);
        // The section is bought at the x of the first bay. AddSection runs this callback last,
        // after it has set the ids, the lock and the lists of what to show and hide.
        CarWashBayProps.AddSection<CarRepairSection>(yard, Buildings.CarRepairSection, Repair, Repair.BayXs[0], barrier, section =>
        {
            section.initialCarRepairService = first;
            section.cameras = BusinessBuilder.Shared.cameraHandler;
        });
        return
        [
            first,
            AddBoughtBay(Buildings.CarRepairService2, 1),
            AddBoughtBay(Buildings.CarRepairService3, 2),
            AddBoughtBay(Buildings.CarRepairService4, 3),
        ];

        // The building already carries the bay's x, so the bay sits at zero below it. With number
        // 1 it stands at Repair.BayXs[1] and serves stops[1]; both need at least four entries.
        CarRepairService AddBoughtBay(BuildingItem item, int number) => BuildingProps.Add<Building, CarRepairService>(
            item, new(Repair.BayXs[number], 0, 0), 0,
            (building, _) => AddBay(building.Object.AddEmpty("Bay", Vector3.Zero), item.id, stops[number]), BuyZonePlace, yard);
    }

    /// <summary>
    /// The id names both the service and its money spot, so it must differ from bay to bay.
    /// </summary>
    static CarRepairService AddBay(SceneObject bay, string id, Point stop)
    {
        var ground = bay.AddEmpty("Ground", Vector3.Zero);
        var closed = bay.AddEmpty("Closed", Vector3.Zero);
        CarWashBayProps.BuildClosedGround(closed, Repair.Colour);
        CarWashBayProps.AddFloor(ground, 0xFFD08A);
        var liftHost = bay.AddEmpty("Lift", Vector3.Zero);
        var lift = CarLiftBuilder.Build(liftHost);
        return bay.Add<CarRepairService>(it =>
        {
            it.uniqueID = id;
            it.servicePoint = stop;
            // Lies on the ground object, so that it is shown and hidden with the open bay.
            it.currencyStorage = CarWashBayProps.AddMoney<CurrencyStorage>(ground, RepairMoneyPlace, id);
            var activation = it.carServiceActivationHandler;
            activation.ground = ground;
            activation.closed = closed;
            // The lift has a host of its own so that it can appear as a whole in the first phase,
            // apart from the tools of the second.
            activation.firstPhase = [liftHost];
            activation.secondPhase =
            [
                bay.PutAt(CarWashModels.ToolCart, ToolCartPlace, name: "Tool cart"), bay.PutAt(CarWashModels.TirePile, TirePlace, name: "Tires"),
                bay.PutAt(CarWashModels.PaintCans, PaintPlace, 90, name: "Paints"),
            ];
            it.forklift.forklift = lift.Platform;
            it.forklift.initialLocalPos = CarLiftBuilder.LoweredPlace;
            it.forklift.liftedLocalPos = CarLiftBuilder.RaisedPlace;
            // The painter alone needs the lift, because its spray gun and paint mist are parts of
            // it.
            SetUp(it.carPainter, bay, lift);
            SetUp(it.tireChanger, bay);
            SetUp(it.carBodyFixer, bay);
        });
    }

    static void SetUp(CarPainter painter, SceneObject bay, CarLiftParts lift)
    {
        AddZone(painter, bay, PaintZonePlace, Icons.Paint, Style.Purple);
        painter.painter = lift.Gun;
        // Both ends of the gun's way are local positions, so they hold only while the gun keeps
        // its parent in the lift.
        painter.startLocalPos = CarLiftBuilder.GunStart;
        painter.endLocalPos = CarLiftBuilder.GunEnd;
        painter.paintParticle = lift.PaintMist;
        painter.paintSound = CarWashBayProps.AddLoop(bay, "car_paint");
    }

    static void SetUp(TireChanger changer, SceneObject bay)
    {
        AddZone(changer, bay, TireZonePlace, Icons.Tire, Style.Blue);
        // The painter and the fixer put looping sources on this same bay object, so it ends up
        // with three. Each stage is therefore handed its own; a search by type could find the
        // wrong one.
        changer.tireChangeSound = bay.Add<SoundSource>();
        changer.offSound = SoundTable.FindSound("TyreOff");
        changer.onSound = SoundTable.FindSound("TyreOn");
    }

    static void SetUp(CarBodyFixer fixer, SceneObject bay)
    {
        AddZone(fixer, bay, DentZonePlace, Icons.Hammer, Style.Yellow);
        fixer.fixSound = CarWashBayProps.AddLoop(bay, "car_hammer");
        fixer.fixParticle = bay.AddEmpty("Sparks", new(0, 2.2f, 0)).AddStream(ParticleLooks.Gleam, 12);
    }

    /// <summary>Adds the zone where one does a part of the repair, and the bar over it.</summary>
    static void AddZone(CarRepairStage stage, SceneObject bay, Vector3 place, Picture icon, Tone tone)
    {
        stage.repairZone = CarWashBayProps.AddZone<RepairServiceZone, CarRepairStage>(bay, place, icon, ZoneSize, 90);
        // Keeps the x and z of the zone and replaces only the height, so the bar hangs 2.5 up,
        // straight above where one stands.
        stage.progressUI = ProgressBarProps.AddBar(bay, place with { Y = BarHeight }, tone, icon);
    }
}
