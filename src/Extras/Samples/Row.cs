namespace ZandrelSDK;

/// <summary>Something to press on the demonstration screen.</summary>
public sealed class Row : Component
{
    public RowLabel rowLabel = null!;
    public UiTextField? inputField;
    public UiButton button = null!;

    public event Action<Row>? OnClick;

    /// <summary>Bound to the button.</summary>
    public void Click() => OnClick.Raise(this);
}

/// <summary>A text by which others know a row. Sits on the text.</summary>
public sealed class RowLabel : Component
{
    UiText? _label;

    /// <summary>Null if there is none.</summary>
    public string? Text => _label ? _label.Text : null;

    public void SetText(string text)
    {
        if (_label) _label.Text = text;
    }

    protected override void OnCreate() => _label = Find<UiText>();
}
