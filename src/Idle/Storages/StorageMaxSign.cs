namespace Quenvar.Idle;

/// <summary>The sign above a full storage. Made with the storage and refreshed by it after each change.</summary>
sealed class StorageMaxSign
{
    const float SignHeight = 1, BackDistance = 1.5f, PopSeconds = 0.25f;

    /// <summary>Items beyond the storage's capacity from which on the sign stands behind the heap.</summary>
    const int MaxExtraItems = 3;

    readonly SceneObject _sign;
    readonly Vector3 _scale;

    public StorageMaxSign(SceneObject sign)
    {
        _sign = sign;
        _scale = sign.LocalScale;
        sign.Active = false;
    }

    public void Refresh(Storage storage)
    {
        var items = storage.items;
        if (!storage.IsFull || items.Count == 0)
        {
            _sign.Active = false;
            return;
        }
        bool isHeaped = items.Count > storage.capacity + MaxExtraItems;
        var place = isHeaped ? items[0].Position - new Vector3(0, 0, BackDistance) : items[^1].Position;
        _sign.Position = place + new Vector3(0, SignHeight, 0);
        if (_sign.Active) return;
        _sign.Active = true;
        Tweens.Kill(_sign);
        _sign.ScaleTo(_scale, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }
}
