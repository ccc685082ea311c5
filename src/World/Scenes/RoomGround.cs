namespace _Game.Scripts;

/// <summary>
/// The floor of a room from wall to wall, around the middle of its object. Buildings stand on it, and the camera that follows the player keeps
/// over all rooms that are open. Asked once a frame by that camera; has no hook of its own that runs every frame.
/// </summary>
public sealed class RoomGround : Component
{
    /// <summary>How much the picture shows beyond the walls, at the sides, before the front and over the back wall.</summary>
    const float SideMargin = 1.2f, FrontMargin = 1.7f, BackMargin = 5;

    /// <summary>How much it shows beside the player at least.</summary>
    const float PlayerMargin = 0.8f;

    /// <summary>How soon the view follows a room that opens.</summary>
    const float Widening = 3;

    static readonly List<RoomGround> Open = [];

    static Vector2 s_low, s_high;
    static int s_frame = -1;

    public Vector2 Size;

    static RoomGround() => Statics.OnReset(() =>
    {
        Open.Clear();
        s_frame = -1;
    });

    /// <summary>Corners on the ground, x and z.</summary>
    public Vector2 Low => Middle - Half;

    /// <inheritdoc cref="Low"/>
    public Vector2 High => Middle + Half;

    Vector2 Middle => new(Position.X, Position.Z);
    Vector2 Half => Size * new Vector2(Object.Scale.X, Object.Scale.Z) / 2;

    /// <summary>Whether a point lies in the room, or that near.</summary>
    public bool Holds(Vector2 point, float tolerance) =>
        Vector2.Clamp(point, Low - new Vector2(tolerance), High + new Vector2(tolerance)) == point;

    /// <summary>Where a camera may be that would like to be at a place: a wide window shows all rooms at once and stays there.</summary>
    public static Vector3 Keep(CameraShot shot, Vector3 camera)
    {
        if (Open.Count == 0) return camera;
        Follow();
        float pitch = shot.Object.EulerAngles.X * Angles.ToRadians, halfLens = shot.FieldOfView * Angles.ToRadians / 2;
        float spread = MathF.Tan(halfLens) * Screen.Width / Screen.Height, wide = camera.Y / MathF.Sin(pitch) * spread;
        float middle = (s_low.X + s_high.X) / 2, reach = MathF.Max(0, (s_high.X - s_low.X) / 2 + SideMargin - wide);
        float front = s_low.Y - FrontMargin - camera.Y / MathF.Tan(pitch + halfLens);
        float back = s_high.Y + BackMargin - camera.Y / MathF.Tan(pitch - halfLens);
        Vector3 kept = new(Math.Clamp(camera.X, middle - reach, middle + reach), camera.Y, MathF.Max(MathF.Min(camera.Z, back), front));
        if (!shot.Follow) return kept;
        // The picture is narrower at the front than in its middle, and the player shall not walk out of its corners.
        var player = shot.Follow.Position;
        float aside = MathF.Max(0, Vector3.Dot(player - kept, shot.Object.Forward) * spread - PlayerMargin);
        return kept with { X = Math.Clamp(kept.X, player.X - aside, player.X + aside) };
    }

    protected override void OnEnable()
    {
        if (Open.Count == 0) s_frame = -1;
        Open.Add(this);
    }

    protected override void OnDisable() => Open.Remove(this);

    /// <summary>At once when a business opens, softly when a room is bought.</summary>
    static void Follow()
    {
        if (s_frame == Clock.Frame) return;
        Vector2 low = Open[0].Low, high = Open[0].High;
        foreach (var room in Open)
        {
            low = Vector2.Min(low, room.Low);
            high = Vector2.Max(high, room.High);
        }
        float share = s_frame < 0 ? 1 : MathF.Min(1, Clock.Delta * Widening);
        s_low = Vector2.Lerp(s_low, low, share);
        s_high = Vector2.Lerp(s_high, high, share);
        s_frame = Clock.Frame;
    }
}
