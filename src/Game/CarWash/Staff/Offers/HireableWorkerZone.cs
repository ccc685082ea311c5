using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.Managers;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace _Game.Scripts;

/// <summary>Has a chore that somebody can be hired for.</summary>
public interface IHasHireableWorkerZone
{
    void OnWorkerClaimed();
}

/// <summary>Where a worker offers to take over a chore that has come up often enough. Resolved once by whoever has the chore.</summary>
public abstract class HireableWorkerZone : Zone
{
    public void ResolveDependencies(IHasHireableWorkerZone owner)
    {
        HideZone(Object);
        Resolve(owner);
    }

    protected abstract void Resolve(IHasHireableWorkerZone owner);
}

/// <summary>Sends a worker to a barrier once enough cars have passed it.</summary>
public sealed class BarrierWorkerOfferZone : HireableWorkerZone
{
    CarBarrier _carBarrier = null!;

    protected override void Resolve(IHasHireableWorkerZone owner)
    {
        _carBarrier = (CarBarrier)owner;
        if (_carBarrier.IsWorkerPresent) return;
        _carBarrier.OnCustomerPassed += OnCustomerPassed;
        OnCustomerPassed();
    }

    void OnCustomerPassed()
    {
        if (_carBarrier.PassedCarCount < GameManager.configs.carWashBarrierSpawnThreshold) return;
        _carBarrier.OnCustomerPassed -= OnCustomerPassed;
        _carBarrier.OnWorkerClaimed();
    }
}
