namespace ZandrelSDK;

/// <summary>How far the loading of a list is.</summary>
public enum ScrollerViewState { None, Loading, Loaded, Failed }

/// <summary>Base of lists that a server fills. Cells are used again for other entries. A hidden list fills them when it is shown.</summary>
public abstract class ScrollDataSource<T> : Component where T : new()
{
    /// <summary>Shown while the list is being loaded.</summary>
    public SceneObject loadingObject = null!;

    /// <summary>The text that says why there is nothing to see.</summary>
    public UiText hint = null!;

    public Template<Component> cellTemplate = null!;

    /// <summary>The scroll area that holds the cells; found below the list.</summary>
    public UiScroll scroller = null!;

    public T data = new();

    readonly List<Component> _cells = [];
    ScrollerViewState _state;
    int _loadCount;
    bool _isOutdated;

    public ScrollerViewState State
    {
        get => _state;
        set
        {
            if (!Enum.IsDefined(value)) throw new ArgumentOutOfRangeException(nameof(value));
            _state = value;
            loadingObject.Active = value == ScrollerViewState.Loading;
            if (value == ScrollerViewState.Loaded) ReloadData();
            hint.Text = value switch
            {
                ScrollerViewState.Failed => "This can't be loaded at the moment.",
                ScrollerViewState.Loaded when GetItemCount() == 0 => "There is nothing here yet.",
                _ => "",
            };
        }
    }

    public abstract int GetItemCount();

    /// <summary>Lets a cell show an entry. Cells of another kind are left alone.</summary>
    public abstract void SetCell(Component cell, int index);

    public virtual void ReloadData()
    {
        _isOutdated = !IsActiveAndEnabled;
        if (_isOutdated) return;
        int count = GetItemCount();
        for (int i = 0; i < count; i++)
        {
            if (i == _cells.Count) _cells.Add(Pool.Take(cellTemplate, scroller.Content!.Object));
            SetCell(_cells[i], i);
        }
        for (int i = _cells.Count - 1; i >= count; i--)
        {
            Pool.Return(_cells[i]);
            _cells.RemoveAt(i);
        }
    }

    protected override void OnCreate() => scroller = FindInChildren<UiScroll>(includesInactive: true)!;

    protected override void OnEnable()
    {
        if (_isOutdated) ReloadData();
    }

    /// <summary>
    /// Loads the list; always true. What goes wrong is logged here and passed on. An answer that comes after a later question is dropped.
    /// </summary>
    protected async Task<bool> Load(Func<Task<T>> ask)
    {
        _loadCount++;
        int loadNumber = _loadCount;
        State = ScrollerViewState.Loading;
        try
        {
            var answer = await ask();
            if (!this || loadNumber != _loadCount) return true;
            data = answer;
            State = ScrollerViewState.Loaded;
            return true;
        }
        catch (Exception failure)
        {
            ZandrelLogger.Log($"{Name} can't be loaded: {failure.Message}");
            if (this && loadNumber == _loadCount) State = ScrollerViewState.Failed;
            throw;
        }
    }
}
