using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>
/// A window that offers one product of the store and hands out what was bought.
/// It can't be closed while the store is asked. Whoever owns it resolves it; the proposer sets the product and opens it.
/// </summary>
public class ProposalPopup : Popup, IProposalPopup, IHasInAppPurchaseHandler
{
    public UiButton buyButton = null!;

    /// <summary>Shown on the button while the store is asked.</summary>
    public SceneObject activityIndicator = null!;

    /// <summary>Darkens the window while the store is asked.</summary>
    public UIColorDarker? uiColorDarker;

    public UiText costText = null!;

    /// <summary>What the window says about each product.</summary>
    public ProposePopUpSettings texts = null!;

    string _triggerEventKey = "";

    public event Action<IProposalPopup>? OnProposalOpened, OnProposalAccepted, OnProposalDeclined, OnProposalClosed;

    /// <summary>Arranges what each proposal says; null for windows that always say the same.</summary>
    public virtual IProposalLayoutHandler? ProposalLayoutHandler { get; set; }

    public ProductIDContainer ProductIdContainer { get; set; } = null!;
    public InAppPurchaseHandler InAppPurchaseHandler { get; set; } = new();

    /// <summary>Whether the store is asked for what this window offers.</summary>
    public bool IsPurchasing => closeLock;

    public virtual void ResolveDependencies()
    {
        closeButton!.onClick.Add(OnCloseButtonClicked);
        buyButton.onClick.Add(OnBuyButtonClicked);
        onDidHide += () => OnProposalClosed.Raise(this);
    }

    /// <summary>Chooses the product that the window offers. One that isn't in the catalogue leaves the window as it was.</summary>
    public virtual void SetProposal(ProductIDContainer product)
    {
        if (!texts.TryGetProposePopupContainer(product.productId, out var box)) return;
        ProductIdContainer = product;
        InAppPurchaseHandler.SetProduct(this, isListening: true);
        if (ProposalLayoutHandler.IsAlive()) ProposalLayoutHandler.SetLayout(box);
        costText.Text = InAppPurchaseHandler.GetPriceString();
    }

    public void SetTriggerEventKey(string triggerEventKey) => _triggerEventKey = triggerEventKey;

    public virtual bool OpenProposal()
    {
        OnProposalOpened.Raise(this);
        Show();
        if (ProposalLayoutHandler.IsAlive()) ProposalLayoutHandler.TweenOpen();
        return true;
    }

    public virtual bool CloseProposal()
    {
        if (IsPurchasing) return false;
        Hide();
        InAppPurchaseHandler.StopListeningPurchases();
        OnProposalDeclined.Raise(this);
        return true;
    }

    public virtual void OnBuyButtonClicked() => InAppPurchaseHandler.InitiatePurchase("proposal", _triggerEventKey);

    public void OnCloseButtonClicked()
    {
        if (IsPurchasing) return;
        AnalyticsManager.Instance.SendSplitEvent("proposal", ProductIdContainer.eventID, _triggerEventKey, "iap", "skip");
        CloseProposal();
    }

    public void OnPurchaseSequenceStarted() => SetPurchasing(true);

    public void OnPurchaseSequenceEnded() => SetPurchasing(false);

    public virtual void OnPurchaseSucceed()
    {
        if (ProductIdContainer.offerPrize is not { } prize) return;
        OnProposalAccepted.Raise(this);
        prize.GrantPrize(buyButton.Position);
        InAppPurchaseHandler.StopListeningPurchases();
        Hide();
    }

    /// <summary>Does nothing: the way out of this window is wired when it is resolved.</summary>
    protected override void OnStart() { }

    void SetPurchasing(bool isPurchasing)
    {
        closeLock = isPurchasing;
        activityIndicator.Active = isPurchasing;
        costText.Object.Active = !isPurchasing;
        if (uiColorDarker) uiColorDarker.SetDark(isPurchasing);
    }
}
