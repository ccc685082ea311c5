/*
 * Sets up a heap, a stocked basket or sleeping staff in a running street, then steps the world
 * until the workers' state, target storage or position shows how they share the work. Hiring one
 * carrier has to give two in all, since every comparison here is between a pair. The tests steer
 * workers directly through OnBuildingUnlock, Enabled and collectLock, so the order of those calls
 * decides who chooses first.
 */
namespace Quenvar.Tests;

/// <summary>Workers who carry the laundry's clothes.</summary>
public sealed class LaundryWorkerTests : StreetRun
{
    [Fact]
    public void Workers_spread_over_what_there_is_to_fetch()
    {
        AddHeap(new(0, 0, -4), 40);
        Basket.BuildStorage(30);
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        var carriers = Workers.FindAll(static worker => worker.Character.characterItem == Characters.DirtyClothesCarrier);
        Assert.Equal(2, carriers.Count);
        foreach (var worker in carriers) worker.OnBuildingUnlock(null);
        // Both must have chosen within 0.1, before clothes can have been carried away, so the
        // difference comes from the choice itself.
        World.WaitUntil(() => carriers.TrueForAll(static worker => worker.CurrentState == AIStates.GoingToCollect), 0.1f);
        Assert.NotEqual(carriers[0].CurrentStorage, carriers[1].CurrentStorage);
    }

    [Fact]
    public void Where_somebody_has_fetched_the_next_one_can_fetch_too()
    {
        StopCustomers();
        var heap = AddHeap(new(0, 0, -4), 60);
        Basket.BuildStorage(5);
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        var carriers = Workers.FindAll(static worker => worker.Character.characterItem == Characters.DirtyClothesCarrier);
        foreach (var worker in carriers) worker.OnBuildingUnlock(null);
        // The second carrier is held back until the first has left with its load; only then must
        // it pick the same heap, within 1.
        carriers[1].Enabled = false;
        World.WaitUntil(() => carriers[0].CurrentStorage == heap, 20);
        World.WaitUntil(() => carriers[0].CurrentState == AIStates.GoingToDrop, 20);
        carriers[1].Enabled = true;
        World.WaitUntil(() => carriers[1].CurrentStorage == heap, 1);
    }

    [Fact]
    public void Sleeping_workers_make_room_for_each_other()
    {
        StopCustomers();
        var workers = Workers;
        foreach (var worker in workers) worker.collectLock = true;
        World.WaitUntil(() => workers.TrueForAll(static worker => worker.CurrentState == AIStates.Sleeping), 60);
        workers[1].Agent.PlaceAt(workers[0].Position);
        World.Run(3); // until both lie still again
        Assert.InRange(Vector3.Distance(workers[0].Position, workers[1].Position), 0.7f, 1.6f);
    }
}
