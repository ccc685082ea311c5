namespace Quenvar.Art.Town;

/// <summary>
/// Takes its object round a closed course for ever: people, a car, a boat. Waits for whoever stands on the course and in a trigger on the same
/// object. Whoever builds the object adds it with <see cref="Send"/>; it moves in every frame.
/// </summary>
public sealed class RoundTrip : Component
{
    const float HeldUpSeconds = 0.6f, BrakingSeconds = 0.35f, LookAheadDistance = 0.5f, AskingPause = 3;

    /// <summary>Distance from the course up to which a body would be touched, and how far ahead and how closely the course is searched for it.</summary>
    const float TouchDistance = 1.1f, SearchDistance = 5, SearchStep = 0.5f;

    RoundedPath _course = null!;
    float _speed, _speedShare = 1, _distance;
    double _lastBlockedTime = double.MinValue, _nextAskingTime;

    /// <summary>Raised when somebody is in the way, and again and again while he stays there.</summary>
    public event Action? OnHeldUp;

    /// <param name="speed">In units a second.</param>
    /// <param name="startShare">Share of the course that is done already.</param>
    /// <param name="cutDistance">How early a corner is cut.</param>
    public static RoundTrip Send(SceneObject walker, float speed, float startShare, float cutDistance, params Vector3[] corners) =>
        walker.Add<RoundTrip>(it =>
        {
            it._course = new(corners, cutDistance, isClosed: true);
            it._speed = speed;
            it._distance = it._course.Length * startShare;
            walker.LocalPosition = corners[0];
            it._course.PlaceTraveller(walker, it._distance, LookAheadDistance);
        });

    protected override void OnFrame()
    {
        bool isHeldUp = Clock.GameTime - _lastBlockedTime < HeldUpSeconds;
        if (isHeldUp && Clock.GameTime >= _nextAskingTime)
        {
            _nextAskingTime = Clock.GameTime + AskingPause;
            OnHeldUp.Raise();
        }
        _speedShare = Numbers.MoveTowards(_speedShare, isHeldUp ? 0 : 1, Clock.Delta / BrakingSeconds);
        _distance = (_distance + _speed * _speedShare * Clock.Delta) % _course.Length;
        _course.PlaceTraveller(Object, _distance, LookAheadDistance);
    }

    /// <summary>Notes that somebody is in the way. Triggers don't count: they only show what somebody could reach from where he stands.</summary>
    protected override void OnTriggerStay(Collider other)
    {
        if (!other.IsTrigger && IsOnCourse(other.Object.Position)) _lastBlockedTime = Clock.GameTime;
    }

    /// <summary>Whether the course leads to this place soon. Before a bend the trigger also reaches whoever stands beside the road.</summary>
    bool IsOnCourse(Vector3 place)
    {
        var local = Object.Parent!.ToLocal(place) with { Y = 0 };
        for (float ahead = 0; ahead <= SearchDistance; ahead += SearchStep)
            if (Vector3.Distance(_course.PlaceAt(_distance + ahead) with { Y = 0 }, local) < TouchDistance) return true;
        return false;
    }
}
