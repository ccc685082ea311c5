namespace _Game.Scripts;

/// <summary>What is seen and heard of a slap. Called at the moment when the hand meets the head; has no hooks.</summary>
public sealed class SlapHandler : Component
{
    public ParticleEmitter slapParticle = null!;
    public SoundSource slapAudio = null!;

    /// <param name="hasPlayerSound">Whether the sound that belongs to the player is heard, too.</param>
    public void Slap(bool hasPlayerSound)
    {
        slapParticle.Play();
        if (!PersistManager.Instance.SoundsEnabled) return;
        if (hasPlayerSound) SoundManager.Instance.PlaySound(SoundType.Slap);
        slapAudio.PlayOneShot(slapAudio.Clip);
    }
}
