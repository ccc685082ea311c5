namespace _Game.Scripts.Carpet;

/// <summary>An exclamation mark on a button that beats now and then, like a heart. Each derived class knows when.</summary>
public abstract class ExclamationAnimator : Component
{
    const float RestPause = 2.5f, BeatScale = 1.08f, BeatSeconds = 0.235f, BeatPause = 0.12f, RestScale = 1;

    /// <summary>The exclamation mark.</summary>
    public SceneObject questionMark = null!;

    Sequence _beats;
    bool _isAnimating;

    public virtual void StartAnimate()
    {
        if (_isAnimating) return;
        _isAnimating = true;
        questionMark.Active = true;
        questionMark.LocalScale = new(RestScale);
        _beats = Tweens.Sequence(questionMark).AppendPause(RestPause).Append(Beat()).AppendPause(BeatPause).Append(Beat());
        _beats.Loops(Tween.EndlessLoops);
    }

    public virtual void StopAnimate()
    {
        questionMark.Active = false;
        _isAnimating = false;
        _beats.Kill();
    }

    Sequence Beat() => Tweens.Sequence(questionMark)
        .Append(questionMark.ScaleTo(BeatScale, BeatSeconds).Ease(Ease.Linear))
        .Append(questionMark.ScaleTo(RestScale, BeatSeconds).Ease(Ease.Linear));
}
