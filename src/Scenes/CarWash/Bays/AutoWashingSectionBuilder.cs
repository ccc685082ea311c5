/*
 * Sets up two self-service bays and the offer through which an engineer is hired for them. Add
 * builds both bays with AddBay and returns their services, the first tied to the section, the
 * second to a building bought on its own. AddBay makes the objects of one bay, hands them to its
 * service and leaves the washing machine and the repair part to the two SetUp overloads.
 */
using _Game.Scripts.CarWashSystems.CarWashUtilities;
using _Game.Scripts.CarWashSystems.RoadSystem;
using _Game.Scripts.CarWashSystems.Sections;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using Quenvar.Art.CarWash;
using static Quenvar.SceneBuilders.CarWashPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the part of the yard in which cars wash themselves. Its first bay comes with the section.</summary>
static class AutoWashingSectionBuilder
{
    const float BarHeight = 3.6f, FixBarHeight = 2.7f, ZoneSize = 1.5f;

    /// <summary>
    /// Needs at least two stops, in the order of SelfService.BayXs; fewer fail with an index out of
    /// range. The returned services keep that order.
    /// </summary>
    public static AutoWashingService[] Add(SceneObject yard, Point[] stops)
    {
        // Built before the section, as the callback below hands over this very service. The bay
        // hangs on the yard and not on a building, so its id is a fixed key.
        var first = AddBay(yard.AddEmpty("Self-service", new(SelfService.BayXs[0], 0, 0)), CarWashSaveKeys.FirstSelfServiceBay, stops[0]);
        CarWashBayProps.AddSection<AutoWashingSection>(
            yard, Buildings.AutoWashingSection, SelfService, SelfService.BayXs[0], barrier: null, section =>
        {
            section.initialAutoWashingService = first;
            var closedGround = CarWashBayProps.BuildClosedGround(CarWashBayProps.AddHost(yard, SelfService.BayXs[0]), SelfService.Colour);
            // Appends to what the section already locks; assigning the new ground alone would drop
            // the rest.
            section.lockedTransforms = [.. section.lockedTransforms, closedGround];
        });
        var second = BuildingProps.Add<Building, AutoWashingService>(
            Buildings.AutoWashingService2, new(SelfService.BayXs[1], 0, 0), 0, (building, _) =>
            {
                // Zero is relative to the building, which already stands at the second bay's X.
                // This ground goes with the purchase of the building, not with the section's
                // lockedTransforms.
                var closedGround = CarWashBayProps.BuildClosedGround(building.Object.AddEmpty("Closed", Vector3.Zero), SelfService.Colour);
                building.HideOnceBought(closedGround);
                return AddBay(building.Object.AddEmpty("Bay", Vector3.Zero), building.buildingItem.id, stops[1]);
            }, BuyZonePlace, yard);
        return [first, second];
    }

    public static EngineerWorkerOfferZone AddOffer(
        SceneObject yard, AutoWashingServiceHandler handler, CarwashWorkerHireHandler hiring, WorkerContainer engineer) =>
        CarWashStaffBuilder.AddOfferedWorker<EngineerWorkerOfferZone>(
            yard, CarWashOutfits.Engineer, EngineerOfferPlace, EngineerEntrancePlace, SoundType.SelfHello,
            CarWashPopupBuilder.AddHireableWorker<EngineerWorkerPopup>(
                yard, engineer.workerSprite!, "I mend your machines", "Whenever one breaks down"),
            offer =>
            {
                offer.workerContainer = engineer;
                offer.hireHandler = hiring;
                offer.autoWashingServiceHandler = handler;
            });

    /// <summary>
    /// The id goes to both the service and its money spot, so each bay needs its own. Money hangs
    /// below Ground and the burst below Machine, but the wrench, bars and sounds hang on the bay
    /// itself: switching off either root leaves those alone.
    /// </summary>
    static AutoWashingService AddBay(SceneObject bay, string id, Point stop)
    {
        var ground = bay.AddEmpty("Ground", Vector3.Zero);
        var machine = bay.AddEmpty("Machine", Vector3.Zero);
        CarWashBayProps.AddFloor(ground, 0x8FEBD6);
        var cabin = AutoWashingCabinBuilder.Build(machine, SelfService.Colour);
        // Hangs over the repair zone at 2.7 + 0.9 = 3.6, which keeps it 0.9 above the repair bar.
        var wrench = bay.Put(CarWashModels.LargeWrench, FixZonePlace.X, FixBarHeight + 0.9f, FixZonePlace.Z, name: "Wrench");
        return bay.Add<AutoWashingService>(it =>
        {
            it.uniqueID = id;
            it.servicePoint = stop;
            it.ground = ground;
            it.machineRoot = machine;
            it.garageDoor = cabin.Door;
            it.brokenMachine = cabin.Damage;
            it.onBrokenBurstParticle = machine.AddEmpty("Burst", new(0, 2.4f, 0))
                .AddBurst(ParticleLooks.Dust with { Size = 0.4f, EndSize = 1.2f, Radius = 1 }, 24);
            it.currencyStorage = CarWashBayProps.AddMoney<AutoCarwashCurrencyStorage>(ground, SelfServiceMoneyPlace, id,
                spot => spot.fullStorageText = AddFullSign(spot.Object));
            it.progressUI = ProgressBarProps.AddBar(bay, new(0, BarHeight, 0), Style.Blue, Icons.Car);
            // Plays apart from the looping source that SetUp adds for the machine.
            it.onMachineBroken = bay.Add<SoundSource>();
            it.onMachineBrokenClip = SoundTable.FindSound("MachineBroken");
            it.onMachineRepairedClip = SoundTable.FindSound("MachineRepaired");
            it.cameras = BusinessBuilder.Shared.cameraHandler;
            // The service already holds both parts by now; the overloads only fill in their
            // fields.
            SetUp(it.autoWashMachine, bay, cabin);
            SetUp(it.autoServiceFixer, bay, wrench);
        });
    }

    static void SetUp(AutoWashingMachine machine, SceneObject bay, AutoWashingCabinParts cabin)
    {
        // Start and end are local positions, so one pair fits both bays whatever their X.
        machine.autoCleanerRoot = cabin.Gantry;
        machine.startLocalPos = AutoWashingCabinBuilder.GantryStart;
        machine.endLocalPos = AutoWashingCabinBuilder.GantryEnd;
        machine.scrubber = cabin.Scrubber;
        machine.coin = cabin.Coin;
        machine.machineAudioSource = bay.Add<SoundSource>(source => source.IsLoop = true);
        machine.bubbleSound = SoundTable.FindLoop("car_bubbles");
        machine.waterSound = SoundTable.FindLoop("car_water");
    }

    static void SetUp(AutoServiceFixer fixer, SceneObject bay, SceneObject wrench)
    {
        fixer.autoWashingRepairZone =
            CarWashBayProps.AddZone<AutoWashingServiceZone, AutoServiceFixer>(bay, FixZonePlace, Icons.Gear, ZoneSize, 90);
        fixer.progressUI = ProgressBarProps.AddBar(bay, FixZonePlace with { Y = FixBarHeight }, Style.Yellow, Icons.Gear);
        fixer.wrenchModel = wrench;
        fixer.audioSource = CarWashBayProps.AddLoop(bay, "car_wrench");
    }

    /// <summary>Adds the sign over a full money spot, which says why no more cars come.</summary>
    static SceneObject AddFullSign(SceneObject spot) => Scenes.CreateInactive("Full", spot, sign =>
    {
        // The sign starts inactive and is reached through the money spot's fullStorageText. Its
        // flag of 180 by 84 leaves a rim of 5 at the sides and 3 above and below in the panel of
        // 190 by 90.
        sign.LocalPosition = new(0, 1.6f, 0);
        sign.Add<WorldCanvasRotation>();
        var panel = sign.Add<WorldPanel>(it => it.Size = new(190, 90));
        Labels.AddFlag(panel.Content, "FULL", Style.Red, 44).Ground.Place(Anchor.Middle, 0, 0, 180, 84);
    });
}
