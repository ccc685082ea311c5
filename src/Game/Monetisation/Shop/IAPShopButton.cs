namespace _Game.Scripts;

/// <summary>Leads to the shop of the present scene. Sits on a button.</summary>
public sealed class IAPShopButton : Component
{
    public void OpenIAPShop()
    {
        SceneController.Instance.InAppPurchaseShop.Open();
        IapController.Instance.eventHandler.OnShopButtonClicked();
    }

    protected override void OnCreate() => Find<UiButton>()!.onClick.Add(OpenIAPShop);
}

/// <summary>Reports what led into the shop.</summary>
public sealed class EventHandler : Component
{
    public void OnShopButtonClicked() => AnalyticsManager.Instance.SendEvent("iap_shop_button_clicked");

    public void OnCurrencyButtonClicked() => AnalyticsManager.Instance.SendEvent("iap_currency_button_clicked");
}
