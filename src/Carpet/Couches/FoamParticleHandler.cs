namespace _Game.Scripts;

/// <summary>The spray of the foaming machine for couches, which goes along with the player.</summary>
public sealed class FoamParticleHandler : MachineParticleHandler
{
    public ParticleEmitter foamParticle = null!;

    protected override ParticleEmitter MachineParticle => foamParticle;

    public override void Tick(Vector3 movement) => SetEmitterSpeed(movement);
}
