namespace _Game.Scripts;

/// <summary>Lines the currency counters up one below the other, or side by side in the newer looks of the interface.</summary>
public sealed class RemoteCurrencyChanger : RemoteUISetter
{
    const float RowSpacing = 20, RowHeight = 110, ColumnSpacing = -10, ColumnWidth = 320;

    public override void ConfigUI()
    {
        var old = Find<UiFlow>();
        if (old) Scenes.DestroyNow(old);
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
