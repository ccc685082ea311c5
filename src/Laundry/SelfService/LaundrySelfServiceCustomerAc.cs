namespace _Game.Scripts;

/// <summary>Animates one model of somebody who washes for himself, and the hand that wakes him.</summary>
public sealed class LaundrySelfServiceCustomerAc : CustomerAnimatorController
{
    /// <summary>Seconds until the hand meets the head.</summary>
    public float slapTiming = SlapHandBuilder.HitSeconds;

    /// <summary>Animates the hand, which all models share.</summary>
    public MotionClipPlayer slapAnimator = null!;

    public SlapHandler slapHandler = null!;

    /// <summary>Lets the hand slap, from the other side each time. Returns how many seconds it takes.</summary>
    public float PlaySlapAnimation(bool hasPlayerSound)
    {
        var game = GameManager.Instance;
        game.lastSlapAnimation = game.lastSlapAnimation == 0 ? 1 : 0;
        slapAnimator.Object.Active = true;
        slapAnimator.Play(SlapHandBuilder.Swings[game.lastSlapAnimation]);
        CoroutineExecuter.InvokeDelayedInGame(this, slapTiming, () => slapHandler.Slap(hasPlayerSound));
        return slapAnimator.ClipSeconds;
    }

    public void SetStuckAnim(bool isStuck)
    {
        if (isStuck) PlayRandomStuckAnimation();
        SetAnimTrigger(isStuck ? FigureClips.Stuck : FigureClips.Idle);
    }
}
