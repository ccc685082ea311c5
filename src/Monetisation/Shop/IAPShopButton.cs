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
