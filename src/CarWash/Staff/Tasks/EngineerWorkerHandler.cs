/*
 * Subscribes AriseTask to the repair zone within each bay's autoServiceFixer, so the zone, not the
 * bay, is the job queued.
 */
namespace _Game.Scripts;

/// <summary>Sends the engineer to broken machines.</summary>
public sealed class EngineerWorkerHandler : WorkerHandler
{
    protected override void SubscribeTaskArisedEvents(CarServiceManager services)
    {
        foreach (var bay in services.carAutoWashingServiceHandler.carServices) bay.autoServiceFixer.autoWashingRepairZone.OnTaskArised += AriseTask;
    }
}
