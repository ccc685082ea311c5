namespace Quenvar.Common;

/// <summary>Waits that outlast the game, as their end is saved as a date. Ask here instead of comparing the date with the clock.</summary>
public static class SavedWait
{
    /// <summary>What is left of a wait. An end further off than the wait can last was saved while the clock was wrong: such a wait is over.</summary>
    public static TimeSpan GetTimeLeft(DateTime end, TimeSpan waitLength)
    {
        var left = end - Clock.Now;
        return left > TimeSpan.Zero && left <= waitLength ? left : TimeSpan.Zero;
    }

    /// <summary>The end of a wait that begins anew if it was saved while the clock was wrong: no further off than the wait can last.</summary>
    /// <param name="waitLength">Length of the whole wait.</param>
    /// <param name="save">Takes the nearer end.</param>
    public static DateTime Shorten(DateTime end, TimeSpan waitLength, Action<DateTime> save)
    {
        if (end - Clock.Now <= waitLength) return end;
        end = Clock.Now + waitLength;
        save(end);
        return end;
    }
}
