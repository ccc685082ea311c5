namespace _Game.Scripts;

/// <summary>Waits that outlast the game, as their end is saved as a date. Ask here instead of comparing the date with the clock.</summary>
public static class SavedWait
{
    /// <summary>
    /// What is left of it. A date further off than the wait can last was saved while the clock was wrong: such a wait is over.
    /// </summary>
    public static TimeSpan Left(DateTime end, TimeSpan longest)
    {
        var left = end - Clock.Now;
        return left > TimeSpan.Zero && left <= longest ? left : TimeSpan.Zero;
    }
}
