/*
 * Brings the saved wallet and building records into memory, fits them to the current definitions
 * and writes them back. At creation LoadData reads the state and Match links it, then
 * LoadBuildings fills persistentBuildings; remote prices and levels are taken over once the
 * configuration reports ready. Changes only ask for a delayed save, which ends in WriteAll, while
 * CacheBuildingPersistData writes at once. The wallet and the buildings are kept under separate
 * file names.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Data;
using PlovikStudio.Managers;
using PlovikStudio.RemoteConfigs;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Configs;

// Loading, matching what was saved with what there is today, and saving.
public sealed partial class IdleInventory
{
    const float SaveDelay = 5;

    /// <summary>Records of buildings by unique key. They outlive their scenes.</summary>
    public static readonly Dictionary<string, BuildingPersistData> persistentBuildings = [];

    public BuildingUniqueKeyConnection buildingUniqueKeyConnection = null!;

    readonly DelayedSave _save;

    /// <summary>
    /// Set here and not at the field, because a field initializer can't refer to the instance
    /// method WriteAll.
    /// </summary>
    public IdleInventory() => _save = new(WriteAll, SaveDelay, realTime: true);

    public static event Action<IBuilding>? onBuildingUnlock;

    public string DataKey => IdleFiles.Inventory;

    public static void OnBuildingLevelUpgrade(IBuilding building) => Instance.events.onBuildingLevelUpgrade.Raise(building);

    /// <summary>Called by a building when its opening has finished.</summary>
    public static void OnBuildingUnlock(IBuilding building)
    {
        Instance.events.onBuildingUnlock.Raise(building);
        onBuildingUnlock.Raise(building);
    }

    public void SaveData() => _save.Request();

    public void LoadData()
    {
        SaveStore.KeepInMemory(DataKey);
        state = SaveStore.LoadSafely(DataKey, DataKey, state);
        // Must follow the load: the state may be a new object by now, and its records still need
        // their links to the definitions.
        Match();
    }

    /// <summary>Writes the records of all buildings now, and the wallet if it has changed. Failures reach the caller.</summary>
    public void CacheBuildingPersistData()
    {
        // RunNow goes through WriteAll, which writes the buildings too, so they are written once
        // either way.
        if (_save.IsPending) _save.RunNow();
        else WriteBuildings();
    }

    /// <summary>Buildings go first: dying in between may give money back, but never takes a purchase away.</summary>
    void WriteAll()
    {
        try
        {
            WriteBuildings();
            var file = SaveStore.KeepInMemory(DataKey);
            file.Save(DataKey, state);
            file.Write();
        }
        catch
        {
            // Asks for another save before passing the error on, so the changes are not left
            // without a pending write.
            SaveData();
            throw;
        }
    }

    static void WriteBuildings()
    {
        var file = SaveStore.KeepInMemory(IdleFiles.Buildings);
        foreach (var (key, record) in persistentBuildings) file.Save(key, record);
        file.Write();
    }

    void LoadBuildings()
    {
        buildingUniqueKeyConnection.Resolve();
        var file = SaveStore.KeepInMemory(IdleFiles.Buildings);
        foreach (var connection in buildingUniqueKeyConnection.Connections)
        {
            // Keys without a saved record, or whose record loads as null, get no entry in
            // persistentBuildings.
            if (!file.Has(connection.uniqueKey)) continue;
            if (SaveStore.LoadSafely<BuildingPersistData?>(connection.uniqueKey, IdleFiles.Buildings, null) is { } record)
                persistentBuildings[connection.uniqueKey] = record;
        }
    }

    /// <summary>Links the state with the definitions and adds what a new or older one lacks.</summary>
    void Match()
    {
        // Saved amounts are keyed by id, while CanBuy and Deduct look up by the currency itself. A
        // currency that the save lacks starts with 0.
        foreach (var currency in idleReferences.currencies) state.Add(currency, state.currencies.GetValueOrDefault(currency.id));
        foreach (var kind in idleReferences.characters)
        {
            if (state.characters.TryGetValue(kind.id, out var record)) record.Link(kind);
            else state.characters.Add(kind.id, new(kind));
        }
        // The total is counted afresh from the shop entries instead of taken from the save: counts
        // of 2, 0 and 3 give 5.
        state.BoughtWorkersCount = 0;
        foreach (var entry in idleReferences.workerShopItems)
        {
            if (!state.characterShopItems.TryGetValue(entry.item.id, out var record)) state.characterShopItems[entry.item.id] = record = new();
            record.Data = GetCharacterData(entry.item);
            entry.boughtCount = record.count;
            state.BoughtWorkersCount += record.count;
        }
    }

    void OnRemoteConfigReady(bool isReady, string? error)
    {
        // Listens for one answer only, even when that answer is a failure.
        LaundryRemoteConfig.OnRemoteConfigReady -= OnRemoteConfigReady;
        if (isReady) LoadRemoteConfig();
    }

    /// <summary>Takes over the prices and levels of the configuration.</summary>
    public void LoadRemoteConfig()
    {
        if (MatchWithRemoteData()) SaveData();
    }

    /// <summary>True when a worker kind got its prices.</summary>
    bool MatchWithRemoteData()
    {
        var remote = GameManager.configs.characters;
        bool hasPrices = false;
        foreach (var entry in idleReferences.workerShopItems)
        {
            if (remote.TryGetPropertyLevels(entry.item.id, IdleRemotePropertyType.Hire, out var levels))
            {
                (entry.totalCount, entry.levels) = (levels.Count, levels);
                hasPrices = true;
            }
            // One above the limit is let through, more is set back to the limit: with a totalCount
            // of 4, a count of 5 stays and 6 becomes 4. Entries without remote prices are checked
            // too.
            if (entry.boughtCount <= entry.totalCount + 1) continue;
            entry.boughtCount = state.characterShopItems[entry.item.id].count = entry.totalCount;
            if (AnalyticsManager.Instance) AnalyticsManager.Instance.SendBugFixEvent($"{entry.item.id}_count");
        }
        foreach (var kind in idleReferences.characters)
        {
            // Relies on Match having made a record for each kind; the indexer would throw without
            // one.
            var record = state.characters[kind.id];
            if (remote.TryGetValue(kind.id, out var properties))
                foreach (var (property, levels) in properties)
                    if (property != IdleRemotePropertyType.Hire) record.TakeRemoteLevels(property.ToCharacterLevelUpgradeType(), levels);
            // Mutual kinds share their levels, but each gets a new object and not a reference to
            // this record's own.
            foreach (var other in kind.mutualItems) state.characters[other.id].upgrades = new(record.upgrades);
        }
        return hasPrices;
    }
}
