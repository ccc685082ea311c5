namespace _Game.Scripts.Scripts_Glimrod;

/// <summary>
/// A dashed line on the floor that runs from one thing to another, wherever they go. Switched on
/// and off by the tutorial; follows both ends after all movement.
/// </summary>
public sealed class OnBoardingDash : Component
{
    const int ScrollTweenId = 2134;

    /// <summary>How many pictures of the pattern cover a unit of the line, and how many dashes are in one picture.</summary>
    const float PicturesPerUnit = 0.044609666f, DashesPerPicture = 8;

    /// <summary>Pictures of the pattern that pass in one scroll, and the seconds that it takes.</summary>
    const float ScrolledPictures = 100, ScrollSeconds = 100;

    /// <summary>The two ends of the line; the dashes run to <see cref="target"/>.</summary>
    public SceneObject? firstTarget, target;

    public DashedLine lineRenderer = null!;

    /// <summary>The dashed band on the floor, shown while the line is on.</summary>
    public SceneObject sfObject = null!;

    /// <summary>Height of the line above the floor.</summary>
    public float yOffset = 0.05f;

    bool _isOn;

    /// <summary>How many pictures of the pattern have passed since the line began to scroll.</summary>
    public float matOffset { get => lineRenderer.PatternOffset / DashesPerPicture; set => lineRenderer.PatternOffset = value * DashesPerPicture; }

    public void ActivateOnBoarding(bool isOn)
    {
        _isOn = isOn;
        Tweens.Kill(ScrollTweenId);
        Follow();
        if (!isOn) return;
        matOffset = 0;
        Tween.To(this, static dash => dash.matOffset, static (dash, value) => dash.matOffset = value, ScrolledPictures, ScrollSeconds)
            .Ease(Ease.Linear).Loops(Tween.EndlessLoops).Id(ScrollTweenId);
    }

    public void ChangeTarget(SceneObject newTarget) => target = newTarget;

    protected override void OnCreate() => Follow();

    protected override void OnLateFrame()
    {
        if (_isOn) Follow();
    }

    void Follow()
    {
        bool isShown = _isOn && firstTarget && target;
        sfObject.Active = isShown;
        if (!isShown) return;
        lineRenderer.From = firstTarget!.Position with { Y = yOffset };
        lineRenderer.To = target!.Position with { Y = yOffset };
        lineRenderer.Repeats = Vector3.Distance(lineRenderer.From, lineRenderer.To) * PicturesPerUnit * DashesPerPicture;
    }
}
