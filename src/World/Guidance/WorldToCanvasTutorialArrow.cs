namespace _Game.Scripts;

/// <summary>
/// An arrow on the screen that leads the player to a place: it points down at the place, or while that is out of sight circles the player
/// and points the way. Lives in the managers scene; tutorials start it, give it its target and finish it. Works after all movement, in pixels.
/// </summary>
public sealed class WorldToCanvasTutorialArrow : Component
{
    const int PulseTweenId = 122315632;
    const float PulseScale = 0.7f, PulseSeconds = 0.4f, PlayerHeight = 1, PointerGap = 150, MinDistance = 0.00001f;

    /// <summary>The place to which the arrow leads; null hides it.</summary>
    public SceneObject? target;

    public SceneObject player = null!;

    /// <summary>
    /// Marker on the player, marker on the target, and the arrow itself with a pointer whose first child is the graphic. The graphic points up.
    /// </summary>
    public UiRect playerFollower = null!, targetFollower = null!, mainFollower = null!;

    public UiCanvas canvasRect = null!;

    /// <summary>Distance from the player's marker to the arrow, in canvas units.</summary>
    public float arrowOffset = 50;

    /// <summary>How fast the arrow follows.</summary>
    public float speed = 25;

    UiRect _pointer = null!, _graphic = null!;

    /// <summary>Whether tutorials point with this arrow and not with those in the world.</summary>
    public static bool IsWanted => LaundryRemoteConfig.Current.ArrowOnboardingState == ArrowOnboardingState.Sprite;

    /// <summary>Leads the player to a place from now on; null ends that.</summary>
    public void LeadTo(SceneObject? place)
    {
        target = place;
        if (place) StartTutorial();
        else FinishTutorial();
    }

    public void StartTutorial()
    {
        canvasRect.Object.Active = true;
        Enabled = true;
        ChangeAnim(PulseScale, PulseSeconds);
    }

    /// <summary>Lets the arrow pulse to another height.</summary>
    public void ChangeAnim(float endValue, float seconds)
    {
        Tweens.Kill(PulseTweenId);
        _graphic.Scale = Vector2.One;
        _graphic.ScaleYTo(endValue, seconds).Loops(Tween.EndlessLoops, LoopKind.Yoyo).Id(PulseTweenId);
    }

    public void FinishTutorial()
    {
        Tweens.Kill(PulseTweenId);
        canvasRect.Object.Active = false;
        Enabled = false;
    }

    /// <summary>Turns a follower a little further towards a point of the screen.</summary>
    public void LookAtTarget(SceneObject follower, Vector3 point)
    {
        var offset = point - follower.Position;
        if (offset.X == 0 && offset.Y == 0) return;
        var goal = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-offset.X, offset.Y));
        follower.Rotation = Rotations.Slerp(follower.Rotation, goal, MathF.Min(1, Clock.Delta * speed));
    }

    protected override void OnCreate()
    {
        _pointer = mainFollower.Object.Child(0).Find<UiRect>()!;
        _graphic = _pointer.Object.Child(0).Find<UiRect>()!;
        FinishTutorial();
    }

    protected override void OnLateFrame()
    {
        bool hasTarget = target;
        mainFollower.Object.Active = hasTarget;
        if (!hasTarget) return;
        var (from, _) = ProjectToScreen(player.Position + Vector3.UnitY * PlayerHeight);
        var (to, isAhead) = ProjectToScreen(target!.Position);
        playerFollower.Position = from;
        targetFollower.Position = to;
        if (isAhead && IsInside(to)) PointDownAt(to);
        else CircleAround(from, to);
    }

    /// <summary>Where a place in the world lies on the screen. What is behind the camera is projected the wrong way round.</summary>
    static (Vector3 Pixel, bool IsAhead) ProjectToScreen(Vector3 place)
    {
        var seen = CameraRig.WorldToScreen(place);
        var pixel = new Vector3(seen.X, seen.Y, 0);
        return seen.Z > 0 ? (pixel, true) : (new Vector3(Screen.Width, Screen.Height, 0) - pixel, false);
    }

    bool IsInside(Vector3 pixel)
    {
        var margin = playerFollower.Size / 2 * Screen.Scale;
        var size = canvasRect.Size * Screen.Scale;
        return pixel.X >= margin.X && pixel.Y >= margin.Y && pixel.X <= size.X - margin.X && pixel.Y <= size.Y - margin.Y;
    }

    void PointDownAt(Vector3 pixel)
    {
        mainFollower.Position = pixel;
        mainFollower.TurnDegrees = 0;
        _pointer.TurnDegrees = 180;
        _graphic.AnchoredPosition = new(0, -PointerGap - _graphic.Height);
    }

    void CircleAround(Vector3 from, Vector3 to)
    {
        var offset = to - from;
        var direction = offset.Length() < MinDistance ? Vector3.Zero : Vector3.Normalize(offset);
        var goal = from + direction * (arrowOffset * Screen.Scale);
        mainFollower.Position = Vectors.Lerp(mainFollower.Position, goal, Math.Clamp(Clock.Delta * speed, 0, 1));
        LookAtTarget(mainFollower.Object, to);
        _pointer.TurnDegrees = 0;
        _graphic.AnchoredPosition = Vector2.Zero;
    }
}
