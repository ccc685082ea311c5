namespace _Game.Scripts;

/// <summary>
/// The shop of the laundry, the carpet shop and the town. Opened by buttons, counters and whoever lacks something.
/// Sits on its layer, which stays active, so that what a pack brings about goes on after the shop has closed.
/// </summary>
public sealed class IAPShop : Component, IPanelBase, IInAppPurchaseShop
{
    public UiRect scrollContent = null!;
    public PanelFader panelFader = null!;

    /// <summary>Knows the button that ends all ad breaks, and the thanks for it.</summary>
    public IAPUI iapUi = null!;

    /// <summary>Hands out what packs give.</summary>
    public OfferPrizeGranter granter = null!;

    /// <summary>The shop stays open, because the store is asked.</summary>
    public bool closeLock;

    /// <summary>The sections of the shop; of two with the same key the first one counts.</summary>
    public List<ScrollContainer> scrollContainers = [];

    /// <summary>Units that stay free above a section that was jumped to.</summary>
    public float blankOffset = 60;

    /// <summary>Id of the wardrobe's item for which the shop was opened.</summary>
    public string wardrobeBundle = "";

    readonly Dictionary<ShopOfferType, ScrollContainer> _scrollContainersByType = [];
    readonly PackShow _show;

    public IAPShop() => _show = new(this);

    /// <summary>Raised before and after every purchase from the shop: its cards lock meanwhile.</summary>
    public event Action? onPurchaseStarted, onPurchaseFinished;

    /// <summary>Whether the player is about to become somebody else. Nothing is sold meanwhile.</summary>
    public bool IsTransforming => _show.IsOn;

    public void RaisePurchaseStarted() => onPurchaseStarted.Raise();

    public void RaisePurchaseFinished() => onPurchaseFinished.Raise();

    /// <summary>Keeps the shop open and locks its cards while the store is asked for one of them, or ends that.</summary>
    public void SetLockedForPurchase(bool isLocked)
    {
        closeLock = isLocked;
        if (isLocked) RaisePurchaseStarted();
        else RaisePurchaseFinished();
    }

    public void Open()
    {
        if (!panelFader.TryOpenAdFree()) return;
        SoundManager.Instance.PlaySound(SoundType.ShopButtonClick);
        AdsManager.Instance.LockBannerButton(true);
        scrollContent.AnchoredPosition = default;
        Scroll(0, 0);
    }

    public void Close()
    {
        if (!closeLock) Leave();
    }

    /// <summary>Closes the shop although the store was just asked, because there is something to see outside.</summary>
    public void Leave()
    {
        if (!panelFader.TryCloseAdFree()) return;
        wardrobeBundle = "";
        AdsManager.Instance.LockBannerButton(false);
    }

    public void Scroll(float delay, float seconds, ShopOfferType? offerType = null)
    {
        scrollContent.LayoutNow();
        Tweens.Kill(scrollContent);
        float target = 0;
        if (offerType is { } type)
        {
            if (!_scrollContainersByType.TryGetValue(type, out var section)) return;
            target = section.GetScrollDistance(scrollContent, blankOffset);
        }
        scrollContent.AnchoredMoveYTo(target, seconds).Delay(delay).InRealTime();
    }

    /// <summary>Ends all ad breaks without thanking the player.</summary>
    public void SetNoAds()
    {
        AdsManager.Instance.TurnAdsOff();
        iapUi.SetNoAdsButton(false);
    }

    /// <summary>Ends all ad breaks, which are paid for already, and thanks the player if asked to.</summary>
    public void BuyNoAds(bool showPopup)
    {
        AdsManager.Instance.TurnAdsOff();
        iapUi.HandleNoAdsProduct(isPurchased: true);
        if (showPopup) iapUi.popup.Show();
    }

    /// <summary>Plays what a pack brings about: the shop closes, and the player comes out of a whirl as somebody else.</summary>
    /// <param name="card">The card that sold the pack; that of a premium one is gone from the shop until it opens again.</param>
    /// <param name="bundle">The pack that was bought. Packs without a show change nothing.</param>
    /// <param name="hasNoAds">Whether the pack ends the ad breaks, too.</param>
    public void StartTransformingProcesses(SceneObject card, BundleType bundle, bool hasNoAds) => _show.Begin(card, bundle, hasNoAds);

    protected override void OnCreate()
    {
        foreach (var section in scrollContainers) _scrollContainersByType.TryAdd(section.ShopOfferType, section);
    }
}

/// <summary>A section of the shop that can be jumped to.</summary>
public readonly record struct ScrollContainer(ShopOfferType ShopOfferType, UiRect RectTransform)
{
    /// <summary>How far the list has to be scrolled to show the section, with some room above.</summary>
    public float GetScrollDistance(UiRect content, float gapAbove)
    {
        float windowHeight = content.Object.Parent!.Find<UiRect>()!.Height;
        float middle = MathF.Abs(content.Object.ToLocal(RectTransform.Object.Position).Y);
        float distance = middle - RectTransform.Height / 2 - gapAbove;
        return Math.Clamp(distance, 0, MathF.Max(0, content.Height - windowHeight));
    }
}
