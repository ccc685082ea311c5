using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Stands on the top object of a level.</summary>
public sealed class Level : Component;

/// <summary>The levels there are: first the sorted ones in their order, then any of the random ones, or of all where none are listed.</summary>
public sealed class LevelSettings : PlovikStudio.Settings.BaseSettings<LevelSettings>
{
    public List<Template<Level>> allLevelPrefabs = [], sortedLevelPrefabs = [], randomLevelPrefabs = [];
}
