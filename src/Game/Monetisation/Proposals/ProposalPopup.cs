using PlovikStudio.UIElements;
using Quenvar.Engine;
using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>
/// A window that offers one product of the store. It can't be closed while the store is asked. The proposer sets the product and opens it.
/// </summary>
public abstract class ProposalPopup : Popup, IHasInAppPurchaseHandler
{
    public UiButton buyButton = null!;

    /// <summary>Shown on the button while the store is asked.</summary>
    public SceneObject activityIndicator = null!;

    public UiText costText = null!;

    string _triggerEventKey = "";

    public ProductIDContainer ProductIdContainer { get; set; } = null!;
    public InAppPurchaseHandler InAppPurchaseHandler { get; set; } = new();

    public void SetProposal(ProductIDContainer product, string triggerEventKey)
    {
        _triggerEventKey = triggerEventKey;
        ProductIdContainer = product;
        InAppPurchaseHandler.SetProduct(this, isListening: true);
        costText.Text = InAppPurchaseHandler.GetPriceString();
    }

    public virtual void OpenProposal() => Show();

    public void OnBuyButtonClicked() => InAppPurchaseHandler.InitiatePurchase("proposal", _triggerEventKey);

    public void OnPurchaseSequenceStarted() => SetPurchasing(true);

    public void OnPurchaseSequenceEnded() => SetPurchasing(false);

    public virtual void OnPurchaseSucceed() => Hide();

    protected override void OnStart()
    {
        base.OnStart();
        buyButton.onClick.Add(OnBuyButtonClicked);
        onWillHide += InAppPurchaseHandler.StopListeningPurchases;
    }

    void SetPurchasing(bool isPurchasing)
    {
        closeLock = isPurchasing;
        activityIndicator.Active = isPurchasing;
        costText.Object.Active = !isPurchasing;
    }
}
