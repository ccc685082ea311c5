namespace _Game.Scripts;

/// <summary>Sends repairers to whatever is wrong with a car.</summary>
public sealed class CarRepairWorkerHandler : WorkerHandler
{
    protected override void SubscribeTaskArisedEvents(CarServiceManager services)
    {
        foreach (var bay in services.carRepairServiceHandler.carServices)
            foreach (var stage in bay.Stages) stage.repairZone.OnTaskArised += AriseTask;
    }
}
