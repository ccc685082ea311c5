namespace _Game.Scripts;

/// <summary>What the player carries in the laundry. He keeps it in his hands while he is elsewhere.</summary>
public sealed class LaundryIdleStack : PlayerIdleStack, IEditorPanelSetter, IEditorPanelListener
{
    protected override SceneType Business => SceneType.Laundry;

    public void SetEditorPanelValues(EditorPanel panel) => panel.stackDuration.SetInitialValue(StackDuration);

    public void OnEditorPanelChange(object? changed)
    {
        if (changed is EditorPanel panel && panel.stackDuration.HasChanged) StackDuration = panel.stackDuration.Value;
    }

    public override void ChangeStack()
    {
        var wardrobe = totalWardrobeItemProperties;
        int capacity = (wardrobe.extraStackCapacityNonPercent ?? 0) + BaseCapacity;
        collectCapacity = (int)(((wardrobe.extraStackCapacity ?? 0) + 100) / 100 * capacity);
        ChangeCollectSpeed();
        RefreshState();
    }
}
