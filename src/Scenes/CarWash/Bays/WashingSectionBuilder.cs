/*
 * Builds three washing bays, each below the building that sells it. Items, ArchColours,
 * Washing.BayXs and stops are matched by index, and the services come back in that order. Every
 * bay gets both machines at once, a basic and a premium one, from the local SetUp; they stand in
 * the same place and share the floor, water bar, sign and sound source, and only the basic arch is
 * visible at first. AddOffer adds the place where the better machine is got, and AddCamera the
 * close view of the bay.
 */
using _Game.Scripts.CarWashSystems.RoadSystem;
using _Game.Scripts.CarWashSystems.Sections;
using Quenvar.Art.CarWash;
using static Quenvar.SceneBuilders.CarWashPlan;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the bays in which cars are washed, each with its building.</summary>
static class WashingSectionBuilder
{
    /// <summary>
    /// Distance and angle work together: 2 × 27 × tan(25.3° / 2) is about 12 units in view at the
    /// point that is followed. To keep that framing, change one only with the other.
    /// </summary>
    const float CloseUpDistance = 27, CloseUpPitchDegrees = 46, CloseUpFieldOfViewDegrees = 25.3f;
    const float BarHeight = 3.9f, ZoneSize = 1.8f, OfferZoneSize = 1.4f;

    static readonly uint[] ArchColours = [0xFFC233, 0x3FA4FF, 0xFF7FB0];
    /// <summary>
    /// The order counts: the first item also carries the section, and a new one needs a colour, an
    /// x and a stop at the same index.
    /// </summary>
    static readonly BuildingItem[] Items = [Buildings.CarWashingService1, Buildings.CarWashingService2, Buildings.CarWashingService3];

    public static CarWashingService[] Add(SceneObject yard, Point[] stops) =>
        [.. Items.Select((item, i) => Add(item, i, yard, stops[i]))];

    static CarWashingService Add(BuildingItem item, int number, SceneObject yard, Point stop) => BuildingProps.Add<Building, CarWashingService>(
        item, new(Washing.BayXs[number], 0, 0), 0, (building, _) => AddBay(building, number, stop), BuyZonePlace, yard);

    /// <summary>Adds a bay. The first one stands for the whole section.</summary>
    static CarWashingService AddBay(Building building, int number, Point stop) => Scenes.Create("Bay", building.Object, bay =>
    {
        // The building's id serves as key for both the service and its money.
        string id = building.buildingItem.id;
        // Sits on the building and not on the bay, and has a fixed id of its own, since the
        // building's id already belongs to the service.
        if (number == 0) building.Object.Add<CarWashSection>(section => section.uniqueID = "car_washing_section");
        var ground = bay.AddEmpty("Ground", Vector3.Zero);
        var locked = bay.AddEmpty("Closed", Vector3.Zero);
        CarWashBayProps.BuildClosedGround(locked, Washing.Colour);
        var floor = AddWetFloor(ground);
        var sign = ground.PutAt(CarWashModels.WetSign, WetSignPlace, 180, name: "Sign");
        // Has no clip yet. Both machines get this one source along with their own loops, so only
        // one loop can be its clip at a time.
        var sound = bay.Add<SoundSource>(source => source.IsLoop = true);
        // The foam and water bars hang at exactly the same spot and would cover each other if both
        // were shown.
        var foamBar = ProgressBarProps.AddBar(bay, new(0, BarHeight, 0), Style.White, Icons.Car);
        var waterBar = ProgressBarProps.AddBar(bay, new(0, BarHeight, 0), Style.Blue, Icons.Car);
        var camera = AddCamera(bay);
        return bay.Add<CarWashingService>(it =>
        {
            it.uniqueID = id;
            it.servicePoint = stop;
            it.ground = ground;
            it.lockedSetup = locked;
            it.vcam = camera;
            it.currencyStorage = CarWashBayProps.AddMoney<CurrencyStorage>(ground, WashMoneyPlace, id);
            // The zone lies at FootboardStart, which is also the startPlace of both machines, so
            // one stands where the footboard sets out.
            it.machineZone = CarWashBayProps.AddZone<WashingServiceZone, CarWashingService>(bay, FootboardStart, Icons.Hand, ZoneSize, 90);
            // AddOffer returns the base type in both cases; the type argument only decides which
            // component is added, a special one in the first bay.
            it.premiumMachineOffer = number == 0 ? AddOffer<FirstPremiumMachineOffer>(bay) : AddOffer<PremiumMachineOffer>(bay);
            it.basicMachine = SetUp(new CarWashingMachine { foamProgressUI = foamBar, foamSound = SoundTable.FindLoop("car_foam") }, isBetter: false);
            it.premiumWashingMachine = SetUp(new PremiumWashingMachine(), isBetter: true);
        });

        // Runs once for each machine and returns the type it was given, so that the basic one can
        // bring its foam fields from the initializer. The variables of the bay that it uses must
        // be set before the first call.
        T SetUp<T>(T machine, bool isBetter) where T : WashingArch
        {
            var arch = WashingArchBuilder.Build(bay, ground, FootboardStart, ArchColours[number], isBetter);
            // The footboard starts hidden for both machines, and the Stand below it is inactive
            // along with it. Of the two arches, isBetter hides the premium one, so they don't show
            // inside each other.
            arch.Step.Active = false;
            arch.Arch.Active = !isBetter;
            machine.step = arch.Step;
            machine.arch = arch.Arch;
            machine.machineTransform = arch.Step.AddEmpty("Stand", new(0, -0.1f, 0), new(0, 90, 0));
            machine.startPlace = FootboardStart;
            machine.endPlace = FootboardEnd;
            machine.scrubber = arch.Scrubber;
            machine.floor = floor;
            machine.waterProgressUI = waterBar;
            machine.machineAudioSource = sound;
            machine.waterSound = SoundTable.FindLoop("car_water");
            machine.washingProcessSign = new() { signTransform = sign };
            return machine;
        }
    });

    /// <summary>Adds the floor below a car that is washed, with the water and foam that are left over there.</summary>
    static WetFloor AddWetFloor(SceneObject bay)
    {
        // The caller passes the bay's ground object here, so suds, floor and puddle are shown and
        // hidden with the open bay.
        bay.Put(WashingArchBuilder.Suds, name: "Suds");
        var mark = CarWashBayProps.AddFloor(bay, WetFloor.GroundColour);
        return mark.Object.Add<WetFloor>(floor =>
        {
            floor.mark = mark;
            // Raised by 0.004 so that it doesn't lie in the same plane as the floor and flicker
            // against it.
            floor.puddle = bay.AddEmpty("Puddle", new(0, 0.004f, 0)).Add<FloorMark>(puddle =>
            {
                // Takes 0.5 off both sides: 3.5 by 6.4 becomes 3 by 5.9, which leaves a rim of the
                // floor around the puddle.
                puddle.Size = CarWashBayProps.GroundSize - new Vector2(0.5f);
                puddle.CornerRadius = 1;
                puddle.DashLength = 0;
                // Wholly transparent at first, so nothing is seen until the colours are changed.
                puddle.FrameColour = puddle.PlateColour = Rgba.Clear;
            });
        });
    }

    static PremiumMachineOffer AddOffer<T>(SceneObject bay) where T : PremiumMachineOffer, new()
    {
        var host = bay.AddEmpty("Offer", BetterMachinePlace);
        var zone = CarWashBayProps.AddZone<PremiumMachineOfferZone, PremiumMachineOffer>(
            host, Vector3.Zero, Icons.Star, OfferZoneSize, title: "Better machine");
        // The zone and the offer each get an emitter of their own from AddGleam, so the small
        // burst of 12 and the large one of 40 can play independently.
        zone.particleSystem = AddGleam(12);
        return host.Add<T>(offer =>
        {
            offer.offerZone = zone;
            offer.premiumMachineParticle = AddGleam(40);
        });

        ParticleEmitter AddGleam(int count) => host.AddEmpty("Gleam", Vector3.UnitY).AddBurst(ParticleLooks.Gleam, count);
    }

    static CameraShot AddCamera(SceneObject bay) => Scenes.Create("View", bay, made =>
    {
        made.LocalEulerAngles = new(CloseUpPitchDegrees, 0, 0);
        return made.Add<CameraShot>(shot =>
        {
            // A quarter of the way from the bay's middle towards the start of the footboard. It is
            // a separate object, so the tilt set above doesn't affect it.
            shot.Follow = bay.AddEmpty("Seen", new(FootboardStart.X / 4, 0, 0)); // else a narrow window cuts off whoever washes
            shot.Distance = CloseUpDistance;
            shot.FieldOfViewDegrees = CloseUpFieldOfViewDegrees;
        });
    });
}
