/*
 * Raises an event when clicked and leaves its own look alone until SetActiveTab is called, which
 * InventoryTab.ChangeTab does after closing the column's buttons.
 */
namespace _Game.Scripts;

/// <summary>A button beside the stand that leads to one part of a wardrobe's shelf.</summary>
public sealed class InventoryRightTabButton : Component
{
    const float OpenScale = 1.1f;

    public SubTab subTab = null!;
    public PlainButtonParts button = null!;
    public WardrobeScreen screen = null!;

    public event Action<SubTab>? onRightTabClicked;

    bool _isOpened;

    public void OnClicked() => onRightTabClicked.Raise(subTab);

    public void SetActiveTab(bool isOpen)
    {
        // CloseTabs calls this on every button, so without this check closed ones would report
        // Skip and shrink again.
        if (isOpen == _isOpened) return;
        if (isOpen)
        {
            AnalyticsManager.Instance.SendSubTabInventoryEvent(subTab.subTabType, EventOutcome.Show);
            AnalyticsManager.Instance.SendSubTabInventoryEvent(subTab.subTabType, EventOutcome.Click);
        }
        else AnalyticsManager.Instance.SendSubTabInventoryEvent(subTab.subTabType, EventOutcome.Skip);
        button.Ground.Box = InventoryHeader.LookOf(isOpen);
        _isOpened = isOpen;
        screen.ResetPreview();
        ScaleHeader(isOpen);
    }

    public void ScaleHeader(bool isUp) => InventoryHeader.Scale(Object, isUp, OpenScale);

    protected override void OnDisable()
    {
        // A part still open when its button is disabled reports its Skip here, as
        // SetActiveTab(false) hasn't run.
        if (_isOpened) AnalyticsManager.Instance.SendSubTabInventoryEvent(subTab.subTabType, EventOutcome.Skip);
    }
}
