namespace _Game.Scripts;

/// <summary>Lets an arrow in the world grow and then bob, from each time it is shown until it is hidden.</summary>
public sealed class ArrowAnimator : Component
{
    public SceneObject target = null!;
    public float maxYSize = 0.6f, moveYDuration = 0.5f, scaleDuration = 0.3f;
    public Vector3 startScale = Vector3.Zero, endScale = Vector3.One;

    protected override void OnEnable()
    {
        target.ScaleTo(endScale, scaleDuration).From(startScale);
        target.LocalMoveYTo(maxYSize, moveYDuration).From(0f).Ease(Ease.OutQuad).Loops(Tween.EndlessLoops, LoopKind.Yoyo);
    }

    protected override void OnDisable() => Tweens.Kill(target);
}
