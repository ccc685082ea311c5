using _Game.Scripts.CarWashSystems.CarSystem.CarEngines;

namespace Quenvar.CarWash;

/// <summary>A car that comes in a cloud of dust, to be washed.</summary>
public abstract class DirtyCar<T> : ServedCar<T> where T : CarService
{
    /// <summary>Cloud of dust that hangs on the car.</summary>
    public ParticleEmitter dirtParticle = null!;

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
        CarTextureHandler.SetDirty(showsAtOnce: true);
        base.OnCarSpawned();
    }
}
