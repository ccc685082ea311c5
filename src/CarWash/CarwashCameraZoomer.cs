namespace _Game.Scripts;

/// <summary>Looks at the car wash from near and through a wide lens, turns a little with the player's way, and sways while a potion works.</summary>
public sealed class CarwashCameraZoomer : CameraZoomer
{
    const float SceneFieldOfViewDegrees = 60, SwayScale = 0.1f;

    /// <summary>x of both ends of the floor, and the angles to which the camera turns there.</summary>
    public float minX, maxX, minEuler, maxEuler;

    /// <summary>Distance and pitch of the camera while the player is in the car wash.</summary>
    public float distance, pitchDegrees;

    /// <summary>Whoever the camera turns to.</summary>
    public SceneObject targetTransform = null!;

    /// <summary>How quickly and how far the camera sways.</summary>
    public float speed = 1, dutchPower;

    CameraHandler _cameraHandler = null!;
    CameraShot _camera = null!;
    float _authoredFieldOfViewDegrees, _authoredDistance;
    Vector3 _authoredAngles;

    public override void ResolveDependencies(CameraHandler cameraHandler, CameraShot camera)
    {
        _cameraHandler = cameraHandler;
        _camera = camera;
        _authoredFieldOfViewDegrees = camera.FieldOfViewDegrees;
        _authoredDistance = camera.Distance;
        _authoredAngles = Object.EulerAngles;
    }

    public override void Activate()
    {
        _cameraHandler.onTick -= Turn;
        if (LaundryRemoteConfig.Current.carWashConfigs.isCameraRotating) _cameraHandler.onTick += Turn;
        _camera.FieldOfViewDegrees = SceneFieldOfViewDegrees;
        _camera.Distance = distance;
        Object.EulerAngles = new(pitchDegrees, 0, 0);
    }

    /// <summary>Sets everything back, as cameras of other scenes are copied from this one.</summary>
    public override void Deactivate()
    {
        _cameraHandler.onTick -= Turn;
        DeactivateDutch();
        _camera.FieldOfViewDegrees = _authoredFieldOfViewDegrees;
        _camera.Distance = _authoredDistance;
        Object.EulerAngles = _authoredAngles;
    }

    public void ActivateDutch()
    {
        _cameraHandler.onTick -= Sway;
        _cameraHandler.onTick += Sway;
    }

    public void DeactivateDutch()
    {
        _cameraHandler.onTick -= Sway;
        _camera.RollDegrees = 0;
    }

    void Turn()
    {
        float share = Numbers.InverseLerp(minX, maxX, targetTransform.Position.X);
        Object.EulerAngles = Object.EulerAngles with { Y = Numbers.Lerp(minEuler, maxEuler, share) };
    }

    void Sway() => _camera.RollDegrees = dutchPower * SwayScale * (float)Math.Sin(speed * Clock.GameTime);
}
