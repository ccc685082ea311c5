namespace _Game.Scripts;

/// <summary>The zone where the player steps on the machine. Its bay opens it for a car and closes it when somebody washes.</summary>
public sealed class WashingServiceZone : SnapZone<CarWashingService>
{
    CarWashingService _carWashingService = null!;

    protected override void Resolve(CarWashingService resolver)
    {
        _carWashingService = resolver;
        HideZone(Object);
    }

    protected override void OnZoneWaitComplete() => _carWashingService.ActivateMachine();
}
