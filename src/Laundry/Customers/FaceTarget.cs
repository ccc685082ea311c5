namespace PlovikStudio.Utilities;

public enum TargetType { MainCamera, Transform }

/// <summary>
/// Keeps turning its object the way the camera looks, or towards a target; the player unless another is set. Works after all movement.
/// </summary>
public sealed class FaceTarget : Component
{
    public TargetType targetType;
    public SceneObject? target;
    public float lerpSpeed = 50;

    /// <summary>Never tips up or down.</summary>
    public bool staysUpright;

    protected override void OnEnable()
    {
        if (target == null) target = PlayerMovement.Current.Object;
    }

    protected override void OnLateFrame()
    {
        // A share for each frame, whatever its length.
        float share = Clock.PhysicsStep * lerpSpeed;
        if (targetType == TargetType.MainCamera) Rotation = Quaternion.Lerp(Rotation, ViewPoint.Current.Rotation, MathF.Min(1, share));
        else if (target)
        {
            var way = target.Position - Position;
            Rotation = Rotations.Slerp(Rotation, Rotations.LookRotation(staysUpright ? way.Flat() : way, Rotation), share);
        }
    }
}
