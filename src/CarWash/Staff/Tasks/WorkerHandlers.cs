/*
 * Connects four kinds of work to the shared dispatching in WorkerHandler. Each class only picks
 * the objects whose OnTaskArised leads to AriseTask, which queues the job and tries to send the
 * nearest free worker. The paper handler also prepares its workers as they are made.
 */
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts;

/// <summary>Sends washers to the washing bays.</summary>
public sealed class CarWashWorkerHandler : WorkerHandler
{
    protected override void SubscribeTaskArisedEvents(CarServiceManager services)
    {
        foreach (var bay in services.carWashingServiceHandler.carServices) bay.OnTaskArised += AriseTask;
    }
}

/// <summary>Sends repairers to whatever is wrong with a car.</summary>
public sealed class CarRepairWorkerHandler : WorkerHandler
{
    protected override void SubscribeTaskArisedEvents(CarServiceManager services)
    {
        // Each stage's repair zone is a job of its own, so one bay can have three waiting at once
        // and occupy three workers.
        foreach (var bay in services.carRepairServiceHandler.carServices)
            foreach (var stage in (CarRepairStage[])[bay.carPainter, bay.tireChanger, bay.carBodyFixer]) stage.repairZone.OnTaskArised += AriseTask;
    }
}

/// <summary>Sends the engineer to broken machines.</summary>
public sealed class EngineerWorkerHandler : WorkerHandler
{
    protected override void SubscribeTaskArisedEvents(CarServiceManager services)
    {
        foreach (var bay in services.carAutoWashingServiceHandler.carServices) bay.autoServiceFixer.autoWashingRepairZone.OnTaskArised += AriseTask;
    }
}

/// <summary>Sends the paper carrier to toilets that have run out.</summary>
public sealed class ToiletPaperWorkerHandler : WorkerHandler
{
    public ToiletHandler toiletHandler = null!;

    public override CarWashWorker SpawnWorker()
    {
        // The cast throws if the container's prefab is another kind of worker.
        var worker = base.SpawnWorker();
        ((ToiletPaperWorker)worker).SetToiletHandler(toiletHandler);
        return worker;
    }

    protected override void SubscribeTaskArisedEvents(CarServiceManager services)
    {
        foreach (var toilet in toiletHandler.toilets) toilet.OnTaskArised += AriseTask;
    }
}
