/*
 * Assembles a lane's barrier: the boom with its lamps, a blocked desk, a money spot, a zone to
 * work it from, and a keeper who can be hired. The work goes in two stages, because the barrier
 * and the offer of its keeper refer to each other: CarBarrier first gets its parts, then the offer
 * zone is built with it and written back into it. The result sits on a direct child of the host,
 * and CarWashBayProps.AddSection takes barrier.Object.Parent as the thing to unlock, so another
 * level in between would leave the desk, money and zone out.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarEntranceQueue;
using Quenvar.Art.CarWash;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the barriers before the parts of the yard.</summary>
static class CarWashBarrierBuilder
{
    const float ZoneSize = 1.4f, ColliderThickness = 0.3f;

    /// <summary>Distance from the middle of the lane to where the barrier's beam begins.</summary>
    const float BeamDistance = 2.4f;

    static readonly Picture KeeperPortrait = Portraits.MakeBust("barrierKeeper", CarWashOutfits.BarrierKeeper);

    /// <summary>Adds a barrier. All that belongs to it hangs on the object above it, so that it can come with its section.</summary>
    public static CarBarrier Add(SceneObject yard, CarWashSectionPlan section, string key) => Scenes.Create($"{section.Name} barrier", yard, host =>
    {
        // The section must have a BarrierX, else Value throws. AddSection does accept sections
        // without one and then closes their bay lanes instead.
        host.LocalPosition = new(section.BarrierX!.Value, 0, CarWashPlan.BarrierZ);
        host.AddGroundBlocker(BoomBarrierBuilder.DeskPlace, 1.7f, 0.66f);
        var boomBarrier = BoomBarrierBuilder.Build(host, section.Colour);
        // The money spot keeps its content under the same key that becomes the barrier's uniqueID
        // below, so two barriers must not be given one key.
        var money = CarWashBayProps.AddMoney<CurrencyStorage>(host, CarWashPlan.BarrierMoneyPlace, key);
        var zone = CarWashBayProps.AddZone<CarBarrierZone, CarBarrier>(host, CarWashPlan.BarrierZonePlace, Icons.Hand, ZoneSize, -90);
        var worker = host.AddEmpty("Worker", CarWashPlan.BarrierZonePlace, new(0, 215, 0));
        var figure = Figure.Build(worker, CarWashOutfits.BarrierKeeper);
        // The figure is a child of this object, so it stays hidden with it until the worker is
        // made active.
        worker.Active = false;
        var popup = CarWashPopupBuilder.AddHireableWorker<BarrierWorkerPopup>(host, KeeperPortrait, "I open this barrier",
            "For every car, and for good");
        var barrier = Scenes.Create("Barrier", host, made =>
        {
            // The object stands where the beam begins, 2.4 to the side of the lane's middle. The
            // collider's centre is moved back by the same 2.4, so -2.4 + 2.4 = 0 puts the wall in
            // the middle of the lane. Change both together.
            made.LocalPosition = new(-BeamDistance, 0, 0);
            var wall = made.Add<BoxCollider>(box =>
            {
                box.Centre = new(BeamDistance, 0.5f, 0);
                box.Size = new(CarWashPlan.LaneWidth, 1, ColliderThickness);
            });
            return made.Add<CarBarrier>(it =>
            {
                it.uniqueID = key;
                it.barrierTransform = boomBarrier.Boom;
                it.closedBarrier = BoomBarrierBuilder.ClosedAngles;
                it.openBarrier = BoomBarrierBuilder.OpenAngles;
                it.redLight = boomBarrier.RedLamp;
                it.greenLight = boomBarrier.GreenLamp;
                it.carBarrierZone = zone;
                it.barrierCollider = wall;
                it.currencyStorage = money;
                it.barrierWorker = worker;
                it.workerAnimator = figure.ClipPlayer;
                // Hangs on the host and not on the worker, whose children are inactive for as long
                // as he is.
                it.barrierWorkerActivationParticle = host.AddEmpty("Cheer", CarWashPlan.BarrierZonePlace + Vector3.UnitY)
                    .AddBurst(ParticleLooks.Gleam, 20);
                it.sound = made.Add<SoundSource>();
                it.openingSound = SoundTable.FindSound("BarrierOpen");
                it.closingSound = SoundTable.FindSound("BarrierClose");
            });
        });
        // Beside the toilets the yard ends.
        var entrance = section == CarWashPlan.Toilets ? CarWashPlan.RimEntrancePlace : CarWashPlan.RightEntrancePlace;
        // Has to come after the barrier exists, since the offer takes a reference to it.
        barrier.barrierWorkerOfferZone = CarWashStaffBuilder.AddOfferedWorker<BarrierWorkerOfferZone>(
            host, CarWashOutfits.BarrierKeeper, CarWashPlan.BarrierOfferPlace, entrance, SoundType.WorkerHelloFemale, popup,
            offer =>
            {
                offer.carBarrier = barrier;
                offer.activityTracker = BusinessBuilder.Shared.activityTracker;
            });
        return barrier;
    });
}
