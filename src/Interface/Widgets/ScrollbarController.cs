namespace PlovikStudio.UIElements;

/// <summary>
/// Hides a scroll bar while there is nothing to scroll. Sits on the bar; the list is the object named "ScrollArea". Looks every frame.
/// </summary>
public sealed class ScrollbarController : Component
{
    const string ScrollAreaName = "ScrollArea";
    const float MaxVisibleShare = 0.9999f, MinVisibleShare = 0.001f;

    UiScroll? _scrollRect;
    UiImage? _ground, _handle;

    protected override void OnStart()
    {
        var area = Scenes.FindByName(ScrollAreaName);
        _scrollRect = area ? area.Find<UiScroll>() : null;
        _ground = Find<UiImage>();
        _handle = Object.ChildCount > 0 ? Object.Child(0).FindInChildren<UiImage>() : null;
    }

    protected override void OnFrame()
    {
        if (!_scrollRect) return;
        bool isNeeded = _scrollRect.VisibleShare is > MinVisibleShare and < MaxVisibleShare;
        if (_ground) _ground.Enabled = isNeeded;
        if (_handle) _handle.Enabled = isNeeded;
    }
}
