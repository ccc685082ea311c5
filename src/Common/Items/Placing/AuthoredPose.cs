namespace Quenvar.Common;

/// <summary>
/// How an object stood before anything opened or closed it. Sits on the object from its first such motion on:
/// closing leaves a scale of zero, which must never become the goal of the next opening. Has no hooks.
/// </summary>
public sealed class AuthoredPose : Component
{
    public Vector3 Scale { get; private set; }
    public Vector3 EulerAngles { get; private set; }
    public float Height { get; private set; }

    /// <summary>The object is shrinking away at the moment.</summary>
    public bool IsClosing { get; set; }

    public static AuthoredPose GetOrAdd(SceneObject sceneObject)
    {
        var known = sceneObject.Find<AuthoredPose>();
        return known ? known : sceneObject.Add<AuthoredPose>(it =>
        {
            it.Scale = sceneObject.LocalScale;
            it.EulerAngles = sceneObject.LocalEulerAngles;
            it.Height = sceneObject.LocalPosition.Y;
        });
    }
}
