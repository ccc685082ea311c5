/*
 * Plays single jobs in wash, repair and self-service bays and compares what the scene shows with
 * the stage the job has reached. Each test enters the car wash, buys the buildings it needs and
 * lets the world run until a condition holds or its time limit is over. The player works by being
 * placed in a zone, and at the washing machines also by holding the space key. Local functions
 * share the bay, machine and running totals of their test, so a stage has to be reached before its
 * look is asserted. Money is counted as what the player holds plus what still lies at the bay, so
 * it does not matter when he collects it.
 */
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Art.CarWash;

namespace Quenvar.Tests;

/// <summary>What is seen of a job in each kind of bay, from the car's arrival until it drives on.</summary>
public sealed class CarBayTests : CarWashRun
{
    /// <summary>
    /// The same bay serves two cars. The second round proves that the first left nothing behind:
    /// the empty look must return, and the money must have grown by exactly one more fee.
    /// </summary>
    [Fact]
    public void A_wash_shows_foam_and_then_water_and_leaves_an_empty_bay_to_the_next_car()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        var bay = Scenes.FindFirst<CarWashingService>()!;
        var machine = bay.basicMachine;
        var reminder = Scenes.FindFirst<MachinePushHint>()!.hint;
        var (foam, water) = (machine.foamProgressUI, machine.waterProgressUI);
        // Puts the player in the car's way at the moment the task completes, before it can drive
        // off. The subscription is made once and works in both rounds; without it the car could be
        // gone before the check that it waits.
        bay.OnTaskComplete += _ => StandInTheWay();
        AssertEmpty();
        for (int round = 1; round <= 2; round++)
        {
            World.WaitUntil(() => machine.IsOpen, 60);
            Assert.True(machine.step.Active && bay.machineZone.Object.Active);
            WalkUntil(bay.machineZone.Position, () => Brain.IsWashing, 40);
            World.Hold(Key.Space);
            World.WaitUntil(() => machine.WorkDoneShare > 0.3f, 20);
            AssertWork(foams: true);
            World.Hold(Key.Space, held: false);
            // The share is read after a second without the key, so that whatever the last push
            // still moves has come to rest before the value is kept for comparison.
            World.Run(1);
            float done = machine.WorkDoneShare;
            World.WaitUntil(() => reminder.Alpha == 1, 3);
            Assert.Equal(done, machine.WorkDoneShare, 3); // it has to be pushed
            World.Hold(Key.Space);
            World.WaitUntil(() => reminder.Alpha == 0, 1);
            World.WaitUntil(() => machine.WorkDoneShare > 0.8f, 20);
            AssertWork(foams: false);
            World.WaitUntil(() => !Brain.IsWashing, 20);
            World.Hold(Key.Space, held: false);
            // The car has to be looked up while it still belongs to this bay, since the checks
            // below follow it as it leaves.
            var car = Scenes.FindAll<BasicCar>().Find(car => car.CarService == bay)!;
            // The condition itself puts the player back each time it is evaluated, so being pushed
            // out of the bay cannot end the blockade early.
            World.AssertStays(() =>
            {
                StandInTheWay();
                return !car.IsLeaving; // it would run him over
            }, 1);
            StepBack();
            World.WaitUntil(() => car.IsLeaving, 0.5f);
            World.WaitUntil(() => !machine.step.Active, 0.5f);
            AssertEmpty();
            // The sum equals the fees alone, which also requires that the player began without
            // money. With a fee of 10 it would be 10 after the first round and 20 after the
            // second.
            World.WaitUntil(() => Money + bay.currencyStorage.moneyAmount == round * bay.ServiceFee, 5);
        }

        void StandInTheWay() => PlayerMovement.Current.Position = bay.Position;

        // Foam fills its bar during the first half of the work and water during the second. At a
        // share of 0.3 the foam bar stands at 0.3 * 2 = 0.6; at 0.8 the water bar stands at 0.8 *
        // 2 - 1 = 0.6. The zone must be off meanwhile, although the player is still at work.
        void AssertWork(bool foams)
        {
            Assert.Equal((foams, !foams), (foam.content.Active, water.content.Active));
            Assert.Equal((foams, !foams), (machine.scrubber.Foam.IsEmitting, machine.scrubber.Water.IsEmitting));
            Assert.Equal(foams ? machine.WorkDoneShare * 2 : machine.WorkDoneShare * 2 - 1, (foams ? foam : water).fillBarImage.FillShare, 3);
            Assert.True(machine.machineAudioSource.IsPlaying);
            Assert.Same(foams ? machine.foamSound : machine.waterSound, machine.machineAudioSource.Clip);
            Assert.InRange(Vector3.Distance(PlayerMovement.Current.Position, machine.step.Position), 0, 0.5f); // he rides on it
            Assert.False(bay.machineZone.Object.Active);
        }

        // The machine zone counts as part of the empty look: it is off until the machine opens for
        // a car, not merely while somebody washes.
        void AssertEmpty() => Assert.Equal((false, false, false, false, false), (machine.step.Active, bay.machineZone.Object.Active,
            foam.content.Active, water.content.Active, machine.machineAudioSource.IsPlaying));
    }

    /// <summary>
    /// The offer is closed once, survives a change of scene and is then taken. Both washes use the
    /// same helper, so the second one runs on whatever machine the bay has by then.
    /// </summary>
    [Fact]
    public void A_better_machine_is_offered_until_it_is_taken_and_then_washes_without_foam()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        // Pays for the press on the ticket button further down.
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        var reports = new List<string>();
        // Keeps the last part of each matching event name, so "a:premium_machine:show" adds
        // "show". Other names add an empty list, that is, nothing.
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name =>
            reports.AddRange(name.Contains(":premium_machine:") ? [name.Split(':')[^1]] : []);
        // No offer before the first wash: the zone has to be off here and on within a second after
        // the wash.
        Assert.False(FindBay().premiumMachineOffer.offerZone.Object.Active);
        Wash();
        var offer = OpenOffer();
        Press(offer.popup.closeButton);
        World.WaitUntil(() => !offer.popup.popupRect.Object.Active, 1);
        // After the change of scene the offer is fetched again, as is the bay in each helper,
        // instead of relying on objects found before it.
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        offer = OpenOffer();
        Press(offer.popup.offerButtons.ticketButton);
        World.WaitUntil(() => !offer.offerZone.Object.Active, 1);
        // The popup was opened twice, yet "show" is expected a single time.
        Assert.Equal(["show", "no_level"], reports);
        Wash(() =>
        {
            var machine = FindBay().premiumWashingMachine;
            Assert.True(machine.waterProgressUI.content.Active && machine.scrubber.Water.IsEmitting && !machine.scrubber.Foam.IsEmitting);
            // There is no foam half here, so the water bar follows the work directly: at a share
            // of 0.5 it stands at 0.5, where the basic machine's water bar would still be at 0.
            Assert.Equal(machine.WorkDoneShare, machine.waterProgressUI.fillBarImage.FillShare);
            Assert.InRange(Vector3.Distance(PlayerMovement.Current.Position, machine.step.Position), 0, 0.5f);
        });

        static CarWashingService FindBay() => Scenes.FindFirst<CarWashingService>()!;

        // Placing the player in the zone is what opens the popup. The windows must come to rest
        // before the caller presses a button in it.
        PremiumMachineOffer OpenOffer()
        {
            var offer = FindBay().premiumMachineOffer;
            World.WaitUntil(() => offer.offerZone.Object.Active, 1);
            PlayerMovement.Current.agent.PlaceAt(offer.offerZone.Position);
            World.WaitUntil(() => offer.popup.IsOpen, 5);
            World.RunUntilWindowsRest();
            return offer;
        }

        // Reads the current machine anew in each condition, because buying the offer changes which
        // one it is. The callback runs just past half of the work, with the key still held, so it
        // sees the machine running.
        void Wash(Action? lookHalfway = null)
        {
            var bay = FindBay();
            World.WaitUntil(() => bay.CurrentMachine.IsOpen, 60);
            PlayerMovement.Current.agent.PlaceAt(bay.machineZone.Position);
            World.WaitUntil(() => Brain.IsWashing, 5);
            World.Hold(Key.Space);
            World.WaitUntil(() => bay.CurrentMachine.WorkDoneShare > 0.5f, 20);
            lookHalfway?.Invoke();
            World.WaitUntil(() => !Brain.IsWashing, 20);
            World.Hold(Key.Space, held: false);
        }
    }

    /// <summary>
    /// Six cars go through one bay. Each repair adds its fee to the earned total, which must match
    /// the money after each car, so a fee that is missing or paid twice shows at once.
    /// </summary>
    [Fact]
    public void Wrecks_go_up_on_the_lift_and_lose_one_fault_after_the_other()
    {
        Enter(frameSeconds: LongFrameSeconds);
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        for (int i = 0; i < 2; i++) RepairTypeGenerator.AddRepairService(); // cars are as bad as with three bays
        CurrentScene.Unlock(Buildings.CarRepairSection);
        OpenBarriers();
        var bay = Scenes.FindFirst<CarRepairService>()!;
        float earned = 0;
        for (int count = 0; count < 6; count++)
        {
            RepairCar? car = null;
            // The condition stores the car it finds, and waiting goes on while that is null.
            // Leaving cars are skipped, as the one just mended may still belong to the bay.
            World.WaitUntil(() => car = Scenes.FindAll<RepairCar>().Find(car => car.CarService == bay && !car.IsLeaving), 60);
            Mend(car!);
            World.WaitUntil(() => Money + bay.currencyStorage.moneyAmount == earned, 5);
        }

        void Mend(RepairCar car)
        {
            // The parent and the wheel poses are noted before the lift takes the car, because at
            // the end the car must be back under that parent, at height 0, with its wheels as they
            // were.
            var road = car.Object.Parent;
            var (goodWheels, flatWheels) = (GetPoses(car.spareTires), GetPoses(car.brokenTires));
            AssertFaults(isBent: car.IsCarBodyFixRequired, isFlat: car.IsTireChangeRequired);
            World.WaitUntil(() => bay.Stages.Any(IsOffered), 30);
            // Waiting ends as soon as one stage is offered. One more step lets the others appear
            // before all of them are compared.
            World.Step();
            Assert.False(car.sparkParticles[0].IsEmitting); // as it stands
            // Compared by position: the needs have to be listed in the order of the bay's stages,
            // which is paint, body, tires. The work below goes the other way round, tires first
            // and paint last.
            Assert.Equal([car.IsPaintRequired, car.IsCarBodyFixRequired, car.IsTireChangeRequired], bay.Stages.Select(IsOffered));
            if (car.IsTireChangeRequired) Do(bay.tireChanger, CarWashUpgrades.TireFee, () => Assert.True(car.Position.Y > 0.3f));
            AssertFaults(isBent: car.IsCarBodyFixRequired, isFlat: false);
            if (car.IsCarBodyFixRequired) Do(bay.carBodyFixer, CarWashUpgrades.BodyFee, () => AssertHammer(isWorking: true));
            AssertFaults(isBent: false, isFlat: false);
            AssertHammer(isWorking: false);
            // Painting has no condition, unlike the other two stages, so the test relies on each
            // of these cars wanting paint.
            Do(bay.carPainter, CarWashUpgrades.PaintFee, () => AssertGun(isWorking: true));
            AssertGun(isWorking: false);
            Assert.Equal(1, car.carView.Surface.Layer.GetCoveredShare(CarView.CleanLook), 2);
            World.WaitUntil(() => car.IsLeaving, 1);
            Assert.Equal((road, 0), (car.Object.Parent, car.Position.Y));
            Assert.Equal((goodWheels, flatWheels), (GetPoses(car.spareTires), GetPoses(car.brokenTires)));

            // Smoke stands for a bent body. Flat and spare wheels exclude each other, so exactly
            // one of the two sets must show; the first wheel speaks for its set.
            void AssertFaults(bool isBent, bool isFlat) => Assert.Equal(
                (isBent, isFlat, !isFlat), (car.smokeParticle.IsEmitting, car.brokenTires[0].Active, car.spareTires[0].Active));
        }

        // Carries one repair from start to end and books its fee. The look is taken past half of
        // the bar, while the tools must be running; afterwards the bar and the zone have to
        // disappear.
        void Do(CarRepairStage stage, UpgradeValues fee, Action look)
        {
            earned += fee.GetCurrentValue();
            var bar = stage.progressUI.fillBarImage;
            PlayerMovement.Current.agent.PlaceAt(stage.repairZone.Position);
            World.WaitUntil(() => bar.FillShare > 0, 5);
            // A bar that has only just begun to fill must be low. A higher value would mean that
            // progress of an earlier car was carried over.
            Assert.InRange(bar.FillShare, 0, 0.2f);
            World.WaitUntil(() => bar.FillShare > 0.5f, 10);
            look();
            bool isDone = false;
            // Each call adds a handler that stays subscribed, which does no harm as it sets only
            // the flag of its own call.
            stage.repairZone.OnTaskComplete += _ => isDone = true;
            World.WaitUntil(() => isDone, 10);
            StepBack();
            World.WaitUntil(() => !stage.progressUI.content.Active && !stage.repairZone.Object.Active, 1);
        }

        void AssertHammer(bool isWorking) =>
            Assert.Equal((isWorking, isWorking), (bay.carBodyFixer.fixParticle.IsEmitting, bay.carBodyFixer.fixSound.IsPlaying));

        void AssertGun(bool isWorking) =>
            Assert.Equal((isWorking, isWorking), (bay.carPainter.paintParticle.IsEmitting, bay.carPainter.paintSound.IsPlaying));

        static bool IsOffered(CarRepairStage stage) => stage.progressUI.content.Active && stage.repairZone.Object.Active;

        // Joins positions and scales into one text, so that wheels are compared by value and a
        // failure shows the poses.
        static string GetPoses(SceneObject[] wheels) => string.Join(" ", wheels.Select(wheel => $"{wheel.LocalPosition} {wheel.LocalScale}"));
    }

    /// <summary>
    /// Further repair services make cars worse, so a bay counted again on each return would bring
    /// other needs than paint. The scene is therefore entered three times, and four needs are drawn
    /// rather than one.
    /// </summary>
    [Fact]
    public void A_single_repair_bay_gets_only_cars_that_want_paint_on_every_visit()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarRepairSection);
        Visit(SceneType.SceneSelection, SceneType.Carwash, SceneType.SceneSelection, SceneType.Carwash);
        Assert.All(Enumerable.Range(0, 4), _ => Assert.Equal(RepairNeeds.Paint, RepairTypeGenerator.GetRepairType()));
    }

    [Fact]
    public void Bays_are_closed_until_they_are_bought_and_open_ever_after()
    {
        Enter();
        Assert.All(GetLooks(), look => Assert.Equal((false, true), look));
        CurrentScene.UnlockAll();
        World.Run(3);
        Assert.All(GetLooks(), look => Assert.Equal((true, false), look));
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.All(GetLooks(), look => Assert.Equal((true, false), look));

        // Gives an open and a closed flag for each bay, including inactive ones. A repair bay
        // counts as open when its ground and both building phases show. A self-service bay has no
        // closed look of its own, so there a missing machine means closed.
        static List<(bool IsOpen, bool IsClosed)> GetLooks() =>
        [
            .. Scenes.FindAll<CarWashingService>(includesInactive: true).Select(bay => (bay.ground.Active, bay.lockedSetup.Active)),
            .. Scenes.FindAll<CarRepairService>(includesInactive: true).Select(bay => bay.carServiceActivationHandler)
                .Select(parts => (parts.ground.Active && parts.firstPhase[0].Active && parts.secondPhase[0].Active, parts.closed.Active)),
            .. Scenes.FindAll<AutoWashingService>(includesInactive: true).Select(bay => (bay.ground.Active, !bay.machineRoot.Active)),
        ];
    }

    /// <summary>
    /// Each round serves cars until the machine breaks down and then mends it with a pause in
    /// between. The second round shows that a mended machine works and breaks like a new one.
    /// </summary>
    [Fact]
    public void A_self_service_machine_opens_its_door_for_clean_cars_and_can_be_mended_in_two_goes()
    {
        EnterWithWeakMachines();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        var bay = Scenes.FindFirst<AutoWashingService>()!;
        var (machine, fixer) = (bay.autoWashMachine, bay.autoServiceFixer);
        var bar = fixer.progressUI;
        int served = 0;
        // How many cars come before a breakdown is not fixed, so the services are counted and the
        // money is compared with that count.
        bay.OnServiceComplete += () => served++;
        for (int round = 0; round < 2; round++)
        {
            World.WaitUntil(() => machine.IsActive && machine.Progress > 0.25f, 60);
            AssertWork(foams: true);
            World.WaitUntil(() => machine.Progress > 0.75f, 60);
            AssertWork(foams: false);
            // A Z scale of 0 is the open door and 1 the shut one. Waiting for both in this order
            // proves that it opened for the car and closed behind it.
            World.WaitUntil(() => bay.garageDoor.LocalScale.Z == 0, 20);
            World.WaitUntil(() => bay.garageDoor.LocalScale.Z == 1, 20);
            Assert.Equal((false, false, false), (bay.progressUI.content.Active, machine.coin.IsWorking, machine.machineAudioSource.IsPlaying));

            World.WaitUntil(() => bay.brokenMachine.Active, 60);
            Assert.False(machine.autoCleanerRoot.Active);
            // The breakdown may be shown by the camera first; the repair begins when that is over.
            World.WaitUntil(() => !CameraHandler.Current.IsShowing, 10);
            WorkUntil(() => bar.fillBarImage.FillShare > 0);
            Assert.True(bar.content.Active && bar.fillBarImage.FillShare < 0.1f);
            WorkUntil(() => bar.fillBarImage.FillShare > 0.4f);
            Assert.True(fixer.wrenchModel.Active && fixer.audioSource.IsPlaying);
            StepBack();
            World.WaitUntil(() => !fixer.wrenchModel.Active && !fixer.audioSource.IsPlaying, 1);
            // What is already mended has to stay exactly as it is while nobody works, and the next
            // visit must go on from there.
            float done = bar.fillBarImage.FillShare;
            World.AssertStays(() => bar.fillBarImage.FillShare == done, 1);
            WorkUntil(() => bar.fillBarImage.FillShare > done);
            WorkUntil(() => bay.IsAvailable);
            StepBack();
            Assert.Equal((false, true), (bay.brokenMachine.Active, machine.autoCleanerRoot.Active));
            World.WaitUntil(() => !bar.content.Active && !fixer.autoWashingRepairZone.Object.Active, 1);
            World.WaitUntil(() => Money + bay.currencyStorage.moneyAmount == served * bay.ServiceFee, 5); // some is collected on the way
        }

        // Places the player in the repair zone on each call, so work also resumes after he has
        // stepped back.
        void WorkUntil(Func<bool> isOver)
        {
            PlayerMovement.Current.agent.PlaceAt(fixer.autoWashingRepairZone.Position);
            World.WaitUntil(isOver, 10);
        }

        // One bar covers foam and water together, so it equals the progress in both phases, unlike
        // the two half bars of the basic machine.
        void AssertWork(bool foams)
        {
            Assert.Equal((foams, !foams), (machine.scrubber.Foam.IsEmitting, machine.scrubber.Water.IsEmitting));
            Assert.True(machine.coin.IsWorking && bay.progressUI.content.Active);
            Assert.Equal(machine.Progress, bay.progressUI.fillBarImage.FillShare);
            Assert.Equal(foams ? machine.bubbleSound : machine.waterSound, machine.machineAudioSource.Clip);
        }
    }

    /// <summary>
    /// An engineer is hired so that the machine is mended again without the player. Each breakdown
    /// notes whether the camera is showing something at that moment; the first must be shown and
    /// the fourth must not, while the two between are left open.
    /// </summary>
    [Fact]
    public void Breakdowns_are_shown_only_while_they_are_news()
    {
        EnterWithWeakMachines();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        Staff.CarwashWorkerHireHandler.HireWorker(CarWashWorkerKinds.Engineer);
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        var shown = new List<bool>();
        Scenes.FindFirst<AutoWashingService>()!.onNeedMaintenance += () => shown.Add(CameraHandler.Current.IsShowing);
        World.WaitUntil(() => shown.Count == 4, 200);
        Assert.Equal((true, false), (shown[0], shown[3]));
    }

    /// <summary>
    /// Moves the player to the spawn point, out of any zone or lane he was placed in.
    /// </summary>
    static void StepBack() => PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
}
