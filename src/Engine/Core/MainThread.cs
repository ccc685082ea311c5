using System.Collections.Concurrent;

namespace Quenvar.Engine;

/// <summary>The way onto the main thread: what is posted runs once a frame, also while game time stands still.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> Posted = new();
    static readonly Context QueueContext = new();

    static MainThread() => Statics.OnReset(Posted.Clear);

    /// <summary>Runs an action on the main thread; any thread may call it. What a posted action posts runs next frame at the earliest.</summary>
    public static void Post(Action action) => Posted.Enqueue(action);

    /// <summary>Starts work that nobody waits for; a failure is logged.</summary>
    public static void StartUnawaited(Func<Task> work) => _ = Guard(work);

    static async Task Guard(Func<Task> work)
    {
        try { await work(); }
        catch (Exception failure) { Log.Exception(failure, "Background work"); }
    }

    /// <summary>Sends the continuations of every await on this thread through the queue.</summary>
    internal static void TakeOverThread() => SynchronizationContext.SetSynchronizationContext(QueueContext);

    internal static void RunPosted()
    {
        for (int left = Posted.Count; left > 0 && Posted.TryDequeue(out var action); left--)
        {
            try { action(); }
            catch (Exception failure) { Log.Exception(failure, "Posted action"); }
        }
    }

    sealed class Context : SynchronizationContext
    {
        public override void Post(SendOrPostCallback call, object? state) => MainThread.Post(() => call(state));

        public override SynchronizationContext CreateCopy() => this;
    }
}
