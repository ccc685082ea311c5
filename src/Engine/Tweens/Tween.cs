namespace Quenvar.Engine;

/// <summary>What the settings in <see cref="TweenSettings"/> apply to: a tween or a sequence.</summary>
public interface ITween : IWait
{
    internal TweenNode? Node { get; }
}

/// <summary>
/// A handle on a value that changes over time. It is small, may be kept for ever and does nothing once the tween is over;
/// the default value is a tween that is over. Routines can wait for it.
/// </summary>
public readonly struct Tween : ITween
{
    public const Ease DefaultEase = Ease.OutQuad;

    /// <summary>A number of loops that never ends until somebody kills the tween.</summary>
    public const int EndlessLoops = -1;

    readonly TweenNode? _node;
    readonly int _version;

    internal Tween(TweenNode? node)
    {
        _node = node;
        _version = node?.Version ?? 0;
    }

    public bool IsRunning => Node != null;

    public bool IsOver => Node == null;

    internal TweenNode? Node => _node?.Version == _version ? _node : null;

    TweenNode? ITween.Node => Node;

    internal ValueTween? ValueNode => Node as ValueTween;

    /// <summary>Stops the tween where it is, without OnComplete.</summary>
    public void Kill() => Node?.End();

    /// <summary>Jumps to the end of the tween and runs OnComplete before returning. An endless tween is only killed.</summary>
    public void Complete() => Node?.Complete();

    /// <summary>Changes any number, vector or colour that the owner holds. It ends with its owner, and killing the owner's tweens stops it.</summary>
    public static Tween To<T>(object owner, Func<T> read, Action<T> write, T end, float seconds) where T : unmanaged =>
        Tweens.Start(owner, ClosureSlot<T>.Shared, TweenLanes.Pack(end), seconds, read, write);

    /// <summary>Changes any number, vector or colour that the owner holds, without closures: static lambdas get the owner handed in.</summary>
    public static Tween To<TOwner, T>(TOwner owner, Func<TOwner, T> read, Action<TOwner, T> write, T end, float seconds)
        where TOwner : class where T : unmanaged =>
        Tweens.Start(owner, OwnerSlot<TOwner, T>.Shared, TweenLanes.Pack(end), seconds, read, write);

    /// <summary>Shows a whole number counting from one amount to another; every amount is shown once.</summary>
    public static Tween Count(object owner, long from, long to, float seconds, Action<long> show)
    {
        long? shown = null;
        return To(owner, static () => 0f, share =>
        {
            long amount = share >= 1 ? to : from + (long)Math.Round((to - from) * (double)share);
            if (amount == shown) return;
            shown = amount;
            show(amount);
        }, 1f, seconds);
    }

    /// <summary>Shows a text letter by letter. Tags in angle brackets appear whole.</summary>
    public static Tween TypeText(object owner, string text, float seconds, Action<string> show)
    {
        int letters = TypedText.CountLetters(text), shown = -1;
        return To(owner, static () => 0f, share =>
        {
            int count = (int)(letters * Math.Clamp(share, 0, 1) + 0.0001f);
            if (count == shown) return;
            shown = count;
            show(TypedText.TakeFirst(text, count));
        }, 1f, seconds).Ease(Engine.Ease.Linear);
    }
}
