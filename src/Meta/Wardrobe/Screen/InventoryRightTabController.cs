namespace _Game.Scripts;

/// <summary>The column of buttons beside the stand that lead to the parts of a shelf. Comes in with the first of them pressed.</summary>
public sealed class InventoryRightTabController : Component
{
    public const int Inside = 60, Outside = -250;

    const float DownAfter = 0.2f, Step = 0.15f;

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
        SetPadding(Inside);
        StartRoutine(StartWiggleTabs());
    }

    IEnumerator StartWiggleTabs()
    {
        StartRoutine(WiggleTabs(true));
        yield return Wait.Seconds(DownAfter);
        StartRoutine(WiggleTabs(false));
    }

    IEnumerator WiggleTabs(bool isUp)
    {
        inventoryRightTabs[0].OnClicked();
        Tweens.Complete(inventoryRightTabs[0].Object);
        for (int i = inventoryRightTabs.Count - 1; i >= (isUp ? 0 : 1); i--)
        {
            inventoryRightTabs[i].ScaleHeader(isUp);
            yield return Wait.Seconds(Step);
        }
    }
}
