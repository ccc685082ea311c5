namespace Quenvar.Engine;

/// <summary>
/// What runs behind a handle: time, loops and callbacks of a tween or sequence. Stepped by <see cref="Tweens"/> or by the sequence that
/// holds it. Used again after its end; the version tells old handles apart.
/// </summary>
abstract class TweenNode
{
    readonly TweenLink _byTarget, _byId;
    double _seconds, _shownSeconds;
    bool _hasBegun, _isFinished;

    protected TweenNode()
    {
        _byTarget = new(this);
        _byId = new(this);
    }

    public int Version { get; private set; }
    public bool HasEnded { get; private set; }

    /// <summary>Frame in which the tween was created: its first step comes in the next one.</summary>
    public int CreationFrame { get; private set; }

    /// <summary>Whether a sequence steps the tween.</summary>
    public bool IsInSequence;

    public Ease Ease;
    public float Delay;
    public int Loops;
    public LoopKind LoopKind;
    public bool IsRealTime;
    public Action? OnStart, OnUpdate, OnComplete, OnKill;

    public object? Target { get; private set; }

    /// <summary>Seconds of one loop.</summary>
    public float LoopSeconds { get; protected set; }

    /// <summary>Seconds from creation to the end.</summary>
    public double TotalSeconds => Delay + RunSeconds;

    /// <summary>Seconds of all loops together.</summary>
    double RunSeconds
    {
        get
        {
            if (LoopSeconds <= 0) return 0;
            return Loops == Tween.EndlessLoops ? double.PositiveInfinity : (double)LoopSeconds * Loops;
        }
    }

    protected virtual bool IsOrphaned => Target is EngineObject { IsDestroyed: true };

    /// <summary>Reads the start value.</summary>
    protected abstract void Begin();

    /// <summary>Shows a moment: the share of a loop that is over, 0..1. Loops are counted from 0.</summary>
    protected abstract void Show(int loop, float share);

    /// <summary>Gives the node back for its next use, once nothing refers to it any more.</summary>
    public abstract void Recycle();

    protected void Reset(Ease ease, float seconds)
    {
        _seconds = 0;
        _shownSeconds = -1;
        _hasBegun = false;
        _isFinished = false;
        HasEnded = false;
        IsInSequence = false;
        IsRealTime = false;
        CreationFrame = Clock.Frame;
        Ease = ease;
        LoopSeconds = seconds;
        Delay = 0;
        Loops = 1;
        LoopKind = LoopKind.Restart;
    }

    public void SetTarget(object? target)
    {
        Target = target;
        if (target != null) Tweens.Targets.Put(_byTarget, new(target));
    }

    public void SetId(TweenKey id) => Tweens.Ids.Put(_byId, id);

    public void Step()
    {
        _seconds += IsRealTime ? Clock.RealDelta : Clock.Delta;
        GoTo(_seconds);
        if (_isFinished) End();
    }

    /// <summary>Moves to a moment counted from creation. Sequences also go back.</summary>
    public void GoTo(double seconds)
    {
        if (HasEnded) return;
        if (IsOrphaned)
        {
            End();
            return;
        }
        double run = seconds - Delay;
        if (!_hasBegun)
        {
            if (run < -Clock.ToleranceSeconds) return;
            _hasBegun = true;
            if (!RunGuarded(isBeginning: true)) return;
            Call(OnStart);
            if (HasEnded) return;
        }
        bool isAtEnd = run >= RunSeconds - Clock.ToleranceSeconds;
        run = isAtEnd ? RunSeconds : Math.Max(0, run);
        if (run == _shownSeconds) return;
        _shownSeconds = run;
        if (!RunGuarded(isBeginning: false) || HasEnded) return;
        Call(OnUpdate);
        if (!isAtEnd || _isFinished || HasEnded) return;
        _isFinished = true;
        Call(OnComplete);
    }

    public void Complete()
    {
        if (Loops != Tween.EndlessLoops) GoTo(TotalSeconds);
        End();
    }

    /// <summary>Lets it run once more within the next loop of its sequence.</summary>
    public virtual void Rearm() => _isFinished = false;

    public virtual void End()
    {
        if (HasEnded) return;
        HasEnded = true;
        Version++;
        Tweens.Targets.Remove(_byTarget);
        Tweens.Ids.Remove(_byId);
        Call(OnKill);
        if (!IsInSequence) Tweens.Retire(this);
    }

    /// <summary>Drops everything it refers to, so that nothing is kept alive by a node waiting for its next use.</summary>
    protected void Clear()
    {
        Target = null;
        OnStart = OnUpdate = OnComplete = OnKill = null;
    }

    /// <summary>Begins or shows the tween. Reading and writing run game code: a failure ends this tween and no other.</summary>
    bool RunGuarded(bool isBeginning)
    {
        try
        {
            if (isBeginning) Begin();
            else ShowRun();
            return true;
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Tween of {Target}");
            End();
            return false;
        }
    }

    void ShowRun()
    {
        if (_shownSeconds >= RunSeconds) Show(Loops - 1, 1);
        else
        {
            double loops = _shownSeconds / LoopSeconds;
            int loop = (int)loops;
            Show(loop, (float)(loops - loop));
        }
    }

    void Call(Action? callbacks)
    {
        if (callbacks == null) return;
        foreach (var callback in Delegate.EnumerateInvocationList(callbacks))
        {
            try
            {
                callback();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"Callback of a tween of {Target}");
            }
        }
    }
}
