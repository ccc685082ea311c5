using _Game.Scripts.CarWashSystems.CarSystem.CarEngines;

namespace _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

/// <summary>A car that comes in a cloud of dust, to be washed.</summary>
public abstract class DirtyCar<T> : ServedCar<T> where T : CarService
{
    /// <summary>Hangs on the car.</summary>
    public ParticleBurst dirtParticle = null!;

    public override CarEngine CarEngine { get; } = new();

    public void StopDirtParticle() => dirtParticle.Stop();

    public override void ServiceCompleted()
    {
        StopDirtParticle();
        base.ServiceCompleted();
    }

    protected override void OnCarSpawned()
    {
        dirtParticle.Play();
        CarTextureHandler.SetDirty(isClearing: true);
        base.OnCarSpawned();
    }
}

/// <summary>Is washed by the player or a worker.</summary>
public sealed class BasicCar : DirtyCar<CarWashingService>
{
    public override CarService.ServiceType RequiredServiceType => CarService.ServiceType.CarWash;
}

/// <summary>Comes when a self-service bay is free, and drives straight in.</summary>
public sealed class AutoWashCar : DirtyCar<AutoWashingService>
{
    public override CarService.ServiceType RequiredServiceType => CarService.ServiceType.AutoCarWash;

    protected override bool ComesUninvited => true;
}
