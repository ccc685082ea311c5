namespace Quenvar.Laundry;

/// <summary>
/// Lets a customer follow its road: keeps the distance to the one in front, stops where the road says so and goes on to the next road at the
/// end. The road manager starts it; whoever serves the customer at a stop sends it on.
/// </summary>
public abstract class RoadWalker : Component
{
    const float SpeedTolerance = 0.1f;

    static readonly Wait RetryWait = Wait.Seconds(1);

    /// <summary>Speed of the customer, in units a second along the road.</summary>
    public float speed = 3;

    /// <summary>Called with true when the customer has come to a stop, with false when somebody sends it on.</summary>
    public Action<bool>? onStop;

    /// <summary>Called with true when the customer is held up, with false when it goes on.</summary>
    public Action<bool>? onMovementChange;

    FootRoadManager _manager = null!;
    bool _isInitialized;

    public SplineFollower Follower { get; private set; } = null!;

    /// <summary>The road that the customer is on, if any.</summary>
    public FootRoad? Road { get; set; }

    /// <summary>The customer that this one follows; set by the road manager.</summary>
    public RoadWalker? InFront { get; set; }

    /// <summary>Whether the customer waits at a stop, or at the end of a road for room on the next.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>Puts the customer under a road manager. Called for every new one, also one from the pool.</summary>
    public virtual void Initialize(FootRoadManager manager)
    {
        _manager = manager;
        _isInitialized = true;
        IsPaused = false;
        Follower.OnPointPassed = StopAtPoint;
        Follower.OnEndReached = _ => StartRoutine(GoToNextRoad());
        Follower.Speed = speed;
        Follower.Play();
        Follower.Enabled = Enabled = true;
    }

    /// <summary>Called when the customer goes back to the pool, from wherever it was.</summary>
    public virtual void OnDespawn()
    {
        if (!_isInitialized) return;
        _isInitialized = false;
        LeaveRoad();
    }

    /// <summary>Takes the customer off its road; from now on something else moves it.</summary>
    public void LeaveRoad()
    {
        IsPaused = Enabled = Follower.Enabled = false;
        Follower.OnPointPassed = null;
        Follower.OnEndReached = null;
        StopAllRoutines();
        if (Road) _manager.DequequeCustomer(this);
    }

    public void ResumeCustomerMovement()
    {
        if (Road) ReportStop(Road, isStopped: false);
        Follower.Play();
        IsPaused = false;
    }

    protected override void OnCreate() => Follower = Find<SplineFollower>()!;

    protected override void OnFrame()
    {
        bool isHeld = IsPaused || (InFront && InFront.Follower.Distance - Follower.Distance < _manager.maxFollowDistance);
        bool hasRightSpeed = isHeld ? Follower.Speed == 0 : MathF.Abs(Follower.Speed - speed) <= SpeedTolerance;
        if (hasRightSpeed) return;
        onMovementChange.Raise(isHeld);
        Follower.Speed = isHeld ? 0 : speed;
    }

    /// <summary>What listeners to the stops are told of this customer's.</summary>
    protected abstract object DescribeStop(FootRoad road, bool isStopped);

    /// <summary>Called when the customer has come to the end of the last road.</summary>
    protected abstract void GoHome();

    void ReportStop(FootRoad road, bool isStopped)
    {
        onStop.Raise(isStopped);
        _manager.stopPointReached.Raise(DescribeStop(road, isStopped));
    }

    void StopAtPoint(SplineEvent passed)
    {
        if (IsPaused || Road == null || !_manager.ControlCp(passed.Point)) return;
        IsPaused = true;
        Follower.Pause();
        ReportStop(Road, isStopped: true);
    }

    IEnumerator GoToNextRoad()
    {
        while (IsPaused) yield return null;
        if (Road == null) yield break;
        if (Road.isLastRoad)
        {
            _manager.DequequeCustomer(this);
            GoHome();
            yield break;
        }
        var next = ChooseRoadOrWait(Road);
        while (next == null)
        {
            yield return RetryWait;
            next = ChooseRoadOrWait(Road);
        }
        _manager.DequequeCustomer(this);
        _manager.EnqueueCustomer(this, next);
    }

    /// <summary>The emptiest road that the customer can go on to. If there is none, he waits.</summary>
    FootRoad? ChooseRoadOrWait(FootRoad road)
    {
        FootRoad? choice = null;
        int best = int.MaxValue;
        foreach (var connected in road.connectedRoads)
        {
            if (connected.CurrentRoadState == FootRoad.RoadState.Full || !connected.Object.IsActiveInScene) continue;
            if (!connected.isBridge) Consider(connected, connected.currentCustomerCount);
            else
                foreach (var behind in connected.connectedRoads)
                {
                    int score = connected.currentCustomerCount + behind.currentCustomerCount + 1;
                    if (behind.maxCustomerCount >= score) Consider(connected, score);
                }
        }
        IsPaused = choice == null;
        return choice;

        void Consider(FootRoad candidate, int score)
        {
            if (score < best) (choice, best) = (candidate, score);
        }
    }
}
