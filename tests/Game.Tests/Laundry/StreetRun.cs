using Room = _Game.Scripts.Room;

namespace Quenvar.Tests;

/// <summary>A whole game with the street in the laundry's place: customers who come and queue, one machine, and a worker for each way.</summary>
public abstract class StreetRun : GameRun
{
    protected StreetRun()
    {
        Start(open: StreetRoom.Open);
        World.WaitUntil(() => Scenes.FindFirst<LaundryCustomerBrain>(), 20);
    }

    protected static CustomerManager Queue => Scenes.FindFirst<CustomerManager>()!;

    protected static CheckOutInputStorage Basket => Scenes.FindFirst<CheckOutInputStorage>()!;

    protected static List<AIWorkerBrain> Workers => Scenes.FindAll<AIWorkerBrain>();

    protected static void StopWorkers()
    {
        foreach (var worker in Workers) worker.Enabled = false;
    }

    protected static void StopCustomers()
    {
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        foreach (var customer in Scenes.FindAll<LaundryCustomerBrain>()) customer.Object.Active = false;
    }

    /// <summary>Something to fetch that workers know from their next look on.</summary>
    protected static OutputStorage AddHeap(Vector3 place, int count)
    {
        var heap = Scenes.Create("Heap", null, made =>
        {
            made.Position = place;
            return made.Add<OutputStorage>(it =>
            {
                it.currencies = [Currencies.DirtyCloth];
                it.capacity = 99;
                it.trigger = made.Add<BoxCollider>(static box =>
                {
                    box.Size = new(2);
                    box.IsTrigger = true;
                });
            });
        });
        heap.BuildStorage(count);
        Scenes.FindFirst<Room>()!.storages.Add(heap);
        return heap;
    }
}
