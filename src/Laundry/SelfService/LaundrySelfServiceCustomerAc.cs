namespace _Game.Scripts;

/// <summary>Animates one model of somebody who washes for himself, and the hand that wakes him.</summary>
public sealed class LaundrySelfServiceCustomerAc : CustomerAnimatorController
{
    /// <summary>Seconds until the hand meets the head.</summary>
    public float slapTiming = SlapHand.Hit;

    /// <summary>Of the hand, which all models share.</summary>
    public ClipPlayer slapAnimator = null!;

    public SlapHandler slapHandler = null!;

    /// <summary>The hand comes from the other side each time. Returns how long it takes.</summary>
    public float PlaySlapAnimation(bool playSoundQueue)
    {
        var game = GameManager.Instance;
        int swing = game.lastSlapAnimation = game.lastSlapAnimation == 0 ? 1 : 0;
        slapAnimator.Object.Active = true;
        slapAnimator.Play(SlapHand.Swings[swing]);
        CoroutineExecuter.InvokeDelayedInGame(this, slapTiming, () => slapHandler.Slap(playSoundQueue));
        return slapAnimator.Length;
    }

    public void SetStuckAnim(bool isStuck)
    {
        if (isStuck) PlayRandomStuckAnimation();
        SetAnimTrigger(isStuck ? FigureClips.Stuck : FigureClips.Idle);
    }
}

/// <summary>What is seen and heard of a slap. Called at the moment when the hand meets the head; has no hooks.</summary>
public sealed class SlapHandler : Component
{
    public ParticleBurst slapParticle = null!;
    public SoundSource slapAudio = null!;

    /// <param name="playSoundQueue">Also with the sound that belongs to the player.</param>
    public void Slap(bool playSoundQueue)
    {
        slapParticle.Play();
        if (!PersistManager.Instance.SoundsEnabled) return;
        if (playSoundQueue) SoundManager.Instance.PlaySound(SoundType.Slap);
        slapAudio.PlayOneShot(slapAudio.Clip);
    }
}
