using PlovikStudio.Settings;

namespace _Game.Scripts;

/// <summary>The levels there are: first the sorted ones in their order, then any of the random ones, or of all where none are listed.</summary>
public sealed class LevelSettings : BaseSettings<LevelSettings>
{
    /// <summary>All levels. Testers choose from this list by number, so it begins like the sorted one.</summary>
    public List<Template<Level>> allLevelPrefabs = [];

    /// <summary>The orders of levels as they were written down. A missing level is replaced by any other.</summary>
    public List<Template<Level>?> editorSortedLevelPrefabs = [], editorRandomLevelPrefabs = [];

    /// <summary>The orders of levels that count in play.</summary>
    public List<Template<Level>?> sortedLevelPrefabs = [], randomLevelPrefabs = [];

    /// <summary>Takes over the orders. Call it when all lists are filled. Two levels of one name are an error.</summary>
    public void OnEnable()
    {
        var names = new HashSet<string>();
        foreach (var level in allLevelPrefabs)
            if (!names.Add(level.Name)) throw new ArgumentException($"There are two levels called {level.Name}.");
        sortedLevelPrefabs = [.. editorSortedLevelPrefabs];
        randomLevelPrefabs = [.. editorRandomLevelPrefabs];
    }
}
