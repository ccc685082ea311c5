using _Game.Scripts.ActionQueueSystem.Interfaces;

namespace _Game.Scripts.ActionQueueSystem;

/// <summary>Lets the scripted sequences of a scene run one after the other. Owned by the scene's controller.</summary>
public sealed class ActionQueueHandler
{
    /// <summary>Seconds after which a sequence counts as over.</summary>
    const float MaxActionSeconds = 20;

    readonly List<(ActionElement Element, int Priority)> _waiting = [];
    SceneController _sceneController = null!;
    bool _hasOngoingAction;
    float _passedSeconds;

    /// <summary>The sequence that runs or, between two, ran last.</summary>
    public ActionElement? CurrentActionElement { get; private set; }

    public void Resolve(SceneController sceneController) => _sceneController = sceneController;

    /// <summary>Starts the sequence if nothing runs, else lets it wait. One that waits already keeps its place.</summary>
    public void EnlistToActionQueue(ActionElement element, int priority)
    {
        if (_waiting.Exists(waiting => waiting.Element == element)) return;
        if (_hasOngoingAction) _waiting.Add((element, priority));
        else if (!element.IsActionCompleted) Start(element);
    }

    void Start(ActionElement element)
    {
        CurrentActionElement = element;
        _hasOngoingAction = true;
        _passedSeconds = 0;
        _sceneController.OnTick += Tick;
        element.BeginTurn(OnTurnEnded);
    }

    void Tick()
    {
        _passedSeconds += Clock.Delta;
        if (_passedSeconds < MaxActionSeconds) return;
        _passedSeconds = 0;
        CurrentActionElement!.CompleteAction();
    }

    void OnTurnEnded()
    {
        _sceneController.OnTick -= Tick;
        _hasOngoingAction = false;
        if (TakeNext() is { } next) Start(next);
    }

    /// <summary>
    /// Takes the waiting sequence with the highest priority; of equals, the one enlisted last. Those completed while they waited are dropped.
    /// </summary>
    ActionElement? TakeNext()
    {
        _waiting.RemoveAll(static waiting => waiting.Element.IsActionCompleted);
        int best = _waiting.Count - 1;
        if (best < 0) return null;
        for (int i = best - 1; i >= 0; i--)
            if (_waiting[i].Priority > _waiting[best].Priority) best = i;
        var element = _waiting[best].Element;
        _waiting.RemoveAt(best);
        return element;
    }
}
