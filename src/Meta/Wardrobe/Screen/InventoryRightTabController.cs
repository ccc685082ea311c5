namespace _Game.Scripts;

/// <summary>The column of buttons beside the stand that lead to the parts of a shelf. Comes in with the first of them pressed.</summary>
public sealed class InventoryRightTabController : Component
{
    public const int InsidePadding = 60, OutsidePadding = -250;

    const float DownDelay = 0.2f, StepPause = 0.15f;

    public List<InventoryRightTabButton> inventoryRightTabs = [];
    public UiColumn verticalLayoutGroup = null!;

    /// <summary>Sets how far the column stands from the screen's rim; with less than zero it is out of sight.</summary>
    public void SetPadding(float right) => verticalLayoutGroup.Padding = verticalLayoutGroup.Padding with { Right = right };

    public Tween Slide(float from, float to, float seconds)
    {
        SetPadding(from);
        return verticalLayoutGroup.PaddingTo(verticalLayoutGroup.Padding with { Right = to }, seconds);
    }

    public void CloseTabs()
    {
        foreach (var button in inventoryRightTabs) button.SetActiveTab(false);
    }

    public InventoryRightTabButton GetButtonFromSubTab(SubTab subTab) => inventoryRightTabs.Find(button => button.subTab == subTab)!;

    protected override void OnEnable()
    {
        SetPadding(InsidePadding);
        StartRoutine(StartWiggleTabs());
    }

    IEnumerator StartWiggleTabs()
    {
        inventoryRightTabs[0].OnClicked();
        StartRoutine(WiggleTabs(true));
        yield return Wait.Seconds(DownDelay);
        StartRoutine(WiggleTabs(false));
    }

    IEnumerator WiggleTabs(bool isUp)
    {
        Tweens.Complete(inventoryRightTabs[0].Object);
        for (int i = inventoryRightTabs.Count - 1; i >= (isUp ? 0 : 1); i--)
        {
            inventoryRightTabs[i].ScaleHeader(isUp);
            yield return Wait.Seconds(StepPause);
        }
    }
}
