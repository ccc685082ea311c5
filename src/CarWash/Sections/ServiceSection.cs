using _Game.Scripts.BuildingSystem;

namespace _Game.Scripts.CarWashSystems.Sections.Abstracts;

/// <summary>
/// A part of the car wash that is bought as a whole. Sits below the building that sells it, which tells it once that it has loaded; then it binds the
/// first bays of its kind, shows the part closed or open, and opens it with a show of its own. To its bays it can stand for the building.
/// </summary>
public abstract class ServiceSection : Component, IInitializedByBuilding, IBuilding, IHasNitroKeySpawner, IHasLockGroup
{
    public string uniqueID = "";

    public readonly NitroKeySpawner nitroKeySpawner = new();

    /// <summary>What stands there until the part is bought, and what is shown from then on.</summary>
    public SceneObject[] lockedTransforms = [], unlockedTransforms = [];

    /// <summary>Where a lock hangs until the part can be bought. Without settings there is none.</summary>
    [Unwired("The first part was never locked.")]
    public SceneObject lockedTransform = null!;

    public LockGroupSettings? lockGroupSettings;

    /// <summary>Raised when the part is bought and the show of its opening is over.</summary>
    public readonly WiredEvent onUnlocked = new();

    protected IBuilding building = null!;

    bool _isLoaded;

    event Action? onSectionLoaded;

    /// <summary>Raised when the part knows whether it is open. Whoever listens later is called at once.</summary>
    public event Action OnSectionLoaded
    {
        add
        {
            if (_isLoaded) value();
            else onSectionLoaded += value;
        }
        remove => onSectionLoaded -= value;
    }

    public virtual bool IsUnlocked => building.IsUnlocked;
    public bool IsAvailable => building.IsAvailable;
    public WiredEvent OnUnlocked => onUnlocked;
    public SceneObject LockedTransform => building.LockedTransform;
    public string BuildingKey => uniqueID;
    public string UniqueID => uniqueID;
    public WiredEvent onSetAvailable => building.onSetAvailable;
    public INitroKeySpawner NitroKeySpawner => nitroKeySpawner;
    public SceneObject Transform => Object;
    public SceneObject LockGroupTransform => lockedTransform;
    public LockGroupSettings? LockGroupSettings => lockGroupSettings;
    public LockGroup? LockGroup { get; private set; }

    /// <summary>Does nothing, as only the building itself comes on offer.</summary>
    public void MakeBuildingAvailableWithCamera() { }

    public void InvokeBuildingUnlocked() { }

    public void BuildingLoaded(IBuilding building)
    {
        this.building = building;
        nitroKeySpawner.Resolve(this);
        BindServices();
        if (building.IsUnlocked) ActivateService();
        else
        {
            SetServiceInactive();
            building.OnUnlocked.Add(OnSectionUnlocked);
            if (!building.IsAvailable && lockGroupSettings is not null) LockGroup = LockGroup.HangFor(building, lockedTransform, lockGroupSettings);
        }
        _isLoaded = true;
        onSectionLoaded.Raise();
    }

    /// <summary>Hands the building, or the section in its place, to the bays that come with the part.</summary>
    protected abstract void BindServices();

    /// <summary>Runs the show with which the part opens.</summary>
    protected abstract IEnumerator TweenActivation();

    protected virtual void SetServiceInactive() => Show(isOpen: false);

    protected virtual void ActivateService() => Show(isOpen: true);

    void Show(bool isOpen)
    {
        foreach (var part in lockedTransforms) part.Active = !isOpen;
        foreach (var part in unlockedTransforms) part.Active = isOpen;
    }

    void OnSectionUnlocked()
    {
        building.OnUnlocked.Remove(OnSectionUnlocked);
        StartRoutine(TweenActivation());
    }
}
