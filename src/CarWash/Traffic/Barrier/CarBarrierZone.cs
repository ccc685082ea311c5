using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace _Game.Scripts.CarWashSystems.CarEntranceQueue;

/// <summary>
/// The zone where the player stands to open a barrier. Its barrier resolves it, opens it, and hides it for good when it has a worker.
/// </summary>
public sealed class CarBarrierZone : SnapZone<CarBarrier>
{
    CarBarrier _barrier = null!;

    protected override void Resolve(CarBarrier resolver)
    {
        _barrier = resolver;
        onZoneExit.Add(resolver.SetPlayerOutside);
    }

    protected override void OnZoneWaitComplete() => _barrier.SetPlayerInside();
}
