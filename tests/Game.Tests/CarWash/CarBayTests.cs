using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Art.CarWash;

namespace Quenvar.Tests;

/// <summary>What is seen of a job in each kind of bay, from the car's arrival until it drives on.</summary>
public sealed class CarBayTests : CarWashRun
{
    [Fact]
    public void A_wash_shows_foam_and_then_water_and_leaves_an_empty_bay_to_the_next_car()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        var bay = Scenes.FindFirst<CarWashingService>()!;
        var machine = bay.basicMachine;
        var (foam, water) = (machine.foamProgressUI, machine.waterProgressUI);
        bay.OnTaskComplete += _ => StandInTheWay();
        AssertEmpty();
        for (int round = 0; round < 2; round++)
        {
            World.WaitUntil(() => machine.IsOpen, 60);
            Assert.True(machine.step.Active && bay.machineZone.Object.Active);
            WalkUntil(bay.machineZone.Position, () => Brain.IsWashing, 40);
            World.Hold(Key.Space);
            World.WaitUntil(() => machine.WorkDoneShare > 0.3f, 20);
            AssertWork(foams: true);
            World.Hold(Key.Space, held: false);
            World.Run(1);
            float done = machine.WorkDoneShare;
            World.AssertStays(() => machine.WorkDoneShare - done < 0.001f, 0.5f); // it is pushed
            World.Hold(Key.Space);
            World.WaitUntil(() => machine.WorkDoneShare > 0.8f, 20);
            AssertWork(foams: false);
            World.WaitUntil(() => !Brain.IsWashing, 20);
            World.Hold(Key.Space, held: false);
            var car = Scenes.FindAll<BasicCar>().Find(car => car.CarService == bay)!;
            World.AssertStays(() =>
            {
                StandInTheWay();
                return !car.IsLeaving; // it would run him over
            }, 1);
            PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
            World.WaitUntil(() => car.IsLeaving, 0.5f);
            World.WaitUntil(() => !machine.step.Active, 0.5f);
            AssertEmpty();
        }

        void StandInTheWay() => PlayerMovement.Current.Position = bay.Position;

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

        void AssertEmpty() => Assert.Equal((false, false, false, false, false), (machine.step.Active, bay.machineZone.Object.Active,
            foam.content.Active, water.content.Active, machine.machineAudioSource.IsPlaying));
    }

    [Fact]
    public void A_better_machine_is_offered_until_it_is_taken_and_then_washes_without_foam()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        OpenBarriers();
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        var reports = new List<string>();
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name =>
            reports.AddRange(name.Contains(":premium_machine:") ? [name.Split(':')[^1]] : []);
        Assert.False(FindBay().premiumMachineOffer.offerZone.Object.Active);
        Wash();
        var offer = OpenOffer();
        Press(offer.popup.closeButton);
        World.WaitUntil(() => !offer.popup.popupRect.Object.Active, 1);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        offer = OpenOffer();
        Press(offer.popup.offerButtons.ticketButton);
        World.WaitUntil(() => !offer.offerZone.Object.Active, 1);
        Assert.Equal(["show", "no_level"], reports);
        Wash(() =>
        {
            var machine = FindBay().premiumWashingMachine;
            Assert.True(machine.waterProgressUI.content.Active && machine.scrubber.Water.IsEmitting && !machine.scrubber.Foam.IsEmitting);
            Assert.Equal(machine.WorkDoneShare, machine.waterProgressUI.fillBarImage.FillShare);
            Assert.InRange(Vector3.Distance(PlayerMovement.Current.Position, machine.step.Position), 0, 0.5f);
        });

        static CarWashingService FindBay() => Scenes.FindFirst<CarWashingService>()!;

        PremiumMachineOffer OpenOffer()
        {
            var offer = FindBay().premiumMachineOffer;
            World.WaitUntil(() => offer.offerZone.Object.Active, 1);
            PlayerMovement.Current.agent.PlaceAt(offer.offerZone.Position);
            World.WaitUntil(() => offer.popup.IsOpen, 5);
            World.RunUntilWindowsRest();
            return offer;
        }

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

    [Fact]
    public void A_wreck_goes_up_on_the_lift_and_loses_one_fault_after_the_other()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.CarRepairSection, Buildings.CarRepairService2, Buildings.CarRepairService3);
        OpenBarriers();
        RepairCar? car = null;
        var bot = new CarWashBot(note: (_, _) => { }) { Habit = Habit.Carrying }; // mends those that come before
        PlayUntil(bot, () => car = Scenes.FindAll<RepairCar>().Find(car => car.IsCarBodyFixRequired && car.IsTireChangeRequired), 90);
        var road = car!.Object.Parent;
        Assert.True(car.smokeParticle.IsEmitting && car.sparkParticles[0].IsEmitting && car.brokenTires[0].Active);
        PlayUntil(bot, () => car.CarService && !car.Pathwalker.HasDestination, 90);
        World.Stick = default;
        PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
        World.Run(1);
        Assert.False(car.sparkParticles[0].IsEmitting); // it stands
        var bay = (CarRepairService)car.CarService!;
        Assert.Equal(3, bay.Stages.Count(IsOffered));
        float lowHeight = car.Position.Y;

        Do(bay.tireChanger, () => Assert.True(car.Position.Y > lowHeight + 0.3f));
        Assert.Equal((true, false), (car.spareTires[0].Active, car.brokenTires[0].Active));
        Assert.Equal(Vector3.One, car.spareTires[0].LocalScale);
        Do(bay.carBodyFixer, () => Assert.True(bay.carBodyFixer.fixParticle.IsEmitting && bay.carBodyFixer.fixSound.IsPlaying));
        Assert.False(car.smokeParticle.IsEmitting || bay.carBodyFixer.fixParticle.IsEmitting || bay.carBodyFixer.fixSound.IsPlaying);
        Assert.False(bay.currencyStorage.HasMoney);
        Do(bay.carPainter, () => Assert.True(bay.carPainter.paintParticle.IsEmitting && bay.carPainter.paintSound.IsPlaying));
        Assert.False(bay.carPainter.paintParticle.IsEmitting || bay.carPainter.paintSound.IsPlaying);
        Assert.Equal(1, car.carView.Surface.Layer.GetCoveredShare(CarView.CleanLook), 2);
        World.WaitUntil(() => car.IsLeaving, 1);
        Assert.Equal((road, lowHeight), (car.Object.Parent, car.Position.Y));
        World.WaitUntil(() => bay.Stages.All(stage => !stage.progressUI.content.Active && !stage.repairZone.Object.Active), 1);

        void Do(CarRepairStage stage, Action look)
        {
            int offered = bay.Stages.Count(IsOffered);
            PlayerMovement.Current.agent.PlaceAt(stage.repairZone.Position);
            World.WaitUntil(() => stage.progressUI.fillBarImage.FillShare > 0.5f, 10);
            look();
            bool isDone = false;
            stage.repairZone.OnTaskComplete += _ => isDone = true;
            World.WaitUntil(() => isDone, 10);
            PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
            World.WaitUntil(() => bay.Stages.Count(IsOffered) == offered - 1, 0.5f);
        }

        static bool IsOffered(CarRepairStage stage) => stage.progressUI.content.Active && stage.repairZone.Object.Active;
    }

    [Fact]
    public void A_self_service_machine_opens_its_door_for_clean_cars_and_can_be_mended_in_two_goes()
    {
        EnterWithWeakMachines();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        var bay = Scenes.FindFirst<AutoWashingService>()!;
        var (machine, fixer) = (bay.autoWashMachine, bay.autoServiceFixer);
        World.WaitUntil(() => machine.Progress > 0.25f, 60);
        AssertWork(foams: true);
        World.WaitUntil(() => machine.Progress > 0.75f, 60);
        AssertWork(foams: false);
        World.WaitUntil(() => bay.garageDoor.LocalScale.Z == 0, 20);
        World.WaitUntil(() => bay.garageDoor.LocalScale.Z == 1, 20);
        Assert.Equal((false, false, false), (bay.progressUI.content.Active, machine.coin.IsWorking, machine.machineAudioSource.IsPlaying));

        World.WaitUntil(() => bay.brokenMachine.Active, 10);
        Assert.False(machine.autoCleanerRoot.Active);
        World.WaitUntil(() => !CameraHandler.Current.IsShowing, 10);
        var bar = fixer.progressUI;
        WorkUntil(() => bar.fillBarImage.FillShare > 0.4f);
        Assert.True(fixer.wrenchModel.Active && fixer.audioSource.IsPlaying);
        PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
        World.WaitUntil(() => !fixer.wrenchModel.Active && !fixer.audioSource.IsPlaying, 1);
        float done = bar.fillBarImage.FillShare;
        World.AssertStays(() => bar.fillBarImage.FillShare == done, 1);
        WorkUntil(() => bar.fillBarImage.FillShare > done);
        WorkUntil(() => bay.IsAvailable);
        Assert.Equal((false, true), (bay.brokenMachine.Active, machine.autoCleanerRoot.Active));
        World.WaitUntil(() => !bar.content.Active && !fixer.autoWashingRepairZone.Object.Active, 1);
        World.WaitUntil(() => machine.IsActive, 60);

        void WorkUntil(Func<bool> isOver)
        {
            PlayerMovement.Current.agent.PlaceAt(fixer.autoWashingRepairZone.Position);
            World.WaitUntil(isOver, 10);
        }

        void AssertWork(bool foams)
        {
            Assert.Equal((foams, !foams), (machine.scrubber.Foam.IsEmitting, machine.scrubber.Water.IsEmitting));
            Assert.True(machine.coin.IsWorking && bay.progressUI.content.Active);
            Assert.Equal(machine.Progress, bay.progressUI.fillBarImage.FillShare);
            Assert.Equal(foams ? machine.bubbleSound : machine.waterSound, machine.machineAudioSource.Clip);
        }
    }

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
}
