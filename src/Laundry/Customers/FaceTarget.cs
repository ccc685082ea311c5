namespace PlovikStudio.Utilities;

public enum TargetType { MainCamera, Transform }

/// <summary>
/// Keeps turning its object the way the camera looks, or towards a target; the player unless another is set. Works after all movement.
/// </summary>
public sealed class FaceTarget : Component
{
    public TargetType targetType;
    public SceneObject? target;
    public PlayerMovement player = null!;
    public float lerpSpeed = 50;

    /// <summary>Whether the object only turns sideways and never tips up or down.</summary>
    public bool staysUpright;

    protected override void OnEnable()
    {
        if (target == null) target = player.Object;
    }

    protected override void OnLateFrame()
    {
        // The object turns by the same share in each frame, however long that lasts.
        float share = Clock.PhysicsStepSeconds * lerpSpeed;
        if (targetType == TargetType.MainCamera) Rotation = Quaternion.Lerp(Rotation, ViewPoint.Current.Rotation, MathF.Min(1, share));
        else if (target)
        {
            var offset = target.Position - Position;
            Rotation = Rotations.Slerp(Rotation, Rotations.LookRotation(staysUpright ? offset.Flat() : offset, Rotation), share);
        }
    }
}
