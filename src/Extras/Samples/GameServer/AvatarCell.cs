/*
 * Shows one picture with a tick and a frame that takes the tick's colour while chosen, and passes
 * taps to the delegate.
 */
namespace ZandrelSDK;

/// <summary>A cell for one picture that players can choose.</summary>
public sealed class AvatarCell : CellItem<AvatarViewModel>
{
    public UiImage avatar = null!, frame = null!, tick = null!;
    public UiButton selectButton = null!;

    Rgba _frameDefaultColor;

    public override void Configure(AvatarViewModel item, int index)
    {
        base.Configure(item, index);
        frame.Colour = item.IsSelected ? tick.Colour : _frameDefaultColor;
        tick.Object.Active = item.IsSelected;
        LoadPicture(avatar, item.Url, problem => ZandrelLogger.LogException(new IOException(problem)));
    }

    protected override void OnCreate()
    {
        // Read before Configure tints the frame, so that an unchosen cell gets it back.
        _frameDefaultColor = frame.Colour;
        tick.Object.Active = false;
        selectButton.onClick.Add(OnCellClick);
    }

    protected override void OnDestroy() => selectButton.onClick.Remove(OnCellClick);

    void OnCellClick()
    {
        // Set before the delegate hears of it, since AvatarScroller.ReloadData drops a choice
        // whose flag is not set.
        Item!.IsSelected = true;
        if (Delegate.IsAlive()) Delegate.OnCellClick(this);
    }
}
