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
    double _reachedSeconds;
    int _loop;

    /// <summary>Where the tween put in last begins.</summary>
    public float LastStartSeconds { get; private set; }

    public static SequenceNode Take()
    {
        var node = Unused.Count > 0 ? Unused.Pop() : new();
        node.Reset(Ease.Linear, 0);
        node._reachedSeconds = -1;
        node._loop = 0;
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

    public void Put(float start, TweenNode tween)
    {
        if (tween.IsInSequence || tween == this) throw new InvalidOperationException("A tween can be part of one sequence only.");
        if (tween.Loops == Tween.EndlessLoops)
        {
            Log.Warning("An endless tween runs only once within a sequence");
            tween.Loops = 1;
        }
        tween.IsInSequence = true;
        LastStartSeconds = start;
        Add(new() { StartSeconds = start, EndSeconds = start + tween.TotalSeconds, Tween = tween });
    }

    public void Put(float start, Action call) => Add(new() { StartSeconds = start, EndSeconds = start, Call = call });

    public void AddPause(float seconds) => LoopSeconds += seconds;

    void Add(Part part)
    {
        int at = _parts.Count;
        while (at > 0 && _parts[at - 1].StartSeconds > part.StartSeconds) at--;
        _parts.Insert(at, part);
        LoopSeconds = MathF.Max(LoopSeconds, (float)part.EndSeconds);
    }

    protected override void Begin() { }

    protected override void Show(int loop, float share)
    {
        for (; _loop < loop && !HasEnded; _loop++)
        {
            GoThrough(_loop, 1);
            if (LoopKind == LoopKind.Yoyo && _loop % 2 == 0) continue;
            foreach (var one in _parts) Rearm(one);
            if (LoopKind == LoopKind.Yoyo) continue;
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
        _loop = 0;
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
        if (LoopKind == LoopKind.Yoyo && loop % 2 == 1) share = 1 - share;
        double to = share >= 1 ? LoopSeconds : Math.Clamp(Eases.At(Ease, share), 0, 1) * (double)LoopSeconds;
        if (to < _reachedSeconds) GoBack(to);
        else GoForward(to);
    }

    void GoForward(double to)
    {
        while (!HasEnded)
        {
            double next = to;
            foreach (var part in _parts)
            {
                if (part.StartSeconds > _reachedSeconds + Clock.ToleranceSeconds) next = Math.Min(next, part.StartSeconds);
                if (part.EndSeconds > _reachedSeconds + Clock.ToleranceSeconds) next = Math.Min(next, part.EndSeconds);
            }
            _reachedSeconds = next;
            for (int i = 0; i < _parts.Count && !HasEnded; i++) Play(_parts[i]);
            if (next >= to) return;
        }
    }

    void Play(Part part)
    {
        if (part.StartSeconds > _reachedSeconds + Clock.ToleranceSeconds) return;
        part.Tween?.GoTo(_reachedSeconds - part.StartSeconds);
        if (part.Call == null || part.IsCalled) return;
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

    void GoBack(double to)
    {
        _reachedSeconds = to;
        for (int i = _parts.Count - 1; i >= 0 && !HasEnded; i--) _parts[i].Tween?.GoTo(to - _parts[i].StartSeconds);
    }
}
