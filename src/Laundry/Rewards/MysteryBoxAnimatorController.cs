namespace _Game.Scripts;

/// <summary>Opens the lid of a mystery box once and closes it once. Called by whoever shows its popup; a box that comes anew is closed.</summary>
public sealed class MysteryBoxAnimatorController : Component
{
    public MysteryBoxView model = null!;

    bool _isOpened;

    public void OpenBox()
    {
        if (_isOpened) return;
        _isOpened = true;
        model.Open();
        PopConfetti();
    }

    public void CloseBox()
    {
        if (!_isOpened) return;
        _isOpened = false;
        model.Close();
    }

    public void PopConfetti() => model.ReleaseStars();

    protected override void OnEnable() => CloseBox();
}
