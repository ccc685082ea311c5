/*
 * Subscribes AriseTask to the washing bays, so a bay's job is queued and offered to the nearest
 * free worker.
 */
namespace _Game.Scripts;

/// <summary>Sends washers to the washing bays.</summary>
public sealed class CarWashWorkerHandler : WorkerHandler
{
    protected override void SubscribeTaskArisedEvents(CarServiceManager services)
    {
        foreach (var bay in services.carWashingServiceHandler.carServices) bay.OnTaskArised += AriseTask;
    }
}
