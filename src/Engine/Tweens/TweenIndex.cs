namespace Quenvar.Engine;

/// <summary>An address of tweens: a target, an id object, a text (compared by its letters) or a number.</summary>
readonly record struct TweenKey(object? Reference, int Number = 0);

/// <summary>A tween's place in the chain of all tweens with the same address.</summary>
sealed class TweenLink(TweenNode node)
{
    public readonly TweenNode Node = node;
    public TweenKey? Key;
    public TweenLink? Previous, Next;
}

/// <summary>Finds tweens by address without looking at any others.</summary>
sealed class TweenIndex
{
    readonly Dictionary<TweenKey, TweenLink> _newest = [];

    public void Put(TweenLink link, TweenKey key)
    {
        Remove(link);
        link.Key = key;
        if (_newest.TryGetValue(key, out var previous))
        {
            link.Previous = previous;
            previous.Next = link;
        }
        _newest[key] = link;
    }

    public void Remove(TweenLink link)
    {
        if (link.Key is not { } key) return;
        if (link.Previous != null) link.Previous.Next = link.Next;
        if (link.Next != null) link.Next.Previous = link.Previous;
        else if (link.Previous != null) _newest[key] = link.Previous;
        else _newest.Remove(key);
        link.Key = null;
        link.Previous = null;
        link.Next = null;
    }

    /// <summary>Adds handles of all tweens with this address, the oldest first.</summary>
    public void Collect(TweenKey key, List<Tween> into)
    {
        int first = into.Count;
        for (var link = _newest.GetValueOrDefault(key); link != null; link = link.Previous) into.Add(new(link.Node));
        into.Reverse(first, into.Count - first);
    }

    public bool Has(TweenKey key) => _newest.ContainsKey(key);

    public void Clear() => _newest.Clear();
}
