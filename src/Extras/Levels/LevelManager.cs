using LevelManagement;
using Quenvar.DevTools;

namespace _Game.Scripts;

/// <summary>
/// Shows one level after the other, says how each goes on and remembers the one that was reached. Belongs into scenes that are made of
/// levels; the businesses do without it.
/// </summary>
public sealed class LevelManager : Singleton<LevelManager>, ISaveData, IHasLevels
{
    public LevelData levelData = new();

    LevelSettings _levelSettings = null!;
    Template<Level>? _template;

    public Level? CurrentLevel { get; private set; }

    public int CurrentLevelIndex => levelData.currentLevelIndex;

    /// <summary>The present level's number as the player sees it.</summary>
    public int DisplayLevelIndex => levelData.displayLevelIndex;

    public bool IsLevelRandomly => levelData.isLevelRandomly;

    public IEnumerable<string> LevelNames => _levelSettings.allLevelPrefabs.Select(static level => level.Name);

    public string DataKey => "LevelData";

    public void SaveData() => SaveStore.SaveSafely(DataKey, DataKey, levelData);

    public void LoadData() => levelData = SaveStore.LoadSafely(DataKey, DataKey, levelData);

    /// <summary>Replaces the present level. Beyond the sorted ones comes a random one, but not the same again if there is another.</summary>
    public void LoadLevel(int levelIndex)
    {
        var sorted = _levelSettings.sortedLevelPrefabs;
        levelData.isLevelRandomly = levelIndex >= sorted.Count;
        var chosen = levelData.isLevelRandomly ? DrawRandomLevel() : sorted[levelIndex];
        _template = chosen ?? _levelSettings.allLevelPrefabs.RandomElement();
        if (CurrentLevel) Scenes.DestroyNow(CurrentLevel.Object);
        InputManager.Instance.OnLevelLoad();
        CurrentLevel = _template.Create();
        levelData.currentLevelIndex = levelIndex;
        SaveData();
    }

    public void LoadNextLevel()
    {
        levelData.currentLevelIndex++;
        levelData.displayLevelIndex++;
        SaveData();
        LoadLevel(levelData.currentLevelIndex);
    }

    public void RestartCurrentLevel()
    {
        StopAllRoutines();
        LoadLevel(levelData.currentLevelIndex);
    }

    public void StartCurrentLevelBeforeSuccess()
    {
        if (!CurrentLevel || !CurrentLevel.hasLevelBeforeSuccess || CurrentLevel.state == Level.State.BeforeSuccess) return;
        CurrentLevel.state = Level.State.BeforeSuccess;
        CurrentLevel.levelEvents.onLevelBeforeSuccess.Raise();
    }

    public void StartCurrentLevelBeforeFail()
    {
        if (!CurrentLevel || !CurrentLevel.hasLevelBeforeFail || CurrentLevel.state == Level.State.BeforeFail) return;
        CurrentLevel.state = Level.State.BeforeFail;
        CurrentLevel.levelEvents.onLevelBeforeFail.Raise();
    }

    public void SuccessCurrentLevel()
    {
        if (!CurrentLevel || CurrentLevel.state == Level.State.Succeed) return;
        var events = CurrentLevel.levelEvents;
        CurrentLevel.state = Level.State.Succeed;
        events.onLevelSuccess.Raise();
        events.onLevelFinished.Raise();
    }

    public void FailCurrentLevel()
    {
        if (!CurrentLevel || CurrentLevel.state == Level.State.Failed) return;
        var events = CurrentLevel.levelEvents;
        CurrentLevel.state = Level.State.Failed;
        events.onLevelFail.Raise();
        events.onLevelFinished.Raise();
    }

    /// <summary>A routine that ends the present level after some seconds of game time, unless another has taken its place by then.</summary>
    public IEnumerator FinishLevelAfter(float delay, Level.State newState)
    {
        var level = CurrentLevel;
        yield return Wait.Seconds(delay);
        if (!level) yield break;
        level.state = newState;
        if (newState == Level.State.Succeed) level.levelEvents.onLevelSuccess.Raise();
        else if (newState == Level.State.Failed) level.levelEvents.onLevelFail.Raise();
    }

    protected override void OnStart()
    {
        _levelSettings = LevelSettings.Current!;
        LoadData();
        LoadLevel(levelData.currentLevelIndex);
    }

    Template<Level>? DrawRandomLevel()
    {
        var levels = _levelSettings.randomLevelPrefabs;
        if (levels.Count == 0) levels = [.. _levelSettings.allLevelPrefabs];
        bool hasOther = CurrentLevel && levels.Exists(level => level != _template);
        return hasOther ? levels.RandomElement(excluded: _template) : levels.RandomElement();
    }
}
