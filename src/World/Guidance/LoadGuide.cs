namespace Quenvar.World;

/// <summary>
/// Leads the player to where his load belongs once he has reached for something else in vain, until his hands are rid of it. Part of the scene; the
/// player's hands call it. While others lead him it keeps quiet.
/// </summary>
public sealed class LoadGuide : Component
{
    const float ArrowHeight = 1.2f, LookPause = 0.3f;

    public PlayerIdleStack hands = null!;
    public TutorialArrowController pointer = null!;

    List<InputStorage> _goals = [];
    Currency? _load;
    InputStorage? _goal;
    double _nextLookTime;

    protected override void OnStart() => _goals = Scenes.FindAll<InputStorage>(includesInactive: true);

    protected override void OnEnable()
    {
        hands.onBlocked += LeadAwayWith;
        hands.OnStacked += LookAtHands;
    }

    protected override void OnDisable()
    {
        hands.onBlocked -= LeadAwayWith;
        hands.OnStacked -= LookAtHands;
    }

    /// <summary>Leads on to another place once the goal has no room left. Where all are full, the player may as well wait at the old one.</summary>
    protected override void OnFrame()
    {
        if (!_goal || Clock.GameTime < _nextLookTime || Takes(_goal, _load!)) return;
        _nextLookTime = Clock.GameTime + LookPause;
        var next = FindGoal(_load!);
        if (!next) return;
        pointer.StopActiveTutorial();
        LeadTo(next);
    }

    void LeadAwayWith(Currency load)
    {
        if (_goal || pointer.IsPlayerLed) return;
        var goal = FindGoal(load);
        if (!goal) return;
        _load = load;
        LeadTo(goal);
    }

    void LookAtHands()
    {
        if (!_goal || hands.ownedCurrencies.Contains(_load!)) return;
        pointer.StopActiveTutorial();
        _goal = null;
    }

    void LeadTo(InputStorage goal)
    {
        _goal = goal;
        pointer.Lead(goal.Object, ArrowHeight);
    }

    /// <summary>The nearest place that takes such things from the player.</summary>
    InputStorage? FindGoal(Currency load)
    {
        InputStorage? nearest = null;
        float minDistance = float.PositiveInfinity;
        foreach (var storage in _goals)
        {
            if (!Takes(storage, load)) continue;
            float distance = Vector3.Distance(storage.Position, hands.Position);
            if (distance < minDistance) (nearest, minDistance) = (storage, distance);
        }
        return nearest;
    }

    bool Takes(InputStorage storage, Currency load) =>
        storage.Object.IsActiveInScene && !storage.isFullPotentially && !storage.isSelfMachine
        && storage.HasCurrency(load) && hands.DealsWith(storage);
}
