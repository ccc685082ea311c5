namespace _Game.Scripts;

/// <summary>
/// What is special about the camera of one scene. Sits on that camera; the camera handler wires it and tells it when its scene comes and goes.
/// </summary>
public abstract class CameraZoomer : Component
{
    public virtual void ResolveDependencies(CameraHandler cameraHandler, CameraShot camera) { }

    /// <summary>Turns the view from one set of angles to another.</summary>
    public virtual void RotateCam(Vector3 startAngles, Vector3 endAngles, float seconds) { }

    /// <summary>Brings the camera near, or back.</summary>
    public virtual void SetZoom(bool isNear) { }

    public virtual void Activate() { }

    public virtual void Deactivate() { }
}
