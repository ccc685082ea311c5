namespace Quenvar.Playthrough;

/// <summary>Knows the ways round the furniture, as a player sees them: an invisible walker that goes a step ahead and waits.</summary>
sealed class PathGuide
{
    const float ScoutDistance = 0.9f, FarDistance = 2.7f, ArrivalDistance = 0.2f, SecondsBeforeStep = 3, StepSeconds = 0.6f,
        StuckCheckPause = 0.5f, StuckDistance = 0.1f, NearDistance = 1, PatienceSeconds = 10, SqueezeSeconds = 1;

    GroundAgent? _scout;
    Vector3 _goal, _lastPlace;
    Vector2 _step = Vector2.UnitY;
    double _nextStuckCheck, _lastStepTime, _squeezeEnd, _nextStepTime, _stepEnd;

    /// <summary>
    /// Steers the player to where something happens to whoever stops. For whoever has stood there already, such as before a walk to town or a window
    /// that he closed, it only happens again once he has gone and come back.
    /// </summary>
    public void LeadToStop(PlayerHands hands, Vector3 place)
    {
        if (Clock.GameTime < _stepEnd) hands.Stick = _step;
        else if (!Lead(hands, place)) _nextStepTime = Clock.GameTime + SecondsBeforeStep;
        else if (Clock.GameTime > _nextStepTime)
        {
            _step = new(_step.Y, -_step.X); // the last way may have ended at a wall
            _stepEnd = Clock.GameTime + StepSeconds;
        }
    }

    /// <summary>Steers the player; true once there, with the stick let go.</summary>
    public bool Lead(PlayerHands hands, Vector3 goal)
    {
        var player = GameManager.Instance.playerMovement.Object;
        var wayLeft = (goal - player.Position).Flat();
        if (Clock.GameTime < _squeezeEnd && wayLeft.Length() > ArrivalDistance)
        {
            hands.Stick = new Vector2(wayLeft.X, wayLeft.Z).Normalised();
            return false;
        }
        if (!_scout)
            Scenes.Create("Scout", build: made => _scout = made.Add<GroundAgent>(agent =>
            {
                agent.Acceleration = 1000;
                agent.Speed = 12;
            }));
        bool isWaiting = hands.Stick == default && wayLeft.Length() < FarDistance;
        if (goal != _goal || (_scout!.Position - player.Position).Flat().Length() > FarDistance || (!isWaiting && IsStuck(player.Position)))
        {
            _goal = goal;
            _scout!.PlaceAt(player.Position);
            _scout.GoTo(goal);
        }
        var offset = (_scout.Position - player.Position).Flat();
        _scout.Speed = offset.Length() > ScoutDistance ? 0.01f : 12;
        bool isThere = !_scout.HasPath && offset.Length() < ArrivalDistance;
        if (!isThere) _lastStepTime = Clock.GameTime;
        float patience = wayLeft.Length() switch { > FarDistance => 0, > NearDistance => PatienceSeconds, _ => float.PositiveInfinity };
        if (isThere && Clock.GameTime >= _lastStepTime + patience)
        {
            // He stands between cars, where no way is known. A person squeezes past them, and then looks for one again.
            _squeezeEnd = Clock.GameTime + SqueezeSeconds;
            _goal = default;
        }
        hands.Stick = isThere ? Vector2.Zero : new Vector2(offset.X, offset.Z).Normalised();
        return isThere;
    }

    /// <summary>Something has come between the player and the walker.</summary>
    bool IsStuck(Vector3 place)
    {
        if (Clock.GameTime < _nextStuckCheck) return false;
        _nextStuckCheck = Clock.GameTime + StuckCheckPause;
        bool isStuck = Vector3.Distance(place, _lastPlace) < StuckDistance;
        _lastPlace = place;
        return isStuck;
    }
}
