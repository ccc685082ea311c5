namespace _Game.Scripts;

/// <summary>Points at one target at a time, with an arrow over it and one at the player. The steps of the tutorial share it.</summary>
public sealed class TutorialArrow
{
    const float CameraDelay = 0.2f, FocusSeconds = 0.78f;
    const int CameraPriority = 8;

    public readonly ArrowPair arrows = new();

    /// <summary>Camera that shows the target.</summary>
    public CameraShot cam = null!;

    CarWashOnboarding _carWashOnboarding = null!;

    /// <summary>What the arrow points at; null while it points at nothing.</summary>
    public SceneObject? Target { get; private set; }

    public void ResolveDependencies(CarWashOnboarding onboarding) => _carWashOnboarding = onboarding;

    /// <summary>Points at a target. Nothing happens while another one is pointed at.</summary>
    /// <param name="target">The object to point at.</param>
    /// <param name="arrowHeight">How high above the target the arrow hovers.</param>
    /// <param name="showWithCamera">Whether the camera goes to the target for a moment.</param>
    public void StartTutorialTarget(SceneObject target, float arrowHeight, bool showWithCamera)
    {
        if (Target) return;
        Target = target;
        arrows.PointAt(target, arrowHeight);
        if (!showWithCamera) return;
        cam.Follow = target;
        CoroutineExecuter.InvokeDelayed(
            _carWashOnboarding, CameraDelay, () => _carWashOnboarding.cameras.ShowObject(cam, FocusSeconds, CameraPriority, isUnasked: true));
    }

    /// <summary>Takes the arrow from a target. Nothing happens if the arrow doesn't point at it.</summary>
    public void FinishForTargetTutorial(SceneObject target)
    {
        if (!Target || target != Target) return;
        Target = null;
        arrows.Hide();
    }
}
