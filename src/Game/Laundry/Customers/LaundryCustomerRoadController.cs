using System.Collections;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// Lets a customer follow its road: keeps the distance to the one in front, stops where the road says so and goes on to the next road at the
/// end. Sits beside the customer's brain; the road manager starts it and the brain ends it.
/// </summary>
public sealed class LaundryCustomerRoadController : Component
{
    const float SpeedTolerance = 0.1f;

    static readonly Wait Retry = Wait.Seconds(1);

    /// <summary>Units a second along the road.</summary>
    public float speed = 3;

    /// <summary>Set by the road manager.</summary>
    public LaundryCustomerRoadController? laundryCustomerRoadControllerInFront;

    public float maxFollowDistance;

    /// <summary>True when the customer is held up, false when it goes on.</summary>
    public Action<bool>? onMovementChange;

    RoadManager2 _roadManager2 = null!;
    bool _isPaused, _isInitialized;

    public SplineFollower Follower { get; private set; } = null!;
    public LaundryCustomerBrain Brain { get; private set; } = null!;

    /// <summary>The road it is on, if any.</summary>
    public CustomerRoad2? Road { get; set; }

    /// <summary>Called for every new customer, also one from the pool.</summary>
    public void Initialize(RoadManager2 manager)
    {
        _roadManager2 = manager;
        maxFollowDistance = manager.maxFollowDistance;
        _isPaused = false;
        _isInitialized = true;
        Follower.OnPointPassed = ControlCp;
        Follower.OnEndReached = AddOrRemoveCustomerToSpline;
        Follower.Speed = speed;
        Follower.Play();
        Follower.Enabled = Enabled = true;
        Brain.controllingWithNavmesh = false;
        Brain.Initialize();
        Brain.CustomerStacker.CollectInStart();
    }

    public void OnDespawn()
    {
        if (!_isInitialized) return;
        _isInitialized = _isPaused = Enabled = Follower.Enabled = Brain.Agent.Enabled = false;
        Follower.OnPointPassed = null;
        Follower.OnEndReached = null;
        StopAllRoutines();
        if (Road) _roadManager2.DequequeCustomer(this, Road);
    }

    public void ResumeCustomerMovement()
    {
        if (Road) Brain.TryGoToCheckout(new(this, Road, isStopped: false));
        Follower.Play();
        _isPaused = false;
    }

    protected override void OnCreate()
    {
        Follower = Find<SplineFollower>()!;
        Brain = Find<LaundryCustomerBrain>()!;
    }

    protected override void OnFrame()
    {
        var ahead = laundryCustomerRoadControllerInFront;
        bool isHeld = _isPaused || (ahead && ahead.Follower.Distance - Follower.Distance < maxFollowDistance);
        if (isHeld ? Follower.Speed == 0 : MathF.Abs(Follower.Speed - speed) <= SpeedTolerance) return;
        onMovementChange.Raise(isHeld);
        Follower.Speed = isHeld ? 0 : speed;
    }

    void ControlCp(SplineMove move)
    {
        if (_isPaused || Road == null || !_roadManager2.ControlCp(move.Point)) return;
        _isPaused = true;
        Follower.Pause();
        Brain.TryGoToCheckout(new(this, Road, isStopped: true));
    }

    void AddOrRemoveCustomerToSpline(SplineMove move) => StartRoutine(GoOn());

    IEnumerator GoOn()
    {
        while (_isPaused) yield return null;
        if (Road == null) yield break;
        CustomerRoad2? next = null;
        while (!Road.isLastRoad && (next = TryGetEmptySpline(Road)) == null) yield return Retry;
        _roadManager2.DequequeCustomer(this, Road);
        if (next) _roadManager2.EnqueueCustomer(this, next);
        else
        {
            Brain.OnDespawn();
            Pool.Return(this);
        }
    }

    /// <summary>The emptiest road to go on to. Without one the customer waits.</summary>
    CustomerRoad2? TryGetEmptySpline(CustomerRoad2 road)
    {
        CustomerRoad2? choice = null;
        int best = int.MaxValue;
        foreach (var connected in road.connectedRoads)
        {
            if (connected.CurrentRoadState == CustomerRoad2.RoadState.Full || !connected.Object.ActiveInScene) continue;
            if (!connected.isBridge) Consider(connected, connected.currentCustomerCount);
            else
                foreach (var behind in connected.connectedRoads)
                {
                    int score = connected.currentCustomerCount + behind.currentCustomerCount + 1;
                    if (behind.maxCustomerCount >= score) Consider(connected, score);
                }
        }
        _isPaused = choice == null;
        return choice;

        void Consider(CustomerRoad2 candidate, int score)
        {
            if (score < best) (choice, best) = (candidate, score);
        }
    }
}
