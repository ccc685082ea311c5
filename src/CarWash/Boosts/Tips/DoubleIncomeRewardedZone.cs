namespace _Game.Scripts;

/// <summary>The zone where the star of the tips lies. It swings while it can be had.</summary>
public sealed class DoubleIncomeRewardedZone : BoostZone<DoubleIncomeRewarded>
{
    const float SwingSpeed = 3, SwingAngle = 15;

    public SceneObject starTransform = null!;
    public ParticleBurst starParticle = null!;

    public override void TweenOpen()
    {
        base.TweenOpen();
        starParticle.Play();
    }

    public override void TweenClosed()
    {
        base.TweenClosed();
        starParticle.Stop();
    }

    protected override void OnFrame() =>
        starTransform.LocalEulerAngles = new(0, (MathF.Sin(SwingSpeed * (float)Clock.GameTime) - 0.5f) * SwingAngle, 0);
}
