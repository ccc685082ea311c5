namespace _Game.Scripts.Carpet;

/// <summary>An exclamation mark on a button that beats now and then, like a heart. Each derived class knows when.</summary>
public abstract class ExclamationAnimator : Component
{
    const float Delay = 2.5f, ScaleUpMultiplier = 1.08f, Duration = 0.235f, Delay2 = 0.12f, StartScale = 1;

    /// <summary>The exclamation mark.</summary>
    public SceneObject questionMark = null!;

    Sequence _beats;
    bool _isAnimating;

    public virtual void StartAnimate()
    {
        if (_isAnimating) return;
        _isAnimating = true;
        questionMark.Active = true;
        questionMark.LocalScale = new(StartScale);
        _beats = Tweens.Sequence(questionMark).Interval(Delay).Append(Beat()).Interval(Delay2).Append(Beat());
        _beats.Loops(Tween.Endless);
    }

    public virtual void StopAnimate()
    {
        questionMark.Active = false;
        _isAnimating = false;
        _beats.Kill();
    }

    Sequence Beat() => Tweens.Sequence(questionMark)
        .Append(questionMark.ScaleTo(ScaleUpMultiplier, Duration).Ease(Ease.Linear))
        .Append(questionMark.ScaleTo(StartScale, Duration).Ease(Ease.Linear));
}
