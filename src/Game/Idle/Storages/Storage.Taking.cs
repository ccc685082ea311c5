using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages;

// How items get out. Whoever takes one owns it from then on.
public abstract partial class Storage
{
    /// <summary>What <see cref="TakeLastItem"/> would hand over.</summary>
    public ResourceItem? LastItem => FindNext(newestFirst: true);

    /// <summary>What <see cref="GetLastCollectible"/> would hand over.</summary>
    public ResourceItem? LastCollectible(List<Currency> currencies)
    {
        for (int i = items.Count - 1; i >= 0; i--)
            if (currencies.Contains(items[i].currency)) return items[i];
        return null;
    }

    public virtual ResourceItem? TakeLastItem() => Take(LastItem);

    public virtual ResourceItem? TakeFirstItem() => Take(FindNext(newestFirst: false));

    /// <summary>The newest item of these kinds, whoever it comes from.</summary>
    public virtual ResourceItem? GetLastCollectible(List<Currency> currencies) => Take(LastCollectible(currencies));

    /// <summary>Null if the item isn't here.</summary>
    public virtual ResourceItem? TakeItem(ResourceItem item) => items.Contains(item) ? Take(item) : null;

    /// <summary>Only forgets the item: it stays where it is.</summary>
    public void RemoveItemManually(ResourceItem item)
    {
        if (items.Remove(item)) AfterRemoval();
    }

    /// <summary>An item has left, whichever way it was taken.</summary>
    protected virtual void OnTaken(ResourceItem item) { }

    ResourceItem? Take(ResourceItem? item)
    {
        if (item == null) return null;
        items.Remove(item);
        item.Object.Parent = null;
        // It may still be settling in; whoever takes it moves it from now on.
        Tweens.Kill(item.Object);
        item.ResetScale();
        if (item.meshRenderer) item.meshRenderer.Enabled = true;
        item.meshRenderer = null;
        AfterRemoval();
        OnTaken(item);
        onTakeItem.Raise(item);
        return item;
    }

    void AfterRemoval()
    {
        CountRemoval();
        RefreshState();
        ReArrangeSlots();
        UpdateMaxText();
    }

    /// <summary>Special customers' items come first where they have priority, the newest of them at the front.</summary>
    ResourceItem? FindNext(bool newestFirst)
    {
        for (int i = vipItemsPriority ? items.Count - 1 : -1; i >= 0; i--)
            if (items[i].isVip) return items[i];
        return items.Count == 0 ? null : newestFirst ? items[^1] : items[0];
    }

    /// <summary>Closes the gaps that takes have left. What is still in the air finds its place when it lands.</summary>
    protected void ReArrangeSlots()
    {
        foreach (var slot in slots)
        {
            if (!slot) return;
            for (int i = 0; i < slot.ChildCount; i++)
            {
                var item = slot.Child(i);
                if (MathF.Abs(item.LocalPosition.Y - offset * i) > 0.001f && !IsArriving(item)) item.LocalMoveYTo(offset * i, reArrangeDuration);
            }
        }
    }
}
