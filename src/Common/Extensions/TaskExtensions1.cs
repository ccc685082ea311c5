namespace PlovikStudio.Utilities.Extensions;

/// <summary>
/// Waits for a condition that is asked on a worker thread, so it may only read what is safe to read there. To be called on the main thread.
/// A failing condition and a time-out end the wait like success.
/// </summary>
public static class TaskExtensions1
{
    const int NoTimeout = -1;

    public static async Task WaitWhile(Func<bool> condition, int intervalMilliseconds = 25, int timeoutMilliseconds = NoTimeout)
    {
        var polling = Poll(condition, intervalMilliseconds);
        await (timeoutMilliseconds == NoTimeout ? Task.WhenAny(polling) : Task.WhenAny(polling, Clock.DelayReal(timeoutMilliseconds)));
    }

    public static Task WaitUntil(Func<bool> condition, int intervalMilliseconds = 25, int timeoutMilliseconds = NoTimeout) =>
        WaitWhile(() => !condition(), intervalMilliseconds, timeoutMilliseconds);

    static async Task Poll(Func<bool> condition, int intervalMilliseconds)
    {
        while (await Task.Run(condition)) await Clock.DelayReal(intervalMilliseconds);
    }
}
