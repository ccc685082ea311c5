/*
 * Keeps the bag swelling sideways while it sinks, in an endless loop that each TweenOpen starts
 * anew.
 */
namespace _Game.Scripts;

/// <summary>The zone where the bag of money lies, and breathes.</summary>
public sealed class MoneybagRewardedZone : BoostZone<MoneybagRewarded>
{
    const float BreathSeconds = 0.6f;

    static readonly Vector3 BreathScale = new(1.06f, 0.93f, 1.06f);

    public SceneObject bag = null!;

    Vector3 _size;

    public override void TweenOpen()
    {
        base.TweenOpen();
        Tweens.Kill(bag);
        // A breath cut short leaves the scale in between, so each loop starts from the size stored
        // in OnCreate.
        bag.LocalScale = _size;
        bag.ScaleTo(_size * BreathScale, BreathSeconds).Ease(Ease.InOutQuad).Loops(Tween.EndlessLoops, LoopKind.Yoyo);
    }

    protected override void OnCreate() => _size = bag.LocalScale;
}
