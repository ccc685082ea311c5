namespace _Game.Scripts;

/// <summary>
/// The guide arrow at the player. Tutorials show it and give it a target; it turns there every frame and hides its model near the goal.
/// A scene change switches it off, and then it forgets its target.
/// </summary>
public sealed class ArrowLooker : Component
{
    const int FramesBetweenChecks = 5;

    /// <summary>Whatever is further away lies in a room to which no way leads on foot.</summary>
    const float MaxDistance = 90;

    public SceneObject? target;
    public float closingDistance = 2, extendedClosingDistance = 4;
    public SceneObject arrowModel = null!;

    /// <summary>Knows whether the camera sees the arrow.</summary>
    public ArrowPositionAdjusterByCamera arrowPositionAdjuster = null!;

    protected override void OnCreate() => SceneManager.onSceneChangeStarted += _ => Object.Active = false;

    protected override void OnDisable() => target = null;

    protected override void OnFrame()
    {
        if (!target)
        {
            arrowModel.Active = false;
            return;
        }
        var offset = (target!.Position - Position).Flat();
        Rotation = Rotations.LookRotation(offset, Rotation);
        if (Clock.Frame % FramesBetweenChecks != 0) return;
        float minDistance = arrowPositionAdjuster.isVisible ? closingDistance : extendedClosingDistance, distance = offset.Length();
        arrowModel.Active = distance >= minDistance && distance < MaxDistance;
    }
}
