namespace _Game.Scripts;

/// <summary>
/// Keeps signs and labels turned to the camera, which always looks from the same side. Works after all movement. Lives in the managers scene.
/// </summary>
public sealed class LookAtManager : Singleton<LookAtManager>
{
    static readonly Quaternion FacingRotation = Rotations.LookRotation(new(0, 1, -1), Quaternion.Identity);

    readonly List<SceneObject> _transforms = [];

    /// <summary>Keeps an object turned to the camera. Registered twice, it must also leave twice.</summary>
    public void Register(SceneObject node) => _transforms.Add(node);

    public void Unregister(SceneObject node) => _transforms.Remove(node);

    /// <summary>Turns all registered objects in every frame, because their parents turn.</summary>
    protected override void OnLateFrame()
    {
        foreach (var node in _transforms)
            if (node) node.Rotation = FacingRotation;
    }
}
