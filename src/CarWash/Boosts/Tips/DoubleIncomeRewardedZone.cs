namespace _Game.Scripts;

/// <summary>The zone where the star of the tips lies. It swings while it can be had.</summary>
public sealed class DoubleIncomeRewardedZone : BoostZone<DoubleIncomeRewarded>
{
    const float SwingRadiansPerSecond = 3, SwingDegrees = 15;

    public SceneObject starTransform = null!;
    public ParticleEmitter starParticle = null!;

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
        starTransform.LocalEulerAngles = new(0, (MathF.Sin(SwingRadiansPerSecond * (float)Clock.GameTime) - 0.5f) * SwingDegrees, 0);
}
