namespace ZandrelSDK;

/// <summary>Something to press on the demonstration screen.</summary>
public sealed class Row : Component
{
    public RowLabel rowLabel = null!;
    public UiTextField? inputField;
    public UiButton button = null!;

    public event Action<Row>? OnClick;

    /// <summary>Called by the row's button.</summary>
    public void Click() => OnClick.Raise(this);
}
