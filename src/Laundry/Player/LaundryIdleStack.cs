namespace _Game.Scripts;

/// <summary>What the player carries in the laundry. He keeps it in his hands while he is elsewhere.</summary>
public sealed class LaundryIdleStack : PlayerIdleStack
{
    protected override SceneType Business => SceneType.Laundry;

    public override void ChangeStack()
    {
        var wardrobe = totalWardrobeItemProperties;
        int capacity = (wardrobe.extraStackCapacityNonPercent ?? 0) + BaseCapacity;
        collectCapacity = (int)(((wardrobe.extraStackCapacity ?? 0) + 100) / 100 * capacity);
        ChangeCollectSpeed();
        RefreshState();
    }
}
