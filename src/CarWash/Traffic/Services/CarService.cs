using _Game.Scripts.CarWashSystems.CarSpawners.Interfaces;
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts;

/// <summary>
/// A bay that serves one car at a time. It follows the building that sells it, which tells it once that it has loaded;
/// from then on it sends for its own cars.
/// </summary>
public abstract class CarService : Component, IInitializedByBuilding, IHasNitroKeySpawner
{
    /// <summary>The kinds of bays. Each has cars, roads and a spawner of its own.</summary>
    public enum ServiceType { CarWash, AutoCarWash, CarRepair, Toilet }

    /// <summary>Key in saves.</summary>
    public string uniqueID = "";

    public readonly NitroKeySpawner nitroKeySpawner = new();

    /// <summary>Where the car stops.</summary>
    public Point servicePoint = null!;

    [Unwired("Repairs have a fee for each kind.")]
    public UpgradeValues feeUpgradeValues = null!;

    /// <summary>Raised when the bay was bought and the show of its opening is over.</summary>
    public readonly WiredEvent onOpeningTweenCompleted = new();

    /// <summary>Raised when the car is served and may go.</summary>
    public event Action? OnServiceComplete;

    public event Action? onServiceBecomeAvailable;

    /// <summary>Raised when the bay was bought just now.</summary>
    public event Action<CarService>? onServiceUnlocked;

    public string UniqueID => uniqueID;
    public virtual INitroKeySpawner NitroKeySpawner => nitroKeySpawner;
    public SceneObject Transform => Object;
    public Point ServicePoint => servicePoint;
    public int ServiceFee => (int)feeUpgradeValues.GetCurrentValue();
    public abstract ServiceType CarServiceType { get; }

    /// <summary>Whether a car is bound to the bay, wherever it drives.</summary>
    public bool IsServiceOccupied { get; protected set; }

    public bool IsServiceUnlocked { get; private set; }

    /// <summary>Whether the bay works at the moment.</summary>
    public virtual bool IsAvailable => true;

    /// <summary>The spawner that the bay asks for its cars. Set before its building loads.</summary>
    public ICarSpawner CarSpawner { protected get; set; } = null!;

    /// <summary>The spot where the bay's cars pay; null if they pay elsewhere.</summary>
    protected virtual CurrencyStorage? MoneySpot => null;

    /// <summary>What the present car would have to pay for all that has been done by now.</summary>
    protected virtual int OwedMoney => 0;

    public void BuildingLoaded(IBuilding building)
    {
        IsServiceUnlocked = building.IsUnlocked;
        ResolveDependencies();
        if (!IsServiceUnlocked)
        {
            SetServiceInactive();
            building.OnUnlocked.Add(OnUnlocked);
            return;
        }
        ActivateService();
        onServiceBecomeAvailable.Raise();
        SendForCars();

        void OnUnlocked()
        {
            building.OnUnlocked.Remove(OnUnlocked);
            IsServiceUnlocked = true;
            onServiceUnlocked.Raise(this);
            TweenActivation();
            SendForCars();
            onServiceBecomeAvailable.Raise();
            NitroKeySpawner.Resolve(this);
            NitroKeySpawner.SpawnKey();
        }
    }

    public void SetOccupied() => IsServiceOccupied = true;

    /// <summary>
    /// Lets the present car pay for what was done. Called when the player leaves the car wash, and the car goes with it in the middle of the work.
    /// </summary>
    public void PayWorkDone()
    {
        int owed = OwedMoney;
        StopAllRoutines();
        if (owed > 0) MoneySpot!.AddMoneyOnInstant(owed);
    }

    /// <summary>Called when the car has left room for the next one.</summary>
    public virtual void SetServiceUnoccupied() => MakeAvailable();

    /// <summary>Takes a car that is bound to the bay. Those of another kind are ignored.</summary>
    public abstract void SetCar(Car car);

    /// <summary>Called when the car stands in the bay.</summary>
    public abstract void OnCarReachedService();

    /// <summary>Ends the service, as all is done for the car.</summary>
    public abstract void CompleteCarService();

    protected abstract void ResolveDependencies();

    /// <summary>Shows the bay as it is until it is bought.</summary>
    protected abstract void SetServiceInactive();

    /// <summary>Shows the bay as it is once it was bought, without any show.</summary>
    protected abstract void ActivateService();

    /// <summary>Opens the bay when it has just been bought.</summary>
    protected abstract void TweenActivation();

    protected void InvokeServiceCompletion() => OnServiceComplete.Raise();

    /// <summary>Makes room for the next car, and asks for one.</summary>
    protected void MakeAvailable()
    {
        IsServiceOccupied = false;
        CarSpawner.SpawnQueueHandler.AddToSpawnQueue();
        onServiceBecomeAvailable.Raise();
    }

    /// <summary>Sends for two cars: one at once, and one that waits for its turn.</summary>
    void SendForCars()
    {
        CarSpawner.SpawnCar();
        CarSpawner.SpawnQueueHandler.AddToSpawnQueue();
    }
}
