using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>
/// The driver of a car that is parked: gets out, queues, uses a toilet, pays and drives on. Hangs below the car, which sends it,
/// and is hidden while it sits inside.
/// </summary>
public sealed class ToiletCustomer : Component
{
    const float GroundReach = 1, ArrivalDistance = 0.5f, UseSeconds = 6, SignHeight = 2.1f, SignScale = 0.7f;

    static readonly Wait SetOffWait = Wait.Seconds(0.5f), EnterWait = Wait.Seconds(0.2f), UseWait = Wait.Seconds(UseSeconds);

    public GroundAgent navmeshAgent = null!;
    public ToiletCustomerModelSelector toiletCustomerModelSelector = new();

    /// <summary>Sign above him while all toilets are taken.</summary>
    public Template<CarCanvas> noPlacePrefab = null!;

    ToiletHandler _toiletHandler = null!;
    ToiletCar _toiletCar = null!;
    CarCanvas? _noPlaceSign;

    /// <summary>What he has to pay for a toilet that he used.</summary>
    int _owedMoney;

    public void ResolveDependencies(ToiletHandler handler, ToiletCar car)
    {
        _toiletHandler = handler;
        _toiletCar = car;
    }

    /// <summary>Called when the car is parked.</summary>
    public void OnSpawn()
    {
        if (_toiletHandler.toiletQueue.IsQueueFull) _toiletHandler.toiletQueue.EnlistToWaitingInCar(this);
        else ExitCar();
    }

    /// <summary>Lets the driver get out. Where there is no ground beside the car, he stays in it.</summary>
    public void ExitCar()
    {
        if (Navigation.FindGround(_toiletCar.DriverSeat.Position, GroundReach) is not { } ground) return;
        Object.Active = true;
        toiletCustomerModelSelector.ActivateRandom();
        navmeshAgent.PlaceAt(ground);
        _toiletHandler.toiletQueue.EnterQueue(this);
    }

    public void SetQueuePoint(SceneObject point, bool isHead)
    {
        navmeshAgent.GoTo(point.Position);
        if (!isHead) return;
        if (_toiletHandler.GetAvailableToilet(out var toilet)) OnToiletAssigned(toilet);
        else _toiletHandler.SetWaitingCustomer(this);
    }

    public void OnToiletAssigned(Toilet toilet)
    {
        DeactivateNoPlace();
        toilet.SetOccupied(this);
        StartRoutine(Visit(toilet));
        _toiletHandler.toiletQueue.ExitQueue(this);
    }

    public void ActivateNoPlace()
    {
        _noPlaceSign = Pool.Take(noPlacePrefab, Object);
        _noPlaceSign.Object.LocalPosition = new(0, SignHeight, 0);
        _noPlaceSign.SetCanvasActive();
        _noPlaceSign.Object.LocalScale = new(SignScale);
    }

    /// <summary>Called when the car goes, or the player does. A driver who still has to pay does so at once.</summary>
    public void OnDespawn()
    {
        if (_owedMoney > 0) _toiletHandler.currencyStorage.AddMoneyOnInstant(_owedMoney);
        _owedMoney = 0;
        Pool.Return(_noPlaceSign);
        _noPlaceSign = null;
        Object.Active = false;
    }

    protected override void OnFrame() => _toiletCar.CarTracker.KeepOut(navmeshAgent, stopsCars: true);

    void DeactivateNoPlace()
    {
        if (!_noPlaceSign) return;
        var sign = _noPlaceSign;
        _noPlaceSign = null;
        sign.SetCanvasInactive(() => Pool.Return(sign));
    }

    IEnumerator Visit(Toilet toilet)
    {
        yield return WalkTo(toilet.ToiletPoint.Position);
        yield return EnterWait;
        toilet.OnToiletBeingUsed();
        yield return UseWait;
        toilet.OnToiletUsageFinished();
        _owedMoney = _toiletCar.CarService!.ServiceFee;
        var spot = _toiletHandler.currencyStorage;
        navmeshAgent.GoTo(spot.Position);
        yield return SetOffWait;
        toilet.OnCustomerLeftToilet(this);

        yield return WalkTo(spot.Position);
        spot.AddMoney(Object, _owedMoney);
        _owedMoney = 0;
        yield return WalkTo(_toiletCar.DriverSeat.Position);
        _toiletCar.CarService.CompleteCarService();
        Object.Active = false;
    }

    IEnumerator WalkTo(Vector3 place)
    {
        navmeshAgent.GoTo(place);
        yield return SetOffWait;
        while (navmeshAgent.DistanceLeft > ArrivalDistance) yield return null;
    }
}
