namespace _Game.Scripts;

/// <summary>A place where something to pick up lies now and then. Its owner says when.</summary>
public sealed class PickableResItemSlot
{
    const float GrowSeconds = 0.35f;

    /// <summary>Number of this place among those of its owner, under which its time is saved.</summary>
    public int key;

    public Template<PickableResourceItem> resItem = null!;
    public SceneObject parent = null!;

    PickableResourceItem? _currentResItem;

    /// <summary>Raised when something was taken, with the number of this place.</summary>
    public event Action<int>? onItemPickedFromSlot;

    public void Spawn()
    {
        if (_currentResItem) return;
        _currentResItem = Pool.Take(resItem, parent);
        _currentResItem.ScaleTo(1, GrowSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
        _currentResItem.onItemPicked += OnItemPicked;
        _currentResItem.CanTrack = true;
    }

    public void OnItemPicked()
    {
        _currentResItem = null;
        onItemPickedFromSlot.Raise(key);
    }
}
