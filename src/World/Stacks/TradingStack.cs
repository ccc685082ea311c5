namespace Quenvar.World;

/// <summary>
/// Base of all stacks that trade with what they touch. Contacts wake it, also while it is switched off; from then on it deals with each
/// partner once a frame, after everything has moved, and switches itself off when it has left the last one.
/// </summary>
public abstract class TradingStack : Component
{
    /// <summary>Room beyond the stack's capacity, for partners that don't care about that.</summary>
    const int SpareRoom = 30;

    /// <summary>The kinds of items that the stack takes.</summary>
    public List<Currency> collectibleCurrencies = [];

    /// <summary>The object below which the carried items hang.</summary>
    public SceneObject rootTransform = null!;

    /// <summary>Sign above a stack that can't take the next item.</summary>
    public SceneObject? maxMarker;

    public Action? onItemAdded;

    /// <summary>Called when an item has hopped into its place.</summary>
    public Action? onItemLanded;

    private protected readonly ItemColumn column;
    private protected readonly TradePacing pacing = new();

    readonly StackMaxSign _maxSign;
    readonly List<Collider> _touched = [];
    IMovingCharacter? _movingCharacter;

    protected TradingStack()
    {
        column = new(() => onItemLanded.Raise());
        _maxSign = new(this, column);
    }

    /// <summary>Called whenever what is carried changes.</summary>
    public Action? OnStacked { get; set; }

    public abstract int CollectCapacity { get; }

    public abstract bool IsFull { get; }

    /// <summary>Whether the carrier holds its arms as this stack needs it.</summary>
    public virtual bool IsFrontStacker => true;

    public virtual bool IsCharacterMoving => _movingCharacter.IsAlive() && _movingCharacter.IsMoving;

    /// <summary>Whether the carrier fetches or lays down something just now.</summary>
    public bool IsTrading => pacing.IsBusy;

    public SceneObject RootTransform => rootTransform;

    /// <summary>The collider with which the carrier touches its partners.</summary>
    protected abstract Collider ReachCollider { get; }

    protected abstract float MaxSignHeight { get; }

    /// <summary>Seconds that an item flies, and that a partner waits for its next turn.</summary>
    protected abstract float ItemFlightSeconds { get; }

    /// <summary>Whether the stack takes an item. Asked before somebody lets go of it: a refused one would belong to nobody.</summary>
    public bool CanAccept(ResourceItem item, bool beyondCapacity = false) =>
        column.Piles.ContainsKey(item.currency)
        && (item.isVip || ((beyondCapacity || !IsFull) && column.Items.Count < CollectCapacity + SpareRoom));

    /// <summary>Bends the load, as whoever carries it moves.</summary>
    public void Bend(Vector2 sway) => column.Bend(sway);

    /// <summary>Does one step of the trade with the partner to whom a collider belongs.</summary>
    public abstract void HandleStorages(Collider other);

    /// <summary>The room that an item takes in the stack.</summary>
    protected virtual int SizeOf(ResourceItem item) => item.currency.dontIncreaseCapacity ? 0 : item.currency.capacity;

    /// <summary>Whether a collider belongs to somebody to trade with.</summary>
    protected abstract bool IsPartner(Collider other);

    protected void FindMover() => _movingCharacter = FindInParents<IMovingCharacter>();

    protected void ShowMaxSign() => _maxSign.Show(maxMarker, MaxSignHeight, ItemFlightSeconds);

    protected void HideMaxSign() => _maxSign.Hide(maxMarker, ItemFlightSeconds);

    /// <summary>Makes the stack reach only for what stands about, never for other hands.</summary>
    protected override void OnCreate()
    {
        ReachCollider.IgnoresOthersAlike = true;
        if (maxMarker) maxMarker.Active = false;
    }

    protected override void OnDisable()
    {
        _touched.Clear();
        if (Object.IsActiveInScene)
        {
            HideMaxSign();
            return;
        }
        if (maxMarker) maxMarker.Active = false;
        column.Settle();
    }

    protected override void OnStart()
    {
        if (_touched.Count == 0) Enabled = false;
    }

    protected override void OnLateFrame()
    {
        // Trading may switch the stack off, which forgets all partners.
        for (int i = _touched.Count - 1; i >= 0 && i < _touched.Count; i--)
        {
            if (Touches(_touched[i])) HandleStorages(_touched[i]);
            else
            {
                _touched.RemoveAt(i);
                if (_touched.Count == 0) Enabled = false;
            }
        }
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (_touched.Contains(other) || !IsPartner(other)) return;
        _touched.Add(other);
        Enabled = true;
        if (Touches(other)) HandleStorages(other);
    }

    /// <summary>Counts like a new contact: somebody who steps out and in again between two physics steps makes none.</summary>
    protected override void OnTriggerStay(Collider other) => OnTriggerEnter(other);

    /// <summary>Whether the stack touches a collider now. One that is switched off and on again makes itself felt anew.</summary>
    bool Touches(Collider other) => ReachCollider.IsActiveAndEnabled && other && other.IsActiveAndEnabled && Physics.Overlaps(ReachCollider, other);
}
