namespace _Game.Scripts.Utilities;

/// <summary>
/// Something shared that is active unless somebody holds it off. Each caller has an id, so one's release never undoes another's hold.
/// </summary>
public sealed class ActivityHandler
{
    readonly List<int> _idList = [];

    /// <summary>Makes a handler that reads inactive until the first change, whatever the holds.</summary>
    public ActivityHandler() { }

    public ActivityHandler(bool isActive) => IsActive = isActive;

    public event Action<bool>? OnActivityChanged;

    public bool IsActive { get; private set; }

    public void SetDisabled(int id)
    {
        if (_idList.Contains(id)) return;
        _idList.Add(id);
        Refresh();
    }

    /// <summary>Ends the hold of this id. Raises the event also if it held nothing.</summary>
    public void SetEnabled(int id)
    {
        _idList.Remove(id);
        Refresh();
    }

    public void Clear()
    {
        _idList.Clear();
        Refresh();
    }

    void Refresh()
    {
        IsActive = _idList.Count == 0;
        OnActivityChanged.Raise(IsActive);
    }
}
