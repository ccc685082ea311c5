/*
 * Sends damaged cars through the repair bay and mends them by standing the player in the zone of
 * each job. EnterWithWrecks tells RepairTypeGenerator of more bays, since a single one gets only
 * cars that want paint. WaitForCar and WaitForWreck return a car that can be worked on, Finish
 * does one job, and Mend does all open ones until the car leaves. Car finds nothing once a car is
 * leaving, so tests hold on to the one they were given.
 */
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using Quenvar.Art.CarWash;

namespace Quenvar.Tests;

/// <summary>Broken cars, from their arrival in the bay until they drive on as good as new.</summary>
public sealed class RepairBayTests : CarWashRun
{
    /// <summary>
    /// Indexes into Bay.Stages, whose order they have to match. They are constants because
    /// InlineData takes nothing else.
    /// </summary>
    const int Painting = 0, Beating = 1, ChangingTires = 2;

    static CarRepairService Bay => Scenes.FindFirst<CarRepairService>()!;

    /// <summary>
    /// Null between two cars, as one that is leaving no longer counts.
    /// </summary>
    static RepairCar? Car => Scenes.FindAll<RepairCar>().Find(car => car.CarService == Bay && !car.IsLeaving);

    /// <summary>Those that somebody can begin now.</summary>
    static IEnumerable<CarRepairStage> OpenJobs => Bay.Stages.Where(job => job.progressUI.content.Active && job.repairZone.Object.Active);

    [Fact]
    public void A_single_bay_gets_only_cars_that_want_paint_on_every_visit()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarRepairSection);
        // Coming back twice shows that the same bay isn't counted again on each visit, which would
        // bring other damage.
        Visit(SceneType.SceneSelection, SceneType.Carwash, SceneType.SceneSelection, SceneType.Carwash);
        Assert.All(Enumerable.Range(0, 4), _ => Assert.Equal(RepairNeeds.Paint, RepairTypeGenerator.GetRepairType()));
    }

    [Fact]
    public void With_each_bay_up_to_the_fourth_one_more_kind_of_damage_comes()
    {
        Enter();
        for (int bays = 1; bays <= 4; bays++)
        {
            RepairTypeGenerator.AddRepairService();
            // As many draws as bays must give as many kinds, so none may repeat within a round:
            // with 3 bays, 3 draws give 3 different needs.
            Assert.Equal(bays, Enumerable.Range(0, bays).Select(_ => RepairTypeGenerator.GetRepairType()).Distinct().Count());
        }
    }

    [Fact]
    public void Each_car_can_have_done_what_it_needs_and_nothing_else()
    {
        EnterWithWrecks();
        for (int cars = 0; cars < 3; cars++)
        {
            var car = WaitForCar();
            // Compares need and open job pair by pair, so a job that is open without need fails as
            // well as one that is missing.
            Assert.Equal(
                (car.IsPaintRequired, car.IsCarBodyFixRequired, car.IsTireChangeRequired),
                (OpenJobs.Contains(Bay.carPainter), OpenJobs.Contains(Bay.carBodyFixer), OpenJobs.Contains(Bay.tireChanger)));
            Mend(car);
        }
    }

    [Fact]
    public void A_wreck_loses_one_fault_after_the_other()
    {
        EnterWithWrecks();
        var car = WaitForWreck();
        Assert.False(car.sparkParticles[0].IsEmitting); // as it stands
        Assert.Equal((true, true), FindFaults());
        Finish(Bay.tireChanger);
        // The tires are good again, but the smoke stays until the body is mended.
        Assert.Equal((true, false), FindFaults());
        Finish(Bay.carBodyFixer);
        Assert.Equal((false, false), FindFaults());
        Finish(Bay.carPainter);
        // The last argument is the number of decimals, so a share of 0.996 still passes as 1.
        Assert.Equal(1, car.carView.Surface.Layer.GetCoveredShare(CarView.CleanLook), 2);

        (bool Smokes, bool HasFlatTires) FindFaults()
        {
            Assert.Equal(!car.brokenTires[0].Active, car.spareTires[0].Active);
            return (car.smokeParticle.IsEmitting, car.brokenTires[0].Active);
        }
    }

    [Fact]
    public void Each_car_is_mended_up_on_the_lift_and_drives_off_on_the_ground()
    {
        EnterWithWrecks();
        for (int cars = 0; cars < 2; cars++)
        {
            World.WaitUntil(() => Car, 90);
            // Remembered while the car is on its way in, to see later that it drives off under the
            // same parent it came with.
            var road = Car!.Object.Parent;
            var car = WaitForCar();
            StandOn(Bay.carPainter.repairZone);
            // The height is measured only when painting has begun, for by then the lift must be
            // up.
            World.WaitUntil(() => Bay.carPainter.progressUI.fillBarImage.FillShare > 0, 5);
            Assert.InRange(car.Position.Y, 0.3f, 2);
            Mend(car);
            Assert.Equal((road, 0), (car.Object.Parent, car.Position.Y));
            Assert.Equal(car.CarEngine.engineData.onExitSpeed, car.CarEngine.TargetSpeed); // without flat tires
        }
    }

    [Fact]
    public void New_tires_sit_where_the_old_ones_were()
    {
        EnterWithWrecks();
        var car = WaitForWreck();
        // Kept as text, since the wheels themselves may be moved by the repair and would then be
        // compared with themselves.
        var (good, flat) = (GetPoses(car.spareTires), GetPoses(car.brokenTires));
        Finish(Bay.tireChanger);
        Assert.Equal((good, flat), (GetPoses(car.spareTires), GetPoses(car.brokenTires))); // the car comes again with flat ones

        static string GetPoses(SceneObject[] wheels) => string.Join(" ", wheels.Select(wheel => $"{wheel.LocalPosition} {wheel.LocalScale}"));
    }

    [Fact]
    public void Hammer_and_spray_gun_are_seen_and_heard_while_somebody_works()
    {
        EnterWithWrecks();
        WaitForWreck();
        var (hammer, gun) = (Bay.carBodyFixer, Bay.carPainter);
        StandOn(hammer.repairZone);
        World.WaitUntil(() => hammer.fixParticle.IsEmitting && hammer.fixSound.IsPlaying, 5);
        // Going straight from one zone to the other must silence the hammer before the gun is
        // heard.
        StandOn(gun.repairZone);
        World.WaitUntil(() => !hammer.fixParticle.IsEmitting && !hammer.fixSound.IsPlaying, 1);
        World.WaitUntil(() => gun.paintParticle.IsEmitting && gun.paintSound.IsPlaying, 5);
        StepBack();
        World.WaitUntil(() => !gun.paintParticle.IsEmitting && !gun.paintSound.IsPlaying, 1);
    }

    [Theory]
    [InlineData(Painting)]
    [InlineData(Beating)]
    [InlineData(ChangingTires)]
    public void Work_that_was_interrupted_goes_on_where_it_was_left(int kind)
    {
        EnterWithWrecks();
        WaitForWreck();
        var job = Bay.Stages[kind];
        var bar = job.progressUI.fillBarImage;
        StandOn(job.repairZone);
        World.WaitUntil(() => bar.FillShare > 0.6f, 10);
        StepBack();
        World.Run(0.1f); // until the zone has noticed
        float done = bar.FillShare;
        StandOn(job.repairZone);
        World.WaitUntil(() => bar.FillShare != done, 5);
        // This is the first value after the break. Work left at 0.62 has to go on between 0.62 and
        // 0.72; a bar that starts again would show less than before.
        Assert.InRange(bar.FillShare, done, done + 0.1f);
    }

    [Fact]
    public void Each_repair_of_each_car_begins_at_zero()
    {
        EnterWithWrecks();
        // The second wreck is the one that matters: the bars were filled by the first and must
        // have been emptied since.
        for (int wrecks = 0; wrecks < 2; wrecks++)
        {
            var car = WaitForWreck();
            foreach (var job in Bay.Stages)
            {
                StandOn(job.repairZone);
                World.WaitUntil(() => job.progressUI.fillBarImage.FillShare > 0, 5);
                Assert.InRange(job.progressUI.fillBarImage.FillShare, 0, 0.2f);
            }
            StepBack();
            World.Run(0.1f); // until the zone has noticed
            Mend(car);
        }
    }

    [Fact]
    public void A_wreck_pays_for_each_repair_when_all_is_done()
    {
        EnterWithWrecks();
        var car = WaitForWreck();
        // Wallet and money spot are added up, so it makes no difference whether the player picks
        // up money in the meantime.
        int before = Money + Bay.currencyStorage.moneyAmount;
        Mend(car);
        World.RunUntilPaid();
        UpgradeValues[] fees = [Upgrades.PaintFee, Upgrades.BodyFee, Upgrades.TireFee];
        Assert.Equal(before + fees.Sum(fee => fee.GetCurrentValue()), Money + Bay.currencyStorage.moneyAmount);
    }

    [Fact]
    public void Whoever_leaves_a_wreck_half_mended_is_paid_for_all_that_was_done()
    {
        EnterWithWrecks();
        WaitForWreck();
        int before = Money + Bay.currencyStorage.moneyAmount;
        Finish(Bay.tireChanger);
        Finish(Bay.carBodyFixer);
        LeaveAtOnceAndReturn();
        World.Step(); // what lay there lies there again
        // No fee for paint, as that job was never begun.
        float fee = Upgrades.TireFee.GetCurrentValue() + Upgrades.BodyFee.GetCurrentValue();
        Assert.Equal(before + fee, Money + Bay.currencyStorage.moneyAmount);
    }

    [Fact]
    public void The_second_bay_is_for_sale_once_a_car_was_mended()
    {
        EnterWithWrecks();
        var car = WaitForCar();
        Assert.False(CurrentScene.Find(Buildings.CarRepairService2).IsAvailable);
        Mend(car);
        Assert.True(CurrentScene.Find(Buildings.CarRepairService2).IsAvailable);
    }

    /// <summary>Cars are as bad as with three bays.</summary>
    void EnterWithWrecks()
    {
        Enter(frameSeconds: LongFrameSeconds);
        // Done before the section opens, so that its first car is already drawn from all three
        // kinds. The section itself adds the third bay.
        for (int i = 0; i < 2; i++) RepairTypeGenerator.AddRepairService();
        OpenYard(Buildings.CarRepairSection);
    }

    RepairCar WaitForCar()
    {
        // The order matters: OpenJobs reads Bay and would fail while there is none.
        World.WaitUntil(() => Bay && Car && OpenJobs.Any(), 90);
        World.Step();
        return Car!;
    }

    /// <summary>Waits for a car that needs all there is. The others are mended meanwhile.</summary>
    RepairCar WaitForWreck()
    {
        while (true)
        {
            var car = WaitForCar();
            // Paint isn't asked for here, though callers also finish that job and count its fee.
            if (car.IsCarBodyFixRequired && car.IsTireChangeRequired) return car;
            Mend(car);
        }
    }

    /// <summary>Does all that is wrong with a car, until it drives off.</summary>
    void Mend(RepairCar car)
    {
        // Copied first, because each finished job drops out of OpenJobs while the loop is running.
        foreach (var job in OpenJobs.ToArray()) Finish(job);
        // Asks the given car and not Car, which is null or another one as soon as this one leaves.
        World.WaitUntil(() => car.IsLeaving, 2);
    }

    void Finish(CarRepairStage job)
    {
        bool isDone = false;
        // Subscribed before the player steps into the zone, so that the end of the work can't be
        // missed.
        job.repairZone.OnTaskComplete += _ => isDone = true;
        StandOn(job.repairZone);
        World.WaitUntil(() => isDone, 15);
        StepBack();
        // OpenJobs looks at these two, so whoever calls next doesn't take this job for an open
        // one.
        World.WaitUntil(() => !job.progressUI.content.Active && !job.repairZone.Object.Active, 1);
    }
}
