namespace _Game.Scripts;

/// <summary>
/// Remembers which goals the player has reached, and reports each business that is finished once for an installation.
/// Features tell it, some of them again and again. Lives in the managers scene.
/// </summary>
public sealed class GameEndController : Singleton<GameEndController>, ISaveData
{
    const string Key = "game_end_controller", LaundryEndKey = "is_laundry_end", ShoeEndKey = "is_shoe_end", CarpetEndKey = "is_carpet_end",
        GameEndKey = "is_game_end";

    LevelEndData _levelEndData = new();

    static GameEndController() => Statics.OnReset(() => OnLevelEndReached = null);

    /// <summary>Raised when a goal is reached, or when somebody has found again that it is.</summary>
    public static event Action<LevelEndTypes>? OnLevelEndReached;

    public string DataKey => Key;

    public bool IsLaundryEnd => _levelEndData is
    {
        isLaundryBuildingsCompleted: true, isLaundryUpgradesCompleted: true, isLaundryDirtyMaxWorkerBought: true,
        isLaundryCleanMaxWorkerBought: true, isLaundryWorkerUpgradesCompleted: true,
    };

    public bool IsShoeEnd => _levelEndData is { isShoeBuildingsCompleted: true, isShoeMaxWorkerBought: true, isShoeWorkerUpgradesCompleted: true };

    public bool IsCarpetEnd => IsCarpetEndWithoutBuildings && _levelEndData.isCarpetBuildingsCompleted;

    public bool IsCarpetEndWithoutBuildings => _levelEndData is
    {
        isCarpetUpgradesCompleted: true, isCarpetMaxWorkerBought: true, isCarpetWorkerUpgradesCompleted: true,
    };

    public bool IsGameEnd => IsLaundryEnd && IsShoeEnd && IsCarpetEnd;

    public void SetComplete(LevelEndTypes type)
    {
        bool isNew = !_levelEndData[type];
        _levelEndData[type] = true;
        Report(LaundryEndKey, IsLaundryEnd, "laundry");
        Report(ShoeEndKey, IsShoeEnd, "shoe");
        Report(CarpetEndKey, IsCarpetEnd, "carpet");
        Report(GameEndKey, IsGameEnd, "global");
        if (isNew) SaveData();
        OnLevelEndReached.Raise(type);
    }

    public void LoadData() => _levelEndData = SaveStore.LoadSafely(Key, Key, new LevelEndData());

    public void SaveData() => SavedRecords.Save(Key, _levelEndData);

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadData();
    }

    static void Report(string key, bool isEnd, string venue)
    {
        if (!isEnd || Preferences.Has(key)) return;
        Preferences.SetInt(key, 1);
        Preferences.Flush();
        AnalyticsManager.Instance.SendGameEndEvent(venue);
    }
}
