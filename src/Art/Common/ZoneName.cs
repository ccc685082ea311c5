namespace Quenvar.Art;

/// <summary>
/// What one gets at a zone on the floor, in a word or two. Lies beside its sign and is listed while that shows; whoever writes names on the
/// floor looks through the list.
/// </summary>
public sealed class ZoneName : Component
{
    static readonly List<ZoneName> Shown = [];

    public string title = "";

    /// <summary>Says what to do where there is nothing to get yet; null once there is. Asked whenever the name comes up.</summary>
    public Func<string?>? adviseNow;

    /// <summary>Tells whether the name would only cover what helps more now, such as a price beside it; null if it never does.</summary>
    public Func<bool>? isNeedless;

    /// <summary>Width and depth of the zone.</summary>
    public Vector2 size;

    /// <summary>Distance from which the name is to be read already. Without it only whoever stands there for something reads it.</summary>
    public float readingDistance;

    static ZoneName() => Statics.OnReset(Shown.Clear);

    /// <summary>The names of all zones that can be seen.</summary>
    public static List<ZoneName> AllShown => Shown;

    /// <summary>What notices whoever stands at the zone; none where the name is that of a house.</summary>
    public Collider? Trigger { get; private set; }

    /// <summary>What is to be read at the zone now.</summary>
    public string Words => adviseNow?.Invoke() ?? title;

    public bool IsNeedless => isNeedless?.Invoke() ?? false;

    /// <summary>The middle of the zone's edge towards the camera. Signs are read from there, however their owners stand.</summary>
    public Vector3 FrontEdgeMiddle => Position - Vector3.UnitZ * (size.Y / 2 * Object.Scale.Z);

    /// <summary>Distance from the zone to a place on the floor; 0 for a place on it.</summary>
    public float DistanceTo(Vector3 place)
    {
        var away = Vector3.Abs(place - Position) - new Vector3(size.X, 0, size.Y) / 2 * Object.Scale;
        return new Vector2(MathF.Max(away.X, 0), MathF.Max(away.Z, 0)).Length();
    }

    /// <summary>Whether the name is meant for somebody: the zone counts for him where he stands, or he is near enough to read it before.</summary>
    public bool Notices(Collider body) =>
        Trigger && readingDistance == 0 ? Physics.Overlaps(Trigger, body) : DistanceTo(body.Object.Position) <= readingDistance;

    protected override void OnCreate() => Trigger = FindInParents<BoxCollider>();

    protected override void OnEnable() => Shown.Add(this);

    protected override void OnDisable() => Shown.Remove(this);
}
