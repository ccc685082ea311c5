namespace _Game.Scripts;

/// <summary>Points at one place at a time, with an arrow over it and one at the player. The steps of the tutorial share it.</summary>
public sealed class TutorialArrow
{
    const float CameraDelay = 0.2f, FocusSeconds = 0.78f;
    const int CameraPriority = 8;

    public readonly ArrowPair arrows = new();

    /// <summary>Camera that shows the place.</summary>
    public CameraShot cam = null!;

    CarWashOnboarding _carWashOnboarding = null!;

    /// <summary>The place that the arrow points at; null while it points at none.</summary>
    public SceneObject? Target { get; private set; }

    public void ResolveDependencies(CarWashOnboarding onboarding) => _carWashOnboarding = onboarding;

    /// <summary>Points at a place. Nothing happens while another one is pointed at.</summary>
    /// <param name="target">The place to point at.</param>
    /// <param name="arrowHeight">How high above the place the arrow hovers.</param>
    /// <param name="showWithCamera">Whether the camera goes to the place for a moment.</param>
    public void StartTutorialTarget(SceneObject target, float arrowHeight, bool showWithCamera)
    {
        if (Target) return;
        Target = target;
        arrows.PointAt(target, arrowHeight);
        if (!showWithCamera) return;
        cam.Follow = target;
        CoroutineExecuter.InvokeDelayed(_carWashOnboarding, CameraDelay, () =>
            CameraHandler.Current.ShowObject(cam, FocusSeconds, CameraPriority));
    }

    /// <summary>Takes the arrow from a place. Nothing happens if the arrow doesn't point at it.</summary>
    public void FinishForTargetTutorial(SceneObject target)
    {
        if (!Target || target != Target) return;
        Target = null;
        arrows.Hide();
    }
}
