namespace Quenvar.Engine;

/// <summary>
/// All running tweens, stepped once a frame in the order of their creation.
/// Stops them by target or id; a component's tweens include those of its object's pose.
/// </summary>
public static class Tweens
{
    static readonly List<TweenNode> Running = [], Ended = [];
    static readonly Stack<List<Tween>> Buffers = new();

    internal static readonly TweenIndex Targets = new(), Ids = new();

    static Tweens() => Statics.OnReset(() =>
    {
        Running.Clear();
        Ended.Clear();
        Targets.Clear();
        Ids.Clear();
    });

    internal static void Install() => FrameLoop.AddWork(FramePhase.Tweens, Step);

    /// <summary>An empty sequence. With a target it ends when that is destroyed and can be stopped through it.</summary>
    public static Sequence Sequence(object? target = null)
    {
        var node = SequenceNode.Take();
        node.SetTarget(target);
        Running.Add(node);
        return new(node);
    }

    /// <summary>Stops all tweens with this target or id where they are.</summary>
    public static void Kill(object targetOrId) => EndAll(targetOrId, new(targetOrId), completes: false);

    public static void Kill(int id) => EndAll(null, new(null, id), completes: false);

    /// <summary>Takes all tweens with this target or id to their end at once.</summary>
    public static void Complete(object targetOrId) => EndAll(targetOrId, new(targetOrId), completes: true);

    public static bool HasAny(object targetOrId) =>
        Targets.Has(new(targetOrId)) || Ids.Has(new(targetOrId)) || (targetOrId is Component component && Targets.Has(new(component.Object)));

    internal static Tween Start(object? owner, TweenSlot slot, Vector4 end, float seconds, Delegate? reader = null, Delegate? writer = null)
    {
        if (!owner.IsAlive())
        {
            Log.WarningWithStack("A tween for a missing or destroyed object was not started");
            return default;
        }
        var tween = ValueTween.Take(owner, slot, end, seconds);
        tween.Reader = reader;
        tween.Writer = writer;
        tween.SetTarget(owner);
        Running.Add(tween);
        return new(tween);
    }

    /// <summary>Keeps an ended tween until no step can be inside it any more.</summary>
    internal static void Retire(TweenNode node) => Ended.Add(node);

    static void Step()
    {
        int count = Running.Count;
        for (int i = 0; i < count; i++)
        {
            var node = Running[i];
            if (!node.HasEnded && !node.IsInSequence && node.CreationFrame != Clock.Frame) node.Step();
        }
        Running.RemoveAll(static node => node.HasEnded || node.IsInSequence);
        foreach (var node in Ended) node.Recycle();
        Ended.Clear();
    }

    static void EndAll(object? target, TweenKey key, bool completes)
    {
        // Callbacks may stop or start others of the same address: those found now are dealt with, and each call has its own buffer.
        var found = Buffers.Count > 0 ? Buffers.Pop() : [];
        if (target != null) Targets.Collect(key, found);
        if (target is Component component) Targets.Collect(new(component.Object), found);
        Ids.Collect(key, found);
        foreach (var tween in found)
        {
            if (completes) tween.Complete();
            else tween.Kill();
        }
        found.Clear();
        Buffers.Push(found);
    }
}
