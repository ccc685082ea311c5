namespace PlovikStudio.UIElements;

/// <summary>A popup with a scrolling list of entries. What an entry looks like is up to the kind.</summary>
public abstract class ScrollPopup<T> : Popup
{
    public UiScroll prototypeScrollRect = null!;
    public SceneObject prototypeItemView = null!;
    public List<T> items = [];

    protected abstract void OnDisplay();
    protected abstract void CreateItems();
    protected abstract void Reload();

    /// <summary>Lists each entry once.</summary>
    protected virtual void AddItemView(T item)
    {
        if (!items.Contains(item)) items.Add(item);
    }
}

/// <summary>One entry of a <see cref="ScrollPopup{T}"/>.</summary>
public interface IScrollItemView
{
    void Refresh();
}

/// <inheritdoc/>
public abstract class ScrollItemView<T> : Component, IScrollItemView
{
    public T Item { get; set; } = default!;

    public abstract void Refresh();
}
