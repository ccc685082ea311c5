namespace _Game.Scripts.ActionQueueSystem.Interfaces;

/// <summary>
/// A scripted sequence in the queue of its scene. Its owner enlists it and says when it is over. Enlisted
/// again while it runs, it gets a second turn with the new callbacks.
/// </summary>
public sealed class ActionElement
{
    ActionQueueHandler _actionQueueHandler = null!;

    /// <summary>Set while this element has its turn; tells the queue that it is over, whatever the owner does meanwhile.</summary>
    Action? _turnEnded;

    (Action? Started, Action? Completed)? _next;

    public event Action? onActionStarted, onActionCompleted;

    public IHasActionElement HasActionElement { get; private set; } = null!;

    public bool IsOngoing { get; private set; }

    public bool IsActionCompleted { get; private set; }

    public void ResolveDependencies(IHasActionElement owner, ActionQueueHandler handler)
    {
        HasActionElement = owner;
        _actionQueueHandler = handler;
    }

    /// <summary>Enlists the sequence, and calls back when its turn begins. Higher priorities come first.</summary>
    public void EnlistToActionQueue(Action onStarted, int priority = 1) =>
        EnlistToActionQueue(onEnlisted: null, onStarted, onCompleted: null, priority);

    /// <summary>
    /// Enlists the sequence: calls the first callback at once and the others when its turn begins and ends. Higher priorities come first.
    /// </summary>
    public void EnlistToActionQueue(Action? onEnlisted, Action? onStarted, Action? onCompleted, int priority = 1)
    {
        onEnlisted.Raise();
        if (_turnEnded is null) (onActionStarted, onActionCompleted) = (onStarted, onCompleted);
        else _next = (onStarted, onCompleted);
        _actionQueueHandler.EnlistToActionQueue(this, priority);
        IsActionCompleted = false;
    }

    public void StartAction()
    {
        IsOngoing = true;
        IsActionCompleted = false;
        onActionStarted.Raise();
    }

    /// <summary>Ends the sequence. Does nothing the second time.</summary>
    public void CompleteAction()
    {
        if (IsActionCompleted) return;
        IsOngoing = false;
        IsActionCompleted = true;
        onActionCompleted.Raise();
        var turnEnded = _turnEnded;
        _turnEnded = null;
        if (_next is { } next)
        {
            onActionStarted = next.Started;
            onActionCompleted = next.Completed;
            IsActionCompleted = false;
            _next = null;
        }
        turnEnded?.Invoke();
    }

    /// <summary>Forgets the callbacks and that the sequence was completed. Without this it can't start from an idle queue again.</summary>
    public void Reset()
    {
        IsOngoing = false;
        IsActionCompleted = false;
        onActionStarted = null;
        onActionCompleted = null;
    }

    internal void BeginTurn(Action onEnded)
    {
        _turnEnded = onEnded;
        StartAction();
    }
}
