/*
 * Fills the generic row with the wallet's entry for one kind of worker and carries out the hire
 * that the base class asks for. A paid click and a watched ad both end in Hire, which buys, starts
 * the cool-down and then announces the worker. That announcement makes the rows of this kind that
 * are enabled cover their buttons until the cool-down ends.
 */
namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>A row that hires workers of one kind.</summary>
public sealed class HireItemView : IdleItemView<IdleViewItem>
{
    public CharacterItem characterItem = null!;
    public HireCoolDownImage hireCoolDownImage = null!;

    /// <summary>
    /// Null for an unknown kind, a full staff or a running cool-down, which also makes CanPay
    /// false.
    /// </summary>
    public override int? Price
    {
        get
        {
            if (IdleInventory.GetCharacterShopItem(characterItem) is not { IsMax: false } entry) return null;
            return HireCoolDowns.EndOf(characterItem.id) is null ? entry.Price : null;
        }
    }

    public override void LoadData()
    {
        // Without an entry the previous Item stays, or null if there was none.
        if (IdleInventory.GetCharacterShopItem(characterItem) is not { } entry) return;
        Item = new()
        {
            IdleItem = entry.item,
            level = entry.boughtCount,
            totalCount = Math.Max(entry.totalCount, entry.boughtCount),
            price = entry.Price,
            progress = entry.totalCount == 0 ? 0 : Math.Clamp((float)entry.boughtCount / entry.totalCount, 0, 1),
            CanBuy = entry.CanBuy,
            IsMax = entry.IsMax,
        };
    }

    public override void OnBuyCompleted(bool isSuccessful) => Hire(isSuccessful, isFree: false);

    public override void OnRewardCompleted(bool isSuccessful) => Hire(isSuccessful, isFree: true);

    public override void SendEvent(bool isSuccessful, CostType costType)
    {
        // The base class reloads the row before it sends the event, so the level already counts
        // the new hire.
        if (isSuccessful && SceneController.Instance)
            AnalyticsManager.Instance.SendEvent(
                SceneController.Instance.SceneEventCategory, characterItem.id, "hire", costType, Math.Max(1, Item!.level));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        LaundryManager.onWorkerBought += OnWorkerBought;
        ShowCoolDown();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        LaundryManager.onWorkerBought -= OnWorkerBought;
    }

    void Hire(bool isSuccessful, bool isFree)
    {
        if (!isSuccessful || Item is null || !IdleInventory.BuyWorker(Item, isFree)) return;
        // The count is read after the purchase, as it picks the wait: with waits of 5, 10 and 30
        // minutes, the second hire starts 10, the third and later ones 30.
        HireCoolDowns.Start(characterItem.id, IdleInventory.GetCharacterShopItem(characterItem)!.boughtCount);
        // Must follow the start of the cool-down, because the listening rows look up its end at
        // once.
        LaundryManager.RaiseWorkerBought(characterItem.id);
    }

    void OnWorkerBought(string id)
    {
        if (id == characterItem.id) ShowCoolDown();
    }

    void ShowCoolDown()
    {
        bool isFull = IdleInventory.GetCharacterShopItem(characterItem) is { IsMax: true };
        // A full staff shows no cover, even while a cool-down still runs.
        if (!isFull && HireCoolDowns.EndOf(characterItem.id) is { } end) hireCoolDownImage.Show(end);
        else hireCoolDownImage.Object.Active = false;
    }
}
