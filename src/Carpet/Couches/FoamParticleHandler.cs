namespace _Game.Scripts;

/// <summary>A spray that goes along with the player.</summary>
public sealed class FoamParticleHandler : MachineParticleHandler
{
    public ParticleBurst foamParticle = null!;

    protected override ParticleBurst MachineParticle => foamParticle;
    protected override Action<Vector3> Tick => SetEmitterSpeed;
}
