namespace Quenvar.Engine;

/// <summary>
/// A view that the camera may take. Scene builders and game code own the shots and raise the one to be seen; the rig asks the live one for
/// its view after every frame's movements. Without anything to follow it looks from where its object stands.
/// </summary>
public sealed class CameraShot : Component
{
    static readonly List<CameraShot> ActiveShots = [];

    int _priority;

    /// <summary>What the camera goes along with.</summary>
    public SceneObject? Follow;

    /// <summary>What stays in the middle of the picture; without it the object's own rotation decides.</summary>
    public SceneObject? LookAt;

    /// <summary>
    /// The way from the followed object to the camera, in world directions. Without it the camera backs off by <see cref="Distance"/>.
    /// </summary>
    public Vector3? FollowOffset;

    public float Distance = 35;

    public Vector3 LookAtOffset;

    /// <summary>Angle from the bottom to the top of the picture, in degrees.</summary>
    public float FieldOfViewDegrees = 30;

    /// <summary>Tilt about the line of sight, in degrees.</summary>
    public float RollDegrees;

    /// <summary>Gets the camera's final position and may return a better one.</summary>
    public Func<Vector3, Vector3>? CorrectPosition;

    static CameraShot() => Statics.OnReset(ActiveShots.Clear);

    /// <summary>
    /// The active shot with the highest number is live. Setting it, like activating the shot, also puts the shot before its equals.
    /// </summary>
    public int Priority
    {
        get => _priority;
        set
        {
            if (value == _priority) return;
            _priority = value;
            if (ActiveShots.Remove(this)) ActiveShots.Add(this);
        }
    }

    /// <summary>The active shot with the highest priority; of equals, the one raised last.</summary>
    internal static CameraShot? Highest
    {
        get
        {
            CameraShot? highest = null;
            foreach (var shot in ActiveShots)
                if (highest == null || shot._priority >= highest._priority) highest = shot;
            return highest;
        }
    }

    /// <summary>Another shot with the same view. It belongs to the caller, who destroys it after use.</summary>
    public CameraShot Copy(SceneObject? parent = null)
    {
        CameraShot copy = null!;
        Scenes.Create(Name, parent, made =>
        {
            made.Position = Position;
            made.Rotation = Rotation;
            copy = made.Add<CameraShot>();
            copy.Follow = Follow;
            copy.LookAt = LookAt;
            copy.FollowOffset = FollowOffset;
            copy.Distance = Distance;
            copy.LookAtOffset = LookAtOffset;
            copy.FieldOfViewDegrees = FieldOfViewDegrees;
            copy.RollDegrees = RollDegrees;
            copy.CorrectPosition = CorrectPosition;
            copy._priority = _priority;
        });
        return copy;
    }

    /// <summary>Moves the camera nearer or farther over time.</summary>
    public Tween MoveFollowOffsetTo(Vector3 offset, float seconds) =>
        Tween.To(this, static shot => shot.FollowOffset ?? default, static (shot, value) => shot.FollowOffset = value, offset, seconds);

    protected override void OnEnable() => ActiveShots.Add(this);

    protected override void OnDisable() => ActiveShots.Remove(this);

    internal ViewPoint FindView()
    {
        var (position, rotation) = (Position, Rotation);
        if (Follow) position = Follow.Position + (FollowOffset ?? rotation.Rotate(-Vector3.UnitZ) * Distance);
        if (CorrectPosition != null) position = CorrectPosition(position);
        if (LookAt) rotation = Rotations.LookRotation(LookAt.Position + LookAtOffset - position, rotation);
        if (RollDegrees != 0) rotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, RollDegrees * Angles.RadiansPerDegree);
        return new(position, rotation, FieldOfViewDegrees);
    }
}
