namespace Quenvar.Engine;

/// <summary>
/// Where the camera stands and how it looks. The camera rig fills <see cref="Current"/> once a frame; drawing and pointing both read it.
/// </summary>
/// <param name="FieldOfViewDegrees">From the bottom to the top of the picture.</param>
public readonly record struct ViewPoint(
    Vector3 Position, Quaternion Rotation, float FieldOfViewDegrees = 30, float NearDistance = 1, float FarDistance = 200)
{
    static ViewPoint() => Statics.OnReset(() => Current = Default);

    static ViewPoint Default => new(new(0, 20, -20), Angles.ToQuaternion(new(45, 0, 0)));

    public static ViewPoint Current { get; set; } = Default;

    /// <param name="aspect">Width of the picture divided by its height.</param>
    public Lens Through(float aspect) => new(this, aspect);
}
