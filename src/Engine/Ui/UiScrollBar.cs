namespace Quenvar.Engine;

/// <summary>Shows how far a scroll area is scrolled, and scrolls it when its handle is dragged. Led by the scroll area.</summary>
public sealed class UiScrollBar : UiPart, IPointerFollower
{
    UiScroll? _scroll;

    /// <summary>The child that fills the visible share of the bar.</summary>
    public UiRect? Handle { get; set; }

    /// <summary>The share of the contents that can be seen at once: 1 if everything fits.</summary>
    public float VisibleShare => _scroll ? _scroll.VisibleShare : 1;

    bool IPointerFollower.TakesOverAtOnce => true;

    internal void Show(UiScroll scroll)
    {
        _scroll = scroll;
        if (!Handle) return;
        float size = VisibleShare, low = (1 - size) * scroll.Progress;
        if (scroll.IsVertical)
        {
            Handle.AnchorMin = Handle.AnchorMin with { Y = 1 - low - size };
            Handle.AnchorMax = Handle.AnchorMax with { Y = 1 - low };
        }
        else
        {
            Handle.AnchorMin = Handle.AnchorMin with { X = low };
            Handle.AnchorMax = Handle.AnchorMax with { X = low + size };
        }
    }

    void IPointerFollower.OnDragStart(Vector2 pixels) => Follow(pixels);
    void IPointerFollower.OnDrag(Vector2 pixels) => Follow(pixels);
    void IPointerFollower.OnDragEnd() { }

    /// <summary>Scrolls so far that the middle of the handle is where the pointer is.</summary>
    void Follow(Vector2 pixels)
    {
        if (!_scroll || VisibleShare >= 1) return;
        var area = Rect.Area;
        var at = Rect.FromScreen(pixels);
        float share = _scroll.IsVertical ? (area.Top - at.Y) / area.Height : (at.X - area.X) / area.Width;
        _scroll.Progress = (share - VisibleShare / 2) / (1 - VisibleShare);
    }
}
