using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>Owns the shop of the car wash and readies it when the scene is created.</summary>
public sealed class CarwashPurchaseController : Component, IPopupResolver
{
    public CarwashIAPShop cwShopPopup = null!;

    public CarwashIAPShop CarwashIAPShop => cwShopPopup;

    protected override void OnCreate() => cwShopPopup.ResolveDependencies(this);

    protected override void OnStart() => StartRoutine(GiveWaitingPurchases());

    /// <summary>Gives what was bought and not given yet. Whoever brings about a purchase listens by then.</summary>
    static IEnumerator GiveWaitingPurchases()
    {
        do yield return null;
        while (SceneManager.Instance.isSceneChanging);
        IAPManager.Instance.GiveLatePurchases();
    }
}
