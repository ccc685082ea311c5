namespace _Game.Scripts;

/// <summary>The zone where the potion stands.</summary>
public sealed class PotionRewardedZone : BoostZone<PotionRewarded>
{
    public ParticleEmitter particleSystem = null!;

    public override void TweenOpen()
    {
        base.TweenOpen();
        particleSystem.Play();
    }
}
