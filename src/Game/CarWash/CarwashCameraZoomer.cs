using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Turns a little with the player's way through the car wash, and sways while a potion works.</summary>
public sealed class CarwashCameraZoomer : CameraZoomer
{
    const float LensInScene = 60, SwayShare = 0.1f;

    /// <summary>The ends of the floor, and the angles that the camera has there.</summary>
    public float minX, maxX, minEuler, maxEuler;

    public SceneObject targetTransform = null!;
    public float speed = 1, dutchPower;

    CameraHandler _cameraHandler = null!;
    CameraShot _vcam = null!;
    float _authoredLens;

    public override void ResolveDependencies(CameraHandler cameraHandler, CameraShot vcam)
    {
        _cameraHandler = cameraHandler;
        _vcam = vcam;
        _authoredLens = vcam.FieldOfView;
    }

    public override void Activate()
    {
        _cameraHandler.onTick -= Turn;
        if (GameManager.configs.carWashConfigs.isCameraRotating) _cameraHandler.onTick += Turn;
        _vcam.FieldOfView = LensInScene;
    }

    /// <summary>The lens goes back, too: cameras of other scenes are copied from this one.</summary>
    public override void Deactivate()
    {
        _cameraHandler.onTick -= Turn;
        DeactivateDutch();
        _vcam.FieldOfView = _authoredLens;
    }

    public void ActivateDutch()
    {
        _cameraHandler.onTick -= Sway;
        _cameraHandler.onTick += Sway;
    }

    public void DeactivateDutch()
    {
        _cameraHandler.onTick -= Sway;
        _vcam.Roll = 0;
    }

    void Turn()
    {
        float way = Numbers.InverseLerp(minX, maxX, targetTransform.Position.X);
        Object.EulerAngles = Object.EulerAngles with { Y = Numbers.Lerp(minEuler, maxEuler, way) };
    }

    void Sway() => _vcam.Roll = dutchPower * SwayShare * (float)Math.Sin(speed * Clock.GameTime);
}
