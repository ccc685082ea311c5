using PlovikStudio.ArcadeIdleSystem.Data;
using PlovikStudio.ArcadeIdleSystem.Utils;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>
/// Whatever is bought by standing in a zone: machines, rooms, desks. Starts locked, is offered once the buildings before it are bought,
/// opens its objects when paid and may then climb levels. Its zone calls it; it has no hook that runs every frame.
/// </summary>
public class Building : Component, IDropZoneBuilding, ISaveData
{
    public enum State { UnderConstruction, Idle, Started, Working, Finished, Stuck }

    /// <summary>State of a building that has no record; with a record they mirror it.</summary>
    public bool isAvailable, isUnlocked;

    public BuildingItem buildingItem = null!;

    /// <summary>The zone where the building is bought; none if it is there from the start.</summary>
    public DropZone? dropZone;

    /// <summary>The zone where somebody may work once the building is bought.</summary>
    public Zone? waitZone;

    /// <summary>The building only works while somebody stands ready in <see cref="waitZone"/>.</summary>
    public bool hasMandatoryWaitZone;

    /// <summary>Seconds in which the whole price drains from the wallet.</summary>
    public float spendDuration = 1;

    public bool hasCustomSpendDuration;
    public float customSpendDuration = 2;

    /// <summary>Where the player is put when he has bought the building, so that nothing opens around him.</summary>
    public SceneObject? moveCharacterOnUnlock;

    public BuildingUpgradePopup? buildingUpgradePopup;

    public CameraHandler cameras = null!;

    /// <summary>Lets the camera look at what this building offers next.</summary>
    public BuildingFeedbacks? buildingFeedbacks;

    /// <summary>Buildings that are offered when this one is bought. Only the last one gets the camera.</summary>
    public List<Building> nextBuildings = [];

    /// <summary>Buildings that must all be bought before this one is offered.</summary>
    public List<Building> requireBuildings = [];

    /// <summary>Buildings that may follow this one's offer, if the configuration asks for an order: the first of them does.</summary>
    public List<Building> nextAvailableBuildings = [];

    public List<BuildingObjects> buildingObjects = [];

    /// <summary>What the building shows at each level; the last entry also serves all levels beyond.</summary>
    public List<BuildingLevelUpgradeObjects> levelUpgradeObjects = [];

    public OpenerMethod openerMethod = OpenerMethod.ScaleUpDown;

    /// <summary>Switches the building's objects at once instead of animating them.</summary>
    public bool ByPassOpeningAnim;

    /// <summary>Dust for the opening that ends in a leap.</summary>
    public ParticleEmitter? dirtyPoofParticle;

    public BuildingPersistData persistData = new();

    readonly BuildingPayment _payment;
    readonly BuildingOffer _offer;
    BuildingDisplay _display = null!;
    bool _isInitialised, _isJustUnlocked;

    public Building()
    {
        _payment = new(this);
        _offer = new(this);
    }

    public State CurrentState { get; protected set; }

    /// <summary>Raised each time the building is unlocked.</summary>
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

    public BuildingLevelUpgradeObjects CurrentLevelUpgradeObjects =>
        levelUpgradeObjects[Math.Min(persistData.currentLevel, levelUpgradeObjects.Count - 1)];

    /// <summary>Whether somebody stands ready where this building is worked at.</summary>
    public bool IsMantadoryWaitZoneFilled => waitZone && waitZone.IsReady;

    public void InvokeBuildingUnlocked() => BuildingEvents.AnnounceUnlocked(this);

    /// <summary>Loads the building's record and shows what it says. Runs once: others may need that before the building's own creation.</summary>
    public virtual void Init()
    {
        if (_isInitialised) return;
        _isInitialised = true;
        _display = new(this);
        LoadData();
        LoadRemoteConfig();
        if (dropZone) dropZone.SetBuildingData(persistData);
        _display.ShowAtOnce();
        foreach (var part in Object.FindAllInChildren<IInitializedByBuilding>()) part.BuildingLoaded(this);
    }

    public void LoadData()
    {
        if (IdleInventory.persistentBuildings.TryGetValue(BuildingKey, out var record)) record.Link(buildingItem);
        else
        {
            record = new(isAvailable, isUnlocked, buildingItem);
            IdleInventory.persistentBuildings[BuildingKey] = record;
            SaveData();
        }
        persistData = record;
        isAvailable = record.available;
        isUnlocked = record.unlocked;
        CurrentState = isUnlocked ? State.Idle : State.UnderConstruction;
    }

    /// <summary>Takes over the building's price and levels from the configuration.</summary>
    public virtual void LoadRemoteConfig()
    {
        spendDuration = LaundryRemoteConfig.Current.dropZoneSpendDuration;
        BuildingConfiguration.Apply(persistData, buildingItem);
    }

    /// <summary>Saves the building soon, whatever becomes of it; while a scene is being left, at once.</summary>
    public void SaveData()
    {
        IdleInventory.Instance.SaveBuildings(atOnce: SceneManager.Instance && SceneManager.Instance.isSceneChanging);
    }

    /// <summary>Locks the building's record again.</summary>
    public void ErasePersistData()
    {
        persistData.unlocked = false;
        IdleInventory.Instance.SaveBuildings(atOnce: true);
    }

    /// <summary>Offers the building if all that it requires is bought, unless only asked whether that is so.</summary>
    public bool CheckRequirements(bool isOnlyAsked)
    {
        try
        {
            if (!_offer.MeetsRequirements) return false;
            if (!isOnlyAsked && !persistData.available && requireBuildings.Count > 0) MakeAvailable(isLastInList: true, buildingFeedbacks);
            return true;
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Checking what {this} requires");
            return false;
        }
    }

    /// <summary>Offers the buildings that follow this one, as far as all that they require is bought.</summary>
    public void CheckNextBuildings()
    {
        for (int i = 0; i < nextBuildings.Count; i++)
        {
            var next = nextBuildings[i];
            if (next.CheckRequirements(isOnlyAsked: true) && !next.persistData.available)
                next.MakeAvailable(isLastInList: i == nextBuildings.Count - 1, buildingFeedbacks);
        }
    }

    /// <summary>Offers the building, the last of several with a look of the camera.</summary>
    public void MakeAvailable(bool isLastInList, BuildingFeedbacks? feedbacks)
    {
        if (isLastInList && feedbacks && Object.IsActiveInScene) _offer.Show(feedbacks);
        else SetAvailable();
    }

    public void MakeAvailable()
    {
        SetAvailable();
        SoundManager.Instance.PlaySound(SoundType.MakeAvailable);
    }

    public void MakeBuildingAvailableWithCamera()
    {
        Init();
        persistData.available = true;
        SaveData();
        _offer.OfferInTutorial();
    }

    /// <summary>Opens the zone where the building is bought, if all that it requires is there.</summary>
    public void SetAvailable()
    {
        if (!CheckRequirements(isOnlyAsked: true)) return;
        _offer.OfferNextInOrder();
        persistData.available = true;
        isAvailable = true;
        if (dropZone) dropZone.ToggleGroups(_display.ShowSeconds);
        UpdateZones();
        SaveData();
        onSetAvailable.Raise();
    }

    /// <summary>Starts the payment when somebody has stood in the zone long enough. Called by the zone.</summary>
    public void DropZoneHandle(DropZone zone) => _payment.Begin(zone);

    /// <summary>Takes money for as long as somebody stands still in the zone and has some.</summary>
    public IEnumerator SpendMoney(DropZone zone) => _payment.Spend(zone);

    /// <summary>Unlocks the building without a price, and saves that.</summary>
    public void UnlockBuildingWithSave()
    {
        Object.Active = true;
        SetUnlocked();
        InvokeBuildingUnlocked();
        if (dropZone)
        {
            if (dropZone.zoneUI.contentGroup) dropZone.zoneUI.contentGroup.Active = false;
            if (dropZone.zoneUI.lockGroup) dropZone.zoneUI.lockGroup.Active = false;
        }
        UpdateZones(OpenUnlocked);
        SaveData();
    }

    /// <summary>Unlocks the building without telling others or saving.</summary>
    public void UnlockBuilding()
    {
        SetUnlocked();
        TweenObjects();
        UpdateZones();
    }

    /// <summary>Tells the attribution service that a building was unlocked.</summary>
    public void OnUnlock(int id) => BuildingReports.SendAttribution(id);

    /// <summary>Lets all objects of the building appear or go as its record asks for.</summary>
    public virtual void TweenObjects() => _display.TweenObjects();

    /// <summary>
    /// Lets the building's zones follow its record, and then does what comes next. A switched-off building waits with it until it is on again.
    /// </summary>
    public void UpdateZones(Action? onComplete = null) => _display.UpdateZones(onComplete);

    /// <summary>Buys the building's next level, if there is one and it can be paid.</summary>
    public void UpgradeLevel(Action? complete = null)
    {
        if (persistData.NextUpgrade is not { } next) return;
        var currency = next.cost.currency ?? buildingItem.cost.currency!;
        if (!IdleInventory.CanBuy(currency, next.cost.amount)) return;
        next.cost.paidAmount = IdleInventory.SpendMoney(next.cost.amount, currency);
        persistData.UpgradeLevel(this, LaundryRemoteConfig.Current.machineCapacityMultiplier);
        UpdateZones(TweenObjects);
        SaveData();
        complete?.Invoke();
        BusinessPurchases.Announce(next.cost.amount, Object);
        BuildingReports.Send(this, "produceduration", next.cost.costType, Math.Max(1, persistData.currentLevel));
    }

    /// <summary>Called when any building has climbed a level. Connected by the scene.</summary>
    public virtual void OnBuildingLevelUpgrade(object? building) { }

    /// <summary>Unlocks the building once the player has paid its whole price.</summary>
    internal void UnlockByPlayer()
    {
        SetUnlocked();
        InvokeBuildingUnlocked();
        BusinessPurchases.Announce(persistData.cost.amount, Object);
        if (moveCharacterOnUnlock) SceneController.Instance.PlayerBrain.DoAction(PlayerBrain.Action.Lock, target: moveCharacterOnUnlock);
        UpdateZones(OpenUnlocked);
    }

    protected override void OnCreate()
    {
        Init();
        if (!persistData.unlocked) return;
        foreach (var next in nextBuildings)
        {
            next.Init();
            if (!next.persistData.available && next.CheckRequirements(isOnlyAsked: true)) next.SetAvailable();
        }
    }

    protected override void OnEnable()
    {
        if (dropZone) dropZone.building = this;
        onUnlocked.Add(TellQuests);
        _display.OnFinishOpenings?.Add(OnFinishOpenings);
        _display.OnEnabled();
    }

    protected override void OnDisable()
    {
        if (dropZone) dropZone.building = null;
        onUnlocked.Remove(TellQuests);
        _display.OnFinishOpenings?.Remove(OnFinishOpenings);
    }

    void SetUnlocked()
    {
        Init();
        persistData.unlocked = true;
        isUnlocked = true;
        _isJustUnlocked = true;
        CurrentState = State.Idle;
        onUnlocked.Raise();
    }

    void OpenUnlocked()
    {
        TweenObjects();
        CheckNextBuildings();
    }

    void OnFinishOpenings()
    {
        if (!_isJustUnlocked) return;
        _isJustUnlocked = false;
        IdleInventory.OnBuildingUnlock(this);
        BuildingReports.Send(this, "unlock", persistData.cost.costType, level: null, buildingItem.reportsRevenue);
    }

    void TellQuests() => PlayerDeeds.Tell(QuestType.OpenBuilding, buildingItem.id);
}
