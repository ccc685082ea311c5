using System.Globalization;

namespace ZandrelSDK;

/// <summary>Versions as texts of numbers with dots.</summary>
public static class VersionCheckUtils
{
    /// <summary>Name and version of what the game runs on.</summary>
    public static string EngineVersion { get; } = $"Quenvar {App.Version}";

    /// <summary>
    /// Compares versions: -1 if the first is older, 1 if it is newer.
    /// Missing pieces and those that are no numbers count as 0; an empty text equals everything.
    /// </summary>
    public static int CompareVersions(string? a, string? b)
    {
        if (string.IsNullOrEmpty(a) || string.IsNullOrEmpty(b)) return 0;
        int[] first = SplitVersion(a), second = SplitVersion(b);
        for (int i = 0; i < Math.Max(first.Length, second.Length); i++)
        {
            int order = first.ElementAtOrDefault(i).CompareTo(second.ElementAtOrDefault(i));
            if (order != 0) return order;
        }
        return 0;
    }

    static int[] SplitVersion(string version) =>
        [.. version.Split('.').Select(piece => int.TryParse(piece, NumberStyles.Any, CultureInfo.InvariantCulture, out int number) ? number : 0)];
}
