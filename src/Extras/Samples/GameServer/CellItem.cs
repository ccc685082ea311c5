namespace ZandrelSDK;

/// <summary>Hears what is pressed on the cells of a list. What a list doesn't support fails.</summary>
public interface ICellDelegate<in TCell>
{
    void OnCellClick(TCell cell) => throw new NotImplementedException();

    void OnSubmitScoreClick(TCell cell) => throw new NotImplementedException();

    void OnShowRanksClick(TCell cell) => throw new NotImplementedException();

    void OnJoinClick(TCell cell) => throw new NotImplementedException();
}

/// <summary>Base of the cells of lists. Its buttons are bound to the three methods that end in Click.</summary>
public abstract class CellItem<T> : Component where T : class
{
    /// <summary>The entry that the cell shows; null before its first use.</summary>
    public T? Item { get; private set; }

    public int Index { get; private set; }

    public ICellDelegate<CellItem<T>>? Delegate { get; set; }

    public virtual void Configure(T item, int index)
    {
        Item = item;
        Index = index;
    }

    public virtual void OnSubmitScoreClick()
    {
        if (Delegate.IsAlive()) Delegate.OnSubmitScoreClick(this);
    }

    public virtual void OnShowRanksClick()
    {
        if (Delegate.IsAlive()) Delegate.OnShowRanksClick(this);
    }

    public virtual void OnJoinClick()
    {
        if (Delegate.IsAlive()) Delegate.OnJoinClick(this);
    }

    /// <summary>Takes the tags out of a text of strangers, which mean nothing here.</summary>
    protected static string RemoveTags(string? text) => Markup.RemoveTags(text ?? "");

    /// <summary>Shows a picture from the web, unless the cell shows something else by the time that it arrives.</summary>
    protected void LoadPicture(UiImage image, string address, Action<string> failed)
    {
        var item = Item;
        image.Object.Active = false;
        PictureDownload.Start(address, (picture, problem) =>
        {
            if (!this || Item != item) return;
            if (picture is null) failed(problem);
            image.Picture = picture;
            image.KeepsAspect = true;
            image.Object.Active = picture is not null;
        });
    }
}
