namespace Quenvar.Engine;

/// <summary>
/// A handle on several tweens, pauses and calls along one line of time. Tweens put in keep their own ease, delay and loops, so give them these first;
/// what the sequence itself is given covers the whole. Its own ease is linear unless set.
/// </summary>
public readonly struct Sequence : ITween
{
    readonly Tween _handle;

    internal Sequence(SequenceNode node) => _handle = new(node);

    SequenceNode? Node => (SequenceNode?)_handle.Node;

    TweenNode? ITween.Node => _handle.Node;

    public bool IsOver => _handle.IsOver;

    public static implicit operator Tween(Sequence sequence) => sequence._handle;

    /// <summary>Puts a tween behind everything so far.</summary>
    public Sequence Append<T>(T tween) where T : struct, ITween => Insert(Node?.LoopSeconds ?? 0, tween);

    /// <summary>Puts a tween beside the one put in last.</summary>
    public Sequence Join<T>(T tween) where T : struct, ITween => Insert(Node?.LastStartSeconds ?? 0, tween);

    public Sequence Insert<T>(float startSeconds, T tween) where T : struct, ITween
    {
        if (tween.Node is { } node) Node?.Put(startSeconds, node);
        return this;
    }

    /// <summary>Adds a pause at the end.</summary>
    public Sequence AppendPause(float seconds)
    {
        Node?.AddPause(seconds);
        return this;
    }

    /// <summary>Calls back when everything so far is over.</summary>
    public Sequence Call(Action action) => InsertCall(Node?.LoopSeconds ?? 0, action);

    public Sequence InsertCall(float startSeconds, Action action)
    {
        Node?.Put(startSeconds, action);
        return this;
    }

    /// <summary>Stops the sequence and all its tweens where they are.</summary>
    public void Kill() => _handle.Kill();

    /// <summary>Jumps to the end of the sequence; calls that are still due run in order.</summary>
    public void Complete() => _handle.Complete();
}
