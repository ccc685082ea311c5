namespace _Game.Scripts;

/// <summary>An image that belongs to one look.</summary>
public sealed class RemoteImageSetter : RemoteUISetter
{
    public UiImage image = null!;

    public override void ConfigUI() => image.Enabled = IsActive;
}

/// <summary>Gives a counter the icon or the text of its look.</summary>
public sealed class RemoteCurrencyAssigner : RemoteUISetter
{
    public CurrencyUI currencyUI = null!;
    public bool isIcon;

    [Unwired("Only without an icon.")]
    public UiText text = null!;

    [Unwired("Only of an icon.")]
    public SceneObject icon = null!;

    public override void ConfigUI()
    {
        if (!IsActive) return;
        if (isIcon) currencyUI.icon = icon;
        else
        {
            currencyUI.text = text;
            currencyUI.UpdateCurrencyCount();
        }
    }
}

/// <summary>Lines buttons up more or less closely.</summary>
public sealed class RemoteSpacing : RemoteUISetter
{
    public UiFlow layoutGroup = null!;
    public float defaultSpacing1, newSpacing2;

    public override void ConfigUI()
    {
        layoutGroup.Spacing = IsDefault ? defaultSpacing1 : newSpacing2;
        MenuManager.Instance.RefreshButtons();
    }
}

/// <summary>Another size in the newer looks.</summary>
public sealed class RemoteUIDeltaAdjuster : RemoteUISetter
{
    public Vector2 defaultSizeDelta, newSizeDelta;

    public override void ConfigUI() => Find<UiRect>()!.Size = IsDefault ? defaultSizeDelta : newSizeDelta;
}

/// <summary>Lines the counters up one below the other, or side by side in the newer looks.</summary>
public sealed class RemoteCurrencyChanger : RemoteUISetter
{
    const float RowSpacing = 20, RowHeight = 110, ColumnSpacing = -10, ColumnWidth = 320;

    public override void ConfigUI()
    {
        if (Find<UiFlow>() is var old && old) Scenes.DestroyNow(old);
        if (IsDefault)
            Object.Add<UiColumn>(column =>
            {
                column.Alignment = new(1, 0.5f);
                column.Spacing = ColumnSpacing;
            });
        else
            Object.Add<UiRow>(row =>
            {
                row.Alignment = new(1, 1);
                row.IsReversed = true;
                row.Spacing = RowSpacing;
                row.Widths = ChildSize.Fit;
            });
        foreach (var child in Object.Children)
        {
            var rect = child.Find<UiRect>()!;
            if (IsDefault) rect.Width = ColumnWidth;
            else rect.Height = RowHeight;
        }
    }
}
