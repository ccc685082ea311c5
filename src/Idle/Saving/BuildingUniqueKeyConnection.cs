using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>Pairs the ids by which buildings are named with the keys under which they are saved. The first pair of an id or key counts.</summary>
public sealed class BuildingUniqueKeyConnection
{
    public readonly record struct Connection(string buildingID, string uniqueKey);

    readonly Dictionary<string, string> _buildingIDToUniqueKey = [], _uniqueKeyToBuildingID = [];

    public List<Connection> Connections { get; init; } = [];

    /// <summary>Pairs ids and keys. Lookups by either find nothing before this.</summary>
    public void Resolve()
    {
        _buildingIDToUniqueKey.Clear();
        _uniqueKeyToBuildingID.Clear();
        foreach (var (id, key) in Connections)
        {
            _buildingIDToUniqueKey.TryAdd(id, key);
            _uniqueKeyToBuildingID.TryAdd(key, id);
        }
    }

    public bool TryGettingUniqueKey(string buildingID, [NotNullWhen(true)] out string? uniqueKey) =>
        _buildingIDToUniqueKey.TryGetValue(buildingID, out uniqueKey);

    public bool TryGettingBuildingID(string uniqueKey, [NotNullWhen(true)] out string? buildingID) =>
        _uniqueKeyToBuildingID.TryGetValue(uniqueKey, out buildingID);

    public bool HasAlreadyConnection(string buildingID, out Connection connection)
    {
        int index = Connections.FindIndex(pair => pair.buildingID == buildingID);
        connection = index >= 0 ? Connections[index] : default;
        return index >= 0;
    }

    /// <summary>Whether a building of any scene is bought; one without a record of its own answers from what was noted at its unlocking.</summary>
    public static bool IsBuildingUnlocked(string buildingID)
    {
        string key = buildingID;
        if (IdleInventory.Instance.buildingUniqueKeyConnection.TryGettingUniqueKey(buildingID, out var uniqueKey))
        {
            if (IdleInventory.persistentBuildings.TryGetValue(uniqueKey, out var record)) return record.unlocked;
            key = uniqueKey;
        }
        return UnlockedFlagOf(key).Load();
    }

    /// <summary>Remembers the purchase of a building for scenes where it has no record.</summary>
    public static SavedValue<bool> UnlockedFlagOf(string buildingKey) => new($"building_{buildingKey}_unlocked", false);
}
