namespace _Game.Scripts.Utilities;

/// <summary>
/// Something shared that is active unless somebody holds it off. Each caller has an id, so one's release never undoes another's hold.
/// </summary>
public sealed class ActivityHandler
{
    readonly List<int> _holderIds = [];

    /// <summary>Makes a handler that reads inactive until the first change, whatever the holds.</summary>
    public ActivityHandler() { }

    public ActivityHandler(bool isActive) => IsActive = isActive;

    public event Action<bool>? OnActivityChanged;

    public bool IsActive { get; private set; }

    public void SetDisabled(int id)
    {
        if (_holderIds.Contains(id)) return;
        _holderIds.Add(id);
        Refresh();
    }

    /// <summary>Ends the hold of this id. Raises the event also if it held nothing.</summary>
    public void SetEnabled(int id)
    {
        _holderIds.Remove(id);
        Refresh();
    }

    public void Clear()
    {
        _holderIds.Clear();
        Refresh();
    }

    void Refresh()
    {
        IsActive = _holderIds.Count == 0;
        OnActivityChanged.Raise(IsActive);
    }
}
