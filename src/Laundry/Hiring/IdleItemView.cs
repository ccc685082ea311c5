/*
 * Handles the display and the clicks of a row, while subclasses supply the data and the sale
 * itself. Reload is the way in for fresh data: LoadData sets Item, Refresh draws it, and onReload
 * tells listeners. A click passes its success to the subclass, reloads, raises the completion
 * event and reports to analytics last, so that later steps see the state after the sale; a refused
 * purchase skips the reload and the completion event.
 */
namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>
/// A row that sells something for money or for a rewarded ad. Its panel connects the two buttons; the row rebuilds itself whenever the wallet
/// changes.
/// </summary>
public abstract class IdleItemView<T> : Component, IForSale where T : IdleViewItem
{
    const float FillSeconds = 0.25f;

    public UiImage? progressImage;
    public UiText titleText = null!, priceText = null!;
    public UiText? badgeText;
    public AnimatedButton rewardButton = null!, buyButton = null!;

    public readonly WiredEvent<IdleItemView<T>> onRewardComplete = new(), onBuyComplete = new();

    /// <summary>Raised when the row shows something new.</summary>
    public event Action<T>? onReload;

    /// <summary>
    /// Progress last shown; below zero means none yet, so the first value appears without
    /// animation.
    /// </summary>
    float _progress = -1;

    public T? Item { get; protected set; }

    public abstract int? Price { get; }

    /// <summary>
    /// A null price means that nothing is for sale now, and counts as unable to pay.
    /// </summary>
    public virtual bool CanPay => Price is { } price && IdleInventory.CanBuy(price);

    /// <summary>Finds out what <see cref="Item"/> is by now.</summary>
    public abstract void LoadData();

    public abstract void OnRewardCompleted(bool isSuccessful);

    public abstract void OnBuyCompleted(bool isSuccessful);

    public abstract void SendEvent(bool isSuccessful, CostType costType);

    public virtual void Reload()
    {
        LoadData();
        Refresh();
        if (Item is { } item) onReload.Raise(item);
    }

    public virtual void Refresh()
    {
        if (Item is not { } item) return;
        // An empty title leaves the text that the label already has.
        if (item.title != "") titleText.Text = item.title;
        priceText.Text = item.IsMax ? "MAX" : Currency.Write(item.price);
        if (badgeText) badgeText.Text = $"{item.totalCount}";
        ShowProgress(item.progress);
        buyButton.IsEnabled = !item.IsMax && item.CanBuy;
        rewardButton.Object.Active = !item.IsMax;
    }

    public void BuyButtonClick()
    {
        if (Item is not { } item) return;
        // Decided once before the sale, since a change of money during it reloads the row and
        // replaces Item.
        bool canBuy = item.CanBuy && !item.IsMax;
        if (canBuy) PlaySuccessHaptic();
        // Subclasses are told of a refused purchase too, and must check the flag.
        OnBuyCompleted(canBuy);
        if (canBuy)
        {
            Reload();
            onBuyComplete.Raise(this);
        }
        SendEvent(canBuy, CostType.Currency);
    }

    public void RewardButtonClick() => AdsManager.Instance.DisplayRewardedAd(isWatched =>
    {
        // The row may have been destroyed while the ad was playing.
        if (!this) return;
        if (isWatched) PlaySuccessHaptic();
        OnRewardCompleted(isWatched);
        Reload();
        if (isWatched) onRewardComplete.Raise(this);
        SendEvent(isWatched, CostType.Rewarded);
    });

    protected override void OnEnable()
    {
        IdleInventory.Instance.events.onMoneyChange.Add(Reload);
        Reload();
    }

    protected override void OnDisable()
    {
        IdleInventory.Instance.events.onMoneyChange.Remove(Reload);
    }

    protected override void OnStart() => Reload();

    void ShowProgress(float progress)
    {
        // An unchanged value returns early, so that the frequent reloads don't restart a running
        // fill.
        if (progressImage == null || progress == _progress) return;
        bool isNew = _progress < 0;
        _progress = progress;
        // Ends the fill under way, which would otherwise compete with the new one: going from 2 of
        // 8 to 3 of 8 moves the bar from its present place to 0.375.
        Tweens.Kill(progressImage);
        if (isNew) progressImage.FillShare = progress;
        else progressImage.FillTo(progress, FillSeconds);
    }

    static void PlaySuccessHaptic()
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
    }
}
