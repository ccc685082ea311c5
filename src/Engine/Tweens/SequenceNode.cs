/*
 * Turns a share of a loop into seconds on the sequence's own time line and brings its parts to
 * that time. Put and Add file tweens and calls by start; Show first finishes loops that a frame
 * has skipped, then GoThrough compares the goal with _reachedSeconds and goes forward or back.
 * Calls run only on the way forward. Take and Recycle reuse nodes, and recycling one recycles its
 * tweens too.
 */
namespace Quenvar.Engine;

/// <summary>Steps the parts of a sequence. Forwards it stops at every start and end on the way, so that a long frame keeps their order.</summary>
sealed class SequenceNode : TweenNode
{
    sealed class Part
    {
        public float StartSeconds;
        public double EndSeconds;
        public TweenNode? Tween;
        public Action? Call;
        public bool IsCalled;
    }

    static readonly Stack<SequenceNode> Unused = new();

    readonly List<Part> _parts = [];
    /// <summary>
    /// Time shown last; -1 lies before the start, so that 0 itself is still a stop ahead.
    /// </summary>
    double _reachedSeconds;
    int _finishedLoops;

    /// <summary>Where the tween put in last begins.</summary>
    public float LastStartSeconds { get; private set; }

    public static SequenceNode Take()
    {
        var node = Unused.Count > 0 ? Unused.Pop() : new();
        node.Reset(Ease.Linear, 0);
        node._reachedSeconds = -1;
        node._finishedLoops = 0;
        node.LastStartSeconds = 0;
        return node;
    }

    public override void Recycle()
    {
        Clear();
        foreach (var part in _parts) part.Tween?.Recycle();
        _parts.Clear();
        Unused.Push(this);
    }

    public void Put(float startSeconds, TweenNode tween)
    {
        if (tween.IsInSequence || tween == this) throw new InvalidOperationException("A tween can be part of one sequence only.");
        if (tween.Loops == Tween.EndlessLoops)
        {
            Log.Warning("An endless tween runs only once within a sequence");
            tween.Loops = 1;
        }
        tween.IsInSequence = true;
        LastStartSeconds = startSeconds;
        // The end is worked out once, here: if the tween's length changes later, its end in the
        // sequence stays.
        Add(new() { StartSeconds = startSeconds, EndSeconds = startSeconds + tween.TotalSeconds, Tween = tween });
    }

    public void Put(float startSeconds, Action call) => Add(new() { StartSeconds = startSeconds, EndSeconds = startSeconds, Call = call });

    public void AddPause(float seconds) => LoopSeconds += seconds;

    void Add(Part part)
    {
        // Equal starts keep the order of putting in: with starts 0, 2, 2, another 2 goes to index
        // 3, a 1 to index 1.
        int index = _parts.Count;
        while (index > 0 && _parts[index - 1].StartSeconds > part.StartSeconds) index--;
        _parts.Insert(index, part);
        LoopSeconds = MathF.Max(LoopSeconds, (float)part.EndSeconds);
    }

    protected override void Begin() { }

    protected override void Show(int loop, float share)
    {
        for (; _finishedLoops < loop && !HasEnded; _finishedLoops++)
        {
            GoThrough(_finishedLoops, 1);
            // At the far end of a yoyo nothing is rearmed, or calls there would run again as the
            // way back begins.
            bool turnsBack = LoopKind == LoopKind.Yoyo && _finishedLoops % 2 == 0;
            if (turnsBack) continue;
            foreach (var part in _parts) Rearm(part);
            if (LoopKind == LoopKind.Yoyo) continue; // it is at its start already
            GoBack(0);
            _reachedSeconds = -1;
        }
        GoThrough(loop, share);
    }

    public override void Rearm()
    {
        base.Rearm();
        foreach (var part in _parts) Rearm(part);
        _reachedSeconds = -1;
        _finishedLoops = 0;
    }

    static void Rearm(Part part)
    {
        part.IsCalled = false;
        part.Tween?.Rearm();
    }

    public override void End()
    {
        if (HasEnded) return;
        base.End();
        foreach (var part in _parts) part.Tween?.End();
    }

    void GoThrough(int loop, float share)
    {
        // Odd yoyo loops run backwards: share 0.25 becomes 0.75, in a linear loop of 4 seconds the
        // third second.
        if (LoopKind == LoopKind.Yoyo && loop % 2 == 1) share = 1 - share;
        // An ease that overshoots is held within the loop; a full share skips the ease and lands
        // exactly on the end.
        double seconds = share >= 1 ? LoopSeconds : Math.Clamp(Eases.At(Ease, share), 0, 1) * (double)LoopSeconds;
        if (seconds < _reachedSeconds) GoBack(seconds);
        else GoForward(seconds);
    }

    /// <summary>
    /// Each pass goes to the nearest start or end ahead. With tweens at 0 to 1 and 1 to 3, the way
    /// from -1 to 2.5 stops at 0, 1 and 2.5.
    /// </summary>
    void GoForward(double seconds)
    {
        while (!HasEnded)
        {
            double next = seconds;
            foreach (var part in _parts)
            {
                if (part.StartSeconds > _reachedSeconds + Clock.ToleranceSeconds) next = Math.Min(next, part.StartSeconds);
                if (part.EndSeconds > _reachedSeconds + Clock.ToleranceSeconds) next = Math.Min(next, part.EndSeconds);
            }
            _reachedSeconds = next;
            for (int i = 0; i < _parts.Count && !HasEnded; i++) Play(_parts[i]);
            if (next >= seconds) return;
        }
    }

    void Play(Part part)
    {
        // Needs the same tolerance as GoForward, which makes no stop for a start this near.
        if (part.StartSeconds > _reachedSeconds + Clock.ToleranceSeconds) return;
        part.Tween?.GoTo(_reachedSeconds - part.StartSeconds);
        if (part.Call == null || part.IsCalled) return;
        // Set before the call, so that one that throws isn't repeated in this loop.
        part.IsCalled = true;
        try
        {
            part.Call();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Call in a sequence of {Target}");
        }
    }

    void GoBack(double seconds)
    {
        _reachedSeconds = seconds;
        // Last part first, so that where tweens share a value the earlier one is applied last.
        for (int i = _parts.Count - 1; i >= 0 && !HasEnded; i--) _parts[i].Tween?.GoTo(seconds - _parts[i].StartSeconds);
    }
}
