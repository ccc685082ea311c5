namespace _Game.Scripts;

/// <summary>A turntable that turns by itself until somebody turns it by hand, and goes on a second after he lets go.</summary>
public sealed class SimpleRotator : Component
{
    /// <summary>Degrees at which whoever stands on the turntable faces the viewer.</summary>
    public const float FrontDegrees = 180;

    const float FaceSeconds = 0.4f, FacePause = 3;

    const float RestPause = 1, PulseScale = 0.75f, PulseSeconds = 0.7f;

    /// <summary>Seconds for a whole turn by itself.</summary>
    public float rotateDuration = 12;

    /// <summary>Degrees that the turntable turns for each pixel of the hand's way.</summary>
    public float sensivity = 0.3f;

    /// <summary>Says that the stand can be turned; gone for good once somebody did.</summary>
    public SceneObject? onboardingObj;

    float _restSeconds;

    public void OnDelta(float amount)
    {
        if (amount == 0) return;
        Tweens.Kill(Object);
        _restSeconds = RestPause;
        Turn(-amount);
    }

    /// <summary>Turns to the viewer, to show what was just put on instead of somebody's back.</summary>
    public void FaceViewer()
    {
        _restSeconds = FacePause;
        Tweens.Kill(Object);
        Object.LocalRotateTo(new Vector3(0, FrontDegrees, 0), FaceSeconds);
    }

    protected override void OnEnable()
    {
        _restSeconds = 0;
        if (onboardingObj && !Tweens.HasAny(onboardingObj))
            onboardingObj.ScaleTo(PulseScale, PulseSeconds).Ease(Ease.Linear).Loops(Tween.EndlessLoops, LoopKind.Yoyo).Delay(RestPause);
    }

    protected override void OnFrame()
    {
        if (Input.IsPointerHeld && !Input.IsPointerTaken)
        {
            if (onboardingObj) Scenes.Destroy(onboardingObj);
            onboardingObj = null;
            _restSeconds = RestPause;
            OnDelta(Input.PointerDelta.X * sensivity);
            return;
        }
        _restSeconds -= Clock.Delta;
        if (_restSeconds <= 0) Turn(360 / rotateDuration * Clock.Delta);
    }

    void Turn(float degrees) => Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * Angles.RadiansPerDegree);
}
