namespace _Game.Scripts;

/// <summary>What comes out of a machine for couches while it works. Owned and called by the machine.</summary>
public abstract class MachineParticleHandler
{
    protected Couch? Couch { get; private set; }

    protected abstract ParticleEmitter MachineParticle { get; }

    public virtual void ResolveDependencies(CouchMachine machine) { }

    public virtual void Activate(Couch couch)
    {
        Couch = couch;
        MachineParticle.Play();
    }

    public virtual void Deactivate()
    {
        SetEmitterSpeed(Vector3.Zero);
        Couch = null;
        MachineParticle.Stop();
    }

    /// <summary>Called with every movement of the player while the machine works.</summary>
    public abstract void Tick(Vector3 movement);

    public void SetEmitterSpeed(Vector3 velocity) => MachineParticle.EmitterVelocity = velocity;
}
