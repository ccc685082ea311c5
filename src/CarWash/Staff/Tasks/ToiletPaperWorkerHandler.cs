/*
 * Subscribes AriseTask to the toilets and hands each new worker the toilet handler, from which he
 * gets the paper generator.
 */
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts;

/// <summary>Sends the paper carrier to toilets that have run out.</summary>
public sealed class ToiletPaperWorkerHandler : WorkerHandler
{
    public ToiletHandler toiletHandler = null!;

    public override CarWashWorker SpawnWorker()
    {
        // Must happen before the worker's Spawn, which can give him a waiting job at once.
        var worker = base.SpawnWorker();
        ((ToiletPaperWorker)worker).SetToiletHandler(toiletHandler);
        return worker;
    }

    protected override void SubscribeTaskArisedEvents(CarServiceManager services)
    {
        foreach (var toilet in toiletHandler.toilets) toilet.OnTaskArised += AriseTask;
    }
}
