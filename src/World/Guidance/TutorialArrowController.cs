namespace _Game.Scripts;

/// <summary>
/// Points at one place after the other: with an arrow over it and one at the player, or with the arrow on the screen if the configuration
/// prefers that. A place that is done is only pointed at again once it is forgotten. Tutorials call it; it remembers nothing beyond its scene.
/// </summary>
public sealed class TutorialArrowController : Component
{
    const float CameraDelay = 0.1f, FocusSeconds = 0.78f;

    public readonly ArrowPair arrows = new();
    public WorldToCanvasTutorialArrow screenArrow = null!;

    public CameraHandler cameras = null!;

    /// <summary>Camera that shows a target; seen from there it stands at the offset.</summary>
    public CameraShot? cam;
    public Vector3 camOffset;

    readonly HashSet<SceneObject> _completedTutorialTargets = [];
    SceneObject? _activeTutorialTarget;

    /// <summary>Stays set while the target is gone and the arrows aren't: the scene may destroy it first.</summary>
    bool _isPointing;

    /// <summary>Whether the player is led somewhere, by whomever.</summary>
    public bool IsPlayerLed => WorldToCanvasTutorialArrow.IsWanted ? screenArrow.Enabled : arrows.horizontalArrow.Object.Active;

    /// <summary>Points at a target. Nothing happens while another one is pointed at, or if this one is done.</summary>
    /// <param name="target">What to point at.</param>
    /// <param name="verticalArrowOffset">How high above the target the arrow stands.</param>
    /// <param name="showWithCamera">Whether the camera goes to the target for a moment.</param>
    public void StartTutorialTarget(SceneObject target, float verticalArrowOffset, bool showWithCamera)
    {
        if (_activeTutorialTarget || _completedTutorialTargets.Contains(target)) return;
        _activeTutorialTarget = target;
        _isPointing = true;
        if (WorldToCanvasTutorialArrow.IsWanted) screenArrow.LeadTo(target);
        else arrows.PointAt(target, verticalArrowOffset);
        if (showWithCamera && cam) Show(target, cam);
    }

    /// <summary>Stops pointing at a target, which is done. Ignored for one that isn't pointed at.</summary>
    public void FinishForTargetTutorial(SceneObject target)
    {
        if (!_activeTutorialTarget || target != _activeTutorialTarget) return;
        _completedTutorialTargets.Add(target);
        _activeTutorialTarget = null;
        HideArrows();
    }

    /// <summary>Lets a target be pointed at again, because what was done there has to be done once more.</summary>
    public void Forget(SceneObject target) => _completedTutorialTargets.Remove(target);

    public void StopActiveTutorial()
    {
        if (_activeTutorialTarget) FinishForTargetTutorial(_activeTutorialTarget);
    }

    /// <summary>Leads the player to a place outside of any tutorial, as often as he needs it.</summary>
    public void Lead(SceneObject target, float verticalArrowOffset)
    {
        Forget(target);
        StartTutorialTarget(target, verticalArrowOffset, showWithCamera: false);
    }

    protected override void OnFrame()
    {
        if (_activeTutorialTarget && !WorldToCanvasTutorialArrow.IsWanted) arrows.Follow(_activeTutorialTarget);
    }

    protected override void OnDisable()
    {
        if (_isPointing && arrows.horizontalArrow) HideArrows();
    }

    void Show(SceneObject target, CameraShot camera)
    {
        camera.Position = target.Position + camOffset;
        CoroutineExecuter.InvokeDelayed(this, CameraDelay, () => cameras.ShowObject(camera, FocusSeconds, isUnasked: true));
    }

    void HideArrows()
    {
        _isPointing = false;
        arrows.Hide();
        if (WorldToCanvasTutorialArrow.IsWanted) screenArrow.LeadTo(null);
    }
}
