namespace PlovikStudio.Utilities.Extensions;

/// <summary>
/// Waits for a condition that is asked on a worker thread, so it may only read what is safe to read there. To be called on the main thread.
/// A failing condition and a time-out end the wait like success.
/// </summary>
public static class TaskExtensions1
{
    const int NoLimit = -1;

    public static async Task WaitWhile(Func<bool> condition, int frequency = 25, int timeout = NoLimit)
    {
        var polling = Poll(condition, frequency);
        await (timeout == NoLimit ? Task.WhenAny(polling) : Task.WhenAny(polling, Clock.DelayReal(timeout)));
    }

    public static Task WaitUntil(Func<bool> condition, int frequency = 25, int timeout = NoLimit) =>
        WaitWhile(() => !condition(), frequency, timeout);

    static async Task Poll(Func<bool> condition, int frequency)
    {
        while (await Task.Run(condition)) await Clock.DelayReal(frequency);
    }
}
