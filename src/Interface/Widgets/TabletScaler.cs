namespace _Game.Scripts;

/// <summary>Gives its element another place, scale or padding on tablets, once, on its first frame.</summary>
public sealed class TabletScaler : Component
{
    public bool changePos = true, changeScale = true, changePadding;
    public Vector3 tabletPos, tabletScale;
    public int newPadding;

    protected override void OnStart()
    {
        if (!DeviceTypeChecker.IsTablet()) return;
        var rect = Find<UiRect>();
        if (changePos && rect) rect.AnchoredPosition = new(tabletPos.X, tabletPos.Y);
        else if (changePos) Object.LocalPosition = tabletPos;
        if (changeScale) Object.LocalScale = tabletScale;
        var column = Find<UiColumn>();
        if (changePadding && column) column.Padding = column.Padding with { Top = newPadding };
    }
}
