using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts;

/// <summary>
/// A bay in which cars are repaired. The car goes up on the lift once somebody begins, all that it needs can be done in any order, and it pays for
/// each of it when it is down again.
/// </summary>
public sealed class CarRepairService : CarService
{
    public CurrencyStorage currencyStorage = null!;
    public readonly Forklift forklift = new();
    public readonly CarPainter carPainter = new();
    public readonly TireChanger tireChanger = new();
    public readonly CarBodyFixer carBodyFixer = new();
    public readonly CarServiceActivationHandler carServiceActivationHandler = new();
    public UpgradeValues carBodyFixFee = null!, tireChangeFee = null!, paintFee = null!;

    /// <summary>Repairs that are still to be done on the present car.</summary>
    readonly List<CarRepairStage> _carRepairStages = [];

    RepairCar _repairCar = null!;
    SceneObject? _carParent;

    /// <summary>What the car pays for all that it needs, and for what has been done of it.</summary>
    int _totalFee, _earnedFee;

    /// <summary>All kinds of repairs.</summary>
    public CarRepairStage[] Stages => [carPainter, carBodyFixer, tireChanger];

    public override ServiceType CarServiceType => ServiceType.CarRepair;
    protected override CurrencyStorage? MoneySpot => currencyStorage;
    protected override int OwedMoney => _earnedFee;

    public override void SetCar(Car car)
    {
        if (car is not RepairCar broken) return;
        _repairCar = broken;
        _totalFee = _earnedFee = 0;
        _carRepairStages.Clear();
        AddStageIfNeeded(broken.IsCarBodyFixRequired, carBodyFixer, carBodyFixFee);
        AddStageIfNeeded(broken.IsTireChangeRequired, tireChanger, tireChangeFee);
        AddStageIfNeeded(broken.IsPaintRequired, carPainter, paintFee);
    }

    public override void OnCarReachedService()
    {
        _carParent = _repairCar.Object.Parent;
        _repairCar.Object.SetParent(forklift.forklift);
        foreach (var stage in _carRepairStages)
        {
            stage.SetCar(_repairCar);
            stage.Activate();
        }
    }

    public void OnStageCompleted(CarRepairStage stage)
    {
        _carRepairStages.Remove(stage);
        _earnedFee += stage.Fee;
        if (_carRepairStages.Count == 0) StartRoutine(LetCarDown());
    }

    public override void CompleteCarService()
    {
        _repairCar.Object.SetParent(_carParent);
        currencyStorage.AddMoney(Object, _totalFee);
        _earnedFee = 0;
        InvokeServiceCompletion();
    }

    protected override void ResolveDependencies()
    {
        foreach (var stage in Stages) stage.ResolveDependencies(this);
    }

    protected override void SetServiceInactive() => carServiceActivationHandler.Show(isOpen: false);

    protected override void ActivateService()
    {
        RepairTypeGenerator.AddRepairService();
        carServiceActivationHandler.Show(isOpen: true);
        currencyStorage.Activate();
    }

    protected override void TweenActivation()
    {
        RepairTypeGenerator.AddRepairService();
        StartRoutine(Open());
    }

    protected override void OnFrame()
    {
        for (int i = _carRepairStages.Count - 1; i >= 0; i--) _carRepairStages[i].Tick();
    }

    void AddStageIfNeeded(bool isNeeded, CarRepairStage stage, UpgradeValues fee)
    {
        if (!isNeeded) return;
        stage.Fee = (int)fee.GetCurrentValue();
        _totalFee += stage.Fee;
        _carRepairStages.Add(stage);
    }

    IEnumerator LetCarDown()
    {
        while (!forklift.Descend(Clock.Delta)) yield return null;
        CompleteCarService();
    }

    IEnumerator Open()
    {
        yield return carServiceActivationHandler.Open();
        onOpeningTweenCompleted.Raise();
        currencyStorage.Activate();
    }
}
