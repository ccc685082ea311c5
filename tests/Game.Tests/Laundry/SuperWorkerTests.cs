/*
 * Drives the temporary helper through simulated time and checks what he carries, how far he fills
 * machines and when he stops. The constructor makes one helper and counts his finish signals in
 * _finishedCount, and nothing moves until a test calls OnUnlock. A changed work duration is set
 * after that call, on the running shift.
 */
namespace Quenvar.Tests;

/// <summary>The helper who works for a while, faster than anybody.</summary>
public sealed class SuperWorkerTests : StreetRun
{
    static readonly Vector3 Home = new(0, 0, -2);

    readonly AISuperWorkerBrain _worker;
    int _finishedCount;

    public SuperWorkerTests()
    {
        // With the hired staff switched off, clothes that reach a machine can only have come from
        // the helper.
        foreach (var hired in Workers) hired.Object.Active = false;
        _worker = MakeWorker();
        _worker.onWorkFinished += () => _finishedCount++;
        Basket.BuildStorage(30);
    }

    [Fact]
    public void He_does_nothing_before_he_is_called() => World.AssertStays(() => _worker.Position == Home, 1);

    [Theory]
    [InlineData(RoomType.Laundry)]
    [InlineData(RoomType.Self)] // where customers do all the work
    public void He_heaps_machines_up_beyond_their_capacity(RoomType calledFrom)
    {
        GameManager.Instance.currentRoom = calledFrom;
        _worker.OnUnlock();
        var input = Scenes.FindFirst<WashMachine>()!.inputStorage;
        World.WaitUntil(() => input.items.Count > input.capacity, 15);
    }

    [Fact]
    public void A_configuration_can_make_him_keep_to_the_machines_capacity()
    {
        // Cleared before a second helper is made; the constructor's one is never called here, so
        // he cannot overfill the machine.
        LaundryRemoteConfig.Current.superworkerBypassStorages = false;
        MakeWorker().OnUnlock();
        var input = Scenes.FindFirst<WashMachine>()!.inputStorage;
        // An empty machine would pass the next check trivially, so something must have arrived
        // first.
        World.WaitUntil(() => input.items.Count > 0, 15);
        World.AssertStays(() => input.items.Count <= input.capacity, 10);
    }

    [Fact]
    public void He_takes_nothing_from_a_heap_that_he_only_passes()
    {
        // The heap lies exactly where he starts. If it still has 5 pieces once he holds something,
        // his load came from elsewhere.
        var passed = AddHeap(Home, 5);
        _worker.OnUnlock();
        World.WaitUntil(() => _worker.IdleStack.IsHolding, 15);
        Assert.Equal(5, passed.items.Count);
    }

    [Fact]
    public void He_goes_home_after_his_time_with_empty_hands()
    {
        _worker.OnUnlock();
        _worker.ChangeWorkDuration(20);
        // Silent for 19 of his 20 seconds, then up to 8 more for the way home.
        World.AssertStays(() => _finishedCount == 0, 19);
        World.WaitUntil(() => _finishedCount > 0, 8);
        Assert.Equal((Home, false), (_worker.Position, _worker.IdleStack.IsHolding));
        World.AssertStays(() => _finishedCount == 1, 1);
    }

    [Fact]
    public void Whoever_calls_him_again_while_he_works_has_him_for_the_whole_time_again()
    {
        _worker.OnUnlock();
        _worker.ChangeWorkDuration(20);
        World.Run(15);
        // 15 of 20 seconds are used up. Without a fresh start he would finish about 5 seconds
        // later, well within the 19 that must stay silent.
        _worker.OnUnlock();
        World.AssertStays(() => _finishedCount == 0, 19);
    }

    [Fact]
    public void More_time_is_for_once()
    {
        _worker.OnUnlock();
        _worker.ChangeWorkDuration(5);
        World.WaitUntil(() => _finishedCount > 0, 15);
        // The 5 seconds must not carry over to his next shift.
        Assert.Equal(LaundryRemoteConfig.Current.superWorkerTimer, _worker.workDuration);
    }

    [Fact]
    public void Whoever_calls_him_among_the_shoes_while_he_carries_clothes_still_gets_these_to_their_machine()
    {
        _worker.OnUnlock();
        World.WaitUntil(() => _worker.IdleStack.IsHolding, 15);
        GameManager.Instance.currentRoom = RoomType.Shoe; // where nobody takes them
        _worker.OnUnlock();
        World.WaitUntil(() => !_worker.IdleStack.IsHolding, 15);
    }

    static AISuperWorkerBrain MakeWorker() => LaundrySpecialPeopleTemplates.SuperWorker.Create(setFields: static it =>
    {
        it.Object.Position = Home;
        it.roomController = Scenes.FindFirst<RoomController>()!;
    });
}
