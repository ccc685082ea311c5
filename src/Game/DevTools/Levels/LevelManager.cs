using LevelManagement;
using PlovikStudio.Managers;
using PlovikStudio.Utilities;
using PlovikStudio.Utilities.Extensions;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// Shows one level after the other and remembers the one that was reached. Belongs into scenes that are made of levels; the businesses do
/// without it.
/// </summary>
public sealed class LevelManager : Singleton<LevelManager>, ISaveData
{
    public LevelData levelData = new();

    LevelSettings _levelSettings = null!;
    Template<Level>? _template;

    public Level? CurrentLevel { get; private set; }

    public string DataKey => "LevelData";

    public void SaveData() => SaveStore.SaveSafely(DataKey, DataKey, levelData);

    public void LoadData() => levelData = SaveStore.LoadSafely(DataKey, DataKey, levelData);

    /// <summary>Beyond the sorted levels it is a random one, but not the same again if there is another.</summary>
    public void LoadLevel(int levelIndex)
    {
        var sorted = _levelSettings.sortedLevelPrefabs;
        levelData.isLevelRandomly = levelIndex >= sorted.Count;
        _template = levelData.isLevelRandomly ? Draw() : sorted[levelIndex];
        if (CurrentLevel) Scenes.DestroyNow(CurrentLevel.Object);
        InputManager.Instance.OnLevelLoad();
        CurrentLevel = _template.Create();
        levelData.currentLevelIndex = levelIndex;
        SaveData();
    }

    public void LoadNextLevel()
    {
        levelData.displayLevelIndex++;
        LoadLevel(levelData.currentLevelIndex + 1);
    }

    public void RestartCurrentLevel()
    {
        StopAllRoutines();
        LoadLevel(levelData.currentLevelIndex);
    }

    protected override void OnStart()
    {
        _levelSettings = LevelSettings.Current!;
        LoadData();
        LoadLevel(levelData.currentLevelIndex);
    }

    Template<Level> Draw()
    {
        var levels = _levelSettings.randomLevelPrefabs.Count > 0 ? _levelSettings.randomLevelPrefabs : _levelSettings.allLevelPrefabs;
        return levels.Count > 1 && _template is not null ? levels.RandomElement(_template) : levels.RandomElement();
    }
}
