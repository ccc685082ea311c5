namespace Quenvar.World;

/// <summary>
/// Leads the player to where his load belongs once he has reached for something else in vain, until his hands are rid of it. Part of the scene; the
/// player's hands call it. While others lead him it keeps quiet.
/// </summary>
public sealed class LoadGuide : Component
{
    const float ArrowHeight = 1.2f;

    public PlayerIdleStack hands = null!;
    public TutorialArrowController pointer = null!;

    List<InputStorage> _goals = [];
    Currency? _load;
    SceneObject? _goal;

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

    void LeadAwayWith(Currency load)
    {
        if (_goal || pointer.arrows.horizontalArrow.Object.Active) return;
        var goal = FindGoal(load);
        if (!goal) return;
        (_load, _goal) = (load, goal);
        pointer.StartTutorial();
        pointer.StartTutorialTarget(goal, ArrowHeight, showWithCamera: false);
    }

    void LookAtHands()
    {
        if (!_goal || hands.ownedCurrencies.Contains(_load!)) return;
        pointer.FinishForTargetTutorial(_goal);
        pointer.Forget(_goal);
        pointer.FinishTutorial();
        _goal = null;
    }

    /// <summary>The nearest place that takes such things from the player.</summary>
    SceneObject? FindGoal(Currency load)
    {
        InputStorage? nearest = null;
        float minDistance = float.PositiveInfinity;
        foreach (var storage in _goals)
        {
            if (!storage.Object.IsActiveInScene || storage.isFullPotentially || storage.isSelfMachine) continue;
            if (!storage.HasCurrency(load) || !hands.DealsWith(storage)) continue;
            float distance = Vector3.Distance(storage.Position, hands.Position);
            if (distance < minDistance) (nearest, minDistance) = (storage, distance);
        }
        return nearest ? nearest.Object : null;
    }
}
