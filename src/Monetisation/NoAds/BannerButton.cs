namespace PlovikStudio.Ads;

/// <summary>Stands above the banner and sells the end of all ads. The ads manager shows and hides it.</summary>
public sealed class BannerButton : Component
{
    /// <summary>Holds the button above the banner.</summary>
    public UiRect parentRect = null!;

    /// <summary>Shown on the button while the store is asked.</summary>
    public SceneObject activityIndicator = null!;

    public UiButton button = null!;

    public void OnBannerButtonClicked() => IAPManager.Instance.PurchaseNoAds("banner_btn", SetWaiting);

    protected override void OnStart()
    {
        SetWaiting(false);
        StandAboveBanner();
    }

    void StandAboveBanner() => parentRect.AnchoredPosition += new Vector2(0, AdScreens.BannerHeight);

    void SetWaiting(bool isWaiting)
    {
        button.IsInteractable = !isWaiting;
        activityIndicator.Active = isWaiting;
    }
}
