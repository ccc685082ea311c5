namespace Quenvar.World;

/// <summary>
/// The items on somebody's hands, one above the other below a root. Owned by a stack, which decides what comes and goes; this lets items hop
/// into place, closes gaps and gives a little under each landing.
/// </summary>
sealed class ItemColumn
{
    const float JumpHeight = 1, SettleSeconds = 0.12f, DipSeconds = 0.22f, DipDepth = 0.05f, BendScale = 2.5f, SameSpotDistanceSquared = 0.0001f;

    /// <summary>Where each item belongs in the column, and where it was last bent to.</summary>
    readonly List<Vector3> _places = [], _bent = [];

    readonly Action _land;
    Tween _dip;

    /// <param name="landed">Called whenever an item has hopped into place.</param>
    public ItemColumn(Action? landed = null)
    {
        _land = Sink;
        if (landed != null) _land += landed;
    }

    /// <summary>All items of the column, the bottom one first.</summary>
    public List<ResourceItem> Items { get; } = [];

    /// <summary>The items of each accepted kind. The newest one of a kind goes first.</summary>
    public Dictionary<Currency, Stack<ResourceItem>> Piles { get; } = [];

    public SceneObject Root { get; set; } = null!;

    public Vector3 TopPosition => Root.ToWorld(_places[^1]);

    public void Accept(List<Currency> kinds)
    {
        foreach (var kind in kinds) Piles.TryAdd(kind, new());
    }

    /// <summary>The item that would be given of a kind: the newest.</summary>
    public ResourceItem? FindTop(Currency kind) => Piles.TryGetValue(kind, out var pile) && pile.TryPeek(out var item) ? item : null;

    /// <summary>Puts an item of an accepted kind on top of the column.</summary>
    /// <param name="item">The item, which comes from wherever it is.</param>
    /// <param name="seconds">Duration of the item's hop; null puts it there at once.</param>
    /// <param name="isForward">Whether the item lies as far before the root as its kind asks for.</param>
    public void Add(ResourceItem item, float? seconds, bool isForward)
    {
        var piece = item.Object;
        Tweens.Kill(piece);
        var goal = new Vector3(0, HeightAt(Items.Count), isForward ? item.zOffset : 0);
        Items.Add(item);
        _places.Add(goal);
        _bent.Add(goal);
        Piles[item.currency].Push(item);
        piece.SetParent(Root);
        item.ResetScale();
        if (seconds is not { } duration)
        {
            piece.LocalPosition = goal;
            piece.LocalRotation = Quaternion.Identity;
            return;
        }
        piece.LocalRotateTo(Quaternion.Identity, duration).Ease(Ease.Linear);
        piece.LocalJumpTo(goal, JumpHeight, duration).Ease(Ease.Linear).OnComplete(_land);
    }

    /// <summary>Forgets an item that has gone elsewhere: the top one of its kind.</summary>
    public void Remove(ResourceItem item)
    {
        Piles[item.currency].Pop();
        int index = Items.LastIndexOf(item);
        item.ResetScale();
        Items.RemoveAt(index);
        _places.RemoveAt(index);
        _bent.RemoveAt(index);
        for (int i = index; i < Items.Count; i++) Lower(i);
    }

    /// <summary>Presses the whole column together, the more the higher it is, so that it never reaches the limit.</summary>
    public void Press(float limit)
    {
        float share = HeightAt(Items.Count) / limit;
        Root.LocalScale = new(1, 1 / MathF.Sqrt(1 + share * share), 1);
    }

    /// <summary>Bends the column like a twig. Items that are on their way are left alone.</summary>
    /// <param name="sway">Units to the right and forwards, for a column as high as a metre.</param>
    public void Bend(Vector2 sway)
    {
        for (int i = 1; i < Items.Count; i++)
        {
            var (item, place) = (Items[i].Object, _places[i]);
            if (!IsAt(item, place) && !IsAt(item, _bent[i])) continue;
            float height = place.Y * Root.LocalScale.Y;
            var lean = sway * (BendScale * height);
            item.LocalPosition = _bent[i] = place + new Vector3(lean.X, 0, lean.Y) * height;
            // The place grows with the square of the height, so the slope there is twice the lean.
            item.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 2 * lean.Y, -2 * lean.X);
        }
    }

    /// <summary>Brings all items to where they are hopping, for hands that are switched off.</summary>
    public void Settle()
    {
        _dip.Complete();
        for (int i = 0; i < Items.Count; i++)
        {
            if (!Items[i]) continue;
            var piece = Items[i].Object;
            Tweens.Kill(piece);
            piece.LocalPosition = _places[i];
            piece.LocalRotation = Quaternion.Identity;
        }
    }

    /// <summary>Forgets all items and leaves them where they are.</summary>
    public void Forget()
    {
        Items.Clear();
        _places.Clear();
        _bent.Clear();
        foreach (var pile in Piles.Values) pile.Clear();
    }

    public void ReturnAll()
    {
        foreach (var item in Items) Pool.Return(item);
        Forget();
    }

    static bool IsAt(SceneObject item, Vector3 place) => Vector3.DistanceSquared(item.LocalPosition, place) < SameSpotDistanceSquared;

    float HeightAt(int index) => index == 0 ? 0 : _places[index - 1].Y + Items[index - 1].itemSize.Y;

    void Lower(int index)
    {
        float height = HeightAt(index);
        if (height == _places[index].Y) return;
        _places[index] = _places[index] with { Y = height };
        var piece = Items[index].Object;
        Tweens.Complete(piece);
        piece.LocalMoveTo(_places[index], SettleSeconds);
    }

    void Sink()
    {
        _dip.Complete();
        _dip = Root.PunchPosition(new(0, -DipDepth, 0), DipSeconds, swings: 2, elasticity: 0.5f);
    }
}
