namespace _Game.Scripts;

/// <summary>How far a business is open to the player.</summary>
/// <param name="MapScene">The scene of the business.</param>
/// <param name="BuildingID">Key of the building whose unlock opens the business.</param>
public sealed record MapProgression(SceneType MapScene, string BuildingID)
{
    public bool IsUnlocked { get; set; }
    public bool IsAvailable { get; set; }
}

/// <summary>
/// Remembers which businesses the player has opened, also for scenes in which their buildings don't stand.
/// Owned by the game manager, which initialises it once the activity store is there; hears of unlocked buildings from then on.
/// </summary>
public sealed class MapProgressionHandler
{
    /// <summary>All businesses, with what is open from the start. No two may share a scene or a building.</summary>
    public List<MapProgression> mapProgressions = [];

    /// <summary>Begins the names of the two entries in the activity store that keep this.</summary>
    public string uniqueID = "map_progression";

    Dictionary<string, SceneType> _scenesByBuilding = [];

    /// <summary>Raised when the player has opened a business.</summary>
    public event Action? OnMapProgressionChanged;

    public string UniqueID => uniqueID;
    public Dictionary<SceneType, MapProgression> MapProgressionDictionary { get; private set; } = [];

    SavedValue<Dictionary<string, bool>> SavedUnlocked => new(uniqueID + "_unlocked", []);
    SavedValue<Dictionary<string, bool>> SavedAvailable => new(uniqueID + "_availability", []);

    public void Initialize()
    {
        try
        {
            _scenesByBuilding = mapProgressions.ToDictionary(business => business.BuildingID, business => business.MapScene);
            MapProgressionDictionary = mapProgressions.ToDictionary(business => business.MapScene);
            Load();
            BuildingEvents.onBuildingUnlocked += OnBuildingUnlocked;
        }
        catch (ArgumentException failure)
        {
            Log.Exception(failure, "Reading which businesses are open");
        }
    }

    void Load()
    {
        var unlocked = SavedUnlocked.Load();
        var available = SavedAvailable.Load();
        foreach (var business in mapProgressions)
        {
            business.IsUnlocked = unlocked.GetValueOrDefault(business.BuildingID, business.IsUnlocked);
            business.IsAvailable = available.GetValueOrDefault(business.BuildingID, business.IsAvailable);
        }
    }

    void OnBuildingUnlocked(IBuilding building)
    {
        if (!building.IsUnlocked || !_scenesByBuilding.TryGetValue(building.BuildingKey, out var scene)) return;
        MapProgressionDictionary[scene].IsUnlocked = true;
        OnMapProgressionChanged.Raise();
        SavedUnlocked.Save(mapProgressions.ToDictionary(business => business.BuildingID, business => business.IsUnlocked));
        SavedAvailable.SaveWithWallet(mapProgressions.ToDictionary(business => business.BuildingID, business => business.IsAvailable));
    }
}
