namespace _Game.Scripts;

/// <summary>Points at one place at a time, with an arrow over it and one at the player. The steps of the lesson share it.</summary>
public sealed class TutorialArrow
{
    const float CameraDelay = 0.2f, FocusSeconds = 0.78f;
    const int CameraPriority = 8;

    public readonly ArrowPair arrows = new();

    /// <summary>Shows a target.</summary>
    public CameraShot cam = null!;

    CarWashOnboarding _carWashOnboarding = null!;

    /// <summary>What it points at.</summary>
    public SceneObject? Target { get; private set; }

    public void ResolveDependencies(CarWashOnboarding onboarding) => _carWashOnboarding = onboarding;

    /// <summary>Nothing happens while another place is pointed at.</summary>
    /// <param name="target">What to point at.</param>
    /// <param name="offset">How high above it the arrow hovers.</param>
    /// <param name="showWithCamera">Whether the camera goes there for a moment.</param>
    public void StartTutorialTarget(SceneObject target, float offset, bool showWithCamera)
    {
        if (Target) return;
        Target = target;
        arrows.PointAt(target, offset);
        if (!showWithCamera) return;
        cam.Follow = target;
        CoroutineExecuter.InvokeDelayed(_carWashOnboarding, CameraDelay, () =>
            CameraHandler.Current.ShowObject(cam, FocusSeconds, CameraPriority));
    }

    /// <summary>Ignored for a place that isn't pointed at.</summary>
    public void FinishForTargetTutorial(SceneObject target)
    {
        if (!Target || target != Target) return;
        Target = null;
        arrows.Hide();
    }
}
