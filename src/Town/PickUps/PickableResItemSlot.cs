namespace _Game.Scripts;

/// <summary>A place where something to pick up lies now and then. Its owner says when.</summary>
public sealed class PickableResItemSlot
{
    const float GrowSeconds = 0.35f;

    /// <summary>Number of this place among those of its owner, under which its time is saved.</summary>
    public int key;

    public Template<PickableResourceItem> resItem = null!;
    public SceneObject parent = null!;

    /// <summary>Called when something was taken from the place with this number.</summary>
    public Action<int>? onItemPickedFromSlot;

    PickableResourceItem? _currentResItem;

    public void Spawn()
    {
        if (_currentResItem) return;
        var item = _currentResItem = Pool.Take(resItem, parent);
        item.ScaleTo(1, GrowSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
        item.onItemPicked += OnItemPicked;
        item.CanTrack = true;
    }

    public void OnItemPicked()
    {
        _currentResItem = null;
        onItemPickedFromSlot?.Invoke(key);
    }
}
