namespace ZandrelSDK;

/// <summary>A text by which others know a row. Sits on the text.</summary>
public sealed class RowLabel : Component
{
    UiText? _label;

    /// <summary>The text that is shown; null if there is none.</summary>
    public string? Text => _label ? _label.Text : null;

    public void SetText(string text)
    {
        if (_label) _label.Text = text;
    }

    protected override void OnCreate() => _label = Find<UiText>();
}
