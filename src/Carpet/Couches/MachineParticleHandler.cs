namespace _Game.Scripts;

/// <summary>What comes out of a machine for couches while it works. Owned and called by the machine.</summary>
public abstract class MachineParticleHandler
{
    protected Couch? Couch { get; private set; }

    protected abstract ParticleEmitter MachineParticle { get; }

    /// <summary>Called with every movement of the player.</summary>
    protected abstract Action<Vector3> Tick { get; }

    public virtual void ResolveDependencies(CouchMachine machine) { }

    public virtual void Activate(Couch couch)
    {
        Couch = couch;
        PlayerMovement.Current.OnMovementTick += Tick;
        MachineParticle.Play();
    }

    public virtual void Deactivate()
    {
        PlayerMovement.Current.OnMovementTick -= Tick;
        SetEmitterSpeed(Vector3.Zero);
        Couch = null;
        MachineParticle.Stop();
    }

    public void SetEmitterSpeed(Vector3 velocity) => MachineParticle.EmitterVelocity = velocity;
}
