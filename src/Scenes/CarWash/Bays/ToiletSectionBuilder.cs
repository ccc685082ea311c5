/*
 * Builds the toilet section: parking bays for cars, stalls, a waiting line, a mill that makes
 * paper, a bin for it, and the offer of a worker who carries it. Add makes the parts first, then
 * the ToiletHandler that ties stalls, queue, mill and money together, then the worker's offer,
 * which needs the handler, and last the section. The section and the handler share the same stalls
 * and the same money spot. Most parts hang directly on the yard, so the section has to list those
 * that should appear when it is bought.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;
using _Game.Scripts.CarWashSystems.Sections;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using Quenvar.Art.CarWash;
using static Quenvar.SceneBuilders.CarWashPlan;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the part of the yard in which drivers use toilets. It is bought as a whole.</summary>
static class ToiletSectionBuilder
{
    const float ZoneSize = 1.3f, BinReach = 1.6f;

    /// <summary>
    /// Both are seen from their host, a stall or the mill, so the zones move and turn with it.
    /// </summary>
    static readonly Vector3 PaperDropPlace = new(0, 0, -1.5f), MillZonePlace = new(0, 0, -1.5f);

    public static (ToiletParkingService[] Bays, ToiletHandler Handler) Add(
        SceneObject yard, Point[] stops, CarBarrier barrier, CarwashWorkerHireHandler hiring, WorkerContainer paperCarrier)
    {
        // One parking bay for each stop. The index also picks the x from Toilets.BayXs, so there
        // must not be more stops than bays.
        ToiletParkingService[] bays = [.. stops.Select((stop, i) => AddParking(yard, stop, i))];
        Toilet[] toilets = [.. StallPlaces.Select((place, i) => AddToilet(yard.AddEmpty("Stall", place), i))];
        SceneObject[] queue = [.. WaitingPlaces.Select(place => yard.AddEmpty("Waiting", place))];
        foreach (var host in queue) FloorModels.MarkWaitingPlace(host, 0xB9A4F5);
        // A single spot for the whole section, unlike the repair and washing bays, which each have
        // their own.
        var money = CarWashBayProps.AddMoney<CurrencyStorage>(yard, ToiletMoneyPlace, CarWashSaveKeys.ToiletMoney);
        var mill = AddMill(yard.AddEmpty("Paper mill", PaperMillPlace));
        var popup = CarWashPopupBuilder.AddHireableWorker<ToiletWorkerOfferPopup>(
            yard, paperCarrier.workerSprite!, "I bring the paper", "To every toilet that needs some");
        // The queue points keep the order of WaitingPlaces, so that order decides which place is
        // first in the line.
        var handler = yard.AddEmpty("Toilets", new(Toilets.MiddleX, 0, 0)).Add<ToiletHandler>(it =>
        {
            it.currencyStorage = money;
            it.toiletPaperGenerator = mill;
            it.toilets = toilets;
            it.toiletQueue.queuePoints = queue;
            it.cameras = BusinessBuilder.Shared.cameraHandler;
        });
        // Set after the handler is made, since the offer points back to it.
        handler.toiletWorkerOfferZone = CarWashStaffBuilder.AddOfferedWorker<ToiletWorkerOfferZone>(
            yard, CarWashOutfits.PaperCarrier, PaperCarrierOfferPlace, PaperCarrierEntrancePlace, SoundType.WcHello, popup, offer =>
            {
                offer.workerContainer = paperCarrier;
                offer.hireHandler = hiring;
                offer.toiletHandler = handler;
            });
        CarWashBayProps.AddSection<ToiletSection>(yard, Buildings.ToiletSection, Toilets, StallPlaces[0].X, barrier, section =>
        {
            section.toiletParkingServices = bays;
            section.toilets = toilets;
            section.currencyStorage = money;
            // A closed ground and an open floor are made for each bay at the same x. They go into
            // opposite lists below, so that one takes the place of the other when the section
            // opens.
            var closedGrounds = Array.ConvertAll(Toilets.BayXs, x => CarWashBayProps.BuildClosedGround(CarWashBayProps.AddHost(yard, x)));
            var floors = Array.ConvertAll(Toilets.BayXs, x => CarWashBayProps.AddFloor(CarWashBayProps.AddHost(yard, x), 0xC9B8FA).Object);
            var bin = AddBin(yard.AddEmpty("Bin", PaperBinPlace));
            // AddSection has already filled both lists, with the closed lanes here and the sign
            // and barrier below. They are spread into the new ones; a plain assignment would drop
            // them, and the barrier would no longer come with the section.
            section.lockedTransforms = [.. section.lockedTransforms, .. closedGrounds];
            section.unlockedTransforms =
            [
                .. section.unlockedTransforms, .. floors, .. toilets.Select(toilet => toilet.Object), .. queue, mill.Object, bin.Object, money.Object,
            ];
        });
        return (bays, handler);
    }

    static ToiletParkingService AddParking(SceneObject yard, Point stop, int number) =>
        yard.AddEmpty("Parking", new(Toilets.BayXs[number], 0, 0)).Add<ToiletParkingService>(it =>
        {
            // Counted from one: the bay with index 0 becomes toilet_parking_1.
            it.uniqueID = $"toilet_parking_{number + 1}";
            it.servicePoint = stop;
        });

    static Toilet AddToilet(SceneObject host, int number)
    {
        // Only the second stall, index 1, differs in colour.
        var stall = ToiletStallBuilder.Build(host, number == 1 ? 0xFF86B4u : 0x5CB8F7u);
        ToiletStallBuilder.AddWalls(host);
        return host.Add<Toilet>(it =>
        {
            // At the stall's own origin, so moving an entry of StallPlaces moves the seat, door
            // and paper zone together.
            it.toiletPoint = host.AddEmpty("Seat", Vector3.Zero);
            it.door = stall.Door;
            it.closedToiletTape = stall.Tape;
            it.noPaperLeft = stall.NoPaperSign;
            it.toiletPaperCurrency = [Currencies.ToiletPaper];
            it.toiletPaperZone = CarWashBayProps.AddZone<ToiletPaperDropZone, Toilet>(host, PaperDropPlace, Icons.PaperRoll, ZoneSize);
            it.toiletParticle = host.AddEmpty("Smell", new(0, 2.2f, 0)).AddStream(ParticleLooks.Bubbles, 4);
            it.toiletPaperParticle = host.AddEmpty("Cheer", new(0, 1.6f, -0.6f)).Add<ParticleEmitter>(burst => burst.Look = ParticleLooks.Gleam);
            it.sound = host.Add<SoundSource>();
            it.flushSound = SoundTable.FindSound("ToiletFlush");
        });
    }

    static ToiletPaperGenerator AddMill(SceneObject host)
    {
        // Blocks the ground below the mill itself; the zone lies 1.5 before it, where somebody can
        // stand.
        host.BlockGround(2, 1.3f);
        return host.Add<ToiletPaperGenerator>(it =>
        {
            it.paperTemplate = Pieces.PaperRoll;
            it.mill = CarWashModels.AddPaperMill(host);
            it.toiletPaperZone = CarWashBayProps.AddZone<ToiletPaperZone, ToiletPaperGenerator>(host, MillZonePlace, Icons.PaperRoll, ZoneSize);
        });
    }

    static PaperTrash AddBin(SceneObject host)
    {
        host.BlockGround(0.9f, 0.9f).Put(CarWashModels.PaperBin, name: "Bin");
        // The trigger measures 1.6 each way and the blocked ground 0.9, so whoever is stopped by
        // the bin is already within the trigger. It would be out of reach if it were no larger
        // than the block.
        ZoneProps.AddTrigger(host, BinReach, BinReach);
        return host.Add<PaperTrash>(it =>
        {
            // The same currency that the stalls take, so the bin accepts what is carried to them.
            it.toiletPaperCurrency = [Currencies.ToiletPaper];
            it.trashPoint = host.AddEmpty("Mouth", new(0, 0.7f, 0));
        });
    }
}
