namespace Quenvar.Common;

/// <summary>Writes the records that features keep. Which of them had to be repaired is announced, for whoever counts that.</summary>
public static class KeptRecords
{
    static KeptRecords() => Statics.OnReset(() => onRepaired = null);

    public static event Action<string>? onRepaired;

    /// <param name="name">Under which it is kept.</param>
    /// <param name="file">It may share one with others.</param>
    /// <param name="value">All of it.</param>
    /// <param name="beforeRepair">May change the value first.</param>
    /// <param name="announcedAs">If not by its name.</param>
    public static void Save<T>(string name, string file, T value, Action? beforeRepair = null, string? announcedAs = null)
    {
        if (!SaveStore.SaveSafely(name, file, value, beforeRepair)) onRepaired.Raise(announcedAs ?? name);
    }

    /// <summary>In a file of its own name.</summary>
    public static void Save<T>(string name, T value, Action? beforeRepair = null) => Save(name, name, value, beforeRepair);
}
