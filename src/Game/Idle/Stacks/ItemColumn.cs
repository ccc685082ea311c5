using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// The items on somebody's hands, one above the other below a root. Owned by a stack, which decides what comes and goes; this lets items hop
/// into place, closes gaps and gives a little under each landing.
/// </summary>
sealed class ItemColumn
{
    const float JumpHeight = 1, SettleSeconds = 0.12f, DipSeconds = 0.22f, Dip = 0.05f;

    readonly List<Vector3> _places = [];
    readonly Action _land;
    Tween _dip;

    /// <param name="landed">Called whenever an item has hopped into place.</param>
    public ItemColumn(Action? landed = null)
    {
        _land = Sink;
        if (landed != null) _land += landed;
    }

    /// <summary>Bottom first.</summary>
    public List<ResourceItem> Items { get; } = [];

    /// <summary>One for each accepted kind. The newest item of a kind goes first.</summary>
    public Dictionary<Currency, Stack<ResourceItem>> Piles { get; } = [];

    public SceneObject Root { get; set; } = null!;

    public Vector3 TopPosition => Root.ToWorld(_places[^1]);

    public void Accept(List<Currency> kinds)
    {
        foreach (var kind in kinds) Piles.TryAdd(kind, new());
    }

    /// <summary>The item that would be given of a kind.</summary>
    public ResourceItem? Top(Currency kind) => Piles.TryGetValue(kind, out var pile) && pile.TryPeek(out var item) ? item : null;

    /// <summary>Puts an item of an accepted kind on top.</summary>
    /// <param name="item">Comes from wherever it is.</param>
    /// <param name="seconds">Of the hop; none puts it there at once.</param>
    /// <param name="isForward">Whether it lies as far before the root as its kind asks for.</param>
    public void Add(ResourceItem item, float? seconds, bool isForward)
    {
        var place = item.Object;
        Tweens.Kill(place);
        var goal = new Vector3(0, HeightAt(Items.Count), isForward ? item.zOffset : 0);
        Items.Add(item);
        _places.Add(goal);
        Piles[item.currency].Push(item);
        place.SetParent(Root);
        item.ResetScale();
        if (seconds is not { } duration)
        {
            (place.LocalPosition, place.LocalRotation) = (goal, Quaternion.Identity);
            return;
        }
        place.LocalRotateTo(Quaternion.Identity, duration).Ease(Ease.Linear);
        place.LocalJumpTo(goal, JumpHeight, duration).Ease(Ease.Linear).OnComplete(_land);
    }

    /// <summary>Forgets an item that has gone elsewhere: the top one of its kind.</summary>
    public void Remove(ResourceItem item)
    {
        Piles[item.currency].Pop();
        int index = Items.LastIndexOf(item);
        Items.RemoveAt(index);
        _places.RemoveAt(index);
        for (int i = index; i < Items.Count; i++) Lower(i);
    }

    /// <summary>Ends all movement where it leads to, for hands that are switched off.</summary>
    public void Settle()
    {
        _dip.Complete();
        for (int i = 0; i < Items.Count; i++)
        {
            if (!Items[i]) continue;
            var place = Items[i].Object;
            Tweens.Kill(place);
            (place.LocalPosition, place.LocalRotation) = (_places[i], Quaternion.Identity);
        }
    }

    /// <summary>Forgets all items and leaves them where they are.</summary>
    public void Forget()
    {
        Items.Clear();
        _places.Clear();
        foreach (var pile in Piles.Values) pile.Clear();
    }

    public void ReturnAll()
    {
        foreach (var item in Items) Pool.Return(item);
        Forget();
    }

    float HeightAt(int index) => index == 0 ? 0 : _places[index - 1].Y + Items[index - 1].itemSize.Y;

    void Lower(int index)
    {
        float height = HeightAt(index);
        if (height == _places[index].Y) return;
        _places[index] = _places[index] with { Y = height };
        var place = Items[index].Object;
        Tweens.Complete(place);
        place.LocalMoveYTo(height, SettleSeconds);
    }

    void Sink()
    {
        _dip.Complete();
        _dip = Root.PunchPosition(new(0, -Dip, 0), DipSeconds, vibrato: 2, elasticity: 0.5f);
    }
}
