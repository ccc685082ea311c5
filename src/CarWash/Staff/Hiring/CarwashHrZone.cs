namespace _Game.Scripts;

/// <summary>The zone before the hiring desk, where the window opens in which workers are hired.</summary>
public sealed class CarwashHrZone : SnapZone<CarWashWorkerManager>
{
    CarWashHrPopup _hrWorkerPopup = null!;

    protected override void Resolve(CarWashWorkerManager manager) => _hrWorkerPopup = manager.CarWashHrPopup;

    protected override void OnZoneWaitComplete() => _hrWorkerPopup.Open();
}
