namespace PlovikStudio.Utilities.Extensions;

/// <summary>Countdowns and durations, and values moved from one range to another.</summary>
public static class NumberExtensions
{
    static readonly string[] SmallNumberWords = ["no", "a", "two", "three", "four", "five"];

    /// <summary>Minutes and seconds; hours count as minutes. A countdown that is over shows 00:00.</summary>
    public static string GetCountdownAsTimeFormat(this float countdown)
    {
        int seconds = (int)MathF.Max(0, countdown);
        return $"{seconds / 60:00}:{seconds % 60:00}";
    }

    /// <summary>Hours, minutes and seconds; days count as hours.</summary>
    public static string ToCountdown(this TimeSpan left) => $"{(int)left.TotalHours}:{left.Minutes:00}:{left.Seconds:00}";

    /// <summary>A duration for sentences: a minute, two minutes, 90 seconds.</summary>
    public static string ToSpokenTime(this int seconds)
    {
        var (minutes, rest) = Math.DivRem(seconds, 60);
        return rest != 0
            ? $"{seconds} {"second".Plural(seconds)}"
            : $"{(minutes < SmallNumberWords.Length ? SmallNumberWords[minutes] : minutes)} {"minute".Plural(minutes)}";
    }

    /// <summary>Moves a number from the range of x to that of y. An empty or reversed range of x passes it through.</summary>
    public static float Map(this float number, float xMin, float xMax, float yMin, float yMax) =>
        xMax - xMin < float.Epsilon ? number : number.Map2(xMin, xMax, yMin, yMax);

    /// <summary>Moves a number from one range to another, also if they are reversed. An empty range of input gives no number.</summary>
    public static float Map2(this float number, float xMin, float xMax, float yMin, float yMax) =>
        (number - xMin) * (yMax - yMin) / (xMax - xMin) + yMin;

    public static float Remap(this float number, float xMin, float xMax, float yMin, float yMax, bool shouldClamp = false)
    {
        float value = number.Map(xMin, xMax, yMin, yMax);
        if (shouldClamp && value < yMin) return yMin;
        if (shouldClamp && value > yMax) return yMax;
        return value;
    }

    public static double Remap(this double number, double xMin, double xMax, double yMin, double yMax, bool shouldClamp = false) =>
        ((float)number).Remap((float)xMin, (float)xMax, (float)yMin, (float)yMax, shouldClamp);

    public static int Remap(this int number, int xMin, int xMax, int yMin, int yMax, bool shouldClamp = false) =>
        (int)((float)number).Remap(xMin, xMax, yMin, yMax, shouldClamp);

    /// <summary>The nearest multiple of the step; half-way, the even one.</summary>
    public static double RoundToNearest(this double number, double step) => Math.Round(number / step) * step;
}
