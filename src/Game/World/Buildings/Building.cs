using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Data;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.Managers;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>
/// Whatever is bought by standing in a zone: machines, rooms, desks. Starts locked, is offered once the buildings before it are bought,
/// opens its objects when paid and may then climb levels. Its zone calls it; it has no hook that runs every frame.
/// </summary>
public partial class Building : Component, IDropZoneBuilding, ISaveData
{
    const float SaveDelay = 5;

    /// <summary>Flags of a building without a record; afterwards they mirror it.</summary>
    public bool isAvailable, isUnlocked;

    public BuildingItem buildingItem = null!;

    /// <summary>Where it is bought; none for what is there from the start.</summary>
    public DropZone? dropZone;

    /// <summary>Where somebody may work once it is bought.</summary>
    public Zone? waitZone;

    /// <summary>It only works while somebody stands ready in <see cref="waitZone"/>.</summary>
    public bool hasMandatoryWaitZone;

    public BuildingUpgradePopup? buildingUpgradePopup;

    /// <summary>Shows the next building when this one offers it.</summary>
    public BuildingFeedbacks? buildingFeedbacks;

    /// <summary>Offered when this one is bought. Only the last one gets the camera.</summary>
    public List<Building> nextBuildings = [];

    /// <summary>All must be bought before this one is offered.</summary>
    public List<Building> requireBuildings = [];

    /// <summary>The first of them follows this one's offer, if the configuration asks for an order.</summary>
    public List<Building> nextAvailableBuildings = [];

    public BuildingPersistData persistData = new();

    /// <summary>One for all buildings, as each save writes the records of all.</summary>
    static DelayedSave s_save = PrepareSave();

    BaseOpener? _opener;
    bool _hasInited;

    static Building() => Statics.OnReset(() => s_save = PrepareSave());

    public enum State { UnderConstruction, Idle, Started, Working, Finished, Stuck }

    public State CurrentState { get; protected set; }

    /// <summary>Raised on every unlock.</summary>
    public WiredEvent onUnlocked { get; } = new();

    public WiredEvent onSetAvailable { get; } = new();

    public string DataKey { get; private set; } = "";

    public string BuildingKey
    {
        get
        {
            if (DataKey == "") DataKey = Find<IUniqueKeyContainer>()!.UniqueID;
            return DataKey;
        }
    }

    public bool IsUnlocked => persistData.unlocked;
    public bool IsAvailable => persistData.available;
    public WiredEvent OnUnlocked => onUnlocked;
    public SceneObject LockedTransform => dropZone ? dropZone.Object : Object;

    /// <summary>Somebody stands ready where this building is worked at.</summary>
    public bool IsMantadoryWaitZoneFilled => waitZone && waitZone.IsReady;

    public void InvokeBuildingUnlocked() => BuildingEvents.onBuildingUnlocked.Raise(this);

    /// <summary>Loads the record and shows what it says. Others may need it before this building's own creation; it runs once.</summary>
    public virtual void Init()
    {
        if (_hasInited) return;
        _hasInited = true;
        _opener = Find<BaseOpener>();
        LoadData();
        LoadRemoteConfig();
        if (dropZone) dropZone.SetBuildingData(persistData);
        SetInitialObjectStates();
        SetInitialZoneStates();
        foreach (var part in Object.FindAllInChildren<IInitializedByBuilding>()) part.BuildingLoaded(this);
    }

    public void LoadData()
    {
        if (IdleInventory.persistentBuildings.TryGetValue(BuildingKey, out var record))
        {
            record.IdleItem = buildingItem;
            record.cost.currency = buildingItem.cost.currency;
        }
        else
        {
            IdleInventory.persistentBuildings[BuildingKey] = record = new(isAvailable, isUnlocked, buildingItem);
            SaveData();
        }
        persistData = record;
        isAvailable = record.available;
        isUnlocked = record.unlocked;
        CurrentState = isUnlocked ? State.Idle : State.UnderConstruction;
    }

    /// <summary>Saves soon, whatever becomes of the building; while a scene is being left, at once.</summary>
    public void SaveData()
    {
        s_save.Request();
        if (SceneManager.Instance && SceneManager.Instance.isSceneChanging) s_save.RunNow();
    }

    /// <summary>Locks the record again.</summary>
    public void ErasePersistData()
    {
        persistData.unlocked = false;
        Save();
    }

    /// <summary>Buys the next level, if there is one and it can be paid.</summary>
    public void UpgradeLevel(Action? complete = null)
    {
        if (persistData.NextUpgrade is not { } next) return;
        var currency = next.cost.currency ?? buildingItem.cost.currency!;
        if (!IdleInventory.CanBuy(currency, next.cost.amount)) return;
        next.cost.paidAmount = IdleInventory.SpendMoney(next.cost.amount, currency);
        persistData.UpgradeLevel(this, GameManager.configs.machineCapacityMultiplier);
        UpdateZones(TweenObjects);
        SaveData();
        complete?.Invoke();
        BuildingReports.Send(this, "produceduration", next.cost.costType, Math.Max(1, persistData.currentLevel));
    }

    /// <summary>Any building has climbed a level. Connected by the scene.</summary>
    public virtual void OnBuildingLevelUpgrade(object? building) { }

    protected override void OnCreate()
    {
        Init();
        if (!persistData.unlocked) return;
        foreach (var next in nextBuildings)
        {
            next.Init();
            if (!next.persistData.available && next.CheckRequirements(returnValue: true)) next.SetAvailable();
        }
    }

    protected override void OnEnable()
    {
        if (dropZone) dropZone.building = this;
        onUnlocked.Add(CountForQuests);
        if (_opener) _opener.onFinishOpenings.Add(OnFinishOpenings);
        // It may have been offered while it was switched off.
        SetInitialZoneStates();
        var waiting = _onEnabled;
        _onEnabled = null;
        waiting?.Invoke();
    }

    protected override void OnDisable()
    {
        if (dropZone) dropZone.building = null;
        onUnlocked.Remove(CountForQuests);
        if (_opener) _opener.onFinishOpenings.Remove(OnFinishOpenings);
    }

    void CountForQuests()
    {
        if (QuestTracker.Instance) QuestTracker.Instance.UpdateQuest(QuestType.OpenBuilding, 1, buildingItem.id, "");
    }

    static DelayedSave PrepareSave() => new(Save, SaveDelay, realTime: true);

    static void Save()
    {
        try
        {
            IdleInventory.Instance.CacheBuildingPersistData();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Saving buildings");
        }
    }
}
