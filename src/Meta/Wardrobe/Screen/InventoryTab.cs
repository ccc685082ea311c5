namespace _Game.Scripts;

/// <summary>One shelf of the wardrobe: a header, its parts, and the column of buttons that lead to them. Opened by the tab controller.</summary>
public sealed class InventoryTab : Component
{
    const float OpenScale = 1.12f;

    public TabType tabType;
    public List<SubTab> tabs = [];
    public InventoryHeader header = null!;

    /// <summary>Holds all that lies on the shelf.</summary>
    public SceneObject scrollRect = null!;

    public InventoryRightTabController rightTabController = null!;

    /// <summary>The shelf holds clothes, which not every character can put on.</summary>
    public bool isWearable;

    public WardrobeScreen screen = null!;
    public event Action<InventoryTab>? onTabClicked;

    bool _isOpened;

    public void OnTabClicked() => onTabClicked.Raise(this);

    public void SetActiveTab(bool isOpen)
    {
        if (isOpen == _isOpened) return;
        if (isOpen)
        {
            AnalyticsManager.Instance.SendTabInventoryEvent(tabType, EventOutcome.Click);
            AnalyticsManager.Instance.SendTabInventoryEvent(tabType, EventOutcome.Show);
        }
        _isOpened = isOpen;
        ScaleHeader(isOpen);
        header.button.Ground.Box = InventoryHeader.LookOf(isOpen);
        scrollRect.Active = isOpen;
        rightTabController.Object.Active = isOpen;
    }

    /// <summary>Lets the shelf's header grow or shrink. That of the open shelf stays large.</summary>
    public void ScaleHeader(bool isUp)
    {
        if (isUp || !_isOpened) InventoryHeader.Scale(header.button.Control.Object, isUp, OpenScale);
    }

    /// <summary>Shows another part of the shelf.</summary>
    public void ChangeTab(SubTab subTab)
    {
        if (subTab.Object.Active) return;
        bool isColour = subTab.subTabType is SubTabType.MainColor or SubTabType.SecondColor;
        if (!isColour) screen.SelectedSlot = null;
        rightTabController.CloseTabs();
        foreach (var other in tabs) other.Object.Active = false;
        subTab.Object.Active = true;
        rightTabController.GetButtonFromSubTab(subTab).SetActiveTab(true);
        if (isColour) screen.SelectInColour(subTab.subTabType);
    }

    protected override void OnDisable()
    {
        if (_isOpened) AnalyticsManager.Instance.SendTabInventoryEvent(tabType, EventOutcome.Skip);
    }
}
