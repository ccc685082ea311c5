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
        var first = AddBay(yard.AddEmpty("Repair bay", new(Repair.BayXs[0], 0, 0)), CarWashSaveKeys.FirstRepairBay, stops[0]);
        CarWashBayProps.AddSection<CarRepairSection>(yard, Buildings.CarRepairSection, Repair, Repair.BayXs[0], barrier,
            section => section.initialCarRepairService = first);
        return
        [
            first,
            AddBoughtBay(Buildings.CarRepairService2, 1),
            AddBoughtBay(Buildings.CarRepairService3, 2),
            AddBoughtBay(Buildings.CarRepairService4, 3),
        ];

        CarRepairService AddBoughtBay(BuildingItem item, int number)
        {
            CarRepairService? service = null;
            BuildingProps.Add<Building>(item, new(Repair.BayXs[number], 0, 0), 0, (building, _) =>
                service = AddBay(building.Object.AddEmpty("Bay", Vector3.Zero), item.id, stops[number]), BuyZonePlace, yard);
            return service!;
        }
    }

    static CarRepairService AddBay(SceneObject bay, string id, Point stop)
    {
        var ground = bay.AddEmpty("Ground", Vector3.Zero);
        var closed = bay.AddEmpty("Closed", Vector3.Zero);
        CarWashBayProps.BuildClosedGround(closed);
        CarWashBayProps.AddFloor(ground, 0xFFD08A);
        var liftHost = bay.AddEmpty("Lift", Vector3.Zero);
        var lift = CarLiftBuilder.Build(liftHost);
        return bay.Add<CarRepairService>(it =>
        {
            it.uniqueID = id;
            it.servicePoint = stop;
            it.paintFee = CarWashUpgrades.PaintFee;
            it.tireChangeFee = CarWashUpgrades.TireFee;
            it.carBodyFixFee = CarWashUpgrades.BodyFee;
            it.currencyStorage = CarWashBayProps.AddMoney<CurrencyStorage>(ground, RepairMoneyPlace, id);
            it.carServiceActivationHandler.ground = ground;
            it.carServiceActivationHandler.closed = closed;
            it.carServiceActivationHandler.firstPhase = [liftHost];
            it.carServiceActivationHandler.secondPhase =
            [
                bay.PutAt(CarWashModels.ToolCart, ToolCartPlace, name: "Tool cart"), bay.PutAt(CarWashModels.TirePile, TirePlace, name: "Tires"),
                bay.PutAt(CarWashModels.PaintCans, PaintPlace, 90, name: "Paints"),
            ];
            it.forklift.forklift = lift.Platform;
            it.forklift.initialLocalPos = CarLiftBuilder.LoweredPlace;
            it.forklift.liftedLocalPos = CarLiftBuilder.RaisedPlace;
            SetUp(it.carPainter, 0, Icons.Paint, Style.Purple);
            it.carPainter.painter = lift.Gun;
            it.carPainter.startLocalPos = CarLiftBuilder.GunStart;
            it.carPainter.endLocalPos = CarLiftBuilder.GunEnd;
            it.carPainter.paintParticle = lift.PaintMist;
            it.carPainter.paintSound = AddSound("car_paint");
            SetUp(it.tireChanger, 1, Icons.Tire, Style.Blue);
            it.tireChanger.tireChangeSound = bay.Add<SoundSource>();
            it.tireChanger.offSound = SoundTable.FindSound("TyreOff");
            it.tireChanger.onSound = SoundTable.FindSound("TyreOn");
            SetUp(it.carBodyFixer, 2, Icons.Hammer, Style.Yellow);
            it.carBodyFixer.fixSound = AddSound("car_hammer");
            it.carBodyFixer.fixParticle = bay.AddEmpty("Sparks", new(0, 2.2f, 0)).AddStream(ParticleLooks.Gleam, 12);
        });

        void SetUp(CarRepairStage stage, int number, Picture icon, Tone tone)
        {
            var place = RepairZonePlaces[number];
            stage.repairZone = CarWashBayProps.AddZone<RepairServiceZone, CarRepairStage>(bay, place, icon, ZoneSize, 90);
            stage.progressUI = ProgressBarProps.AddBar(bay, place with { Y = BarHeight }, tone, icon);
        }

        SoundSource AddSound(string loop) => bay.Add<SoundSource>(source =>
        {
            source.Clip = SoundTable.FindLoop(loop);
            source.IsLoop = true;
        });
    }
}
