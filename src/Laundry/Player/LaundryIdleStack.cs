namespace _Game.Scripts;

/// <summary>What the player carries in the laundry. He keeps it in his hands while he is elsewhere.</summary>
public sealed class LaundryIdleStack : PlayerIdleStack
{
    /// <summary>Text on the marker above the load, and the picture there of what has to go before there is room for something else.</summary>
    public UiText maxText = null!;
    public UiImage loadIcon = null!;

    protected override SceneType Business => SceneType.Laundry;

    public override void ChangeStack()
    {
        var wardrobe = totalWardrobeItemProperties;
        int capacity = (wardrobe.extraStackCapacityNonPercent ?? 0) + BaseCapacity;
        collectCapacity = (int)(((wardrobe.extraStackCapacity ?? 0) + 100) / 100 * capacity);
        ChangeCollectSpeed();
        RefreshState();
    }

    protected override void Refuse(Currency next)
    {
        var load = FindOther(next);
        loadIcon.Object.Active = load is not null;
        loadIcon.Picture = load?.icon;
        maxText.Text = load is null ? "MAX" : "FIRST";
        base.Refuse(next);
        if (load is not null) TellBlocked(load);
    }

    /// <summary>The kind that was taken last and isn't the given one.</summary>
    Currency? FindOther(Currency kind)
    {
        for (int i = allResItems.Count - 1; i >= 0; i--)
            if (allResItems[i].currency != kind) return allResItems[i].currency;
        return null;
    }
}
