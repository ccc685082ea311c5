namespace Quenvar.Common;

/// <summary>Writes the records that features keep. Which of them had to be repaired is announced, for whoever counts that.</summary>
public static class SavedRecords
{
    static SavedRecords() => Statics.OnReset(() => onRepaired = null);

    public static event Action<string>? onRepaired;

    /// <param name="file">File of the record, which may hold others, too.</param>
    /// <param name="value">The whole record.</param>
    /// <param name="beforeRepair">May change the value before a repair.</param>
    /// <param name="announcedAs">What a repair is announced as, if not by the record's name.</param>
    public static void Save<T>(string name, string file, T value, Action? beforeRepair = null, string? announcedAs = null)
    {
        if (!SaveStore.SaveSafely(name, file, value, beforeRepair)) onRepaired.Raise(announcedAs ?? name);
    }

    /// <summary>Writes a record to a file of its own name.</summary>
    public static void Save<T>(string name, T value, Action? beforeRepair = null) => Save(name, name, value, beforeRepair);
}
