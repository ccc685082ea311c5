/*
 * Drives iterators as routines that take a step, name what they wait for and go on once that has
 * come. Start enters a routine in Running, which Resume walks at each point of the frame, and in
 * its object's Routines, through which Lifecycle stops it, then takes the first step at once. Step
 * moves the iterator, Await turns the yielded value into the wait fields, and IsDue tests these on
 * later calls. Stop and Fail end a routine, but it stays in Running, skipped, until Resume has
 * walked the list for WaitKind.Frames.
 */
using System.Collections;

namespace Quenvar.Engine;

/// <summary>Steps that run over many frames. Belongs to an object and ends when that is deactivated or destroyed.</summary>
public sealed class Routine : IWait
{
    static readonly List<Routine> Running = [];

    /// <summary>
    /// The iterators that wait for the nested one in _steps, the innermost caller on top; null
    /// until something is nested.
    /// </summary>
    Stack<IEnumerator>? _callers;
    IEnumerator _steps;
    WaitKind _waitKind;
    /// <summary>
    /// A frame number for WaitKind.Frames, seconds for GameTime and RealTime; the other kinds don't
    /// look at it.
    /// </summary>
    double _waitEnd;
    int _yieldFrame;
    object? _awaited;
    bool _isStepping;

    static Routine() => Statics.OnReset(Running.Clear);

    Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        _steps = steps;
    }

    /// <summary>Whether the routine has finished, was stopped, has failed or never began.</summary>
    public bool IsOver { get; private set; }

    internal Component Owner { get; }

    internal static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDestroyed || !owner.Object.IsActiveInScene)
        {
            Log.WarningWithStack($"{owner} is not active and can't run {steps.GetType().Name}");
            routine.IsOver = true;
            return routine;
        }
        (owner.Object.Routines ??= []).Add(routine);
        // Both lists must be entered before the first step, since that may already end the
        // routine. Stop takes it out of Routines only once, and an ended one added afterwards
        // would keep Lifecycle.StopRoutines looping forever.
        Running.Add(routine);
        routine.Step();
        return routine;
    }

    public void Stop()
    {
        if (IsOver) return;
        IsOver = true;
        Owner.Object.Routines?.Remove(this);
        // An iterator must not be disposed from within its own MoveNext, so when a routine stops
        // itself, Step disposes after the iterator has returned.
        if (!_isStepping) Dispose();
    }

    /// <summary>Resumes whoever has waited long enough.</summary>
    /// <param name="point">The point that the frame has reached: a physics step, its end, or Frames for all other kinds of waiting.</param>
    internal static void Resume(WaitKind point)
    {
        // Routines started during the walk land beyond this count; they have just taken their
        // first step. Ended ones are removed only after the walk, so the indexes hold.
        int count = Running.Count;
        for (int i = 0; i < count; i++)
        {
            var routine = Running[i];
            if (!routine.IsOver && routine.IsDue(point)) routine.Step();
        }
        if (point == WaitKind.Frames) Running.RemoveAll(static routine => routine.IsOver);
    }

    bool IsDue(WaitKind point)
    {
        // Physics points compare the kind alone and pass over _yieldFrame, so a routine can go on
        // at several of them within one frame.
        if (point != WaitKind.Frames) return _waitKind == point;
        // What yields in frame 10 is tested from frame 11 on, even if its wait is over sooner.
        if (_yieldFrame >= Clock.Frame) return false;
        return _waitKind switch
        {
            WaitKind.Frames => Clock.Frame >= _waitEnd,
            WaitKind.GameTime => Clock.GameTime >= _waitEnd - Clock.ToleranceSeconds,
            WaitKind.RealTime => Clock.RealTime >= _waitEnd - Clock.ToleranceSeconds,
            WaitKind.Condition => IsMet((Func<bool>)_awaited!),
            WaitKind.Other => ((IWait)_awaited!).IsOver,
            WaitKind.Task => HasEnded((Task)_awaited!),
            _ => false,
        };
    }

    /// <summary>Whether a condition is met. One that fails ends the routine, like a failing step.</summary>
    bool IsMet(Func<bool> condition)
    {
        try { return condition(); }
        catch (Exception failure)
        {
            Fail(failure);
            return false;
        }
    }

    /// <summary>Whether a task has ended. One that fails ends the routine, like a failing step.</summary>
    bool HasEnded(Task task)
    {
        // A cancelled task counts as completed, so the routine goes on after it.
        if (!task.IsFaulted) return task.IsCompleted;
        Fail(task.Exception.GetBaseException());
        return false;
    }

    void Step()
    {
        _isStepping = true;
        try
        {
            // Nested iterators begin, and their callers go on after them, without a frame in
            // between; only a value that isn't an iterator makes the routine wait.
            while (!IsOver)
            {
                if (!_steps.MoveNext())
                {
                    (_steps as IDisposable)?.Dispose();
                    if (_callers is not { Count: > 0 })
                    {
                        Stop();
                        return;
                    }
                    _steps = _callers.Pop();
                }
                else if (_steps.Current is IEnumerator inner)
                {
                    (_callers ??= []).Push(_steps);
                    _steps = inner;
                }
                else
                {
                    Await(_steps.Current);
                    break;
                }
            }
            if (IsOver) Dispose();
        }
        catch (Exception failure)
        {
            Fail(failure);
        }
        finally
        {
            _isStepping = false;
        }
    }

    void Await(object? awaited)
    {
        _yieldFrame = Clock.Frame;
        _awaited = null;
        _waitKind = WaitKind.Frames;
        _waitEnd = 0;
        switch (awaited)
        {
            case null:
                break;
            case Wait wait:
                _waitKind = wait.Kind;
                _awaited = wait.Condition;
                // A wait of 3 frames begun in frame 10 ends at 13; kinds without a clock just keep
                // the amount.
                _waitEnd = wait.Amount + wait.Kind switch
                {
                    WaitKind.GameTime => Clock.GameTime,
                    WaitKind.RealTime => Clock.RealTime,
                    WaitKind.Frames => Clock.Frame,
                    _ => 0,
                };
                break;
            // A Routine is an IWait too, so yielding one waits until it is over, whether it
            // finished, failed or was stopped.
            case IWait other:
                _waitKind = WaitKind.Other;
                _awaited = other;
                break;
            case Task task:
                _waitKind = WaitKind.Task;
                _awaited = task;
                break;
            default:
                // Step catches this, so an unsuitable value ends the routine like any other
                // failure.
                throw new InvalidOperationException($"A routine can't wait for a {awaited.GetType().Name}");
        }
    }

    void Fail(Exception failure)
    {
        Log.Exception(failure, $"Routine {_steps.GetType().Name} of {Owner}");
        // Cleared so that Stop disposes at once. A routine that had stopped itself before it threw
        // is over already, and Stop would return early, hence the direct Dispose.
        _isStepping = false;
        if (IsOver) Dispose();
        else Stop();
    }

    /// <summary>Disposing the iterators runs their finally blocks, from the innermost out.</summary>
    void Dispose()
    {
        // Each iterator has its own catch, so a failing finally block doesn't keep those of its
        // callers from running.
        do
        {
            try { (_steps as IDisposable)?.Dispose(); }
            catch (Exception failure) { Log.Exception(failure, $"Ending a routine of {Owner}"); }
        }
        while (_callers is not null && _callers.TryPop(out _steps!));
    }
}
