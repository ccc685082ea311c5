namespace _Game.Scripts;

/// <summary>Before the hiring desk, where that window opens.</summary>
public sealed class CarwashHrZone : SnapZone<CarWashWorkerManager>
{
    CarWashHrPopup _hrWorkerPopup = null!;

    protected override void Resolve(CarWashWorkerManager manager) => _hrWorkerPopup = manager.CarWashHrPopup;

    protected override void OnZoneWaitComplete() => _hrWorkerPopup.Open();
}
