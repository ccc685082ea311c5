namespace _Game.Scripts;

/// <summary>Bubbles that trail whoever has drunk a potion. Lives in the pool; starts when it is taken.</summary>
public sealed class PotionParticle : Component
{
    public ParticleEmitter potionParticle = null!, bubbleParticle = null!;
    public PlayerMovement player = null!;

    public void DeactivatePotionParticle() => Pool.Return(this);

    protected override void OnEnable()
    {
        potionParticle.Play();
        bubbleParticle.Play();
    }

    protected override void OnFrame() => bubbleParticle.EmitterVelocity = player.AppliedMovementVector;
}
