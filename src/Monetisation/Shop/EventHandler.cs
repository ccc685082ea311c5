/*
 * Sends a fixed analytics event for each way in; callers open the shop first, then report here.
 */
namespace _Game.Scripts;

/// <summary>Reports what led into the shop.</summary>
public sealed class EventHandler : Component
{
    public void OnShopButtonClicked() => AnalyticsManager.Instance.SendEvent("iap_shop_button_clicked");

    public void OnCurrencyButtonClicked() => AnalyticsManager.Instance.SendEvent("iap_currency_button_clicked");
}
