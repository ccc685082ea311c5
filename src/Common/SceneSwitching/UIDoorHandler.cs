namespace _Game.Scripts;

/// <summary>
/// Two sliding doors with a swinging sign. The scene-change handler closes and opens them; what they look like is up to the builder,
/// who gives a front for each business.
/// </summary>
public sealed class UIDoorHandler : Component, ISceneChangeEffect
{
    const float SignStartDegrees = 45, BarFadeSeconds = 0.25f;

    /// <summary>The swing of the sign during which the loading bar appears.</summary>
    const int BarSwingIndex = 4;

    static readonly float[] SignSwingDegrees = [-45, 25, -15, 15, -5, 5, 0];

    /// <summary>Covers the screen and holds doors and sign; switched off between changes.</summary>
    public UiRect parent = null!;

    public UiRect leftDoor = null!, rightDoor = null!, sign = null!;
    public UiGroup loadingBar = null!;
    public UiImage fill = null!;
    public UiText signText = null!;

    /// <summary>The looks of the doors. Between two businesses the later one counts; the first stands in where none has any.</summary>
    public List<BusinessDoorFront> fronts = [];

    public Ease signEase = Ease.InOutQuint;

    /// <summary>Seconds of each swing of the sign.</summary>
    public float[] signDurations = [0.15f, 0.15f, 0.12f, 0.12f, 0.1f, 0.1f, 0.08f];

    /// <summary>Seconds that the doors take to close; opening takes twice as long.</summary>
    public float duration = 0.35f;

    Sequence _motion;

    public void SetScene(SceneType newScene, SceneType oldScene)
    {
        var shown = fronts.FindLast(front => front.Business == newScene || front.Business == oldScene) ?? fronts[0];
        signText.Text = shown.Sign;
        foreach (var front in fronts)
            foreach (var part in front.Parts) part.Active = front == shown;
    }

    public void CloseDoors(Action? onComplete)
    {
        parent.Object.Active = true;
        SetDoors(parent.Width / 2);
        sign.TurnDegrees = SignStartDegrees;
        fill.FillShare = 0;
        loadingBar.Alpha = 0;
        var motion = Begin(Ease.OutQuad).Append(leftDoor.AnchoredMoveXTo(0, duration)).Join(rightDoor.AnchoredMoveXTo(0, duration));
        for (int i = 0; i < SignSwingDegrees.Length; i++)
        {
            motion.Append(sign.LocalRotateTo(new Vector3(0, 0, SignSwingDegrees[i]), signDurations[i]).Ease(signEase));
            if (i == BarSwingIndex) motion.Join(loadingBar.FadeTo(1, signDurations[i]));
        }
        if (onComplete != null) motion.Call(onComplete);
    }

    public void OpenDoors(Action? onComplete)
    {
        parent.Object.Active = true;
        SetDoors(0);
        sign.TurnDegrees = 0;
        var motion = Begin(Ease.InQuad).Append(loadingBar.FadeTo(0, BarFadeSeconds));
        motion.Append(leftDoor.AnchoredMoveXTo(-parent.Width, 2 * duration).Ease(Ease.InQuint));
        motion.Join(rightDoor.AnchoredMoveXTo(parent.Width, 2 * duration).Ease(Ease.InQuint));
        motion.Call(() => parent.Object.Active = false);
        if (onComplete != null) motion.Call(onComplete);
    }

    /// <summary>Begins a motion of the doors, which replaces one that still runs.</summary>
    Sequence Begin(Ease ease)
    {
        _motion.Kill();
        _motion = Tweens.Sequence(this).Ease(ease);
        return _motion;
    }

    void SetDoors(float distance)
    {
        leftDoor.AnchoredPosition = new(-distance, 0);
        rightDoor.AnchoredPosition = new(distance, 0);
    }
}
