namespace _Game.Scripts;

/// <summary>A sign beside the bay that stands up while a car is washed.</summary>
public sealed class WashingProcessSign
{
    const float TurnSeconds = 1;

    public SceneObject signTransform = null!;

    /// <summary>Local angles of the sign while a car is washed, and otherwise.</summary>
    public Vector3 activeEulerRotation = new(-90, 180, 0), inactiveEulerRotation = new(0, 180, 0);

    public void TweenOpen() => Turn(activeEulerRotation);

    public void TweenClose() => Turn(inactiveEulerRotation);

    void Turn(Vector3 angles)
    {
        Tweens.Kill(signTransform);
        signTransform.LocalRotateTo(angles, TurnSeconds).Ease(Ease.OutBounce);
    }
}
