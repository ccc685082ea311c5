namespace Quenvar.Tests;

public sealed class TaskExtensionsTests
{
    [Fact]
    public void A_wait_ends_with_its_condition_its_failure_or_its_time()
    {
        using var world = new HeadlessWorld();
        bool isBusy = true;
        var done = TaskExtensions1.WaitWhile(() => isBusy);
        var failed = TaskExtensions1.WaitUntil(() => throw new InvalidOperationException());
        var late = TaskExtensions1.WaitUntil(() => false, timeoutMilliseconds: 100);
        world.WaitUntil(() => HasEnded(late) && HasEnded(failed), 100);
        Assert.False(done.IsCompleted);
        isBusy = false;
        world.WaitUntil(() => HasEnded(done), 100);

        // Conditions are asked on another thread, which a busy machine starts late: simulated frames alone would be over before.
        static bool HasEnded(Task wait) => wait.Wait(1) && wait.IsCompletedSuccessfully;
    }
}
